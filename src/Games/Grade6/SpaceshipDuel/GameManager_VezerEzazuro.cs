using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.SpaceshipDuel;

/// <summary>
/// An enemy ship comes with a statement on its hull. Who tells in time whether it is true shoots the ship and wins a star back from it;
/// else the enemy shoots.
/// </summary>
public sealed class GameManager_VezerEzazuro : QuestionGame<ResponseQuestion>
{
    public const string Task = "True or false?", TaskForEveryNumber = "Always true?";

    private const string EnemyLoop = "0", PlayerLoop = "1";
    private const float LoopVolume = 0.5f, MorePerLevel = 5;

    /// <summary>Seconds for a question at the first level. Longer statements get more.</summary>
    public float countDown = 25;

    public SceneObject trueButton, falseButton;
    public PlayerShip_VezerEzazuro playerShip;
    public EnemyShip_VezerEzazuro enemyShip;

    public Label task;

    /// <summary>After an answer it shows the statement and, line by line, how it is worked out. It stays when the enemy has left.</summary>
    public SceneObject proof;
    public Label[] proofLines = [];

    /// <summary>Above the proof. The right one comes with the last line.</summary>
    public SceneObject trueVerdict, falseVerdict;

    /// <summary>On the panel with the right answer: the two sides worked out, and the button that was right.</summary>
    public Label solutionLabel;
    public SceneObject trueAnswer, falseAnswer;

    private string userInputAnswer = "";

    public GameManager_VezerEzazuro() => feedbackTime = 2;

    protected override float TimerSeconds => countDown + MorePerLevel * (CurrentLevel - 1);

    protected override TimeUp WhenTimeIsUp => TimeUp.Wrong;

    protected override string AnswerText => userInputAnswer;

    public void SubmitTrueAnswer() => Submit(Statement.True);

    public void SubmitFalseAnswer() => Submit(Statement.False);

    protected override void SetUpGame() => Clear();

    protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
    {
        Clear();
        playerShip.ResetPosition();
        enemyShip.ResetPosition();
        var statement = Read(question);
        enemyShip.questionLabel.ShowSum(statement.InLines);
        task.ShowTerm(statement.IsForEveryNumber ? TaskForEveryNumber : Task);
        yield return Wait.Frame;
        enemyShip.PlayTweenAnim();
        playerShip.PlayTweenAnim();
        GetSoundManager()?.PlaySoundEffectInLoop(EnemyLoop, Resources.Sound("engine"), LoopVolume);
        GetSoundManager()?.PlaySoundEffectInLoop(PlayerLoop, Resources.Sound("rocket-loop"), LoopVolume);
        yield return DuelShip.EntryTime;
        playerShip.PlayIdle();
        enemyShip.PlayIdle();
        GetSoundManager()?.StopAllSoundEffectsInLoop();
        SetQuestionAndButtonStatus(true);
        timer!.Object.Show();
    }

    protected override bool Judge(ResponseQuestion question) => question.answer == userInputAnswer;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion question, bool isRight)
    {
        timer!.Object.Hide();
        return RunShot(question, isRight);
    }

    /// <summary>The empty clock stays in sight.</summary>
    protected override IEnumerator<Wait> ShowTimeUp(ResponseQuestion question) => RunShot(question, isRight: false);

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion question)
    {
        var isTrue = question.answer == Statement.True;
        var (asked, solution) = Read(question).Panel();
        (panel.corrAnsUi_qLabel().Text, solutionLabel.Text) = (Told(question, asked), solution);
        (trueAnswer.Active, falseAnswer.Active) = (isTrue, !isTrue);
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList =
    [
        new() { id = "1", question = "2+3x4=14", answer = Statement.True, difficulty = "1" },
        new() { id = "2", question = "2+3x4=20", answer = Statement.False, difficulty = "1" },
    ];

    private static Statement Read(ResponseQuestion question) => new(question.question ?? "");

    /// <summary>The statement as it was asked. If it is false, its sign is struck out, so that both sides can still be read.</summary>
    private static string Told(ResponseQuestion question, string asked)
    {
        // Above the statement may stand what its letter is.
        var sign = asked.LastIndexOfAny(['=', '<', '>']);
        return question.answer == Statement.True || sign < 0 ? asked
            : asked[..sign] + Tint.Red.Lower.StrikeOut(asked[sign..(sign + 1)]) + asked[(sign + 1)..];
    }

    private void Submit(string answer)
    {
        if (!IsOpen)
            return;
        userInputAnswer = answer;
        TrySubmit();
    }

    private void Clear()
    {
        SetQuestionAndButtonStatus(false);
        timer!.Object.Hide();
        proof.Hide();
        trueVerdict.Hide();
        falseVerdict.Hide();
    }

    private void SetQuestionAndButtonStatus(bool enable)
    {
        enemyShip.questionLabel.Object.Active = trueButton.Active = falseButton.Active = enable;
        enemyShip.flag.Active = !enable;
    }

    private IEnumerator<Wait> RunShot(ResponseQuestion question, bool isRight)
    {
        const float untilProof = 0.5f, untilTheyLeave = 0.5f;
        SetQuestionAndButtonStatus(false);
        PlaySound(isRight ? "rocket" : "laser");
        if (isRight)
        {
            playerShip.LaunchBullets();
            yield return Wait.Until(() => playerShip.isAllBulletsHit);
            enemyShip.GetHit();
            playerShip.Catch(enemyShip.loot);
        }
        else
        {
            enemyShip.ShootLaser();
            yield return Wait.Until(() => enemyShip.isLaserHit);
            playerShip.GetHit();
        }
        playerShip.pilot.Answer(isRight);
        PlaySound("explode");
        yield return untilProof;
        var proving = StartRoutine(RunProof(question));
        yield return untilTheyLeave;
        playerShip.ResetTurnOffParticle();
        enemyShip.ResetTurnOffParticle();
        yield return Wait.Until(() => proving.IsOver);
        KeepInSight();
    }

    /// <summary>
    /// What was asked stands there at once, below it the same with the letter's value. Each step of the working comes when the one before
    /// it was read.
    /// </summary>
    private IEnumerator<Wait> RunProof(ResponseQuestion question)
    {
        const float untilNextLine = 0.7f;
        var (above, asked, working) = Read(question).Proof();
        asked[0] = Told(question, asked[0]);
        // The card has more room for large letters.
        if (above != "")
            task.Text = above;
        WriteProof([.. asked, .. working]);
        foreach (var line in proofLines.Take(asked.Length))
            line.Object.Show();
        proof.Show();
        foreach (var line in proofLines.Skip(asked.Length).Take(working.Length))
        {
            yield return untilNextLine;
            line.Object.Show();
            line.Object.Pop();
        }
        var verdict = question.answer == Statement.True ? trueVerdict : falseVerdict;
        verdict.Show();
        verdict.Pop();
        KeepInSight(inWords: working.Length > 1);
    }

    /// <summary>The lines share the card, all in the size of the longest one, and are still hidden.</summary>
    private void WriteProof(string[] lines)
    {
        const int room = 475, highest = 165;
        var height = Math.Min(highest, room / lines.Length);
        foreach (var line in proofLines)
            line.Object.Hide();
        foreach (var (line, text) in proofLines.Zip(lines))
            (line.Text, line.FontSize, line.Height) = (text, height * 0.9f, height * 5 / 4);
        var size = proofLines.Zip(lines).Min(static written => written.First.ShownFontSize);
        foreach (var (i, line) in proofLines.Take(lines.Length).Index())
        {
            line.FontSize = size;
            line.Object.Y = ((lines.Length - 1) / 2f - i) * height;
        }
    }
}
