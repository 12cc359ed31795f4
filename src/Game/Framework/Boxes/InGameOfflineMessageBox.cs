namespace Tolvik.Game.Framework;

/// <summary>Tells a child in play that the device is offline.</summary>
public sealed class InGameOfflineMessageBox : InGameConnectionBox
{
    protected override void Start() => Open(checksConnection: true);
}
