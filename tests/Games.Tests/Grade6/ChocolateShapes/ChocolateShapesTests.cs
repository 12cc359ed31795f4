using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade6.ChocolateShapes;
using Tolvik.Games.Shared;
using static Tolvik.Games.Grade6.ChocolateShapes.P330_ShapeEnum;

namespace Tolvik.Games.Tests.Grade6;

public class ChocolateShapesTests
{
    [Theory]
    [InlineData(RIGHTTRI, 4, 6, 0, 0, 12)]
    [InlineData(ISOSCELESTRI, 5, 8, 0, 0, 20)]
    [InlineData(IRREGULARTRI, 4, 3, 0, 5, 16)]
    [InlineData(PARALLELOGRAM, 5, 6, 0, 0, 30)]
    [InlineData(TRAPEZIUM, 4, 5, 0, 3, 32)] // The lower side is 11.
    [InlineData(KITES, 2, 6, 5, 0, 21)]
    [InlineData(PENTAGON, 4, 6, 3, 0, 33)]
    [InlineData(HEXAGON, 4, 6, 3, 0, 42)]
    [InlineData(TRIANGLEMINUS, 8, 10, 3, 4, 34)]
    [InlineData(RECTANGLEMINUSTRI, 7, 9, 4, 5, 53)]
    [InlineData(RECTANGLEMINUSRECT, 7, 9, 4, 5, 43)]
    public void Each_shape_has_its_area(P330_ShapeEnum shape, int h1, int w1, int h2, int w2, int area) =>
        Assert.Equal(area, AreaTask.Of(shape, h1, w1, h2, w2)?.Area);

    [Theory]
    [InlineData("Triangles", "24", 3)]
    [InlineData("Triangles", "24.5", 4)]
    [InlineData("Triangles", "024", 4)]
    [InlineData("Triangles", "0", 5)]
    [InlineData("1", "1", 1)]
    public void What_the_valve_cannot_answer_is_refused(string question, string answer, int level) =>
        Assert.Throws<FormatException>(() => AreaTask.Read(new() { question = question, answer = answer }, level));

    [Fact]
    public void Questions_can_be_read_and_name_every_measure_of_their_moulds()
    {
        MakerCheck.AllCanBeRead<ResponseQuestion_P330>("330", AreaTask.Read);
        var maker = new AreaQuestions();
        for (var level = 1; level <= 5; level++)
            for (var seed = 0; seed < 100; seed++)
            {
                var task = maker.Make(level, seed);
                Assert.Equal(task, AreaTask.Read(task.ToRecord(), level));
                Assert.Equal(task.Area, Arithmetic.Evaluate(task.Working));
                foreach (var line in Mould.All.Where(mould => mould.Kind == task.Shape).SelectMany(mould => mould.Lines))
                    Assert.NotEmpty(line.Measure switch
                    {
                        Measure.H1 => task.H1, Measure.W1 => task.W1, Measure.H2 => task.H2, _ => task.W2,
                    });
            }
    }

    [Fact]
    public void Every_shape_is_drawn_to_its_measures_and_no_label_hides_another_or_the_gap()
    {
        var maker = new AreaQuestions();
        for (var level = 1; level <= 5; level++)
            for (var seed = 0; seed < 200; seed++)
            {
                var task = maker.Make(level, seed);
                foreach (var mould in Mould.All.Where(mould => mould.Kind == task.Shape))
                {
                    var drawn = mould.DrawnTo(measure => AreaTask.Number(measure switch
                    {
                        Measure.H1 => task.H1, Measure.W1 => task.W1, Measure.H2 => task.H2, _ => task.W2,
                    }));
                    var width = drawn.Lines.First(line => line.Measure == Measure.W1);
                    var centimetre = (width.To.X - width.From.X) / AreaTask.Number(task.W1)!.Value;
                    var area = drawn.Corners.Zip([.. drawn.Corners[1..], drawn.Corners[0]], (a, b) => a.X * b.Y - b.X * a.Y).Sum() / 2;
                    Assert.Equal(task.Area, MathF.Abs(area) / centimetre / centimetre, 0.01f);
                    foreach (var (i, line) in drawn.Lines.Index())
                        Assert.All(drawn.Lines.Take(i), other => Assert.True(
                            MathF.Abs(line.Label.X - other.Label.X) > 125 || MathF.Abs(line.Label.Y - other.Label.Y) > 56, $"{task}"));
                    // The piece that is cut out is larger than the labels on it.
                    if (task.Shape >= TRIANGLEMINUS)
                        Assert.True(AreaTask.Number(task.W2) * centimetre > 150 && AreaTask.Number(task.H2) * centimetre > 125, $"{task}");
                }
            }
    }

    [Theory]
    [InlineData(PARALLELOGRAM, 0.5f, 0.5f)]
    [InlineData(ISOSCELESTRI, 0.75f, 0.5f)] // Half way up, only a quarter is left.
    [InlineData(ISOSCELESTRI, 1, 1)]
    public void Chocolate_reaches_as_high_as_its_share_of_the_area(P330_ShapeEnum shape, float share, float height)
    {
        var mould = Mould.All.First(mould => mould.Kind == shape);
        var (low, high) = (mould.Corners.Min(corner => corner.Y), mould.Corners.Max(corner => corner.Y));
        Assert.Equal(float.Lerp(low, high, height), (mould.LevelOf(share) - 0.5f) * Mould.Height, 1f);
    }

    [Fact]
    public async Task The_handle_pours_what_the_valve_has_set()
    {
        var question = new { question = "Parallelogram", answer = "8", hVar1 = "2 cm", wVar1 = "4 cm" };
        await using var open = await OpenGame.Open("P330_AL", OpenGame.Records(5, question), level: 2);
        var (stage, game) = ((IHand)open.Stage, open.Ask<GameManager_P330_AL>());
        var (valve, handle) = (game.gameUI.valveController, game.gameUI.submitButton);

        void Drag(float way) => stage
            .Drag(handle.buttonSurface.OnStage(default), handle.buttonSurface.OnStage(new Vector2(0, -way))).Seconds(0.5f);

        stage.Wind(valve, -200);
        Assert.Equal((0, false), (valve.curFillValue, handle.interactable));
        stage.Set(valve, 3).Seconds(0.5f);
        Assert.True(handle.interactable);
        stage.Set(valve, 0);
        Assert.False(handle.interactable);
        stage.Set(valve, 7).Seconds(0.5f);
        Drag(P330_SubmitButton.Pull * 0.4f);
        Assert.Equal((true, P330_SubmitButton.Pull / 2f), (game.IsOpen, handle.buttonSurface.Y));
        Drag(P330_SubmitButton.Pull * 0.7f);
        Assert.False(game.IsOpen);
        new Playthrough(open.Stage).ReachQuestion();
        var record = Assert.Single(game.userAnswerList);
        Assert.Equal(("Area = 7", "0", 0), (record.answer, record.correct, valve.curFillValue));
    }
}
