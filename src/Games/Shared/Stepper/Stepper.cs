using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>
/// − value +. A button that is held goes on counting, and soon in larger steps. One that can do nothing, at an end of the range or
/// under the lock, is grey.
/// </summary>
public sealed class Stepper : GameControl
{
    /// <summary>After so many steps of one hold, each of the next ones counts this many times.</summary>
    private const int SmallSteps = 10;
    internal const int Stride = 5;

    public Button less, more;
    public Label label;
    public AudioClip? lessSound, moreSound;

    /// <summary>What one press adds or takes away.</summary>
    public int step = 1;

    /// <summary>The plain sum that is shown for a value, such as tenths; null shows the number.</summary>
    public Func<int, string>? write;

    [Copied] private int value, lowest, highest;
    private readonly HoldRepeat repeat = new();

    /// <summary>− and +.</summary>
    public IEnumerable<SceneObject> Buttons => [less.Object, more.Object];

    public int Lowest => lowest;

    public int Highest => highest;

    /// <summary>Always within the range.</summary>
    public int Value
    {
        get => value;
        set
        {
            var before = this.value;
            this.value = Math.Clamp(value, lowest, highest);
            Show();
            if (this.value != before)
                Changed.Call();
        }
    }

    public void SetRange(int lowest, int highest)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(lowest, highest);
        (this.lowest, this.highest) = (lowest, highest);
        Value = value;
    }

    internal void StepDown() => Tap(-step, lessSound);

    internal void StepUp() => Tap(step, moreSound);

    protected override void OnCreated() => Show();

    protected override void Update()
    {
        var held = less.State == ButtonState.Pressed ? less : more.State == ButtonState.Pressed ? more : null;
        if (held is null)
            repeat.BeginAnew();
        else if (repeat.IsDue())
        {
            held.HasActed = true;
            var by = held == less ? -step : step;
            Step(repeat.Count > SmallSteps ? by * Stride : by, held == less ? lessSound : moreSound);
        }
    }

    protected override void OnLockSet() => ShowButtons();

    /// <summary>The end of a long hold is no tap.</summary>
    private void Tap(int by, AudioClip? sound)
    {
        if (repeat.Count == 0)
            Step(by, sound);
    }

    private void Step(int by, AudioClip? sound)
    {
        if (!Listens)
            return;
        Feel.Hear(sound);
        label.Object.Pop(1.25f);
        Value += by;
    }

    private void Show()
    {
        label.ShowSum(write?.Invoke(value) ?? $"{value}");
        ShowButtons();
    }

    private void ShowButtons() => (less.Enabled, more.Enabled) = (!IsLocked && value > lowest, !IsLocked && value < highest);
}
