using Tolvik.Engine;

namespace Tolvik.Screens.Accounts;

/// <summary>A player's card grows and shakes while it is held, and then slides its two buttons out. A shorter press is a tap.</summary>
public sealed class SappLongPress : Behaviour, IPressed, IClicked
{
    private const float holdtimelimit = 2, Growth = 0.06f, ShakeDegrees = 1.2f, ShakeSpeed = 45;

    public SappProfile card;

    /// <summary>Forward slides the buttons out.</summary>
    public PositionTween buttons;

    private float presstimer;
    private bool pressed, wasHeld;

    public Handlers Tapped { get; } = new();

    public void OnPress(bool isPressed)
    {
        Rest();
        if (isPressed)
            (pressed, wasHeld) = (card.profiledetails is not null, false);
    }

    public void OnClick()
    {
        if (!wasHeld)
            Tapped.Call();
    }

    public void HideButtons() => buttons.Reset().Object.Hide();

    protected override void OnDisabled() => Rest();

    protected override void Update()
    {
        if (!pressed)
            return;
        presstimer += GameClock.FrameTime;
        if (presstimer > holdtimelimit)
        {
            Rest();
            wasHeld = true;
            buttons.Object.Show();
            buttons.Forward();
        }
        else if (!buttons.Object.Active)
            this.Scaled(1 + Growth * presstimer / holdtimelimit).Turned(MathF.Sin(presstimer * ShakeSpeed) * ShakeDegrees);
    }

    private void Rest()
    {
        (pressed, presstimer) = (false, 0);
        this.Scaled(1).Turned(0);
    }
}
