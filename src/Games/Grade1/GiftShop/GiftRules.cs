using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>The kinds of gift. Their names are what a result keeps of an answer.</summary>
public enum ShapeType { CIRCLE, RECTANGLE, SQUARE, TRIANGLE, BROKEN_LINE, ROUNDED_EDGES, SWIRL }

/// <summary>Why a gift isn't the wanted one.</summary>
public enum Misfit { OtherShape, BrokenLines, RoundedEdges, Swirl }

/// <param name="Shape">What it is, or only looks like.</param>
/// <param name="Variant">Which of the two toys of that shape, 0 or 1.</param>
public sealed record Gift(ShapeType Kind, FlatShape Shape, int Variant = 0, int Width = Gift.Widest)
{
    public const int Narrowest = 100, Widest = 120;

    /// <summary>Of its outline. Like the width, it tells nothing about the shape.</summary>
    public Color Color { get; init; } = 0x3566D8;

    public int Height => Shape != FlatShape.Rectangle ? Width : Kind == ShapeType.ROUNDED_EDGES ? Width / 2 : Width - 50;
}

/// <summary>A wish and the gifts on the shelves, in their order there. There is a box for each gift that fits.</summary>
public sealed record GiftOrder(FlatShape Wanted, bool IsByName, IReadOnlyList<Gift> Gifts)
{
    public int Boxes => Gifts.Count(Fits);

    public bool Fits(Gift gift) => gift.Kind == GiftRules.KindOf(Wanted);

    public bool IsMetBy(IReadOnlyCollection<Gift> chosen) => chosen.Count == Boxes && chosen.All(Fits);
}

public static class GiftRules
{
    public const int GiftsOnShelves = 6, MostBoxes = 2;

    private const int FirstLevelByName = 4;

    /// <summary>In the order of <see cref="ShapeType"/>.</summary>
    public static readonly FlatShape[] Shapes = [FlatShape.Circle, FlatShape.Rectangle, FlatShape.Square, FlatShape.Triangle];

    /// <summary>Each build's wrong gifts: the higher the level, the more of the list is drawn from.</summary>
    public static readonly Misfit[] PlainMisfits = [Misfit.OtherShape, Misfit.BrokenLines, Misfit.RoundedEdges, Misfit.Swirl],
        AdaptiveMisfits = [Misfit.OtherShape, Misfit.BrokenLines, Misfit.BrokenLines, Misfit.Swirl];

    public static string Code(FlatShape shape) => shape.Name()[..1];

    public static FlatShape Read(string? code) => Array.FindIndex(Shapes, shape => Code(shape) == code) is >= 0 and var index
        ? Shapes[index]
        : throw new FormatException($"No shape has the code \"{code}\"");

    public static ShapeType KindOf(FlatShape shape) => (ShapeType)Array.IndexOf(Shapes, shape);

    /// <summary>What a child can tell the shape by.</summary>
    public static string MarksOf(FlatShape shape) => shape switch
    {
        FlatShape.Circle => "Round and closed, no corners",
        FlatShape.Triangle => "3 straight sides, 3 corners",
        FlatShape.Square => "4 equal sides, 4 square corners",
        _ => "4 sides, 4 square corners",
    };

    /// <summary>One or two gifts of the wanted shape among others, shuffled.</summary>
    public static GiftOrder Deal(FlatShape wanted, int level, Misfit[] misfits, Random random)
    {
        var boxes = random.Between(1, MostBoxes);
        var kinds = misfits[..(level <= 3 ? level : level - 1)];
        var gifts = Enumerable.Range(0, GiftsOnShelves).Select(i => i < boxes ? Whole(wanted) : Wrong(random.Pick(kinds), wanted, random));
        return new(wanted, level >= FirstLevelByName, random.Shuffled(gifts.Select(gift => Dressed(gift, random))));
    }

    private static Gift Whole(FlatShape shape) => new(KindOf(shape), shape);

    private static Gift Wrong(Misfit misfit, FlatShape wanted, Random random) => misfit switch
    {
        Misfit.OtherShape => Whole(random.Pick([.. Shapes.Where(shape => !IsA(shape, wanted))])),
        Misfit.BrokenLines => new(ShapeType.BROKEN_LINE, random.Pick(Shapes)),
        Misfit.RoundedEdges => new(ShapeType.ROUNDED_EDGES, random.Pick([FlatShape.Rectangle, FlatShape.Square])),
        _ => new(ShapeType.SWIRL, FlatShape.Circle),
    };

    /// <summary>A square is a rectangle too, so it is never a wrong gift for who wants one.</summary>
    private static bool IsA(FlatShape shape, FlatShape wanted) =>
        shape == wanted || (shape, wanted) is (FlatShape.Square, FlatShape.Rectangle);

    private static Gift Dressed(Gift gift, Random random) => gift with
    {
        Variant = random.Next(2),
        Width = random.Between(Gift.Narrowest, Gift.Widest),
        Color = new(random.NextSingle() / 2, random.NextSingle(), random.NextSingle(), 1),
    };
}
