using Tolvik.Engine;
using static Tolvik.Screens.Hub.Hub_GuidedTutorial;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

// The panel that lists the rooms.
public sealed partial class Hub_FastTravel
{
    private const float TeleportTime = 0.5f;

    public SceneObject portalButton, button_FastTravel, fastTravel, fastTravel_TeleportAnim, fastTravel_ButtonsParent;
    public ScaleTween fastTravel_TweenScale;
    public Color room_NotUnlocked = 0x6A6F96;
    public List<SceneObject> list_ButtonsToDisable = [];
    public SceneObject button_RewardSystem1, button_RewardSystem2, button_RewardSystem3, button_RewardSystem4;

    private SceneObject[] FloorButtons => [button_RewardSystem1, button_RewardSystem2, button_RewardSystem3, button_RewardSystem4];

    /// <summary>A room that can't be reached now is a shape with a padlock.</summary>
    public static void SetUpFastTravel()
    {
        var travel = _this!;
        foreach (var button in travel.fastTravel_ButtonsParent.Children)
        {
            var isUsable = isGuidedTutorial ? !IsAt(HubStep.Map) && button.SiblingIndex == 0 : travel.LeadsSomewhere(button);
            button.Get<BoxCollider>().Enabled = isUsable;
            button.Get<Sprite>().Color = isUsable ? Color.White : travel.room_NotUnlocked;
            button.Find("sign")!.Get<Sprite>().Color = isUsable ? Color.White : Tint.Night.Upper;
            button.Find("padlock")!.Active = !isUsable;
        }

        GameLog.Debug("Fast Travel Finished Set Up");
    }

    public void FastTravel_Open(SceneObject button)
    {
        if (!isAnimating && (Allows(HubStep.Portal) || Allows(HubStep.Map)))
            StartRoutine(Run());

        IEnumerator<Wait> Run()
        {
            SetUpFastTravel();
            yield return Wait.For(AdvanceText());
            isAnimating = true;
            StopZivoreroMove();
            if (button == portalButton)
            {
                fastTravel_TeleportAnim.Show();
                PlaySound("magic");
                yield return TeleportTime;
            }

            fastTravel.Show();
            yield return fastTravel_TweenScale.Restart();
            if (isGuidedTutorial)
                currStep++;
            ShowStepOrUnlock();
        }
    }

    public void FastTravel_Close()
    {
        if (Allows(HubStep.CloseMap) && TryLock())
            StartRoutine(Run());

        IEnumerator<Wait> Run()
        {
            TurnOffHand();
            yield return Wait.For(ClosePanel());
            fastTravel_TeleportAnim.Hide();
            isAnimating = false;
            yield return Wait.For(AdvanceText());
        }
    }

    private bool LeadsSomewhere(SceneObject button) => Array.IndexOf(FloorButtons, button) is >= 0 and var floor
        ? Hub_GetAPI.currentSpaceshipResponse!.data.spaceship[0].floor.ElementAtOrDefault(floor)?.IsOpen() == true
        : !list_ButtonsToDisable.Contains(button);

    private IEnumerator<Wait> ClosePanel()
    {
        yield return fastTravel_TweenScale.Reverse();
        fastTravel.Hide();
    }
}
