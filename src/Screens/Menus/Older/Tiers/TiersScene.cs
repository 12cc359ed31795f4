using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus.Older.Ring;

namespace Tolvik.Screens.Menus.Older.Tiers;

/// <summary>The menu in three tiers: the topics, a topic's groups, and an orbit around a group's planets.</summary>
[Scene(Name)]
sealed class TiersScene : RingDesign
{
    public const string Name = "UI_Tiers";

    private const int HeaderY = 855, ListTop = 750, ListHeight = 1080, RowHeight = 164, GroupsY = -650, RingY = 230, CardY = -540, WaitingDepth = 20;

    private TopicTiers tiers;

    protected override void Build()
    {
        var hub = Part<UserMapAPI_SM2>(Tagger.uImanager).Tagged(Tagger.uImanager);
        var active = hub.Object.Add<ActivationManageTier1>();
        var playing = hub.Object.Add<PlayBTNDisable>();
        playing.disableNow = true;
        Part<UI2BgMusic>("music").bgMusic = [Resources.Sound("music/menu")!];
        Backdrop(Backdrops.Evening(seed: 4));
        tiers = Part<TopicTiers>("tiers");
        using (Inside(tiers))
        {
            using (Inside(tiers.firstTiers = Group("first tiers")))
            {
                Groups();
                Topics(active);
                IconButton("back", -440, HeaderY, Icon.Back, 140).Calls(() => RingRoad.Open(GameSetting.SceneOfMenu));
            }
            using (Inside(tiers.orbit = Group("orbit").Hidden()))
            {
                Here.Add<ActivatingChildren>();
                Orbit(playing);
            }
        }
        hub.shownWithMap = [tiers.Object];
        hub.loadingPage = tiers.card.loadingPage = LoadingPage(WaitingDepth);
    }

    private void Topics(ActivationManageTier1 active)
    {
        const int step = RowHeight + 16, width = 960;
        Text("title", "Topics", 0, HeaderY, Letters.Title, 700);
        tiers.rowStep = step;
        using var _ = Inside(tiers.rows = ScrollView("topics", 0, ListTop - ListHeight / 2f, 1080, ListHeight));
        active.mark = Sprite("mark", Look.Rounded(width + 22, RowHeight + 18, (RowHeight + 18) / 2)).Tinted(0xFFC93D).Deep(-1).Object;
        var row = Button("topic", 0, (ListHeight - step) / 2f, Look.Button(Tint.White), "", width, RowHeight).Hidden();
        var way = tiers.rowPrefab = row.Object.Add<Tier1ToTeir2>();
        (way.activMgr, way.tier2Object) = (active, tiers.groupsPlace);
        row.Calls(way.OnClick);
        using var __ = Inside(row);
        Sprite("picture", null, -390, 8, 110, 110);
        Text("name", "", 10, 8, Letters.Heading with { Size = 58, Markup = false }, 650, 90).Object.Add<GetSystemNameAPI>();
        using (Inside(Sprite("grade", Look.Circle(84), 410, 8).Tinted(Tint.Indigo.Lower)))
            way.grade = Text("number", "", 0, 0, Letters.Counter with { Color = Color.White }, 70);
    }

    private void Groups()
    {
        const int size = 190;
        tiers.groupStep = 238;
        Card("second tier", 0, GroupsY, 1000, 520);
        tiers.groupsPlace = Group("groups", 0, GroupsY - 16);
        tiers.headingPrefab = Text("heading", "", 0, 190, Letters.Heading with { Markup = false }, 900).Hidden().Object.Add<GetSystemNameAPI>();
        var group = Button("group", 0, 0, MenuArt.Badge(PlanetGroup.Training, size), size, size).Hidden();
        tiers.groupPrefab = group.Object.Add<TierGroup>();
        tiers.groupPrefab.tiers = tiers;
        group.Calls(tiers.groupPrefab.OnClick);
        using var _ = Inside(group);
        Sprite("sign", null, 0, 0, size, size);
        Text("name", "", 0, -144, Letters.Heading with { Size = 48, Markup = false }, 220).Object.Add<TextProcessorT2>();
    }

    private void Orbit(PlayBTNDisable playing)
    {
        PlanetsSetter ring;
        using (Inside(Group("ring", 0, RingY)))
        {
            Surroundings();
            ring = PlanetsRing();
        }
        var settling = ring.Object.Add<RotationTween>();
        (settling.Duration, settling.Method) = (0.3f, Ease.Out);
        OrbitName();
        var card = tiers.card = Part<TierPlanetCard>("planet card");
        using (Inside(card))
            PlanetCard(card);
        var cam = tiers.cam = Part<Tier3SwipeCam>("camera");
        (cam.trgt, cam.playButton, cam.playdis) = (ring.Object, card.play.Object, playing);
        // Below the middle of the planet in front, where no far one passes.
        cam.CamLookDir = new(0.5f, (960f + RingY - 250) / 1920);
        cam.Left = () =>
        {
            settling.Stop();
            card.Hide();
        };
        cam.Found = planet =>
        {
            var now = ring.Object.LocalAngles.Y;
            (settling.From, settling.To) = (new(0, now, 0), new(0, now + Kit.DeltaAngle(now, ring.NearestStop(now)), 0));
            settling.Restart();
            card.Show(planet);
        };
        IconButton("back to the topics", -440, HeaderY, Icon.Back, 140).Calls(tiers.Back);
    }

    private void PlanetCard(TierPlanetCard card)
    {
        const int width = 960, height = 520;
        using var _ = Inside(card.box = PopsIn(Group("box", 0, CardY)));
        Sprite("face", Look.Card(width, height));
        card.title = Text("title", "", 0, 178, Letters.Heading with { Size = 72, Markup = false }, 860, 104);
        card.skill = Text("skill", "", 0, 96, Letters.Body with { Markup = false }, 890, 62);
        card.stars = PlanetStars(-26, 124, MenuArt.EmptyStar(118));
        card.play = Button("play", 0, -232, Look.Go, "PLAY", 520, 176).Calls(card.Play);
    }

    private void OrbitName()
    {
        tiers.topicName = Text("topic", "", 50, HeaderY, Letters.Title with { Markup = false }, 780);
        tiers.groupSign = Sprite("group sign", null, -170, HeaderY - 130, 100, 100);
        tiers.groupName = Text("group", "", 60, HeaderY - 130, Letters.Light with { Size = 64, Markup = false }, 340);
    }
}
