using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.MockLogins;

/// <summary>The login of a parent or a teacher, who then opens a child's profile, played through without the service.</summary>
sealed class ParentTeacherLogin : MockLogin
{
    public const string ParentAddress = "parent@example.invalid", TeacherAddress = "teacher@example.invalid";

    private const string RoleKey = "_testTorP", Parent = "P", Teacher = "T";

    public SceneObject previousclasspanel, previoususerpanel, emailloginpanel;
    public InputField emaillabel, emailpasswordlabel;

    [NotCopied]
    public bool teacher;

    private string[] passwords = [];

    protected override void Start()
    {
        base.Start();
        passwords = Installation.ToolSecrets("abcdefghjkmnpqrstuvwxyz23456789", 10, "mock_parent_password", "mock_teacher_password");
        var role = StoredSettings.GetText(RoleKey);
        if (role is not (Parent or Teacher))
            return;
        welcomepanel.Hide();
        Enter(role);
    }

    public void emaillogin(string email)
    {
        var typed = emailpasswordlabel.Value;
        if (email == ParentAddress && typed == passwords[0])
            Enter(Parent);
        else if (email == TeacherAddress && typed == passwords[1])
            Enter(Teacher);
        else
            emaillabel.Value = emailpasswordlabel.Value = "";
    }

    public void selectedclass() => backbutton(previousclasspanel, previoususerpanel);

    public void selectprofile(Sprite selfsprite, Label profilename, Label selfgrade)
    {
        Choose(selfsprite, profilename, selfgrade);
        inputpassword();
    }

    public void enterpassword(Label label, SceneObject self) => Type(self, label);

    /// <summary>The stored role stays.</summary>
    public void backtoemaillogin(SceneObject thisscene) => backbutton(thisscene, emailloginpanel);

    public void backbutton(SceneObject thisscene, SceneObject nextscene)
    {
        thisscene.Hide();
        nextscene.Show();
    }

    public void specialback(SceneObject thisscene, SceneObject parenttarget, SceneObject classtarget) =>
        backbutton(thisscene, teacher ? classtarget : parenttarget);

    public void finishwelcome() => backbutton(welcomepanel, emailloginpanel);

    private void Enter(string role)
    {
        teacher = role == Teacher;
        StoredSettings.SetText(RoleKey, role);
        backbutton(emailloginpanel, teacher ? previousclasspanel : previoususerpanel);
    }
}
