using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Core;

/// <summary>
/// A sum that a young child is not expected to solve stands before what leaves the game or speaks for the family: sharing,
/// the parents' dashboard, and the page chosen on the rating card, in this order.
/// </summary>
public sealed class ParentalGateManager : Behaviour
{
    private const string DashboardKey = "isKnowDashboard";
    private const string NoAnswer = " 0 ";

    public string[] verificationQuestions =
    [
        "Whats the result of 6 x 9 + 3", "Whats the result of 9 x 9", "Whats the result of (7 + 8) x 8", "Whats the result of 4 x 16", "Whats the result of 5 x 8 + 4",
    ];
    public string[] verificationAnswers = ["57", "81", "120", "64", "44"];
    public Label verificationQuestionTXT;

    /// <summary>Shows what is typed into <see cref="inputVanswer"/>.</summary>
    public Label VerificationAnswerTxt;
    public InputField inputVanswer;
    public SceneObject answerField;
    public SceneObject verifyPanel, verificationNegativeFeedback;
    public SceneObject? objToDisable;
    public RatingPageScript? ratingPageScript;

    /// <summary>The gate was opened to share the game.</summary>
    [NotCopied] public bool isForUnlockGame;
    public UnlockNewGameScript? unlockGameScript;

    /// <summary>Done, once, when the sum is solved. It comes before everything else that the gate may have been opened for.</summary>
    [NotCopied] public Action? onPassed;
    public string parentDashBoardURL = Installation.DashboardPage;
    [NotCopied] public bool isToParentDashBoardURL;

    /// <summary>The answer to the question that is shown.</summary>
    public string correctAns { get; private set; } = "";

    protected override void Start()
    {
        Close();
        Ask();
    }

    /// <summary>Keeps the field easy to hit, whatever its text measures.</summary>
    protected override void Update() => ResizeCollider();

    public void OnClickVisitParentDashboardButton()
    {
        StoredSettings.SetInt(DashboardKey, 1);
        isToParentDashBoardURL = true;
    }

    /// <summary>Compares letter by letter, so a blank or a leading zero makes a right number wrong.</summary>
    public void VerifyTheAnswer()
    {
        if (inputVanswer.Value != correctAns)
        {
            GameLog.Debug("Your Answer is Incorrect");
            // It fades in anew at each wrong answer.
            verificationNegativeFeedback.Hide();
            onOffPanel(verificationNegativeFeedback);
            ResetTheVerificationQuestion();
            return;
        }
        GameLog.Debug("Your Answer is correct");
        Close();
        ResetTheVerificationQuestion();
        if (onPassed is { } guarded)
        {
            onPassed = null;
            guarded();
        }
        else if (isForUnlockGame)
        {
            if (unlockGameScript.Exists())
                unlockGameScript.ShareToSocialMedia();
            isForUnlockGame = false;
            ratingPageScript?.GenericHideRatingCard();
        }
        else if (isToParentDashBoardURL)
        {
            isToParentDashBoardURL = false;
            OpenPage(parentDashBoardURL);
        }
        else
        {
            RatingPageScript.Disable();
            ratingPageScript?.GenericHideRatingCard();
            OpenPage(ratingPageScript?.Weblink ?? "");
        }
    }

    /// <summary>Shows the gate, with its field ready to be typed in.</summary>
    public void Open()
    {
        if (!verifyPanel.Active)
            onOffPanel(verifyPanel);
        inputVanswer.Select();
    }

    public void Close()
    {
        verifyPanel.Hide();
        verificationNegativeFeedback.Hide();
    }

    /// <summary>Fades a hidden panel in, and hides a shown one.</summary>
    public void onOffPanel(SceneObject panel)
    {
        panel.Alpha = 0;
        if (panel.Active)
        {
            panel.Hide();
            return;
        }
        panel.Show();
        panel.FadeTo(1, 0.1f);
    }

    public void ResetTheVerificationQuestion()
    {
        inputVanswer.Value = "";
        VerificationAnswerTxt.Text = NoAnswer;
        Ask();
    }

    public void ResizeCollider()
    {
        if (answerField.Find<BoxCollider>() is { } box)
            box.Size = new(500, 100);
    }

    private void Ask()
    {
        var randomNumber = GameRandom.Range(0, verificationAnswers.Length);
        // A wrong answer brings another sum.
        if (verificationAnswers[randomNumber] == correctAns)
            randomNumber = (randomNumber + 1) % verificationAnswers.Length;
        GameLog.Debug("The question Number is:" + randomNumber);
        verificationQuestionTXT.ShowTerm(verificationQuestions[randomNumber]);
        correctAns = verificationAnswers[randomNumber];
    }

    private static void OpenPage(string page)
    {
        GameLog.Debug("Website: " + page);
        TolvikGameUtility.OpenPage(page);
    }
}
