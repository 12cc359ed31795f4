using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>A grown-up makes an account, for the present player or with a new one.</summary>
public sealed class SignUpForm : SubmissionForm
{
    public enum ActionTypes { NORMAL, ADD_NEW_PROFILE }

    public const string SIGN_UP_API = "game/sign-up", SIGN_UP_CREATE_PROFILE_API = "game/sign-up-request-profile";

    public InputField nameInput, confirmedPasswordInput;
    public Toggle parentToggle, teacherToggle, adultToggle;

    private ActionTypes actionType;
    private bool isParent, isAdult;

    protected override InputField[] Inputs => [nameInput, emailInput, passwordInput, confirmedPasswordInput];

    private string? Flaw =>
        nameInput.Value.Trim() == "" || emailInput.Value.Trim() == "" || passwordInput.Value == "" ? FillAllFields
        : passwordInput.Value.Length < AccountRules.ShortestPassword ? "You Need At Least 6 Characters For Your Password."
        : confirmedPasswordInput.Value == "" ? "Please Confirm Password."
        : confirmedPasswordInput.Value != passwordInput.Value ? "Password and Confirm Password Do Not Match."
        : !isAdult ? "Please Inform An Adult To Sign You Up." : null;

    public void Show(ActionTypes action)
    {
        actionType = action;
        (parentToggle.IsOn, teacherToggle.IsOn, adultToggle.IsOn) = (true, false, false);
        Show();
    }

    public string GetNameInputValue() => nameInput.Value;

    public string GetConfirmedPasswordInputValue() => confirmedPasswordInput.Value;

    public bool GetIsParent() => isParent;

    public bool GetIsAdult() => isAdult;

    public void UpdateParentTeacherToggle() => isParent = parentToggle.IsOn;

    public void UpdateAdultToggle() => isAdult = adultToggle.IsOn;

    public void ClickToClose() => Hide();

    public void ClickToSignUp()
    {
        if (Flaw is { } flaw)
        {
            ShowErrorMessage(flaw);
            return;
        }
        var addsProfile = actionType == ActionTypes.ADD_NEW_PROFILE;
        Post(addsProfile ? SIGN_UP_CREATE_PROFILE_API : SIGN_UP_API, new()
        {
            ["name"] = nameInput.Value,
            ["email"] = emailInput.Value,
            ["password"] = passwordInput.Value,
            ["role"] = isParent ? "parent" : "teacher",
            ["device"] = GameUtilTolv.GetDeviceName(),
            ["register_from"] = "app",
        }, addsProfile);
    }
}
