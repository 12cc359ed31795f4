using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

/// <summary>A message from outside, as a push service hands it over.</summary>
public sealed record PushMessage(string From, string Title, string Body, string? Color = null);

/// <summary>Shows each push message again as a notification of this device, a few seconds later.</summary>
public sealed class PushMessageListener : Behaviour
{
    private const string ProductName = "Tolvik";

    public bool showDebugMessageBoxes;

    /// <summary>In seconds.</summary>
    public float notificationTimeSpan = 5;

    protected override void Start()
    {
        GameLog.Debug("Push messaging is being initialized");
        ShowDebugBox("Notification initialized", "Local notification is being initialized.");
    }

    public void OnMessageReceived(PushMessage message)
    {
        GameLog.Debug("Received a new message from: " + message.From);
        ShowDebugBox(message.Title, message.Body);
        Bridges.Notify(new(message.Title, message.Body, GameClock.Now.AddSeconds(notificationTimeSpan))
        {
            Channel = ProductName,
            SmallIcon = "notificationicon",
            LargeIcon = message.Title.ToLowerInvariant().Replace(" ", "", StringComparison.Ordinal),
            Color = Color.TryParse(message.Color, out var color) ? color : new(0, 0.2f, 1),
        });
    }

    /// <summary>Notifications need nobody's leave here.</summary>
    public IEnumerator<Wait> RequestAuthorization()
    {
        yield return Wait.Frame;
    }

    private void ShowDebugBox(string title, string text)
    {
        if (showDebugMessageBoxes)
            GameMessageBoxV2.ShowMessageBoxWithOkay(GameMessageBoxV2.MessageType.GOOD, title, text, null);
    }
}

/// <summary>Hears links that open the game. They may name a player, so only their coming is noted.</summary>
public sealed class DeepLinkListener : Behaviour
{
    protected override void Start() => GameLog.Debug("Deep links are being listened for");

    public void OnLinkReceived(string link) => GameLog.Debug("A deep link was received");
}

/// <summary>Asks the store to ask for a review.</summary>
public sealed class StoreReviewPrompt : Behaviour
{
    private static readonly Shared<StoreReviewPrompt?> _instance = new(() => null);

    public static StoreReviewPrompt Instance => _instance.Value ??= Templates.Make<StoreReviewPrompt>("Prefabs/StoreReviewPrompt")!;

    public void RequestReview()
    {
        GameLog.Debug("Requested Review");
        Bridges.AskForReview();
    }
}

[Template("Prefabs/StoreReviewPrompt")]
sealed class StoreReviewPromptTemplate : TemplateDesign
{
    protected override void Build() => Here.Add<StoreReviewPrompt>();
}
