using Tolvik.Engine;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>A pin of the circuit: a bulb, or an arrow with a ray of light behind it.</summary>
public sealed class P53_TriggerScript_303 : Behaviour
{
    private const float BlinkingSize = 0.8f, BlinkingTime = 0.8f;

    public SceneObject mainTriggerObject, lit;

    /// <summary>An arrow has the one, a dot the other.</summary>
    public SceneObject? lightRaySpriteObject, blinkSprite;

    public float rayTime = 0.1f;

    private bool isLit;

    public void OnLight(bool isOn)
    {
        if (isOn == isLit)
            return;
        isLit = isOn;
        lit.Active = isOn;
        lightRaySpriteObject?.ScaleTo(isOn ? 1 : 0, isOn ? rayTime : 0);
    }

    public void OnOffNodeBlinkAnimation(bool isOn)
    {
        if (blinkSprite is null)
            return;
        blinkSprite.Active = isOn;
        if (isOn)
            mainTriggerObject.ScaleTo(BlinkingSize, BlinkingTime, Ease.BounceOut);
    }

    /// <summary>Dark, and in its full size.</summary>
    public void ResetTrigger()
    {
        OnLight(false);
        OnOffNodeBlinkAnimation(false);
        mainTriggerObject.ScaleTo(1, 0);
    }
}
