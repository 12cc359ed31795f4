using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Menus;

/// <summary>The quest map: the child walks along its path from place to place, and a finger moves the map up and down.</summary>
public sealed partial class Navigator : Behaviour, IPlaysOffline
{
    public const string Appear = "CharacterAppear", Run = "CharacterRunRight", Idle = "CharacterIdle";

    /// <summary>The map's y with the path's end in view, and with its beginning.</summary>
    public const float Far = -200, Near = 1000;

    private const float Arrived = 1, BackButtonBelow = 450;

    public SceneObject characterObjectParent, loadingPanel, draggedMapObject, pathObject, zoneCoverPanel, backRocketButtonObject;

    /// <summary>A hand on the first game, until the child goes anywhere.</summary>
    public SceneObject firstPress;

    public Animator maleCharacterObject, femaleCharacterObject;

    public PositionTween guideCharacter, guideDialogue;
    public SceneObject dialogueObject;
    public AudioSource audioSource;
    public AudioClip? openningClip;

    /// <summary>Units a second.</summary>
    public float speed = 700;

    /// <summary>All places of the path, and those with a game.</summary>
    [NotCopied] public PathNode_QV[] pathNodeScriptList = [], gameNodeScriptList = [];

    /// <summary>Places without a game that can be tapped too.</summary>
    public List<PathNode> stations = [];

    [NotCopied] public int targetLocationIndex, currentLocationIndex;
    [NotCopied] public bool isGoUp, isMoving, isOnGameLevel, isDraggingMap;

    /// <summary>From the end of the greeting on.</summary>
    [NotCopied] public bool isAbleGaming;

    private bool isBackButtonShown;

    private Animator Figure => SystemMenuV4.playerGender == SystemMenuV4.Gender.Male ? maleCharacterObject : femaleCharacterObject;

    /// <summary>Walks to a place of the path. A new one may be named on the way.</summary>
    public void MoveToSelectedGame(int in_targetIndex)
    {
        // Before it has appeared the child can't walk.
        if (!Figure.Object.Active)
            return;
        OnClickOffDialogue();
        firstPress.Hide();
        targetLocationIndex = Math.Clamp(in_targetIndex, 0, pathNodeScriptList.Length - 1);
        OffAllGameDescriptionPanels();
        StepTowardsTarget();
        (isMoving, isOnGameLevel) = (true, false);
    }

    public void OffAllGameDescriptionPanels()
    {
        foreach (var node in gameNodeScriptList)
            node.OnOffDescriptionPanel(false);
        foreach (var station in stations)
            station.Close();
    }

    public void OnOffCharacterRunningAnimation(bool in_isRunning)
    {
        if (in_isRunning)
            Figure.Play(Run);
    }

    public void OnPressDragMap() => isDraggingMap = true;

    public void OnReleaseDragMap() => isDraggingMap = false;

    public void MoveMap(float by) => SetMap(draggedMapObject.LocalPosition.Y + by);

    public void OnClickBackRocketButton()
    {
        draggedMapObject.MoveTo(0, Near, 0.3f);
        MoveToSelectedGame(0);
    }

    public void OnClickOffDialogue()
    {
        if (!isAbleGaming || !dialogueObject.Active)
            return;
        guideCharacter.Reverse();
        guideDialogue.Reverse();
        After(1, dialogueObject.Hide);
    }

    /// <summary>The next place on the way, which is never beyond the target and so never beyond the path.</summary>
    internal void StepTowardsTarget()
    {
        if (currentLocationIndex == targetLocationIndex)
            return;
        isGoUp = currentLocationIndex < targetLocationIndex;
        currentLocationIndex += isGoUp ? 1 : -1;
    }

    protected override void Start()
    {
        backRocketButtonObject.ScaleTo(0, 0);
        pathNodeScriptList = [.. pathObject.AllInChildren<PathNode_QV>()];
        gameNodeScriptList = [.. pathNodeScriptList.Where(node => node.isGame)];
        foreach (var (i, node) in pathNodeScriptList.Index())
            node.pathIndex = i;
        SetUpZones();
        (targetLocationIndex, currentLocationIndex) = (0, Math.Clamp(Quest_Prototype_QV.currentCharLocationIndex, 0, pathNodeScriptList.Length - 1));
        characterObjectParent.LocalPosition = PlaceOf(currentLocationIndex);
        SetMap(MapFor(currentLocationIndex));
        maleCharacterObject.Object.Hide();
        femaleCharacterObject.Object.Hide();
        loadingPanel.Hide();
        StartRoutine(RunOpening());
    }

    protected override void Update()
    {
        if (isMoving)
            Walk();
        var isFarAway = isAbleGaming && draggedMapObject.LocalPosition.Y < BackButtonBelow;
        if (isFarAway == isBackButtonShown)
            return;
        isBackButtonShown = isFarAway;
        backRocketButtonObject.ScaleTo(isFarAway ? 1 : 0, 0.1f);
    }

    private void Walk()
    {
        OnOffCharacterRunningAnimation(true);
        var place = PlaceOf(currentLocationIndex);
        characterObjectParent.LocalPosition = Kit.MoveTowards(characterObjectParent.LocalPosition, place, speed * GameClock.FrameTime);
        if (Vector3.Distance(characterObjectParent.LocalPosition, place) >= Arrived)
            return;
        if (currentLocationIndex == targetLocationIndex)
        {
            Arrive(place);
            return;
        }
        StepTowardsTarget();
        // A game on the way is passed by.
        if (pathNodeScriptList[currentLocationIndex].isGame)
            StepTowardsTarget();
        characterObjectParent.LocalScale = new(PlaceOf(currentLocationIndex).X > place.X ? 1 : -1, 1, 1);
    }

    private void Arrive(Vector3 place)
    {
        (isMoving, isOnGameLevel) = (false, true);
        (characterObjectParent.LocalPosition, characterObjectParent.LocalScale) = (place, Vector3.One);
        Figure.Play(Idle);
        var node = pathNodeScriptList[currentLocationIndex];
        if (node.isGame)
        {
            node.OnOffDescriptionPanel(true);
            Quest_Prototype_QV.SetUpCharPathNodeIndex(currentLocationIndex);
        }
        else
            stations.Find(station => station.index == currentLocationIndex)?.OpenUpPanel();
    }

    private Vector3 PlaceOf(int index) => pathNodeScriptList[index].Object.LocalPosition;

    /// <summary>Where the map lies when this place is in good view.</summary>
    private float MapFor(int index) => Math.Clamp(-150 - PlaceOf(index).Y, Far, Near);

    private void SetMap(float y) => draggedMapObject.LocalPosition = new(0, Math.Clamp(y, Far, Near), 0);
}
