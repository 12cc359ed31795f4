using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.GameSetting;

namespace Tolvik.Screens.Menus;

/// <summary>What the scenes of all planet menus place alike.</summary>
abstract class MenuDesign<T> : ClaimsDesign where T : PlanetMenu, new()
{
    protected const int HeaderY = 872, HeaderHeight = 112, GradesY = 722, BandY = -850, OffStage = 340;
    protected const int LoadingPageDepth = 20, DialogDepth = 30;

    protected T Menu { get; private set; }

    protected override void Build()
    {
        Menu = Part<T>("menu");
        Menu.audioSourceBGM = Sound("music", Resources.Sound("music/menu"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC);
        Menu.audioSourceSFX = Sound("effects").Follows(AudioSettingType.SOUND_EFFECT);
        using (Inside(Menu.loadingPage = Panel("loading", LoadingPageDepth).Object))
        {
            Blocker("blocker");
            // Most waits are over before it is seen.
            var words = Text("words", "Loading...", 0, BandY, Letters.Light with { Size = 64 }, 560);
            words.Animated().State("Wait", clip => clip.Alpha((0, 0), (0.7f, 0), (1, 1)));
        }
    }

    protected PositionTween SlidesIn(string name, float fromX, float fromY, Action content)
    {
        var tween = Part<PositionTween>(name, fromX, fromY);
        (tween.From, tween.To, tween.Duration, tween.Method, tween.Enabled) = (new(fromX, fromY, 0), default, 0.35f, Ease.Out, false);
        using (Inside(tween))
            content();
        return tween;
    }

    /// <summary>For the header's row; returns the stars' number. In practice mode a badge takes their place.</summary>
    protected Label CoinsAndStars()
    {
        Menu.labelUserInfo4 = Counter("coins", "", 105, 0, 290, Resources.Picture("coin"), HeaderHeight);
        var stars = Counter("stars", "", 390, 0, 240, Look.Star(168), HeaderHeight);
        Menu.groupStarsObject = stars.Object.Parent!;
        using (Inside(Menu.practiceModeBadgeObject = Sprite("practice", Look.Orange.Up(240, HeaderHeight), 390).Hidden().Object))
            Text("word", "Practice", 0, 4, Look.Orange.Letters(46), 200);
        return stars;
    }

    protected void HubAndClaimButtons()
    {
        Menu.disabledButtonsForPracticeMode.Add(IconButton("hub", -430, BandY, Icon.Home, 150).Calls(() => Menu.LeaveFor(SCENE_OF_HUB)));
        ClaimButtons(Menu, 0, BandY);
    }
}
