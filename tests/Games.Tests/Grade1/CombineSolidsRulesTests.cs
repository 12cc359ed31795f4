using Tolvik.Games.Grade1.CombineSolids;
using static Tolvik.Games.Grade1.CombineSolids.ShapeType;

namespace Tolvik.Games.Tests.Grade1;

public class CombineSolidsRulesTests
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
        var question = CombineSolidsRules.Read(new() { question = words }, level);
        var names = question == null ? null : string.Join(' ', CombineSolidsRules.Layouts(question.Solids).Select(layout => layout.Name["diff".Length..^"Parent".Length]));
        Assert.Equal(layouts, names);
    }

    [Fact]
    public void Every_slot_must_hold_its_own_solid()
    {
        var question = CombineSolidsRules.Read(new() { question = "Cone, Cube" }, 2)!;
        Assert.True(CombineSolidsRules.IsRight(question, [CONE, CUBE]));
        Assert.False(CombineSolidsRules.IsRight(question, [CUBE, CONE]));
        Assert.False(CombineSolidsRules.IsRight(question, [CONE, NONE]));
    }

    [Fact]
    public void Solids_of_a_layout_touch_but_never_overlap()
    {
        Assert.Equal(14, SolidLayout.All.Select(layout => layout.Name).Distinct().Count());
        foreach (var layout in SolidLayout.All)
        {
            Assert.Equal(layout.Name["diff".Length] - '0', layout.Slots.Length);
            for (var i = 0; i < layout.Slots.Length; i++)
            {
                var gaps = layout.Slots.Where((_, j) => j != i).Select(other => Gap(layout.Slots[i], other)).ToArray();
                Assert.All(gaps, gap => Assert.True(gap > -0.001f, layout.Name));
                Assert.True(gaps.Length == 0 || gaps.Min() < 0.001f, layout.Name);
            }
        }

        static float Gap(SolidSlot one, SolidSlot other) =>
            Math.Max(Math.Abs(one.X - other.X), Math.Abs(one.Y - other.Y)) - (one.Size + other.Size) / 2;
    }
}
