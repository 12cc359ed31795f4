/*
 * Tests the notice board and the class terminal in the hub's Noticeboard room, from the tap that
 * opens them to the return. AtTheBoard brings a started device there; Watch, called before the
 * steps of interest, records each web request in a list and may answer it in place of the service.
 * Events picks the tracking entries out of that list. Dismiss closes a message, and
 * AssertAtTerminal checks that the hub is free again. That check ends by opening the terminal once
 * more, so steps after it begin inside the classroom.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Hub;
using Tolvik.Screens.Tests.Menus;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Hub;

/// <summary>The notice board and the class terminal.</summary>
public class TerminalTests
{
    /// <summary>
    /// Join is the end of the address, used both to set faults and to find the requests. Success
    /// serves as a prepared answer and also as the mark by which a test knows that confetti is due.
    /// </summary>
    private const string Join = "link-my-profile", Success = """{"status":"success"}""";

    /// <summary>
    /// The language code and the picture folder differ for Chinese: "zh-CN" reads from "cn",
    /// whereas "en-us" is used as it stands.
    /// </summary>
    [Theory]
    [InlineData("en-us", "en-us"), InlineData("zh-CN", "cn")]
    public async Task The_shipped_notice_leaves_its_wall_is_read_whole_and_returns(string language, string folder)
    {
        await using var device = await OpenMenu.Start();
        var sent = Watch(device);
        GameUtilTolv.SetSelectedLanguageCode(language);
        // In Chinese a message about the letters comes up first and has to be closed before the
        // board can be reached.
        if (folder == "cn")
            device.EnterHub().Until(GameMessageBox.HasMessageBox, "the letters").Seconds(1).Tap("Button_OK");
        var stage = AtTheBoard(device);
        var board = stage.Find<Hub_Noticeboard>();
        Assert.EndsWith($"/{folder}/thumbnail_image.jpg", board.thumbnail.Picture!.Name);
        Assert.EndsWith($"/{folder}/content_image.jpg", board.content.Picture!.Name);

        // Tapped in mid-walk and twice, it sets off from where it is seen.
        stage.Tap(new Vector2(-200, -660)).Frames(3).Press(board.screen).Release();
        // Measured right after the second press, while the notice is still on its wall. This is
        // the spot to which it must return at the end.
        var onWall = stage.PlaceOf(board.screen);
        Assert.InRange(onWall.X, -200, 0);
        // A further tap and Escape during the opening must change nothing: the notice still ends
        // up open, and only one "Opened" is tracked.
        stage.Tap(onWall).Key(Key.Escape).Unlocked();
        Assert.Equal((true, false), (board.content.CanBeSeen, board.thumbnail.CanBeSeen));
        var middle = stage.PlaceOf(board.content.Object);
        Assert.Equal(0, middle.X, 0.5f);
        // This notice fits its window, so dragging it up by 300 leaves it in place with the bar at
        // 0.5, and a tap beside it does not close it.
        stage.Drag(middle, middle + new Vector2(0, 300)).Tap(new Vector2(400, -800)).Seconds(1);
        Assert.Equal((middle, 0.5f), (stage.PlaceOf(board.content.Object), board.scrollView_UiProgressBar.Value));

        stage.Tap("close notice").Unlocked();
        Assert.Equal(0, Vector2.Distance(onWall, stage.PlaceOf(board.screen)), 0.5f);
        Assert.Equal((false, true), (board.content.CanBeSeen, board.thumbnail.CanBeSeen));
        Assert.Equal(["Opened", "Closed"], Events(sent, "Noticeboard"));
        // Walking off to the Ship shows that closing the notice has given back control.
        stage.WalkTo(HubRoom.Ship);
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// The limit lies at a height of 1300: a picture of exactly that height still rests, and one of
    /// 1340 scrolls.
    /// </summary>
    [Theory]
    [InlineData(400, false), InlineData(1300, false), InlineData(1340, true), InlineData(2600, true)]
    public async Task A_long_notice_begins_at_its_top_each_time_and_a_short_one_rests_in_the_middle(int height, bool scrolls)
    {
        await using var device = await OpenMenu.Start();
        var page = Look.Rectangle(860, height).ToJpeg(50);
        Watch(device, request => request.Address.EndsWith("content_image.jpg", StringComparison.Ordinal) ? new(200, page) : null);
        var stage = AtTheBoard(device);
        var board = stage.Find<Hub_Noticeboard>();
        // Tells how far the picture's centre lies above the centre of the screen on the wall;
        // below it the value is negative.
        float Risen(Sprite picture) => stage.PlaceOf(picture.Object).Y - stage.PlaceOf(board.screen).Y;
        // To show its top edge, a tall picture has its centre lowered by half of what exceeds
        // 1300: 1340 gives -20 and 2600 gives -650. A short one stays at 0.
        var start = scrolls ? (1300 - height) / 2f : 0;
        // The second visit shows that the scroll position left by the first is not kept.
        for (var visit = 0; visit < 2; visit++)
        {
            stage.Tap(board.screen).Unlocked();
            Assert.Equal((height, scrolls), (board.content.Height, board.content.Object.Get<BoxCollider>().Enabled));
            Assert.Equal(scrolls ? 0 : 0.5f, board.scrollView_UiProgressBar.Value, 0.01f);
            Assert.Equal(start, Risen(board.content), 1f);
            stage.Drag(new Vector2(0, -400), new(0, 400));
            // A picture of 1340 hides only 40, yet it must rise by more than 100, so the drag may
            // pull it past its end.
            Assert.Equal(scrolls, Risen(board.content) > start + 100);

            // While it still glides.
            stage.Key(Key.Escape).Unlocked().Seconds(1);
            Assert.Equal(0, Risen(board.thumbnail), 1f);
        }
    }

    /// <summary>
    /// Losing any one of the three is enough: a single missing picture hides the other as well, and
    /// the board says that there is no news.
    /// </summary>
    [Theory]
    [InlineData("content_image.jpg"), InlineData("thumbnail_image.jpg"), InlineData("announcement/version")]
    public async Task Without_both_pictures_the_board_is_empty_and_stays_on_its_wall(string lost)
    {
        await using var device = await OpenMenu.Start();
        var sent = Watch(device, request => request.Address.EndsWith(lost, StringComparison.Ordinal) ? new(404, "") : null);
        var stage = AtTheBoard(device).Tap("no notices").Seconds(2);
        var board = stage.Find<Hub_Noticeboard>();
        Assert.Equal((true, false, false), (stage.Shows("No news today"), board.thumbnail.CanBeSeen, board.content.CanBeSeen));
        // The tap on the empty board must not be tracked as an opened notice.
        Assert.Empty(Events(sent, "Noticeboard"));
    }

    [Theory]
    [InlineData("ABC123", null, "Please enter a valid class code to continue..."), InlineData("7", Success, "successfully joined")]
    [InlineData("   ", Success, "successfully joined"), InlineData(" a much longer code&x=1", "<html>", "A technical error")]
    [InlineData("ABC123", """{"status":"Fail","message":"Invalid class code"}""", "isn't right")]
    [InlineData("ABC123", "", "Offline")]
    public async Task A_code_is_sent_once_as_typed_and_every_answer_leads_back_to_the_terminal(string code, string? reply, string told)
    {
        await using var device = await OpenMenu.Start();
        // A null reply sets no fault, so that case gets its answer from the service behind the
        // device and not from a prepared text.
        device.OtherFault = path => path.EndsWith(Join, StringComparison.Ordinal) && reply is not null ? new(reply) : null;
        var sent = Watch(device);
        var stage = AtTheBoard(device).Tap("terminal").Unlocked();
        Assert.Equal((false, false), (Hub_SceneManager.GetZivoreroObj.Active, stage.Shows("Quiz")));
        // Join is tapped twice and Escape pressed at once, while the request is under way.
        // Assert.Single below fails if the second tap sends again.
        stage.Type(code).Tap("join").Tap("join").Key(Key.Escape).Unlocked().Seconds(1);

        var request = Assert.Single(sent, request => request.Address == GameSetting.DOMAIN_NAME_NO_VERSION + Join);
        // The code must arrive exactly as typed. The case " a much longer code&x=1" would show a
        // trimmed blank, a cut to a fixed length or a form split at the "&".
        Assert.Equal((code, GameUtilTolv.GetProfileUniqueID()), (request.Form!["class_code"], request.Headers["X-username"]));
        Assert.True(stage.Shows(told), string.Join('|', stage.Texts));
        Assert.Equal(reply == Success, stage.Find<Hub_JoinClass>().confetti.Active);
        // The visit is tracked as closed after each kind of answer, failures included.
        Assert.Equal(["Opened", "Closed"], Events(sent, "Join A Class"));
        AssertAtTerminal(Dismiss(stage));
    }

    [Fact]
    public async Task The_teacher_s_code_makes_the_child_a_member()
    {
        await using var device = await OpenMenu.Start();
        device.WriteClass();
        var stage = AtTheBoard(device).Tap("terminal").Unlocked().Type(TestClass.Code).Tap("join").Unlocked().Seconds(1);
        Assert.True(stage.Shows("successfully joined"));
        // The message on the screen is not enough: the user map, read anew through the device,
        // must carry the changed role.
        Assert.Equal("teacher", UserMap.Read(await device.RealMap())!.data!.profile!.user_role);
    }

    [Fact]
    public async Task After_a_wrong_code_the_field_is_empty_and_a_right_one_that_was_lost_on_its_way_is_still_there()
    {
        await using var device = await OpenMenu.Start();
        device.WriteClass();
        var sent = Watch(device);
        var stage = AtTheBoard(device).Tap("terminal").Unlocked();
        // AssertAtTerminal leaves the classroom open, which is why the next code can be typed
        // straight away.
        AssertAtTerminal(Dismiss(stage.Type("SUN132").Key(Key.Enter).Unlocked().Seconds(1)));

        device.OtherFault = path => path.EndsWith(Join, StringComparison.Ordinal) ? new("") : null;
        AssertAtTerminal(Dismiss(stage.Type(TestClass.Code).Key(Key.Enter).Unlocked().Seconds(1)));

        device.OtherFault = null;
        // Nothing is typed before this Enter, so it can only succeed if the field has kept the
        // code whose answer was lost.
        Assert.True(stage.Key(Key.Enter).Unlocked().Seconds(1).Shows("successfully joined"), string.Join('|', stage.Texts));
        // The second entry also proves that the field was emptied after the wrong code; otherwise
        // the new one would have been added to "SUN132".
        Assert.Equal(["SUN132", TestClass.Code, TestClass.Code],
            sent.Where(request => request.Address.EndsWith(Join, StringComparison.Ordinal)).Select(request => request.Form!["class_code"]));
    }

    [Fact]
    public async Task An_empty_code_is_not_sent_and_the_child_may_type_on_or_leave()
    {
        await using var device = await OpenMenu.Start();
        var sent = Watch(device);
        var stage = AtTheBoard(device).Tap("terminal").Unlocked().Key(Key.Enter).Seconds(1);
        Assert.True(stage.Shows("type your class code"));
        // The second Enter closes the hint, and the letters typed two frames later must land in
        // the field without a tap on it.
        stage.Key(Key.Enter).Frames(2).Type("AB");
        Assert.Equal("AB", stage.Find<Hub_JoinClass>().inputClassCode.Value);
        AssertAtTerminal(stage.Tap("close classroom").Unlocked());
        Assert.DoesNotContain(sent, request => request.Address.EndsWith(Join, StringComparison.Ordinal));
    }

    [Fact]
    public async Task The_classroom_follows_a_change_of_language_in_mid_visit()
    {
        await using var device = await OpenMenu.Start();
        var stage = AtTheBoard(device).Tap("settings").Unlocked().Tap("Language").Seconds(0.5f).Tap("zh-CN");
        // The message has to be there before Dismiss looks for it; Escape then closes the settings
        // so that the terminal can be tapped.
        Dismiss(stage.Until(GameMessageBox.HasMessageBox).Seconds(1)).Key(Key.Escape).Unlocked();
        Assert.True(stage.Tap("terminal").Unlocked().Shows("加入你的班级"));
        Assert.Equal("班级代码", stage.Find<Hub_JoinClass>().inputClassCode.Label!.Text);
    }

    [Fact]
    public async Task A_service_that_never_answers_does_not_leave_the_child_in_the_dark()
    {
        await using var device = await OpenMenu.Start();
        Watch(device, request => request.Address.EndsWith(Join, StringComparison.Ordinal) ? new(200, "") { Frames = WebAnswer.Never } : null);
        // After 59 seconds the loading panel must still be up, and 3 seconds later the time-out
        // must show, so the limit lies between 59 and 62 seconds.
        var stage = AtTheBoard(device).Tap("terminal").Unlocked().Type("ABC123").Key(Key.Enter).Seconds(59);
        Assert.True(Hub_SceneManager.GetPanelLoading.Active);
        Assert.True(stage.Seconds(3).Shows("Time-out"));
        AssertAtTerminal(Dismiss(stage));
    }

    [Theory]
    [InlineData("notice screen"), InlineData("terminal")]
    public async Task Neither_leads_a_child_away_from_the_tutorial(string thing)
    {
        await using var device = await OpenMenu.Start();
        var stage = AtTheBoard(device);
        // Set only after the child has arrived at the board, so that the flag bears on the tap and
        // not on the way there.
        Hub_SceneManager.isGuidedTutorial = true;
        stage.Tap(thing).Seconds(2);
        Assert.Equal((false, false), (stage.Shows("Join your class"), stage.Find<Hub_Noticeboard>().content.CanBeSeen));
    }

    /// <summary>
    /// The pattern matches a list with exactly one message box, whose first button is tapped. With
    /// none or several, the object named "OK" is tapped instead.
    /// </summary>
    private static PlayStage Dismiss(PlayStage stage) =>
        stage.Tap(GameMessageBox.gameMessageBoxList is [var box] ? box.buttonList[0].Object : stage.Find("OK")).Seconds(1);

    private static PlayStage AtTheBoard(OpenMenu device) => device.EnterHub().Unlocked().TravelTo(HubRoom.Noticeboard);

    private static void AssertAtTerminal(PlayStage stage)
    {
        // A tuple compares the three at once: no animation holds the hub, no call is under way and
        // no message is left open.
        Assert.Equal((false, true, false), (Hub_SceneManager.isAnimating, Hub_GetAPI.isApiReady, GameMessageBox.HasMessageBox()));
        Assert.Equal((false, 1), (stage.Shows("Join your class"), Hub_SceneManager.GetBlockerTweenScale.Factor));
        Assert.Equal(stage.PlaceOf(stage.Find("terminal")).X, stage.PlaceOf(stage.Find("zivorero")).X, 1f);
        // This tap proves that the terminal can be used again, and it changes the state: the
        // classroom is open when the method returns.
        Assert.True(stage.Tap("terminal").Unlocked().Shows("Join your class"));
    }

    /// <summary>All that the game asks from now on.</summary>
    private static List<WebRequest> Watch(OpenMenu device, Func<WebRequest, WebAnswer?>? answer = null)
    {
        var sent = new List<WebRequest>();
        device.Stage.Game.Enter();
        // The handler notes the request before it answers, so prepared failures are recorded too.
        // The caller holds the same list, which goes on growing after the return.
        WebRequest.AnswerWith(request =>
        {
            sent.Add(request);
            return answer?.Invoke(request);
        });
        return sent;
    }

    private static IEnumerable<string?> Events(List<WebRequest> sent, string action) =>
        sent.Where(request => request.Address.EndsWith("event_tracking", StringComparison.Ordinal) && request.Form!["action"] == action)
            .Select(request => request.Form!["label"]);
}
