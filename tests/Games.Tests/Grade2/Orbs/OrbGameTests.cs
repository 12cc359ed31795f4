using Tolvik.Engine;
using Tolvik.Games.Grade2.Orbs;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Orbs;

public class OrbGameTests
{
    private static readonly object
        Sum = new { color_1 = "Y", number_1 = 7, color_2 = "Y", number_2 = 3, color_3 = "R", number_3 = 2, color_4 = "R", number_4 = 75, color_5 = "O", number_5 = 3, color_6 = "O", number_6 = 48 },
        Chain = new { color_1 = "B", number_1 = 2, color_2 = "R", number_2 = 1, color_3 = "P", number_3 = 3, color_4 = "B", number_4 = 2, color_5 = "R", number_5 = 1, fake_color_1 = "G", fake_number_1 = 17, fake_color_2 = "Y", fake_number_2 = 18 };

    private static SceneObject Go => Finder.First<Tolvik.Game.Framework.GoButton>()!.Object;

    [Theory]
    [InlineData("P110_AL", 1, "Yellow 7,Yellow 3+Red 2,Red 75=Orange 3,Orange 48")]
    [InlineData("P110", 1, "")]
    [InlineData("P110_First", 1, "Y7,Y3,R2,R75,O3,O48")]
    [InlineData("P121_AL", 1, "Blue 2 + Red 1 = Purple 3")]
    [InlineData("P121_AL", 4, "Blue 2 + Red 1 = Purple 3 , Purple 3 - Blue 2 = Red 1")]
    [InlineData("P121_First", 5, "B2,R1,P3,B2,R1")]
    public async Task Each_build_records_the_row_in_its_own_way(string scene, int level, string answer)
    {
        await using var open = await OpenGame.Open(scene, OpenGame.Records(5, scene.StartsWith("P110") ? Sum : Chain), level: level);
        var game = open.Ask<OrbGame>();
        Fill(open.Stage, game, game.Asked.Missing);
        open.Stage.Tap(Go);
        open.Stage.Until(() => game.userAnswerList.Count > 0);
        Assert.Equal((answer, "1"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
    }

    [Fact]
    public async Task Right_orbs_in_each_others_gaps_are_wrong_and_told_with_plus()
    {
        await using var open = await OpenGame.Open("P121_AL", OpenGame.Records(5, Chain), level: 4);
        var game = open.Ask<OrbGame>();
        // Where both missing orbs are alike, the exchange would be right: then another one goes into the first gap.
        var missing = game.Asked.Missing;
        var laid = missing[0] == missing[1] ? [game.Asked.Choices.First(orb => orb != missing[0]), missing[1]] : missing.Reverse().ToArray();
        Fill(open.Stage, game, laid);
        open.Stage.Tap(Go);
        open.Ask<OrbGame>();
        Assert.Equal("0", game.userAnswerList[0].correct);
        Assert.DoesNotContain("-", game.userAnswerList[0].answer);
    }

    [Fact]
    public async Task GO_waits_for_the_last_gap_and_a_filled_gap_keeps_its_orb()
    {
        await using var open = await OpenGame.Open("P110_AL", OpenGame.Records(5, Sum), level: 1);
        var game = open.Ask<OrbGame>();
        IHand hand = open.Stage;
        var (gap, pieces) = (game.line.Gaps[0].Slot!, game.orblist);
        hand.Put(pieces[0], gap).Drag(pieces[1].Object, gap.Object).Seconds(Feel.GlideTime);
        Assert.Equal((pieces[0], null), (gap.Piece, pieces[1].Slot));
        Assert.Equal(pieces[1].Home, pieces[1].Object.LocalPosition);
        Assert.False(game.IsFilled);

        hand.Put(pieces[1], game.line.Gaps[1].Slot!);
        Assert.True(game.IsFilled);
        hand.TakeOut(pieces[0]);
        Assert.False(game.IsFilled);
    }

    [Fact]
    public async Task Only_from_the_second_question_on_are_the_services_wrong_orbs_offered()
    {
        await using var open = await OpenGame.Open("P121_First", OpenGame.Records(5, Chain), level: 1);
        var game = open.Ask<OrbGame>();
        Orb[] fakes = [new("G", "17"), new("Y", "18")];
        Assert.Empty(game.Asked.Choices.Intersect(fakes));

        Fill(open.Stage, game, game.Asked.Missing);
        open.Stage.Tap(Go);
        game = open.Ask<OrbGame>();
        Assert.Equal(2, game.Asked.Choices.Intersect(fakes).Count());
    }

    [Fact]
    public async Task Who_thinks_for_four_minutes_is_offered_a_hint_that_shows_a_whole_row()
    {
        await using var open = await OpenGame.Open("P132_First", level: 2);
        var game = open.Ask<P17_GameManager>();
        var keeper = game.GodManager;
        keeper.Timer = keeper.IntermissionTimer;
        open.Stage.Seconds(0.1f);
        Assert.Equal(P17_GodBehaviorManager.Intermission, keeper.SwitchAnim);
        Assert.False(keeper.HintButton.Active);

        keeper.Timer = keeper.ShowHintCheckpointTimer;
        open.Stage.Seconds(8);
        Assert.True(keeper.HintButton.Active);
        Assert.False(keeper.ChatBox.Active);
        Assert.InRange(keeper.Timer, 0, 3);

        open.Stage.Tap(keeper.HintButton).Seconds(0.5f);
        Assert.True(game.HintCard.Active);
        Assert.Equal((6, 0), (game.HintCard_Img.Count, game.HintCard_Img.Gaps.Count));
        game.CloseHint();
        open.Stage.Seconds(0.5f);
        Assert.False(game.HintCard.Active);
    }

    [Fact]
    public async Task A_poked_keeper_starts_and_goes_on_with_what_he_did()
    {
        await using var open = await OpenGame.Open("P116_First");
        var keeper = open.Ask<P17_GameManager>().GodManager;
        open.Stage.Tap(keeper.Object).Seconds(0.1f);
        Assert.Equal(P17_GodBehaviorManager.Poked, keeper.SwitchAnim);
        open.Stage.Seconds(1.5f);
        Assert.Equal(P17_GodBehaviorManager.Idle, keeper.SwitchAnim);
    }

    private static void Fill(IHand hand, OrbGame game, IReadOnlyList<Orb> orbs)
    {
        foreach (var (gap, orb) in game.line.Gaps.Zip(orbs))
            hand.Put(game.orblist.First(piece => piece.Object.Active && piece.Slot is null && OrbGame.FaceOf(piece).Orb == orb), gap.Slot!);
    }
}
