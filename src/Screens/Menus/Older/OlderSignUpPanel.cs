/*
 * Holds a sign-up form and the gallery scene that builds it. The scene fills the panel's public
 * fields and wires its buttons: opening clears the form, and submitting checks it with Flaw and
 * sends an AccountRequest only if that finds nothing. SignUpFormGetID is a separate routine that
 * waits for a request, then either reports the refusal or keeps the new code, asks for a new guest
 * and shows the code.
 */
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Menus;

/// <summary>The menu's sign-up from before <see cref="SignUpForm"/>. Only the list of all scenes leads here.</summary>
public sealed class OlderSignUpPanel : Behaviour
{
    public ScalingPanel panelSignUp;
    public SceneObject panelWait;
    public InputField labelSignUpName, labelSignUpEmail, labelSignUpPassword1, labelSignUpPassword2;
    public Toggle parentTick, teacherTick, adultTick;

    private InputField[] Inputs => [labelSignUpName, labelSignUpEmail, labelSignUpPassword1, labelSignUpPassword2];

    /// <summary>
    /// The first rule that fails gives the message, and null means the form may be sent. A password
    /// that is too short and also differs from its repeat is told only about its length. The 6 in
    /// the text is written out, so it has to follow ShortestPassword.
    /// </summary>
    private string? Flaw =>
        Inputs.Any(input => input.Value == "") || !parentTick.IsOn && !teacherTick.IsOn ? "Please Fill In All The Fields."
        : labelSignUpPassword1.Value.Length < AccountRules.ShortestPassword ? "You Need At Least 6 Characters For Your Password."
        : labelSignUpPassword1.Value != labelSignUpPassword2.Value ? "Password and Confirm Password Do Not Match."
        : !adultTick.IsOn ? "Please Inform An Adult To Sign You Up." : null;

    public void ShowSignUpPanel()
    {
        // Nothing typed on an earlier visit stays in the form, passwords included.
        foreach (var input in Inputs)
            input.Value = "";
        parentTick.IsOn = teacherTick.IsOn = adultTick.IsOn = false;
        panelSignUp.Open();
    }

    public void TappedSignUpSubmitForm()
    {
        // The wait panel goes along with the request below, so a tap while it shows sends nothing
        // more.
        if (panelWait.Active)
            return;
        if (Flaw is { } flaw)
        {
            Complain(flaw);
            return;
        }
        // Null on any other system, which then sends "others" for both device and register_from;
        // Windows sends "windows" and "desktop".
        var device = OperatingSystem.IsMacOS() ? "mac_os" : OperatingSystem.IsWindows() ? "windows" : null;
        var headers = WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.POST);
        new AccountRequest<ServerResponse>(SignUpForm.SIGN_UP_API, headers, new()
        {
            ["email"] = labelSignUpEmail.Value,
            ["name"] = labelSignUpName.Value,
            ["password"] = labelSignUpPassword1.Value,
            ["device"] = device ?? "others",
            ["register_from"] = device is null ? "others" : "desktop",
            ["role"] = parentTick.IsOn ? "parent" : "teacher",
        }).Send(this, static _ => Complain("This is obsolete! Don't bother!"), panelWait);
    }

    /// <summary>How the panel once took its reply: it keeps the new code and leaves a new guest on the device for the next child.</summary>
    public IEnumerator<Wait> SignUpFormGetID(WebRequest request)
    {
        yield return request;
        panelWait.Hide();
        var reply = Answer<SubmissionForm.JsonResponse_SubmissionForm>.Of(ResponseStatusType.SUCCESS, request.Text).Reply;
        if (reply.status != "success")
        {
            // A missing message is worded by whether the game is online. Two known refusals get
            // their own wording, those listed in Refusals pass unchanged, and the rest become a
            // general error.
            Complain(reply.message switch
            {
                null when GameSetting.isOnline => "Obtaining The Game Code Has Failed. Please Try Again.",
                null => "Failed To Connect To Server. Make Sure You're Connected To The Internet.",
                "invalid email format" => "Invalid Email Format.",
                "email used" => "Email Has Been Used. Please Try Another Email.",
                _ => AccountRules.Refusals.Contains(reply.message) ? reply.message : "An unexpected error has occurred.",
            });
            yield break;
        }
        UserInformationWindow.KeepSignUp(reply.data);
        // Runs beside this routine, which doesn't wait for it: the panel closes after a second
        // whether or not the guest has come.
        StartRoutine(StudentRequests.NewGuest(withLogin: false).RunPlainly(GetGameCode));
        yield return 1f;
        panelSignUp.Close();
        // The code has to appear as it is, so only the title is localised, by hand.
        TolvikGameUtility.ShowGameMessageBox(GameSetting.GetLocalizedString("Game Code"), reply.data ?? "", needToLocalize: false);
    }

    private static void GetGameCode(Answer<JsonResponseGenerateXGameCode> answer)
    {
        // A reply without a student_id counts as failed too, and leaves the profiles as they are.
        if (answer is not { Succeeded: true, Reply.data.student_id: { } code })
        {
            GameLog.Debug("getGameCode get Error: " + answer.Status);
            return;
        }
        // Added first, so that there is a profile with this code to move.
        GameUtilTolv.AddGuestProfile(code, "Tolviens");
        GameUtilTolv.movePlayerProfileToTop(code);
    }

    private static void Complain(string text) => TolvikGameUtility.ShowGameMessageBox("ERROR", text, needToLocalize: true);
}

[Scene("Gallery.OlderSignUp")]
sealed class OlderSignUpScene : AccountDesign
{
    protected override void Build()
    {
        // From these the four fields lie at 480, 250, 20 and -210.
        const int first = 480, pitch = 230, roles = 72;
        Backdrop();
        var form = Part<OlderSignUpPanel>("older sign-up");
        Button("open", 0, 0, Look.Blue, "SIGN UP").Calls(form.ShowSignUpPanel);
        form.panelWait = LoadingPanel();
        var panel = form.panelSignUp = Panel("panel", FormDepth).Hidden().Object.Add<ScalingPanel>();
        (panel.rate, panel.shrinks) = (2, true);
        // Gives the keyboard the same two actions as the Submit and Cancel buttons.
        Keyboard(panel, form.TappedSignUpSubmitForm, panel.Close);
        using var _ = Inside(panel);
        Veil();
        using var __ = Inside(panel.sheet = Card("sheet", 0, 0, SheetWidth, 1620).Object);
        Text("title", "Create an account", 0, 690, Letters.Heading, FieldWidth);
        form.labelSignUpName = Field("name", "Name", first).input;
        form.labelSignUpEmail = EmailField("email", first - pitch).input;
        form.labelSignUpPassword1 = PasswordField("password", "Password", first - 2 * pitch).input;
        form.labelSignUpPassword2 = PasswordField("confirmation", "Confirm Password", first - 3 * pitch).input;
        (form.parentTick, form.teacherTick) = (Tick("parent", "I'm A Parent", -210, -360, 400), Tick("teacher", "I'm A Teacher", 210, -360, 400));
        // One group number ties the two roles together and leaves the adult tick on its own.
        form.parentTick.Group = form.teacherTick.Group = roles;
        form.adultTick = Tick("adult", "I'm 18 Years Old Or Above.", 0, -485);
        Button("Cancel", -215, -665, Look.Blue, "CANCEL", 400).Calls(panel.Close);
        Button("Submit", 215, -665, Look.Go, "SIGN UP", 400).Calls(form.TappedSignUpSubmitForm);
    }
}
