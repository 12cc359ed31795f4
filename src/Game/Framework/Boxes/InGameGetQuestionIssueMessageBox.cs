using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>Tells why a game has no questions yet. Closing it asks the service again.</summary>
public sealed class InGameGetQuestionIssueMessageBox : InGameConnectionBox
{
    public enum MessageType { OFFLINE, TIME_OUT, TECHNICAL_ERROR }

    public Label titleLabel, messageLabel;

    /// <param name="waitsForChild">
    /// Stays until the child decides. A service that answers too late would otherwise be asked again and again, and the box
    /// be gone each time before logging out is possible.
    /// </param>
    public void ShowMessage(MessageType selectedMessageType, string planetID, bool waitsForChild = false)
    {
        (titleLabel.Text, messageLabel.Text) = selectedMessageType switch
        {
            MessageType.OFFLINE => (Term("OFFLINE"), Term("Please make sure you are connected to the internet so that you can continue to play the game.")),
            MessageType.TIME_OUT => (Term("TIME-OUT"), Term("Please make sure your internet connection is stable and try to reconnect.")),
            MessageType.TECHNICAL_ERROR => (Term("ERROR"), $"{Term("Unexpected error.")}\n{Localiser.Translate("{0}: {1}", Term("Planet ID"), planetID)}{SupportLine}"),
            _ => ("", ""),
        };
        Open(checksConnection: selectedMessageType != MessageType.TECHNICAL_ERROR && !waitsForChild);
    }

    /// <summary>Nothing where no address is set to send to.</summary>
    private static string SupportLine => Installation.SupportEmail is { Length: > 0 } address
        ? "\n" + Localiser.Translate("Please send a picture of this page to {0}.", address)
        : "";

    private static string Term(string term) => GameSetting.GetLocalizedString(term);
}
