using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

/// <summary>An evening sky, and before it all that a game was: stars, skill, its way as a graph, points, and the place in the world.</summary>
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
        page.backgroundObject = Background("background", Backdrops.Evening());
        page.backgroundObjectForPracticeMode = Background("practice background", Backdrops.Space(2));
        using (Inside(page.resultPageObject = Group("result")))
        {
            Slides(Here, new(0, 2000, 0), default, 0.4f);
            page.resultPageTitleLabel = Text("title", "", 0, 866, Letters.Golden with { Size = 100 }, 1000);
            StarBar();
            Practice();
            Skill();
            page.resultProgressGraph = Graph(0, 196, 1.18f);
            NormalScores();
            World();
            page.tapToContinueObject = Group("tap to continue", 0, -862).Hidden();
            using (Inside(page.tapToContinueObject))
            {
                Here.Animated().State("Call", clip => clip.Pulse(0, 1.2f, 1.06f)).Loop();
                Text("word", "Tap to continue", 0, 0, Letters.Title with { Size = 64 }, 800);
            }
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
            Rays(690, 0.3f);
            return Here;
        }
    }

    private void StarBar()
    {
        using (Inside(page.starBarWin = Group("stars", 0, 692).Hidden()))
        {
            page.starBarFilling = StarTray(page, "tray", 12);
            page.starParticleObjects = [.. page.stars_On.Select(star => star.Child(0))];
        }
    }

    private void Practice()
    {
        using (Inside(page.practiceModeLabelObject = Group("practice").Hidden()))
        {
            using (Inside(Sprite("tray", Look.Pill(620, 150), 0, 692)))
                Text("word", "Practice", 0, 0, Letters.Title with { Size = 96 }, 520).Deep(1);
            Sprite("friend", Cast.Astronaut(Mood.Happy, 380), 0, -626).Animated().State("Stand", clip => clip.Breathe()).Loop();
        }
    }

    private void Skill()
    {
        page.lblSkillName = Text("skill", "", -460, 562, Letters.Light with { Size = 46, Align = TextAlign.Left }, 740);
        page.lblSkillName.Pivot = new(0, 0.5f);
        page.skillPercentageBarLabel = Text("percent", "0%", 470, 562, Letters.Light with { Size = 54, Align = TextAlign.Right }, 180);
        page.skillPercentageBarLabel.Pivot = new(1, 0.5f);
        page.skillPercentageBarSprite = FillBar("skill bar", 0, 506, 960, 50, Tint.Green);
    }

    private void NormalScores()
    {
        (page.scoreBodyObject, page.lblLifeBonus, page.lblStarBonus, page.lblTimeBonus, page.lblAccuracyBonus) = ScoreCard("scores");
        (page.totalScoreBoardObject, page.lblTotalBonus) = TotalBoard("total");
        using (Inside(page.totalScoreBoardObject))
        {
            page.newBestScoreObject = Sprite("record", Look.Button(Tint.Pink).Up(350, 76), 290, 84).Turned(3).Deep(3).Hidden().Object;
            using (Inside(page.newBestScoreObject))
                Text("text", "New High Score!", 0, 3, Look.Button(Tint.Pink).Letters(38), 310).Deep(4);
        }
        using (Inside(page.scoreBodyObject))
        {
            Text("best word", "Best Score", -230, -314, Letters.Light with { Size = 42, Align = TextAlign.Right }, 300).Pivot = new(1, 0.5f);
            page.lblBestScore = Popping(Text("best", "0", -120, -314, Letters.Light with { Size = 50, Color = 0xFFE07A }, 200));
            page.attemptNumberLabel = Popping(Text("attempts", "", 230, -314, Letters.Light with { Size = 42 }, 460)).Hidden();
        }

        (page.scoreBodyObjectForPracticeMode, page.lblLifeBonusForPracticeMode, page.lblStarBonusForPracticeMode,
            page.lblTimeBonusForPracticeMode, page.lblAccuracyBonusForPracticeMode) = ScoreCard("practice scores");
        (page.totalScoreBoardObjectForPracticeMode, page.lblTotalBonusForPracticeMode) = TotalBoard("practice total");
    }

    private (SceneObject Card, Label Life, Label Star, Label Time, Label? Accuracy) ScoreCard(string name)
    {
        using (Inside(Card(name, 0, -150, 960, 210, Tint.Cream).Hidden()))
            return (Here, Points("lives", -230, 46, "heart", "Lives"), Points("stars", 230, 46, "star", "Stars"),
                Points("time", showsAccuracy ? -230 : 0, -40, "stopwatch", "Time"), showsAccuracy ? Points("accuracy", 230, -40, "bullseye", "Accuracy") : null);
    }

    /// <summary>Comes in from the side once the parts are counted.</summary>
    private (SceneObject Board, Label Total) TotalBoard(string name)
    {
        var look = Look.Button(Tint.Orange);
        using (Inside(Sprite(name, look.Up(960, 140), Aside, -345)))
        {
            Image("trophy", "trophy", -390, 4, 92).Deep(1);
            Text("word", "Score", -150, 5, look.Letters(62), 340).Deep(1);
            return (Here, Popping(Text("number", "0", 230, 5, look.Letters(84), 420).Deep(1)));
        }
    }

    private void World()
    {
        using (Inside(page.percentileBodyObject = Group("world", 0, -668).Hidden()))
        using (Inside(Sprite("board", Look.Display(960, 220), -Aside, 0)))
        {
            page.worldTopObject = Here;
            Image("earth", "earth", 385, 0, 120).Deep(1);
            page.worldTopLabel = Text("top", "", 20, 0, Letters.Title with { Size = 68 }, 580, 160).Deep(1);
            using (Inside(page.badgeContainerObject = Group("badges", -370, 0).Hidden()))
            {
                page.badgeParticleObject = Part<ParticleSystem>("sparkle").Sparkle(240, 200).Deep(5).Hidden().Object;
                page.badgeObjects = [.. Badges.Select(badge => Image(badge, badge, 0, 0, 190).Deep(4).Hidden().Object)];
            }
        }
    }
}
