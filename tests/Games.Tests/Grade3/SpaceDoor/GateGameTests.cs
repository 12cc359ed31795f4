using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Grade3.SpaceDoor;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.SpaceDoor;

public class GateGameTests
{
    private static readonly string Factor = OpenGame.Records(7, new { question = "3x?=12", answer = 4 });
    private static readonly string Facts = OpenGame.Records(7, new { question = "12÷3=?,?x3=12", answer = 4 });

    public static TheoryData<string> Scenes => ["P226_AL", "P226", "P223_AL", "P223"];

    private static Task<OpenGame> Open(string scene) => OpenGame.Open(scene, scene.StartsWith("P226") ? Factor : Facts);

    private static GateTablet Tablet(GateGame game, bool isRight) => game.tablets.First(tablet => tablet.label.Text == "4" == isRight);

    private static (string? Answer, string? Correct) LastRecord(OpenGame open, GateGame game)
    {
        open.Ask<GateGame>();
        return (game.userAnswerList[^1].answer, game.userAnswerList[^1].correct);
    }

    [Theory]
    [MemberData(nameof(Scenes))]
    public async Task The_last_tapped_number_is_judged_even_if_another_one_was_still_being_entered(string scene)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<GateGame>());
        stage.Tap(Tablet(game, isRight: false).Object).Tap(Tablet(game, isRight: true).Object).Until(() => game.IsOpen);
        Assert.Equal(("4", "4"), (game.Chosen, game.a_Label.Text));
        Assert.Same(Tablet(game, isRight: true), Assert.Single(game.tablets, tablet => tablet.ring.Active));
        if (game is GameManager_P223 facts)
            Assert.Equal([Sums.Write("?", "4"), Sums.Write("?", "4")], [facts.tablet_Parent1[4].Text, facts.tablet_Parent2[0].Text]);
        else
            Assert.Equal(Sums.Write("3x?=12", "4"), ((GameManager_P226)game).q_Label.Text);
        Assert.Equal(("4", "1"), LastRecord(open, stage.Tap(game.button_Submit.Object).Find<GateGame>()));
    }

    [Theory]
    [MemberData(nameof(Scenes))]
    public async Task GO_is_heard_while_the_number_is_still_being_entered(string scene)
    {
        await using var open = await Open(scene);
        var game = open.Ask<GateGame>();
        open.Stage.Tap(Tablet(game, isRight: true).Object).Seconds(0.2f).Tap(open.Stage.PlaceOf(game.button_Submit.Object));
        Assert.Equal(("4", "1"), LastRecord(open, game));
    }

    [Theory]
    [InlineData("P226", "")]
    [InlineData("P223", "?")]
    public async Task A_number_from_the_question_before_is_no_answer(string scene, string nothing)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<GateGame>());
        stage.Tap(Tablet(game, isRight: true).Object).Until(() => game.IsOpen).Tap(game.button_Submit.Object);
        Assert.Equal(("4", "1"), LastRecord(open, game));
        stage.Tap(game.button_Submit.Object);
        Assert.Equal((nothing, "0"), LastRecord(open, game));
    }

    [Theory]
    [InlineData("P226_AL", false)]
    [InlineData("P226", false)]
    [InlineData("P226", true)]
    public async Task The_open_door_refutes_a_wrong_number_and_still_asks_where_none_was_chosen(string scene, bool isChosen)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<GameManager_P226>());
        if (isChosen)
            stage.Tap(Tablet(game, isRight: false).Object).Until(() => game.IsOpen);
        stage.Tap(game.button_Submit.Object).Until(() => game.gate.IsIn(GateGame.OpenWrong), "the door to open");
        Assert.Equal(isChosen ? Sums.Write("3x?!=12", game.Chosen) : Sums.Write("3x?=12"), game.q_Label.Text);
    }

    [Theory]
    [MemberData(nameof(Scenes))]
    public async Task The_hero_shows_no_joy_before_the_door_opens(string scene)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<GateGame>());
        stage.Tap(Tablet(game, isRight: true).Object).Until(() => game.IsOpen).Tap(game.button_Submit.Object);
        var (hero, before) = (game.mainChar.figure, new HashSet<Picture?>());
        stage.Until(
            () =>
            {
                before.Add(Face());
                return !game.gate.IsIn(GateGame.Closed);
            },
            "the door to open");
        stage.Until(() => hero.IsIn(Hero.Glad), "the hero to cheer").Seconds(0.1f);
        Assert.DoesNotContain(Face(), before);

        Picture? Face() => hero.Object.Need<Sprite>().Picture;
    }

    [Fact]
    public async Task In_a_game_of_speed_ten_seconds_without_a_number_are_a_wrong_answer()
    {
        await using var open = await OpenGame.Open("P223", Facts);
        var stage = open.Stage;
        stage.Find<GameManager_P223>().gameTypeID = GameSetting.GameTypeID.SPEED;
        var game = open.Ask<GameManager_P223>();
        stage.Seconds(9.5f);
        Assert.True(game.IsOpen);
        stage.Seconds(1);
        Assert.False(game.IsOpen);
        Assert.Equal(("?", "0"), LastRecord(open, game));
    }

    [Theory]
    [InlineData("P226")]
    [InlineData("P223")]
    public async Task The_tutorial_asks_again_until_it_is_right_and_records_nothing(string scene)
    {
        await using var open = await Open(scene);
        var (stage, game) = (open.Stage, open.Ask<GateGame>(withTutorial: true));
        void Answer(bool rightly) =>
            stage.Tap(game.tablets.First(tablet => tablet.label.Text == "2" == rightly).Object).Until(() => game.IsOpen);
        Answer(rightly: false);
        Assert.True(stage.Shows("Now press GO!"));
        // No hand points at tablets that aren't back yet.
        stage.Tap(game.button_Submit.Object).Until(() => game.IsOpen || Finder.All<ShowingHand>().Any(hand => hand.IsInSight));
        Assert.True(game.IsOpen && stage.Shows("Not quite. Try once more!"));
        Answer(rightly: true);
        // Nor does the first step come back when the words about the mistake have been read.
        Assert.True(stage.Seconds(6).Shows("Now press GO!"));
        Assert.Equal(GoState.Ready, game.button_Submit.State);
        stage.Tap(game.button_Submit.Object).Until(() => game.IsOpen);
        Assert.Equal((false, 0, 4), (game.IsTutorial, game.userAnswerList.Count, game.Asked.Answer));
    }
}
