using System.Diagnostics;
using System.Text.Json.Nodes;
using Tolvik.Desktop.Tests;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Multiplayer;
using Tolvik.Service;

namespace Tolvik.Bench;

/// <summary>Whole games at their real pace, each on a thread of its own, meet in rooms and watch each other's values.</summary>
internal static class Meetings
{
    private const int Pairs = 15, Presses = 12;

    private static readonly HttpClient Web = new();

    public static async Task Measure()
    {
        using var folder = new TemporaryFolder();
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path });
        // The first have to wait until all that rooms need is loaded.
        await Measure(service, folder, 1, "The first pair", goal: null);
        await Measure(service, folder, 1, "A pair");
        await Measure(service, folder, Pairs, $"{Pairs} pairs at once");
    }

    private static async Task Measure(LocalService service, TemporaryFolder folder, int pairs, string who, double? goal = 500)
    {
        var codes = await Task.WhenAll(Enumerable.Range(0, pairs * 2).Select(_ => NewGuest(service)));
        var children = codes.Select(code => new Child(service, folder.File(code), code)).ToArray();
        foreach (var child in children)
            child.Start();
        var start = Stopwatch.GetTimestamp();
        foreach (var child in children)
            child.Play();
        await Until(() => children.All(child => child.Company is not null));
        Report.Line($"{who}: from Play to the meeting, the slowest", children.Max(child => Milliseconds(start, child.MetAt)), "ms", goal);

        // All figures have to be there before anybody moves one.
        await Task.Delay(1000);
        var delays = new List<double>();
        var couples = children.GroupBy(child => child.Company).Select(couple => couple.ToArray()).ToArray();
        for (var press = 0; press < Presses; press++)
        {
            foreach (var couple in couples)
                couple[0].Press();
            await Until(() => couples.All(couple => couple[0].Steps > press && couple[1].Steps == couple[0].Steps));
            delays.AddRange(couples.Select(couple => Milliseconds(couple[0].SteppedAt, couple[1].SteppedAt)));
            await Task.Delay(130);
        }
        Report.Line($"{who}: a value on the other screen", delays.Median(), "ms");
        Report.Line($"{who}: the slowest value on the other screen", delays.Max(), "ms", 200);
        foreach (var child in children)
            child.Stop();
    }

    private static double Milliseconds(long from, long to) => Stopwatch.GetElapsedTime(from, to).TotalMilliseconds;

    private static async Task Until(Func<bool> test)
    {
        for (var start = Stopwatch.GetTimestamp(); !test(); await Task.Delay(5))
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 60)
                throw new TimeoutException("The children never met.");
    }

    private static async Task<string> NewGuest(LocalService service)
    {
        var reply = await Web.GetStringAsync(service.MainRoot + "3.0/game/student-id/anonymous");
        return $"{JsonNode.Parse(reply)!["data"]!["student_id"]}";
    }

    private sealed class Child(LocalService service, string folder, string code)
    {
        private readonly ManualResetEventSlim ready = new(), play = new();
        private Thread? thread;
        private volatile bool isOver, presses;
        private volatile int steps;
        private volatile string? company;
        private long metAt, steppedAt;

        public string? Company => company;
        public int Steps => steps;
        public long MetAt => Volatile.Read(ref metAt);
        public long SteppedAt => Volatile.Read(ref steppedAt);

        /// <summary>Ends when the game runs.</summary>
        public void Start()
        {
            thread = new(Live);
            thread.Start();
            ready.Wait();
        }

        public void Play() => play.Set();

        public void Press() => presses = true;

        public void Stop()
        {
            isOver = true;
            thread!.Join();
        }

        private void Live()
        {
            using var game = new RunningGame(new() { DataFolder = folder, Settings = service.GameSettings });
            UserProfileManager.SetCurrentLoggedInGameCode(code);
            var input = new InputState();
            SceneLoader.Load("Gallery");
            for (var frame = 0; frame < 10; frame++)
                game.Frame(input);
            ready.Set();
            play.Wait();
            SceneLoader.Load("RoomTest");
            var next = Stopwatch.GetTimestamp();
            while (!isOver)
            {
                input.KeysDown.Clear();
                if (presses)
                    input.KeysDown.Add(Key.F);
                presses = false;
                game.Frame(input);
                Look();
                next += Stopwatch.Frequency / 60;
                if (Stopwatch.GetElapsedTime(Stopwatch.GetTimestamp(), next) is { Ticks: > 0 } rest)
                    Thread.Sleep(rest);
            }
        }

        private void Look()
        {
            if (company is null && Rooms.Players.Count == 2)
            {
                Volatile.Write(ref metAt, Stopwatch.GetTimestamp());
                company = $"{Rooms.Players[0].Number} {Rooms.Players[1].Number}";
            }
            var now = Finder.All<PlayerAnimatorManager>().Select(static figure => figure.Num).DefaultIfEmpty().Max();
            if (now == steps)
                return;
            Volatile.Write(ref steppedAt, Stopwatch.GetTimestamp());
            steps = now;
        }
    }
}
