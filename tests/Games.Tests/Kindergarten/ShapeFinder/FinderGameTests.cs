using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Kindergarten.ShapeFinder;

namespace Tolvik.Games.Tests.ShapeFinder;

public class FinderGameTests
{
    private const string Adaptive = "ShapeFinder_287_Proto", Plain = "P287";

    /// <summary>Everything lies in the living room, where a question begins.</summary>
    private const string ForAdaptive = """
        [{"id":"1","Question_1":"star,behind,couch","Question_2":"heart,next to,window","Question_3":"circle,in front of,couch",
          "AnswerOption_1":"ST,17","AnswerOption_2":"H,12","AnswerOption_3":"C,13",
          "WrongAnswer_1":"ST,14","WrongAnswer_2":"H,18","WrongAnswer_3":"C,20"}]
        """;

    private const string ForPlain = """
        [{"id":"1","question_1":"Star,behind,couch","question_2":"Heart,next to,window","question_3":"Circle,in front of,couch",
          "answer_option_1":"ST, 17","answer_option_2":"H,12","answer_option_3":"C,13",
          "wrong_answer_1":"ST,14","wrong_answer_2":"H,18","wrong_answer_3":"C,20"}]
        """;

    [Fact]
    public async Task The_plain_build_posts_what_is_held_in_the_order_given_and_the_right_things_at_the_wrong_kids_are_wrong()
    {
        await using var open = await OpenGame.Open(Plain, ForPlain, level: 4);
        var game = open.Ask<P60_GameManager_287>();
        IHand hand = open.Stage;
        Assert.Equal("Find the star behind the couch. Drag it to this kid.", game.questionLabelObject.Text);
        hand.Tap(game.questionAreaParent.Find("card/question left")!).Seconds(0.5f).Tap(game.options[0].Object).Seconds(0.3f);
        Assert.Equal((2, null), (game.Asking, game.kids[2].Held));
        hand.Drag(game.options[4].Object, game.kids[1].kidContainer).Tap(game.kids[1].Object).Seconds(0.8f);
        Assert.Same(game.options[4], game.kids[1].Held);
        hand.Tap(game.kids[1].Object).Seconds(0.4f);
        Assert.Equal((2, null, true), (game.Asking, game.kids[1].Held, game.options[4].Object.Active));
        foreach (var (thing, kid) in new[] { (5, 2), (0, 1), (2, 2), (1, 0) })
            hand.Drag(game.options[thing].Object, game.kids[kid].kidContainer).Seconds(0.4f);
        Assert.True(game.options[5].Object.Active);
        hand.Until(() => game.userAnswerList.Count == 1, "the answer");
        Assert.Equal(("ST,17, C,13, H,12, ", "0"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
    }

    [Fact]
    public async Task When_a_kid_holds_his_own_thing_the_tutorials_hand_shows_the_way_to_the_next()
    {
        await using var open = await OpenGame.Open(Plain, ForPlain);
        var game = open.Ask<P60_GameManager_287>(withTutorial: true);
        IHand hand = open.Stage;
        var next = open.Stage.Find("question right");
        hand.Tap(next).Until(() => game.Asking == 1 && game.IsOpen, "the second kid").Drag(game.options[1].Object, game.kids[1].kidContainer);
        hand.Until(() => Finder.First<ShowingHand>() is { IsPressing: true } shown
            && Vector2.Distance(shown.fingertip.MiddleOnStage, next.MiddleOnStage) < 20, "the hand on the arrow");
    }

    [Fact]
    public async Task A_thing_that_brushes_the_neighbour_still_reaches_the_kid_it_is_let_go_over()
    {
        await using var open = await OpenGame.Open(Adaptive, ForAdaptive, level: 4);
        var game = open.Ask<GameManager_P287_TutorialPrototype>();
        IHand hand = open.Stage;
        var hands = game.kids[1].kidContainer.MiddleOnStage;
        hand.Press(game.options[1].Object).MoveTo(hands).MoveTo(hands + new Vector2(170, 0)).Seconds(0.1f).MoveTo(hands).Release().Seconds(1);
        Assert.Equal((game.options[1], 0), (game.kids[1].Held, game.Asking));
    }

    [Theory]
    [InlineData(430, 200, 0, 0.2f, 900)]
    [InlineData(430, -200, 100, 0.2f, -900)]
    [InlineData(430, 200, 0, 0.6f, 0)]
    [InlineData(430, 45, 0, 0.2f, 0)]
    [InlineData(430, 100, -200, 0.2f, 0)]
    [InlineData(-750, 200, 0, 0.2f, 900)]
    [InlineData(-750, 200, 0, 0.6f, 0)]
    public async Task Only_a_quick_stroke_sideways_over_wall_or_kids_changes_the_room(float from, float x, float y, float seconds, float shift)
    {
        await using var open = await OpenGame.Open(Plain, ForPlain, level: 4);
        var game = open.Ask<P60_GameManager_287>();
        IHand hand = open.Stage;
        var start = new Vector2(0, from);
        for (var stroke = 0; stroke < 2; stroke++)
            hand.Seconds(0.1f).Drag(start, start + new Vector2(x, y), seconds).Seconds(0.4f);
        Assert.Equal((shift, true), (game.house.Shift, game.IsOpen));
    }

    [Fact]
    public async Task An_arrow_leads_to_the_next_whole_room_and_the_last_room_has_none()
    {
        await using var open = await OpenGame.Open(Adaptive, ForAdaptive, level: 4);
        var game = open.Ask<GameManager_P287_TutorialPrototype>();
        IHand hand = open.Stage;
        hand.Drag(new Vector2(0, 430), new Vector2(200, 430));
        Assert.InRange(game.house.Shift, 100, 300);
        open.Stage.TapQuickly(open.Stage.PlaceOf(game.roomRightButtonObject)).Seconds(1);
        Assert.Equal(0, game.house.Shift);
        hand.Tap(game.roomRightButtonObject).Seconds(1);
        Assert.Equal((-900, false), (game.house.Shift, game.roomRightButtonObject.Active));
    }

    [Fact]
    public async Task Taps_serve_the_kids_in_turn_a_kid_gives_back_until_all_hold_and_each_verdict_is_posted()
    {
        await using var open = await OpenGame.Open(Adaptive, ForAdaptive, level: 4);
        var game = open.Ask<GameManager_P287_TutorialPrototype>();
        IHand hand = open.Stage;
        void Tap(params SceneObject[] things) => Array.ForEach(things, thing => hand.Seconds(0.1f).Tap(thing).Seconds(1.2f));
        int[] Held() => [.. game.kids.Select(kid => Array.IndexOf(game.options, kid.Held))];
        var things = Array.ConvertAll(game.options, option => option.Object);

        Assert.Equal("behind the couch.", game.device.tail.Text);
        Tap(game.device.tabs[1], things[1]);
        Assert.Equal(0, game.Asking);
        Tap(things[3], game.kids[0].kidContainer);
        Assert.Equal([-1, 1, -1], Held());
        Tap(things[3], things[5], game.kids[0].kidContainer);
        Assert.Equal([3, 1, 5], Held());
        Tap(things[2]);
        Assert.Equal([3, 1, 2], Held());
        Assert.True(things[5].Active);
        Assert.False(open.HandPressesGo());
        Tap(game.device.device_Buttons.Find("reset")!);
        Assert.Equal((0, true), (game.Asking, things.All(thing => thing.Active)));

        Tap(things[0], things[4], things[2], game.device.device_Buttons.Find("submit")!);
        hand.Until(() => game.proofs[2].Object.Active, "the verdicts");
        Assert.Equal(["behind", "above", "in front of"], game.proofs.Select(proof => proof.word.Text));
        Assert.Equal([false, true, false], game.proofs.Select(proof => proof.mark.Object.Active));
        Assert.Equal([false, true, false], game.missed.Select(own => own.Object.Active));
        Assert.Equal("next to", game.missed[1].word.Text);
        new Playthrough(hand).ReachQuestion();
        Assert.Equal(("Correct, Wrong, Correct", "0"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
    }

    [Theory]
    [InlineData(Plain, ForPlain, 0, 430)]
    [InlineData(Adaptive, ForAdaptive, 0, 430)]
    [InlineData(Adaptive, ForAdaptive, 0, -750)]
    public async Task Who_taps_the_bare_wall_or_a_kid_who_holds_nothing_sees_the_hand(string scene, string questions, float x, float y)
    {
        await using var open = await OpenGame.Open(scene, questions, level: 4);
        open.Ask<FinderGame>();
        open.Stage.Seconds(1).Tap(new Vector2(x, y)).Seconds(0.5f);
        Assert.True(Finder.First<ShowingHand>() is { IsInSight: true });
    }

    [Fact]
    public async Task A_house_that_is_left_alone_swings_and_stays_where_a_finger_catches_it()
    {
        await using var open = await OpenGame.Open(Adaptive, ForAdaptive, level: 4);
        var game = open.Ask<GameManager_P287_TutorialPrototype>();
        IHand hand = open.Stage;
        hand.Seconds(9);
        Assert.Equal(0, game.house.Shift);
        hand.Seconds(2.5f).Tap(new Vector2(-450, 430));
        var caught = game.house.Shift;
        hand.Seconds(3);
        Assert.InRange(caught, 300, 450);
        Assert.Equal(caught, game.house.Shift);
    }

    [Fact]
    public async Task Who_asks_for_help_during_the_greeting_hears_her_first_task_after_it()
    {
        await using var open = await OpenGame.Open(Adaptive, ForAdaptive, level: 4);
        open.Ask<GameManager_P287_TutorialPrototype>();
        var stage = open.Stage;
        stage.Until(() => stage.Find<WishVoice>().IsIntro, "the greeting").Seconds(1).Tap("instruction").Seconds(1).Tap("close").Seconds(15);
        Assert.EndsWith("Couch", stage.Game.Heard[^1]);
    }

    [Fact]
    public async Task Another_kids_button_breaks_off_the_greeting_and_his_wish_follows()
    {
        await using var open = await OpenGame.Open(Adaptive, ForAdaptive, level: 4);
        var (game, stage) = (open.Ask<GameManager_P287_TutorialPrototype>(), open.Stage);
        var lines = game.voice.gameVoiceOverHandler.Object.Get<AudioSource>();
        stage.Until(() => game.voice.IsIntro, "the greeting").Until(() => lines.IsSounding).Seconds(0.3f).Tap(game.device.tabs[1]).Seconds(0.3f);
        Assert.False(lines.IsSounding);
        stage.Seconds(10);
        Assert.EndsWith("Window", stage.Game.Heard[^1]);
    }

    [Theory]
    [InlineData("star", "FindThe___ Star")]
    [InlineData("circle,in front of,toy truck", "FindThe___Object___The___ Circle Object InFront The ToyTruck")]
    [InlineData("heart,next to,piano", "FindThe___Object___The___ Heart Object NextTo The")]
    public void A_wish_is_spoken_word_by_word(string wish, string clips) =>
        Assert.Equal(clips, string.Join(' ', WishVoice.ClipsOf(Wish.Read(wish))));
}
