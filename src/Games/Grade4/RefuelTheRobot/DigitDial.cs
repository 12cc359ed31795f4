using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>One digit between an up and a down button. After 9 comes 0.</summary>
public sealed class DigitDial : GameControl
{
    public Button up, down;
    public Label label;

    private int digit;

    [NotCopied]
    public int Digit
    {
        get => digit;
        set
        {
            digit = (value + 10) % 10;
            label.Text = $"{digit}";
            Changed.Call();
        }
    }

    /// <summary>What leads to another digit the short way round.</summary>
    public Button Towards(int other) => (other - digit + 10) % 10 > 5 ? down : up;

    public void OnClickIncreaseNumberButton() => Turn(1, "toggle-on");

    public void OnClickMinusNumberButton() => Turn(-1, "toggle-off");

    /// <summary>Draws the eye to both buttons for a moment.</summary>
    public void Call(float scale, float seconds)
    {
        foreach (var button in (Button[])[up, down])
            button.Object.ScaleTo(scale, seconds, Ease.InOut);
    }

    protected override void OnLockSet() => (up.Enabled, down.Enabled) = (!IsLocked, !IsLocked);

    private void Turn(int by, string sound)
    {
        if (!Listens)
            return;
        Feel.Hear(sound);
        Digit += by;
        label.Object.Pop(1.2f);
    }
}
