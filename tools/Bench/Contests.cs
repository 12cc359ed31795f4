using System.Diagnostics;
using Tolvik.Stage;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Screens.Multiplayer;
using Tolvik.Service;

namespace Tolvik.Bench;

/// <summary>Duels: how soon a flag moves on the other screen, and what a frame costs.</summary>
internal static class Contests
{
    private const int Pairs = 15, Answers = 4;

    public static async Task Measure()
    {
        using var folder = new TemporaryFolder();
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path, Seed = 1 });
        await MeasureFlags(service, folder, 1, "A duel");
        await MeasureFlags(service, folder, Pairs, $"{Pairs} duels at once");
    }

    private static async Task MeasureFlags(LocalService service, TemporaryFolder folder, int pairs, string who)
    {
        var racers = await PacedGame.Bring(service, folder, pairs * 2, static (service, folder, code) => new Racer(service, folder, code));
        foreach (var racer in racers)
            racer.Play();
        // Each answers whenever a sum is open.
        await PacedGame.Until(() => racers.All(racer => racer.Own.Count >= Answers && racer.Others.Count >= Answers));
        var delays = racers.GroupBy(racer => racer.Duel).Select(couple => couple.ToArray()).SelectMany(static couple =>
            couple[0].DelaysAt(couple[1]).Concat(couple[1].DelaysAt(couple[0]))).ToArray();
        Report.Line($"{who}: a flag on the other screen", delays.Median(), "ms");
        Report.Line($"{who}: the slowest flag on the other screen", delays.Max(), "ms", 200);
        foreach (var racer in racers)
            racer.Stop();
        Report.Line($"{who}: a frame", racers.SelectMany(static racer => racer.Costs).Median(), "ms", 1);
    }

    private sealed class Racer(LocalService service, string folder, string code) : PacedGame(service, folder, code)
    {
        private WhackAMoleGameManager? duel;
        private bool hasOpened;

        /// <summary>When each step of a flag began on this screen.</summary>
        public Steps Own { get; } = new();

        public Steps Others { get; } = new();

        public string? Duel { get; private set; }

        /// <summary>The milliseconds of each frame since the first sum.</summary>
        public List<double> Costs { get; } = [];

        public IEnumerable<double> DelaysAt(Racer other) => Enumerable.Range(0, Answers).Select(i => Milliseconds(Own[i], other.Others[i]));

        protected override void Look(double cost)
        {
            if (!hasOpened && Rooms.IsMaster && Rooms.Players.Count == 2)
            {
                hasOpened = true;
                Rooms.LoadScene(RoomRules.DuelScene);
            }
            duel ??= Finder.First<WhackAMoleGameManager>();
            if (duel is null)
                return;
            Duel ??= Rooms.Duel;
            if (duel.readyPanel.Active)
                duel.OnClickReadyMultiplayerButton();
            if (duel.question is not null)
                Costs.Add(cost);
            Own.See(duel.flagPlayerScript);
            Others.See(duel.flag3Script);
            if (duel.IsOpen)
                duel.OnClickOption($"{duel.question!.answerValue}", 0);
        }
    }

    private sealed class Steps
    {
        private readonly long[] times = new long[DuelRules.Steps + 1];
        private volatile int count;

        public int Count => count;

        public long this[int i] => Volatile.Read(ref times[i]);

        /// <summary>Notes the time when a flag sets off, which it does when its number rises.</summary>
        public void See(OptionAndFlagScript? flag)
        {
            if (flag is null || flag.numofcorrect == count)
                return;
            Volatile.Write(ref times[count], Stopwatch.GetTimestamp());
            count = flag.numofcorrect;
        }
    }
}
