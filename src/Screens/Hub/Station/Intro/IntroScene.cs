using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Hub;

/// <summary>The ship sinks past the planets, the moon rises to meet it, and the guide waves from the station.</summary>
[Scene(GameSetting.SCENE_OF_HUB_INTRO), Scene(SappLogin.HubIntro)]
sealed class IntroScene : HubDesign
{
    private const string Welcome = "Welcome to your space station!";
    private const float MoonRises = 2, Lands = 4.6f, Ends = 7.6f;

    protected override void Build()
    {
        Calls();
        var intro = Part<Hub_Intro>("intro");
        Sound("music", Resources.Sound("music/hub"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).PlayOnEnabled = true;
        var voice = Voice("narrator");
        Backdrop(Backdrops.Space());
        var planets = Planets();
        var (moon, guide) = Moon();
        var ship = Group("ship", 0, 0);
        ship.LocalScale = new(1.2f);
        using (Inside(ship))
            (intro.pilot, _) = Saucer();
        var flame = ship.Find("flame")!;
        flame.Show();
        var words = Text("welcome", Welcome, 0, 660, Letters.Golden with { Size = 100 }, 940, 290).Hidden();
        words.Object.Add(new SpokenLine { line = Welcome, narrator = voice.Object.Add(new Narrator { voice = voice }) });
        var confetti = Part<ParticleSystem>("hurrah", 0, 400).Confetti().Hidden();

        var events = Part<Hub_IntroAnimEvents>("flight");
        events.source = Sound("effects").Follows(AudioSettingType.SOUND_EFFECT);
        intro.circleBlocker = events.circleBlocker = Wipe();
        intro.animator = events.Animated().State("Flight", Ends + 1, clip => clip
            .On(planets).Position((0, 0, 0), (Lands, 0, 2900))
            .On(moon).Position((0, 0, -1500), (MoonRises, 0, -1500), (Lands - 0.4f, 0, 0))
            .On(ship).Position((0, 0, 0), (0.9f, -200, 80), (2, 200, -20), (3.2f, -140, 60), (Lands, -200, -760))
            .Turn((0, 0), (0.7f, 12), (1.7f, -14), (2.9f, 10), (Lands - 0.4f, 0)).Scale((0, 1), (MoonRises, 1), (Lands, 0.72f))
            .On(flame).Shown((0, true), (Lands - 0.1f, false))
            .On(words).Shown((0, false), (Lands, true)).PopIn(Lands)
            .At(0, () => events.PlaySound(Resources.Sound("rocket")))
            .At(Lands, () =>
            {
                events.PlaySound(Resources.Sound("confetti"));
                confetti.Object.Show();
                guide.Answer(isRight: true);
                intro.pilot.figure.Play(TolvikMulti_ZivoreroParts.Joy);
            })
            .At(Ends, events.GoToScene));
    }

    private SceneObject Planets()
    {
        var planets = Group("planets");
        using var _ = Inside(planets);
        Image("earth", "earth", 330, -420, 340);
        Image("comet", "comet", -340, 620, 200);
        Image("planet", "planet", -300, -950, 380);
        Image("satellite", "satellite", 340, -1500, 220);
        return planets;
    }

    private (SceneObject Moon, Hero Guide) Moon()
    {
        var moon = Group("moon", 0, -1500);
        using var _ = Inside(moon);
        Sprite("mountains", StationArt.Mountains(), 0, -130);
        Sprite("hills", StationArt.Hills(), 0, -290);
        Sprite("ground", StationArt.Ground(), 0, -650);
        var dome = Sprite("dome", StationArt.Dome(), 0, -60).Scaled(0.8f);
        using (Inside(dome))
        {
            const int width = 400, height = 500, middle = -230;
            Sprite("doorway", StationArt.Doorway(width, height), 0, middle);
            Sprite("frame", StationArt.DoorFrame(width, height, Tint.Orange), 0, middle + StationArt.Jamb / 2f);
        }

        Sprite("pad", StationArt.Pad(600, Tint.Orange), -200, -750);
        return (moon, Hero(Cast.Robot, 310, -760));
    }
}
