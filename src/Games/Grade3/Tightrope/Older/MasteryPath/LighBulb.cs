using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>A light that blinks beside the hint button.</summary>
public sealed class LighBulb : Behaviour
{
    public Sprite lightObject;
    public bool isBlink;

    /// <summary>Seconds from one change to the next, and those that are left.</summary>
    public float blinkTimer = 0.5f, timer;

    public void turnOnLight() => isBlink = lightObject.Enabled = true;

    public void turnOffLight() => isBlink = lightObject.Enabled = false;

    protected override void Start() => timer = blinkTimer;

    protected override void Update()
    {
        if (!isBlink)
            return;
        timer -= GameClock.FrameTime;
        if (timer >= 0)
            return;
        lightObject.Enabled = !lightObject.Enabled;
        timer = blinkTimer;
    }
}
