using Tolvik.Games.Grade3.SymmetryGem;

namespace Tolvik.Games.Tests.Grade3;

public class SymmetryRulesTests
{
    private static readonly string[] Lines =
    [
        "Square 1: AE BF CG DH", "Square 2: AE BF CG DH", "Rectangle 1: BF DH", "Rectangle 2: BF DH", "Triangle 1: BF", "Triangle 2: DH",
        "Diamond 1: BF DH", "Diamond 2: BF DH", "Rounded Rectangle 1: BF DH", "Rounded Rectangle 2: BF DH",
        "Cross 1: AE BF CG DH", "Cross 2: AE BF CG DH",
        "Hexagon 1: BF DH", "Hexagon 2: AE CG", "Rhombus 1: AE CG", "Rhombus 2: AE CG", "Pie 1: CG", "Pie 2: AE",
        "Diagonal Stripe 1: DH", "Diagonal Stripe 2: DH", "Diagonal Stripe 3: BF", "Diagonal Stripe 4: BF",
        "House 1: BF", "House 2: BF", "House 3: DH", "House 4: DH", "L Shape 1: CG", "L Shape 2: CG", "L Shape 3: AE", "L Shape 4: AE",
        "Heart 1: BF", "Heart 2: BF", "Heart 3: DH", "Heart 4: DH", "Sun 1: AE BF CG DH", "Sun 2: AE BF CG DH",
        "Moon 1: DH", "Moon 2: DH", "Moon 3: BF", "Moon 4: BF", "Teardrop 1: CG", "Teardrop 2: CG", "Teardrop 3: AE", "Teardrop 4: AE",
    ];

    [Fact]
    public void The_accepted_lines_are_those_along_which_the_gem_folds() =>
        Assert.Equal(Lines, NamedGem.All.Select(gem => $"{gem.Name}: {string.Join(' ', gem.Lines)}"));

    [Theory]
    [InlineData("Sun 2", 5, true)]
    [InlineData("Sun 3", 5, false)]
    [InlineData("sun 2", 5, false)]
    [InlineData("Square 1", 2, false)]
    [InlineData(null, 1, false)]
    public void A_level_has_only_its_own_gems(string? name, int level, bool isThere) =>
        Assert.Equal(isThere, NamedGem.Find(name, level) is not null);

    [Fact]
    public void Every_packed_question_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P250>("250", (record, level) => NamedGem.Find(record.question, level));
}
