using Tolvik.Engine;

namespace Tolvik.Screens.Accounts;

/// <summary>A child copies the login that was handed over, and so learns it: first the name, then the password.</summary>
public sealed class LoginTutorial : AccountForm
{
    private const float PulseSeconds = 0.4f, PulseGrowth = 0.1f;

    public FormField nameField, passwordField;
    public SceneObject userNameTutorial, passwordTutorial;
    public Label lblUsernameTutorial, lblPasswordTutorial;

    // As the service judges them: Caps Lock does no harm.
    private bool HasName => nameField.Value.Equals(StudentSession.HandedUsername.Value, StringComparison.OrdinalIgnoreCase);

    private bool HasPassword =>
        StudentSession.HandedPassword.Value is var password && (passwordField.Value == password || passwordField.Value.ToLowerInvariant() == password);

    public void Begin()
    {
        (lblUsernameTutorial.Text, lblPasswordTutorial.Text) = (StudentSession.HandedUsername.Value, StudentSession.HandedPassword.Value);
        Startup.FontAssetBundleManager.BringLettersFor(lblUsernameTutorial.Text + lblPasswordTutorial.Text);
        Clear();
        Open();
    }

    public void isTypingStudentUserName()
    {
        var hasName = HasName;
        (userNameTutorial.Active, passwordTutorial.Active, passwordField.Object.Active) = (!hasName, hasName, hasName);
        if (hasName)
            passwordField.input.Select();
    }

    public override void Submit()
    {
        if (!HasName)
            Pulse(userNameTutorial, nameField);
        else if (!HasPassword)
            Pulse(passwordTutorial, passwordField);
        else
            Completed.Call();
    }

    public override void Clear()
    {
        nameField.Clear();
        passwordField.Clear();
        (userNameTutorial.Active, passwordTutorial.Active, passwordField.Object.Active) = (true, false, false);
    }

    private static void Pulse(SceneObject hint, FormField field)
    {
        field.input.Select();
        hint.Count(0, 1, PulseSeconds, time => hint.LocalScale = new(1 + MathF.Sin(time * MathF.PI) * PulseGrowth));
    }
}
