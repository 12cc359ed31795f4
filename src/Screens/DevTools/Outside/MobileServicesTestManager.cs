using System.Globalization;
using System.Security.Cryptography;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Outside;

[Tool("Tool.MobileServices", "Mobile services", "Send a message; change the remote text, fetch and activate it")]
sealed class MobileServicesScene : ToolScene
{
    protected override void BuildTrial()
    {
        var test = Part<MobileServicesTestManager>("test");
        Card("card", 0, 260, 1000, 740);
        Text("title", "Remote configuration", 0, 530, Letters.Heading, 900);
        test.values = Text("values", "", 0, 200, Letters.Body with { Markup = false }, 900, 480);
        test.sender = Field("Message from", "developer");
        test.remoteText = Field(MobileServicesTestManager.TextKey, "Hello");
        Control("New token", test.SendToken);
        Control("New message", test.SendMessage);
        Control("Set defaults", test.initRemoteConfig, Look.Orange);
        Control("Fetch", test.fetchAsync, Look.Go);
        Control("Activate", test.activateFetch, Look.Go);
    }
}

/// <summary>Listens to push messages and drives the remote configuration.</summary>
sealed class MobileServicesTestManager : Behaviour
{
    public const string TextKey = "tvk_remote_string";

    public Label values;
    public InputField sender, remoteText;

    private readonly PushMessaging messaging = new();
    private readonly RemoteConfiguration configuration = new();

    protected override void Start()
    {
        initPushNotification();
        Show();
    }

    public void initPushNotification()
    {
        messaging.TokenReceived += OnTokenReceived;
        messaging.MessageReceived += OnMessageReceived;
    }

    public void initRemoteConfig()
    {
        configuration.SetDefaults(new()
        {
            [TextKey] = "Dummy Test Str", ["tvk_remote_int"] = 1, ["tvk_remote_float"] = 1.0, ["tvk_remote_bool"] = false,
        });
        Show();
    }

    public void fetchAsync()
    {
        configuration.Console[TextKey] = remoteText.Value;
        configuration.Fetch();
    }

    public void activateFetch()
    {
        configuration.Activate();
        Show();
    }

    public void SendToken() => messaging.RaiseToken(RandomNumberGenerator.GetHexString(32));

    public void SendMessage() => messaging.RaiseMessage(new(sender.Value, "Test", "It works."));

    private static void OnTokenReceived(object sender, string token) => GameLog.Debug("Received a registration token");

    private static void OnMessageReceived(object sender, PushMessage e) => GameLog.Debug("Received a new message from: " + e.From);

    private void Show()
    {
        var lines = configuration.Values.Select(static entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Key} = {entry.Value}")).ToArray();
        values.Text = lines.Length > 0 ? string.Join('\n', lines) : "There are no values yet.";
    }
}
