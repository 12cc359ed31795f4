using Tolvik.Engine;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>The three panels of the ship's desk. One is open at most.</summary>
public sealed class DeviceRack : Behaviour
{
    private const float Fading = 0.2f;

    /// <summary>In the order of <see cref="ShipResource"/>.</summary>
    public ResourceDevice[] devices = [];

    [NotCopied] public ResourceDevice? Opened { get; private set; }

    public ResourceDevice this[ShipResource resource] => devices[(int)resource];

    public void Reset()
    {
        Opened = null;
        foreach (var device in devices)
        {
            device.Amount = 0;
            device.Object.FadeTo(0, 0);
            device.Object.Hide();
        }
    }

    public void Open(ShipResource resource, float seconds = Fading)
    {
        Close();
        Opened = this[resource];
        Opened.Object.Show();
        Opened.Object.FadeTo(1, seconds);
    }

    public void Close()
    {
        if (Opened is not { } device)
            return;
        Opened = null;
        device.Object.FadeTo(0, Fading);
        After(Fading, () =>
        {
            if (device != Opened)
                device.Object.Hide();
        });
    }
}
