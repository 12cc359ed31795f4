using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

public readonly record struct Portion(FlatShape Shape, int Count)
{
    public IEnumerable<FlatShape> Pieces => Enumerable.Repeat(Shape, Count);
}

/// <summary>One question: what lies on the board, and what of it the guest wants.</summary>
public sealed record SushiOrder(IReadOnlyList<Portion> Laid, IReadOnlyList<Portion> Wanted)
{
    /// <summary>The most pieces of one shape.</summary>
    public const int MostPieces = 5;

    public IEnumerable<FlatShape> WantedPieces => Wanted.SelectMany(portion => portion.Pieces);

    /// <summary>None too few, none too many, and nothing else.</summary>
    public bool IsMetBy(IEnumerable<FlatShape> served) => served.Order().SequenceEqual(WantedPieces.Order());
}
