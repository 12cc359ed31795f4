using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

/// <summary>A warm sky, a cup under its stars, and what the game was: its skill, its way as a graph, points, and the place in the world.</summary>
[Template("Prefabs/Panel_AdaptiveLearningResultPageForEnterprise"), Template("Prefabs/Panel_AdaptiveLearningResultPageForEnterprise_v2")]
sealed partial class AdaptiveResultTemplate : AdaptiveResultDesign
{
    private const int Aside = 1500;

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
        page.backgroundObjectForPracticeMode = Background("practice background", Backdrops.Evening());
        using (Inside(page.resultPageObject = Group("result")))
        {
            Slides(Here, new(0, 2000, 0), default, 0.4f);
            Outcome();
            (page.lblSkillName, page.skillPercentageBarLabel, page.skillPercentageBarSprite, page.resultProgressGraph) = SkillCard(150);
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
            Backdrop(picture);
            return Here;
        }
    }

    private void Outcome()
    {
        using (Inside(page.passedShow = Group("passed", 0, 650)))
            Image("trophy", "trophy", 0, 0, 260).Animated().State("Stand", clip => clip.Breathe()).Loop();
        using (Inside(page.failedShow = Group("failed", 0, 650)))
            Sprite("friend", Cast.Alien(Mood.Thinking, 280)).Animated().State("Think", clip => clip.Breathe()).Loop();
        using (Inside(page.starBarWin = Group("stars").Hidden()))
        {
            StarsOf(page, 858, 164, arch: 190);
            page.starParticleObjects = [.. page.stars_On.Select(star => star.Child(0))];
        }
        using (Inside(page.practiceModeLabelObject = Sprite("practice", Look.Pill(480, 112), 0, 866).Hidden().Object))
            Text("word", "Practice", 0, 0, Letters.Title with { Size = 72 }, 400).Deep(1);
        page.resultPageTitleLabel = Text("title", "", 0, 484, Letters.Golden with { Size = 96 }, CardWidth).Deep(5);
    }

    private void NormalScores()
    {
        (page.scoreBodyObject, page.lblLifeBonus, page.lblStarBonus, page.lblTimeBonus, page.lblAccuracyBonus) = PointsCard("scores", -246, showsAccuracy);
        page.scoreBodyObject.Hide();
        // It comes in from the side once the parts are counted.
        using (Inside(page.totalScoreBoardObject = Card("total", Aside, -486, CardWidth, 208, Tint.Yellow).Object))
        {
            page.lblTotalBonus = Total(38);
            var small = Letters.Value with { Size = 40, Color = Tint.Cream.Ink };
            Text("best word", "Best Score", -420, -48, small with { Align = TextAlign.Left }, 210).Deep(1).Pivot = new(0, 0.5f);
            page.lblBestScore = Popping(Text("best", "0", -205, -48, small with { Color = Letters.Value.Color, Align = TextAlign.Left }, 170)).Deep(1);
            page.attemptNumberLabel = Popping(Text("attempts", "", 420, -48, small with { Align = TextAlign.Right }, 440)).Deep(1).Hidden();
            (page.lblBestScore.Pivot, page.attemptNumberLabel.Pivot) = (new(0, 0.5f), new(1, 0.5f));
            using (Inside(page.newBestScoreObject = PopsIn(Sprite("record", Look.Button(Tint.Pink).Up(290, 76), -56, 46).Turned(5).Deep(3).Hidden()).Object))
                Text("text", "New High Score!", 0, 3, Look.Button(Tint.Pink).Letters(36), 256).Deep(4);
        }
    }

    private void PracticeScores()
    {
        (page.scoreBodyObjectForPracticeMode, page.lblLifeBonusForPracticeMode, page.lblStarBonusForPracticeMode,
            page.lblTimeBonusForPracticeMode, page.lblAccuracyBonusForPracticeMode) = PointsCard("practice scores", -270, showsAccuracy);
        page.scoreBodyObjectForPracticeMode.Hide();
        using (Inside(page.totalScoreBoardObjectForPracticeMode = Card("practice total", Aside, -530, CardWidth, 200, Tint.Yellow).Object))
            page.lblTotalBonusForPracticeMode = Total(8);
    }

    private void World()
    {
        using (Inside(page.percentileBodyObject = Group("world", 0, -668).Hidden()))
        using (Inside(page.worldTopObject = Sprite("board", Look.Pill(760, 108), -Aside, 0).Object))
        {
            Image("earth", "earth", 322, 0, 84).Deep(1);
            page.worldTopLabel = Text("top", "", 0, 0, Letters.Counter with { Size = 58, Color = Color.White }, 520).Deep(1);
            using (Inside(page.badgeContainerObject = Group("badges", -326, 0).Hidden()))
            {
                page.badgeParticleObject = Part<ParticleSystem>("sparkle").Sparkle(200, 150).Deep(5).Hidden().Object;
                page.badgeObjects = [.. Badges.Select(badge => Image(badge, badge, 0, 0, 130).Deep(4).Hidden().Object)];
            }
        }
    }

    /// <summary>A tap anywhere leads on. It looks like a button, because that is what a child looks for.</summary>
    private void CallToGoOn()
    {
        using (Inside(page.tapToContinueObject = Sprite("tap to continue", Look.Go.Up(720, 160), 0, -838).Hidden().Object))
        {
            Here.Animated().State("Come", clip => clip.PopIn()).Then("Call").State("Call", clip => clip.Pulse(0, 1.2f, 1.05f)).Loop();
            Text("word", "Tap to continue", 0, Look.Go.Lift(720, 160), Look.Go.Letters(70), 600).Deep(1);
            Sprite("hand", Look.Hand(130), 350, -44).Deep(2);
        }
    }
}
