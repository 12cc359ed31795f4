using Tolvik.Engine;

namespace Tolvik.Screens.DevTools.MockLogins;

/// <summary>What both logins share: the welcome, the chosen profile and the pad on which its passcode is typed.</summary>
abstract class MockLogin : Behaviour
{
    private const int PasscodeLength = 4;

    public ScaleTween twscale;
    public PositionTween twpos;
    public List<SceneObject> welcomepage = [];
    public SceneObject successpanel, choosenprofilepanel, welcomepanel;
    public Sprite loginsprite;
    public Label loginname, logingrade, choosenprofilepasswordlabel;

    [NotCopied]
    public int page;

    [NotCopied]
    public string password = "";

    [NotCopied]
    protected MockAccount[] accounts = [];

    protected override void Start()
    {
        accounts = MockAccount.LoadAll();
        twpos.Finished.Add(() => twpos.Object.Active = !twpos.Backward);
    }

    public void nextpage() => Turn(1);

    public void previouspage() => Turn(-1);

    public void inputpassword()
    {
        twpos.Object.Show();
        twpos.Forward();
    }

    public void loginprofile()
    {
        if (accounts.Any(account => account.Name == loginname.Text && account.Passcode == password))
            successpanel.Show();
        else
            ClearPasscode();
    }

    public void chooseotherprofile()
    {
        choosenprofilepanel.Hide();
        twpos.Reverse();
    }

    public void restart() => SceneLoader.Reload();

    /// <summary>Forgets the typed digits and removes the stars that stand for them.</summary>
    protected virtual void ClearPasscode() => password = choosenprofilepasswordlabel.Text = "";

    protected void Choose(Sprite selfsprite, Label profilename, Label selfgrade)
    {
        ClearPasscode();
        choosenprofilepanel.Show();
        (loginsprite.Picture, loginname.Text, logingrade.Text) = (selfsprite.Picture, profilename.Text, selfgrade.Text);
    }

    /// <summary>The pad's keys are numbered like copies of the first: "key" types 1, "key (1)" types 2.</summary>
    protected void Type(SceneObject key, params ReadOnlySpan<Label> labels)
    {
        if (password.Length == PasscodeLength)
            return;
        var copy = "12345678".FirstOrDefault(key.Name.Contains, '0');
        password += (char)(copy + 1);
        foreach (var label in labels)
            label.Text += "*";
    }

    private void Turn(int by)
    {
        twscale.Restart();
        if (page + by < 0 || page + by >= welcomepage.Count)
            return;
        welcomepage[page].Hide();
        page += by;
        welcomepage[page].Show();
    }
}
