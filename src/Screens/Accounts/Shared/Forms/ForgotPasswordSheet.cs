using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Screens.Accounts.PanelGeneralMessageScript;
using static Tolvik.Game.Core.GameSetting;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Accounts;

/// <summary>Asks the service to help with a forgotten password, and tells its answer. It is completed when a mail is on its way.</summary>
public sealed class ForgotPasswordSheet : AccountForm
{
    public FormField inputForgotPassword;
    public PanelGeneralMessageScript panelGeneralMessage;
    public SceneObject panelHTTPLoading;

    public override void Submit()
    {
        if (!inputForgotPassword.Require() && !sendsEmpty)
            return;
        if (!isOnline)
        {
            panelGeneralMessage.ShowOffline();
            return;
        }
        panelHTTPLoading.Show();
        StartRoutine(ParentRequests.ForgotPassword(inputForgotPassword.Value).RunPlainly(OnAnswer));
    }

    public override void Clear() => inputForgotPassword.Clear();

    private void OnAnswer(Answer<JsonResponse_ParentLogin> answer)
    {
        panelHTTPLoading.Hide();
        if (answer.Succeeded)
            OnSent();
        else if (answer.Message == "" || answer.Status is ResponseStatusType.FAILED_WITH_OFFLINE or ResponseStatusType.FAILED_WITH_TIME_OUT)
            panelGeneralMessage.ShowConnectionTrouble();
        else
            panelGeneralMessage.Warn("Oh no!", answer.Message == "We can’t find that email address in our records."
                ? "Error Message: We can't find that email address in our records."
                : answer.Message);
    }

    private void OnSent()
    {
        TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.NEW_LOGIN, "Parent Login", "Forgot Password Sent");
        panelGeneralMessage.show(
            GetLocalizedString("Email sent to") + "\n\n" + inputForgotPassword.Value,
            GetLocalizedString("Please check your email to reset your password.") + "\n"
            + GetLocalizedString("If you didn't get it please check your junk folder."),
            Category.GOOD);
        Close();
        Completed.Call();
    }
}
