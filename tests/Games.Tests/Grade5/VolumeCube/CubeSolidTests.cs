using System.Numerics;
using Tolvik.Games.Grade5.VolumeCube;

namespace Tolvik.Games.Tests.VolumeCube;

public class CubeSolidTests
{
    [Theory]
    [InlineData("3", "2", "4", "24", 24, true)]
    [InlineData("8", "3", "4", "96", 96, true)]
    [InlineData("0", "2", "4", "7", 7, false)]
    [InlineData("5", "0", null, "64", 64, false)]
    public void Three_edges_make_a_box_and_anything_else_a_pile(
        string width, string height, string? length, string answer, int volume, bool isBox)
    {
        var solid = CubeSolid.Read(new() { numbers = [width, height, length], answer = answer });
        Assert.Equal((volume, isBox), (solid.Volume, solid.IsBox));
        Assert.Equal(volume, solid.Cells(new(1)).Distinct().Count());
    }

    [Theory]
    [InlineData("3", "2", "4", "25")]
    [InlineData("5", "5", "4", "100")]
    [InlineData("0", "0", "0", "65")]
    [InlineData("0", "0", "0", "0")]
    [InlineData("-3", "-2", "4", "-24")]
    public void A_question_that_no_child_could_answer_is_refused(string width, string height, string length, string answer) =>
        Assert.Throws<FormatException>(() =>
            CubeSolid.Read(new() { numbers = [width, height, length], answer = answer }));

    [Theory]
    [InlineData(1, true)]
    [InlineData(9, true)]
    [InlineData(21, true)]
    [InlineData(64, false)]
    public void A_pile_hangs_together_and_hides_no_cube_where_that_can_be(int volume, bool isOpen)
    {
        for (var seed = 0; seed < 200; seed++)
        {
            var cells = new CubeSolid(volume).Cells(new(seed)).ToHashSet();
            Assert.All(cells, cell => Assert.Equal(cell, Vector3.Clamp(cell, Vector3.Zero, new(3))));
            var reached = new HashSet<Vector3> { cells.First() };
            for (var before = 0; before < reached.Count;)
            {
                before = reached.Count;
                reached.UnionWith([.. cells.Where(cell => reached.Any(other => Vector3.Distance(cell, other) == 1))]);
            }
            Assert.Equal(volume, reached.Count);
            if (isOpen)
                Assert.All(cells, cell => Assert.True(IsSeen(cell, cells), $"Seed {seed} hides {cell}"));
        }
    }

    [Fact]
    public void The_sum_counts_the_layers()
    {
        Assert.Equal("8x6x2", CubeSolid.Box(2, 8, 6).LaidFlat().Working([]));
        Assert.Equal("1+2", new CubeSolid(3).Working([new(0, 0, 0), new(1, 0, 0), new(1, 1, 0)]));
    }

    [Fact]
    public void Each_level_has_more_cubes() => MakerCheck.GrowsHarder(new VolumeQuestions(), (solid, _) => solid.Volume);

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P276>("276", (record, _) => CubeSolid.Read(record));

    /// <summary>Straight from one of the six sides.</summary>
    private static bool IsSeen(Vector3 cell, HashSet<Vector3> cells) =>
        new[] { Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ }.SelectMany(way => new[] { way, -way })
            .Any(way => !Enumerable.Range(1, 3).Any(steps => cells.Contains(cell + way * steps)));
}
