using Tolvik.Engine;

namespace Tolvik.Games.TemplateGames.GearExample;

/// <summary>A gear with a sign on it. It glows in the child's hand.</summary>
public sealed class Example2_ButtonScript : DragItem
{
    public GameManager_Example2 gm;
    public SceneObject glow;

    /// <summary>Turns without the sign.</summary>
    public SceneObject wheel;
    public string symbol = "";

    public override void OnPress(bool isPressed)
    {
        base.OnPress(isPressed);
        glow.FadeTo(isPressed ? 1 : 0, 0.25f);
        if (isPressed)
            gm.PlayPickUpGearSound();
        else
            gm.checkResult();
    }
}

/// <summary>Opens on a treasure, or on a bang.</summary>
public sealed class P07ChestScript : Behaviour
{
    public Animator animator;

    public void win() => animator.Play("Win");

    public void lose() => animator.Play("Lose");

    public void reset() => animator.Play("Null");
}

/// <summary>One side of the comparison: as a line of text, or as fractions that stand upright.</summary>
public sealed class ComparisonSide : Behaviour
{
    public Label line, equation;
    public SceneObject first, second;

    public void Show(bool upright, string? one, string? sign, string? other)
    {
        var isSum = !string.IsNullOrEmpty(sign);
        (line.Text, equation.Text) = upright ? ("", sign ?? "") : (one + sign + other, "");
        (first.Active, second.Active) = (upright, upright && isSum);
        first.LocalPosition = new(isSum ? -121 : 3, 3, 0);
        if (first.Active)
            Write(first, one);
        if (second.Active)
            Write(second, other);
    }

    private static void Write(SceneObject fraction, string? text) =>
        (fraction.Child(0).Get<Label>().Text, fraction.Child(1).Get<Label>().Text) =
            text?.Split('/') is [var upper, var lower, ..] ? (upper, lower) : throw new FormatException($"\"{text}\" is no fraction");
}
