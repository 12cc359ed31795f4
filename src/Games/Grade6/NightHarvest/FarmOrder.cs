using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.NightHarvest;

/// <summary>So many shapes of a kind that the child may lay; none of a kind that can't be read.</summary>
public readonly record struct FarmOffer(FarmShape? Shape, int Count);

/// <summary>One question: the area that the field shall have, and what there is to make it of.</summary>
/// <param name="Given">Shapes that lie on the field from the beginning.</param>
public sealed record FarmOrder(int Target, IReadOnlyList<FarmOffer> Offers, IReadOnlyList<FarmShape> Given)
    : IQuestion<ResponseQuestion_P165>
{
    public const int SmallSide = 6, LargeSide = 8;

    /// <summary>More can't be written on a button, nor laid.</summary>
    private const int MostOfAKind = 9;

    /// <summary>Cells along each side of the field.</summary>
    public static int SideAt(int level) => level > 2 ? LargeSide : SmallSide;

    /// <param name="mostGiven">So many of the record's given shapes are laid.</param>
    /// <exception cref="FormatException">The question names no area.</exception>
    public static FarmOrder Read(ResponseQuestion_P165 record, int mostGiven = 1) => new(
        WholeNumber.Read(record.question) is > 0 and var target ? target : throw new FormatException($"Question {record.id} asks for no area"),
        [.. record.options.Chunk(2).Select(option => Offer(option[0], option[1]))],
        [.. record.prefixes.Take(mostGiven).Select(FarmShape.Find).OfType<FarmShape>()]);

    /// <summary>Shapes that make the area on a field of this size. Those that lie there already come first.</summary>
    public LaidShape[] Solve(int side, IReadOnlyCollection<LaidShape> given) =>
        [.. given, .. FarmPlan.Find(Offers, Target - given.Sum(laid => laid.Shape.Area), side, given.SelectMany(laid => laid.Block)) ?? []];

    public ResponseQuestion_P165 ToRecord() => new()
    {
        question = $"{Target}", answer = $"{Target}",
        options = [.. Offers.SelectMany(offer => new[] { $"{offer.Shape}", $"{offer.Count}" })],
        prefixes = [.. Given.Select(shape => $"{shape}")],
    };

    private static FarmOffer Offer(string? code, string? count) =>
        FarmShape.Find(code) is { } shape ? new(shape, Math.Min(WholeNumber.Read(count) ?? 0, MostOfAKind)) : default;
}
