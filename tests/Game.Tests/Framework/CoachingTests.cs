using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.Tests.Adaptive;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Framework;

/// <summary>Three pieces, two slots, and a GO that is ready once a piece was tapped.</summary>
[Planet("9901", GameBuild.Plain, typeof(SumGame), scene: "Test.Coaching")]
sealed class CoachingScene : MiniGameScene<SumGame>
{
    protected override void Build(SumGame game)
    {
        var isChosen = false;
        game.questionLabel = Text("sum", "", 0, 500, Letters.Number);
        game.choices = [.. Enumerable.Range(0, 3).Select(i =>
            Button($"piece {i}", (i - 1) * 260, -460, Look.Tile(i), " ", 210, 210).Calls(() => Pick(i)).Caption!.Get<Label>())];
        Sprite("slot 0", Look.Slot(210, 210), -200, 200);
        Sprite("slot 1", Look.Slot(210, 210), 200, 200);
        var go = Go(() => game.Choose(0), () => isChosen);
        game.idleHint = IdleHint(() => Gesture.Choose(game.choices.Select(choice => choice.Object.Parent!)).Until(go));

        void Pick(int piece)
        {
            isChosen = true;
            game.Pick(piece);
        }
    }
}

/// <summary>One of three pieces is chosen from the start, and an arrow changes it.</summary>
[Planet("9901", GameBuild.Plain, typeof(SumGame), scene: "Test.Standing")]
sealed class StandingScene : MiniGameScene<SumGame>
{
    protected override void Build(SumGame game)
    {
        game.questionLabel = Text("sum", "", 0, 500, Letters.Number);
        game.choices = [.. Enumerable.Range(0, 3).Select(i => Text($"choice {i}", "", 0, 300 - i * 100, Letters.Number))];
        var (piece, arrow) = (Button("piece 0", -260, -460, Look.Blue, " ", 210, 210), Button("piece 1", 0, -460, Look.Blue, " ", 210, 210));
        Button("piece 2", 260, -460, Look.Blue, " ", 210, 210);
        var go = Go(() => game.Choose(0), choice: [piece.Object, arrow.Object]);
        game.idleHint = IdleHint(() => Gesture.Tap(arrow.Object).Until(go));
    }
}

[Planet("9902", GameBuild.Adaptive, typeof(AddingGame), scene: "Test.Instruction")]
sealed class InstructionScene : AddingScene
{
    protected override void Build(AddingGame game)
    {
        base.Build(game);
        Instruction("Drag", DragExample("1 + ? = 3", "2", "2", "4"));
        Instruction("Larger", DragExample("3 + ? = 9", "6", "6", "5"), fromLevel: 3);
        Hint("Count on", TapExample("? + 1 = 5", "4", "6", "4"));
    }
}

public sealed class CoachingTests : IDisposable
{
    private readonly GameFrame frame = new();

    private PlayStage Stage => frame.Stage;

    public void Dispose() => frame.Dispose();

    private ShowingHand Waiting(bool inTutorial = false)
    {
        frame.Open("Test.Coaching").Stage.Tap(inTutorial ? "yes" : "no").Seconds(0.5f);
        return Stage.Until(() => Finder.First<ShowingHand>() is not null, "the hand").Find<ShowingHand>();
    }

    private string? Under(ShowingHand hand) => new[] { "piece 0", "piece 1", "piece 2", "slot 0", "slot 1", "submit" }
        .FirstOrDefault(name => Vector2.Distance(Stage.PlaceOf(hand.fingertip), Stage.PlaceOf(Stage.Find(name))) < 100);

    /// <summary>What the hand passes, presses and lets go over, and how long it presses at most.</summary>
    private (string Passed, string Pressed, string LetGo, float Held) Watch(ShowingHand hand)
    {
        SortedSet<string> passed = [], pressed = [], letGo = [];
        var (frames, most) = (0, 0);
        for (var i = 0; i < 60 * 15; i++)
        {
            Stage.Frames(1);
            if (hand.IsInSight && Under(hand) is { } name)
            {
                passed.Add(name);
                if (hand.IsPressing != frames > 0)
                    (hand.IsPressing ? pressed : letGo).Add(name);
            }
            most = Math.Max(most, frames = hand.IsPressing ? frames + 1 : 0);
        }
        return (string.Join(", ", passed), string.Join(", ", pressed), string.Join(", ", letGo), most / 60f);
    }

