using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Framework;

[Planet("9901", GameBuild.Plain, typeof(SumGame), scene: "Test.Hints")]
sealed class HintScene : MiniGameScene<SumGame>
{
    protected override void Build(SumGame game)
    {
        GestureHand(idleSeconds: 2);
        IdleHint(() => null);
        Cover(closed: false);
        StoryCard();
        var dial = Sprite("dial", Look.Dot(300), 300, 300);
        (dial.Kind, dial.Fill) = (SpriteKind.Filled, FillKind.Clockwise);
        dial.Object.Add<RadialCountdownTimer>().fillerSprite = dial;
        Sprite("target", Look.Dot(90), 400, 0);
        Button("choice", -300, 400, Look.Blue, "").Calls(() => { });
        Button("card", -300, 200, Look.Blue, "").Calls(() => { }).Object.Add<ChosenByDrag>();
        Button("knife", -300, 0, Look.Blue, "").Pressed.Add(() => { });
    }
}

public sealed class HintTests : IDisposable
{
    private readonly GameFrame frame = new();

    private PlayStage Stage => frame.Stage;

    public HintTests() => Stage.Open("Test.Hints");

    public void Dispose() => frame.Dispose();

    private void OpenGame()
    {
        Stage.Until(() => frame.Game.GetCurrentGameStatus() == GameManager_Tolvik.GameStatus.READY, "the game");
        UiManager_Tolvik.Instance!.GetTutorialDialogBox().Hide();
    }

    [Theory]
    [InlineData(1, 5)]
    [InlineData(3, 10)]
    public void A_hand_points_when_the_screen_was_left_alone(int level, int seconds)
    {
        var hint = Stage.Find<RandomTScaleScript>();
        var hand = hint.preMotionHandObject!;
        hint.OnOffPreMotionHand(level, true);
        Stage.Seconds(seconds - 1).Press(new Vector2(-500, -700)).MoveTo(new Vector2(500, -700), 3);
        Assert.False(hand.Active);
        Stage.Release().Seconds(seconds - 0.2f);
        Assert.False(hand.Active);
        Stage.Seconds(0.3f);
        Assert.True(hand.Active);
        Stage.Seconds(20);
        Assert.True(hand.Active);
        Stage.Press(new Vector2(0, -700));
        Assert.False(hand.Active);
        // A thumb that holds the tablet plays nothing.
        Stage.Seconds(seconds + 1);
        Assert.True(hand.Active);
    }

    [Theory]
    [InlineData("choice", true)]
    [InlineData("card", false)]
    [InlineData("knife", false)]
    public void The_hand_comes_to_who_draws_away_what_must_be_tapped(string button, bool isInVain)
    {
        var (hint, place) = (Stage.Find<RandomTScaleScript>(), Stage.PlaceOf(Stage.Find(button)));
        OpenGame();
        hint.OnOffPreMotionHand(3, true);
        Stage.Drag(place, place with { Y = -700 });
        Assert.False(hint.preMotionHandObject!.Active);
        Stage.Drag(place, place with { Y = -700 });
        Assert.Equal(isInVain, hint.preMotionHandObject!.Active);
        Stage.Tap(button).Drag(place, place with { Y = -700 });
        Assert.False(hint.preMotionHandObject!.Active);
    }

    [Fact]
    public void The_hand_stays_with_who_taps_a_piece_and_then_its_place()
    {
        var hint = Stage.Find<RandomTScaleScript>();
        OpenGame();
        hint.OnOffPreMotionHand(3, true);
        RandomTScaleScript.ShowHandNow();
        Stage.Seconds(0.7f).Press(new Vector2(0, -700));
        Assert.True(hint.preMotionHandObject!.Active);
        Stage.Release().Seconds(5).Press(new Vector2(0, -700));
        Assert.False(hint.preMotionHandObject.Active);
    }

    [Fact]
    public void Only_what_is_in_sight_swells()
    {
        var (hint, target, dial) = (Stage.Find<RandomTScaleScript>(), Stage.Find("target"), Stage.Find("dial"));
        target.Hide();
        hint.objectsWithTScale = [.. Enumerable.Repeat(target, 9), dial];
        hint.OnOffTweenScale(true);
        Stage.Seconds(hint.countdown + hint.tDuration);
        Assert.True(dial.LocalScale.X > 1.05f);
    }

