/*
 * Takes the child's answers and turns all points, the child's and the ghosts', into one tug of
 * war. submitAnswer closes the answers, judges the one given and starts RunScore, which hands the
 * points to animBackGround and then calls next; animNext slides the next question in and opens the
 * answers again. Ghosts come in at receiveScore and go through the same animBackGround, which ends
 * the race when the lead is large enough. RunScore and animNext check currentGameState, so that no
 * new question opens after the end.
 */
using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

// Questions, the child's answers, and the tug of war that all answers lead to.
public sealed partial class GameManagerP00_Vertical
{
    private const float QuestionSize = 110, WordsSize = 64, Slide = 0.15f;

    /// <summary>The length of each team's beam while both are equal.</summary>
    private const float HalfBeam = 265;

    /// <summary>A lead of this share of <see cref="totalCapacity"/> ends the race.</summary>
    private const float Knockout = 0.9f;

    private const float SecondsToLearn = 3;

    /// <summary>The next sum comes so soon that a slow second tap on the same answer would answer it unseen.</summary>
    private const float TimeToSee = 1;

    public Label lblQuestion, lblButtonA, lblButtonB, lblButtonC, lblButtonD, lblScorePlayer, lblScoreFriendly, lblScoreEnemy;
    public SceneObject questionHolder, questionGold, questionSilver, questionBronze, imgCorrect, imgWrong, playerAvatar, playerLightning;

    /// <summary>The sum of the last mistake with its answer. It stays while the next question comes.</summary>
    public Label lblSolved;
    public SceneObject solved;
    public Sprite fillTimer, outerLaserRed, outerLaserBlue, redBeam, blueBeam;
    public SceneObject bgo, redSpark, blueSpark;

    /// <summary>The scale of the tug of war.</summary>
    public float totalCapacity;

    [NotCopied] public int currentQID;
    [NotCopied] public string playerAnswer = "", playerAnswerOption = "";
    [NotCopied] public int scoreFriendly, scoreEnemy;
    /// <summary>
    /// Positive while the red team leads, negative while the blue one does.
    /// </summary>
    [NotCopied] public float scoreDiff, fillPercentage;
    [NotCopied] public List<AnswerPMulti01> userAnswerArr = [];

    private readonly RaceTally tally = new();
    private bool mayAnswer;
    /// <summary>
    /// Lets the very first answer pass the time check in submitAnswer.
    /// </summary>
    private float answeredAt = float.NegativeInfinity;
    /// <summary>
    /// Kept so that a new answer can stop the old routine. The answers reopen about 0.35 seconds
    /// into RunScore, when just hiding the points is left to do.
    /// </summary>
    private Routine? scoring, explaining;

    /// <summary>The child's points that have not reached the team yet.</summary>
    private int pointsOnTheirWay;

    public int playerTotalScore => tally.playerTotalScore;

    public ResponsePlayerPMulti01Question Question => Child.question[currentQID];

    /// <summary>
    /// In the order of Question.Options and of the option numbers 1 to 4 that the buttons pass.
    /// </summary>
    private Label[] AnswerLabels => [lblButtonA, lblButtonB, lblButtonC, lblButtonD];

    /// <summary>
    /// The text on the label is the answer itself and is compared as text, so a label must show its
    /// option unchanged.
    /// </summary>
    public void pressedButtonA() => submitAnswer(lblButtonA.Text, "1");

    public void pressedButtonB() => submitAnswer(lblButtonB.Text, "2");

    public void pressedButtonC() => submitAnswer(lblButtonC.Text, "3");

    public void pressedButtonD() => submitAnswer(lblButtonD.Text, "4");

    /// <summary>The next question at once.</summary>
    public void next() => StartRoutine(animNext());

    /// <summary>A ghost's points for its team.</summary>
    public void receiveScore(bool isFriendly, bool isCorrect, int playerScore) => StartRoutine(animBackGround(isFriendly, playerScore));

    private void initialQuestion()
    {
        lblQuestion.FontSize = QuestionSize;
        ShowMedal();
        WriteQuestion();
    }

