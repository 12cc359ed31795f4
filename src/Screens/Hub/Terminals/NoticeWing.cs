/*
 * Builds the widgets of the notice board and hands them to Hub_Noticeboard, which moves them
 * later. On the wall stand two boards in the same place: one that says there is no news and one,
 * named "notice", that holds the screen and its pictures. The layer with the veil and the close
 * button is built apart from the wall, since it is shown only while the notice is open. Tweens get
 * just their targets here; Hub_Noticeboard fills in their starts and evens out their durations.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>The notice board, on the wall of the second room.</summary>
[HubWing(order: 20)]
sealed class NoticeWing : HubWing
{
    /// <summary>With its frame. On the wall it is seen at <see cref="WallScale"/>.</summary>
    private const int WallWidth = 800, WallHeight = 600, OpenWidth = 940, OpenHeight = 1380, Frame = TerminalArt.BoardFrame;

    /// <summary>
    /// 800 by 600 is seen as 576 by 432. The scale tween ends at 1, so the open notice has its full
    /// size.
    /// </summary>
    private const float WallScale = 0.72f;

    protected override void Build()
    {
        var board = Part<Hub_Noticeboard>("notice board");
        using (InRoom(HubRoom.Noticeboard))
        using (Inside(Group("wall", -205, 320)))
        {
            var empty = Board("no notices").Scaled(WallScale).Hidden();
            using (Inside(board.noNotices = empty.Object))
            {
                Title(empty);
                Image("mailbox", "open-mailbox", 0, 60, 280);
                Text("words", "No news today", 0, -160, Letters.Title, 660);
            }

            using (Inside(board.popUp = Panel("notice", 1).Scaled(WallScale).Object))
            {
                // Only the flight needs a duration, because Hub_Noticeboard.OnCreated copies it to
                // the other three growth tweens.
                var (flight, size) = (Here.Add<PositionTween>(), Here.Add<ScaleTween>());
                (flight.To, flight.Duration, flight.Method) = (new(0, 40, 0), 0.35f, Ease.InOut);
                (size.To, size.Method) = (new(1), Ease.InOut);
                Screen(board);
                Pictures(board);
            }
        }

        var behind = PopUp("behind notice");
        Keyboard(behind, board.Noticeboard_Close, board.Noticeboard_Close);
        using (Inside(board.closeButton = behind.Object))
        {
            Here.Add<AlphaTween>().To = 1;
            Veil();
            Speaks(Here, "News");
            IconButton("close notice", 0, -790, Icon.Close, 170, Tint.Red).Calls(board.Noticeboard_Close);
        }

        // The pictures are set when the hub is furnished, not while it is being built.
        Hub.Furnishing.Add(board.SetUpNoticeboard);
    }

    private Sprite Board(string name) => Sprite(name, TerminalArt.Board(), 0, 0, WallWidth, WallHeight);

    private Sprite Title(Widget board)
    {
        using var _ = Inside(Edge("top", board, 1));
        var plate = Sprite("plate", Look.Button(Tint.Teal).Up(440, 120), 0, 30);
        using var __ = Inside(plate);
        Image("sign", "newspaper", -135, 8, 110);
        Text("caption", "News", 50, 6, Look.Button(Tint.Teal).Letters(72), 240);
        return plate;
    }

    private void Screen(Hub_Noticeboard board)
    {
        var screen = Board("notice screen");
        board.screen_Collider2D = Touchable(screen);
        using var _ = Inside(board.screen = screen.Object);
        Here.Add<EventTrigger>().Clicked.Add(board.Noticeboard_Open);
        var (width, height) = (Here.Add<WidthTween>(), Here.Add<HeightTween>());
        (width.To, width.Method, height.To, height.Method) = (OpenWidth, Ease.InOut, OpenHeight, Ease.InOut);
        // The title sits on the upper edge of the board and has a collider and trigger of its own.
        // It can still be tapped while the notice is open, but then IsOnWall turns the tap away.
        var title = Bobs(Title(screen));
        Touchable(title);
        title.Object.Add<EventTrigger>().Clicked.Add(board.Noticeboard_Open);
    }

    private void Pictures(Hub_Noticeboard board)
    {
        var view = ScrollView("pictures", 0, 0, WallWidth - 2 * Frame, WallHeight - 2 * Frame);
        // The bar runs along the middle of the right frame: (940 − 40) / 2 = 450, between the
        // frame's inner edge at 430 and its outer edge at 470.
        view.VerticalBar = ScrollBar("notice bar", (OpenWidth - Frame) / 2f, 0, OpenHeight - 4 * Frame, thickness: 22);
        using var _ = Inside(view);
        board.scrollView_UiPanel = Here.Get<Panel>();

        // Only the content is dragged, and a tap on the thumbnail must reach the screen.
        Here.Get<BoxCollider>().Enabled = false;
        // The view follows the growing screen at the frame's distance.
        // Hub_Noticeboard.VisibleHeight reads this anchor's offsets.
        Here.Add<Anchor>().Fill(board.screen, Frame);
        var fade = Here.Add<AlphaTween>();
        (fade.From, fade.To, fade.Duration) = (1, 0, 0.15f);
        board.thumbnail = Sprite("thumbnail", Look.Rectangle(8, 8), 0, 0, WallWidth - 2 * Frame, WallHeight - 2 * Frame);
        board.content = Sprite("notice content", Look.Rectangle(8, 8), 0, 0, OpenWidth - 2 * Frame, OpenHeight - 2 * Frame).Hidden();
        // Hub_Noticeboard.LetScroll switches this collider on and off, so the content must have
        // one.
        Touchable(board.content);
    }
}
