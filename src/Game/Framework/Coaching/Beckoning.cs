using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Swells again and again for as long as it waits to be touched.</summary>
sealed class Beckoning : Behaviour
{
    public const string Resting = "Resting", Calling = "Calling";

    public Func<bool> isWaiting;

    protected override void Update() => Object.Get<Animator>().Play(isWaiting() ? Calling : Resting);
}
