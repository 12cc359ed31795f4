using Tolvik.Engine;

namespace Tolvik.Screens.DevTools.MockLogins;

/// <summary>A child's login, played through without the service.</summary>
sealed class KidLogin : MockLogin
{
    private const float ProfileStep = 200;

    public List<SceneObject> demoprofilelist = [];
    public InputField usernamelabel;
    public Label playerloginpasswordlabel;
    public SceneObject previoisuserpanel, loginpanel;

    [NotCopied]
    public int i;

    protected override void Start()
    {
        base.Start();
        ShowRemembered();
        var areThere = demoprofilelist.Any(static profile => profile.Active);
        previoisuserpanel.Active = areThere;
        welcomepanel.Active = !areThere;
        loginpanel.Hide();
    }

    public void login()
    {
        if (accounts.FirstOrDefault(account => account.Login == usernamelabel.Value && account.Passcode == password) is { } found)
        {
            found.IsRemembered = true;
            successpanel.Show();
        }
        else
            ClearPasscode();
        ShowRemembered();
        twpos.Reverse();
    }

    public void addprofile()
    {
        previoisuserpanel.Hide();
        ClearPasscode();
        loginpanel.Show();
    }

    public void chooseprofile(Sprite selfsprite, Label profilename, Label selfgrade) => Choose(selfsprite, profilename, selfgrade);

    public void enterpassword(Label label, Label label1, SceneObject self) => Type(self, label, label1);

    /// <summary>The others keep their places until the list is laid out anew.</summary>
    public void deleteprofile(string name, SceneObject obj)
    {
        if (accounts.FirstOrDefault(account => name.Contains(account.Name[^2..], StringComparison.Ordinal)) is not { } found)
            return;
        found.IsRemembered = false;
        obj.Hide();
    }

    public void finishwelcome()
    {
        welcomepanel.Hide();
        loginpanel.Show();
    }

    protected override void ClearPasscode()
    {
        base.ClearPasscode();
        playerloginpasswordlabel.Text = "";
    }

    private void ShowRemembered()
    {
        i = 0;
        foreach (var (profile, account) in demoprofilelist.Zip(accounts))
        {
            profile.Active = account.IsRemembered;
            if (profile.Active)
                profile.LocalPosition = new(profile.X, -ProfileStep * i++, 0);
        }
    }
}
