using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Grade5.CakeEaters;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade5;

public class EatersGameTests
{
    private static Task<OpenGame> Open(CakeShare share, int level = 1)
    {
        var record = new { question_param_1 = share.Left, question_param_2 = share.Eaters, answer = share.Parts };
        return OpenGame.Open("P313", OpenGame.Records(5, record), level: level);
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public async Task The_knife_cuts_the_whole_cake_up_to_level_3(int level, bool cuts)
    {
        await using var open = await Open(new(4, 3), level);
        var (stage, game) = ((IHand)open.Stage, open.Ask<EatersGame>());
        open.Stage.TapQuickly(game.knife.Object.MiddleOnStage);
        Assert.Equal(cuts ? 4 : 0, game.cake.lines.Count(line => line.Object.Active));
        stage.Seconds(1).Tap(game.knife.Object);
        Assert.False(game.cake.ShowsLines);
        stage.Seconds(1).Drag(game.knife.Object, game.cake.Object);
        Assert.Equal(cuts, game.cake.ShowsLines);
    }

    [Theory]
    [InlineData(8, "8", "1", 0, 4)]
    [InlineData(6, "1/6", "0", 0, 3)]
    [InlineData(12, "1/12", "0", 1, 4)]
    public async Task The_slice_is_dealt_out_as_it_was_shared(int entered, string posted, string correct, int left, int fed)
    {
        await using var open = await Open(new(2, 4));
        var (stage, game) = ((IHand)open.Stage, open.Ask<EatersGame>());
        stage.Step(game.answer.denominator, entered).Tap(game.submit.Object).Seconds(1);
        var pieces = game.cake.pieces;
        Assert.Equal((left, fed), (pieces[^1].Object.Active ? 1 : 0, pieces[..^1].Count(piece => piece.Object.Active)));
        Assert.Equal(correct == "1" ? "1,000" : "0", game.GetUserScoreObject()!.Need<Label>().Text);
        Assert.Equal((posted, correct), open.OnlyAnswer());
        Assert.Equal(1, game.answer.denominator.Value);
    }

    [Fact]
    public async Task What_is_over_stays_on_the_plate_after_a_question_without_a_rest()
    {
        await using var open = await Open(new(3, 2));
        foreach (var entered in new[] { 6, 8 })
        {
            var game = open.Ask<EatersGame>();
            ((IHand)open.Stage).Step(game.answer.denominator, entered).Tap(game.submit.Object).Seconds(1);
        }
        var rest = open.Stage.Find<EatersGame>().cake.pieces[^1].Object;
        Assert.Equal((true, Vector3.One), (rest.Active, rest.LocalScale));
    }

    /// <summary>The knife can be used as soon as it lies there, and the steps go on from what it has done.</summary>
    [Fact]
    public async Task The_tutorial_tells_what_comes_and_begins_with_the_knife_at_each_try()
    {
        await using var open = await Open(new(2, 4));
        var (stage, game) = ((IHand)open.Stage, open.Ask<EatersGame>(withTutorial: true));
        var steps = game.tutorialSteps!;
        Assert.True(steps.tutorialStepObjectList[1].Active);
        stage.Step(game.answer.denominator, 5).Tap(game.submit.Object).Until(() => steps.retryStep!.Active, "another cake");
        stage.Until(() => game.hintui.X == 0, "the knife").Tap(game.knife.Object);
        Assert.Equal((false, true), (game.IsOpen, game.cake.ShowsLines));
        stage.Until(() => game.IsOpen, "another try");
        Assert.Equal((false, true), (steps.retryStep!.Active, steps.tutorialStepObjectList[2].Active));
    }
}
