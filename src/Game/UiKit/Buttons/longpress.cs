/*
 * Changes the number in a label by one at a press and goes on changing it while the press lasts.
 * OnPress takes the first step and sets the flags; Update reads them each frame to place the
 * button, pick its picture and repeat the step. The release clears flags and timers, which readies
 * the next press. The label's text is the only store of the number.
 */
using System.Globalization;
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

#pragma warning disable CS8981 // Its name is all in small letters.

/// <summary>Steps a number up or down: once at a tap, and again and again while it is held.</summary>
public sealed class longpress : Behaviour, IPressed
{
    private const float FirstRepeat = 0.6f, RepeatEvery = 0.1f;

    /// <summary>The number.</summary>
    public Label target;

    public Sprite self;
    public Picture? pressedsprite;
    [NotCopied] public Picture? originalsprite;
    public AudioSource? source;
    public AudioClip? audioclip;

    /// <summary>Up, else down.</summary>
    public bool increase;

    public bool sound, positionwhenpressed, changesprite;
    public int targetmax, targetmin;

    /// <summary>Where the button stands while it is pressed.</summary>
    public float x, y, z;

    [NotCopied] public float ox, oy, oz;
    [NotCopied] public float timer, timer1;
    [NotCopied] public bool constantincrease, constantdecrease, once, pospress;

    private int Number
    {
        // Text that isn't a whole number counts as 0, so a step up from an empty label gives 1.
        get => int.TryParse(target.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
        set => target.Text = value.ToString(CultureInfo.InvariantCulture);
    }

    protected override void Start()
    {
        once = false;
        (ox, oy, oz) = (Object.X, Object.Y, Object.LocalPosition.Z);
        originalsprite = self.Picture;
    }

    public void OnPress(bool isPressed)
    {
        // Until the release clears the flag, further press calls take no step.
        if (!once)
        {
            once = pospress = true;
            (constantincrease, constantdecrease) = (increase, !increase);
            Number = increase ? Number + 1 : Math.Max(0, Number - 1);
            source?.PlayOneShot(audioclip);
        }
        if (!isPressed)
        {
            timer = timer1 = 0;
            constantincrease = constantdecrease = once = pospress = false;
        }
        if (sound)
            source?.Play();
    }

    protected override void Update()
    {
        self.Object.LocalPosition = positionwhenpressed && pospress ? new Vector3(x, y, z) : new(ox, oy, oz);
        self.Picture = changesprite && pospress ? pressedsprite : originalsprite;
        if (!constantincrease && !constantdecrease)
            return;
        timer += GameClock.FrameTime;
        timer1 += GameClock.FrameTime;
        // timer1 runs from the press, timer from the last repeat. The first repeat comes after 0.6
        // seconds, the next ones at least 0.1 seconds apart, and no frame takes more than one.
        if (timer1 >= FirstRepeat && timer >= RepeatEvery)
        {
            Number += increase ? 1 : -1;
            timer = 0;
            source?.PlayOneShot(audioclip);
        }
        // Stops at the limit of its own direction: with a targetmax of 10, a step from 10 to 11 is
        // set back to 10.
        if (increase ? Number >= targetmax : Number <= targetmin)
            Number = increase ? targetmax : targetmin;
    }
}
