using Tolvik.Engine;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>Chooses what the ship is given.</summary>
public sealed class ResourceButton : Behaviour
{
    private const float Dimmed = 0.45f;

    public ShipResource resource;
    public Button button;

    /// <summary>On the desk below it. It chooses the same.</summary>
    public Button instrument;

    /// <summary>Sign and word.</summary>
    public Widget face;

    public void Light(bool isLive) => (button.Enabled, instrument.Enabled, face.Alpha) = (isLive, isLive, isLive ? 1 : Dimmed);
}
