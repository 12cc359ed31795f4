using Tolvik.Engine;
using Tolvik.Game.Contract;
using static Tolvik.Game.Core.GameSetup;

namespace Tolvik.Screens.Menus;

/// <summary>Builds the boxes of one grade from the held map, and keeps one of their buttons chosen.</summary>
public sealed class TopicSelectionList : Behaviour
{
    public PlanetSelectionMenuV4 menu;
    public ScrollView scrollView;

    /// <summary>Hidden, at the first box's place; the boxes are copies of it.</summary>
    public TopicSelectionBox boxPrefab;

    public float boxStep;

    /// <summary>Kindergarten first. Each has its mark as its first child.</summary>
    public SceneObject[] gradeButtons;

    private List<TopicSelectionBox> boxes = [];

    /// <summary>Those that have a planet, each with its place in the map's list.</summary>
    private static IEnumerable<(int Index, UserMap.SystemsData Item)> Topics =>
        (UserMap.currentUserMapResponse?.data?.system_planet ?? []).Index()
            .Where(topic => topic.Item.Grade() is >= 0 and < PlanetTree.Grades && topic.Item.subsystem!.Any(group => group.planet!.Count > 0));

    /// <param name="grade">0 for kindergarten. One without topics isn't shown.</param>
    public void ShowGrade(int grade)
    {
        if (Topics.Where(topic => topic.Item.Grade() == grade).ToArray() is not [_, ..] topics)
            return;
        menu.CreateTopicList(GameGrade.KINDERGARTEN + grade);
        boxes.ForEach(box => box.Object.DestroyNow());
        boxes = [.. topics.Select((topic, place) => MakeBox(topic.Index, topic.Item, place))];
        scrollView.ShowStart();
        foreach (var (number, button) in gradeButtons.Index())
            button.Child(0).Active = number == grade;
    }

    protected override void Start()
    {
        foreach (var (grade, button) in gradeButtons.Index())
            button.Alpha = Topics.Any(topic => topic.Item.Grade() == grade) ? 1 : 0.35f;
        ShowGrade(Topics.Select(topic => topic.Item.Grade()).FirstOrDefault());
    }

    protected override void LateUpdate()
    {
        foreach (var box in boxes)
            foreach (var button in box.subsystemButtons)
                if ((button.systemNumber, button.subsystemNumber) != (menu.selectedSystemNumber, menu.selectedSubsystemNumber))
                    button.OnDeselected();
    }

    private TopicSelectionBox MakeBox(int number, UserMap.SystemsData topic, int place)
    {
        var box = boxPrefab.Object.Copy().Get<TopicSelectionBox>().At(0, boxPrefab.Object.Y - place * boxStep);
        box.SetUp(menu.lastSelectedGrade, number, int.Parse(topic.system_id!));
        box.Object.Name = $"topic {box.systemID}";
        box.labelSystemName.ShowTerm(topic.name ?? "");
        box.labelSystemName.Shorten();
        box.icon.ChangeTopicType(TopicArt.TypeOf(topic.name ?? ""));
        foreach (var (i, button) in box.subsystemButtons.Index())
        {
            button.SetUp(menu, number, i + 1);
            button.isLocked = topic.subsystem!.ElementAtOrDefault(i + 1) is not { planet.Count: > 0 };
            button.buttonInNormal.Alpha = button.isLocked ? 0.25f : 1;
        }
        box.Object.Show();
        return box;
    }
}

/// <summary>A topic with a button for each of its groups.</summary>
public sealed class TopicSelectionBox : Behaviour
{
    public Label labelSystemName;
    public TopicIconChange icon;
    public TopicSelectionButton[] subsystemButtons;
    public GameGrade grade;
    public int systemNumber, systemID;

    public void SetUp(GameGrade grade, int systemNumber, int systemID) =>
        (this.grade, this.systemNumber, this.systemID) = (grade, systemNumber, systemID);
}

/// <summary>A group's button. A locked one answers with a closed envelope.</summary>
public sealed class TopicSelectionButton : Behaviour
{
    public SceneObject buttonInNormal, buttonInSelected;
    public Animator animatorEnvelope;
    public PlanetSelectionMenuV4? planetSelectionMenuRef;
    public int systemNumber, subsystemNumber;
    public bool isLocked;

    public void SetUp(PlanetSelectionMenuV4 menu, int system, int subsystem) =>
        (planetSelectionMenuRef, systemNumber, subsystemNumber) = (menu, system, subsystem);

    public void OnSelected()
    {
        if (isLocked)
        {
            animatorEnvelope.Object.Show();
            animatorEnvelope.Play("clip", 0);
            return;
        }
        (buttonInNormal.Active, buttonInSelected.Active) = (false, true);
        planetSelectionMenuRef?.OnTopicSelectionButtonSelected(systemNumber, subsystemNumber);
    }

    public void OnDeselected() => (buttonInNormal.Active, buttonInSelected.Active) = (true, false);
}
