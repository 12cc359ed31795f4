using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

/// <summary>The four buildings: what they show of the ship's record, and what the capsule machine asks about them.</summary>
public sealed partial class Hub_RewardSystem : Behaviour
{
    private const int IconSize = 200;
    private const float CameraTime = 0.25f;

    private static readonly Shared<Hub_RewardSystem?> Newest = new(() => null);
    private static readonly Shared<int> Edited = new(() => 0), ToBuild = new(() => 0);
    private static readonly Shared<string> EditedId = new(() => "");

    /// <summary>In the order of the record's floors.</summary>
    public List<Floor> list_Floors = [];

    public PositionTween camera;
    public float oldCamDur, newCamDur;

    [NotCopied] public SceneObject zivorero_Obj;
    [NotCopied] public PositionTween zivorero_TweenPos;
    [NotCopied] public AlphaTween zivorero_TweenAlpha, npc_TweenAlpha;
    [NotCopied] public AudioSource audioSource;

    public static Hub_RewardSystem? _this => Newest.Value;

    /// <summary>The current floor: the one whose edit view was opened last.</summary>
    public static int buildingListInt { get => Edited.Value; set => Edited.Value = value; }

    public static string buildingIdToGachaFor { get => EditedId.Value; set => EditedId.Value = value; }

    public static int buildingToBuildInt { get => ToBuild.Value; set => ToBuild.Value = value; }

    public static SpaceshipResponseData_Spaceship_Floor CurrentRecord => Ship.floor[buildingListInt];

    private static SpaceshipResponseData_Spaceship Ship => Hub_GetAPI.currentSpaceshipResponse!.data.spaceship[0];

    private static Floor Current => _this!.list_Floors[buildingListInt];

    /// <summary>Shows what the record says. A tutorial visit begins with nothing built, whatever the child has.</summary>
    public static void SetUpRewardSystem()
    {
        SetUpCoinLabels();
        _this!.ResetBuildings();
        _this.ForgetChoices();
        foreach (var (floor, record) in _this.list_Floors.Zip(Ship.floor))
        {
            floor.sitePrice.ShowNumber(BuildPrice);
            if (isGuidedTutorial || record.locked == "1")
                continue;
            PopUpBuilding(floor);
            foreach (var slot in floor.list_ItemTypes)
                slot.Show(record.selected_items);
        }

        Hub_FastTravel.SetUpFastTravel();
    }

    public static void OnBoxOpen(SceneObject item) => item.Show();

    public static bool CanGacha() => Current.Items.Any(item => RecordOf(item)?.locked == "1");

    public static string? GetRandomItemIdToUnlock() =>
        _this!.list_Floors.FindIndex(floor => floor.id == buildingIdToGachaFor) is >= 0 and var index
        && Array.FindAll(Ship.floor[index].items, item => item.locked == "1") is [_, ..] locked
            ? GameRandom.Pick(locked).item_id
            : null;

    public static Picture? GetItemSpriteById(string id) => Current.SlotOf(id)?.Find(id)?.icon;

    /// <summary>The current floor's list with this item placed, and with all that the child has chosen and not yet saved.</summary>
    public static string[] GetUpdatedFloorSelectedItems(string newItemId) =>
        _this!.chosen.Values.Append(newItemId).Aggregate(CurrentRecord.selected_items, Current.Placing);

    /// <summary>Puts the item into its slot's gift box. Null where something stands there: the next set-up then shows it at once.</summary>
    public static Hub_GiftBox? SetUpGiftBox(string newItem)
    {
        if (Current.SlotOf(newItem) is not { } slot || slot.list_Items.Exists(item => item.obj.Active))
            return null;
        slot.Box.objToEnable = slot.Find(newItem)!.obj;
        return slot.Box;
    }

    /// <summary>The box that brings what the tutorial's draw has won.</summary>
    public static bool IsPrizeIn(Hub_GiftBox box) => Current.SlotOf(Hub_GuidedTutorial.itemToUnlock)?.Box == box;

    protected override void OnCreated()
    {
        Newest.Value = this;
        foreach (var tween in (Tween[])[popUp_ConfirmBuild_TweenScale, popUp_BuildingUnlocked_TweenScale, ui, overlay, backButton])
            tween.Reset();
        foreach (var thing in (SceneObject[])[popUp_ConfirmBuild, popUp_BuildingUnlocked, popUp_BuildingEdit, ui.Object, smoke_Particles])
            thing.Hide();
        (maxIconWidth, maxIconHeight) = (maxIconWidth < 1 ? IconSize : maxIconWidth, maxIconHeight < 1 ? IconSize : maxIconHeight);
        (oldCamDur, newCamDur) = (camera.Duration, newCamDur > 0 ? newCamDur : CameraTime);
        backButton.Duration = ui.Duration;
    }

    protected override void Start()
    {
        (audioSource, zivorero_Obj) = (GetAudioSourceSFX, GetZivoreroObj);
        (zivorero_TweenPos, zivorero_TweenAlpha) = (zivorero_Obj.Get<PositionTween>(), zivorero_Obj.Get<AlphaTween>());
        overlay.Duration = zivorero_TweenAlpha.Duration;
        npc_TweenAlpha = Hub_GuidedTutorial.GetNPCTweenPos.Object.Add(new AlphaTween { From = 1, To = 0, Duration = overlay.Duration });
        foreach (var slot in list_Floors.SelectMany(floor => floor.list_ItemTypes))
            slot.giftbox.Hide();
        ResetBuildings();
    }

    private static SpaceshipResponseData_Spaceship_Item? RecordOf(Item item) => Array.Find(CurrentRecord.items, one => one.item_id == item.id);

    private static void PopUpBuilding(Floor floor)
    {
        floor.building_Locked.Hide();
        floor.building_Unlocked.Show();
        floor.building_Unlocked.Get<ScaleTween>().Restart();
    }

    private void ResetBuildings()
    {
        foreach (var floor in list_Floors)
        {
            floor.building_Locked.Show();
            floor.building_Unlocked.Hide();
            floor.unlockedObj.Hide();
            foreach (var item in floor.Items)
                item.obj.Hide();
        }
    }

    /// <summary>Ends a walk that is under way, and brings the room into the middle.</summary>
    private Tween LookAt(SceneObject room)
    {
        StopZivoreroMove();
        return camera.Object.MoveTo(room.X, camera.Value.Y, newCamDur, Ease.InOut);
    }
}
