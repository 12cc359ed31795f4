using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.DevTools.QuickTools;

/// <summary>Whether the demo may call the service.</summary>
static class B2C_API_URL
{
    private static readonly Shared<bool> Available = new(() => true);

    public static bool isServerAvailable { get => Available.Value; set => Available.Value = value; }
}

/// <summary>A quick way through a parent's account: it signs up and in, and asks for the profiles. The log tells outcomes only.</summary>
sealed class QuickDemoManager : Behaviour
{
    public QuickSignInForm signInForm;
    public QuickSignUpForm signUpForm;

    /// <summary>Shown while a request runs.</summary>
    public SceneObject blockingObject;
    public Toggle serverToggle;

    protected override void Start()
    {
        serverToggle.IsOn = B2C_API_URL.isServerAvailable;
        signInForm.Initialize();
        signUpForm.Initialize();
        (signInForm.onClickSignIn, signUpForm.onClickSignUp) = (onClickSignIn, onClickSignUp);
    }

    public void OpenSignInPanel() => signInForm.Open();

    public void OpenSignUpPanel() => signUpForm.Open();

    public void OnServerToggleChange() => B2C_API_URL.isServerAvailable = serverToggle.IsOn;

    public void GetAllProfile() => Send(PlayerRequests.All(), answer =>
    {
        var profiles = answer.Succeeded ? answer.Reply.data?.profiles : null;
        if (answer.Succeeded && profiles is null)
            GameLog.Error("Failed to parse [ParentProfileResponse]");
        GameLog.Debug($"Get All Profiles: {answer.Status}, {profiles?.Length ?? 0} profiles");
        Tell("Get All Profiles", profiles is null ? "Get Profile failed" : "Success");
    });

    public void onClickSignIn() => Send(
        new AccountRequest<JsonResponse_ParentLogin>("auth/sign-in", GetHeaders(RequestMethodType.POST), new()
        {
            ["email"] = signInForm.Email, ["password"] = signInForm.Password, ["app_version"] = signInForm.AppVersion,
        }), OnSignIncomplete);

    public void onClickSignUp() => Send(
        new AccountRequest<JsonResponse_ParentSignUp>("auth/sign-up", GetHeaders(RequestMethodType.POST), new()
        {
            ["name"] = signUpForm.Name, ["email"] = signUpForm.Email, ["password"] = signUpForm.Password,
            ["is_marketing"] = $"{signUpForm.IsMarketing}", ["is_agree_tos"] = $"{signUpForm.IsAgreeTOS}",
            ["country"] = signUpForm.Country, ["register_from"] = signUpForm.RegisterFrom, ["device_name"] = signUpForm.DeviceName,
        }), answer =>
        {
            GameLog.Debug($"Sign Up: {answer.Status}");
            Tell("Sign Up", answer.Succeeded ? "Sign Up Success" : WWWProcessorManager.GetErrorMessage(answer.Status));
            signUpForm.Close();
        });

    /// <summary>The token of the last good sign-in stays until there is another.</summary>
    public void OnSignIncomplete(Answer<JsonResponse_ParentLogin> answer)
    {
        var token = answer.Succeeded ? answer.Reply.data?.access_token ?? "" : "";
        if (token != "")
            B2C_SeparatedAppsManager.SaveLoginAccessToken(token);
        else if (answer.Succeeded)
            GameLog.Error("Failed to Parse [SignInProfile]");
        GameLog.Debug($"Sign In: {answer.Status}");
        Tell("Sign In", token != "" ? "Sign In Success" : "Sign In failed");
        signInForm.Close();
    }

    private void Send<T>(AccountRequest<T> request, Action<Answer<T>> done) where T : ServerResponse, new()
    {
        if (B2C_API_URL.isServerAvailable)
            (request with { LogsContent = false }).Send(this, done, blockingObject);
        else
            done(new(ResponseStatusType.FAILED_WITH_OFFLINE, "", new()));
    }

    private static void Tell(string title, string message) => TolvikGameUtility.ShowGameMessageBox(title, message, needToLocalize: false);
}
