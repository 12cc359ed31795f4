using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.QuotientDriller;

/// <summary>One digit between two arrows, which is also shown over the column that is being drilled.</summary>
public sealed class DigitSelector : GameControl
{
    public Button less, more;

    /// <summary>Enters a 0 at once.</summary>
    public Button nought;

    public Label InputLabel, InputLabel2;

    /// <summary>Between the arrows. A touch on it takes the digit as it stands.</summary>
    public Sprite plate;

    [NotCopied]
    public int Value
    {
        get;
        set
        {
            field = value;
            foreach (var label in new[] { InputLabel, InputLabel2 })
                label.Text = $"{value}";
            Changed.Call();
        }
    }

    /// <summary>Below 0 comes 9.</summary>
    public void DecreaseInput() => Turn(Value > 0 ? Value - 1 : 9);

    /// <summary>After 9 comes 1.</summary>
    public void IncreaseInput() => Turn(Value < 9 ? Value + 1 : 1);

    protected override void OnLockSet() => (less.Enabled, more.Enabled, nought.Enabled) = (!IsLocked, !IsLocked, !IsLocked);

    private void Turn(int value)
    {
        if (!Listens)
            return;
        Value = value;
        InputLabel2.Object.Pop(1.25f);
    }
}
