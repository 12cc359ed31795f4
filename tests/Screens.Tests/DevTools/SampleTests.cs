using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.DevTools;

public sealed class SampleTests : IDisposable
{
    private const float UntilAnswered = 2.3f;

    private readonly PlayStage stage = new(settings: new Dictionary<string, string> { ["development"] = "true" });

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_card_takes_one_answer_whether_it_is_swiped_or_carried()
    {
        stage.Open("Tool.SwipeCards").Seconds(UntilAnswered);
        var way = Way();
        Swipe(way);
        stage.Until(() => stage.Shows("Awesome"));
        Assert.True(Vector2.Dot(Card(), way) > 400, "It flies off where it was sent");

        stage.Seconds(2 + UntilAnswered);
        Swipe(-Way());
        stage.Until(() => stage.Shows("That's not right"));

        stage.Seconds(2 + UntilAnswered);
        // Too slow for a swipe, and to no sign.
        stage.Press(Card()).MoveTo(Card() + new Vector2(55, 0), 0.7f).Release().Seconds(0.5f);
        Assert.Equal(default, stage.Find("card").LocalPosition);
        stage.Drag(stage.Find("card"), stage.Find("manager/" + Word()), 0.7f).Until(() => stage.Shows("Awesome"));
        Assert.Equal(2, stage.Game.LogEntries.Count(static line => line.Text.StartsWith("swipe ", StringComparison.Ordinal)));
        Assert.Empty(stage.Errors);

        string Word() => stage.Find("question").Get<Label>().Text;

        Vector2 Way() => Word() switch { "Left" => -Vector2.UnitX, "Right" => Vector2.UnitX, "Up" => Vector2.UnitY, _ => -Vector2.UnitY };

        Vector2 Card() => stage.PlaceOf(stage.Find("card"));

        void Swipe(Vector2 way) => stage.Drag(Card(), Card() + way * 60);
    }

    [Fact]
    public void A_press_beside_the_pieces_sends_the_hand_away_until_it_ends()
    {
        stage.Open("Tool.Hand").Seconds(0.5f);
        var hand = stage.Find<PremotionFeedbackController>();
        stage.Until(IsSeen).Press(stage.Find("apple")).Seconds(0.5f);
        Assert.True(IsSeen());
        stage.Release().Press(new Vector2(0, 100)).Seconds(3);
        Assert.False(IsSeen());
        stage.Release().Seconds(0.8f);
        Assert.False(IsSeen());
        stage.Until(IsSeen, "the hand, a second after the press");

        bool IsSeen() => hand.widget!.CanBeSeen;
    }

    [Fact]
    public void The_result_page_begins_anew_in_the_middle_of_its_run()
    {
        stage.Open("Tool.Result").Seconds(5);
        Assert.InRange(Filling("skill bar"), 0.3f, 0.7f);
        stage.Tap("Again").Seconds(1);
        Assert.Equal(0, Filling("skill bar"));
        stage.Seconds(6);
        Assert.Equal((0.6f, "75%", 4), (Filling("star bar"), stage.Find("percentage").Get<Label>().Text, Finder.AllNamed("lit").Count()));
        Assert.True(stage.Find("treasure").Active);

        float Filling(string bar) => stage.Find(bar + "/filling").Get<Sprite>().FillAmount;
    }

    [Fact]
    public void A_box_that_does_not_close_lets_another_one_open_over_it()
    {
        stage.Open("Tool.MessageBox").Seconds(0.3f).Tap("closes");
        for (var boxes = 1; boxes <= 2; boxes++)
        {
            stage.Tap("open").Seconds(0.5f);
            Assert.Equal(boxes, GameMessageBox.gameMessageBoxList.Count);
            stage.Tap(GameMessageBox.gameMessageBoxList[^1].buttonList[0].Object).Seconds(0.5f);
        }
        stage.Tap("Close the last").Tap("Close the last").Seconds(0.5f);
        Assert.Empty(GameMessageBox.gameMessageBoxList);
    }
}
