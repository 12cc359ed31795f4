using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>Above the first number: what is carried to each place, or was borrowed from it.</summary>
public sealed class CarryMarks : Behaviour
{
    public const int Size = 72;

    /// <summary>From the middle of a digit to the mark above it, in columns.</summary>
    private const float Above = 0.71f;

    public DigitSheet sheet;

    /// <summary>The ones come first.</summary>
    public Label[] digits = [];

    /// <param name="sum">Null shows none.</param>
    public void Show(ColumnSum? sum)
    {
        foreach (var (place, label) in digits.Index())
        {
            var carried = sum?.Carries.ElementAtOrDefault(place) ?? 0;
            label.ShowSum(carried == 0 ? "" : $"{carried}");
            if (carried == 0)
                continue;
            var cell = sheet[0, place];
            label.Object.Parent!.LocalPosition = cell.Object.LocalPosition + Above * SumGrid.Pitch(cell) * Vector3.UnitY;
        }
    }
}
