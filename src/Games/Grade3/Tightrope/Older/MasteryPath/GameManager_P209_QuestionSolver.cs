using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>
/// The mastery path's build: the questions go round until so many answers in a row are right. After a mistake it offers a hint.
/// It stores no result.
/// </summary>
public sealed class GameManager_P209_QuestionSolver : GameManager_P209
{
    private const float CurtainTime = 0.5f, Rest = 0.3f, NoticeTime = 1.8f, BeforePanel = 0.5f, BeforeCard = 1.2f;

    public int QS_NumberInARowToPass = 5;

    /// <summary>Keep what the scene says, whatever the child has chosen on the map.</summary>
    public bool useLocalDifficulty, useLocalPassInARow;
    public string QS_Difficulty = "1", toNextSceneName = "";
    public SceneObject QS_ResultPanel, QS_ResultCard;
    public ParticleSystem QS_ResultPanel_Particle;

    /// <summary>Turns the discs of the weights, but for so many in a hundred. Numbers stay upright: a turned 6 is a 9.</summary>
    public bool QS_RotateAnswer;
    public int chanceToGetZeroDegree;

    public PositionTween hintButton, hintNotice;
    public LighBulb hintLightBulb;
    public ButtonLook watchedHintSprite, originalHintSprite;

    private bool QS_isWrong, isFirstTimeShowHint = true;

    [NotCopied] public int QS_currentQuestionIndex { get; private set; }

    [NotCopied] public int QS_correctCounter { get; private set; }

    public GameManager_P209_QuestionSolver() => timeAfterScore = 0;

    protected override ResponseQuestion_P209? TutorialQuestion => null;

    protected override float TimeToCheer => 2;

    protected override float TimeToLook => 2;

    public bool isReachCorrectCounter() => QS_correctCounter == QS_NumberInARowToPass;

    public void clickOnHintButton()
    {
        changeHintButttonToAfterWatch();
        hintLightBulb.turnOffLight();
    }

    public void reloadLevel()
    {
        GameClock.Scale = 1;
        SceneLoader.Reload();
    }

    public void ToNextScene() => SceneLoader.Load(toNextSceneName);

    protected override void OnStart()
    {
        QS_ResultPanel.Hide();
        QS_ResultCard.Hide();
        if (!useLocalDifficulty)
            QS_Difficulty = DataStorage_QuestionSolver.difficulty;
        // Unlike elsewhere the planet's level may become lower: the child has just chosen it.
        StoredSettings.SetText($"{StoredSettings.GetText("X-game-code")}_PlayerDiff_{planetID}", QS_Difficulty);
        if (!useLocalPassInARow)
            QS_NumberInARowToPass = DataStorage_QuestionSolver.howManyInARowToPass;
    }

    protected override ResponseQuestion_P209 GetCurrentQuestion() => Records[QS_currentQuestionIndex];

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P209 question)
    {
        yield return Wait.For(base.BringIn(question));
        if (QS_isWrong)
            StartRoutine(playNotice());
    }

    protected override void ShowWeights()
    {
        base.ShowWeights();
        foreach (var drag in drags)
        {
            var angle = GameRandom.Range(30, 270);
            drag.face.disc.Angle = QS_RotateAnswer && GameRandom.Range(0, 100) >= chanceToGetZeroDegree ? angle : 0;
        }
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P209 question, bool isRight)
    {
        QS_isWrong = !isRight;
        ProgressionBar_RevisionModule.Instance!.UpdateProgressionBar(QS_correctCounter, isRight);
        QS_correctCounter = isRight ? QS_correctCounter + 1 : 0;
        transition.Replay();
        yield return CurtainTime;
        if (isRight)
        {
            isFirstTimeShowHint = true;
            hintLightBulb.turnOffLight();
            hintButton.Reverse();
            yield return hintButton.Duration;
            changeHintButtonToOriginal();
        }
        yield return Rest;
        yield return Wait.For(QS_NextQuestion());
    }

    private IEnumerator<Wait> QS_NextQuestion()
    {
        if (isReachCorrectCounter())
        {
            yield return Wait.For(playResultPanel());
            // Only the card leads on.
            yield return Wait.Until(static () => false);
        }
        QS_currentQuestionIndex = (QS_currentQuestionIndex + 1) % totalQuestions;
        // The host ends a game after its last question, and this one has none.
        ResetCurrentQuestionIndex();
    }

    private IEnumerator<Wait> playNotice()
    {
        if (isFirstTimeShowHint)
        {
            hintButton.Forward();
            yield return hintButton.Duration;
        }
        else
            changeHintButtonToOriginal();
        hintNotice.Forward();
        hintLightBulb.turnOnLight();
        yield return NoticeTime;
        hintNotice.Reverse();
        isFirstTimeShowHint = false;
    }

    private IEnumerator<Wait> playResultPanel()
    {
        yield return BeforePanel;
        QS_ResultPanel.Show();
        QS_ResultPanel_Particle.Object.Replay();
        yield return BeforeCard;
        QS_ResultCard.Show();
    }

    private void changeHintButttonToAfterWatch() => hintButton.Object.Get<Button>().Use(watchedHintSprite);

    private void changeHintButtonToOriginal() => hintButton.Object.Get<Button>().Use(originalHintSprite);
}
