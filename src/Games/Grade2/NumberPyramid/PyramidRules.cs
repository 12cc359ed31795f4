using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.NumberPyramid;

/// <summary>A pyramid as it should be.</summary>
/// <param name="Steps">What the five steps read, from the top down.</param>
/// <param name="Blanks">The steps that the child fills, counted from 0 at the top.</param>
public sealed record Pyramid(IReadOnlyList<string> Steps, IReadOnlyList<int> Blanks)
{
    public const int StepCount = 5, TileCount = 4;

    /// <summary>The texts that belong on the blank steps.</summary>
    public string[] Missing => [.. Blanks.Select(blank => Steps[blank])];

    /// <summary>From the bottom up, as it is climbed: "? , 20 , ? , 10 , 5".</summary>
    public string Statement => string.Join(" , ", Steps.Select((text, step) => Blanks.Contains(step) ? "?" : text).Reverse());

    /// <summary>The same numbers, counted from the bottom up.</summary>
    public Pyramid TurnedOver => new([.. Steps.Reverse()], [.. Blanks.Select(blank => StepCount - 1 - blank).Reverse()]);

    public static Pyramid Read(ResponseQuestion_P197 record, int level) => new(
        [.. record.question_options.Select(number => number ?? "")], level switch { 1 or 3 => [2, 4], 2 or 4 => [1, 3], _ => [2, 3, 4] });

    /// <summary>The lowest, where a climber falls; null where all hold.</summary>
    public int? FirstWrongStep(IReadOnlyList<string> laid) => WrongSteps(laid) is [.., var lowest] ? lowest : null;

    public int[] WrongSteps(IReadOnlyList<string> laid) => [.. Enumerable.Range(0, StepCount).Where(step => laid[step] != Steps[step])];

    /// <summary>How far the count goes on between each step and the one below it; all alike where the numbers are right.</summary>
    public int[] Strides(IReadOnlyList<string> laid) =>
        [.. laid.Skip(1).Zip(laid, (below, above) => (Whole(below) - Whole(above)) * Math.Sign(Stride))];

    /// <summary>Four different numbers in any order: the missing ones, and wrong ones from the first number up to the last.</summary>
    public string[] Deal(Random random) => Deal(Whole(Steps[0]), Whole(Steps[^1]), random);

    /// <summary>The same with wrong numbers that lie a little above the missing ones.</summary>
    public string[] DealAbove(Random random)
    {
        const int above = 5;
        var missing = Missing.Select(Whole).ToArray();
        return Deal(missing.Min() + above, missing.Max() + above, random);
    }

    /// <param name="from">The lowest that a wrong number may be.</param>
    /// <param name="until">The first that is too high.</param>
    private string[] Deal(int from, int until, Random random)
    {
        var taken = Missing.Select(Whole).ToHashSet();
        int[] ends = [from - 1, .. taken.Where(number => number >= from && number < until).Order(), until];
        var tiles = Missing.ToList();
        foreach (var gap in DrawGaps(ends.Length - 1, TileCount - tiles.Count, random))
        {
            var number = DrawWrong(Free(ends[gap] + 1, ends[gap + 1]), Free(from, until), random) ?? Free(until, until + TileCount)[0];
            taken.Add(number);
            tiles.Add($"{number}");
        }
        return random.Shuffled(tiles);

        int[] Free(int lowest, int end) =>
            [.. Enumerable.Range(lowest, Math.Max(end - lowest, 0)).Except(taken).Where(number => !MakesAnotherRow(number, taken))];
    }

    /// <summary>
    /// Around 182, between 178 and 186, the tiles 181 and 185 would be as right as 180 and 184: three more, one more, and so on.
    /// A count by ones has no other tiles.
    /// </summary>
    private bool MakesAnotherRow(int number, IEnumerable<int> tiles) => Blanks is [1, 3] && Math.Abs(Stride) > 1
        && tiles.Any(tile => Math.Abs(tile - number) == 2 * Math.Abs(Stride));

    /// <summary>
    /// Spreads the wrong numbers over the gaps between the missing ones. All ways are equally likely, so no order of size wins.
    /// </summary>
    private static IEnumerable<int> DrawGaps(int gaps, int count, Random random) =>
        random.Shuffled(Enumerable.Range(0, gaps + count - 1)).Take(count).Order().Select((place, i) => place - i).ToArray();

    /// <summary>
    /// It lies close to a missing number, and ends as the numbers of the row do. Where none does both, as when counting by tens,
    /// it does one or the other, so that neither gives it away.
    /// </summary>
    private int? DrawWrong(int[] gap, int[] all, Random random)
    {
        var stride = Math.Abs(Stride);
        var ending = CommonFactor(stride, 10);
        int[] close = [.. gap.Where(number => Missing.Any(missing => Math.Abs(Whole(missing) - number) < stride))];
        int[] EndingAlike(int[] numbers) => [.. numbers.Where(number => (number - Whole(Steps[0])) % ending == 0)];
        int[][] wishes = [EndingAlike(close), random.Next(2) == 0 ? close : EndingAlike(gap), gap, all];
        return wishes.FirstOrDefault(numbers => numbers.Length > 0) is { } numbers ? random.Pick(numbers) : null;
    }

    /// <summary>The greatest number that goes into both.</summary>
    private static int CommonFactor(int one, int other) => other == 0 ? one : CommonFactor(other, one % other);

    private int Stride => Whole(Steps[1]) - Whole(Steps[0]);

    private static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
