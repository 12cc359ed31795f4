using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Opens on a treasure, or on a bang.</summary>
public sealed class P07ChestScript : Behaviour
{
    public Animator animator;

    public void win() => animator.Play("Win");

    public void lose() => animator.Play("Lose");

    public void reset() => animator.Play("Null");
}
