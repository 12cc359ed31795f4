using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Lessons;

/// <summary>A playlist's card, and its games folded away behind it.</summary>
[Template(Path)]
sealed class PlaylistBoxTemplate : ScreenDesign
{
    public const string Path = "Playlists/Playlist";
    public const int Width = 960, Height = 390;

    /// <summary>The list of games counts in half units.</summary>
    public const float GamesScale = 0.5f;

    public static T? Make<T>(string path, SceneObject parent) where T : Component
    {
        if (Templates.Has(path))
            return Templates.Make<T>(path, parent);
        GameLog.Error("Missing playlist box prefab!");
        return null;
    }

    protected override void Build()
    {
        var box = Here.Add<PlaylistSelectionBox>();
        Games(box);
        var card = Card("card", 0, 0, Width, Height);
        box.cardTouch = Touchable(card);
        card.Object.Add<EventTrigger>().Calls(box.Select);
        var small = Letters.Body with { Size = 44, Align = TextAlign.Left, Markup = false };
        using (Inside(Sprite("place", Look.Circle(116), -385, 100).Tinted(Tint.Purple.Lower)))
            box.labelId = Text("number", "", 0, 0, Letters.Counter with { Size = 70, Color = Color.White }, 96);
        box.labelTitle = Text("name", "", 15, 126, Letters.Heading with { Size = 66, Align = TextAlign.Left, Markup = false }, 630, 88);
        box.labelSyllabus = Text("class", "", 15, 56, small, 630, 56);
        box.completedRibbon = Sprite("finished", Look.Right(110), 395, 108).Object;
        Image("clock", "alarm-clock", -400, -16, 66);
        box.labelDueDate = Text("due date", "", -175, -16, small, 350);
        box.labelDueTime = Text("due time", "", 140, -16, small, 260);
        using (Inside(Sprite("bar", Look.Bar(560, 84), -155, -112)))
        {
            box.progressBar = Sprite("progress", Look.BarFill(544, 68, Tint.Green)).Filled(FillKind.Right);
            box.progressLabel = Text("count", "", 0, 0, Letters.Light with { Size = 44 }, 510);
        }
        box.selectBtn = Button("select", 300, -108, Look.Go, "OPEN", 290, 124).Calls(box.Select).Object;
        box.reviewBtn = Button("review", 300, -108, Look.Blue, "REVIEW", 290, 124).Calls(box.Select).Object;
        box.lockedBtn = Sprite("locked", Look.Sign(Icon.Lock, 100, Tint.Grey.Lower), 300, -108).Hidden().Object;
    }

    private void Games(PlaylistSelectionBox box)
    {
        var fold = Group("fold", 0, -10);
        fold.LocalScale = new(GamesScale);
        using var _ = Inside(fold);
        var games = box.playlistGameMenuRef = Part<PlaylistGameSelectionMenu>("games").Hidden();
        var animator = games.Animated();
        animator.State("Open", clip => clip.FadeIn()).When(now => !now.IsSet("isOpen"), "Closed");
        animator.State("Closed", clip => clip.FadeOut().At(0.3f, games.Object.Hide)).When("isOpen", "Open");
        using var __ = Inside(games);
        box.gamesPanelBackground = games.gamesMenuPanel = Sprite("list", null, 0, 0, 2 * Width, 2);
        // Only its size counts: the cards lie on the sky.
        (games.gamesMenuPanel.Pivot, games.gamesMenuPanel.Enabled) = (new(0.5f, 1), false);
    }
}

/// <summary>A planet with its name and skill, and either PLAY or a tick and stars.</summary>
[Template(Path)]
sealed class PlaylistGameTemplate : ScreenDesign
{
    public const string Path = "Playlists/Game";

    protected override void Build()
    {
        const int textX = 145, buttonY = -98, starStep = 92;
        var box = Here.Add<PlaylistGameSelectionBox>();
        Here.Animated().State("Hidden", clip => clip.Alpha((0, 0))).When("isShown", "Shown");
        Here.Animated().State("Shown", clip => clip.FadeIn());
        using var _ = Inside(Card("card", 0, 0, 920, 376, Tint.Cream).Scaled(1 / PlaylistBoxTemplate.GamesScale));
        box.planetIcon = Sprite("planet", null, -295, 0, PlaylistManager.IconSize, PlaylistManager.IconSize);
        box.planetTouch = Touchable(box.planetIcon);
        box.planetIcon.Object.Add<EventTrigger>().Calls(box.Select);
        using (Inside(Sprite("place", Look.Circle(76), -395, 126).Tinted(Tint.Indigo.Lower)))
            box.labelIndex = Text("number", "", 0, 0, Letters.Counter with { Size = 48, Color = Color.White }, 64);
        box.catrgoryBadge = Sprite("group", null, -395, -112, 88, 88);
        box.labelTitle = Text("name", "", textX, 125, Letters.Heading with { Size = 58, Markup = false }, 560, 78);
        box.labelDescription = Text("skill", "", textX, 32, Letters.Body with { Size = 42, LineSpacing = 0.86f, Markup = false }, 560, 104);
        box.playButton = Button("play game", textX, buttonY, Look.Go, "PLAY", 380, 128).Calls(box.Select).Object;
        // The playlist's own button was there before its games unfolded.
        box.planetTouch.IsFinal = box.playButton.Get<BoxCollider>().IsFinal = true;
        box.completedRibbon = Sprite("passed", Look.Right(96), -205, 112).Object;
        using var __ = Inside(box.starsParent = Group("stars", textX, buttonY));
        using (Inside(Group("plate")))
            for (var star = 0; star < PlanetTree.Levels; star++)
                Sprite("empty", Look.StarEmpty(starStep), (star - 2) * starStep);
        for (var star = 0; star < PlanetTree.Levels; star++)
            Sprite("star", Look.Star(starStep), (star - 2) * starStep);
    }
}

