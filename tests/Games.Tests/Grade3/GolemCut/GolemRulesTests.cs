using Tolvik.Games.Grade3.GolemCut;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade3;

public class GolemRulesTests
{
    private static readonly CutTask[] Tasks = [.. GolemGem.All.SelectMany(EqualParts.TasksFor)];

    [Theory]
    [InlineData("Triangle 4", "2 equal triangles", "DH", 1)]
    [InlineData("Square 1", "2 equal rectangles", "BF, DH", 1)]
    [InlineData("Diamond 1", "2 equal rectangles", "AE, CG", 1)]
    [InlineData("Diamond 1", "4 equal triangles", "BF, DH", 2)]
    [InlineData("Rectangle 1", "2 equal trapezoids", "AE, CG", 1)]
    [InlineData("Hexagon 1", "2 equal trapezoids", "DH", 1)]
    [InlineData("Circle 1", "4 equal parts", "AE, CG, BF, DH", 2)]
    [InlineData("Sun 2", "8 equal parts", "AE, BF, CG, DH", 4)]
    [InlineData("Moon 1", "2 equal parts", "BF", 1)]
    [InlineData("Pie 3", "3 equal parts", "BF, DH", 2)]
    public void The_accepted_lines_follow_from_the_gem(string gem, string parts, string lines, int cuts) =>
        Assert.Equal((lines, cuts), Tasks.Where(task => task.Gem.Name == gem && task.Text == $"Cut into {parts}")
            .Select(task => (task.Answer, task.Cuts)).Single());

    /// <summary>Tries each line, and each two, that can be drawn.</summary>
    [Fact]
    public void Every_cut_that_makes_the_asked_parts_is_right_and_none_that_only_looks_so_is_wrong()
    {
        const float looksEqual = 0.85f;
        var pairs = GemPoints.Lines.SelectMany((one, i) => GemPoints.Lines.Skip(i + 1).Select(other => new[] { one, other })).ToArray();
        foreach (var task in Tasks.Where(task => task.Cuts <= 2))
            foreach (var lines in task.Cuts == 1 ? GemPoints.Lines.Select(line => new[] { line }) : pairs)
            {
                var pieces = task.Gem.Gem.Cut(lines);
                var kind = task.Text.Split(' ')[^1];
                var looksRight = task.Text.Contains($" {pieces.Count} ") && (kind == EqualParts.AnyKind || kind == EqualParts.KindOf(pieces))
                    && pieces.Min(Cutting.Area) > looksEqual * pieces.Max(Cutting.Area);
                Assert.True(looksRight == task.IsSolvedBy(lines), $"{task.Gem.Name}, {task.Text}: {string.Join(", ", lines)}");
            }
    }

    [Theory]
    [InlineData("AE, CG", 1, "EA", true)]
    [InlineData("AE, CG", 1, "AE CG", false)]
    [InlineData("AE, CG", 2, "GC AE", true)]
    [InlineData("AE, CG", 2, "AE BF", false)]
    [InlineData("AE, BF, CG, DH", 2, "BF DH", true)]
    [InlineData("AE, BF, CG, DH", 2, "AE BF", false)] // Both are accepted, but the quarters differ.
    [InlineData("AE", 1, "", false)]
    public void All_lines_must_be_accepted_and_go_together(string answer, int cuts, string drawn, bool isRight)
    {
        var task = CutTask.Read(new() { question_target = "circle 1", answer = answer, answer_type = $"{cuts}" }, level: 3);
        Assert.Equal(isRight, task.IsSolvedBy(drawn.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
    }

    [Theory]
    [InlineData("Triangle 3", 5, true)]
    [InlineData("triangle 3", 1, true)]
    [InlineData("TRIANGLE 3", 1, false)]
    [InlineData("Heart 1", 1, false)]
    public void A_level_has_only_its_own_gems(string name, int level, bool isThere) =>
        Assert.Equal(isThere, GolemGem.Find(name, level) is not null);

    [Fact]
    public void More_and_more_lines_are_needed() => MakerCheck.GrowsHarder(new GolemQuestions(), (task, _) => task.Cuts);

    /// <summary>Who knows a rectangle as a trapezoid would be refused.</summary>
    [Fact]
    public void No_gem_that_falls_into_rectangles_is_to_be_cut_into_trapezoids() => Assert.All(
        Enumerable.Range(0, 2500).Select(seed => new GolemQuestions().Make(1 + seed % 5, seed)).Where(task => task.Text.EndsWith("trapezoids")),
        task => Assert.DoesNotContain(Tasks, other => other.Gem == task.Gem && other.Cuts == task.Cuts && other.Text.EndsWith("rectangles")));

    [Fact]
    public void Every_packed_question_can_be_read() => MakerCheck.AllCanBeRead<ResponseQuestion_P269>("269", CutTask.Read);
}
