namespace Tolvik.Engine;

/// <summary>
/// What a phone hands to other programs: sharing, notifications, store reviews, events for outside services. Here each is
/// a line in the log and answers at once; nothing but an opened page leaves the game.
/// </summary>
public static class Bridges
{
    /// <summary>A computer has no share sheet, so the page opens in the browser, to be passed on from there.</summary>
    public static void Share(string title, string subject, string page)
    {
        GameLog.Debug($"Share \"{title}\": {subject}\n{page}");
        OpenPage(page);
    }

    public static void Notify(DeviceNotification notification) => GameLog.Debug($"Notification at {notification.Time:HH:mm:ss}: {notification}");

    public static void AskForReview() => GameLog.Debug("The store would ask for a review");

    /// <summary>An event for a service that counts what is used, with plain words only: nobody's name or address.</summary>
    public static void Report(string service, string name, params ReadOnlySpan<(string Key, string Value)> entries)
    {
        var parts = new List<string>();
        foreach (var (key, value) in entries)
            parts.Add($"{key} = {value}");
        GameLog.Debug($"Event for {service}: {name} {{ {string.Join(", ", parts)} }}");
    }

    /// <summary>Opens a page in the browser. False where there is none to open, such as an address that was never set.</summary>
    public static bool OpenPage(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttps && !(uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback))
        {
            GameLog.Warning($"There is no page to open: \"{address}\"");
            return false;
        }
        RunningGame.Current.Options.Host.OpenAddress(uri);
        return true;
    }
}

/// <summary>A message that the system shows at a time, also when the game isn't in front.</summary>
public sealed record DeviceNotification(string Title, string Text, DateTime Time)
{
    public string Channel { get; init; } = "";
    public string SmallIcon { get; init; } = "";
    public string LargeIcon { get; init; } = "";
    public Color Color { get; init; } = Color.White;
}
