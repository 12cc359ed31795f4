using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>A question as it lies on the stage: a row with gaps, and orbs to fill them with.</summary>
public sealed record OrbDeal(OrbRow Row, IReadOnlyList<int> Gaps, IReadOnlyList<Orb> Choices)
{
    private const int LastShape = 6, HighestSum = 20, HighestOrb = 99;

    public IReadOnlyList<Orb> Missing => [.. Gaps.Select(gap => Row.Orbs[gap])];

    /// <summary>No other orbs make a true row. Of a row that isn't true itself, only its own orbs are right.</summary>
    private bool IsClear => !Row.IsTrue || (!Row.IsPattern || Row.HasSteps || IsSeenElsewhere)
        && Fillings().Select(orbs => Row.With(Gaps, orbs)).Where(row => row.IsTrue || GoesThereAndBack(row))
            .DistinctBy(row => $"{row}").Count() == 1;

    /// <summary>What comes again can be told only from where it was before.</summary>
    private bool IsSeenElsewhere =>
        Missing.All(orb => Row.Orbs.Where((other, place) => !Gaps.Contains(place) && other.Value == orb.Value).Any());

    /// <summary>
    /// A child may also see a pattern that goes there and back, such as ABCBA. In a row that begins with one shape twice this isn't
    /// asked: it could be read so wherever the gaps were, and no question would be left.
    /// </summary>
    private bool GoesThereAndBack(OrbRow row) =>
        Row.IsPattern && Gaps.Count > 1 && Row.Orbs[0].Value != Row.Orbs[1].Value && row.Orbs.SequenceEqual(row.Orbs.Reverse());

    /// <summary>Which orb bears this digit of a sum of larger numbers.</summary>
    /// <param name="row">0 and 1 for the numbers, 2 for the result.</param>
    /// <param name="place">0 for the ones.</param>
    public int OrbAt(int row, int place) => 2 * row + (place < Row.Orbs[2 * row + 1].Number.Length ? 1 : 0);

    /// <summary>Whether this digit is looked for.</summary>
    public bool IsWanted(int row, int place) => Gaps.Contains(OrbAt(row, place));

    /// <summary>
    /// Draws gaps and wrong orbs until the row can be filled in one way only. The wrong ones share their colours and numbers
    /// with the missing ones, so neither a colour nor a number alone gives these away.
    /// </summary>
    /// <param name="fakes">Wrong orbs to be among the choices, if they fit.</param>
    public static OrbDeal Draw(OrbRow row, Func<Random, int[]> drawGaps, int choices, Random random, IReadOnlyList<Orb>? fakes = null) =>
        random.Until(draw =>
        {
            var gaps = drawGaps(draw);
            Orb[] missing = [.. gaps.Select(gap => row.Orbs[gap])];
            var given = fakes ?? [];
            var others = given.Concat(Others(row, missing, draw).Where(orb => !given.Contains(orb))).Where(orb => !missing.Contains(orb));
            return new OrbDeal(row, gaps, draw.Shuffled(missing.Concat(others).Take(choices)));
        }, deal => deal.IsClear);

    private static IEnumerable<Orb> Others(OrbRow row, Orb[] missing, Random random)
    {
        var taken = missing.Select(orb => orb.Number).ToHashSet();
        var otherColor = $"{random.Shuffled(Orb.Colors).First(color => !Array.Exists(missing, orb => orb.Color == $"{color}"))}";
        if (row.IsPattern)
        {
            // Each shape lies there in one colour: the task speaks of shapes alone, and not every child can tell colours apart.
            var (own, isTwice) = (missing[0].Color, missing.Length > 1 && missing[0] == missing[1]);
            string[] colors = isTwice ? [own, otherColor] : [own, own, otherColor, otherColor, otherColor];
            Orb[] others = [.. colors.Take(LastShape - missing.Length).Select(color => new Orb(color, Near(missing[0])))];
            // The only one that lies there twice would give itself away.
            return isTwice ? [.. others, .. others] : others;
        }
        if (missing is [var only])
        {
            string[] numbers = [only.Number, Near(only), Near(only)];
            return numbers.SelectMany(number => new Orb[] { new(only.Color, number), new(otherColor, number) });
        }
        if (missing[0] == missing[1])
        {
            // The only orb that lies there twice would give itself away.
            var near = Near(missing[0]);
            Orb[] pairs = [new(missing[0].Color, near), new(otherColor, near), new(otherColor, missing[0].Number)];
            return (row.HasPairs ? pairs[..2] : random.Shuffled(pairs)[..2]).SelectMany(orb => new[] { orb, orb });
        }
        // A near number for each in its own colour, and two that stand in the other's colour.
        var (one, two) = random.Shuffled(missing) is [var first, var second] ? (first, second) : default;
        var (nearOne, nearTwo, isOneColor) = (Near(one), Near(two), one.Color == two.Color);
        return
        [
            new(one.Color, nearOne), new(two.Color, nearTwo),
            // Where a whole number is missing, no orb beside a gap tells the colour: so its digits lie there in one colour only.
            new(isOneColor ? otherColor : two.Color, isOneColor && row.HasPairs ? nearOne : one.Number),
            new(isOneColor ? otherColor : one.Color, nearTwo),
            // Where both have one number, the third of these is one of them.
            new(two.Color, nearOne),
        ];

        string Near(Orb orb)
        {
            var near = $"{random.Shuffled(NearTo(orb.Value, row)).First(number => !taken.Contains($"{number}"))}";
            taken.Add(near);
            return near;
        }
    }

    /// <summary>Up to three off, ten off, or with swapped digits: numbers that a child may arrive at, and as long.</summary>
    private static IEnumerable<int> NearTo(int number, OrbRow row)
    {
        if (row.IsPattern)
            return Enumerable.Range(1, LastShape);
        var highest = row.IsChain || row.Count == 3 ? HighestSum : HighestOrb;
        return new[] { -3, -2, -1, 1, 2, 3, -10, 10 }.Select(off => number + off).Append(number % 10 * 10 + number / 10)
            .Where(near => near > 0 && near <= highest && near < 10 == number < 10);
    }

    private IEnumerable<Orb[]> Fillings() => Gaps.Count == 1
        ? Choices.Select(orb => new[] { orb })
        : from first in Enumerable.Range(0, Choices.Count)
          from second in Enumerable.Range(0, Choices.Count)
          where first != second
          select new[] { Choices[first], Choices[second] };
}
