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