    private IEnumerator<Wait> animNext()
    {
        // Begins again after the last question: of 20, index 19 is followed by 0.
        currentQID = (currentQID + 1) % Child.question.Length;
        lblQuestion.Text = Question.question;
        ShowMedal();
        questionHolder.LocalPosition = new(Aside, QuestionY, 0);
        questionHolder.MoveTo(0, QuestionY, Slide, Ease.In);
        yield return Slide;
        // The race may have ended during the slide. Without this check the question would replace
        // the words of endGame and the answers would open again.
        if (currentGameState == gameState.start)
            WriteQuestion();
    }

    private void ShowMedal()
    {
        foreach (var (difficulty, medal) in new[] { ("1", questionBronze), ("2", questionSilver), ("3", questionGold) })
            medal.Active = difficulty == Question.difficulty;
    }

    private void WriteQuestion()
    {
        lblQuestion.Text = Question.question;
        // Zip stops at the shorter list: with three options the fourth label keeps its text, which
        // submitAnswer has emptied.
        foreach (var (label, option) in AnswerLabels.Zip(Question.Options))
            label.Text = option;
        OpenAnswers(true);
    }

    /// <summary>Between two questions the answers are out of reach, so quick taps on one of them don't answer the next question.</summary>
    private void OpenAnswers(bool mayAnswer)
    {
        this.mayAnswer = mayAnswer;
        foreach (var label in AnswerLabels)
            label.Object.Parent!.Get<BoxCollider>().Enabled = mayAnswer;
    }

    private void submitAnswer(string answer, string option)
    {
        // && binds before ||: closed answers refuse every tap, open ones just the same option
        // within a second. After option 2 at 10.0 seconds, 2 is refused until 11.0, but 3 is taken
        // as soon as the answers are open.
        if (!IsOpen || option == playerAnswerOption && GameClock.Time < answeredAt + TimeToSee)
            return;
        answeredAt = GameClock.Time;
        OpenAnswers(false);
        foreach (var label in AnswerLabels)
            label.Text = "";
        var question = Question;
        (playerAnswer, playerAnswerOption) = (answer, option);
        GameLog.Debug($"playerAnswer : {answer}vs {question.answer}");
        var isCorrect = answer == question.answer;
        // Set, not added: RunScore has emptied it before it calls next. The difficulty must be a
        // whole number, as Parse throws otherwise.
        pointsOnTheirWay = tally.Count(isCorrect, int.Parse(question.difficulty, CultureInfo.InvariantCulture));
        sounds.PlayOneShot(isCorrect ? AnyButLast(s_correctArr) : s_wrong);
        GameLog.Debug("isCorrect : " + isCorrect);
        userAnswerArr.Add(new()
        {
            question_id = question.id, answer = answer, answer_option = option, correct = isCorrect, difficulty = question.difficulty,
            complete_time = currentRunningTime.ToString("0.000", CultureInfo.InvariantCulture),
        });
        StartRoutine(RunVerdict(isCorrect));
        // Otherwise the routine of an earlier mistake would hide the new sum before its three
        // seconds are over.
        StopRoutine(explaining);
        solved.Hide();
        if (!isCorrect)
            explaining = StartRoutine(RunSolved($"{question.question} = {question.answer}"));
        // The points before these may still be read.
        StopRoutine(scoring);
        scoring = StartRoutine(RunScore());
    }

    private IEnumerator<Wait> RunVerdict(bool isCorrect)
    {
        const float turn = 0.2f;
        var (image, other) = isCorrect ? (imgCorrect, imgWrong) : (imgWrong, imgCorrect);
        other.Hide();
        image.Show();
        (image.LocalScale, image.Angle) = (default, 0);
        image.ScaleTo(1, turn);
        image.TurnTo(358, turn);
        yield return 0.5f;
        image.ScaleTo(0, turn);
        image.TurnTo(0, turn);
    }

    private IEnumerator<Wait> RunSolved(string sum)
    {
        lblSolved.Text = sum;
        solved.Show();
        yield return SecondsToLearn;
        solved.Hide();
    }

