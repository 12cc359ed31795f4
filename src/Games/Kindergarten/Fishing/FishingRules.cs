using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>A sentence that lacks its last number, such as "6 is more than ?".</summary>
public sealed record Comparison(int Number, Relation Relation)
{
    public const int Highest = 10;

    /// <exception cref="FormatException">No number from 1 to 10 makes the sentence true.</exception>
    public static Comparison Read(ResponseQuestion_P279 record) =>
        int.TryParse(record.question, CultureInfo.InvariantCulture, out var number)
        && Relations.Find(record.answer) is { } relation
        && (relation, number) is (Relation.More, >= 2 and <= Highest) or (Relation.Less, >= 1 and < Highest) or (Relation.Equal, _)
            ? new(number, relation)
            : throw new FormatException($"No fish answers \"{record.question} {record.answer}\"");

    public bool IsTrueFor(int caught) => Relations.Between(Number, caught) == Relation;

    /// <summary>One right number among wrong ones. Where there are too few wrong ones, fewer fish swim.</summary>
    public Shoal Deal(int fish, Random random)
    {
        var right = Relation switch
        {
            Relation.More => random.Between(1, Number - 1),
            Relation.Less => random.Between(Number + 1, Math.Max(Number + 1, Highest - 1)),
            _ => Number,
        };
        var wrong = random.Shuffled(Enumerable.Range(1, Highest).Where(number => !IsTrueFor(number)));
        return new(this, right, [.. wrong.Take(fish - 1).Append(right).Order()]);
    }
}

/// <summary>The numbers on the fish of one question, from the surface down.</summary>
public sealed record Shoal(Comparison Asked, int Right, IReadOnlyList<int> Numbers);

/// <summary>The lake of a level, in the hook's units.</summary>
/// <param name="Lowest">How far down the hook goes.</param>
/// <param name="LowestView">How far down the view follows it, in half screens.</param>
/// <param name="ViewReturnsAt">The view comes back once the hook has risen so far.</param>
public sealed record Depths(int Fish, float Floor, float Lowest, float LowestView, float ViewReturnsAt)
{
    public const float SurfaceView = -0.6f, ViewFollowsAt = -710;

    public bool IsDeep => LowestView < SurfaceView;

    public static Depths Of(int level) => level switch
    {
        <= 2 => new(3, -1477, -1350, SurfaceView, -1155),
        3 => new(4, -2060, -1965, -1.4f, -1155),
        4 => new(4, -2060, -1965, -1.4f, -1660),
        _ => new(5, -2761, -2425, -1.9f, -1660),
    };
}

/// <summary>A bigger number swims on a bigger fish. Places count from its mouth towards its tail.</summary>
/// <param name="Bite">The middle of the part that takes the hook.</param>
public sealed record FishSize(int Width, int Height, float Bite, float LabelX, float LabelY, int Font)
{
    /// <param name="lane">0 at the surface. Every second lane has the rounder kind of fish.</param>
    public static FishSize Of(int number, int lane) => (number, IsRound: lane % 2 == 1) switch
    {
        ( <= 3, false) => new(211, 151, lane == 4 ? 40 : 30, 81, 15, 80),
        ( <= 3, true) => new(211, 151, 40, 102, 0, 80),
        ( <= 6, false) => new(424, 220, 60, 137, 15, 100),
        ( <= 6, true) => new(403, 295, 40, 180, 0, 100),
        (_, false) => new(424, 304, 60, 186, 15, 140),
        (_, true) => new(507, 363, 40, 180, 0, 140),
    };
}
