using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

/// <summary>Above, stars, cup and friend; below, what the game was: its skill, its way as a graph, points, and the place in the world.</summary>
[Template("Prefabs/Panel_AdaptiveLearningResultPageForEnterprise"), Template("Prefabs/Panel_AdaptiveLearningResultPageForEnterprise_v2")]
sealed partial class AdaptiveResultTemplate : AdaptiveResultDesign
{
    private const int Aside = 1500, CardY = -234, TotalY = -586;

    private static readonly string[] Badges = ["trophy", "gold-medal", "silver-medal", "bronze-medal", "medal"];

    private AdaptiveLearningResultPageForEnterprise page;
    private bool showsAccuracy;

    protected override void Build()
    {
        // The older scoring doesn't count it.
        showsAccuracy = Here.Name.EndsWith("_v2", StringComparison.Ordinal);
        page = Here.Add<AdaptiveLearningResultPageForEnterprise>();
        Here.Add<ExternalAdaptiveLearningResultPageForEnterprise>().adaptiveLearningResultPageForEnterpriseRef = page;
        Here.Add<Panel>().Depth = PanelDepths.Result;
        (page.lifeBonusDuration, page.starBonusDuration, page.timeBonusDuration, page.totalBonusDuration) = (0.5f, 0.5f, 0.5f, 0.8f);
        page.planetListingArray = PlanetCatalog.Listings;
        page.followFromSceneInDailyMission = true;
        Sounds();

        Blocker("blocker");
        page.backgroundObject = Background("background", Backdrops.Sunset());
        page.backgroundObjectForPracticeMode = Background("practice background", Backdrops.Sunset(3));
        using (Inside(page.resultPageObject = Group("result")))
        {
            Slides(Here, new(0, 2000, 0), default, 0.4f);
            Outcome();
            (page.lblSkillName, page.skillPercentageBarLabel, page.skillPercentageBarSprite, page.resultProgressGraph) = SkillCard(CardY);
            NormalScores();
            PracticeScores();
            World();
            CallToGoOn();
        }
        CoinPage();
        NextGamePage();
    }

    private void Sounds()
    {
        Here.Add<AudioSource>();
        page.backgroundMusicAudioSource = Sound("music");
        page.backgroundMusicAudioSource.Volume = 0.5f;
        (page.winningMusicStartClip, page.winningMusicLoopingClip) = (Resources.Sound("magic"), Resources.Sound("music/result"));
        (page.clickingSound, page.s_starProgress, page.coinCollectingSound) = (Resources.Sound("tap"), Resources.Sound("tick"), Resources.Sound("coin"));
    }

    private SceneObject Background(string name, Picture picture)
    {
        using (Inside(Panel(name, PanelDepths.Result - 1).Hidden()))
        {
            var fade = Here.Add<AlphaTween>();
            (fade.From, fade.To, fade.Duration, fade.Enabled) = (0, 1, 0.3f, true);
            Skies(page, picture);
            return Here;
        }
    }

    private void Outcome()
    {
        using (OnlyWhen(page, isPassed: true))
        {
            Image("trophy", "trophy", 150, 410, 470).Animated().State("Stand", clip => clip.Breathe()).Loop();
            Cheerer(-170, 410, 500);
        }
        using (OnlyWhen(page, isPassed: false))
        {
            const string comfort = "Good try! You can do it!";
            Comforter(-180, 404, 490);
            using (Inside(Sprite("bubble", Look.Bubble(450, 290), 230, 380)))
                Text("comfort", comfort, 0, 22, Letters.Heading with { Size = 60 }, 390, 200);
            Sound("voice", Narrator.Line(comfort)).Follows(AudioSettingType.SOUND_EFFECT).PlayOnEnabled = true;
        }
        using (Inside(page.starBarWin = Group("stars").Hidden()))
        {
            StarsOf(page, 836, 190, arch: 200);
            page.starParticleObjects = [.. page.stars_On.Select(star => star.Child(0))];
        }
        page.practiceModeLabelObject = Ribbon("practice", "Practice", 0, 830, 520, 120).Cloth.Hidden().Object;
        page.resultPageTitleLabel = Text("title", "", 0, 90, Letters.Golden with { Size = 98 }, 1000).Deep(5);
    }

    private void NormalScores()
    {
        (page.scoreBodyObject, page.lblLifeBonus, page.lblStarBonus, page.lblTimeBonus, page.lblAccuracyBonus) =
            Points("scores", CardY, showsAccuracy);
        page.scoreBodyObject.Hide();
        // It comes in from the side once the parts are counted.
        using (Inside(page.totalScoreBoardObject = Card("total", Aside, TotalY, CardWidth, 196, Tint.Cream).Object))
        {
            page.lblTotalBonus = Total(38);
            (page.lblBestScore, page.attemptNumberLabel) = Best(-44);
            page.newBestScoreObject = PopsIn(Ribbon("record", "New High Score!", -66, 44, 320, 64).Cloth.Turned(5).Hidden()).Object;
        }
    }

    private void PracticeScores()
    {
        (page.scoreBodyObjectForPracticeMode, page.lblLifeBonusForPracticeMode, page.lblStarBonusForPracticeMode,
            page.lblTimeBonusForPracticeMode, page.lblAccuracyBonusForPracticeMode) = Points("practice scores", CardY, showsAccuracy);
        page.scoreBodyObjectForPracticeMode.Hide();
        using (Inside(page.totalScoreBoardObjectForPracticeMode = Card("practice total", Aside, TotalY, CardWidth, 196, Tint.Cream).Object))
            page.lblTotalBonusForPracticeMode = Total(8);
    }

    private void World()
    {
        using (Inside(page.percentileBodyObject = Group("world", 0, -738).Hidden()))
        using (Inside(page.worldTopObject = Group("board", -Aside)))
        {
            using (OnlyWhen(page, isPassed: true))
                Image("earth", "earth", 290, 0, 76).Deep(1);
            page.worldTopLabel = Text("top", "", 0, 0, Letters.Light with { Size = 56 }, 480).Deep(1);
            using (Inside(page.badgeContainerObject = Group("badges", -294, 0).Hidden()))
            {
                page.badgeParticleObject = Part<ParticleSystem>("sparkle").Sparkle(200, 150).Deep(5).Hidden().Object;
                page.badgeObjects = [.. Badges.Select(badge => Image(badge, badge, 0, 0, 100).Deep(4).Hidden().Object)];
            }
        }
    }

    /// <summary>Looks like a button, so that a child knows to tap. The page takes a tap anywhere.</summary>
    private void CallToGoOn()
    {
        const int width = 680;
        using (Inside(page.tapToContinueObject = Group("tap to continue", 0, -862).Hidden()))
        {
            Blocker("anywhere").Object.Add<EventTrigger>().Pressed.Add(page.ClickToContinue);
            using var _ = Inside(Sprite("button", Look.Go.Up(width, Finger)));
            Here.Animated().State("Come", clip => clip.PopIn()).Then("Call").State("Call", clip => clip.Pulse(0, 1.2f, 1.05f)).Loop();
            Text("word", "Tap to continue", 0, Look.Go.Lift(width, Finger), Look.Go.Letters(66), 560).Deep(1);
            Sprite("hand", Look.Hand(120), 330, -24).Deep(2);
        }
    }
}
