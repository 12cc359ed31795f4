using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Stops and restarts the motion of whatever a scene names.</summary>
public class AnimatorOnOff : Behaviour
{
    public void Animator_On(SceneObject obj) => obj.Get<Animator>().Enabled = true;

    public void Animator_Off(SceneObject obj) => obj.Get<Animator>().Enabled = false;
}

public sealed class Shape_AnimatorOnOff : AnimatorOnOff;

/// <summary>Holds a motion still while this object is pressed.</summary>
public sealed class Animator_OnOff : Behaviour, IPressed
{
    public Animator animatorToTurnOff;

    public void OnPress(bool isPressed)
    {
        if (isPressed)
            WhenPressed();
        else
            WhenReleased();
    }

    public void WhenPressed() => animatorToTurnOff.Enabled = false;

    public void WhenReleased() => animatorToTurnOff.Enabled = true;
}

/// <summary>Shows a hand until this object is pressed.</summary>
public sealed class Shape_HandOnOff : Behaviour, IPressed
{
    public SceneObject hand;

    protected override void OnEnabled() => hand.Show();

    public void OnPress(bool isPressed)
    {
        if (isPressed)
            hand.Hide();
    }
}
