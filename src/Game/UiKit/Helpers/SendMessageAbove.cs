using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Hands a call on to whoever above has a method of that name; for buttons and animation events.</summary>
public sealed class SendMessageAbove : Behaviour
{
    public string publicMethodName = "";

    public void sendMessageAbove() => Object.SendUp(publicMethodName);
}
