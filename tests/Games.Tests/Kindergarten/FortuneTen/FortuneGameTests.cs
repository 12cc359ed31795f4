/*
 * Plays the memory game of pairs that make ten, in its adaptive and plain scenes. Tests open a
 * scene at a level, let Ask bring the game to an open deal, then tap cards and run the clock on by
 * seconds or until a state is reached. Two picks cards that do or do not add up to ten and throws
 * if none lie there; FindAllPairs uses it to clear the table. Time limits, recorded answers and
 * the length of the sum display differ between the scenes, so several tests take them as
 * parameters.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Kindergarten.FortuneTen;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.FortuneTen;

public class FortuneGameTests
{
    private const string Adaptive = "P284_Fortune10_Proto", Plain = "P284";

    /// <summary>The one that lies further right comes first.</summary>
    private static (FortuneCards First, FortuneCards Second) Two(FortuneGame game, bool arePair) => (
        from first in game.OnTable
        from second in game.OnTable
        where first != second && first.Number + second.Number == 10 == arePair
        orderby second.Object.X - first.Object.X
        select (first, second)).First();

    /// <summary>
    /// Takes pairs until the table is empty and returns them in the wording of a recorded answer,
    /// such as "7 + 3 , 5 + 5". The number turned first is written first.
    /// </summary>
    private static string FindAllPairs(PlayStage stage, FortuneGame game)
    {
        List<string> found = [];
        while (game.OnTable.Any())
        {
            var (first, second) = Two(game, arePair: true);
            // A card tapped during a move is not turned, so the next pair has to wait until the
            // move is over.
            stage.Tap(first.Object).Tap(second.Object).Until(() => !game.IsBetweenMoves);
            found.Add($"{first.Number} + {second.Number}");
        }
        return string.Join(" , ", found);
    }

    [Theory]
    [InlineData(Adaptive, 3.8f)]
    [InlineData(Plain, 3)]
    public async Task Two_that_are_no_pair_show_their_sum_and_go_back_while_the_time_stands_still(string scene, float seconds)
    {
        await using var open = await OpenGame.Open(scene, level: 5);
        var (stage, game) = (open.Stage, open.Ask<FortuneGame>());
        // The card further right is tapped first, so that the order of tapping differs from the
        // order in which the sum is shown.
        var (right, left) = Two(game, arePair: false);
        var third = game.OnTable.First(card => card != right && card != left);
        // The second tap on the same card must not count as a second pick, so the game stays open.
        stage.Tap(right.Object).Tap(right.Object);
        Assert.True(game.IsOpen);

        stage.Tap(left.Object);
        var (time, began) = (game.TimeLeft, GameClock.Time);
        // After 2.5 seconds the sum is still on show in both scenes, which last 3 and 3.8 seconds.
        stage.Tap(third.Object).Seconds(2.5f);
        Assert.True(third.ShowsBack);
        // The sum reads from left to right whatever was tapped first. With 3 on the left and 8 on
        // the right the text starts with 3, goes on to 8 and has 11 between brackets.
        Assert.Matches($@"^{left.Number}\D+{right.Number}\D.*\]{left.Number + right.Number}\[", game.pairShow.sum.Text);
        Assert.Equal((-230, 230), (left.Object.X, right.Object.X));
        Assert.False(game.pairShow.tick.Active);

        stage.Until(() => game.IsOpen);
        Assert.Equal(seconds, GameClock.Time - began, 0.1f);
        // The time left is that of the second tap, although about three seconds have gone by on
        // the game clock.
        Assert.Equal(time, game.TimeLeft, 0.05f);
        Assert.Equal(12, game.OnTable.Count(card => card.ShowsBack && card.Object.LocalPosition == Deal.PlaceOf(card.slot)));
        Assert.Equal(0, game.pairShow.darkbackdrop.Get<Widget>().Alpha);
    }

    [Theory]
    [InlineData(Adaptive, true)]
    [InlineData(Plain, false)]
    public async Task The_last_pair_wins_also_in_the_last_moment(string scene, bool writesPairs)
    {
        await using var open = await OpenGame.Open(scene, level: 2);
        var (stage, game) = (open.Stage, open.Ask<FortuneGame>());
        // The search starts with one second left. Six cards lie at level 2, so three pairs have to
        // be found.
        var found = FindAllPairs(stage.Seconds(game.TimeLeft - 1), game);
        stage.Until(() => game.userAnswerList.Count > 0);
        Assert.Equal(("1", writesPairs ? found : ""), (game.userAnswerList[0].correct, game.userAnswerList[0].answer));
    }

    [Theory]
    [InlineData(Adaptive, 40, "Ran out of time")]
    [InlineData(Plain, 25, "")]
    public async Task Time_runs_out_over_a_turned_card_and_the_next_deal_knows_nothing_of_it(string scene, float limit, string answer)
    {
        await using var open = await OpenGame.Open(scene, level: 3);
        var (stage, game) = (open.Stage, open.Ask<FortuneGame>());
        // The wait ends half a second before the limit, and the 0.6 seconds below then pass it by
        // a tenth.
        stage.Tap(game.OnTable.First().Object).Seconds(limit - 0.5f);
        Assert.True(game.IsOpen);
        stage.Seconds(0.6f);
        Assert.False(game.IsOpen);

        Assert.Equal((answer, "0"), open.OnlyAnswer());
        // A pick left over from the old deal would be matched with the first card tapped in the
        // new one.
        Assert.Null(game.FirstPick);
        Assert.All(game.OnTable, card => Assert.True(card is { ShowsBack: true, ring.Active: false }));
    }

    [Fact]
    public async Task The_panel_shows_the_pairs_that_lay_on_the_table()
    {
        await using var open = await OpenGame.Open(Adaptive, level: 4);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P284_Proto>());
        // The numbers are noted while the cards still lie there, to be compared with the panel
        // after the time is up.
        var dealt = game.OnTable.Select(card => card.Number).Order().ToArray();
        stage.Seconds(game.TimeLeft).Until(() => game.tapToContinueCorrectAnswer!.Active);
        // Faces come in threes, two summands and their sum, such as 3, 7 and 10. Hidden faces are
        // left out because a level may need fewer rows.
        var sums = game.solved.faces.Where(face => face.Object.ActiveInHierarchy).Select(face => face.Number).Chunk(3).ToArray();
        Assert.Equal(dealt, sums.SelectMany(sum => sum[..2]).Order());
        Assert.All(sums, sum => Assert.Equal((10, 10), (sum[0] + sum[1], sum[2])));
    }

    [Fact]
    public async Task The_question_can_be_heard_again_but_not_over_a_sum()
    {
        await using var open = await OpenGame.Open(Adaptive, level: 2);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P284_Proto>());
        var speaker = Finder.First<SpokenTask>()!.Object;
        stage.Tap(speaker);
        Assert.True(game.isPlayingQuestionAudio);

        var (first, second) = Two(game, arePair: true);
        // The question must have ended first, or its own sound would be mistaken for an answer to
        // the last tap.
        stage.Until(() => !game.isPlayingQuestionAudio).Tap(first.Object).Tap(second.Object).Tap(speaker);
        Assert.False(game.isPlayingQuestionAudio);
    }

    [Fact]
    public async Task The_swirls_call_a_child_who_waits_until_the_next_tap()
    {
        await using var open = await OpenGame.Open(Adaptive, level: 1);
        var (stage, game) = (open.Stage, open.Ask<FortuneGame>());
        bool IsCalling() => game.OnTable.Any(card => card.spin.IsIn(FortuneCards.Calling));
        // The call has to begin between 4.5 and 5.5 seconds without a tap.
        stage.Seconds(4.5f);
        Assert.False(IsCalling());
        stage.Seconds(1);
        Assert.True(IsCalling());
        stage.Tap(game.OnTable.First().Object).Seconds(0.2f);
        Assert.False(IsCalling());
    }

    [Fact]
    public async Task The_tutorial_has_two_pairs_at_any_level_and_deals_anew_when_its_time_is_up()
    {
        await using var open = await OpenGame.Open(Plain, level: 4);
        var (stage, game) = (open.Stage, open.Ask<FortuneGame>(withTutorial: true));
        // Nothing is tapped, so the second asking can come about just by the first one running out
        // of time.
        stage.Until(() => game.TimesAsked == 2).Until(() => game.IsOpen);
        Assert.Equal((true, 4), (game.IsTutorial, game.OnTable.Count()));

        FindAllPairs(stage, game);
        // Asking again moves on from the tutorial to the first real question, which has the ten
        // cards of level 4.
        open.Ask<FortuneGame>();
        Assert.Equal((false, 10), (game.IsTutorial, game.OnTable.Count()));
        Assert.Empty(game.userAnswerList);
    }

    [Fact]
    public async Task With_hint_buttons_the_fortune_is_seen_before_the_bar_is_marked()
    {
        await using var open = await OpenGame.Open(Plain, level: 1);
        var (stage, game) = (open.Stage, open.Ask<FortuneGame>());
        game.showHintButton = true;
        FindAllPairs(stage, game);
        // The answer has to be recorded between 1.8 and 2.2 seconds after the last pair is done.
        stage.Seconds(1.8f);
        Assert.Empty(game.userAnswerList);
        stage.Seconds(0.4f);
        Assert.Single(game.userAnswerList);
    }

    [Fact]
    public async Task The_flip_button_closes_the_cards_and_spares_the_count()
    {
        await using var open = await OpenGame.Open(Plain, level: 1);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P284>());
        FindAllPairs(stage, game);
        // The next deal lies open by the time the button has reached its place.
        stage.Until(() => game.flipbutton.Y == GameManager_P284.FlipButtonY);
        Assert.DoesNotContain(game.OnTable, card => card.ShowsBack);
        stage.Tap(game.flipbutton).Seconds(1.4f);
        Assert.Equal((4, true), (game.OnTable.Count(card => card.ShowsBack), game.IsOpen));
    }

    [Theory]
    [InlineData(Adaptive)]
    [InlineData(Plain)]
    public async Task Who_taps_the_pairs_while_they_still_lie_open_hears_what_to_do(string scene)
    {
        await using var open = await OpenGame.Open(scene, level: 1);
        var (stage, game) = (open.Stage, open.Ask<FortuneGame>());
        FindAllPairs(stage, game);
        // Four cards mean that the next deal has arrived. Silence is awaited so that the last
        // sound heard can be the reply to this tap.
        stage.Until(() => game.OnTable.Count() == 4).Seconds(3).Until(() => !game.isPlayingQuestionAudio).Tap(game.OnTable.First().Object);
        Assert.Equal("VoiceOver/us/us_Game_RememberTheCards", stage.Game.Heard[^1]);
        stage.Until(() => game.IsOpen);
        // The early tap must not leave a card turned when play begins.
        Assert.All(game.OnTable, card => Assert.True(card.ShowsBack));
    }
}
