using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary>Six lights. Half of them are lit at first, all at the launch, and none when it is called off.</summary>
public sealed class P327_ChargeBar : Behaviour
{
    public const int Count = 2 * P327_Knob.Revolutions;

    public P327_ChargeLight[] lights = [];

    private int cachedRevolutions;

    private int Lit => P327_Knob.Revolutions + cachedRevolutions;

    public void OnCompleteRevolution(int revolutions)
    {
        Feel.Hear(revolutions > cachedRevolutions ? "toggle-on" : "toggle-off");
        cachedRevolutions = revolutions;
        Show(instant: false);
    }

    public void ResetCharges()
    {
        cachedRevolutions = 0;
        Show(instant: true);
    }

    /// <summary>The next light dawns, or the last one fades.</summary>
    /// <param name="intensity">The part of a whole turn.</param>
    public void SetPartialLight(float intensity)
    {
        if (Lit < Count)
            lights[Lit].SetPartialOn(intensity);
        if (Lit > 0)
            lights[Lit - 1].SetPartialOn(1 + Math.Min(0, intensity));
    }

    private void Show(bool instant)
    {
        foreach (var (i, light) in lights.Index())
            light.Set(isOn: i < Lit, instant);
    }
}
