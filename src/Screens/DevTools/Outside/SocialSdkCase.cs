using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Outside;

[Tool("Tool.Social", "Social sign-in", "Sign in with any address, or cancel; the game waits meanwhile")]
sealed class SocialScene : ToolScene
{
    protected override void BuildTrial()
    {
        var test = Part<SocialSdkCase>("test");
        Part<MobileAuthTestScript>("other sign-ins");
        Card("card", 0, 130, 940, 760);
        Image("planet", "planet", 0, 240, 380).Animated().State("Turn", static clip => clip.Hover(2, 24)).Loop();
        Text("caption", "Signed in as", 0, -50, Letters.Small, 800);
        test.lblEmail = Text("email", "Nobody", 0, -130, Letters.Heading with { Markup = false }, 860);
        Control("Sign in", test.loginWithSocialNetwork, Look.Go);
        Control("Disconnect", test.OnPlayerDisconnected, Look.Orange);
        test.network = SignInSheet();
    }

    private SocialNetwork SignInSheet()
    {
        var network = Part<SocialNetwork>("network");
        using var _ = Inside(network.sheet = Panel("sign-in", 60).Hidden().Object);
        Veil();
        using var __ = Inside(Sheet("sheet", 0, 130, 940, 760));
        Text("title", "Social network", 0, 260, Letters.Heading, 800);
        Text("text", "Which address signs in? It stays on this device.", 0, 120, Letters.Body, 800, 140);
        network.address = InputField("address", 0, -40, "somebody@example.invalid", 800);
        Button("cancel", -210, -240, Look.Blue, "CANCEL", 390, 150).Calls(() => network.Close(false));
        Button("continue", 210, -240, Look.Go, "SIGN IN", 390, 150).Calls(() => network.Close(true));
        return network;
    }
}

/// <summary>Signs in with a social network and reads the user's profile. Only which fields came is logged.</summary>
sealed class SocialSdkCase : Behaviour
{
    public Label lblEmail;
    public SocialNetwork network;

    public void loginWithSocialNetwork() => network.Init(OnInitComplete, OnHideGame);

    public void OnPlayerDisconnected() => lblEmail.Text = "Player Disconnected";

    private static void OnHideGame(bool isGameShown) => GameClock.Scale = isGameShown ? 1 : 0;

    private void OnInitComplete() => network.LogIn(loginComplete);

    private void loginComplete(bool isSignedIn)
    {
        if (isSignedIn)
            graphCallback(network.Profile());
        else
            GameLog.Debug("Sign-in cancelled");
    }

    private void graphCallback(Dictionary<string, string> result)
    {
        foreach (var field in (string[])["first_name", "last_name", "id", "email"])
            GameLog.Debug($"Profile: {field.Replace('_', ' ')}: {(result.ContainsKey(field) ? "received" : "none")}");
        if (result.TryGetValue("email", out var email))
            lblEmail.Text = email;
    }
}

/// <summary>Holds the place of sign-ins that are still to be tried.</summary>
sealed class MobileAuthTestScript : Behaviour;
