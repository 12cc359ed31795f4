using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.SplitAndAdd;

/// <summary>What a child counts the tens or the ones with. It opens when all parts are sorted, and closes when it is submitted.</summary>
public sealed class Counter : Behaviour
{
    private static readonly Color Plain = 0x3A2A8C, Corrected = 0xE0303A;

    public Stepper stepper;
    public Button submit;

    [NotCopied] public bool IsReady { get; private set; }

    [NotCopied] public bool IsSubmitted { get; private set; }

    public int Value => stepper.Value;

    public void Reset()
    {
        stepper.Value = 0;
        stepper.label.Color = Plain;
        IsSubmitted = false;
        Switch(on: false);
    }

    public void Open() => Switch(on: true);

    public void Close()
    {
        IsSubmitted = true;
        Switch(on: false);
    }

    public void Correct(int value)
    {
        stepper.Value = value;
        stepper.label.Color = Corrected;
    }

    private void Switch(bool on) => (IsReady, stepper.IsLocked, submit.Enabled) = (on, !on, on);
}