    private IEnumerator<Wait> RunScore()
    {
        const float beat = 0.1f;
        questionHolder.MoveTo(-Aside, QuestionY, Slide, Ease.Out);
        RacerMoves.PopPoints(lblScorePlayer, tally.playerScore, 1);
        playerAvatar.LocalScale = new(1);
        yield return playerAvatar.ScaleTo(1.15f, beat);
        // 1.15 * 0.85 leaves the avatar at 0.9775, which is why each run first sets it back to 1.
        yield return playerAvatar.ScaleTo(playerAvatar.LocalScale * 0.85f, beat);
        playerLightning.ScaleTo(1, beat);
        // If a ghost has ended the race meanwhile, endGame has already taken these points.
        if (currentGameState == gameState.start)
            StartRoutine(animBackGround(true, TakePoints()));
        // These points may have ended the race.
        if (currentGameState == gameState.start)
            next();
        yield return beat;
        playerLightning.ScaleTo(0, 0);
        yield return RacerMoves.Rest;
        RacerMoves.HidePoints(lblScorePlayer, 1);
    }

    private int TakePoints()
    {
        // Emptied as they are taken, so points count once, whether RunScore or endGame comes
        // first.
        var points = pointsOnTheirWay;
        pointsOnTheirWay = 0;
        return points;
    }

    /// <summary>Adds a team's points and moves the beam.</summary>
    private IEnumerator<Wait> animBackGround(bool isFriendly, int points)
    {
        const float beat = 0.1f;
        AddPoints(isFriendly, points);
        foreach (var label in new[] { lblScoreFriendly, lblScoreEnemy })
            label.Object.ScaleTo(1.2f, 0.15f, Ease.BounceIn);
        // scoreDiff is already the lead divided by totalCapacity, so in points the limit is 0.9 *
        // totalCapacity squared: with a capacity of 10, a lead of 90, where scoreDiff is 9.
        if (Math.Abs(scoreDiff) >= Knockout * totalCapacity)
        {
            endGame();
            yield return 0.15f;
        }
        else
        {
            sounds.PlayOneShot(AnyButLast(s_shootArr));
            ScaleBoth(redBeam.Object, blueBeam.Object, 1, beat);
            yield return beat;
            ScaleBoth(redSpark, blueSpark, 1, beat);
            yield return 0.15f;
            ScaleBoth(redBeam.Object, blueBeam.Object, 0, 0);
            ScaleBoth(redSpark, blueSpark, 0, 0);
            bgo.MoveTo(bgo.X, scoreDiff, 0.3f, Ease.BounceIn);
            yield return 0.15f;
        }
        ScaleBoth(lblScoreFriendly.Object, lblScoreEnemy.Object, 1, beat);
    }

    private void AddPoints(bool isFriendly, int points)
    {
        if (isFriendly)
            scoreFriendly += points;
        else
            scoreEnemy += points;
        GameLog.Debug("playerScore : " + points);
        // With totalCapacity 10 and red 50 points ahead, scoreDiff is 5 and fillPercentage 0.5, so
        // the red laser is 1.5 * 265 = 397.5 long, rounded to 398. totalCapacity must not be 0.
        scoreDiff = (scoreFriendly - scoreEnemy) / totalCapacity;
        fillPercentage = scoreDiff / totalCapacity;
        // The streak that ends a race may bring more than a whole beam.
        outerLaserRed.Height = (int)MathF.Round((1 + Math.Clamp(fillPercentage, -1, 1)) * HalfBeam);
        // Blue gets what red leaves of 530, so rounding opens no gap: 132 to red's 398.
        outerLaserBlue.Height = (int)(2 * HalfBeam) - outerLaserRed.Height;
        (redBeam.Height, blueBeam.Height) = (outerLaserRed.Height, outerLaserBlue.Height);
        lblScoreFriendly.Text = Thousands.Write(scoreFriendly);
        lblScoreEnemy.Text = Thousands.Write(scoreEnemy);
    }

    private static void ScaleBoth(SceneObject one, SceneObject other, float scale, float seconds)
    {
        one.ScaleTo(scale, seconds);
        other.ScaleTo(scale, seconds);
    }

    private static AudioClip AnyButLast(AudioClip[] clips) => clips[GameRandom.Range(0, clips.Length - 1)];
}
