using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CubeCannon;

/// <summary>The cannon's sounds, which its clips call.</summary>
public sealed class CannonAnimEvents_P319 : Behaviour
{
    public PrismGame manager;

    public void Audio_CannonFire() => manager.PlaySound("prism/fire");
}
