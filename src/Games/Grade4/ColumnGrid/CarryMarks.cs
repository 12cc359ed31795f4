using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>Above the first number: what is carried to each place, or was borrowed from it.</summary>
public sealed class CarryMarks : Behaviour
{
    public const int Size = 76;

    /// <summary>From the middle of a digit to the mark above it.</summary>
    private const int Above = 112;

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
            if (carried != 0)
                label.Object.Parent!.LocalPosition = sheet[0, place].Object.LocalPosition + Above * Vector3.UnitY;
        }
    }
}
