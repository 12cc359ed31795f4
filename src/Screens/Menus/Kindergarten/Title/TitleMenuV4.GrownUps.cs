using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Menus;

// The grown-up's part: a sum, and an address.
public sealed partial class TitleMenuV4
{
    /// <summary>The service's answer to an address: with data for one that it knows.</summary>
    public sealed class JsonEmailInfo : WWWProcessor.ServerResponse
    {
        public JsonEmailInfoData? data { get; set; }
    }

    public sealed class JsonEmailInfoData
    {
        public string? email { get; set; }
    }

    public SceneObject windowParentGate;
    public Label labelWindowParentGateMessage;
    public InputField inputWindowParentGateAnswer;

    /// <summary>The grown-up beside the sum, what is there until it is solved, and the praise.</summary>
    public ScaleTween[] tweenerParentGateParent = [], tweenerParentGateIncorrect = [], tweenerParentGatePraise = [];
    public SceneObject particleParentGate;

    /// <summary>The window that opens once the sum is solved.</summary>
    public ScaleTween tweenerPostParentGate;

    public SceneObject windowEmail, windowEmailNew, windowEmailKnown, windowEmailFailure;
    public FormField inputEmail;
    public Label labelWindowEmailKnown;

    [NotCopied] public bool hasParentalControl;
    [NotCopied] public int intWindowParentGateAnswer;
    [NotCopied] public bool boolWindowParentGateAnswerSubmit;
    [NotCopied] public JsonEmailInfo? jsonInfo;

    [NotCopied] private Routine? gate;

    public void OpenWindowParentGate()
    {
        windowParentGate.Show();
        windowParentGate.Alpha = 1;
        gate?.Stop();
        gate = StartRoutine(RunParentGate());
    }

    public void SubmitParentGateAnswer() => boolWindowParentGateAnswerSubmit = true;

    public void CloseWindowParentGate()
    {
        GoOn();
        windowParentGate.Hide();
        tweenerPostParentGate.Object.Show();
        tweenerPostParentGate.Restart();
        inputEmail.input.Select();
    }

    /// <summary>No grown-up is there: back to the title. Once the sum is solved, it only shortens the praise.</summary>
    public void CancelWindowParentGate()
    {
        gate?.Stop();
        if (hasParentalControl)
        {
            CloseWindowParentGate();
            return;
        }
        windowParentGate.Hide();
        CloseWindowEmail();
    }

    public void Begin2()
    {
        var email = inputEmail.Value;
        if (!AccountRules.IsEmail(email) || !FormPages.LooksLikeEmail(email))
        {
            Refuse(email == "" ? "Please enter your email!" : "The email you entered is not right.");
            inputEmail.input.Select();
        }
        else if (!hasParentalControl)
            Refuse("Please have a parent with you.");
        else if (!panelWait.Active)
        {
            GoOn();
            StartRoutine(RunSigningUp(email));
        }
    }

    public void CloseWindowEmail()
    {
        ShowFirstScreen(true);
        windowEmail.Hide();
        tweenerNotification.Object.Hide();
        PlaySound(clipBack);
        canExitGame = true;
    }

    public void CloseWindowEmailFailure()
    {
        windowEmailFailure.Hide();
        PlaySound(clipBack);
    }

    /// <summary>Gives the address up for now.</summary>
    public void CloseWindowBeginFailure()
    {
        windowEmailFailure.Hide();
        windowGender.Hide();
        CloseWindowEmail();
    }

    public void CloseWindowEmailSuccess()
    {
        windowEmailNew.Hide();
        windowEmailKnown.Hide();
        GoOn();
        if (Data.playerGender != 0)
            StartRoutine(RunEntering(isRegistered: true));
        else
            OpenWindowGender();
    }

