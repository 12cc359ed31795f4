using Tolvik.Engine;

namespace Tolvik.Game.Framework;

public enum GoState
{
    /// <summary>Grey: it takes no tap.</summary>
    Closed,

    /// <summary>Pale: there is no answer yet. A tap still reaches the game, whose rules say what it means.</summary>
    Quiet,

    /// <summary>Green and pulsing.</summary>
    Ready,
}

/// <summary>The button that hands an answer in. It looks at its game in every frame, so no game switches it.</summary>
public sealed class GoButton : Behaviour, IClicked
{
    private static readonly ButtonLook Pale = Look.Button(new("pale green", 0xF0FAEA, 0xC2E3BA, 0x7FA57E, 0x6A9A6C));

    public Func<bool> isOpen, hasAnswer;

    private GoState? shown;

    public GoState State => !isOpen() ? GoState.Closed : hasAnswer() ? GoState.Ready : GoState.Quiet;

    public void OnClick()
    {
        if (shown == GoState.Quiet)
            Object.Get<Animator>().Play("NotYet", 0);
    }

    // Its animator starts anew when it is shown again.
    protected override void OnEnabled() => shown = null;

    protected override void LateUpdate()
    {
        if (State is var state && state == shown)
            return;
        shown = state;
        var (button, look) = (Object.Get<Button>(), state switch { GoState.Ready => Look.Go, GoState.Quiet => Pale, _ => Look.Grey });
        button.Use(look);
        button.Enabled = state != GoState.Closed;
        var word = button.Caption!.Get<Label>();
        word.Style = look.Letters(word.Style.Size);
        Object.Get<Animator>().Play(state == GoState.Ready ? "Ready" : "Idle");
    }
}
