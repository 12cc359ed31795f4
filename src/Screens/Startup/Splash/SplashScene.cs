using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Startup;

/// <summary>The first scene: a rocket passes the planet, and the letters of the game's name hop one after the other.</summary>
[Scene("SplashScreen01", Index = 0)]
sealed class SplashScene : ScreenDesign
{
    protected override void Build()
    {
        Hub.Hub_SceneChecker.SeeToIt();
        Part<GameSetup>("GameSetup");
        Part<SplashScreenManager>("SplashScreenManager").useLoginSceneFromGameSetting = true;
        Backdrop(Backdrops.Evening());

        var logo = Part<SplashScreenLogo>("logo", 0, -40);
        logo.delayTime = 0.2f;
        using var _ = Inside(logo);
        var glow = Sprite("glow", Look.Glow(460), 0, 240, 1000).Tinted(0x60A8C8FF);
        var planet = Sprite("planet", PlanetArt.Of(0, 720), 0, 240);
        var rocket = Image("rocket", "rocket", 290, 560, 240);
        var letters = LogoLetters(-200);
        var chime = Sound("chime", Resources.Sound("magic")).Tagged(AudioSettingManager.SOUND_EFFECT_TAG);

        logo.Animated()
            .State("Idle", clip => clip.On(rocket).Offset((0, -1100, -900))).When(animator => animator.IsSet("bStart"), "Start")
            .State("Start", clip =>
            {
                clip.At(0, () =>
                {
                    AudioSettingManager.SetUpAllToFollowAudioSettings();
                    chime.Play();
                });
                clip.On(rocket).Offset((0, -1100, -900), (0.9f, 0, 0)).Eased(Ease.OutQuart).On(planet).Wobble(0.2f, 1.2f, 6).On(glow).Pulse(0.2f, 1.2f, 1.3f);
                for (var i = 0; i < letters.Length; i++)
                    clip.On(letters[i]).Jump(80, 0.35f + i * 0.12f);
            });
    }
}
