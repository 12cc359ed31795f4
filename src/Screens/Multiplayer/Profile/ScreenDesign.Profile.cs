using Tolvik.Screens.Multiplayer;

namespace Tolvik.Screens;

public abstract partial class ScreenDesign
{
    /// <summary>
    /// Places the multiplayer profile in a scene that reads it. The profile is then loaded anew, and watches the connection.
    /// </summary>
    protected void MultiplayerProfile()
    {
        var profile = Part<TolvikMulti_Profile>("multiplayer profile");
        profile.screen = Group("multiplayer screen");
        using var _ = Inside(profile);
        profile.panel_Loading = LoadingPage(100);
        profile.panel_Loading.Hide();
    }
}
