using Tolvik.Engine;
using Tolvik.Game.Accounts;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.WWWProcessor.ResponseStatusType;

namespace Tolvik.Game.Menus;

// The window in which a child types the code of their class.
public sealed partial class UserInformationWindow
{
    public IndividualWindow panelClassCode;
    public InputField inputClassCode;

    public void OpenClassCode()
    {
        mSystemMenuButtonTray.ForceClose();
        panelClassCode.OpenWindow();
        inputClassCode.Value = "";
        inputClassCode.Select();
    }

    public void ClassQuizSubmit()
    {
        if (loadingPage.Active)
            return;
        if (inputClassCode.Value.Length == ClassCode.Length)
            ClassCode.Join(inputClassCode.Value).Send(this, __ClassQuizSubmit, loadingPage);
        else
            DisplayMessage("Please put in your class code to continue.", "ATTENTION", false);
    }

    private void __ClassQuizSubmit(Answer<ClassCode.ClassCodeFeedback> answer)
    {
        var word = answer.Status is SUCCESS or FAILED_WITH_TECHNICAL_ISSUE ? answer.Reply.status?.ToUpperInvariant() : null;
        var (body, header) = (answer.Status, word) switch
        {
            (_, "SUCCESS") => ("You've successfully joined the class", "SUCCESS"),
            (_, "FAIL") when answer.Message.Equals("invalid class code", StringComparison.OrdinalIgnoreCase) =>
                ("Please put in a valid class code to continue.", "ATTENTION"),
            (_, "FAIL") => (answer.Message, "ERROR"),
            (_, not null) => (answer.Message, word),
            (FAILED_WITH_OFFLINE, _) => (NoConnection, "ERROR"),
            (FAILED_WITH_TIME_OUT, _) => ("Server Timeout", "ERROR"),
            (FAILED_WITH_ERROR, _) => ("Please enter a valid class code to continue...", "Oops!"),
            _ => ("", ""),
        };
        if (word == "SUCCESS")
            panelClassCode.CloseWindow();
        if (body == "")
            FailureMessages.ShowStandardError(answer.Status);
        else
            DisplayMessage(body, header, false);
    }
}
