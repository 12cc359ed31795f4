using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Marks a choice as chosen, but only once the child has touched it: what stands there from the start is no answer yet.</summary>
sealed class ChoiceLight : Behaviour
{
    private const float PerSecond = 6;

    public GoButton go;

    protected override void Update() =>
        Object.Alpha = Kit.MoveTowards(Object.Alpha, go.IsAnswered ? 1 : 0, PerSecond * GameClock.FrameTime);
}
