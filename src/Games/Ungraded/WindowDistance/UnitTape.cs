using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>A measuring tape from window A to window B. Its numbers appear when a distance is counted.</summary>
public sealed class UnitTape : Behaviour
{
    public const int UnitSize = 108;

    private const float SecondsEach = 0.12f;

    /// <summary>On the stage. Where units are smaller, only some are numbered, and those are drawn larger.</summary>
    private const float LeastNumbered = 80, Numbered = 106;

    /// <summary>What it may take of the stage: all above the doors.</summary>
    private static readonly Vector2 Lowest = new(-485, -210), Highest = new(485, 590);

    public Sprite band;

    /// <summary>From one window to the next, each with its number. There are as many as the console can set.</summary>
    public Sprite[] units = [];

    /// <summary>At A and B, each with its letter beside it and room for a thief. Only the counted tape has them.</summary>
    public SceneObject[] ends = [];

    /// <summary>On a way through 0: how far A and B are from there, in large numbers beside their half of it.</summary>
    public SceneObject[] halves = [];

    /// <summary>In units from A: to B, and to 0 where that lies between them.</summary>
    [NotCopied] private int length, toZero;

    /// <summary>How much larger than the others a numbered unit is. At 1 all are numbered.</summary>
    [NotCopied] private float swelling = 1;
    [NotCopied] private Vector2 first, last, zero;

    /// <summary>At A and B: from the way to the letter.</summary>
    [NotCopied] private Vector2 aside;

    /// <summary>From the way to the middle of the wall, where there is room for large numbers.</summary>
    [NotCopied] private Vector2 inwards;

    public bool IsUpright => aside.X != 0;

    public void Lay(CellLayout windows, WindowPair pair)
    {
        var (a, b) = (pair.A, pair.B);
        var (from, to) = (windows.PlaceOf(a), windows.PlaceOf(b));
        Object.MoveTo(0, 0, 0);
        Object.ScaleTo(1, 0);
        band.Width = (int)Vector2.Distance(from, to) + band.Height;
        band.Object.LocalPosition = new((from + to) / 2, 0);
        band.Object.Angle = Kit.AngleOf(to.X < from.X ? from - to : to - from);
        // A slanting way has no whole units to count.
        length = a.Column == b.Column || a.Row == b.Row ? Math.Abs(a.Column - b.Column) + Math.Abs(a.Row - b.Row) : 0;
        toZero = pair.IsAcrossZero ? Math.Abs(pair.FromZero(a)) : 0;
        (first, last) = (from, to);
        foreach (var (i, unit) in units.Index())
        {
            unit.Object.Hide();
            unit.Object.LocalPosition = new(Vector2.Lerp(first, last, (i + 0.5f) / Math.Max(1, length)), 0);
            // Up to 0 the units have the colour of A, from there on that of B.
            var tint = toZero == 0 ? Tint.Orange : WatchArt.Colours[i < toZero ? 0 : 1];
            unit.Become(FaceOf(i < length ? tint : Tint.Red));
        }
        foreach (var (end, place) in ends.Zip([from, to]))
        {
            end.Hide();
            end.LocalPosition = new(place, 0);
        }
        // Beside the way, as it may be counted beyond its end. Away from the axis, unless the edge of the stage is near.
        const int farthestOutwards = 3;
        var outwards = a.Column < 0 ? -1 : 1;
        aside = a.Column != b.Column ? Vector2.UnitY : Vector2.UnitX * (Math.Abs(a.Column) > farthestOutwards ? -outwards : outwards);
        inwards = a.Column != b.Column ? Vector2.UnitY * (a.Row < 0 ? 1 : -1) : Vector2.UnitX * -outwards;
        zero = windows.PlaceOf(a.Row == b.Row ? a with { Column = 0 } : a with { Row = 0 });
        foreach (var (half, window) in halves.Zip([a, b]))
        {
            half.Hide();
            half.LocalPosition = new((windows.PlaceOf(window) + zero) / 2, 0);
            half.Child(0).Get<Label>().Text = pair.IsAcrossZero ? $"{Math.Abs(pair.FromZero(window))}" : "";
        }
    }

