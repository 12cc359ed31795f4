using Tolvik.Games.Grade1.BuildWithBlocks;

namespace Tolvik.Games.Tests.Grade1;

public class BuildWithBlocksRulesTests
{
    [Theory]
    [InlineData(1, "Cone", "1Shape")]
    [InlineData(1, " Cone ", "1Shape")]
    [InlineData(2, "Cuboid, Cylinder", "2ShapeTopDownRect")]
    [InlineData(2, "Cone, Cylinder", "2ShapeTopDownStraight")]
    [InlineData(3, "Cuboid, Cube, Cone", "3Shape2Top1Rect 3ShapeTopDownRect 3ShapeTopDownStraight")]
    [InlineData(3, "Cone, Cone, Cube", "3Shape2Top1Rect")]
    [InlineData(4, "Cube, Cube, Cone, Cone", "4Shape2Top1Middle1Down 4Shape2Top2Down")]
    [InlineData(4, "Cone, Cube, Cube, Cube", "4Shape2Top1Middle1Down 4Shape2Top2Down 4ShapeTopDownStraight")]
    [InlineData(4, "Cone, Cuboid, Cube, Cube", "4Shape2Top1Middle1Down 4ShapeTopDownRect 4ShapeTopDownStraight")]
    [InlineData(4, "Cone, Cuboid, Cuboid, Cube", "4Shape2Top1Middle1Down 4ShapeTopDownStraight")]
    [InlineData(4, "Cone, Cone, Cuboid, Cuboid", "4Shape2Top1Middle1Down")]
    [InlineData(4, "Cuboid, Cuboid, Cuboid, Cube", null)]
    [InlineData(5, "Cylinder, Cube, Cube, Cone, Cylinder", "5Shape2Left1Middle2Right 5Shape2Top1Middle2Down 5Shape2Top2Middle1Down")]
    [InlineData(5, "Cone, Cube, Cuboid, Cube, Cube", "5Shape2Top1Middle2Down")]
    [InlineData(5, "Cone, Cube, Cube, Cube, Cuboid", "5Shape2Top2Middle1Down")]
    [InlineData(5, "Cuboid, Cube, Cube, Cube, Cube", null)]
    [InlineData(5, "Cuboid, Cube, Cuboid, Cube, Cube", "5Shape2Left3Right")]
    [InlineData(3, "Cone, Cube", null)]
    [InlineData(2, "Cone, Ball", null)]
    [InlineData(1, "cone", null)]
    public void The_solids_decide_the_layouts(int level, string words, string? layouts)
    {
        var question = BuildWithBlocksRules.Read(new() { question = words }, level);
        var names = question == null ? null : string.Join(' ', BuildWithBlocksRules.Layouts(question.Solids).Select(layout => layout.Name["diff".Length..^"Parent".Length]));
        Assert.Equal(layouts, names);
    }

    [Theory]
    [InlineData("2ShapeTopDownRect", "Cuboid, Cylinder", "0 0.9")]
    [InlineData("4Shape2Top1Middle1Down", "Cube, Cylinder, Cuboid, Cone", "0 2 3.2 3.2")]
    [InlineData("5Shape2Top2Middle1Down", "Cube, Cylinder, Cone, Cone, Cuboid", "0.9 0.9 1.9 1.9 0")]
    [InlineData("5Shape2Left3Right", "Cuboid, Cone, Cube, Cuboid, Cone", "0 1.9 0 1 2.9")]
    [InlineData("5Shape2Left1Middle2Right", "Cylinder, Cube, Cube, Cone, Cylinder", "0 0 0 1 1")]
    public void Each_solid_comes_to_rest_on_those_below(string name, string words, string floors)
    {
        var layout = SolidLayout.All.Single(layout => layout.Name == $"diff{name}Parent");
        var boxes = layout.Stack(BuildWithBlocksRules.Read(new() { question = words }, layout.Slots.Length)!.Solids);
        Assert.Equal(floors, string.Join(' ', boxes.Select(box => FormattableString.Invariant($"{Math.Abs(box.Bottom):0.#}"))));
    }

    [Fact]
    public void Made_questions_reach_all_fourteen_layouts_and_could_be_built_of_real_blocks()
    {
        var shown = (
            from level in Enumerable.Range(1, 5)
            from question in new BuildWithBlocksQuestions().MakeMany(level, 1, 100)
            from layout in BuildWithBlocksRules.Layouts(question.Solids)
            select (layout, question.Solids, Boxes: layout.Stack(question.Solids))).ToArray();
        Assert.Equal(14, shown.DistinctBy(each => each.layout.Name).Count());
        foreach (var (layout, solids, boxes) in shown)
            foreach (var (i, box) in boxes.Index())
            {
                Assert.False(solids[i] == ShapeType.CONE && boxes.Any(box.Carries), layout.Name);
                Assert.All(boxes.Take(i), other => Assert.True(
                    Math.Max(Math.Max(other.Left - box.Right, box.Left - other.Right), Math.Max(other.Bottom - box.Top, box.Bottom - other.Top)) > -0.001f, layout.Name));
            }
    }
}
