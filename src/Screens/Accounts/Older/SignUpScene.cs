using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Accounts;

/// <summary>Nothing leads here but the list of the development build.</summary>
[Scene("SignUp")]
sealed class SignUpScene : GameCodeDesign
{
    protected override void Build()
    {
        NightSky();
        var screen = Part<SignUpManager>("screen");
        screen.buildVersion = VersionLabel();
        screen.verifyPanel = Page("verifyPanel", "For grown-ups", FormDepth, 900, screen.VerifyTheAnswer, top =>
        {
            screen.verificationQuestionTXT = Text("question", "", 0, top - 280, Letters.Body with { Size = 58 }, FieldWidth);
            screen.VerificationAnswerTxt = Field("answer", "Answer", top - 510).input;
            Confirm("OK", 160 - top, screen.VerifyTheAnswer);
        });
        screen.signUpPanel = Page("signUpPanel", "Sign Up", FormDepth, 1260, screen.SignUpCheck, top =>
        {
            screen.firstNameTxt = Field("first name", "First name", top - 370).input;
            screen.lastNameTxt = Field("last name", "Last name", top - 370 - FieldPitch).input;
            screen.emailTxt = EmailField("email", top - 370 - FieldPitch * 2).input;
            Confirm("SIGN UP", 160 - top, screen.SignUpCheck);
        });
        Image("rocket", "rocket", 0, 380, 420);
        Button("begin", 0, -120, Look.Go, "SIGN UP", 620, 200).Calls(() => SignUpManager.onOffPanel(screen.verifyPanel));
        Button("sign in", 0, -380, Look.Blue, "LOG IN", 480, 150).Calls(SignUpManager.OpenSignInPanel)
            .Calls(() => SceneTransition.Instance.LoadScene(Game.Core.GameSetting.SCENE_OF_PLAYER_LOGIN));
        screen.verificationNegativeFeedback = Note("wrong answer", isGood: false, "Answer is Incorrect").Panel;
        screen.signUpNF = Note("failed", isGood: false, "Obtaining The Game Code Has Failed. Please Try Again.").Panel;
        screen.signUpPF = Note("done", isGood: true, "Your player is ready!", canBeClosed: false).Panel;
        screen.loadingAnim = LoadingPanel();
    }
}
