using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Accounts;

sealed partial class ConfirmationCodeScene
{
    private const int RoleGroup = 72;

    private static readonly TextStyle Complaint = Letters.Body with { Size = 42, Color = Tint.Red.Lower, Markup = false };

    private SignUp_App SignUp(SceneObject start)
    {
        var form = Part<SignUp_App>("signUp");
        form.Object.Add<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT);
        (form.audio_CheckboxChanged, form.audio_LabelSelected) = (Resources.Sound("toggle-on"), Resources.Sound("tick"));
        (form.start, form.fail, form.object_ToSpin) = (start, Resources.Sound("locked"), LoadingPanel());
        using var _ = Inside(form.container = Group("container").Hidden());
        form.array_Panel =
        [
            Page("question", "For grown-ups", FormDepth, 960, form.Check_ParentQuestion, top =>
            {
                form.object_ToShake = Here;
                form.label_Question = Text("sum", "", 0, top - 280, Letters.Body with { Size = 58 }, FieldWidth);
                form.label_Answer = Field("answer", "Answer", top - 510).input;
                form.label_Incorrect = Text("incorrect", "Answer is Incorrect", 0, top - 640, Complaint, FieldWidth).Hidden();
                form.label_Answer.Changed.Add(form.label_Incorrect.Object.Hide);
                Confirm("OK", 160 - top, form.Check_ParentQuestion);
            }, form.Container_Disable),
            Page("form", "Create an account", FormDepth, 1740, form.Check_SignUp, top => SignUpFields(form, top), form.Panel_Back),
            Page("your code", "Game Code", FormDepth, 1000, form.Scene_AfterSignUp, top =>
            {
                Sprite("sign", Look.Right(180), 0, top - 300);
                Text("advice", "Write it down and keep it safe.", 0, 30, Letters.Body, FieldWidth);
                form.label_Code = Text("code", "", 0, -110, AsTyped with { Size = 80 }, 900, 160);
                Confirm("PLAY", 160 - top, form.Scene_AfterSignUp);
            }, form.Container_Disable),
        ];
        // Its arrow leads back to the sum. Escape closes the sign-up at each step.
        Keyboard(form.array_Panel[1].Get<Panel>(), form.Check_SignUp, form.Container_Disable);
        return form;
    }

    private void SignUpFields(SignUp_App form, float top)
    {
        const int pitch = 230;
        var first = top - 340;
        InputField[] fields =
        [
            form.label_First = Field("name", "Name", first).input,
            form.label_Email = Field("email", "E-mail", first - pitch, AccountRules.LongestEmail).input,
            form.label_Password = PasswordField("password", "Password", first - pitch * 2).input,
            form.label_PasswordConfirm = PasswordField("confirmation", "Confirm Password", first - pitch * 3).input,
        ];
        foreach (var field in fields)
            field.Selected.Add(form.Audio_LabelSelected);
        form.checkbox_Parent1 = Tick("parent", "I'm A Parent", -210, -310, 400).Calls(form.Checkbox_ParentTeacher).Calls(form.Audio_Checkbox);
        form.checkbox_Parent2 = Tick("teacher", "I'm A Teacher", 210, -310, 400).Calls(form.Checkbox_ParentTeacher);
        form.checkbox_Adult = Tick("adult", "I'm 18 Years Old Or Above.", 0, -430).Calls(form.Checkbox_Adult).Calls(form.Audio_Checkbox);
        form.checkbox_Parent1.Group = form.checkbox_Parent2.Group = RoleGroup;
        form.label_Error = Text("error", "", 0, -560, Complaint, FieldWidth, 120);
        Confirm("SIGN UP", 140 - top, form.Check_SignUp);
    }
}
