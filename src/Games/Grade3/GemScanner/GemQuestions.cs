using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>
/// Draws rows of gems so that no answer comes much more often than another, however many ways lead to it, and none is often the whole
/// or one less.
/// </summary>
public abstract class GemMaker : QuestionMaker<GemRow>
{
    private const int MostDraws = 5000, Wanted = 40;

    protected sealed override GemRow Make(int level, Random random)
    {
        var rows = Enumerable.Range(0, MostDraws).Select(_ => Draw(level, random)).OfType<GemRow>().Take(Wanted)
            .GroupBy(row => (row.Answer, row.Asked.Whole)).ToArray();
        return random.Pick(random.Pick(rows).ToArray());
    }

    /// <summary>Null where the gems that were drawn make no question.</summary>
    protected abstract GemRow? Draw(int level, Random random);

    /// <summary>Some of the first three gems have no upper number: their parts must be counted.</summary>
    protected static GemRow AskingSum(int slot, int uncounted, Gem[] gems, Random random)
    {
        foreach (var i in random.Shuffled(Enumerable.Range(0, GemRow.Count - 1).Where(i => i != slot)).Take(uncounted))
            gems[i] = gems[i] with { Lower = "" };
        return GemRow.AskingBlank(slot, gems);
    }
}

/// <summary>
/// What do the numbers mean? Level 1: they count all pieces and the glowing ones. Level 2: each piece is worth 2 to 5. Level 3: up to
/// 10. Level 4: the whole is missing, not the part. Level 5: either, and the dark pieces count.
/// </summary>
[QuestionsFor(GemSite.Parts, GemSite.Title, "Fractions of a shape", Emblem = "gem")]
public sealed class GemQuestions : GemMaker
{
    protected override GemRow? Draw(int level, Random random)
    {
        var (least, most) = level switch { 1 => (1, 1), 2 => (2, 5), _ => (4, 10) };
        Gem[] gems = [.. Enumerable.Range(0, GemRow.Count).Select(_ => random.Pick(Gem.Shapes))
            .Select(shape => (Shape: shape, Worth: random.Between(least, most)))
            .Select(cut => new Gem(cut.Shape, random.Between(1, cut.Shape.Corners() - 1) * cut.Worth, cut.Shape.Corners() * cut.Worth))];
        var asksWhole = level == 4 || level == 5 && random.Next(2) == 0;
        var row = asksWhole ? GemRow.AskingWhole(random.Next(GemRow.Count), gems) : GemRow.Asking(random.Next(GemRow.Count), gems);
        // Two of the others must tell glowing pieces from dark ones, and none may show the answer.
        var others = row.Gems.Where(gem => !gem.IsAsked).ToArray();
        return gems.Distinct().Count() == GemRow.Count && others.Count(gem => gem.Counted * 2 != gem.Pieces) >= 2
            && (level == 1 || others.All(gem => gem.Part != row.Answer && gem.Whole != row.Answer)) ? row : null;
    }
}

/// <summary>
/// Three gems together make the fourth. All have one shape, so their parts add up before the child's eyes. Level 1: as many parts as
/// corners. Level 2: twice as many, and those of one gem must be counted. Level 3: one of the three is missing. Level 4: both others
/// must be counted. Level 5: any is missing, and the dark parts count.
/// </summary>
[QuestionsFor(GemSite.Sums, GemSite.Title, "Fraction addition", Emblem = "ring")]
public sealed class GemSumQuestions : GemMaker
{
    protected override GemRow? Draw(int level, Random random)
    {
        var shape = random.Pick(Gem.Shapes[1..]);
        var whole = shape.Corners() * Math.Min(level, 2);
        var parts = Enumerable.Range(1, GemRow.Count - 1).Select(_ => new Gem(shape, random.Between(1, whole / 2), whole)).ToArray();
        var total = parts.Sum(gem => gem.Part);
        if (total > whole)
            return null;
        var slot = level switch { < 3 => GemRow.Count - 1, < 5 => random.Next(GemRow.Count - 1), _ => random.Next(GemRow.Count) };
        return AskingSum(slot, uncounted: level / 2, [.. parts, new Gem(shape, total, whole)], random);
    }
}

/// <summary>
/// Two gems are taken from the first. All have one shape, cut into larger or smaller parts. Level 1: some have twice as many parts as
/// others. Level 2: thirds, quarters and sixths must become twelfths, and the parts of one gem must be counted. Level 3: no two are cut
/// alike. Level 4: one that is taken away is missing. Level 5: any, and the dark parts count.
/// </summary>
[QuestionsFor(GemSite.Differences, GemSite.Title, "Fraction subtraction", Emblem = "crown")]
public sealed class GemDifferenceQuestions : GemMaker
{
    protected override GemRow? Draw(int level, Random random)
    {
        var shape = level == 1 ? random.Pick([FlatShape.Triangle, FlatShape.Square, FlatShape.Hexagon]) : FlatShape.Hexagon;
        // The last one fits all others.
        int[] wholes = level > 1 ? [3, 4, 6, 12] : shape == FlatShape.Square ? [4, 8] : [3, 6];
        Gem[] given = [Cut(dark: 0), Cut(dark: 1), Cut(dark: 1)];
        var rest = given[0].Fraction - given[1].Fraction - given[2].Fraction;
        if (rest <= 0)
            return null;
        Gem[] gems = [.. given, Written(rest, random.Pick(wholes.Where(whole => (rest * whole).IsWhole).ToArray()))];
        var slot = level switch { < 4 => GemRow.Count - 1, 4 => random.Between(1, 2), _ => random.Next(GemRow.Count) };
        gems[slot] = Written(gems[slot].Fraction, wholes[^1]);
        return gems.Where((_, i) => i != slot).DistinctBy(gem => gem.Whole).Count() >= (level < 3 ? 2 : 3)
            ? AskingSum(slot, uncounted: level > 1 ? 1 : 0, gems, random) : null;

        // At least this many of its parts are dark.
        Gem Cut(int dark)
        {
            var whole = random.Pick(level == 2 ? wholes[..^1] : wholes);
            return new(shape, random.Between(1, whole - dark), whole);
        }

        Gem Written(Fraction fraction, int whole) => new(shape, fraction.Over(whole).Numerator, whole);
    }
}
