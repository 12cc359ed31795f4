using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Above the first number of a sum in columns: what is carried to each place, or was borrowed from it.</summary>
public sealed class CarryMarks : Behaviour
{
    public const int Size = 72;

    /// <summary>From the middle of a digit to the mark above it, in columns.</summary>
    private const float Above = 0.71f;

    public DigitSheet sheet;

    /// <summary>The ones come first.</summary>
    public Label[] digits = [];

    /// <summary>Writes what <see cref="WrittenSum.Regrouped"/> tells. A digit that has lent or borrowed turns pale below its mark.</summary>
    /// <param name="places">From the ones on; the others wait.</param>
    public void Regroup(string sum, int places = int.MaxValue)
    {
        string[] marks = [.. WrittenSum.Regrouped(sum).Take(places)];
        Show(marks);
        foreach (var cell in sheet.Cells.Where(cell => cell.Row == 0))
            cell.label.Alpha = sum.Contains('-') && marks.ElementAtOrDefault(cell.Place) is { Length: > 0 } ? 0.4f : 1;
    }

    /// <param name="marks">The ones come first. An empty one isn't shown.</param>
    public void Show(params IReadOnlyList<string> marks)
    {
        foreach (var (place, label) in digits.Index())
        {
            var mark = marks.ElementAtOrDefault(place) ?? "";
            label.ShowSum(mark);
            if (mark == "")
                continue;
            var cell = sheet[0, place];
            label.Object.Parent!.LocalPosition = cell.Object.LocalPosition + Above * cell.Pitch * Vector3.UnitY;
        }
    }
}
