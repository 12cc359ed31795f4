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

    /// <summary>The marks take the place of the digits below them, as where 41 becomes 3 tens and 11 ones.</summary>
    public bool replaceDigits;

    /// <param name="marks">The ones come first. An empty one isn't shown.</param>
    public void Show(params IReadOnlyList<string> marks)
    {
        foreach (var (place, label) in digits.Index())
        {
            var mark = marks.ElementAtOrDefault(place) ?? "";
            label.ShowSum(mark);
            if (replaceDigits)
                foreach (var digit in sheet.Cells.Where(cell => cell.Row == 0 && cell.Place == place))
                    digit.label.Alpha = mark == "" ? 1 : 0.4f;
            if (mark == "")
                continue;
            var cell = sheet[0, place];
            label.Object.Parent!.LocalPosition = cell.Object.LocalPosition + Above * cell.Pitch * Vector3.UnitY;
        }
    }
}
