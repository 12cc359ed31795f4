using Tolvik.Games.Kindergarten.ShapePicker;
using static Tolvik.Games.Kindergarten.ShapePicker.ShapeType;

namespace Tolvik.Games.Tests.ShapePicker;

public class PickerRulesTests
{
    /// <summary>All that a sentence is true of, or that a child may fairly take it for.</summary>
    private static readonly Dictionary<string, ShapeType[]> Fits = new()
    {
        ["a flat shape"] = [S, R, T, C], ["a solid shape"] = [BX, LBX, PR, CL],
        ["a circle"] = [C], ["a triangle"] = [T], ["a square"] = [S], ["a rectangle"] = [R, S],
        ["a cube"] = [BX], ["a cuboid"] = [LBX, BX], ["a pyramid"] = [PR], ["a cylinder"] = [CL],
        ["3 sides"] = [T, CL], ["4 sides"] = [S, R, PR, BX, LBX],
        ["3 corners"] = [T], ["4 corners"] = [S, R], ["5 corners"] = [PR], ["8 corners"] = [BX, LBX],
    };

    [Theory]
    [InlineData("It's the biggest cube.", 1, 0.6f, "the biggest one|cube")]
    [InlineData("The smallest, not the biggest.", 1, 0.6f, "the biggest one")]
    [InlineData("It's the smallest one.", 0.6f, 1, "the smallest one")]
    [InlineData("Biggest of all", 1, 1, "")]
    [InlineData("It has 4 sides and is a flat shape.", 1, 1, "a flat shape")]
    [InlineData("It's a cuboid.", 1, 1, "cuboid")]
    [InlineData("It has 12 edges.", 1, 1, "a shape with 12 edges")]
    public void The_sentence_tells_sizes_and_spoken_lines(string sentence, float wanted, float others, string lines)
    {
        var order = new ShapeOrder(sentence, BX, PR, CL);
        Assert.Equal([wanted, others, others], Enumerable.Range(0, 3).Select(order.ScaleOf));
        Assert.Equal(lines, string.Join('|', order.Lines));
    }

    [Theory]
    [InlineData("bx")]
    [InlineData("1")]
    [InlineData(null)]
    public void An_unknown_shape_is_refused(string? id) => Assert.Throws<FormatException>(() =>
        ShapeOrder.Read(new() { question = "It's a cube.", answer_options = ["BX", id, "C"] }));

    [Fact]
    public void Exactly_the_first_of_three_shapes_fits_each_made_sentence()
    {
        var orders = Enumerable.Range(1, 5)
            .SelectMany(level => Enumerable.Range(0, 1000).Select(seed => new PickerQuestions().Make(level, seed)));
        Assert.All(orders.Distinct(), order =>
        {
            Assert.Distinct(order.Options);
            if (order.WantsBiggest || order.WantsSmallest)
                return;
            var fitting = Fits.Single(fit => order.Sentence.EndsWith($"{fit.Key}.")).Value;
            Assert.Equal([order.Wanted], order.Options.Where(fitting.Contains));
        });
    }

    [Fact]
    public void Levels_lead_from_flat_names_over_solids_to_counting() => MakerCheck.GrowsHarder(new PickerQuestions(), (order, _) =>
        order.Count?.Number + 3 ?? order.Options.Count(shape => shape.IsSolid()));

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P289>("289", (record, _) => ShapeOrder.Read(record));
}
