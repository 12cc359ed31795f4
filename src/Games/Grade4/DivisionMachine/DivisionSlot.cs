using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.DivisionMachine;

/// <summary>One place of the quotient: its part times the divisor, the wheel for their product, and a lock over it.</summary>
public sealed class DivisionSlot : Behaviour
{
    /// <summary>Of each small move of the machine.</summary>
    public const float Beat = 0.2f;

    /// <summary>The lamp's colours: asleep, open, right and wrong.</summary>
    public static readonly Color Old = 0xB7B9D6, Current = 0xFFD23F, Yay = 0x35D05F, Nay = 0xFF5040;

    public Widget hint;
    public Label hintLabel;
    public Sprite light;
    public ProductWheel wheel;

    /// <summary>Lies over the wheel while it is shut.</summary>
    public SceneObject shutter;

    /// <summary>Marks a wheel that is set already.</summary>
    public SceneObject padlock;

    public void Ask(int part, int divisor, bool isShut)
    {
        hintLabel.ShowSum($"{part}x{divisor}=");
        (hint.Alpha, wheel.Object.Get<Widget>().Alpha, light.Color) = (0, 0, Old);
        padlock.Hide();
        Shut(isShut, 0);
    }

    public Wait ShowHint(bool isOn) => hint.Object.FadeTo(isOn ? 1 : 0, Beat);

    public Wait ShowWheel(bool isOn) => wheel.Object.FadeTo(isOn ? 1 : 0, Beat);

    public Wait Shut(bool isShut, float seconds = Beat) => shutter.ScaleTo(new Vector3(1, isShut ? 1 : 0, 1), seconds);
}
