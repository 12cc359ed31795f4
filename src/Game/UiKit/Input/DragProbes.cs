/*
 * Holds two separate probes that measure while something is dragged and leave the results in
 * public fields. In both, a press handler sets a flag, Update works while it is set, and the
 * release handler clears it. The last values therefore stay readable after the release. One probe
 * converts the position of a pad's knob, the other works out an angle at a protractor.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Writes down where the knob of a direction pad is drawn to.</summary>
public sealed class DirectionInputScript : Behaviour
{
    public SceneObject padObject, knodObject;
    public SceneObject? movingObject;
    public Vector3 movingDirection, calibration;
    public float padRadius, tiltMultiplier = 1.75f, screenRatio;
    [NotCopied] public bool isPressingKnod;
    [NotCopied] public Vector2 currentMousePos;
    [NotCopied] public Vector3 currentMouseWorldPos, currentMouseViewPos, currentMouseScreenPos, convertedPos;

    protected override void Start()
    {
        GameLog.Debug($"screen width: {Screen.Width}, screen height: {Screen.Height}");
        // A screen 540 wide gives 2.
        screenRatio = 1080 / Screen.Width;
        // Half the width of the pad's collider, or 0 if it has none.
        padRadius = (padObject.Find<Collider>()?.Bounds.Width ?? 0) / 2;
        isPressingKnod = false;
    }

    protected override void Update()
    {
        if (!isPressingKnod)
            return;
        // The 1 keeps the depth as it is when the position is divided by the size.
        var (knob, size) = (knodObject.Position, new Vector3(Screen.Size, 1));
        // The pointer itself; the three values below are worked out from the knob.
        currentMousePos = Pointer.ScreenPosition;
        currentMouseWorldPos = new Vector3(Screen.ToStage(new(knob.X, knob.Y)) / Camera.UnitsPerWorld, knob.Z) * screenRatio;
        currentMouseViewPos = knob / size * screenRatio;
        currentMouseScreenPos = knob * size * screenRatio;
    }

    public void OnPressingKnod() => isPressingKnod = true;

    public void OnReleasingKnod() => isPressingKnod = false;
}

/// <summary>Measures the angle at which something is held to a protractor.</summary>
public sealed class DragAngleScript : Behaviour
{
    public Vector3 startFrom0, startFrom180, cal1, cal2, cal3;

    /// <summary>0 to 180 degrees.</summary>
    [NotCopied] public float angleFrom0;
    public SceneObject protractorObject, draggableObject;
    [NotCopied] public Vector3 directionFromProtractor, directionOfMeasure;
    [NotCopied] public bool isDragging;
    [NotCopied] public Vector2 mousePos, screenMousePos;
    public float screenMultiplier;

    protected override void Start()
    {
        (startFrom0, startFrom180, screenMultiplier) = (new(-450, 0, 0), new(450, 0, 0), Screen.Height / 1920);
        GameLog.Debug($"screen height: {Screen.Height}, screen width: {Screen.Width}, screenMultiplier: {screenMultiplier}");
    }

    protected override void Update()
    {
        if (!isDragging)
            return;
        mousePos = Pointer.ScreenPosition;
        // Points from the dragged object to the protractor, so an object to the left gives 0
        // degrees and one to the right 180.
        directionFromProtractor = protractorObject.Position - draggableObject.Position;
        directionOfMeasure = Vector3.UnitX;
        // With the object at (0, 3) and the protractor at (0, 0), the dot product is 0 and the
        // angle 90; below it is 90 too. The lower bound on the length avoids dividing by zero when
        // both are in one place, which also gives 90. The clamp keeps rounding from pushing the
        // value past 1, where Acos has no answer.
        angleFrom0 = MathF.Acos(Math.Clamp(Vector3.Dot(directionFromProtractor, directionOfMeasure) / Math.Max(1e-6f, directionFromProtractor.Length()), -1, 1)) * (180 / MathF.PI);
    }

    public void OnPressingDraggableObject() => isDragging = true;

    public void OnReleaseDraggableObject() => isDragging = false;
}
