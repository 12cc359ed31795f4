using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>The mastery path's map: a character walks from sign to sign, and a finger moves the map up and down.</summary>
public sealed class Navigator_QuestionSolver : Behaviour
{
    public const string Appear = "CharacterAppear", Run = "CharacterRunRight", Idle = "CharacterIdle";

    /// <summary>The map's y with the path's end in view, and with its beginning.</summary>
    public const float Far = -200, Near = 1000;

    /// <summary>How many signs are open from the start. A finished lesson opens the next one.</summary>
    private const int OpenSigns = 2;
    private const float Arrived = 1, BackButtonBelow = 450;

    public SceneObject characterObjectParent, draggedMapObject, pathObject, zoneCoverPanel, backRocketButtonObject, dialogueObject;
    public Animator characterAnimator;
    public PositionTween guideCharacter, guideDialogue;
    public AudioSource audioSource;
    public AudioClip? openningClip;

    /// <summary>Units a second.</summary>
    public float speed = 600;

    private bool isGoUp, isDraggingMap, isBackButtonShown;

    /// <summary>All places of the path, and those with a sign.</summary>
    [NotCopied] public PathNode_QuestionSolver[] pathNodeScriptList { get; private set; } = [];

    [NotCopied] public PathNode_QuestionSolver[] gameNodeScriptList { get; private set; } = [];

    [NotCopied] public int targetLocationIndex { get; private set; }

    /// <summary>Where the character stands, or which place it reaches next.</summary>
    [NotCopied] public int currentLocationIndex { get; private set; }

    /// <summary>From the end of the greeting on.</summary>
    [NotCopied] public bool isAbleGaming { get; private set; }

    [NotCopied] public bool isMoving { get; private set; }

    /// <summary>Walks to a place of the path. A new one may be named on the way.</summary>
    public void MoveToSelectedGame(int in_targetIndex)
    {
        targetLocationIndex = in_targetIndex;
        if (currentLocationIndex != targetLocationIndex)
        {
            isGoUp = currentLocationIndex < targetLocationIndex;
            Step();
        }
        OffAllGameDescriptionPanels();
        isMoving = true;
        characterAnimator.Play(Run, 0);
    }

    public void OffAllGameDescriptionPanels()
    {
        foreach (var node in gameNodeScriptList)
            node.OnOffDescriptionPanel(false);
    }

    public void OnPressDragMap() => isDraggingMap = true;

    public void OnReleaseDragMap() => isDraggingMap = false;

    public void OnClickBackRocketButton()
    {
        draggedMapObject.MoveTo(0, Near, 0.3f);
        MoveToSelectedGame(0);
    }

    public void OnClickOffDialogue()
    {
        if (!isAbleGaming)
            return;
        guideCharacter.Reverse();
        guideDialogue.Reverse();
        After(1, dialogueObject.Hide);
    }

    protected override void Start()
    {
        MoveMap(Near);
        backRocketButtonObject.LocalScale = default;
        pathNodeScriptList = [.. pathObject.AllInChildren<PathNode_QuestionSolver>()];
        gameNodeScriptList = [.. pathNodeScriptList.Where(node => node.HasSign)];
        foreach (var (i, node) in pathNodeScriptList.Index())
            node.pathIndex = i;
        foreach (var (i, node) in gameNodeScriptList.Index())
            node.SetIsLocked(i >= OpenSigns);
        currentLocationIndex = Math.Clamp(DataStorage_QuestionSolver.currentUserLevel, 0, pathNodeScriptList.Length - 1);
        characterObjectParent.LocalPosition = PlaceOf(currentLocationIndex);
        StartRoutine(StartScene());
    }

    protected override void Update()
    {
        if (isMoving)
            Walk();
        if (isDraggingMap)
            MoveMap(draggedMapObject.LocalPosition.Y);
        var isFarAway = isAbleGaming && draggedMapObject.LocalPosition.Y < BackButtonBelow;
        if (isFarAway == isBackButtonShown)
            return;
        isBackButtonShown = isFarAway;
        backRocketButtonObject.ScaleTo(isFarAway ? 1 : 0, 0.1f);
    }

    private void Walk()
    {
        var place = PlaceOf(currentLocationIndex);
        characterObjectParent.LocalPosition = Kit.MoveTowards(characterObjectParent.LocalPosition, place, speed * GameClock.FrameTime);
        if (Vector3.Distance(characterObjectParent.LocalPosition, place) > Arrived)
            return;
        if (currentLocationIndex == targetLocationIndex)
        {
            Arrive(place);
            return;
        }
        Step();
        // A game on the way is passed by.
        if (currentLocationIndex != targetLocationIndex && pathNodeScriptList[currentLocationIndex].isGame)
            Step();
        characterObjectParent.LocalScale = new(PlaceOf(currentLocationIndex).X > characterObjectParent.LocalPosition.X ? 1 : -1, 1, 1);
    }

    private void Step() => currentLocationIndex += isGoUp ? 1 : -1;

    private void Arrive(Vector3 place)
    {
        isMoving = false;
        (characterObjectParent.LocalPosition, characterObjectParent.LocalScale) = (place, Vector3.One);
        characterAnimator.Play(Idle);
        var node = pathNodeScriptList[currentLocationIndex];
        if (!node.isGame)
            return;
        node.OnOffDescriptionPanel(true);
        DataStorage_QuestionSolver.SetUpCharPathNodeIndex(currentLocationIndex);
    }

    private IEnumerator<Wait> StartScene()
    {
        MoveMap(Far);
        yield return 1;
        draggedMapObject.MoveTo(0, Far, 0.5f);
        yield return 0.8f;
        draggedMapObject.MoveTo(0, Near, 0.5f);
        characterAnimator.Play(Appear);
        guideCharacter.Forward();
        guideDialogue.Forward();
        yield return 0.5f;
        yield return audioSource.PlayOneShot(openningClip);
        isAbleGaming = true;
        if (DataStorage_QuestionSolver.currentGamePlayed != 1)
            yield break;
        zoneCoverPanel.FadeTo(0, 0.5f, Ease.BounceIn);
        yield return 0.8f;
        if (gameNodeScriptList.Length > OpenSigns)
            gameNodeScriptList[OpenSigns].PlayUnlockedAnimation();
    }

    private Vector3 PlaceOf(int index) => pathNodeScriptList[index].Object.LocalPosition;

    private void MoveMap(float y) => draggedMapObject.LocalPosition = new(0, Math.Clamp(y, Far, Near), 0);
}

/// <summary>Where a finger takes hold of the map.</summary>
public sealed class MapHandle : Behaviour, IPressed, IDragged
{
    public Navigator_QuestionSolver navigator;

    public void OnPress(bool isPressed)
    {
        if (isPressed)
            navigator.OnPressDragMap();
        else
            navigator.OnReleaseDragMap();
    }

    public void OnDrag(Vector2 moved) => navigator.draggedMapObject.LocalPosition += new Vector3(0, moved.Y, 0);
}
