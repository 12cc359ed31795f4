using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.QuotientDriller;

/// <summary>One digit between two arrows, which is also shown in the place that is asked for.</summary>
public sealed class DigitSelector : GameControl
{
    public Button less, more;

    /// <summary>Enters a 0 at once.</summary>
    public Button nought;

    public Label InputLabel, InputLabel2;

    /// <summary>Carries the digit between the arrows. A tap on it takes the digit as it stands, unless that was wrong here.</summary>
    public Button standing;

    [NotCopied]
    public int Value
    {
        get;
        set
        {
            field = value;
            InputLabel2.Text = $"{value}";
            Changed.Call();
        }
    }

    /// <summary>The arrow that leads to another digit.</summary>
    public SceneObject ArrowTo(int digit) => (Value < digit ? more : less).Object;

    /// <summary>Below 0 comes 9.</summary>
    public void DecreaseInput() => Turn(Value > 0 ? Value - 1 : 9);

    /// <summary>After 9 comes 1.</summary>
    public void IncreaseInput() => Turn(Value < 9 ? Value + 1 : 1);

    public void TakeInput() => Turn(Value);

    /// <summary>Null is a question mark, which stands there until the child has chosen.</summary>
    public void ShowInPlace(int? digit) => InputLabel.Text = digit is null ? "?" : $"{digit}";

    protected override void OnLockSet()
    {
        foreach (var button in new[] { less, more, nought, standing })
            button.Enabled = !IsLocked;
    }

    private void Turn(int value)
    {
        if (!Listens)
            return;
        standing.Enabled = true;
        Value = value;
        InputLabel2.Object.Pop(1.25f);
    }
}
