using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Screens.Hub;

namespace Tolvik.Screens.Multiplayer;

/// <summary>The first multiplayer menu. It needs no service and looks for nobody: the friends are robots, and so is the one who comes.</summary>
public sealed class TolvikMulti_MainMenu : Behaviour
{
    private const string VisitedKey = "AccessedMainMenu";
    private const int FewestFriends = 5;

    private static readonly string[] list_FalseName = ["gizmo42", "sprocket7", "bolt101", "pixel88", "rivet3"];

    public MultiplayerMenu menu;
    public MakeBelieveFriends friends;
    public MenuPanel leaderboard, reward, search;

    /// <summary>The portraits of a search: the child's first.</summary>
    public AlphaTween[] slots;
    public Picture[] list_CharPortrait;

    protected override void Start()
    {
        foreach (var name in TolvikMulti_Profile.arr_FriendList)
            friends.AddFriend(name);
        while (friends.friendlist.Count < FewestFriends)
            friends.AddFriend(GameRandom.Pick(list_FalseName));
        StartRoutine(RunArrival());
    }

    public void Button_LeaderboardOpen() => menu.Locked(leaderboard.Open());

    public void Button_LeaderboardClose() => menu.Locked(leaderboard.Close());

    public void Button_RewardClose() => menu.Locked(RunFromRewardToBoard());

    public void Button_Play() => menu.Locked(RunSearch());

    public void back() => SceneTransition.LoadOrGoBack(CustomizeZivoreroScript.Scene);

    private IEnumerator<Wait> RunArrival()
    {
        yield return Wait.While(() => menu.isAnimating);
        yield return Wait.For(friends.WakeAll());
        var isFirstVisit = StoredSettings.GetFloat(VisitedKey) <= 0;
        StoredSettings.SetFloat(VisitedKey, 1);
        if (isFirstVisit)
            yield break;
        // The child may have opened something meanwhile.
        yield return Wait.While(() => menu.isAnimating);
        menu.Play("gift");
        menu.Locked(reward.Open());
    }

    private IEnumerator<Wait> RunFromRewardToBoard()
    {
        yield return Wait.For(reward.Close());
        yield return Wait.For(leaderboard.Open());
    }

    private IEnumerator<Wait> RunSearch()
    {
        foreach (var slot in slots)
            slot.Reset();
        yield return Wait.For(search.Open());
        foreach (var (i, slot) in slots.Index())
        {
            slot.Object.Get<Sprite>().Picture = i == 0 ? GameRandom.Pick(list_CharPortrait) : list_CharPortrait[i - 1];
            slot.Forward();
            yield return GameRandom.Range(1, 3);
        }
        yield return menu.circle!.Reverse();
        SceneTransition.LoadOrGoBack(RoomRules.DuelScene);
    }
}
