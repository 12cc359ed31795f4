using System.Diagnostics;
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>What a busy screen costs without a window: 300 widgets, 50 tweens and 20 routines, stepped and turned into triangles.</summary>
internal static class Frames
{
    private const int Count = 1000;

    public static void Measure()
    {
        using var stage = new PlayStage().Open("Stage.Crowd");
        var (input, list) = (new InputState(), new DrawList());
        var rounds = Enumerable.Range(0, 6).Select(_ => Cost(stage.Game, input, list, Count)).ToArray()[1..];
        var seconds = rounds.Select(static round => round.Seconds).Median();
        Report.Line("1000 frames of 300 widgets", seconds, "s", 0.5);
        Report.Line("A frame of 300 widgets, 50 tweens and 20 routines", seconds / Count * 1000, "ms", 1);
        Report.Line("Allocated in such a frame", rounds.Select(static round => round.Bytes / (double)Count).Median(), "bytes", 0);
    }

    public static (double Seconds, long Bytes) Cost(RunningGame game, InputState input, DrawList list, int frames)
    {
        var (start, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < frames; i++)
        {
            game.Frame(input);
            game.Draw(list);
        }
        return (Stopwatch.GetElapsedTime(start).TotalSeconds, GC.GetAllocatedBytesForCurrentThread() - allocated);
    }
}
