using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.Menus;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Accounts;

/// <summary>The way in: a first screen with one huge PLAY, the cards behind it, and their sheets over both.</summary>
sealed partial class LoginScene : PortalDesign
{
    private const int BandY = -800, LanguageDepth = 50;

    private ProfileLogin login;
    private LoginManagerGeneral general;

    protected override void Build()
    {
        NightSky();
        Sound("music", Resources.Sound("music/menu"), loop: true).Tagged(AudioSettingManager.BACKGROUND_MUSIC_TAG);
        (general, login) = (Part<LoginManagerGeneral>("general"), Part<ProfileLogin>("login"));
        general.panelHTTPLoading = login.panelHTTPLoading = LoadingPanel();
        (login.panelGeneralMessage, login.parentalGatePanelRef) = (MessagePanel(), HoldGatePanel());
        general.exitGamePanelObject = Question(
            "exit", "Leave the game?", "Your stars and coins are kept.", "NO", "YES", general.ClickToExitGame).Panel.Object;
        login.PanelLanguageSelection = Languages(LanguageDepth, login.Reload);
        OpenedCard();
        TypedSignIn();
        SignUp();

        var parents = ParentsPanels(login.panelGeneralMessage, login.panelHTTPLoading, login.parentalGatePanelRef);
        parents.Closed.Add(login.RebuildCards);
        FirstScreen(parents.Open);
        Cards();
    }

    private void FirstScreen(Action openParentsSide)
    {
        var screen = Panel("first screen", 1);
        login.panelZero = screen.Object;
        Keyboard(screen, login.ClickPlayButton, general.exitGamePanelObject.Show);
        using var _ = Inside(screen);
        Sprite("planet", PlanetArt.Of(0, 300), -370, 330);
        Image("rocket", "rocket", 380, 400, 190);
        LogoLetters(690);
        Sprite("glow", Look.Glow(460), 0, 130, 900).Tinted(0x60A8C8FF);
        Sprite("ring", Look.Circle(540), 0, 130);
        login.lastAvatar = Avatar(0, 130, 500);
        PlayButton("play", -380, 780, 280).Calls(login.ClickPlayButton);

        List<(string Caption, Icon Icon, Action Opens)> ways =
        [
            ("Players", Icon.Friends, login.FirstTimeOpenApp),
            ("Parents", Icon.Lock, openParentsSide),
            ("Language", Icon.Globe, () => login.PanelLanguageSelection.Open(mayGoBack: true)),
        ];
        foreach (var (i, way) in ways.Index())
        {
            var x = (i - (ways.Count - 1) / 2f) * 300;
            IconButton(way.Caption, x, BandY + 80, way.Icon, 160, Tint.Indigo).Calls(way.Opens);
            Text(way.Caption + " caption", way.Caption, x, BandY - 45, Letters.Light with { Size = 46 }, 280);
        }
        general.lblAppVersion = Text("version", "", 440, -925, Letters.Light with { Size = 30 }, 160).Faded(0.6f);
    }

    private void Cards()
    {
        const int height = 1600, y = -160;
        var screen = Panel("cards", 1).Hidden();
        login.loginPanel = screen.Object;
        Keyboard(screen, null, login.ShowFirstScreen);
        using var _ = Inside(screen);
        IconButton("to first screen", -430, 800, Icon.Back, 150).Calls(login.ShowFirstScreen);
        Text("title", "Who is playing?", 60, 800, Letters.Title with { Size = 88 }, 760);
        login.scrollview = ScrollView("list", 0, y, 940, height);
        login.scrollview.VerticalBar = ScrollBar("bar", 490, y, height - 100);
        using var __ = Inside(login.scrollview);
        using var ___ = Inside(login.ProfileScrollView = Group("slots", -ProfileLogin.CardX, height / 2 - ProfileLogin.ListTop));
        login.transparentBackgroundScrollBar = Sprite("range", Look.Rectangle(8, 8), 0, 0, Profile.Width, height).Faded(0.002f);
        login.AddPlayerbtn = IconButton("add player", 0, 0, Icon.Plus, 260, Tint.Orange).Calls(login.panelStudentLogin.Open).Object;

        var face = Sprite("card", Profile.FaceIn(Tint.Blue)).Hidden();
        Touchable(face);
        var card = face.Object.Add<Profile>();
        (login.ProfilePrefab, card.face) = (face.Object, face);
        using var ____ = Inside(face);
        Sprite("ring", Look.Circle(310), -245, 10);
        card.ProfileAvatar = Avatar(-245, 10, 290);
        card.Usernamelbl = Text("name", "", 160, 50, Profile.LettersOn(Tint.Blue, 76), 470, 110);
        card.Gradelbl = Text("grade", "", 160, -55, Profile.LettersOn(Tint.Blue, 54), 470, 80);
    }

    private Button PlayButton(string name, float y, int width, int height)
    {
        var button = Button(name, 0, y, Look.Go, "PLAY", width, height);
        button.Caption!.Get<Label>().Width = width * 11 / 20;
        button.Caption.LocalPosition += new System.Numerics.Vector3(width * 0.1f, 0, 0);
        using var _ = Inside(button.Caption);
        Sprite("shade", Look.Sign(Icon.Play, height * 5 / 8, Tint.Green.Ink), width * -0.36f, -3);
        Sprite("triangle", Look.Sign(Icon.Play, height / 2, Color.White), width * -0.36f);
        return button;
    }
}
