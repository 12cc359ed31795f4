using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>The banner that drops in over any scene. It takes no touches.</summary>
[Template(AchievementSystem.Template)]
sealed class AchievementTemplate : ScreenDesign
{
    /// <summary>No scene's own camera shows this layer, so a moving one can't carry the banner away.</summary>
    private const string Layer = "Achievement";
    private const float Seconds = 3, Slide = 0.4f, Way = 360;

    protected override void Build()
    {
        var system = Here.Add<AchievementSystem>();
        (Here.Layer, Here.LocalScale) = (Layer, new(1 / Camera.UnitsPerWorld));
        var chime = Sound("chime", Resources.Sound("level-up")).Follows(AudioSettingType.SOUND_EFFECT);
        var shown = Panel("shown", GameSetup.UI_PANEL_DEPTH_OF_ALL_BLOCKER).Hidden();
        using var _ = Inside(shown);
        var camera = Part<Camera>("camera");
        (camera.Layers, camera.Order) = ([Layer], 1500);
        var banner = Group("banner", 0, 800);
        using var __ = Inside(banner);
        Card("card", 0, 0, 940, 230);
        Sprite("rays", Look.Rays(300), -335, 6).Tinted(0xFFFFD75E);
        system.spriteAchievementGetIcon = Image("icon", "trophy", -335, 6, 160);
        Text("heading", "Achievement unlocked!", 100, 56, Letters.Body, 640);
        system.labelAchievementGetName = Text("name", "", 100, -24, Letters.Heading, 640);
        system.animatorAchievementGet = shown.Animated();
        system.animatorAchievementGet.FollowsRealTime = true;
        system.animatorAchievementGet.State(AchievementSystem.BannerState, Seconds, clip => clip
            .On(banner).Offset((0, 0, Way), (Slide, 0, 0), (Seconds - Slide, 0, 0), (Seconds, 0, Way))
            .At(Slide / 2, () => chime.Play())
            .At(Seconds, system.AnimationFinished)
            .On(system.spriteAchievementGetIcon).Pulse(Slide));
    }
}