/// <summary>What the planet menu tells of playlists. They lie above one another in the order of their depths.</summary>
abstract class PlaylistNoticeTemplate : AccountDesign
{
    public const string New = "Playlists/NewNotice", Feature = "Playlists/FeatureNotice";
    public const string Message = "Playlists/MessageNotice", General = "Playlists/GeneralNotice";

    private const int Depth = 22;

    /// <param name="more">Room between the text and the buttons.</param>
    private PopUpMessageBox Notice(string name, int depth, string picture, string title, string text, int more = 0)
    {
        var top = (760 + more) / 2f;
        var box = Panel(name, depth).Object.Add<PopUpMessageBox>();
        using var _ = Inside(box);
        Veil();
        using var __ = Inside(box.panelBase = Sprite("Sheet", Look.Dialog(940, 2 * top)).Object);
        Badge("badge", picture, top + 20);
        box.titleLabel = Text("Title", title, 0, top - 165, Letters.Heading, 780);
        box.firstMessageLabel = Text("Message", text, 0, top - 340, Letters.Body, 780, 220);
        box.okButton = Button("Button_OK", 0, 170 - top, Look.Go, "OK", 370).Calls(box.RunDelegateMethod).Calls(box.Close);
        Sounds(box, text);
        Keyboard(box, box.okButton.OnClick, box.okButton.OnClick);
        return box;
    }

    private void Sounds(PopUpMessageBox box, string text)
    {
        box.closeSFXclip = Resources.Sound("close");
        if (text.Length > 0)
            box.Object.Add(new ReadInFront { voice = Sound("voice", Narrator.Line(text)).Follows(AudioSettingType.SOUND_EFFECT) });
    }

    /// <summary>Reads the notice aloud as soon as no other lies above it.</summary>
    private sealed class ReadInFront : Behaviour
    {
        public AudioSource voice;

        protected override void Update()
        {
            if (!Object.Get<SheetKeys>().IsInFront)
                return;
            voice.Play();
            Enabled = false;
        }
    }

    [Template(New)]
    sealed class NewNotice : PlaylistNoticeTemplate
    {
        private const int Width = 1000, Height = 300;

        /// <summary>It comes after every game until the list is done, so it is small and leaves planets and PLAY free.</summary>
        protected override void Build()
        {
            const string text = "Your teacher has picked some games for you.";
            var box = Panel("news", Depth).Object.Add<PopUpMessageBox>();
            using var _ = Inside(box);
            using var __ = Inside(Group("new playlist", 0, 790));
            var sheet = Sprite("Sheet", Look.Dialog(Width, Height));
            Touchable(sheet);
            using var ___ = Inside(box.panelBase = sheet.Object);
            Image("sign", "clipboard", -385, 0, 150);
            box.titleLabel = Text("Title", "Games for you!", 0, 62, Letters.Heading with { Size = 66 }, 580);
            box.firstMessageLabel = Text("Message", text, 0, -46, Letters.Body with { Size = 42 }, 580, 110);
            // The sign of the button that opens the playlists at any time.
            box.okButton = IconButton("Button_OK", 385, 0, Icon.Check, 160, Tint.Purple).Calls(box.RunDelegateMethod).Calls(box.Close);
            sheet.Object.Add<EventTrigger>().Calls(box.okButton.OnClick);
            Sounds(box, text);
            Keyboard(box, box.okButton.OnClick, box.Close);
            box.Object.Add(new SentOffByTouch { notice = box });
        }

        /// <summary>A touch beside the notice sends it off, and does there what it always does.</summary>
        private sealed class SentOffByTouch : Behaviour
        {
            public PopUpMessageBox notice;

            /// <summary>For so long a tap that nothing hears may still be meant for a notice that lay over this one.</summary>
            private const float Patience = 2;

            private bool isTouched;
            private float inFront = Patience;

            protected override void Update()
            {
                var at = Pointer.In(notice.panelBase!);
                inFront = Object.Get<SheetKeys>().IsInFront ? inFront + GameClock.FrameTime : 0;
                var isBeside = Math.Abs(at.X) > Width / 2 || Math.Abs(at.Y) > Height / 2;
                isTouched |= Pointer.Pressed() && isBeside && inFront > 0 && (inFront >= Patience || !Pointer.IsUnheard);
                if (isTouched)
                    notice.Close();
            }
        }
    }

    [Template(Feature)]
    sealed class FeatureNotice : PlaylistNoticeTemplate
    {
        protected override void Build() => Notice("playlists unlocked", Depth + 1, "school", "Playlists unlocked!",
            "You are in a class now. Tap the purple check mark to find your teacher's games.");
    }

    [Template(Message)]
    sealed class MessageNotice : PlaylistNoticeTemplate
    {
        protected override void Build()
        {
            var box = Notice("playlists ended", Depth + 2, "alarm-clock", "", "", more: 260);
            using var _ = Inside(box.panelBase!);
            box.secondMessageLabel = Text("names", "", 0, -80, AsTyped with { Size = 56 }, 780, 300);
        }
    }

    [Template(General)]
    sealed class GeneralNotice : PlaylistNoticeTemplate
    {
        protected override void Build() => Notice("playlist trouble", Depth + 5, "rain-cloud", "", "");
    }
}
