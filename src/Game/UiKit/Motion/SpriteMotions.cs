using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Shows pictures one after the other, over and over.</summary>
public sealed class AnimatingUI2DSprite : Behaviour
{
    public uint framesPerSprite = 4;
    public Picture[] spriteList = [];
    public Sprite? sRend;

    protected override void OnEnabled()
    {
        sRend = Object.Get<Sprite>();
        StartRoutine(RunAnimating());
    }

    private IEnumerator<Wait> RunAnimating()
    {
        while (true)
        {
            // Also lets the last picture stand a frame longer.
            yield return Wait.Frame;
            foreach (var picture in spriteList)
            {
                sRend!.Picture = picture;
                for (var frame = 0; frame < framesPerSprite; frame++)
                    yield return Wait.Frame;
            }
        }
    }
}

/// <summary>Lets an animation fill a sprite through a number.</summary>
public sealed class Animated2DSpriteFill : Behaviour
{
    public float fillAmount = 1;
    public Sprite? sprite;

    protected override void OnCreated() => sprite = Object.Get<Sprite>();

    protected override void Update() => sprite!.FillAmount = fillAmount;
}

/// <summary>An eyelid that closes from time to time.</summary>
public sealed class EyeBlinkScript : Behaviour
{
    public Sprite? eyeLidSpriteObject;

    /// <summary>Seconds from one blink to the next.</summary>
    public float secPerBlink;

    /// <summary>How many times a second the lid could close.</summary>
    public float blinkSpeed;
    public bool isActivated;

    /// <summary>The first blink comes after a random time between the two below.</summary>
    public bool randomGeneratedBlinkElapsedTime;
    public float minTime, maxTime;
    [NotCopied] public bool isLidDown, isLidUp;
    [NotCopied] public float currentTime;

    protected override void Start()
    {
        eyeLidSpriteObject = Object.Get<Sprite>();
        eyeLidSpriteObject.FillAmount = 0;
        isLidDown = isLidUp = false;
        currentTime = randomGeneratedBlinkElapsedTime ? GameRandom.Range(minTime, maxTime) : secPerBlink;
    }

    public void OnOffIsActivateEyeBlink(bool in_isOn) => isActivated = in_isOn;

    protected override void Update()
    {
        var lid = eyeLidSpriteObject!;
        if (isActivated && (currentTime -= GameClock.FrameTime) <= 0)
            (isLidDown, isActivated) = (true, false);
        if (isLidDown && (lid.FillAmount += GameClock.FrameTime * blinkSpeed) >= 0.9f)
            (lid.FillAmount, isLidDown, isLidUp) = (1, false, true);
        if (isLidUp && (lid.FillAmount -= GameClock.FrameTime * blinkSpeed) <= 0)
            (isLidUp, isActivated, currentTime) = (false, true, secPerBlink);
    }
}

/// <summary>Gives each of its widgets a colour of its own when it is shown.</summary>
public sealed class SpriteColorRandomizer : Behaviour
{
    public Widget[] sprites = [];
    public float hueMin, hueMax = 1, saturationMin, saturationMax = 1, valueMin, valueMax = 1;
    public bool isRandomizedOnceOnly;
    [NotCopied] public bool isColorRandomized;

    protected override void OnEnabled()
    {
        if (isRandomizedOnceOnly && isColorRandomized)
            return;
        foreach (var widget in sprites)
            widget.Color = Color.FromHsv(GameRandom.Range(hueMin, hueMax), GameRandom.Range(saturationMin, saturationMax), GameRandom.Range(valueMin, valueMax));
        isColorRandomized = true;
    }
}
