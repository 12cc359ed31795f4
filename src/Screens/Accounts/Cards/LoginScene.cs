using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Accounts;

/// <summary>The way in: a first screen with one huge PLAY, the cards behind it, and their sheets over both.</summary>
sealed partial class LoginScene : WelcomeDesign
{
    private ProfileLogin login;

    protected override void Build()
    {
        var general = Welcome();
        login = Part<ProfileLogin>("login");
        (login.panelHTTPLoading, login.panelGeneralMessage) = (general.panelHTTPLoading, MessagePanel());
        login.parentalGatePanelRef = HoldGatePanel(hasNote: true);
        login.PanelLanguageSelection = Languages(LanguageDepth, login.Reload);
        OpenedCard();
        TypedSignIn();
        SignUp();

        var parents = ParentsPanels(login.panelGeneralMessage, login.panelHTTPLoading, HoldGatePanel());
        parents.Closed.Add(login.RebuildCards);
        FirstScreen(general, parents.Open);
        Cards();
    }

    private void FirstScreen(LoginManagerGeneral general, Action openParentsSide)
    {
        using var _ = Inside(login.panelZero = FirstScreen(general, login.ClickPlayButton,
            ("Players", Icon.Friends, login.FirstTimeOpenApp),
            ("Parents", Icon.Lock, openParentsSide),
            ("Language", Icon.Globe, () => login.PanelLanguageSelection.Open(mayGoBack: true))));
        login.lastAvatar = Avatar(0, 130, 500);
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
        // It or a card comes to lie where PLAY was.
        login.AddPlayerbtn.Get<BoxCollider>().IsFinal = true;

        var face = Sprite("card", Profile.FaceIn(Tint.Blue)).Hidden();
        Touchable(face).IsFinal = true;
        var card = face.Object.Add<Profile>();
        (login.ProfilePrefab, card.face) = (face.Object, face);
        using var ____ = Inside(face);
        Sprite("ring", Look.Circle(310), -245, 10);
        card.ProfileAvatar = Avatar(-245, 10, 290);
        card.Childlbl = Text("child", "", 160, 92, Profile.LettersOn(Tint.Blue, 72), 470, 100);
        card.Usernamelbl = Text("name", "", 160, 50, Profile.LettersOn(Tint.Blue, 76), 470, 110);
        card.Gradelbl = Text("grade", "", 160, -55, Profile.LettersOn(Tint.Blue, 54), 470, 80);
    }
}
