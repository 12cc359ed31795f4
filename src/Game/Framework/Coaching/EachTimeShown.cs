using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Sets an example up whenever its card comes into sight.</summary>
sealed class EachTimeShown : Behaviour
{
    public Action does;

    protected override void OnEnabled() => does();
}
