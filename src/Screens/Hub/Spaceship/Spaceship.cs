using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Hub;

using Done = Action<bool, CoinRewardSystem.SpaceshipResponse>;

/// <summary>The ship on the stage. It sets up its floors; they and the shop reach the service through it.</summary>
public sealed partial class Spaceship : SpaceshipPart
{
    /// <summary>What a floor usually costs. The prices that apply are those of the service's answer.</summary>
    public sealed record FloorData(string floorId, int unlockPrice, int initialPurchasePrice, int increasingPurchasePrice)
    {
        public static FloorData Of(int floor) => new($"{floor}", ShipItems.FloorPrice, ShipItems.DrawPrice(floor), 0);

        public string GetFloorID() => floorId;

        public int GetUnlockPrice() => unlockPrice;

        public int GetInitialPurchasePrice() => initialPurchasePrice;

        public int GetIncreasingPurchasePrice() => increasingPurchasePrice;
    }

    private const float FarParticleScale = 0.6f;

    public int shopColumnCount = ShipItems.PerSlot;
    public SpaceshipGateProgressBar gateProgressBar;
    public SpaceshipShop itemShop;
    public SpaceshipGachapon gachapon;
    public SpaceshipItemPreviewBoard itemPreviewBoard;

    /// <summary>In the order of the service's floors; it may know more than there are here.</summary>
    public SpaceshipFloor[] floorList = [];
    public FloorData[] floorDataList = [];
    [NotCopied] public FloorData? currentSelectedFloorData;
    public SceneObject effectContainerRef, giftBoxOpeningEffect, itemSwitchingEffect;
    public SceneObject[] particles = [];

    private CoinRewardSystem coinRewardSystemRef;
    private SpaceshipFloor? currentSelectedFloor;

    private string SelectedFloorID => currentSelectedFloor?.GetFloorID() ?? "";

    protected override void OnCreated()
    {
        RecordPlaces();
        ScaleParticles(FarParticleScale);
        ShowParticles(false);
        DisableBackButton();
    }

    public void SetUp(CoinRewardSystem coinRewardSystemRef, string spaceshipID)
    {
        this.coinRewardSystemRef = coinRewardSystemRef;
        foreach (var (floor, record) in floorList.Zip(coinRewardSystemRef.GetCurrentSpaceshipResponse().data.GetSpaceship(spaceshipID)?.floor ?? []))
        {
            if (record.IsOpen())
                floor.Unlock();
            floor.SetUp(this, record.floor_id, record.items);
        }
        if (CoinRewardSystem.GetIsFirstTimeToEnterCoinRewardSystem())
        {
            Templates.Make<SpaceshipIntroduction>(SpaceshipIntroduction.Path, coinRewardSystemRef.GetUiRoot())?.spaceshipRef = this;
            CoinRewardSystem.OnEnteringCoinRewardSystem();
        }
        else
            ShowParticles(true);
        SetCurrentTransitionMode(TransitionModes.START);
    }

    public void OnIntroductionPanelClosed() => ShowParticles(true);

    public void OnFloorUnlocked(SpaceshipFloor targetFloor, Done onCompleteCallback) =>
        coinRewardSystemRef.PostToUnlockFloor(targetFloor.GetFloorID(), onCompleteCallback);

    public void OnShopItemUnlocked(SpaceshipShopItem targetShopItem, Done onCompleteCallback) =>
        coinRewardSystemRef.PostToUnlockItem(SelectedFloorID, targetShopItem.GetItemID(), onCompleteCallback);

    public void OnShopClosed(string[] itemIdArray, Done onCompleteCallback) =>
        coinRewardSystemRef.PutToUpdateSelectedItems(SelectedFloorID, itemIdArray, onCompleteCallback);

    public int GetResponseProfileCoins() => coinRewardSystemRef.GetCurrentSpaceshipResponse().data.Coins();

    public SpaceshipResponseData_Spaceship_Floor GetResponseSpaceshipFloor(string floorID) =>
        coinRewardSystemRef.GetSelectedSpaceshipData().GetFloor(floorID) ?? new();

    public SpaceshipResponseData_Spaceship_Floor GetResponseSpaceshipSelectedFloor() => GetResponseSpaceshipFloor(SelectedFloorID);

    public void ResetGateProgressBar() => gateProgressBar.Reset();

    public void OnFloorGateRotatingUpdate(float progressValue, bool hasAnimation, float animationDuration)
    {
        gateProgressBar.SetCurrentProgressValue(progressValue, hasAnimation, animationDuration);
        Sounds.PlayGateWheelTurningSound();
    }

    public FloorData? GetFloorData(string floorID) => Array.Find(floorDataList, data => data.floorId == floorID);

    public void CloseGateProgressBar() => gateProgressBar.Hide();

    public SpaceshipGachapon GetGachapon() => gachapon;

    public SpaceshipFloor? GetCurrentSelectedFloor() => currentSelectedFloor;

    public SpaceshipItemPreviewBoard GetItemPreviewBoard() => itemPreviewBoard;

    public int GetShopColumnCount() => shopColumnCount;

    public CoinRewardSystem GetCoinRewardSystem() => coinRewardSystemRef;

    public void ShowGiftBoxOpeningEffect(Vector3 position, float scale) => ShowEffect(giftBoxOpeningEffect, position, scale);

    public void ShowItemSwitchingEffect(Vector3 position, float scale) => ShowEffect(itemSwitchingEffect, position, scale);

    /// <summary>Shows a copy of an effect. The copy is removed after its last particle.</summary>
    public void ShowEffect(SceneObject referenceObject, Vector3 spawnPosition, float effectScale)
    {
        var effect = referenceObject.Copy(effectContainerRef);
        (effect.Position, effect.LocalScale) = (spawnPosition, new(effectScale));
        effect.Show();
        effect.Destroy(effect.AllInChildren<ParticleSystem>().Max(system => system.Lifetime.To));
    }

    private void ShowParticles(bool areShown)
    {
        foreach (var particle in particles)
            particle.Active = areShown;
    }

    private void ScaleParticles(float scale)
    {
        foreach (var particle in particles)
            particle.LocalScale = new(scale);
    }
}
