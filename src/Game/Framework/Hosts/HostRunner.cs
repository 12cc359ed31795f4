using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>
/// Stands beside a game and runs its host's routines and clocks. The game can override <c>Update</c> or stop all its routines
/// without taking them along.
/// </summary>
internal sealed class HostRunner : Behaviour
{
    [NotCopied] public Action? EachFrame;

    protected override void Update() => EachFrame?.Invoke();
}
