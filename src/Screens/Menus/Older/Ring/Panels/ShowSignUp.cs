using Tolvik.Engine;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>Offers a player without an account to sign up, in place of the ring.</summary>
public sealed class ShowSignUp : RingPiece
{
    public const string UserTypeKey = "UserTypeX";
    private const int WithoutAccount = 2;

    public SignUpForm form;
    public CloseButtonSignUP_UI2 closing;

    /// <summary>Two things that fly in with the form.</summary>
    public SceneObject comit, spaceShip;

    public void OnClick()
    {
        foreach (var thing in new[] { comit, spaceShip })
            foreach (var tween in thing.All<Tween>())
                tween.Restart();
        Sounds?.PlaySelectClip();
        StoredSettings.SetText(CloseButtonSignUP_UI2.ActivePlanets, objr.planetsRing.Active ? "t" : "f");
        StoredSettings.Commit();
        objr.signUpPanel.Show();
        objr.mainUIRoot.Hide();
        objr.planetsRing.Hide();
        (form.onCloseCallback, form.onSubmissionCompleteCallback) = (closing.OnClick, OnSignedUp);
        form.Show(SignUpForm.ActionTypes.NORMAL);
    }

    protected override void Start()
    {
        if (UserMapAPI_SM2.IsFromService)
            StoredSettings.SetText(UserTypeKey, $"{UserMapAPI_SM2.UserType}");
        Object.Parent!.Active = int.TryParse(StoredSettings.GetText(UserTypeKey), out var type) && type == WithoutAccount;
    }

    /// <summary>The menu opens anew, and thanks.</summary>
    private static void OnSignedUp(bool success, SubmissionForm.JsonResponse_SubmissionForm? reply)
    {
        if (!success)
            return;
        UserInformationWindow.KeepSignUp(reply?.data);
        SceneLoader.Reload();
    }
}

/// <summary>Back from the sign-up to the menu as it was.</summary>
public sealed class CloseButtonSignUP_UI2 : RingPiece
{
    public const string ActivePlanets = "ActivePlanets";

    public void OnClick()
    {
        Sounds?.PlayCancelButtonClip();
        if (StoredSettings.GetText(ActivePlanets) == "t")
            objr.planetsRing.Show();
        objr.mainUIRoot.Show();
        objr.signUpPanel.Hide();
    }
}

/// <summary>Thanks once for a sign-up, before the ring is seen again.</summary>
public sealed class ThanksForSginingUp : RingPiece
{
    private const string Note = "SignUpNote";

    /// <summary>Out of sight until the button is pressed.</summary>
    public SceneObject[] hiddenMeanwhile;

    public void OnClick()
    {
        foreach (var thing in hiddenMeanwhile)
            thing.Show();
        Object.Hide();
    }

    protected override void Start()
    {
        if (StoredSettings.GetText(Note) != "1")
        {
            Object.Hide();
            return;
        }
        StoredSettings.SetText(Note, "2");
        GameLog.Debug("Thank you for Signing Up!!!");
        foreach (var thing in hiddenMeanwhile)
            thing.Hide();
        foreach (var part in Object.Children)
            part.Show();
    }
}
