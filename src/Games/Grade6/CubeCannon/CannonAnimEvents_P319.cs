using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CubeCannon;

/// <summary>What is heard of the cannon, called by its motion.</summary>
public sealed class CannonAnimEvents_P319 : Behaviour
{
    public PrismGame manager;

    public void Audio_CannonFire() => manager.PlaySound("prism/fire");
}
