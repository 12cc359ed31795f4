using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ControlPanel;

/// <summary>
/// One column of the panel: a term, and below it the knob that sets it if it is hidden. The term stays "?" until the knob was
/// turned, but what stands in the knob's window counts from the start.
/// </summary>
public sealed class AnswerKnob_P268 : Behaviour
{
    private const float QuarterTurn = -90;

    private static readonly Color Set = 0x032D00;

    /// <summary>The term, on its card or in the slot of a hidden one.</summary>
    public SceneObject node, card, slot;
    public Label node_Label;

    /// <summary>The window with the values. Only a live knob has one.</summary>
    public NumberWheel wheel;
    public Sprite spriteKnob;

    private IReadOnlyList<int> list_AnswerStrings = [];

    /// <summary>The place of the number beside the window that the finger has taken.</summary>
    private int? taken;

    [NotCopied] public int Term { get; private set; }

    [NotCopied] public bool IsLive { get; private set; }

    [NotCopied] public bool HasTurned { get; private set; }

    public int Chosen => list_AnswerStrings[wheel.Value];

    /// <summary>Where the wheel has the hidden term.</summary>
    public int RightPlace => list_AnswerStrings.Index().First(option => option.Item == Term).Index;

    public bool IsRight => !IsLive || Chosen == Term;

    public void Stand(float x)
    {
        Object.Show();
        node.Show();
        this.At(x, 0);
        node.LocalPosition = new(x, node.Y, 0);
    }

    public void Leave()
    {
        Object.Hide();
        node.Hide();
    }

    public void Show(int term)
    {
        SetUp(term, isLive: false);
        node_Label.Tinted(Letters.Heading.Color).ShowNumber(term);
    }

    /// <summary>The first option stands in the window at the start, so it is never the right one: that may have any other place.</summary>
    public void Ask(int term, IReadOnlyList<int> options)
    {
        SetUp(term, isLive: true);
        list_AnswerStrings = GameRandom.Dice.Until(dice => dice.Shuffled(options), order => order[0] != term);
        wheel.write = value => $"{list_AnswerStrings[value]}";
        wheel.SetRange(0, options.Count - 1);
        HasTurned = false;
        node_Label.Tinted(Tint.Orange.Ink).Text = "?";
    }

    /// <summary>The value of the window goes into the term.</summary>
    public void OnTurned()
    {
        if (!IsLive)
            return;
        HasTurned = true;
        node_Label.Tinted(Set).ShowNumber(Chosen);
        node_Label.Object.Pop();
        spriteKnob.Object.SwingTo(wheel.Value * QuarterTurn, Feel.GlideTime, Ease.OutQuart);
    }

    public void OnPressed()
    {
        var y = Pointer.In(wheel.Object).Y / NumberWheel.Pitch;
        taken = MathF.Abs(y) is > 0.5f and < 1.5f ? wheel.Value + Math.Sign(y) : null;
    }

    /// <summary>Who draws a number from beside the window up to the "?" means that one, though the drum has turned meanwhile.</summary>
    public void OnReleased()
    {
        var at = Pointer.In(slot);
        if (taken is { } place && slot.Get<Widget>().LocalArea.Contains(at.X, at.Y))
            wheel.RollTo((place + NumberSequence.Options) % NumberSequence.Options);
    }

    private void SetUp(int term, bool isLive)
    {
        (Term, IsLive, HasTurned) = (term, isLive, false);
        wheel.Object.Active = slot.Active = isLive;
        card.Active = !isLive;
        spriteKnob.Picture = PanelArt.Knob(isLive);
        spriteKnob.Object.TurnTo(0, 0);
    }
}