    public static Picture FaceOf(Tint tint) => Look.Tile(tint).Up(UnitSize, UnitSize);

    /// <summary>Where a count from A ends, if it runs past B. Else B.</summary>
    public Vector2 Reach(int distance) => length > 0 && distance > length ? Vector2.Lerp(first, last, (float)distance / length) : last;

    /// <summary>
    /// The farther back the view stands, the nearer the tape comes, so that its numbers can be read. Returns whether it has left its
    /// windows.
    /// </summary>
    public bool ComeNearer(Camera_ZevadeReridodERO view, float windowsY, int distance, float seconds)
    {
        const float leastGain = 1.1f;
        var (middle, size) = ((first + Reach(distance)) / 2, Vector2.Abs(Reach(distance) - first));
        var (windows, room) = (new Vector2(0, windowsY), (Highest - Lowest) / (size * view.Scale));
        var nearer = Math.Min(1 / view.Scale, Math.Min(room.X, room.Y));
        if (nearer < leastGain)
            nearer = 1;
        PlaceMarks(view.Scale * nearer);
        if (nearer == 1)
            return false;
        var half = size * view.Scale * nearer / 2;
        var place = view.OnStreet(Vector2.Clamp(view.OnStage(middle + windows), Lowest + half, Highest - half)) - windows - nearer * middle;
        Object.ScaleTo(nearer, seconds);
        Object.MoveTo(place.X, place.Y, seconds);
        return true;
    }

    /// <summary>
    /// Counts from A to B. A distance that is too short ends before B, and the next count goes on to it. One that is too long runs
    /// past it with red units.
    /// </summary>
    /// <param name="areLeftOut">The child didn't count what comes now, so it is paler.</param>
    public IEnumerator<Wait> Count(int distance, bool areLeftOut)
    {
        foreach (var mark in ends.Concat(halves))
            mark.Show();
        foreach (var (i, unit) in units.Index())
        {
            var isCounted = length > 0 && i < distance;
            if (unit.Object.Active == isCounted)
                continue;
            unit.Object.Active = isCounted;
            unit.Object.FadeTo(areLeftOut ? 0.5f : 1, 0);
            unit.Object.LocalScale = new(0.7f);
            NumberUpTo(i + 1);
            yield return SecondsEach;
        }
    }

    /// <summary>Of small units only those are numbered that reach 0, B and the end of the count. Two neighbours would cover each other.</summary>
    private void NumberUpTo(int counted)
    {
        foreach (var (i, unit) in units[..counted].Index())
        {
            var number = i + 1;
            var isNumbered = swelling == 1 || number == counted || ((number == toZero || number == length) && number < counted - 1);
            unit.Object.Child(0).Active = isNumbered;
            unit.Depth = isNumbered ? 3 : 2;
            unit.Object.ScaleTo(isNumbered ? swelling : 1, isNumbered ? 0.25f : 0, Ease.BackOut);
        }
    }

    /// <summary>Letters, thieves and numbers have one size, however small the tape is shown.</summary>
    private void PlaceMarks(float scale)
    {
        const float besideUnit = 44, besideLetter = 76, besideNumber = 100, besideAxis = 72;
        var size = UnitSize * scale;
        swelling = size < LeastNumbered ? Numbered / size : 1;
        var edge = size * swelling / 2;
        foreach (var end in ends)
        {
            var beside = aside * (edge + besideUnit);
            var thief = IsUpright ? beside + aside * besideLetter : -beside;
            end.LocalScale = new(1 / scale);
            (end.Child(0).LocalPosition, end.Child(1).LocalPosition) = (new(beside, 0), new(thief, 0));
        }
        var taken = !IsUpright ? besideUnit : aside == inwards ? besideUnit + besideLetter : 0;
        foreach (var half in halves)
        {
            // Beside a short half it stands farther from 0, so as not to cover the axis.
            var fromZero = (half.LocalPosition.AsVector2() - zero) * scale;
            var along = fromZero == default ? default : fromZero * (Math.Max(1, besideAxis / fromZero.Length()) - 1);
            half.LocalScale = new(1 / scale);
            half.Child(0).LocalPosition = new(along + inwards * (edge + taken + besideNumber), 0);
        }
    }
}
