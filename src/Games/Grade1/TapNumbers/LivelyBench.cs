using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>
/// The bench of the menu's build: a column shakes when its digit changes, cells pulse to be tapped, and ten ones can become a
/// ten.
/// </summary>
public sealed class LivelyBench : CellBench
{
    private const float ReturnDelay = 0.1f;

    /// <summary>Shows how ten ones become a ten, and how a ten comes apart.</summary>
    public bool bundlesOnes;

    private float duration, delay;

    /// <summary>Ones become a ten, or a ten comes apart. What is tapped meanwhile counts, and is seen afterwards.</summary>
    private Routine? bundling;

    protected override void CollectPoint(CellType kind)
    {
        var before = userPoints;
        Collected.Add(kind);
        StartRoutine(RunCollectingPoint(before));
    }

    protected override void GiveBack(CellType kind)
    {
        PlayCollectedAudioClip();
        var before = userPoints;
        StartRoutine(RunCollectingPoint(before, Collected.GiveBack(kind)));
    }

    protected override void Update()
    {
        duration = IsLocked || IsBusy ? 0 : duration + GameClock.FrameTime;
        if (duration <= delay)
            return;
        (duration, delay) = (0, GameRandom.Range(3, 5) / 10f);
        if (tank.Cells.Where(cell => cell.cellType != CellType.Hundred_Unbreakable).ToArray() is [_, ..] cells)
            ((P10_CellController_Proto)GameRandom.Pick(cells)).PlayPulseAnimation();
    }

    private IEnumerator<Wait> RunCollectingPoint(int before, CellType? returning = null)
    {
        var (after, higher) = (userPoints, Math.Max(before, userPoints));
        while (bundling is { Running: true })
            yield return Wait.Frame;
        if (bundlesOnes && Math.Abs(after - before) == 1 && higher % 10 == 0)
        {
            var ten = columns[1].icons[(higher / 10 - 1) % 10];
            bundling = StartRoutine(after > before ? columns[0].RunBundling(ten) : columns[0].RunOpening(ten));
            yield return bundling;
        }
        foreach (var column in columns)
            if (CellTypes.OfPlace[column.place].Worth() is var worth && before / worth % 10 != after / worth % 10)
                column.Shake();
        if (after > before)
            PlayCollectedAudioClip();
        ShowChart();
        lblTotal?.Object.Pop(1.3f);
        if (returning is not { } kind)
            yield break;
        yield return ReturnDelay;
        SpawnUnits([kind]);
    }
}
