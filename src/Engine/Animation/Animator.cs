namespace Tolvik.Engine;

/// <summary>Plays named states.</summary>
public sealed class Animator : Component, IAwaited
{
    public bool IsOver => true;

    public Animator Play(string state, float? normalizedTime = null) => this;

    internal void Step(float scale) { }
}
