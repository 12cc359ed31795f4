using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>What both sides are worth, as two piles of one scale that grow while the robot rides. What is below zero hangs.</summary>
public sealed class ComparedPiles : Behaviour
{
    public const int Width = 130, Height = 350, PlateHeight = 124;

    private const float GrowingSeconds = 1;

    /// <summary>What is worth more is one solid block.</summary>
    private const int MostBlocks = 120;

    /// <summary>Each of these holds the left and the right one.</summary>
    public Sprite[] piles = [];
    public SceneObject[] plates = [];
    public Label[] values = [];

    /// <summary>Shown where something hangs.</summary>
    public SceneObject zeroLine;

    public void Show(Comparison comparison, P7_GameMode mode)
    {
        if (comparison is not { Left.Value: { } left, Right.Value: { } right })
            return;
        Object.Show();
        var isFraction = mode == P7_GameMode.FRACTION;
        var most = Math.Max(Math.Abs(left.Numerator), Math.Abs(right.Numerator));
        var areWhole = !isFraction && left.IsWhole && right.IsWhole && most <= MostBlocks;
        // Up to 10 a block is a row; beyond 20 a row is a ten.
        var perRow = areWhole ? most switch { <= 10 => 1, <= 20 => 2, _ => 10 } : 1;
        var rows = new[] { Rows(left), Rows(right) };
        var (top, bottom) = (Math.Max(rows.Max(), 0), Math.Min(rows.Min(), 0));
        // Ten blocks or a whole fill the height, so that 3 and 3 don't look like much.
        var rowHeight = Height / Math.Max(top - bottom, areWhole ? 10 : 1);
        var ground = -bottom * rowHeight;
        zeroLine.Active = bottom < 0;
        zeroLine.LocalPosition = new(0, ground, 0);
        foreach (var (i, value) in new[] { left, right }.Index())
        {
            var blocks = Math.Min(Math.Abs(value.Numerator), areWhole || isFraction && most <= MostBlocks ? MostBlocks : 1);
            Place(i, blocks, perRow, ground, rows[i] * rowHeight);
            values[i].ShowSum(isFraction ? $"{value}" : value.ToDecimal());
        }

        float Rows(Fraction value) => areWhole ? MathF.Sign((float)value) * MathF.Ceiling(Math.Abs((float)value) / perRow) : (float)value;
    }

    private void Place(int i, int blocks, int perRow, float ground, float height)
    {
        var (pile, plate) = (piles[i], plates[i]);
        pile.Picture = TowerArt.Pile(blocks, perRow, Width, height, SolvedComparison.Tints[i]);
        (pile.Height, pile.Fill, pile.FillAmount) = ((int)Math.Abs(height), height < 0 ? FillKind.Down : FillKind.Up, 0);
        pile.Object.Y = ground + height / 2;
        pile.Object.FillTo(1, GrowingSeconds);
        plate.Y = ground + PlateHeight / 2;
        plate.MoveTo(plate.LocalPosition with { Y = ground + Math.Max(height, 0) + PlateHeight / 2 }, GrowingSeconds);
    }
}