    [Theory]
    [InlineData("choice", false)]
    [InlineData("target", true)]
    public void Nothing_swells_while_a_finger_holds_something(string pressed, bool swells)
    {
        var (hint, dial) = (Stage.Find<RandomTScaleScript>(), Stage.Find("dial"));
        OpenGame();
        hint.objectsWithTScale = [dial];
        hint.OnOffTweenScale(true);
        Stage.Press(Stage.Find(pressed)).Seconds(hint.countdown + hint.tDuration);
        Assert.Equal(swells, dial.LocalScale.X > 1.05f);
        Stage.Release().Seconds(hint.countdown + hint.tDuration);
        Assert.True(swells || dial.LocalScale.X > 1.05f);
    }

    [Theory]
    [InlineData(false, "ABCABCA")]
    [InlineData(true, "ABCcbaAB")]
    public void Hints_play_in_turn(bool canReverse, string order)
    {
        var hand = Stage.Find<PremotionFeedbackController>();
        var played = "";
        hand.Initialize();
        hand.SetDurationToTriggerFeedback(1);
        hand.SetToAdvancedAnimation(true);
        hand.canReverse = canReverse;
        hand.SetAdvancedAnimationFeedback("ABC".Select(letter => new PremotionFeedbackController.IEnumeratorEvent(() => Hint(letter))));
        hand.ActivateTimer();
        Stage.Until(() => played.Length == order.Length, "all hints");
        Assert.Equal(order, played);

        hand.StopTimer();
        Assert.False(hand.tweenObject.Active || hand.GetReverveStatus());
        played = "";
        hand.StartTimer();
        Stage.Seconds(0.9f);
        Assert.Equal("", played);
        Stage.Seconds(0.3f);
        Assert.Equal("A", played);

        IEnumerator<Wait> Hint(char letter)
        {
            played += hand.GetReverveStatus() ? char.ToLowerInvariant(letter) : letter;
            while (hand.RunCurrentFeedBack())
            {
                yield return 0.5f;
                hand.EndOfFeedback();
            }
        }
    }

    [Fact]
    public void A_drag_hint_ends_on_a_target_that_moves_and_stands_still_with_the_game()
    {
        var (hand, target) = (Stage.Find<PremotionFeedbackController>(), Stage.Find("target"));
        hand.Initialize();
        hand.SetDurationToTriggerFeedback(1);
        var isOver = false;
        hand.SetAnimationFeedback(Drag);
        hand.ActivateTimer();
        Stage.Seconds(1.3f);
        GameClock.Scale = 0;
        Stage.Seconds(5);
        Assert.False(isOver);
        GameClock.Scale = 1;
        target.MoveTo(400, 500, 1);
        Stage.Until(() => isOver, "the drag");
        Assert.Equal(new Vector2(400, 500), new Vector2(MathF.Round(hand.tweenObject.X), MathF.Round(hand.tweenObject.Y)));

        IEnumerator<Wait> Drag()
        {
            hand.SetTweenToTargetObject(new(-300, 0, 0), target, 1);
            yield return Wait.For(hand.PlayTap());
            yield return Wait.For(hand.PlayTweenPos());
            isOver = true;
            yield return Wait.For(hand.PlayRelease());
        }
    }

    [Fact]
    public void The_dial_runs_out_once()
    {
        var timer = Stage.Find<RadialCountdownTimer>();
        var expired = 0;
        timer.onTimerExpired = () => expired++;
        timer.StartTimer();
        Stage.Seconds(1);
        Assert.Equal(0, expired);

        timer.SetUp(10);
        Stage.Seconds(5.1f);
        Assert.Equal<Color>(0xDBC92D, timer.fillerSprite.Color);
        timer.StopTimer();
        Stage.Seconds(20);
        timer.StartTimer();
        Stage.Seconds(3);
        Assert.Equal<Color>(0xDB2D3F, timer.fillerSprite.Color);
        Stage.Seconds(4);
        Assert.Equal((1, 0, RadialCountdownTimer.TimerState.EXPIRED), (expired, timer.fillerSprite.FillAmount, timer.currentTimerState));
        timer.ResetTimer();
        Assert.Equal((1, timer.fillerSpriteOriginalColor), (timer.fillerSprite.FillAmount, timer.fillerSprite.Color));
    }

    [Fact]
    public void A_story_card_can_be_turned_and_is_gone_after_play_now()
    {
        var story = Stage.Find<StoryCardManager>();
        OpenGame();
        story.StartStory(2, "104");
        Stage.Seconds(0.5f);
        Assert.True(Stage.Shows("You are intelligent"));
        Stage.TapQuickly("turn").Seconds(0.6f);
        Assert.True(Stage.Shows("Solve the word problem!") && !Stage.Shows("You are intelligent"));
        Assert.Single(Stage.Game.LogEntries, entry => entry.Text.Contains("Read The story Card", StringComparison.Ordinal));
        Stage.Tap("play").Seconds(0.7f);
        Assert.False(Stage.Shows("Solve"));
    }
}
