/*
 * Holds two developer forms, for signing in and for signing up, which collect input and pass the
 * press on. The properties store nothing themselves: they read and write the input fields and
 * toggles, so these must be assigned before Initialize runs or a property is used. Initialize
 * wires the buttons, Open and Close show and hide the form's object, and the submit button ends in
 * a callback set from outside.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.QuickTools;

sealed class QuickSignInForm : Behaviour
{
    public InputField emailLabel, passwordLabel, appVersionLabel;
    public Button closeButton, signInButton;

    /// <summary>
    /// May stay null, and SignIn then does nothing. It gets no arguments, so whoever sets it reads
    /// the values from the form.
    /// </summary>
    [NotCopied] public Action? onClickSignIn;

    public string Email { get => emailLabel.Value; set => emailLabel.Value = value; }
    public string Password { get => passwordLabel.Value; set => passwordLabel.Value = value; }
    public string AppVersion { get => appVersionLabel.Value; set => appVersionLabel.Value = value; }

    /// <summary>
    /// Writes all three fields, so values set before this call are lost.
    /// </summary>
    public void Initialize()
    {
        // They are written into the secrets file as empty ones, for a developer to fill in.
        var secrets = Installation.ToolSecrets("-", 0, "quick_demo_email", "quick_demo_password");
        (Email, Password, AppVersion) = (secrets[0], secrets[1], "1");
        signInButton.Calls(SignIn);
        closeButton.Calls(Close);
    }

    public void Open() => Object.Show();

    public void Close() => Object.Hide();

    public void SignIn() => onClickSignIn?.Invoke();
}

sealed class QuickSignUpForm : Behaviour
{
    public InputField nameLabel, emailLabel, passwordLabel, countryLabel, registerFromLabel, deviceNameLabel;
    public Toggle isMarketing, isAgreeTOSToggle;
    public Button closeButton, signUpButton;

    [NotCopied] public Action? onClickSignUp;

    /// <summary>
    /// Hides the inherited Name: only a reference typed as QuickSignUpForm gives the typed-in name,
    /// while one typed as the base gives the behaviour's own.
    /// </summary>
    public new string Name { get => nameLabel.Value; set => nameLabel.Value = value; }
    public string Email { get => emailLabel.Value; set => emailLabel.Value = value; }
    public string Password { get => passwordLabel.Value; set => passwordLabel.Value = value; }
    public string Country { get => countryLabel.Value; set => countryLabel.Value = value; }
    public string RegisterFrom { get => registerFromLabel.Value; set => registerFromLabel.Value = value; }
    public string DeviceName { get => deviceNameLabel.Value; set => deviceNameLabel.Value = value; }
    public bool IsMarketing { get => isMarketing.IsOn; set => isMarketing.IsOn = value; }
    public bool IsAgreeTOS { get => isAgreeTOSToggle.IsOn; set => isAgreeTOSToggle.IsOn = value; }

    /// <summary>
    /// Fills in the device name alone; the other fields keep what they hold.
    /// </summary>
    public void Initialize()
    {
        signUpButton.Calls(SignUp);
        closeButton.Calls(Close);
        DeviceName = Device.Model;
    }

    public void Open() => Object.Show();

    public void Close() => Object.Hide();

    public void SignUp() => onClickSignUp?.Invoke();
}
