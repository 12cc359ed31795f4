using Tolvik.Engine;

namespace Tolvik.Screens.Accounts;

/// <summary>
/// A child's card, opened, with PLAY. While the device remembers the password, its field is hidden and the avatar is larger.
/// </summary>
public sealed class CardSheet : AccountForm
{
    private const float PortraitY = 220, RaisedY = 340, RaisedScale = 0.7f;

    public SceneObject portrait, RememberPasswordTick;
    public Sprite SelectedProfileAvatar;
    public Label child, ProfileLoginUsernamelbl, ProfileLoginGradelbl;
    public FormField ProfileLoginInputPassword;

    /// <summary>The card as it was when it was opened.</summary>
    public DeviceProfiles.userprofile Entry { get; private set; }

    public string Username => ProfileLoginUsernamelbl.Text;

    public string Password => ProfileLoginInputPassword.Value;

    public bool Remembers => RememberPasswordTick.Active;

    /// <param name="typed">The password, where the child has just given it.</param>
    public void Fill(DeviceProfiles.userprofile entry, string? typed = null)
    {
        Entry = entry;
        (ProfileLoginUsernamelbl.Text, ProfileLoginGradelbl.Text) = (entry.UserName, Profile.GradeText(entry.Grade));
        child.Text = entry.Name();
        Avatars.Show(SelectedProfileAvatar, entry.AvatarId);
        var kept = DeviceProfiles.returnProfilePassword(entry.UserName);
        SetPassword(typed ?? kept, remembers: kept != "");
    }

    public void SetPassword(string password, bool remembers)
    {
        (ProfileLoginInputPassword.Value, ProfileLoginInputPassword.Object.Active) = (password, !remembers);
        RememberPasswordTick.Active = remembers;
        (portrait.LocalPosition, portrait.LocalScale) = (new(0, remembers ? PortraitY : RaisedY, 0), new(remembers ? 1 : RaisedScale));
    }

    public override void Submit() => Completed.Call();

    public override void Clear() => SetPassword("", remembers: false);
}

/// <summary>Asks for the password before remembering is switched on or off.</summary>
public sealed class RememberSheet : AccountForm
{
    public Label RememberPasswordlbl;
    public FormField RememberPasswordInput;

    public override void Submit()
    {
        if (RememberPasswordInput.Require())
            Completed.Call();
    }

    public override void Clear() => RememberPasswordInput.Clear();
}
