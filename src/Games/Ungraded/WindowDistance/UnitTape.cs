using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>A measuring tape from window A to window B. Its units appear when a distance is counted.</summary>
public sealed class UnitTape : Behaviour
{
    public const int UnitSize = 108, Thickness = 30;

    private const float SecondsEach = 0.12f;

    /// <summary>On the stage. Smaller units have no numbers: how many they are stands beside them.</summary>
    private const float LeastNumbered = 80;

    public Sprite band;

    /// <summary>From one window to the next, each with its number. There are as many as the console can set.</summary>
    public Sprite[] units = [];

    /// <summary>At A, at B and at 0, where the axis is: a letter, which 0 lacks, and the number on the axis.</summary>
    public SceneObject[] points = [];

    /// <summary>How many units there are, in large numbers beside them. On a way through 0 each half has its own.</summary>
    public SceneObject[] lengths = [];

    /// <summary>In units from A: to B, and to 0 where that lies between them.</summary>
    [NotCopied] private int length, toZero;
    [NotCopied] private Vector2 first, last, zero;

    /// <summary>From the way to the middle of the wall, where there is room for letters and numbers.</summary>
    [NotCopied] private Vector2 inwards;

    public bool IsUpright => inwards.X != 0;

    public void Lay(CellLayout windows, WindowPair pair)
    {
        var (a, b) = (pair.A, pair.B);
        (first, last) = (windows.PlaceOf(a), windows.PlaceOf(b));
        band.Width = (int)Vector2.Distance(first, last) + band.Height;
        band.Object.LocalPosition = new((first + last) / 2, 0);
        band.Object.Angle = Kit.AngleOf(last.X < first.X ? first - last : last - first);
        length = pair.IsStraight ? Math.Abs(a.Column - b.Column) + Math.Abs(a.Row - b.Row) : 0;
        toZero = pair.IsAcrossZero ? Math.Abs(pair.FromZero(a)) : 0;
        foreach (var (i, unit) in units.Index())
        {
            unit.Object.Hide();
            unit.Object.LocalPosition = new(Vector2.Lerp(first, last, (i + 0.5f) / Math.Max(1, length)), 0);
            // Up to 0 the units have the colour of A, from there on that of B.
            var tint = toZero == 0 ? Tint.Orange : WatchArt.Colours[i < toZero ? 0 : 1];
            unit.Become(FaceOf(i < length ? tint : Tint.Red));
        }
        inwards = a.Column != b.Column ? Vector2.UnitY * (a.Row < 0 ? 1 : -1) : Vector2.UnitX * (a.Column < 0 ? 1 : -1);
        var origin = a.Column != b.Column ? a with { Column = 0 } : a with { Row = 0 };
        zero = windows.PlaceOf(origin);
        foreach (var (point, window) in points.Zip([a, b, origin]))
        {
            point.Hide();
            point.LocalPosition = new(windows.PlaceOf(window), 0);
            point.Child(0).Get<Label>().ShowSum(pair.IsStraight ? $"{pair.FromZero(window)}" : "");
        }
        foreach (var (i, number) in lengths.Index())
        {
            var (from, to, units) = toZero == 0 ? (first, last, i == 0 ? length : 0)
                : i == 0 ? (first, zero, toZero) : (zero, last, length - toZero);
            number.Hide();
            number.LocalPosition = new((from + to) / 2, 0);
            var label = number.Child(0).Get<Label>();
            (label.Text, label.Color) = (units == 0 ? "" : $"{units}", (toZero == 0 ? Tint.Orange : WatchArt.Colours[i]).Lip);
        }
    }

    public static Picture FaceOf(Tint tint) => Look.Tile(tint).Up(UnitSize, UnitSize);

    /// <summary>What has to be seen: A, B, 0 and where a count from A ends, if it runs past B.</summary>
    public IEnumerable<Vector2> Reach(int distance) =>
        [first, last, zero, length > 0 && distance > length ? Vector2.Lerp(first, last, (float)distance / length) : last];

    /// <summary>
    /// Counts from A to B. A distance that is too short ends before B, and the next count goes on to it. One that is too long runs
    /// past it with red units.
    /// </summary>
    /// <param name="areLeftOut">The child didn't count what comes now, so it is paler.</param>
    public IEnumerator<Wait> Count(int distance, bool areLeftOut)
    {
        foreach (var mark in lengths)
            mark.Show();
        foreach (var (i, unit) in units.Index())
        {
            var isCounted = length > 0 && i < distance;
            if (unit.Object.Active == isCounted)
                continue;
            unit.Object.Active = isCounted;
            unit.Object.FadeTo(areLeftOut ? 0.5f : 1, 0);
            unit.Object.LocalScale = new(0.7f);
            unit.Object.ScaleTo(1, 0.25f, Ease.BackOut);
            yield return SecondsEach;
        }
    }

    /// <summary>Shows A, B and 0 at their places. Letters and numbers have one size, however small the building is shown.</summary>
    public void ShowPoints(float scale, float seconds)
    {
        const float letter = 22, number = 98, besideTape = 72, besidePoints = 205, leastBetweenPoints = 190, besideAxis = 72;
        var (edge, areNumbered) = (UnitSize * scale / 2, UnitSize * scale >= LeastNumbered);
        foreach (var unit in units)
            unit.Object.Child(0).Active = areNumbered;
        foreach (var point in points)
        {
            var hasLetter = point.ChildCount > 1;
            point.Show();
            point.LocalScale = new(1);
            point.ScaleTo(1 / scale, seconds);
            point.Child(0).LocalPosition = new(inwards * (edge + (hasLetter ? number : number / 2)), 0);
            if (hasLetter)
                point.Child(1).LocalPosition = new(inwards * (edge + letter), 0);
        }
        foreach (var (i, mark) in lengths.Index())
        {
            var isBetweenPoints = (toZero == 0 ? length : i == 0 ? toZero : length - toZero) * UnitSize * scale >= leastBetweenPoints;
            // Beside a short half it stands farther from 0, so as not to cover the axis.
            var fromZero = (mark.LocalPosition.AsVector2() - zero) * scale;
            var along = fromZero == default ? default : fromZero * (Math.Max(1, besideAxis / fromZero.Length()) - 1);
            mark.LocalScale = new(1 / scale);
            mark.Child(0).Active = !areNumbered;
            mark.Child(0).LocalPosition = new(along + inwards * (edge + (isBetweenPoints ? besideTape : besidePoints)), 0);
        }
    }
}
