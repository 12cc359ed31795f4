using Tolvik.Engine;
using Tolvik.Game.Multiplayer;

namespace Tolvik.Game.UiKit;

public abstract partial class GameDesign
{
    /// <summary>Every scene that reads the multiplayer profile places it; it is then loaded anew, and watches the connection.</summary>
    protected void MultiplayerProfile()
    {
        var profile = Part<TolvikMulti_Profile>("multiplayer profile");
        profile.screen = Group("multiplayer screen");
        using var _ = Inside(profile);
        using var __ = Inside(profile.panel_Loading = Panel("loading", 100).Hidden().Object);
        Blocker("blocker").TouchOnly = true;
        // A quick answer passes without a flash.
        var sign = Panel("sign", 101);
        sign.Animated().State("Wait", clip => clip.Alpha((0, 0), (0.3f, 0), (0.6f, 1)));
        using var ___ = Inside(sign);
        Veil();
        Text("words", "Loading...", 0, 0, Letters.Title);
    }
}
