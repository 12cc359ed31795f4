using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Accounts;

// The two forms that a menu opens to join its player and an account.
public abstract partial class AccountDesign
{
    private const int RoleGroup = 71;

    protected LogInForm LogInForm()
    {
        const int top = 540;
        var form = PopUp<LogInForm>("logInForm", FormDepth, top, "Parent login");
        Keyboard(form, form.ClickToLogIn, form.ClickToClose);
        using var _ = Inside(form.containerObject);
        form.emailInput = Lifted(form, EmailField("email", top - 340));
        form.passwordInput = Lifted(form, PasswordField("password", "Password", top - 340 - FieldPitch));
        PopUpButtons(form, 260 - top, "LOG IN", form.ClickToLogIn, form.ClickToClose);
        Link("Sign up", "Create an account", 0, 105 - top).Calls(form.ClickToSignUp);
        return form;
    }

    protected SignUpForm SignUpForm()
    {
        const int top = 810, pitch = 230, first = top - 320;
        var form = PopUp<SignUpForm>("signUpForm", FormDepth + 20, top, "Create an account");
        Keyboard(form, form.ClickToSignUp, form.ClickToClose);
        using var _ = Inside(form.containerObject);
        form.nameInput = Lifted(form, Field("name", "Name", first));
        form.emailInput = Lifted(form, EmailField("email", first - pitch));
        form.passwordInput = Lifted(form, PasswordField("password", "Password", first - pitch * 2));
        form.confirmedPasswordInput = Lifted(form, PasswordField("confirmation", "Confirm Password", first - pitch * 3));
        form.parentToggle = Tick("parent", "I'm A Parent", -210, -355, 400).Calls(form.UpdateParentTeacherToggle);
        form.teacherToggle = Tick("teacher", "I'm A Teacher", 210, -355, 400);
        form.adultToggle = Tick("adult", "I'm 18 Years Old Or Above.", 0, -480).Calls(form.UpdateAdultToggle);
        form.parentToggle.Group = form.teacherToggle.Group = RoleGroup;
        foreach (var toggle in (Toggle[])[form.parentToggle, form.teacherToggle, form.adultToggle])
            toggle.Calls(form.PlayToggleChangedAudioClip);
        PopUpButtons(form, 145 - top, "SIGN UP", form.ClickToSignUp, form.ClickToClose);
        return form;
    }

    private T PopUp<T>(string name, int depth, int top, string header) where T : SubmissionForm, new()
    {
        var form = Panel(name, depth).Hidden().Object.Add<T>();
        form.Object.Add<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT);
        (form.toggleChangedAudioClip, form.inputSelectedAudioClip) = (Resources.Sound("toggle-on"), Resources.Sound("tick"));
        using var _ = Inside(form);
        Veil();
        form.inputFieldMinPosY = Group("lowest input", 0, -120);
        form.containerObject = Card("Sheet", 0, 0, SheetWidth, top * 2).Object;
        var pop = form.containerTweenScale = form.containerObject.Add<ScaleTween>();
        (pop.From, pop.To, pop.Duration, pop.Method) = (new Vector3(0.01f), Vector3.One, 0.25f, Ease.Out);
        pop.Reset();
        form.loadingObject = LoadingPanel(depth + 5);
        using (Inside(form.containerObject))
            form.headerLabel = Text("Title", header, 0, top - HeadDrop, Letters.Heading, FieldWidth);
        return form;
    }

    private static InputField Lifted(SubmissionForm form, FormField field)
    {
        field.input.Selected.Add(form.OnUiInputSelected);
        field.input.Selected.Add(form.PlayInputSelectedAudioClip);
        return field.input;
    }

    private void PopUpButtons(SubmissionForm form, float y, string caption, Action submit, Action cancel)
    {
        form.cancelButtonLabel = Button("Cancel", -215, y, Look.Blue, "CANCEL", 400, 150).Calls(cancel).Caption!.Get<Label>();
        form.submitButtonLabel = Button("Submit", 215, y, Look.Go, caption, 400, 150).Calls(submit).Caption!.Get<Label>();
    }
}
