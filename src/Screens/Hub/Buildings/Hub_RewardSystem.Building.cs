/*
 * Leads from a tap on a building site to the finished house. SetBuildingToBuild notes which
 * building is meant and must come before PopUp_Open, whose question shows that building. The
 * answer runs either PopUp_Close or BuildBuildingToBuild, which pays, raises the house in smoke
 * and announces it; BuildingUnlocked_Close then ends the sequence. The routines share
 * buildingToBuildInt and the lock. In a tutorial visit the coins and the house change on the
 * device, without the request to unlock the floor.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Screens.Hub.Hub_GuidedTutorial;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

// From a building site to a house.
public sealed partial class Hub_RewardSystem
{
    /// <summary>From the middle to either answer of "Build this house?".</summary>
    public const float AnswerX = 210;

    /// <summary>
    /// The first is a distance along X: at 175 from the room zivorero_Obj stays where it is, at 176
    /// it walks over.
    /// </summary>
    private const float NearEnough = 175, TimeToAdmire = 1;

    public SceneObject smoke_Particles, popUp_ConfirmBuild, popUp_BuildingUnlocked;
    public Label popUp_Label;
    public Button buildButton, declineButton;
    public ScaleTween popUp_ConfirmBuild_TweenScale, popUp_BuildingUnlocked_TweenScale;
    public AudioClip? audio_BuildBuilding = Resources.Sound("building"), audio_Tadaa = Resources.Sound("win");

    /// <summary>They show the house that is to be built.</summary>
    public List<Sprite> previews = [];

    /// <summary>The tutorial charges nothing for a building that the child owns.</summary>
    private static int BuildPrice => isGuidedTutorial && Ship.floor[0].locked != "1" ? 0 : Ship.FloorPrice();

    /// <summary>
    /// The tutorial builds even with too few coins, since Build stops the balance at 0.
    /// </summary>
    private static bool CanBuild => isGuidedTutorial || Hub_GetAPI.Coins >= BuildPrice;

    public void SetBuildingToBuild(SceneObject locked, SceneObject unlocked)
    {
        // A tap that is dropped must not change what an open question is about.
        if (isAnimating || !Allows(HubStep.Plot))
            return;
        // Both objects must belong to the same floor. Without a match the index is -1 and the
        // former choice stays.
        if (list_Floors.FindLastIndex(floor => floor.building_Locked == locked && floor.building_Unlocked == unlocked) is >= 0 and var index)
            buildingToBuildInt = index;
        GameLog.Debug("Setting up to build building " + buildingToBuildInt);
    }

    /// <summary>
    /// Tests the same two conditions as SetBuildingToBuild, so that a tap is taken or dropped by
    /// both.
    /// </summary>
    public void PopUp_Open(SceneObject room)
    {
        if (!isAnimating && Allows(HubStep.Plot))
            StartRoutine(AskToBuild(room));
    }

    public void PopUp_Close()
    {
        if (Allows(HubStep.HouseReady))
            RunLocked(CloseQuestion());
    }

    public void BuildBuildingToBuild()
    {
        if (!isAnimating && Allows(HubStep.Build))
            StartRoutine(Build(list_Floors[buildingToBuildInt]));
    }

    /// <summary>
    /// Holds the lock until the message is gone, then ends at HouseDoor, the step that BeginEdit
    /// asks for.
    /// </summary>
    public void BuildingUnlocked_Close()
    {
        if (TryLock())
            StartRoutine(Run());

        IEnumerator<Wait> Run()
        {
            yield return popUp_BuildingUnlocked_TweenScale.Forward().Duration;
            popUp_BuildingUnlocked.Hide();
            EndAction(HubStep.HouseDoor);
        }
    }

    private IEnumerator<Wait> AskToBuild(SceneObject room)
    {
        yield return Wait.For(BeginAction(HubStep.Build));
        popUp_Label.Text = $" {Thousands.Write(BuildPrice)}";
        buildButton.ShowPayable(CanBuild);
        // The tutorial waits for this house.
        (declineButton.Object.Active, buildButton.Object.X) = isGuidedTutorial ? (false, 0) : (true, AnswerX);
        // The index counts from 0 and the pictures from 1, so building 0 shows picture 1.
        previews.ForEach(preview => preview.Picture = StationArt.BuildingWithRoom(buildingToBuildInt + 1));
        // The look is waited for only after the walk has been started, so both movements run side
        // by side.
        var look = LookAt(room);
        if (!isGuidedTutorial && Math.Abs(zivorero_Obj.X - room.X) > NearEnough)
            WalkTo(zivorero_TweenPos.Value with { X = room.X }, newCamDur);
        yield return look;

        popUp_ConfirmBuild.Show();
        yield return Wait.Frame;
        yield return popUp_ConfirmBuild_TweenScale.Forward();
        ShowStepOrUnlock();
    }

    /// <summary>
    /// Runs under the caller's lock and doesn't release it, because Build goes on afterwards.
    /// </summary>
    private IEnumerator<Wait> CloseQuestion()
    {
        yield return popUp_ConfirmBuild_TweenScale.Reverse();
        popUp_ConfirmBuild.Hide();
        camera.Duration = oldCamDur;
        GameLog.Debug("Pop up closed!");
    }

    private IEnumerator<Wait> Build(Floor floor)
    {
        yield return Wait.For(BeginAction(HubStep.HouseReady));
        yield return Wait.For(CloseQuestion());
        // Tested again here, after the question has closed, so the message about missing coins
        // doesn't open on top of it.
        if (!CanBuild)
        {
            GameLog.Debug("Not enough money to build building");
            StartRoutine(NotEnoughCoins_Open_IEnum());
            isAnimating = false;
            yield break;
        }

        GameLog.Debug($"Building building {buildingToBuildInt} for {BuildPrice} coins");
        // The building needs at least one slot with one item, or these lookups throw. The first
        // item goes into its box before the house is set up: ItemType.Show then passes over it,
        // and it stays out of sight until the box is opened.
        var first = floor.list_ItemTypes[0];
        first.Box.objToEnable = first.list_Items[0].obj;
        first.giftbox.Show();
        if (isGuidedTutorial)
            Hub_GetAPI.Coins = Math.Max(0, Hub_GetAPI.Coins - BuildPrice);
        else
        {
            GetPanelLoading.Show();
            Hub_GetAPI.PostToUnlockFloor(floor.id);
            yield return Hub_GetAPI.UntilReady();
        }

        SetUpCoinLabels();
        GetPanelLoading.Hide();
        yield return Wait.For(RaiseInSmoke(floor));
        audioSource.PlayOneShot(audio_Tadaa);
        yield return TimeToAdmire;
        floor.unlockedObj.Show();
        popUp_BuildingUnlocked.Show();
        yield return popUp_BuildingUnlocked_TweenScale.Restart();
        ShowStepOrUnlock();
    }

    private IEnumerator<Wait> RaiseInSmoke(Floor floor)
    {
        var smoke = smoke_Particles.Get<ParticleSystem>();
        smoke_Particles.Show();
        smoke.Play();
        audioSource.PlayOneShot(audio_BuildBuilding);
        // The site becomes a house halfway through, so smoke covers the change: with 4 seconds of
        // smoke, after 2.
        yield return smoke.Duration / 2;
        if (isGuidedTutorial)
            PopUpBuilding(floor);
        else
            SetUpRewardSystem();
        yield return smoke.Duration / 2;
        smoke_Particles.Hide();
    }
}
