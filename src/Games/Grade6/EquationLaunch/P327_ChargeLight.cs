using Tolvik.Engine;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary>A lamp that glows in part while the knob is between two whole turns.</summary>
public sealed class P327_ChargeLight : Behaviour
{
    private const float TintTime = 0.167f, SwellTime = 0.5f;

    public static readonly Color LightOn = 0xFFD43D, LightOff = 0x3B3F86;

    private static readonly Color BorderOn = 0xFFF3C4, BorderOff = 0x6C72B8;

    public Sprite lightSprite, borderSprite;

    private bool? prevStateOn;

    public void Set(bool isOn, bool instant)
    {
        if (prevStateOn == isOn && !instant)
            return;
        prevStateOn = isOn;
        var seconds = instant ? 0 : TintTime;
        lightSprite.Object.ColorTo(isOn ? LightOn : LightOff, seconds);
        borderSprite.Object.ColorTo(isOn ? BorderOn : BorderOff, seconds);
        if (instant)
            return;
        borderSprite.Object.LocalScale = new(isOn ? 1.1f : 0.9f);
        borderSprite.Object.ScaleTo(1, SwellTime, Ease.Out);
    }

    public void SetPartialOn(float intensity)
    {
        if (intensity is <= 0 or >= 1)
        {
            Set(isOn: intensity >= 1, instant: false);
            return;
        }
        // Whatever comes next is a change, so that a half-lit lamp is never left as it is.
        prevStateOn = null;
        lightSprite.Object.ColorTo(Color.Lerp(LightOff, LightOn, intensity), 0);
        borderSprite.Object.ColorTo(Color.Lerp(BorderOff, BorderOn, intensity), 0);
    }
}
