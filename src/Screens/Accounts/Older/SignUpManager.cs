using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>The older sign-up: a sum, then a name, for which the service makes a guest.</summary>
public sealed class SignUpManager : Behaviour
{
    private static readonly Shared<string> Permanent = new(() => ""), Temporary = new(() => "");
    private static readonly Shared<bool> WantsSignIn = new(() => false);

    public string apiURL = "/api/game/sign-up", afterSignUpScene = GameUtilTolv.SceneAvatar, correctAns = "";
    public Label buildVersion, verificationQuestionTXT;
    public string[] verificationQuestions =
    [
        "Whats the result of 17 + 26", "Whats the result of 9 x 8", "Whats the result of 84 - 27", "Whats the result of 12 x 7",
        "Whats the result of 45 + 38",
    ];
    public string[] verificationAnswers = ["43", "72", "57", "84", "83"];
    public int radomNumber;
    public InputField VerificationAnswerTxt, firstNameTxt, lastNameTxt, emailTxt;
    public SceneObject signUpPanel, verifyPanel, verificationNegativeFeedback, signUpPF, signUpNF, loadingAnim;
    public JsonResponseSignUpGet? jsonXgameCode;

    public static string permanentGameCode => Permanent.Value;

    public static string temperoryGameCode => Temporary.Value;

    public static bool signInPanel => WantsSignIn.Value;

    protected override void OnCreated()
    {
        buildVersion.Text = GameSetting.GAMEVERSION;
        radomNumber = ResetTheVerificationQuestion();
    }

    public void VerifyTheAnswer()
    {
        if (VerificationAnswerTxt.Value == correctAns)
        {
            verifyPanel.Hide();
            onOffPanel(signUpPanel);
            return;
        }
        VerificationAnswerTxt.Value = "";
        onOffPanel(verificationNegativeFeedback);
        ResetTheVerificationQuestion();
    }

    public void SignUpCheck()
    {
        loadingAnim.Show();
        StartRoutine(new AccountRequest<JsonResponseSignUpGet>(apiURL.TrimStart('/'), [], new()
        {
            ["email"] = emailTxt.Value, ["first_name"] = firstNameTxt.Value, ["last_name"] = lastNameTxt.Value,
        }).RunPlainly(getGameCode));
    }

    public static void OpenSignInPanel() => WantsSignIn.Value = true;

    public static void onOffPanel(SceneObject onTarget)
    {
        onTarget.Alpha = 0;
        onTarget.Show();
        onTarget.FadeTo(1, 0.3f);
    }

    private int ResetTheVerificationQuestion()
    {
        var drawn = GameRandom.Range(0, verificationAnswers.Length);
        verificationQuestionTXT.ShowTerm(verificationQuestions[drawn]);
        correctAns = verificationAnswers[drawn];
        return drawn;
    }

    private void getGameCode(Answer<JsonResponseSignUpGet> answer)
    {
        loadingAnim.Hide();
        jsonXgameCode = answer.Reply;
        if (answer is not { Succeeded: true, Reply.data: { Length: > 0 } code })
        {
            GameLog.Debug("Get Game Code Failed, post Error: " + answer.Status);
            onOffPanel(signUpNF);
            return;
        }
        GameCodeRequests.PlayAs(code);
        (Permanent.Value, Temporary.Value) = (code, "");
        onOffPanel(signUpPF);
        After(1, () => SceneLoader.Load(afterSignUpScene));
    }
}
