/*
 * Times how fast two games find each other and how fast a value from one shows in the other.
 * Measure runs the lobby, then one pair, then many pairs, all against the same service. Waiting
 * and Child are games on threads of their own: the measuring code sets their flags, the game
 * threads act on them in Press or Look and publish timestamps, and PacedGame.Until polls for the
 * outcome.
 */
using System.Diagnostics;
using Tolvik.Stage;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Multiplayer;
using Tolvik.Service;

namespace Tolvik.Bench;

/// <summary>Whole games meet in rooms and watch each other's values.</summary>
internal static class Meetings
{
    /// <summary>
    /// The large run has 30 games at once and yields 15 × 12 = 180 delays, the single pair 12.
    /// </summary>
    private const int Pairs = 15, Presses = 12;

    public static async Task Measure()
    {
        using var folder = new TemporaryFolder();
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path });
        // They come first, since it is then that all that rooms need has to be loaded.
        await MeasureLobby(service, folder);
        await Measure(service, folder, 1, "A pair");
        await Measure(service, folder, Pairs, $"{Pairs} pairs at once");
    }

    /// <summary>Two children stand in the lobby and press Play.</summary>
    private static async Task MeasureLobby(LocalService service, TemporaryFolder folder)
    {
        var children = await PacedGame.Bring(service, folder, 2, static (service, folder, code) => new Waiting(service, folder, code));
        foreach (var child in children)
            child.Play();
        // All lobbies have to be usable before the clock starts, or their loading would count as
        // searching.
        await PacedGame.Until(() => children.All(child => child.IsReady));
        var start = Stopwatch.GetTimestamp();
        foreach (var child in children)
            child.Search();
        await PacedGame.Until(() => children.All(child => child.MetAt > 0));
        // Both are timed from one common start, so the larger value is that of the child that saw
        // the other last.
        Report.Line("The first pair in the lobby: from Play to the other's face, the slowest", children.Max(child => PacedGame.Milliseconds(start, child.MetAt)), "ms", 500);
        foreach (var child in children)
            child.Stop();
    }

    private static async Task Measure(LocalService service, TemporaryFolder folder, int pairs, string who)
    {
        var children = await PacedGame.Bring(service, folder, pairs * 2, static (service, folder, code) => new Child(service, folder, code));
        var start = Stopwatch.GetTimestamp();
        foreach (var child in children)
            child.Play();
        // Company is set after MetAt, so once it is there the time can be read.
        await PacedGame.Until(() => children.All(child => child.Company is not null));
        Report.Line($"{who}: from Play to the meeting, the slowest", children.Max(child => PacedGame.Milliseconds(start, child.MetAt)), "ms", 500);

        // All figures have to be there before anybody moves one.
        await Task.Delay(1000);
        var delays = new List<double>();
        // The two in a room build the same text from their player numbers, such as "3 7", and that
        // text is the key that pairs them. The code below relies on two children in each group.
        var couples = children.GroupBy(child => child.Company).Select(couple => couple.ToArray()).ToArray();
        for (var press = 0; press < Presses; press++)
        {
            foreach (var couple in couples)
                couple[0].PressKey();
            // In round 0 the presser has to show at least 1, in round 1 at least 2, and so on; the
            // partner has to show the same number. Without the first condition, the equal values
            // of the previous round would end the wait at once.
            await PacedGame.Until(() => couples.All(couple => couple[0].Steps > press && couple[1].Steps == couple[0].Steps));
            // Runs from the change on the presser's own screen to the same change on the
            // partner's, so the time from key to own screen is not in it.
            delays.AddRange(couples.Select(couple => PacedGame.Milliseconds(couple[0].SteppedAt, couple[1].SteppedAt)));
            await Task.Delay(130);
        }
        Report.Line($"{who}: a value on the other screen", delays.Median(), "ms");
        Report.Line($"{who}: the slowest value on the other screen", delays.Max(), "ms", 200);
        foreach (var child in children)
            child.Stop();
    }

    private sealed class Waiting(LocalService service, string folder, string code) : PacedGame(service, folder, code)
    {
        private volatile bool isReady, searches;
        /// <summary>
        /// A long can't be declared volatile in C#, so this goes through Volatile.Read and
        /// Volatile.Write. Zero means not met yet.
        /// </summary>
        private long metAt;

        public bool IsReady => isReady;
        public long MetAt => Volatile.Read(ref metAt);

        protected override string Scene => GameSetting.SCENE_OF_MULTIPLAYER_MENU;

        public void Search() => searches = true;

        protected override void Look(double cost)
        {
            // Until the lobby exists nothing is done, and a request to search stays set for a
            // later frame.
            if (Finder.First<RoomLobby>() is not { } lobby)
                return;
            isReady = lobby is { menu.isAnimating: false, leaderboardbutton.Enabled: true };
            if (searches)
                lobby.Connect();
            searches = false;
            // Only the first sight of the opponent counts; later frames leave the time alone.
            if (metAt == 0 && lobby.findPlayer.opponentSlot.Object.ActiveInHierarchy)
                Volatile.Write(ref metAt, Stopwatch.GetTimestamp());
        }
    }

    private sealed class Child(LocalService service, string folder, string code) : PacedGame(service, folder, code)
    {
        private volatile bool presses;
        private volatile int steps;
        private volatile string? company;
        private long metAt, steppedAt;

        public string? Company => company;
        public int Steps => steps;
        public long MetAt => Volatile.Read(ref metAt);
        public long SteppedAt => Volatile.Read(ref steppedAt);

        public void PressKey() => presses = true;

        protected override void Press(InputState input)
        {
            // The keys are emptied before every frame, so F is down for a single frame per press
            // instead of being held.
            input.KeysDown.Clear();
            if (presses)
                input.KeysDown.Add(Key.F);
            presses = false;
        }

        protected override void Look(double cost)
        {
            if (company is null && Rooms.Players.Count == 2)
            {
                // Written before company, because the measuring thread takes a company as the sign
                // that this time is valid.
                Volatile.Write(ref metAt, Stopwatch.GetTimestamp());
                company = $"{Rooms.Players[0].Number} {Rooms.Players[1].Number}";
            }
            // The highest number that any figure shows. With no figures DefaultIfEmpty gives 0,
            // which equals the initial steps and so counts as no change.
            var now = Finder.All<PlayerAnimatorManager>().Select(static figure => figure.Num).DefaultIfEmpty().Max();
            if (now == steps)
                return;
            // The time goes first: whoever sees the new number of steps then also finds the time
            // that belongs to it.
            Volatile.Write(ref steppedAt, Stopwatch.GetTimestamp());
            steps = now;
        }
    }
}
