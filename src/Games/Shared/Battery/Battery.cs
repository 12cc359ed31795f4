using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>
/// Holds a fraction as charge: as many cells as the denominator, as many of them lit as the numerator. Equal fractions stand at one
/// height. It can be tapped, and is made a piece to be dragged by <c>SnapPiece(board, battery.body)</c>.
/// </summary>
public sealed class Battery : GameControl, IPressed, IClicked
{
    /// <summary>Closer lines couldn't be told apart.</summary>
    private const int MostCells = 24;

    public Sprite body, charge, cells;

    /// <summary>The fraction in writing, where the battery bears it. Nothing is written there before it holds one.</summary>
    public Label? label;
    public AudioClip? unitSound;

    [Copied] private Fraction fraction = new(0, 1);
    private Routine? charging;

    /// <summary>The child has tapped it.</summary>
    public Handlers Touched { get; } = new();

    /// <summary>In its own terms, which may be above one; the battery then looks full.</summary>
    public Fraction Fraction
    {
        get => fraction;
        set
        {
            charging?.Stop();
            Show(value, seconds: 0);
        }
    }

    public bool IsFull => fraction >= 1;

    /// <summary>One cell after the other, up or down, in the parts of the goal.</summary>
    public Routine ChargeTo(Fraction goal, float secondsEach = 0.25f)
    {
        charging?.Stop();
        return charging = StartRoutine(RunCharging(goal, secondsEach));
    }

    protected override void OnCreated() => Show(fraction, seconds: 0);

    void IPressed.OnPress(bool isPressed)
    {
        if (Listens && Touched.Count > 0)
            body.Object.SwellTo(new(isPressed ? Feel.SlightlySwollen : 1));
        // Many a child taps a battery that only stands there, or draws it onto the next one to add them.
        else if (!isPressed && Touched.Count == 0 && !Object.Has<DragPiece>())
            RandomTScaleScript.ShowHandNow();
    }

    void IClicked.OnClick()
    {
        if (Listens)
            Touched.Call();
    }

    private IEnumerator<Wait> RunCharging(Fraction goal, float secondsEach)
    {
        var parts = goal.Denominator;
        while (fraction != goal)
        {
            var level = fraction * parts;
            Show(new(fraction < goal ? level.Whole + 1 : level.IsWhole ? level.Whole - 1 : level.Whole, parts), secondsEach);
            Feel.Hear(unitSound);
            yield return secondsEach;
        }
        Show(goal, seconds: 0);
    }

    /// <summary>Parts too small for lines of their own are drawn in tens where those come out even, and else not at all.</summary>
    private static int CellsOf(int parts) => parts <= MostCells ? parts : parts % 10 == 0 ? 10 : 1;

    private void Show(Fraction value, float seconds)
    {
        var hasChanged = !fraction.HasTermsOf(value);
        fraction = value;
        var height = (int)(cells.Height * Math.Clamp((float)value, 0, 1));
        charge.Object.HeightTo(height, seconds, Ease.Out);
        cells.Picture = BatteryArt.Cells(cells.Width, cells.Height, CellsOf(value.Denominator));
        if (!hasChanged)
            return;
        label?.ShowSum(value);
        Changed.Call();
    }
}