    [Fact]
    public void The_idle_hand_passes_over_the_choices_and_shows_GO_only_once_there_is_an_answer()
    {
        var hand = Waiting();
        Assert.Equal(("piece 0, piece 1, piece 2", "", "", 0), Watch(hand));
        Stage.Tap("piece 1").Until(() => hand.IsInSight, "the hand");
        Assert.True(Watch(hand) is ("submit", "submit", "submit", _));
        Assert.True(frame.Game.IsOpen);
    }

    [Fact]
    public void Where_an_answer_may_be_half_done_the_hand_presses_neither_the_pieces_nor_GO()
    {
        var (hand, go) = (Waiting(), Stage.Find<GoButton>());
        hand.next = () => Gesture.Tap(Stage.Find("piece 0")).Then(Gesture.Drag(Stage.Find("piece 2"), Stage.Find("slot 1"))).Or(go);
        Stage.Tap("piece 1").Until(() => hand.IsInSight, "the hand");
        var seen = Watch(hand);
        Assert.Equal(("", 0), (seen.Pressed, seen.Held));
        Assert.All(["piece 0", "piece 2", "slot 1", "submit"], name => Assert.Contains(name, seen.Passed));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void In_a_tutorial_the_hand_taps_GO_once_the_answer_is_right_and_not_before(bool mayBeHalfDone)
    {
        var (hand, go) = (Waiting(inTutorial: true), Stage.Find<GoButton>());
        var choosing = Gesture.Choose(frame.Game.choices.Select(choice => choice.Object.Parent!));
        hand.next = () => mayBeHalfDone ? choosing.Or(go) : choosing.Until(go);
        Stage.Tap("piece 1").Until(() => hand.IsInSight, "the hand");
        Assert.Equal("", Watch(hand).Pressed);
        Stage.Tap("piece 0").Until(() => hand.IsInSight, "the hand");
        Assert.Equal("submit", Watch(hand).Pressed);
    }

    [Fact]
    public void A_ghost_is_taken_beside_the_pieces_that_lie_on_its_way()
    {
        var hand = Waiting();
        hand.next = () => Gesture.Drag([Stage.Find("piece 1"), Stage.Find("piece 2")], [Stage.Find("piece 0")]);
        Stage.Tap(new Vector2(0, 700)).Until(() => hand.ghost.Object.ActiveInHierarchy, "the ghost").Until(() => !hand.IsInSight);
        var seen = Watch(hand);
        Assert.Equal(("", "piece 0"), (seen.Pressed, seen.LetGo));
    }

    [Theory]
    [InlineData("piece 1", true)]
    [InlineData("sum", false)]
    public void Who_has_touched_one_of_the_pieces_sees_at_once_how_it_is_carried(string touched, bool atOnce)
    {
        var hand = Waiting();
        hand.next = () => Gesture.Drag([Stage.Find("piece 1"), Stage.Find("piece 2")], [Stage.Find("slot 0")]);
        Stage.Tap(touched).Until(() => hand.IsInSight, "the hand").Seconds(1);
        Assert.Equal(atOnce, hand.ghost.Object.ActiveInHierarchy);
    }

    [Fact]
    public void An_example_pulls_and_turns_the_thing_itself_and_then_puts_it_back()
    {
        var (hand, piece) = (Waiting(), Stage.Find("piece 1"));
        hand.isExample = true;
        hand.next = () => Gesture.Turn(piece, 80).Then(Gesture.Slide(piece, 200, 100));
        Stage.Until(() => !hand.IsInSight).Until(() => MathF.Abs(piece.Angle - 180) < 10, "half a turn").Until(() => !hand.IsInSight);
        Assert.InRange(Vector2.Distance(new(200, -360), Stage.PlaceOf(piece)), 0, 1);
        Stage.Until(() => piece.X == 0, "the example to begin again");
        Assert.Equal((-460, 0), (piece.Y, piece.Angle));
    }

    [Theory]
    [InlineData(1, 1, "piece 0", "slot 0")]
    [InlineData(1, 2, "piece 0", "")]
    [InlineData(3, 1, "", "slot 0")]
    [InlineData(3, 2, "", "")]
    public void A_drag_carries_a_ghost_and_picks_none_of_several(int pieces, int slots, string pressed, string letGo)
    {
        var hand = Waiting();
        IEnumerable<SceneObject> First(int count, string name) => [.. Enumerable.Range(0, count).Select(i => Stage.Find($"{name} {i}"))];
        var gesture = Gesture.Drag(First(pieces, "piece"), First(slots, "slot"));
        hand.next = () => gesture;
        Stage.Tap(new Vector2(0, 700)).Until(() => hand.ghost.Object.ActiveInHierarchy, "the ghost").Until(() => !hand.IsInSight);
        var seen = Watch(hand);
        Assert.Equal((pressed, letGo), (seen.Pressed, seen.LetGo));
        Assert.Equal(new Vector2(-260, -460), Vector2.Round(Stage.PlaceOf(Stage.Find("piece 0"))));
    }

    [Theory]
    [InlineData(false, "piece 1, piece 2", "piece 2")]
    [InlineData(true, "piece 0, piece 1, piece 2", "piece 1")]
    public void A_slide_lets_go_where_it_leads_and_a_sway_where_it_began(bool sways, string passed, string letGo)
    {
        var (hand, middle) = (Waiting(), Stage.Find("piece 1"));
        hand.next = () => sways ? Gesture.Sway(middle, 260, 0) : Gesture.Slide(middle, 260, 0);
        Stage.Until(() => hand.IsPressing).Until(() => !hand.IsInSight);
        var seen = Watch(hand);
        Assert.Equal((passed, "piece 1", letGo), (seen.Passed, seen.Pressed, seen.LetGo));
    }

    [Fact]
    public void The_hand_holds_and_stands_still_in_a_pause()
    {
        var hand = Waiting();
        hand.next = () => Gesture.Hold(Stage.Find("piece 2"), 2);
        Assert.InRange(Watch(hand).Held, 2, 2.3f);
        Stage.Until(() => hand.IsPressing).Key(Key.Escape).Seconds(5);
        Assert.True(GameClock.Scale == 0 && hand.IsPressing);
    }

    [Fact]
    public void GO_is_quiet_without_an_answer_pulses_with_one_and_is_grey_and_deaf_afterwards()
    {
        frame.Open("Test.Coaching").Play();
        var go = Stage.Find("submit");
        (Picture? Face, bool Pulses) Looks()
        {
            var sizes = Enumerable.Range(0, 30).Select(_ => Stage.Frames(1).Find("submit").ToWorld(Vector3.UnitX)).Distinct().Count();
            return (go.Get<Sprite>().Picture, sizes > 1);
        }
        var quiet = Looks();
        Stage.Tap("piece 0");
        var ready = Looks();
        Stage.Tap(go).Frames(3);
        var closed = Looks();
        Assert.Equal((false, true, false), (quiet.Pulses, ready.Pulses, closed.Pulses));
        Assert.Distinct([quiet.Face, ready.Face, closed.Face]);
        Assert.False(frame.Game.IsOpen || go.Get<Button>().Enabled);
    }

    /// <summary>Tapped as a child does, who doesn't know that it asks back.</summary>
    [Fact]
    public void Quick_taps_on_GO_without_an_answer_cost_nothing_and_a_calm_one_counts()
    {
        frame.Open("Test.Coaching").Play();
        var go = Stage.PlaceOf(Stage.Find("submit"));
        for (var tap = 0; tap < 5; tap++)
            Stage.Tap(go).Seconds(0.3f);
        Assert.True(frame.Game.IsOpen);
        Assert.StartsWith("piece", Under(Stage.Find<ShowingHand>()));
        Stage.Seconds(0.7f).Tap(go);
        Assert.False(frame.Game.IsOpen);
    }

    [Fact]
    public void Who_goes_on_with_her_answer_after_a_refused_GO_is_asked_back_anew()
    {
        frame.Open("Test.Standing").Play();
        var go = Stage.PlaceOf(Stage.Find("submit"));
        Stage.Tap(go).Seconds(2).Tap("piece 2").Seconds(2).Tap(go);
        Assert.True(frame.Game.IsOpen);
        Stage.Seconds(2).Tap(go);
        Assert.False(frame.Game.IsOpen);
    }

    [Fact]
    public void A_choice_that_stands_there_is_an_answer_once_it_was_touched_in_this_question()
    {
        frame.Open("Test.Standing").Play();
        var go = Stage.Find<GoButton>();
        foreach (var (touched, state) in new[] { ("piece 2", GoState.Quiet), ("piece 0", GoState.Ready) })
        {
            Stage.Tap(touched);
            Assert.Equal(state, go.State);
        }
        Stage.Tap(go.Object).Until(() => frame.Game.IsOpen, "the second question");
        Assert.Equal(GoState.Quiet, go.State);

        Stage.Tap(Stage.PlaceOf(go.Object)).Until(() => Finder.First<ShowingHand>() is { IsPressing: true }, "the hand");
        Assert.Equal("piece 0", Under(Stage.Find<ShowingHand>()));
        Stage.Tap("piece 1");
        Assert.Equal(GoState.Ready, go.State);
    }

    [Fact]
    public void An_example_moves_its_piece_ticks_it_and_puts_all_back_and_a_hint_has_its_own()
    {
        using var adaptive = new AdaptiveFrame();
        var stage = adaptive.Stage.Open("Test.Instruction");
        stage.Until(() => stage.Shows("Drag"), "the instruction").Seconds(0.5f);
        var (piece, gap) = (Finder.All<Sprite>().First(sprite => sprite.Name == "example tile").Object, stage.Find("gap"));
        var home = stage.PlaceOf(piece);
        Assert.Null(Finder.Named("tick"));
        stage.Until(() => Finder.Named("tick") is not null, "the tick");
        Assert.True(Vector2.Distance(stage.PlaceOf(piece), stage.PlaceOf(gap)) < 1);
        stage.Until(() => Finder.Named("tick") is null, "the example to begin again");
        Assert.Equal(home, stage.PlaceOf(piece));

        adaptive.UntilAsked();
        adaptive.Answer("w");
        adaptive.UntilAsked().Stage.Tap(adaptive.Engine.guiController.hintButtonTwo).Until(() => stage.Shows("Count on"), "the hint");
    }

    [Fact]
    public void What_is_new_at_a_level_is_explained_once_to_who_reaches_it_and_whenever_she_asks()
    {
        using var adaptive = new AdaptiveFrame();
        var stage = adaptive.Stage.Open("Test.Instruction");
        var explained = 0;
        adaptive.Engine.onInstructionAnimationStarted = () => explained++;
        adaptive.Answer("rrrr").UntilAsked();
        Assert.Equal(1, explained);
        adaptive.Answer("r");
        stage.Until(() => stage.Shows("Larger"), "what is new at level 3").Seconds(3);
        Assert.True(stage.Shows("Larger"));
        // Down again, and up once more.
        adaptive.Answer("wrrr").UntilAsked();
        Assert.Equal((3, 2), (adaptive.Engine.currentDifficultyLevel, explained));
        stage.Tap("instruction").Until(() => stage.Shows("Larger"), "the same again");
    }

    [Fact]
    public void A_card_that_is_closed_shrinks_with_its_page_on_it_and_comes_back_whole()
    {
        using var adaptive = new AdaptiveFrame();
        var stage = adaptive.Stage.Open("Test.Instruction");
        stage.Until(() => stage.Shows("Drag"), "the instruction").Seconds(0.5f);
        var gap = stage.Find("gap");
        float Size() => Vector3.Distance(gap.ToWorld(Vector3.UnitX), gap.ToWorld(Vector3.Zero));
        var whole = Size();
        stage.Tap("close").Seconds(0.25f);
        Assert.True(gap.ActiveInHierarchy);
        Assert.InRange(Size() / whole, 0.01f, 0.9f);
        adaptive.UntilAsked().Stage.Tap("instruction").Seconds(0.5f);
        Assert.Equal((true, whole), (gap.ActiveInHierarchy, Size()));
    }

    [Theory]
    [InlineData("r")]
    [InlineData("w")]
    public void What_the_friend_says_to_an_answer_is_spoken_and_keeps_to_the_lower_third(string answer)
    {
        using var adaptive = new AdaptiveFrame();
        var (stage, feedback) = (adaptive.Open().Answer(answer).Stage.Seconds(0.6f), adaptive.Engine.feedbackController!);
        var shown = feedback.Object.AllInChildren<Sprite>().ToList();
        Assert.NotEmpty(shown);
        Assert.All(shown, sprite => Assert.True(sprite.Object.MiddleOnStage.Y + sprite.Height / 2 < -320, sprite.Name));
        Assert.EndsWith(Narrator.ClipOf(feedback.Object.FindInChildren<Label>()!.Text), stage.Game.Heard.Last(name => name.Contains("VoiceOver")));
    }
}
