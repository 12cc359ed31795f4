using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.Outside;

/// <summary>Stands in for a social network. A sheet asks the developer for the address with which its user signs in.</summary>
sealed class SocialNetwork : Behaviour
{
    public SceneObject sheet;
    public InputField address;

    private string signedIn = "";
    private Action<bool> hidesGame = static _ => { };
    private Action<bool> answers = static _ => { };

    public void Init(Action onInitComplete, Action<bool> onHideGame)
    {
        hidesGame = onHideGame;
        onInitComplete();
    }

    /// <param name="onDone">Hears whether somebody signed in.</param>
    public void LogIn(Action<bool> onDone)
    {
        answers = onDone;
        sheet.Show();
        hidesGame(false);
    }

    public void Close(bool isSignedIn)
    {
        signedIn = isSignedIn ? address.Value : "";
        sheet.Hide();
        hidesGame(true);
        answers(isSignedIn);
    }

    /// <summary>The user's profile. It has an address if one was given, and never a name.</summary>
    public Dictionary<string, string> Profile() => signedIn.Length > 0 ? new() { ["email"] = signedIn } : [];
}

/// <summary>Stands in for a push service. Buttons raise the messages that it would send.</summary>
sealed class PushMessaging
{
    public event Action<object, string>? TokenReceived;
    public event Action<object, PushMessage>? MessageReceived;

    public void RaiseToken(string token) => TokenReceived?.Invoke(this, token);

    public void RaiseMessage(PushMessage message) => MessageReceived?.Invoke(this, message);
}

/// <summary>Stands in for a remote configuration. Values from its console count once they were fetched and then activated.</summary>
sealed class RemoteConfiguration
{
    private Dictionary<string, object> defaults = [], fetched = [], active = [];

    public Dictionary<string, object> Console { get; } = [];

    public IEnumerable<KeyValuePair<string, object>> Values => active.Concat(defaults).DistinctBy(static entry => entry.Key);

    public void SetDefaults(Dictionary<string, object> values) => defaults = values;

    public void Fetch() => fetched = new(Console);

    public void Activate() => active = fetched;
}
