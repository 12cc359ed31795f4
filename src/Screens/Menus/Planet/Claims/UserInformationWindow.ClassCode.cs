using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using static Tolvik.Game.Core.WWWProcessor.ResponseStatusType;

namespace Tolvik.Screens.Menus;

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
            DisplayMessage(ClassCode.Missing.Body, ClassCode.Missing.Header, false);
    }

    private void __ClassQuizSubmit(Answer<ClassCode.ClassCodeFeedback> answer)
    {
        if (answer.WasGivenUp)
            return;
        var word = answer.Status is SUCCESS or FAILED_WITH_TECHNICAL_ISSUE ? answer.Reply.status?.ToUpperInvariant() : null;
        var (body, header) = ClassCode.WrongCode(answer) ?? (answer.Status, word) switch
        {
            (_, "SUCCESS") => ClassCode.Joined,
            (_, "FAIL") => (answer.Message, "ERROR"),
            (_, not null) => (answer.Message, word),
            (FAILED_WITH_OFFLINE, _) => (NoConnection, "ERROR"),
            (FAILED_WITH_TIME_OUT, _) => ("Server Timeout", "ERROR"),
            _ => ("", ""),
        };
        if (word == "SUCCESS")
            panelClassCode.CloseWindow();
        if (body == "")
            FailureMessages.ShowStandardError(answer.Status);
        else
            // Who has joined sees at once what the teacher has set.
            DisplayMessage(body, header, needToRestartScene: word == "SUCCESS");
    }
}
