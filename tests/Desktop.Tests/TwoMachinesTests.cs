/*
 * Plays one duel between two copies of the program, each in its own process, and checks that both
 * sides and the service agree on it. Both processes run Visit with the roles swapped, and keep in
 * step through a Meeting, which passes texts as files in a folder that they share. The winner's
 * process also owns the service and restarts it after the duel. Each side then opens the lobby
 * again and must find the same board and coins as before.
 */
using System.Diagnostics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Framework;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Hub;
using Tolvik.Screens.Menus;
using Tolvik.Screens.Multiplayer;
using Tolvik.Stage;

namespace Tolvik.Desktop.Tests;

/// <summary>Two whole programs with data folders of their own, and the service that both have joined.</summary>
public class TwoMachinesTests
{
    [Fact]
    public void Two_children_meet_and_race_and_the_service_keeps_what_both_have_seen()
    {
        Assert.SkipUnless(VirtualScreen.IsPossible, "There is no virtual screen");
        Assert.SkipWhen(ThisMachine.Address is null, "This machine has no network");
        OwnProcess.RunTogether(
            static folder =>
            {
                using var service = new SharedService();
                var meeting = new Meeting(folder);
                // The other process waits in Visit for this message, so it starts its window after
                // the service is up.
                meeting.Tell("join", service.JoinFolder);
                // Passed on this side alone, because the service belongs to this process.
                Visit(meeting, "winner", "loser", restart: () =>
                {
                    service.Stop();
                    service.StartAgain();
                });
            },
            static folder => Visit(new(folder), "loser", "winner"));
    }

    /// <summary>
    /// One child's whole visit, run by both processes at once. The names me and other also serve as
    /// message names, so they must be the other way round in the other process.
    /// </summary>
    private static void Visit(Meeting meeting, string me, string other, Action? restart = null)
    {
        using var folder = new TemporaryFolder();
        SharedService.CopyJoin(meeting.Hear("join"), folder);
        RealWindow.SetEnvironment("ALSOFT_DRIVERS", "null");
        using var window = new RealWindow(new(800, 640), folder.Path, null, pace: 4);
        IHand hand = window;
        hand.LogIn();
        OpenLobby(window);
        // The two sides choose different cuts, so that their clothes differ and show below whose
        // figure is whose.
        Wear(window, me == "loser" ? ZivoreroOutfit.Female : ZivoreroOutfit.Male);

        // Read before the duel, so that the coins won can be added and compared with the profile
        // afterwards.
        var coins = int.Parse(TolvikMulti_Profile.coins);
        // Otherwise a robot may come first.
        meeting.Tell(me + " is ready", "");
        meeting.Hear(other + " is ready");
        hand.Tap(window.Find("PLAY")).Until(() => window.Shows(FindPlayerPanel.Found), "the other child");
        var search = Finder.First<FindPlayerPanel>()!;
        // Taken down while the panel is open, since they are needed for the comparison after the
        // duel.
        var (ownClothes, otherClothes) = (search.playerzivorero.pants.Picture!.Name, search.opponentzivorero.pants.Picture!.Name);
        Assert.NotEqual(ownClothes, otherClothes);
        hand.Until(static () => SceneLoader.ActiveName == RoomRules.DuelScene, "the duel");
        // The winner answers each question rightly, the loser just question 0, so the outcome is
        // settled beforehand.
        Assert.True(new Playthrough(hand) { Rightly = question => me == "winner" || question == 0 }.Play().IsStored);
        var duel = Finder.First<WhackAMoleGameManager>()!;
        hand.Until(() => duel.resultPanel.ActiveInHierarchy, "the result").Seconds(1);
        coins += int.Parse(duel.resultPlayerCoinLabel.Text);
        // Each side tells how its own player stands on its result panel, and then compares the
        // other's message with what it shows for the opponent. The parts must be in the same order
        // in both texts.
        meeting.Tell(me, $"{ownClothes} {duel.resultPlayerNameLabel.Text} {duel.resultPlayerStatusLabel.Text} {duel.resultPlayerScoreLabel.Text} {duel.resultPlayerCoinLabel.Text}");
        Assert.Equal(meeting.Hear(other),
            $"{otherClothes} {duel.resultOpponentNameLabel.Text} {duel.resultOpponentStatusLabel.Text} {duel.resultOpponentScoreLabel.Text} {duel.resultOpponentCoinLabel.Text}");

        hand.Tap(window.Find("result").Find("back")!).Until(() => Finder.First<LobbyBoard>() is { leaderboardhighlight.ActiveInHierarchy: true }, "the board").Seconds(1);
        var board = Board();
        meeting.Tell(me + "'s board", board);
        // Both boards must be the same, and the profile must hold the old coins plus those of the
        // result panel.
        Assert.Equal((meeting.Hear(other + "'s board"), $"{coins}"), (board, TolvikMulti_Profile.coins));

        // The game stands still meanwhile.
        restart?.Invoke();
        // The winner gets here after its restart of the service. Both sides wait for its message,
        // so neither opens the lobby again while the service is down. The winner hears its own
        // message at once.
        meeting.Tell(me + " goes on", "");
        meeting.Hear("winner goes on");
        hand.Tap(window.Find("close")).Seconds(1).Tap(window.Find("back"));
        OpenLobby(window);
        hand.Tap(window.Find("Duel stars")).Seconds(1);
        // The same values as before the restart, read from a lobby that was opened afresh.
        Assert.Equal((board, $"{coins}"), (Board(), TolvikMulti_Profile.coins));
        Assert.Empty(window.Errors);
    }

