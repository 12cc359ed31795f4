using Tolvik.Engine;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>Chooses what the ship is given. The panel of what was chosen opens over all three.</summary>
public sealed class ResourceButton : Behaviour
{
    private const float Dimmed = 0.45f;

    public ShipResource resource;
    public Button button;

    /// <summary>Sign and word.</summary>
    public Widget face;

    public void Light(bool isLive) => (button.Enabled, face.Alpha) = (isLive, isLive ? 1 : Dimmed);
}
