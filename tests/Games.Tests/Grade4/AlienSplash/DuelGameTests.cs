using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Games.Grade4.AlienSplash;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade4;

public class DuelGameTests
{
    /// <summary>Bare sand beside the cowboy.</summary>
    private static readonly Vector2 Beside = new(100, -600);

    /// <summary>Seven questions, of which the last is another one. The right sign is "=".</summary>
    private static string Records()
    {
        var records = Enumerable.Repeat(One("6x2/3", "4", Relation.Equal), 6).Append(One("9x1/3", "2", Relation.More));
        return GameJson.Write(records.Select((record, i) =>
        {
            (record.id, record.difficulty) = ($"{i + 1}", "1");
            return record;
        }));

        static TwoSidesQuestion One(string left, string right, Relation sign) => TwoSidesQuestion.Of([left, "", left], [right, "", ""], sign);
    }

    [Theory]
    [InlineData("P256")]
    [InlineData("P256_AL")]
    public async Task Every_tap_costs_a_shot_and_who_has_none_left_has_missed(string scene)
    {
        await using var open = await OpenGame.Open(scene, Records());
        var (game, stage) = (open.Ask<ExpressionDuel>(), (IHand)open.Stage);
        // Pointing at what is asked is no shot.
        stage.Tap(game.board.left.Object).Tap(game.board.right.Object);
        for (var left = 4; left >= 1; left--)
        {
            stage.Tap(Beside).Seconds(0.1f);
            Assert.Equal((left, true), (game.AmmoCount, game.IsOpen));
        }
        stage.Seconds(1);
        Assert.True(game.IsOpen);

        stage.Tap(Beside).Seconds(0.3f);
        Assert.True(game.IsOpen);
        stage.Until(() => game.userAnswerList.Count > 0, "the record");
        Assert.Equal(("", "0"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
        stage.Until(() => game.IsOpen, "the next bout");
        Assert.Equal(5, game.AmmoCount);

        stage.Tap(game.monster.tentacles[(int)Relation.Equal].target.Object).Until(() => game.userAnswerList.Count > 1, "the next record");
        Assert.Equal(("=", "1"), (game.userAnswerList[1].answer, game.userAnswerList[1].correct));
    }

    [Fact]
    public async Task The_water_pistol_can_be_drawn_to_a_sign_also_slowly_with_the_last_shot()
    {
        await using var open = await OpenGame.Open("P256_AL", Records());
        var (game, stage) = (open.Ask<ExpressionDuel>(), open.Stage);
        while (game.AmmoCount > 1)
            stage.Tap(Beside).Seconds(0.1f);
        stage.Drag(game.cowboy.pistol.Object, game.monster.tentacles[(int)Relation.Equal].target.Object, seconds: 1.2f);
        Assert.Equal((Relation.Equal, false), (game.Chosen, game.IsOpen));
    }

    [Fact]
    public async Task A_monster_that_is_hit_in_the_eye_shuts_it_for_a_while()
    {
        await using var open = await OpenGame.Open("P256_AL", Records());
        var (game, stage) = (open.Ask<ExpressionDuel>(), (IHand)open.Stage);
        var eye = game.monster.eyes[0];
        stage.Tap(eye.Object).Seconds(0.5f);
        Assert.Equal((1f, 4, true), (eye.lid.LocalScale.Y, game.AmmoCount, game.IsOpen));
        stage.Seconds(3);
        Assert.Equal(0, eye.lid.LocalScale.Y, 0.01f);
    }

    [Theory]
    [InlineData(Relation.Less)]
    [InlineData(Relation.More)]
    public async Task Right_or_wrong_two_bars_are_as_long_as_the_sides_are_worth(Relation sign)
    {
        var question = TwoSidesQuestion.Of(["6x2/3", "", ""], ["5", "", ""], Relation.Less);
        (question.id, question.difficulty) = ("1", "1");
        await using var open = await OpenGame.Open("P256_AL", GameJson.Write(Enumerable.Repeat(question, 7)));
        var (game, stage) = (open.Ask<ExpressionDuel>(), (IHand)open.Stage);
        var bars = sign == Relation.Less ? game.board.bars! : game.solved!.bars!;
        stage.Tap(game.monster.tentacles[(int)sign].target.Object)
            .Until(() => bars.Object.ActiveInHierarchy && bars.right.FillAmount == 1, "the bars");
        Assert.Equal(4f / 5, (float)bars.left.Width / bars.right.Width, 0.01f);
    }

    [Fact]
    public async Task After_a_mistake_the_plain_build_leaves_only_the_right_sign()
    {
        await using var open = await OpenGame.Open("P256", Records());
        var (game, stage) = (open.Ask<ExpressionDuel>(), (IHand)open.Stage);
        stage.Tap(game.monster.tentacles[(int)Relation.Less].target.Object).Seconds(3.2f);
        Assert.Equal([true, false, true], game.monster.tentacles.Select(tentacle => tentacle.Object.Y < -500));
    }

    [Theory]
    [InlineData("P265", Relation.Less, "0")]
    [InlineData("P265_AL", Relation.Equal, "1")]
    public async Task A_shot_takes_the_alien_in_its_light_wherever_it_lands(string scene, Relation sign, string correct)
    {
        await using var open = await OpenGame.Open(scene, Records());
        var (game, stage) = (open.Ask<AlienDuel>(), (IHand)open.Stage);
        // Between two lights it hits nothing, and another follows soon.
        stage.Until(() => game.alienmove.InSight is null, "nobody in the light").Tap(new Vector2(-500, -440)).Seconds(0.1f);
        Assert.True(game.IsOpen);
        stage.Until(() => game.alienmove.InSight?.sign == sign, "the alien").Seconds(0.3f)
            .Tap(new Vector2(0, -400)).Seconds(0.1f);
        Assert.True(game.IsOpen);

        stage.Tap(new Vector2(500, -440));
        Assert.Equal((sign.Sign(), correct), open.OnlyAnswer());
    }

    [Theory]
    [InlineData(Relation.Less)]
    [InlineData(Relation.More)]
    public async Task Right_or_wrong_the_stage_shows_how_the_sides_compare(Relation sign)
    {
        var question = TwoSidesQuestion.Of(["2 ones", "14 tenths", "3 hundredths"], ["3.5", "", ""], Relation.Less);
        (question.id, question.difficulty) = ("1", "4");
        await using var open = await OpenGame.Open("P265_AL", GameJson.Write(Enumerable.Repeat(question, 7)), level: 4);
        var (game, stage) = (open.Ask<AlienDuel>(), (IHand)open.Stage);
        stage.Until(() => game.alienmove.InSight?.sign == sign, "the alien").Tap(new Vector2(0, -600));
        stage.Until(() => game.proof.Text != "", "the comparison");
        Assert.Contains(Sums.Write("2+1.4+0.03"), game.worths.Text);
        Assert.Equal(["3.43", "3.50"], game.line.values.Select(value => value.Text));
        Assert.Equal(0.07f / 0.1f, (game.line.flags[1].X - game.line.flags[0].X) / game.line.line.length, 0.01f);
    }

    [Fact]
    public async Task Each_alien_comes_to_its_own_light_alone()
    {
        await using var open = await OpenGame.Open("P265_AL", Records());
        var (game, stage) = (open.Ask<AlienDuel>(), open.Stage);
        var seen = new List<Relation?>();
        for (var frame = 0; frame < 8 * 60; frame++)
        {
            Assert.InRange(game.alienmove.aliens.Count(alien => alien.IsInWindow), 0, 1);
            if (game.alienmove.InSight?.sign is var sign && sign != seen.LastOrDefault())
                seen.Add(sign);
            stage.Seconds(0);
        }
        Assert.Equal(3, seen.OfType<Relation>().Distinct().Count());
    }

    [Theory]
    [InlineData("P256")]
    [InlineData("P265")]
    public async Task The_tutorial_asks_the_seventh_record(string scene)
    {
        await using var open = await OpenGame.Open(scene, Records());
        Assert.Equal("9x1/3", open.Ask<DuelGame>(withTutorial: true).Duel.Left.Text);
    }
}
