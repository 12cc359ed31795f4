using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>A parent who has an account takes the present player over, or adds a new one.</summary>
public sealed class LogInForm : SubmissionForm
{
    public enum ActionTypes { VERIFY_PROFILE, LINK_PROFILE, ADD_NEW_PROFILE }

    public const string LOG_IN_API = "game/login/actions";

    public Action? onSignUpButtonClickedCallback, onCloseButtonClickedCallback;

    private ActionTypes actionType;

    protected override InputField[] Inputs => [emailInput, passwordInput];

    public void Show(ActionTypes action)
    {
        actionType = action;
        Show();
    }

    public override void Hide()
    {
        ClearAllCallbacks();
        (onSignUpButtonClickedCallback, onCloseButtonClickedCallback) = (null, null);
        base.Hide();
    }

    public void ClickToLogIn()
    {
        if (emailInput.Value.Trim() == "" || passwordInput.Value == "")
        {
            ShowErrorMessage(FillAllFields);
            return;
        }
        Post(LOG_IN_API, new()
        {
            ["username"] = emailInput.Value,
            ["password"] = passwordInput.Value,
            ["action"] = actionType switch { ActionTypes.VERIFY_PROFILE => "verify", ActionTypes.LINK_PROFILE => "link", _ => "add_profile" },
            ["student_id"] = UserProfileManager.GetCurrentLoggedInGameCode(),
        }, addsProfile: actionType == ActionTypes.ADD_NEW_PROFILE);
    }

    public void ClickToSignUp() => onSignUpButtonClickedCallback?.Invoke();

    public void ClickToClose()
    {
        onCloseButtonClickedCallback?.Invoke();
        Hide();
    }
}
