using Tolvik.Engine;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>Chooses what the ship is given.</summary>
public sealed class ResourceButton : Behaviour
{
    private const float Dimmed = 0.45f;

    public ShipResource resource;
    public Button button;

    /// <summary>On the desk below it. It chooses the same, and is in the shade while it can't.</summary>
    public Button instrument;
    public Widget shade;

    /// <summary>Sign and word.</summary>
    public Widget face;

    public void Light(bool isLive)
    {
        (button.Enabled, instrument.Enabled) = (isLive, isLive);
        (face.Alpha, shade.Alpha) = isLive ? (1, 0) : (Dimmed, 1 - Dimmed);
    }
}
