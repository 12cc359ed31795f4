using System.Globalization;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>The way to the target. The ship gets as far as the amount takes it: short of home, to it or past it.</summary>
public sealed class ShipRoute : Behaviour
{
    public const int Port = -390, Home = 30, TrackY = -30;

    /// <summary>A ship that misses it flies to this part of the way at most.</summary>
    private const float Farthest = 1.15f;

    public SceneObject ship;
    public Label reached;

    /// <summary>One stays behind each time the ship has gone as far as the rate says.</summary>
    public SceneObject[] marks = [];

    private int steps;

    public void Reset()
    {
        Divide(0);
        ship.MoveTo(Port, 0, 0);
        reached.Text = "";
    }

    /// <summary>Divides the way into so many equal steps.</summary>
    public void Divide(int times)
    {
        steps = Math.Min(times, marks.Length);
        foreach (var (i, mark) in marks.Index())
            mark.Hidden().MoveTo(float.Lerp(Port, Home, (i + 1f) / Math.Max(1, times)), TrackY, 0);
    }

    /// <summary>Where it isn't the target, it says how far that was.</summary>
    /// <param name="target">"28 km"</param>
    /// <param name="share">Of the way.</param>
    public IEnumerator<Wait> Fly(string target, float share, float seconds)
    {
        const int beside = 150, aboveMarks = 46;
        var end = float.Lerp(Port, Home, MathF.Min(share, Farthest));
        yield return ship.MoveTo(end, 0, seconds, Ease.InOut);
        if (share == 1 || RateWorking.ReadAmount(target) is not var (way, unit))
            yield break;
        reached.Text = string.Create(CultureInfo.InvariantCulture, $"{way * share:0.#} {unit}");
        reached.At(end + (share < 0.5f ? beside : -beside), aboveMarks);
    }

    protected override void Update()
    {
        const float nearly = 1;
        foreach (var mark in marks.Take(steps))
            if (!mark.Active && ship.X >= mark.X - nearly)
            {
                mark.Show();
                mark.Pop();
                Feel.Hear("tick");
            }
    }
}
