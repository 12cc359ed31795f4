using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

/// <summary>The first ghost race: is it true or false? Each answer moves the ground one step, and ten steps win at once.</summary>
public sealed class GameManagerP00 : Behaviour
{
    public enum gameState { pause, start, end }

    public const string Scene = "GhostRace_First", SaveFile = "/savedData.dat";

    private const int Statements = 10, Knockout = 10, StepWidth = 73;
    private const float Settling = 6, CountStep = 0.75f;

    private static readonly (string Text, bool IsTrue)[] Questions =
    [
        ("1 + 2 = 2 + 1", true), ("3 + 4 = 4 - 3", false), ("5 - 2 = 2 + 5", false), ("6 + 3 = 3 + 6", true), ("2 + 5 = 5 + 2", true),
    ];

    public double gameTimeCountDown = 30;
    public Label lblQuestion, lblTimer, lblTimer2, lblScoreFriendly, lblScoreEnemy;
    public SceneObject bgo, playerAvatar, imgCorrect, imgWrong, lblWin, lblLose, panelGame, panelEndGame, panelSelection;
    public Sprite playerProgressbar;
    public SceneObject[] alliedArr, enemyArr;
    public Button btnTrue, btnFalse;
    public AudioSource sounds;

    private readonly List<double> playerTimeArr = [];
    private readonly List<string> playerAnswerStrArr = [];
    private readonly List<bool> playerIsCorrectArr = [];

    /// <summary>The recording that was saved last.</summary>
    private MultiplayerUserData? userData;
    private double currentRunningTime;
    private int currentQID, scoreFriendly, scoreEnemy;

    public gameState currentGameState { get; private set; } = gameState.pause;

    private int scoreDiff => scoreFriendly - scoreEnemy;

    protected override void Start()
    {
        panelEndGame.Hide();
        LetAnswer(false);
        userData = MultiplayerUserData.Read(DataFiles.Read(SaveFile));
        if (userData is not null)
            GameLog.Debug("loadedUserData PlayerID: " + userData.playerID);
    }

    /// <param name="num">Racers in a team: 2 or 3. Otherwise the child races alone.</param>
    public void setNumberOfPlayers(int num)
    {
        if (num is not (2 or 3))
            return;
        foreach (var figure in alliedArr.Take(num - 1).Concat(enemyArr.Take(num - 1)))
            figure.Show();
    }

    public void startGame()
    {
        panelSelection.Hide();
        StartRoutine(RunCountdown());
    }

    public void pressedTrue() => Submit(true);

    public void pressedFalse() => Submit(false);

    public void receiveScore(bool isFriendly, bool isScored)
    {
        if (currentGameState != gameState.start)
            return;
        ref var score = ref isFriendly ? ref scoreFriendly : ref scoreEnemy;
        score += isScored ? 1 : -1;
        (isFriendly ? lblScoreFriendly : lblScoreEnemy).Text = Thousands.Write(score);
        (isFriendly ? lblScoreEnemy : lblScoreFriendly).Object.ScaleTo(1.2f, 0.15f, Ease.BounceIn);
        if (Math.Abs(scoreDiff) < Knockout)
            bgo.MoveTo(scoreDiff * StepWidth, bgo.Y, 0.3f, Ease.BounceIn);
        else
            EndRace();
    }

    /// <summary>Keeps the child's answers in the place of the last recording.</summary>
    public void saveGame()
    {
        userData ??= new();
        userData.playerID = "p001";
        (userData.time, userData.answeredStr, userData.isCorrect) = ([.. playerTimeArr], [.. playerAnswerStrArr], [.. playerIsCorrectArr]);
        DataFiles.Write(SaveFile, GameJson.Write(userData));
    }

    public void Leave() => SceneTransition.Instance.LoadScene(GameSetting.SCENE_OF_MULTIPLAYER_MENU);

    protected override void Update()
    {
        if (currentGameState != gameState.start)
            return;
        currentRunningTime += GameClock.FrameTime;
        gameTimeCountDown = Math.Max(0, gameTimeCountDown - GameClock.FrameTime);
        lblTimer.Text = TimeLeft();
        lblQuestion.Text = Questions[currentQID % Questions.Length].Text;
        if (gameTimeCountDown == 0)
            EndRace();
    }

    private IEnumerator<Wait> RunCountdown()
    {
        lblQuestion.ShowTerm("Get ready!");
        yield return Settling;
        foreach (var word in (string[])["3", "2", "1", "Start !!"])
        {
            lblQuestion.ShowTerm(word);
            sounds.PlayOneShot(Resources.Sound("countdown"));
            yield return CountStep;
        }
        currentGameState = gameState.start;
        LetAnswer(true);
    }

    private void Submit(bool playerAnswer)
    {
        if (currentGameState != gameState.start)
            return;
        var isCorrect = playerAnswer == Questions[currentQID % Questions.Length].IsTrue;
        sounds.PlayOneShot(Resources.Sound(isCorrect ? "correct" : "wrong"));
        StartRoutine(RunMark(isCorrect));
        playerIsCorrectArr.Add(isCorrect);
        playerAnswerStrArr.Add($"{playerAnswer}");
        playerTimeArr.Add(Math.Round(currentRunningTime, 3));
        receiveScore(isFriendly: true, isCorrect);
        currentQID = (currentQID + 1) % Statements;
        StartRoutine(RunAnswer());
    }

    private IEnumerator<Wait> RunMark(bool isCorrect)
    {
        (isCorrect ? imgWrong : imgCorrect).Hide();
        var mark = isCorrect ? imgCorrect : imgWrong;
        (mark.LocalScale, mark.Angle) = (default, 0);
        mark.Show();
        mark.TurnTo(358, 0.2f);
        yield return mark.ScaleTo(1, 0.2f);
        yield return 0.3f;
        mark.TurnTo(0, 0.2f);
        mark.ScaleTo(0, 0.2f);
    }

    private IEnumerator<Wait> RunAnswer()
    {
        const float flash = 0.25f;
        var pop = lblTimer2.Object;
        lblTimer2.Text = TimeLeft();
        (pop.LocalScale, pop.Alpha, playerAvatar.LocalScale) = (new(1), 1, new(1));
        pop.ScaleTo(3, 0.1f);
        pop.FadeTo(0.2f, flash);
        playerAvatar.ScaleTo(1.15f, 0.1f);
        yield return flash;
        playerAvatar.ScaleTo(1.15f * 0.85f, 0.3f);
        pop.FadeTo(0, 0);
        // Measured against the last recording, or a round of all statements.
        var answers = userData is { time.Length: > 0 } last ? last.time.Length : Statements;
        GhostScriptP00.Advance(playerProgressbar, currentQID, answers);
    }

    private void EndRace()
    {
        currentGameState = gameState.end;
        LetAnswer(false);
        var hasWon = scoreDiff >= 1;
        (lblWin.Active, lblLose.Active) = (hasWon, !hasWon);
        panelGame.Hide();
        panelEndGame.Show();
        sounds.PlayOneShot(Resources.Sound(hasWon ? "win" : "cheer"));
    }

    private void LetAnswer(bool may) => btnTrue.Enabled = btnFalse.Enabled = may;

    private string TimeLeft() => Math.Round(gameTimeCountDown, 3).ToString("0.000", System.Globalization.CultureInfo.InvariantCulture);
}
