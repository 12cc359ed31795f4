using Tolvik.Engine;
using Tolvik.Game.Contract;
using static Tolvik.Game.Contract.UserMap;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>
/// Makes the row of topics from the map in use: a button for each group that has a planet to play, grade after grade, and over
/// each grade's stretch a marker.
/// </summary>
public sealed class TopicRow : RingPiece
{
    /// <summary>1 once a topic was tapped on this device: the row then stands where it was left.</summary>
    public const string ForceSnapInt = "ForceSnapInt";

    /// <summary>From here on, ids stand for topics of kindergarten again.</summary>
    private const int ExtraTopics = 700;

    /// <summary>Hidden, at the first button's place; the buttons are copies of it.</summary>
    public ScrollButtonUI2 buttonPrefab;

    /// <summary>Kindergarten first; those of grades without topics stay hidden.</summary>
    public SetTopicIcons[] markers;

    public SettScrollVPosByGrade placement;

    /// <summary>Behind the last button, so that also the last grade can be moved to the row's beginning.</summary>
    public Widget end;

    public float step;

    [NotCopied] public List<ScrollButtonUI2> buttons = [];

    public static int GradeOf(SystemsData system) => system.Grade() is var grade && grade * 100 >= ExtraTopics ? 0 : grade;

    protected override void OnCreated()
    {
        base.OnCreated();
        var grades =
            from system in UserMapAPI_SM2.sPlanetResponse?.system_planet ?? []
            let grade = GradeOf(system)
            where grade >= 0
            orderby grade
            from group_ in system.subsystem!
            where PlanetSlots.CanBePlayed(group_)
            group (system, group_) by grade;
        foreach (var grade in grades)
        {
            var first = buttons.Count;
            foreach (var (system, group) in grade)
                buttons.Add(Make(system, group));
            markers[grade.Key].Cover(PlaceOf(first), PlaceOf(buttons.Count - 1), step);
            placement.posX[grade.Key] = PlaceOf(0) - PlaceOf(first);
            end.At(Screen.Width / 2 - placement.posX[grade.Key] - end.Width, 0);
        }
        // The letters of Chinese may come only now.
        Localiser.LanguageChanged.Add(Rewrite);
        // A grade without topics leads to the one before.
        for (var grade = 1; grade < PlanetTree.Grades; grade++)
            if (!markers[grade].Object.Active)
                placement.posX[grade] = placement.posX[grade - 1];
    }

    protected override void OnDestroyed() => Localiser.LanguageChanged.Remove(Rewrite);

    /// <summary>The topic of the last visit; on the first one of the child's grade.</summary>
    protected override void Start()
    {
        var known = buttons.Find(button => button.IsRemembered);
        (known ?? FirstOf(UserMapAPI_SM2.GradeNumber))?.OnClickHelper();
        if (StoredSettings.GetInt(ForceSnapInt) != 1 || !objr.scrollV.LoadScrollViewPos())
            placement.MoveSVToGrade();
    }

    public void ShowGrade(int grade)
    {
        placement.MoveTo(grade);
        FirstOf(grade)?.OnClick();
    }

    private void Rewrite() => objr.t2Btn?.Rewrite();

    private ScrollButtonUI2? FirstOf(int grade) => buttons.Find(button => PlaceOf(0) - button.Object.X <= placement.posX[grade]);

    private float PlaceOf(int number) => buttonPrefab.Object.X + number * step;

    private ScrollButtonUI2 Make(SystemsData system, SubSystems group)
    {
        var button = buttonPrefab.Object.Copy().Get<ScrollButtonUI2>();
        var thing = button.Object;
        (button.systemID, button.subSystemID) = (system.system_id!, group.subsystem_id!);
        (thing.Name, thing.LocalPosition) = ($"topic {system.system_id} {group.subsystem_id}", thing.LocalPosition with { X = PlaceOf(buttons.Count) });
        button.nameOverRing.systemName = system.name ?? "";
        thing.Find("picture")!.Get<Sprite>().Picture = TopicArt.Of(TopicArt.TypeOf(system.name ?? ""), 120);
        thing.Find("group")!.Get<Sprite>().Picture = MenuArt.Badge(PlanetSlots.KindOf(group), 64);
        thing.Show();
        return button;
    }
}