    private IEnumerator<Wait> RunParentGate()
    {
        tweenerPostParentGate.Object.Hide();
        Play(tweenerParentGatePraise, isShown: false);
        Play(tweenerParentGateParent, isShown: false);
        Play(tweenerParentGateIncorrect, isShown: true);
        particleParentGate.Hide();
        EnableAnswer(true);
        var sum = GrownUpSum.Draw();
        labelWindowParentGateMessage.Text = sum.Question;
        inputWindowParentGateAnswer.Value = "";
        yield return 0.5f;
        Play(tweenerParentGateParent, isShown: true);
        inputWindowParentGateAnswer.Select();
        (boolWindowParentGateAnswerSubmit, intWindowParentGateAnswer) = (false, sum.Answer);
        while (true)
        {
            yield return Wait.Until(() => boolWindowParentGateAnswerSubmit);
            boolWindowParentGateAnswerSubmit = false;
            if (sum.IsSolvedBy(inputWindowParentGateAnswer.Value))
                break;
            Refuse("Incorrect answer.");
            inputWindowParentGateAnswer.Value = "";
            inputWindowParentGateAnswer.Select();
        }

        EnableAnswer(false);
        GoOn();
        foreach (var tween in tweenerParentGateIncorrect)
            tween.Reverse();
        foreach (var tween in tweenerParentGateParent)
            tween.Reverse();
        labelWindowParentGateMessage.Text = GameSetting.GetLocalizedString("Excellent!");
        hasParentalControl = true;
        Play(tweenerParentGatePraise, isShown: true);
        Track("ParentGateBypassTime");
        yield return 0.5f;
        particleParentGate.Show();
        yield return 1.5f;
        yield return windowParentGate.FadeTo(0, 0.92f);
        CloseWindowParentGate();
    }

    private void EnableAnswer(bool isOpen)
    {
        inputWindowParentGateAnswer.Enabled = isOpen;
        inputWindowParentGateAnswer.Object.Get<BoxCollider>().Enabled = isOpen;
    }

    private static void Play(ScaleTween[] tweens, bool isShown)
    {
        foreach (var tween in tweens)
        {
            tween.Object.Active = isShown;
            if (isShown)
                tween.Restart();
        }
    }

    /// <summary>The service learns name and address, and keeps them.</summary>
    private IEnumerator<Wait> RunSigningUp(string email)
    {
        panelWait.Show();
        RandomizeLoadingScreenSymbolColors();
        yield return Wait.While(() => player.IsOnTheWay);
        if (!player.IsHere)
        {
            FindPlayer();
            yield return Wait.While(() => player.IsOnTheWay);
        }
        Answer<JsonEmailInfo>? answer = null;
        yield return Wait.For(Send());
        if (answer is { Status: WWWProcessor.ResponseStatusType.FAILED_WITH_UNAUTHORISED })
        {
            // The service has lost the player of this device. The new child has nothing here yet that could be lost, too.
            player.MakeFirst(this);
            yield return Wait.While(() => player.IsOnTheWay);
            yield return Wait.For(Send());
        }
        panelWait.Hide();
        if (answer is not { Succeeded: true })
        {
            windowEmailFailure.Show();
            yield break;
        }
        // The player may have been deleted meanwhile; then the title begins anew.
        if (ServerCommandHandler.Instance.HandleServerCommand(answer.Text, null))
            yield break;
        Track("LoginSuccess", "Email");
        jsonInfo = answer.Reply;
        isFirstTime = jsonInfo.data is null;
        if (isFirstTime)
        {
            windowEmailNew.Show();
            yield break;
        }
        inputEmail.Value = jsonInfo.data!.email ?? email;
        labelWindowEmailKnown.Text = GameSetting.GetLocalizedString("Welcome back, {0}!").Replace("{0}", userName);
        windowEmailKnown.Show();
        GameSystemDataManagement.Load();

        IEnumerator<Wait> Send()
        {
            GameLog.Debug("POST URL: " + GameSetting.DOMAIN_NAME + URLSignUpAPI);
            return new AccountRequest<JsonEmailInfo>(URLSignUpAPI, GameUtilTolv.Identity(), new() { ["name"] = userName, ["email"] = email }) { TimeOut = 30 }
                .RunPlainly(given => answer = given);
        }
    }

    /// <summary>Tells the service that this family plays again. Nobody waits for the answer, and the address stays out of the log.</summary>
    private void AskForSettings()
    {
        if (inputEmail.Value == "")
            return;
        var address = GameSetting.DOMAIN_NAME + URLGetEmailAPI;
        GameLog.Debug("URL: " + address);
        WebRequest.Get(address + Uri.EscapeDataString(inputEmail.Value), GameUtilTolv.Identity());
    }
}
