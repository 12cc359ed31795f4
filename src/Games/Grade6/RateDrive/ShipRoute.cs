using System.Globalization;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>The way home. The ship gets as far as the amount takes it: its nose stops short, or it lands, or it flies past.</summary>
public sealed class ShipRoute : Behaviour
{
    public const int Port = -330, Home = 30, TrackY = -30;

    /// <summary>From the ship's middle to its nose.</summary>
    public const int Nose = 70;

    /// <summary>Where it lands, and where it is when it has gone too far.</summary>
    private static readonly (int X, int Y) Landed = (56, 0), Past = (266, 90);

    public SceneObject ship;
    public Label reached;

    /// <summary>One stays behind each time the ship has gone as far as the rate says.</summary>
    public SceneObject[] marks = [];

    private int steps;

    public void Reset()
    {
        Divide(0);
        ship.MoveTo(Port - Nose, 0, 0);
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
        const int beside = 164, aboveMarks = 46;
        var (x, y) = share switch { 1 => Landed, > 1 => Past, _ => (float.Lerp(Port, Home, share) - Nose, 0) };
        yield return ship.MoveTo(x, y, seconds, Ease.InOut);
        if (share == 1 || RateWorking.ReadAmount(target) is not var (way, unit))
            yield break;
        reached.Text = string.Create(CultureInfo.InvariantCulture, $"{way * share:0.##} {unit}");
        reached.At(x + (share < 0.5f ? beside : -beside), Math.Max(y, aboveMarks));
    }

    protected override void Update()
    {
        const float nearly = 1;
        foreach (var mark in marks.Take(steps))
            if (!mark.Active && ship.X + Nose >= mark.X - nearly)
            {
                mark.Show();
                mark.Pop();
                Feel.Hear("tick");
            }
    }
}
