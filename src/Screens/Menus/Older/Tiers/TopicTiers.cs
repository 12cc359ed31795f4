using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Screens.Menus.Older.Ring;

namespace Tolvik.Screens.Menus.Older.Tiers;

/// <summary>Fills the tiers from the map in use: a row for each topic, its groups, and the planets of the group that is opened.</summary>
public sealed class TopicTiers : Behaviour
{
    /// <summary>Hidden; the topics' rows and groups are copies of them.</summary>
    public Tier1ToTeir2 rowPrefab;

    /// <inheritdoc cref="rowPrefab"/>
    public TierGroup groupPrefab;

    /// <inheritdoc cref="rowPrefab"/>
    public GetSystemNameAPI headingPrefab;

    public ScrollView rows;
    public SceneObject groupsPlace, firstTiers, orbit;
    public Tier3SwipeCam cam;
    public TierPlanetCard card;
    public float rowStep, groupStep;

    /// <summary>Over the orbit: the topic, and which of its groups.</summary>
    public Label topicName, groupName;
    public Sprite groupSign;

    private readonly List<(Tier1ToTeir2 Row, int Grade)> topics = [];

    private static string PlaceKey => RingRoad.PlayersKey("LastGroupOfTiers");

    /// <summary>Into the third tier.</summary>
    public void Open(TierGroup group)
    {
        StoredSettings.SetText(PlaceKey, group.Object.Name);
        firstTiers.Hide();
        card.Hide();
        orbit.Show();
        var setter = cam.trgt.Get<PlanetsSetter>();
        setter.DisablePlanets(UserMapAPI_SM2.NumOfPlanets(group.SystemID, group.SubSystemID));
        setter.ShowComingSoonPlanet();
        PlanetSlots.Write(setter, group.SystemID, group.SubSystemID);
        topicName.Text = MapText.Title(UserMapAPI_SM2.SystemName(group.SystemID));
        topicName.Shorten();
        groupName.Text = MapText.Title(UserMapAPI_SM2.SubSystemName(group.SystemID, group.SubSystemID));
        groupSign.Picture = group.Object.Find("sign")!.Get<Sprite>().Picture;
        cam.LookAgain();
    }

    public void Back()
    {
        orbit.Hide();
        firstTiers.Show();
    }

    protected override void OnCreated()
    {
        var systems = (UserMapAPI_SM2.sPlanetResponse?.system_planet ?? []).Where(system => system.subsystem!.Exists(PlanetSlots.CanBePlayed))
            .OrderBy(TopicRow.GradeOf).ToArray();
        foreach (var (place, system) in systems.Index())
            MakeRow(system, place);
    }

    /// <summary>Back from a game the child finds the group that it was opened from, at first the topics of its grade.</summary>
    protected override void Start()
    {
        var last = StoredSettings.GetText(PlaceKey);
        var group = groupsPlace.AllInChildren<TierGroup>(hiddenToo: true).FirstOrDefault(group => group.Object.Name == last);
        var known = topics.Find(topic => group is null ? topic.Grade >= UserMapAPI_SM2.GradeNumber : topic.Row.tier2Object == group.Object.Parent);
        if ((known.Row ?? topics.FirstOrDefault().Row) is not { } row)
            return;
        row.OnClick();
        rows.MoveBy(new(0, rowPrefab.Object.Y - row.Object.Y));
        if (group is not null)
            Open(group);
    }

    private void MakeRow(UserMap.SystemsData system, int place)
    {
        var row = rowPrefab.Object.Copy().Get<Tier1ToTeir2>().At(0, rowPrefab.Object.Y - place * rowStep);
        row.Object.Name = "topic " + system.system_id;
        row.Object.Find("name")!.Get<GetSystemNameAPI>().systemID = system.system_id!;
        row.Object.Find("picture")!.Get<Sprite>().Picture = TopicArt.Of(TopicArt.TypeOf(system.name ?? ""), 110);
        row.grade.Text = PlanetTree.NameOfGrade(TopicRow.GradeOf(system));
        topics.Add((row, TopicRow.GradeOf(system)));
        row.tier2Object = new SceneObject("groups of " + system.system_id, groupsPlace) { Active = false };
        var heading = headingPrefab.Object.Copy(row.tier2Object).Get<GetSystemNameAPI>();
        heading.systemID = system.system_id!;
        heading.Object.Show();
        var groups = system.subsystem!.FindAll(PlanetSlots.CanBePlayed);
        foreach (var (i, group) in groups.Index())
        {
            var button = groupPrefab.Object.Copy(row.tier2Object).Get<TierGroup>().At((i - (groups.Count - 1) / 2f) * groupStep, 0);
            (button.systemID, button.subSystemID) = (system.system_id!, group.subsystem_id!);
            button.Object.Name = $"group {system.system_id} {group.subsystem_id}";
            button.Object.Find("sign")!.Get<Sprite>().Picture = MenuArt.Badge(PlanetSlots.KindOf(group), 170);
            button.Object.Show();
        }
        row.Object.Show();
    }
}

/// <summary>A group of the second tier.</summary>
public sealed class TierGroup : Behaviour, IGroupButton
{
    public string systemID = "", subSystemID = "";
    public TopicTiers tiers;

    public string SystemID => systemID;

    public string SubSystemID => subSystemID;

    public void OnClick() => tiers.Open(this);
}

/// <summary>The planet that the third tier looks at.</summary>
public sealed class TierPlanetCard : Behaviour
{
    public Label title, skill;
    public SceneObject box;
    public Button play;
    public SceneObject loadingPage;
    public PanelStarScript stars;

    private FillHeaderAndDescBox? shown;

    public void Show(SceneObject planet)
    {
        shown = planet.Get<FillHeaderAndDescBox>();
        (title.Text, skill.Text) = (shown.planetHeader, shown.planetDesc);
        title.Shorten();
        skill.Shorten();
        play.Enabled = shown.sceneToLoad.Length > 0;
        foreach (var star in stars.starArr)
            star.Hide();
        stars.setStar(UserMapAPI_SM2.StarsOf(shown.planetID));
        box.Show();
    }

    public void Hide() => box.Hide();

    /// <summary>By way of the loading page, at the level that the planet stands at.</summary>
    public void Play()
    {
        if (shown is not { sceneToLoad.Length: > 0 })
            return;
        OlderMenu.OpenAtChosenLevel(shown.sceneToLoad, RingRoad.GradeOf(shown.planetID), loadingPage, LoadingPageScene.LeadTo);
    }
}
