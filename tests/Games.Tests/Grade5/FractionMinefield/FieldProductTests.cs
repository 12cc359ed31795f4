using Tolvik.Games.Grade5.FractionMinefield;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests.Grade5;

public class FieldProductTests
{
    [Theory]
    [InlineData("2/3x3/5", "6/15", "2/5", "5/15")]
    [InlineData("3/4x2/6", "6/24", "1/4", "5/10")] // Not the sum of the terms.
    [InlineData("5/6x5/6", "25/36", "25/36", "2/18")]
    [InlineData("2/2x1/3", "2/6", "1/3", "1/6")]
    public void Any_fraction_as_large_as_the_mined_part_is_right(string question, string product, string equal, string wrong)
    {
        var field = FieldProduct.Read(new() { question = question });
        Assert.Equal((product, question), ($"{field.Product}", field.ToRecord().question));
        Assert.Equal((true, true, false),
            (field.IsRight(Fraction.Parse(product)), field.IsRight(Fraction.Parse(equal)), field.IsRight(Fraction.Parse(wrong))));
    }

    [Theory]
    [InlineData("1/7x1/2")]
    [InlineData("1/1x1/2")]
    [InlineData("0/3x1/2")]
    [InlineData("4/3x1/2")]
    [InlineData("1/2x1/0")]
    [InlineData("1/2")]
    [InlineData(null)]
    public void What_the_field_cannot_show_is_refused(string? question) =>
        Assert.Throws<FormatException>(() => FieldProduct.Read(new() { question = question }));

    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new FieldQuestions(),
            (field, level) => field.Product.Numerator * field.Product.Denominator + (level == 5 ? 100 : 0));
        MakerCheck.AllCanBeRead<ResponseQuestion>("260", (record, _) => FieldProduct.Read(record));
    }
}
