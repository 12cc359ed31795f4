using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>A map with a path, along which a character walks from place to place. A finger moves the map up and down.</summary>
public abstract class PathMap : Behaviour
{
    public const string Appear = "CharacterAppear", Run = "CharacterRunRight", Idle = "CharacterIdle";

    /// <summary>The map's y with the path's end in view, and with its beginning.</summary>
    public const float Far = -200, Near = 1000;

    /// <summary>How many signs are open from the start.</summary>
    protected const int OpenSigns = 2;

    private const float Arrived = 1, BackButtonBelow = 450;

    public SceneObject characterObjectParent, draggedMapObject, pathObject, zoneCoverPanel, backRocketButtonObject;

    public PositionTween guideCharacter, guideDialogue;
    public SceneObject dialogueObject;
    public AudioSource audioSource;
    public AudioClip? openningClip;

    /// <summary>Units a second.</summary>
    public float speed = 700;

    /// <summary>All places of the path, and those with a sign.</summary>
    [NotCopied] public SignOnPath[] pathNodeScriptList = [], gameNodeScriptList = [];

    /// <summary>Where the character stands, or which place it reaches next.</summary>
    [NotCopied] public int currentLocationIndex;
    [NotCopied] public int targetLocationIndex;
    [NotCopied] public bool isMoving, isDraggingMap;

    /// <summary>From the end of the greeting on.</summary>
    [NotCopied] public bool isAbleGaming;

    private bool isBackButtonShown;

    protected abstract Animator Character { get; }

    /// <summary>Where the character last stood at a game. It outlasts the scene.</summary>
    protected abstract int KeptPlace { get; set; }

    /// <summary>Walks to a place of the path. A new one may be named on the way.</summary>
    public virtual void MoveToSelectedGame(int in_targetIndex)
    {
        OnClickOffDialogue();
        OffAllGameDescriptionPanels();
        targetLocationIndex = Math.Clamp(in_targetIndex, 0, pathNodeScriptList.Length - 1);
        StepTowardsTarget();
        isMoving = true;
    }

    public virtual void OffAllGameDescriptionPanels()
    {
        foreach (var node in gameNodeScriptList)
            node.OnOffDescriptionPanel(false);
    }

    public void OnPressDragMap() => isDraggingMap = true;

    public void OnReleaseDragMap() => isDraggingMap = false;

    public void MoveMap(float by) => SetMap(draggedMapObject.Y + by);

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

    protected override void Start()
    {
        backRocketButtonObject.ScaleTo(0, 0);
        pathNodeScriptList = [.. pathObject.AllInChildren<SignOnPath>()];
        gameNodeScriptList = [.. pathNodeScriptList.Where(node => node.HasSign)];
        foreach (var (i, node) in pathNodeScriptList.Index())
            node.pathIndex = i;
        foreach (var (i, node) in gameNodeScriptList.Index())
            node.SetIsLocked(i >= OpenSigns);
        currentLocationIndex = Math.Clamp(KeptPlace, 0, pathNodeScriptList.Length - 1);
        characterObjectParent.LocalPosition = PlaceOf(currentLocationIndex);
    }

    protected override void Update()
    {
        if (isMoving)
            Walk();
        var isFarAway = isAbleGaming && draggedMapObject.Y < BackButtonBelow;
        if (isFarAway == isBackButtonShown)
            return;
        isBackButtonShown = isFarAway;
        backRocketButtonObject.ScaleTo(isFarAway ? 1 : 0, 0.1f);
    }

    protected virtual void OnArrived(SignOnPath place)
    {
        if (!place.isGame)
            return;
        place.OnOffDescriptionPanel(true);
        KeptPlace = place.pathIndex;
    }

    /// <summary>Shows where the path ends, and comes back.</summary>
    protected IEnumerator<Wait> RunLookAhead(float back)
    {
        SetMap(Far);
        yield return 1;
        draggedMapObject.MoveTo(0, Far, 0.5f);
        yield return 0.8f;
        draggedMapObject.MoveTo(0, back, 0.5f, Ease.InOut);
    }

    protected IEnumerator<Wait> RunGreeting()
    {
        guideCharacter.Forward();
        guideDialogue.Forward();
        yield return 0.5f;
        yield return audioSource.PlayOneShot(openningClip);
    }

    /// <summary>The clouds leave, and the first sign behind them opens.</summary>
    protected IEnumerator<Wait> RunNewZone()
    {
        zoneCoverPanel.FadeTo(0, 0.5f, Ease.BounceIn);
        yield return 0.8f;
        zoneCoverPanel.Hide();
        gameNodeScriptList[OpenSigns].PlayUnlockedAnimation();
    }

    protected Vector3 PlaceOf(int index) => pathNodeScriptList[index].Object.LocalPosition;

    protected void SetMap(float y) => draggedMapObject.LocalPosition = new(0, Math.Clamp(y, Far, Near), 0);

    private void Walk()
    {
        Character.Play(Run);
        var place = PlaceOf(currentLocationIndex);
        characterObjectParent.LocalPosition = Kit.MoveTowards(characterObjectParent.LocalPosition, place, speed * GameClock.FrameTime);
        if (Vector3.Distance(characterObjectParent.LocalPosition, place) > Arrived)
            return;
        if (currentLocationIndex == targetLocationIndex)
        {
            isMoving = false;
            (characterObjectParent.LocalPosition, characterObjectParent.LocalScale) = (place, Vector3.One);
            Character.Play(Idle);
            OnArrived(pathNodeScriptList[currentLocationIndex]);
            return;
        }
        StepTowardsTarget();
        // A game on the way is passed by.
        if (pathNodeScriptList[currentLocationIndex].isGame)
            StepTowardsTarget();
        characterObjectParent.LocalScale = new(PlaceOf(currentLocationIndex).X > place.X ? 1 : -1, 1, 1);
    }

    /// <summary>The next place on the way, which is never beyond the target and so never beyond the path.</summary>
    private void StepTowardsTarget() => currentLocationIndex += Math.Sign(targetLocationIndex - currentLocationIndex);
}

/// <summary>Where a finger takes hold of the map.</summary>
public sealed class MapHandle : Behaviour, IPressed, IDragged, IScrolled
{
    private const float Notch = 140;

    public PathMap navigator;

    public void OnPress(bool isPressed)
    {
        if (isPressed)
            navigator.OnPressDragMap();
        else
            navigator.OnReleaseDragMap();
    }

    public void OnDrag(Vector2 moved)
    {
        if (navigator.isDraggingMap)
            navigator.MoveMap(moved.Y);
    }

    public void OnScroll(float notches) => navigator.MoveMap(-notches * Notch);
}
