using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Menus;

/// <summary>The quest map: the child itself walks along the path, to games and to what stands beside it.</summary>
public sealed partial class Navigator : PathMap, IPlaysOffline
{
    /// <summary>Lies over the map until it has begun, and while a game is fetched.</summary>
    public SceneObject loadingPanel;

    /// <summary>A hand on the first game, until the child goes anywhere.</summary>
    public SceneObject firstPress;

    public Animator maleCharacterObject, femaleCharacterObject;

    /// <summary>Places without a game that can be tapped too.</summary>
    public List<PathNode> stations = [];

    protected override Animator Character =>
        SystemMenuV4.playerGender == SystemMenuV4.Gender.Male ? maleCharacterObject : femaleCharacterObject;

    protected override int KeptPlace
    {
        get => Quest_Prototype_QV.currentCharLocationIndex;
        set => Quest_Prototype_QV.SetUpCharPathNodeIndex(value);
    }

    public override void MoveToSelectedGame(int in_targetIndex)
    {
        // Before it has appeared the child can't walk.
        if (!Character.Object.Active)
            return;
        firstPress.Hide();
        base.MoveToSelectedGame(in_targetIndex);
    }

    public override void OffAllGameDescriptionPanels()
    {
        base.OffAllGameDescriptionPanels();
        foreach (var station in stations)
            station.Close();
    }

    protected override void Start()
    {
        base.Start();
        SetUpZones();
        SetMap(MapFor(currentLocationIndex));
        maleCharacterObject.Object.Hide();
        femaleCharacterObject.Object.Hide();
        loadingPanel.Hide();
        StartRoutine(RunOpening());
    }

    protected override void OnArrived(SignOnPath place)
    {
        base.OnArrived(place);
        stations.Find(station => station.index == place.pathIndex)?.OpenUpPanel();
    }

    /// <summary>Where the map lies when this place is in good view.</summary>
    private float MapFor(int index) => Math.Clamp(-150 - PlaceOf(index).Y, Far, Near);
}
