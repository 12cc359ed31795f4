using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Accounts;

/// <summary>A login that begins with the logo and one huge PLAY.</summary>
abstract partial class WelcomeDesign : PortalDesign
{
    protected const int LanguageDepth = 50;

    private const int BandY = -800;

    /// <summary>Sky, music, the steps of the start, the loading panel and the question before leaving.</summary>
    protected LoginManagerGeneral Welcome()
    {
        NightSky();
        Sound("music", Resources.Sound("music/menu"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).PlayOnEnabled = true;
        var general = Part<LoginManagerGeneral>("general");
        general.panelHTTPLoading = LoadingPanel();
        general.exitGamePanelObject = Question(
            "exit", "Leave the game?", "Your stars and coins are kept.", "NO", "YES", general.ClickToExitGame).Panel.Object;
        return general;
    }

    /// <summary>
    /// Places PLAY under a white disc, where somebody can stand and greet, and a small button for each of the other ways in.
    /// </summary>
    protected SceneObject FirstScreen(LoginManagerGeneral general, Action play, params (string Caption, Icon Icon, Action Opens)[] ways)
    {
        var screen = Panel("first screen", 1);
        Keyboard(screen, play, general.exitGamePanelObject.Show);
        using var _ = Inside(screen);
        Sprite("planet", PlanetArt.Of(0, 300), -370, 330);
        Image("rocket", "rocket", 380, 400, 190);
        LogoLetters(690);
        Sprite("glow", Look.Glow(460), 0, 130, 900).Tinted(0x60A8C8FF);
        Sprite("ring", Look.Circle(540), 0, 130);
        PlayButton("play", -380, 780, 280).Calls(play);

        foreach (var (i, way) in ways.Index())
        {
            var x = (i - (ways.Length - 1) / 2f) * 300;
            WithWord(IconButton(way.Caption, x, BandY + 80, way.Icon, 160, Tint.Indigo), 280, 160).Calls(way.Opens);
            Text(way.Caption + " caption", way.Caption, x, BandY - 45, Letters.Light with { Size = 46 }, 280);
        }
        general.lblAppVersion = Text("version", "", 440, -925, Letters.Light with { Size = 30 }, 160).Faded(0.6f);
        if (Installation.IsDevelopment)
            DeveloperAids(general.lblAppVersion);
        return screen.Object;
    }

    protected Button PlayButton(string name, float y, int width, int height)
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