    private static void OpenLobby(RealWindow window)
    {
        IHand hand = window;
        hand.Until(static () => UserInformationWindow.mUserInfo is not null, "the menu").WaitForPlay();
        hand.Tap(window.Find("more")).Seconds(0.6f).Tap(window.Find("Duel"));
        AwaitLobby(hand);
    }

    /// <summary>
    /// The lobby is ready when its menu has come to rest and the button of the board can be
    /// pressed. A tap before that could go astray.
    /// </summary>
    private static void AwaitLobby(IHand hand) => hand.Until(
        static () => Finder.First<RoomLobby>() is { menu.isAnimating: false, leaderboardbutton.Enabled: true }, "the lobby").Seconds(0.5f);

    /// <summary>
    /// Does nothing if the profile has this cut already. Otherwise it ends in the lobby again,
    /// where it began.
    /// </summary>
    private static void Wear(RealWindow window, string cut)
    {
        if (TolvikMulti_Profile.gender == cut)
            return;
        IHand hand = window;
        hand.Tap(window.Find("Clothes")).Until(static () => Finder.First<CustomizeZivoreroScript>() is { bool_Submitting: false }, "the wardrobe");
        hand.Tap(window.Find(cut)).Seconds(0.5f);
        hand.Tap(window.Find("DONE"));
        AwaitLobby(hand);
    }

    /// <summary>
    /// Puts the board into one line that can be compared, such as "1 Ann 30, 2 Ben 20". Rows are
    /// matched by index, so names and scores need at least as many entries as ranks.
    /// </summary>
    private static string Board()
    {
        var board = Finder.First<LobbyBoard>()!;
        return string.Join(", ", board.leaderboardrank.Select((rank, row) => $"{rank.Text} {board.leaderboardname[row].Text} {board.leaderboardscore[row].Text}"));
    }

    /// <summary>What the two tests tell each other.</summary>
    private sealed class Meeting(string folder)
    {
        /// <summary>
        /// Counted anew for each call of Hear, and long enough for the other side to play a part of
        /// its visit.
        /// </summary>
        private static readonly TimeSpan Patience = TimeSpan.FromSeconds(120);

        /// <summary>
        /// A name can be told once in a folder, because the move fails if the file is there
        /// already.
        /// </summary>
        public void Tell(string name, string text)
        {
            // Written under another name and then moved, so that Hear finds either no file or the
            // whole text.
            var draft = Path.Combine(folder, name + ".draft");
            File.WriteAllText(draft, text);
            File.Move(draft, Path.Combine(folder, name));
        }

        /// <summary>
        /// Looks every 20 milliseconds until the message is there. It stays in the folder, so both
        /// sides can hear the same one, and one told earlier is returned at once.
        /// </summary>
        public string Hear(string name)
        {
            var file = Path.Combine(folder, name);
            for (var waited = Stopwatch.StartNew(); !File.Exists(file); Thread.Sleep(20))
                if (waited.Elapsed > Patience)
                    throw new TimeoutException($"The other program never told: {name}");
            return File.ReadAllText(file);
        }
    }
}
