/*
 * Plays the fishing game in its adaptive and plain scenes with a simulated hand. A test opens a
 * scene, lets Ask bring the game to a question, then presses, holds or releases, and Until runs
 * the stage on to a condition before hook, view, sound or recorded answers are checked. The builds
 * differ in when a fish bites: the adaptive hook sinks past the fish while it is held, whereas the
 * plain one catches on the way down. Where the outcome must be known beforehand, a test passes its
 * own question records.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Kindergarten.Fishing;

namespace Tolvik.Games.Tests.Fishing;

public class FishingGameTests
{
    private const string Adaptive = "Pxx_FishingNumbers_P279_AL", Plain = "P279";
    /// <summary>
    /// Pressing this point lowers the hook and letting go brings it up, so the tests steer by
    /// timing and not by place.
    /// </summary>
    private static readonly Vector2 Sky = new(380, 480);

    [Theory]
    [InlineData(1, -1350, -0.6f)]
    [InlineData(3, -1965, -1.4f)]
    [InlineData(5, -2425, -1.9f)]
    public async Task The_adaptive_hook_sinks_past_every_fish_and_the_view_follows_it_down_and_up(int level, float lowest, float view)
    {
        await using var open = await OpenGame.Open(Adaptive, level: level);
        var game = open.Ask<FishingGame>();
        IHand hand = open.Stage;
        // Waiting for a touch first proves that the hook really met a fish. The eight seconds
        // after it give the hook time to reach its lowest point.
        hand.Press(Sky).Until(() => game.FishInPlay.Any(fish => fish.Touches(game.GameHook.Tip)), "a fish at the hook").Seconds(8);
        Assert.Null(game.GameHook.hooked);
        Assert.Equal((lowest, FishingGame.ShiftFor(view)), (game.GameHook.Y, game.view.Y));

        hand.Release().Until(() => game.GameHook.IsAtRest, "the hook to come up");
        Assert.Equal(0, game.view.Y);
    }

    [Theory]
    [InlineData(Adaptive)]
    [InlineData(Plain)]
    public async Task Who_only_taps_the_fish_is_shown_at_once_that_the_finger_stays(string scene)
    {
        await using var open = await OpenGame.Open(scene, level: 3);
        var hint = open.Ask<FishingGame>().idleHint!.preMotionHandObject!;
        IHand hand = open.Stage;
        hand.Tap(Sky).Seconds(0.2f);
        Assert.True(hint.Active);
        // Half a second of holding is enough to put the hint away, where the tap of before brought
        // it up.
        hand.Press(Sky).Seconds(0.5f).Release().Seconds(0.2f);
        Assert.False(hint.Active);
    }

    [Theory]
    [InlineData(Adaptive)]
    [InlineData(Plain)]
    public async Task Who_lets_go_under_a_fishs_number_has_it_on_the_hook(string scene)
    {
        // The deepest fish carries the 10, and is long.
        const string question = """{"id":"1","question":"9","answer":"<","difficulty":1}""";
        await using var open = await OpenGame.Open(scene, $"[{question}]", level: 1);
        var game = open.Ask<FishingGame>();
        IHand hand = open.Stage;
        // Numbers grow with depth, so the last fish is the deepest and carries the right answer.
        var (hook, fish) = (game.GameHook, game.FishInPlay[^1]);
        // The first argument is the distance and the second the limit. With the hook at 0 and a
        // lowest of -1350 it goes down 1350 at once, without the wait for sinking.
        hook.Lower(hook.Y - Depths.Of(1).Lowest, Depths.Of(1).Lowest);
        // The number sits 200 behind the middle of the fish, against its heading. A fish at 580
        // that heads right (1) has it at 380.
        hand.Press(Sky).Until(() => MathF.Abs(fish.Object.X - fish.Heading * 200 - hook.Tip.X) < 10, "the number above the hook");
        // Coming to rest ends the wait as well, so a miss shows up in the assertion below.
        hand.Release().Until(() => hook.hooked is not null || hook.IsAtRest, "the hook to come up");
        Assert.Same(fish, hook.hooked);
    }

    [Fact]
    public async Task The_plain_hook_catches_while_it_is_held_and_lands_the_fish_under_the_finger()
    {
        await using var open = await OpenGame.Open(Plain, level: 1);
        var game = open.Ask<FishingGame>();
        IHand hand = open.Stage;
        // Position times heading is negative while a fish still swims towards the middle. About
        // -250 means x = -250 for one heading right and x = 250 for one heading left.
        hand.Until(() => game.FishInPlay[0].Bite.X * game.FishInPlay[0].Heading is > -260 and < -240, "a fish to come near");
        hand.Press(Sky).Until(() => game.GameHook.hooked is not null, "a bite");
        // The number is noted before the landing, and the check below holds for whichever fish
        // bites, right or wrong.
        var caught = game.GameHook.hooked!.Number;
        hand.Until(() => game.userAnswerList.Count > 0, "the landing");
        Assert.Equal(($"{caught}", caught == game.Shoal.Right ? "1" : "0"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
    }

    [Fact]
    public async Task After_a_wrong_fish_the_plain_cat_is_downcast_until_the_boat_comes_back()
    {
        // Only the deepest fish can be right, so the first that bites is wrong.
        const string question = """{"id":"1","question":"9","answer":"<"}""";
        // The same question is given twice so that another one follows the mistake.
        await using var open = await OpenGame.Open(Plain, $"[{question},{question}]", level: 1);
        var game = open.Ask<FishingGame>();
        IHand hand = open.Stage;
        hand.Until(() => game.FishInPlay[0].Bite.X * game.FishInPlay[0].Heading is > -260 and < -240, "a fish to come near");
        hand.Press(Sky).Until(() => game.userAnswerList.Count > 0, "the answer").Release();
        Assert.Equal(("0", "10"), (game.userAnswerList[0].correct, game.sentence.missing!.Text));
        Assert.True(game.cat.figure.IsIn(GameManager_P279.Downcast));
        // The upper row shows the 9 of the question and the other as many beads as the caught
        // fish's number, so an answer of 3 needs 3 active beads.
        Assert.Equal(
            (9, int.Parse(game.userAnswerList[0].answer!)),
            (game.rows.askedBeads.Children.Count(bead => bead.Active), game.rows.fishBeads.Children.Count(bead => bead.Active)));

        hand.Until(() => game.IsOpen, "the next question");
        Assert.False(game.cat.figure.IsIn(GameManager_P279.Downcast));
    }

    [Fact]
    public async Task The_button_repeats_the_question_and_leaves_the_hook_alone_and_a_touched_fish_breaks_in()
    {
        await using var open = await OpenGame.Open(Adaptive, level: 1);
        var game = open.Ask<GameManager_P279_Proto>();
        IHand hand = open.Stage;
        // Silence comes first, so that sound heard later must stem from the button. The press is
        // held for a moment because holding is what would lower the hook.
        hand.Until(() => !game.isPlayingQuestionAudio, "silence").Press(game.sentence.Object.Parent!.Find("hear")!).Seconds(0.3f);
        Assert.True(game.GameHook.IsAtRest);
        hand.Release();
        Assert.True(game.isPlayingQuestionAudio);

        // The fish nearest the middle of the stage is taken, as others may be swimming outside the
        // view.
        hand.Tap(game.FishInPlay.MinBy(fish => MathF.Abs(fish.Object.MiddleOnStage.X))!.picture.Object);
        Assert.False(game.isPlayingQuestionAudio);
    }

    [Fact]
    public async Task Who_taps_the_right_answer_away_hears_no_further_number_of_it()
    {
        await using var open = await OpenGame.Open(Adaptive, level: 1);
        var game = open.Ask<GameManager_P279_Proto>();
        var whileReading = new List<bool>();
        void TapAway(string moment)
        {
            if (moment != "right answer")
                return;
            // The sound is noted just before and just after the tap. The expected pair of values
            // also shows that this moment came exactly once.
            whileReading.Add(game.isPlayingQuestionAudio);
            open.Stage.Tap(Vector2.Zero);
            whileReading.Add(game.isPlayingQuestionAudio);
        }
        new Playthrough(open.Stage) { Rightly = _ => false, OnMoment = TapAway }.PlayRounds(1);
        Assert.Equal([true, false], whileReading);
    }

    [Theory]
    [InlineData("<", "2 < [orange]?[-]")]
    [InlineData("=", "2 = [orange]?[-]")]
    public async Task After_a_mistake_the_lamps_example_has_the_sign_of_the_question(string sign, string example)
    {
        // The question asks about 5 but the expected example starts with 2, so just the sign is
        // taken over from the question.
        await using var open = await OpenGame.Open(Adaptive, OpenGame.Records(3, new { question = 5, answer = sign, difficulty = 1 }), level: 1);
        new Playthrough(open.Stage) { Rightly = _ => false }.PlayRounds(1);
        Assert.Contains(example, open.OpenHint().Seconds(0.5f).Texts);
    }
}
