/*
 * Checks message boxes, panels and a growing text box by tapping and pressing keys as a player
 * would. Most of the rules concern timing: a box that is still arriving or already leaving must
 * not take an answer, and an answer must count once. WindowScene holds the parts that need a
 * prepared scene, while the other boxes are made by their own static methods in Test.Empty. The
 * waits between taps are therefore part of what is checked and can't be shortened freely.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.UiKit;

[Scene("Test.Windows")]
sealed class WindowScene : GameDesign
{
    protected override void Build()
    {
        var notice = Part<PopUpMessageBox>("notice");
        using (Inside(notice))
        {
            notice.panelBase = Group("base");
            // The button lies within panelBase and calls Close itself, so the tap in the notice
            // test goes through the box's own check of whether it may close.
            using (Inside(notice.panelBase))
                notice.okButton = Button("close notice", 0, 600, Look.Go, "OK").Calls(notice.Close);
        }

        var panel = Part<PopUpPanel>("panel");
        // Starts hidden; the open button has to bring it in.
        panel.panelObject = Group("content").Hidden();
        var slide = panel.panelObject.Add<PositionTween>();
        (slide.From, slide.Duration, panel.panelTweener) = (new(-1000, 0, 0), 0.5f, slide);
        Button("open", -250, -600, Look.Go, "OPEN").Calls(panel.ClickToOpenPanel);
        Button("close", 250, -600, Look.Blue, "CLOSE").Calls(panel.ClickToClosePanel);

        var box = Part<DynamicTextBox>("box");
        box.backgroundRef = Card("sheet", 0, 0, 100, 100);
        // The top point lies 30 above the message at 200. Together with the bottomPadding of 25
        // this makes the 55 that the sheet is taller than its text.
        box.backgroundTopPoint = Group("top", 0, 230);
        box.messageRef = Paragraph("message", "", 0, 200, Letters.Body, 100);
        (box.msg, box.fixedWidth, box.heightLimit, box.horizontalPadding, box.bottomPadding) = ("short", 400, 300, 20, 25);
    }
}

public class OtherBoxTests
{
    [Fact]
    public void A_kindergarten_question_is_answered_once()
    {
        using var stage = new PlayStage();
        var root = stage.Open("Test.Empty").Find<InterfaceRoot>().Object;
        var yes = 0;
        var box = MessageBoxForZEza.CreateSmartMessageBoxUniversalWithYesNo(root, "Really?", () => yes++);
        // Creating a box doesn't show it; that takes Show.
        Assert.False(stage.Frames(1).Shows("Really?"));

        box.Show();
        stage.Seconds(0.5f).Tap("Button_Yes").Tap("Button_Yes");
        // The second tap lands while the box is leaving. It still exists then, so it must refuse
        // the answer rather than merely be out of reach.
        Assert.Equal((1, true), (yes, MessageBoxForZEza.HasMessageBox()));
        // The other button is closed to answers as well, since yes has been given.
        stage.Tap("Button_No").Seconds(0.4f);
        Assert.False(box.Exists() || MessageBoxForZEza.HasMessageBox());
    }

    [Fact]
    public void The_back_key_answers_a_kindergarten_box_once_it_stands_still()
    {
        using var stage = new PlayStage();
        var root = stage.Open("Test.Empty").Find<InterfaceRoot>().Object;
        var (no, closed) = (0, 0);
        var box = MessageBoxForZEza.CreateSmartMessageBoxUniversalWithYesNo(root, "Really?", null, () => no++);
        box.onMessageBoxClosed = () => closed++;
        box.Show();
        // Pressed right after Show, while the box is still moving in, so it must not count as a
        // no.
        stage.Key(Key.Escape);
        Assert.Equal(0, no);
        stage.Seconds(0.4f).Key(Key.Escape);
        Assert.Equal(1, no);

        // The box is already closing because of the no. Two more requests to close and another key
        // press must neither call onMessageBoxClosed again nor add a second no.
        MessageBoxForZEza.CloseAllMessageBoxes();
        stage.Frames(2);
        MessageBoxForZEza.CloseAllMessageBoxes();
        stage.Key(Key.Escape).Seconds(0.5f);
        Assert.Equal((1, 1, false), (no, closed, box.Exists()));
    }

    [Fact]
    public void A_quick_second_tap_does_not_answer_again()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Empty");
        var answers = 0;
        var box = GameMessageBoxV2.ShowMessageBoxWithYesAndNo(GameMessageBoxV2.MessageType.OFFLINE, "Title", "Message", _ => answers++, null);
        stage.Seconds(0.4f).Tap("Button_Yes").Tap("Button_Yes");
        // One answer from two taps, with the box still there while it leaves; it is gone about a
        // third of a second later.
        Assert.Equal((1, true), (answers, box.Exists()));
        Assert.False(stage.Seconds(0.33f).Shows("Message") || box.Exists());
    }

    /// <summary>
    /// Type 77 stands for a kind the box doesn't know, and it ends with the megaphone and no error.
    /// </summary>
    [Theory]
    [InlineData(2, "gift")]
    [InlineData(77, "megaphone")]
    public void News_of_an_unknown_kind_keep_the_usual_picture(int type, string picture)
    {
        using var stage = new PlayStage();
        stage.Open("Test.Empty");
        var box = AnnouncementBox.ShowAnnouncementBoxUniversal(type, "News", "Read them");
        // Compares the picture objects themselves, so it relies on one name giving the same
        // picture both times.
        Assert.Same(Resources.Picture(picture), box.Object.Get<AnnouncementBox>().messageTypeIcon.Picture);
    }

    [Fact]
    public void A_notice_can_be_closed_once_it_stands_still()
    {
        using var stage = new PlayStage();
        var notice = stage.Open("Test.Windows").Find<PopUpMessageBox>();
        // The first tap comes after 0.2 s, too early, and must be ignored; the following half
        // second shows that it wasn't merely delayed.
        stage.Seconds(0.2f).Tap("close notice").Seconds(0.5f);
        Assert.True(notice.Object.Active);
        stage.Tap("close notice").Seconds(0.4f);
        Assert.False(notice.Object.Active);
    }

    [Fact]
    public void A_panel_that_is_opened_while_it_leaves_stays()
    {
        using var stage = new PlayStage();
        // Opened again right after close, while the content is sliding out. The full second lets
        // the first closing run out, which must not hide the content afterwards.
        stage.Open("Test.Windows").Tap("open").Seconds(0.6f).Tap("close").Tap("open").Seconds(1);
        Assert.Equal(0, stage.Find("content").X);
        stage.Tap("close").Seconds(0.6f);
        // Named without hiddenToo doesn't find hidden objects, so null here means that the content
        // is hidden.
        Assert.Null(Finder.Named("content"));
    }

    [Fact]
    public void A_text_box_grows_with_its_text_and_then_shrinks_the_letters()
    {
        using var stage = new PlayStage();
        var box = stage.Open("Test.Windows").Frames(3).Find<DynamicTextBox>();
        // The height of a single line, taken from the stage so that the test doesn't depend on the
        // font's measures.
        var line = box.messageRef.Height;
        // The width is the fixed 400 plus a padding of 20 on both sides.
        Assert.Equal((440, line + 55), (box.backgroundRef.Width, box.backgroundRef.Height));
        box.ShowMessage(string.Join(' ', Enumerable.Repeat("words", 60)));
        stage.Frames(2);
        // Sixty words exceed heightLimit, so the text area stops at 300 and the letters get
        // smaller to fit.
        Assert.Equal((300 + 55, true), (box.backgroundRef.Height, box.messageRef.ShownFontSize < Letters.Body.Size));
        box.ShowMessage("short");
        stage.Frames(2);
        // Back to one line's height, which shows that neither the size limit nor the smaller
        // letters stick to the next message.
        Assert.Equal(line + 55, box.backgroundRef.Height);
    }
}
