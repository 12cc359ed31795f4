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

    /// <summary>A gem that is neither dark nor whole.</summary>
    protected static Gem Cut(Random random, FlatShape shape, int whole) =>
        new(shape, random.Between(1, shape.Corners() - 1) * whole / shape.Corners(), whole);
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
            .Select(shape => Cut(random, shape, shape.Corners() * random.Between(least, most)))];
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
/// corners. Level 2: twice as many. Level 3: three times, of which any number glows. Level 4: one of the three is missing. Level 5: any,
/// and the dark parts count.
/// </summary>
[QuestionsFor(GemSite.Sums, GemSite.Title, "Fraction addition", Emblem = "ring")]
public sealed class GemSumQuestions : GemMaker
{
    protected override GemRow? Draw(int level, Random random)
    {
        var shape = random.Pick(Gem.Shapes[1..]);
        var whole = shape.Corners() * Math.Min(level, 3);
        var parts = Enumerable.Range(1, GemRow.Count - 1)
            .Select(_ => level < 3 ? Cut(random, shape, whole) : new Gem(shape, random.Between(2, whole / 2), whole)).ToArray();
        var total = parts.Sum(gem => gem.Part);
        if (total > whole)
            return null;
        var slot = level switch { < 4 => GemRow.Count - 1, 4 => random.Next(GemRow.Count - 1), _ => random.Next(GemRow.Count) };
        return GemRow.AskingBlank(slot, [.. parts, new Gem(shape, total, whole)]);
    }
}

/// <summary>
/// Two gems are taken from the first. Level 1: thirds and sixths. Level 2: quarters too, so all must become twelfths. Level 3: some are
/// written in smaller parts than their pieces. Level 4: one that is taken away is missing. Level 5: any, and the dark pieces count.
/// </summary>
[QuestionsFor(GemSite.Differences, GemSite.Title, "Fraction subtraction", Emblem = "crown")]
public sealed class GemDifferenceQuestions : GemMaker
{
    protected override GemRow? Draw(int level, Random random)
    {
        FlatShape[] shapes = level == 1 ? [FlatShape.Triangle, FlatShape.Hexagon] : Gem.ShapesOfTwelfths;
        var first = random.Pick(shapes);
        var whole = new Gem(first, first.Corners(), first.Corners());
        Gem[] given = [random.Next(3) == 0 ? whole : Own(first), Own(random.Pick(shapes)), Own(random.Pick(shapes))];
        var rest = given[0].Fraction - given[1].Fraction - given[2].Fraction;
        var fitting = shapes.Where(shape => rest > 0 && (rest * shape.Corners()).IsWhole).ToArray();
        if (fitting.Length == 0)
            return null;
        var last = random.Pick(fitting);
        Gem[] gems = [.. given, Written(last, rest, last.Corners())];
        var slot = level switch { < 4 => GemRow.Count - 1, 4 => random.Between(1, 2), _ => random.Next(GemRow.Count) };
        // The missing one is written in parts that fit all the others.
        gems[slot] = Written(gems[slot].Shape, gems[slot].Fraction, level switch { 1 => 6, 2 => 12, _ => random.Pick([12, 24]) });
        return gems.Where((_, i) => i != slot).DistinctBy(gem => gem.Whole).Count() > 1 ? GemRow.AskingBlank(slot, gems) : null;

        Gem Own(FlatShape shape) => Cut(random, shape, shape.Corners() * (level > 2 ? random.Between(1, 2) : 1));
    }

    private static Gem Written(FlatShape shape, Fraction fraction, int whole) => new(shape, fraction.Over(whole).Numerator, whole);
}
