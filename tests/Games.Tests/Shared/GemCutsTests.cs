using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Shared;

public class GemCutsTests
{
    [Theory]
    [InlineData(GemShape.Square, 0, "BF", 2, true)]
    [InlineData(GemShape.Square, 0, "BF,DH", 4, true)]
    [InlineData(GemShape.Square, 0, "AE,BF", 4, false)]
    [InlineData(GemShape.Square, 0, "AE,BF,CG,DH", 8, true)]
    [InlineData(GemShape.Square, 0, "BC", 1, true)] // Beside the gem.
    [InlineData(GemShape.Rectangle, 0, "AE", 2, true)] // Not symmetric, but equal.
    [InlineData(GemShape.Triangle, 90, "DH", 2, true)]
    [InlineData(GemShape.Triangle, 90, "BF", 2, false)]
    [InlineData(GemShape.Pie, 0, "BF,DH", 3, true)]
    [InlineData(GemShape.Pie, 0, "BF,DH,AE,CG", 6, true)]
    [InlineData(GemShape.Heart, 0, "AD", 3, false)] // Across the notch: a piece of each lobe comes off.
    [InlineData(GemShape.Sun, 22.5f, "AE,CG", 4, true)]
    [InlineData(GemShape.Moon, 0, "DH", 2, true)]
    [InlineData(GemShape.Heptagon, 0, "CG", 2, false)] // By less than a hundredth.
    public void A_cut_makes_pieces_that_fill_the_gem(GemShape shape, float turn, string lines, int pieces, bool areEqual)
    {
        var gem = new CutGem(shape, turn);
        var cut = gem.Cut(lines.Split(','));
        Assert.Equal((pieces, areEqual), (cut.Count, Cutting.AreEqual(cut)));
        Assert.Equal(Cutting.Area(gem.Outline), cut.Sum(Cutting.Area), 0.01f);
    }

    [Fact]
    public void A_mirrored_gem_has_the_lines_of_its_mirror_image()
    {
        Assert.Equal(["CG"], GemPoints.Lines.Where(new CutGem(GemShape.Pie).IsSymmetric));
        Assert.Equal(["AE"], GemPoints.Lines.Where(new CutGem(GemShape.Pie, IsMirrored: true).IsSymmetric));
    }

    [Theory]
    [InlineData("AE", "EA", true)]
    [InlineData("AE", "AC", false)]
    [InlineData("0", "AE", false)]
    [InlineData(null, "AE", false)]
    public void A_line_is_accepted_in_either_direction(string? accepted, string line, bool isAccepted) =>
        Assert.Equal(isAccepted, GemPoints.Accepts(accepted, line));
}
