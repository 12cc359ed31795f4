using Tolvik.Engine;
using Tolvik.Game.Contract;
using static Tolvik.Screens.Hub.Hub_GetAPI;
using static Tolvik.Screens.Hub.Hub_RewardSystem;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

// The tutorial's ending. While the view is closed, the service is told what the child has
// built and won, which was only shown so far.
public sealed partial class Hub_GuidedTutorial
{
    private const string Finished = "1";

    private IEnumerator<Wait> RunEnding()
    {
        GameLog.Debug("Guided tutorial is ending!");
        yield return DashOff();
        Guide.Hide();
        guidedTutorial_Obj.Hide();
        yield return GetBlockerTweenScale.Reverse();
        yield return Wait.For(TellService());

        // The list of rooms is still open if the child tapped quickly through the last words.
        Hub_FastTravel._this!.fastTravel.Hide();
        isGuidedTutorial = false;
        Hub_FastTravel.SetUpFastTravel();
        SetUpRewardSystem();
        list_ObjectsToDisableDuringGuidedTutorial.ForEach(thing => thing.Show());
        yield return GetBlockerTweenScale.Forward();
        GameLog.Debug("Guided tutorial has ended!");
    }

    /// <summary>A call that fails ends the visit. The next one runs the tutorial again, and sends only what the record lacks.</summary>
    private static IEnumerator<Wait> TellService()
    {
        if (currentSpaceshipResponse!.GetFloor(0).locked == "1")
        {
            GameLog.Debug("Posting API To Unlock Floor After Guided Tutorial");
            PostToUnlockFloor(currentSpaceshipResponse.GetFloor(buildingToBuildInt).floor_id);
            yield return UntilReady();
        }

        if (currentSpaceshipResponse.GetFloor(0).selected_items.Length == 1)
        {
            GameLog.Debug("Posting API For Gacha After Guided Tutorial");
            PostToUnlockItem(buildingIdToGachaFor, itemToUnlock);
            yield return UntilReady();
            PutToUpdateSelectedItems(buildingIdToGachaFor, newSelectedList);
            yield return UntilReady();
        }

        SetCoins(GuidedTutorial.EndCoins);
        yield return UntilReady();
        var record = guidedTutorial!;
        PostUserGuidedTutorial(Finished, record.GetDailyMission, record.GetShop, record.GetMultiplayer, record.GetAnimatedLesson);
    }
}
