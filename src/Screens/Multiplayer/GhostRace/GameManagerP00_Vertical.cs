using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

/// <summary>
/// The ghost race: the child's red team against a blue one. All other racers are ghosts, which play back what somebody
/// answered in an earlier race. Each answer pushes the beam between the teams; the time ends the race, or one team's lead.
/// </summary>
public sealed partial class GameManagerP00_Vertical : Behaviour, IAsks, IPlaysOffline
{
    public enum gameState { pause, start, goingToEnd, End }

    public const string Scene = "GhostRace";

    /// <summary>Where the questions come in and go out, in the units of their holder.</summary>
    public const float QuestionY = 206, Aside = 1500;

    public AudioSource sounds;
    public Narrator narrator;
    public AudioClip s_done, s_wrong, s_lastShot, s_lastBurst, s_win, s_lose;

    /// <summary>Sounds of which one is played by chance. The last of each list is never drawn.</summary>
    public AudioClip[] s_correctArr, s_shootArr;

    public P00PanelSelection selection;
    public SceneObject panelGame, panelEndGame, panelLoading, leaveDialog;

    /// <summary>The child, wherever it is seen.</summary>
    public TolvikMulti_ZivoreroParts[] figures;

    /// <summary>The figures that larger teams have besides the first two.</summary>
    public SceneObject[] alliedArr, enemyArr;

    /// <summary>The first <see cref="numberOfBot"/> of them race.</summary>
    public GhostScriptP00_Vertical[] botArr;

    [NotCopied] public gameState currentGameState;
    [NotCopied] public double gameTimeCountDown = RaceRules.Seconds, totalGameTime;

    /// <summary>The child's race time, from the start of play.</summary>
    [NotCopied] public float currentRunningTime;
    [NotCopied] public int numberOfBot = 1;

    /// <summary>The number of racers: "2", "4" or "6".</summary>
    [NotCopied] public string gameType = "2";

    /// <summary>A question can be answered now.</summary>
    public bool IsOpen => currentGameState == gameState.start && mayAnswer;

    public bool IsTutorial => false;

    protected override void OnCreated()
    {
        var outfit = ZivoreroOutfit.Of(UserProfileManager.GetCurrentLoggedInUserMap()?.data?.profile);
        foreach (var figure in figures)
            figure.Wear(outfit);
    }

    protected override void Update()
    {
        if (Keys.Pressed(Key.Escape) && !Pointer.EventsIgnored)
            ClickBack();
        if (currentGameState != gameState.start)
            return;
        currentRunningTime += GameClock.FrameTime;
        gameTimeCountDown = Math.Max(0, gameTimeCountDown - GameClock.FrameTime);
        fillTimer.FillAmount = (float)(gameTimeCountDown / totalGameTime);
        if (gameTimeCountDown == 0)
            endGame();
    }

    /// <param name="num">Racers in a team, 1 to 3.</param>
    public void setNumberOfPlayers(int num)
    {
        if (num is < 1 or > 3)
            return;
        numberOfBot = num * 2 - 1;
        foreach (var figure in alliedArr.Take(num - 1).Concat(enemyArr.Take(num - 1)))
            figure.Show();
    }

    public void startGame() => StartRoutine(RunCountdown());

    /// <summary>Asks first while a race is running. The key that asked takes the question back.</summary>
    public void ClickBack()
    {
        if (leaveDialog.Active)
            leaveDialog.Hide();
        else if (panelGame.Active && currentGameState != gameState.goingToEnd)
            leaveDialog.Show();
        else
            Leave();
    }

    /// <summary>Back to the lobby. A race that is broken off counts for nothing.</summary>
    public void Leave() => SceneTransition.Instance.LoadScene(RoomLobby.LastScene);

    public void RaceAgain() => SceneTransition.Instance.LoadScene(Scene);

    private IEnumerator<Wait> RunCountdown()
    {
        const float step = 0.75f, beat = 0.2f;
        totalGameTime = gameTimeCountDown;
        GameLog.Debug("STARTING");
        narrator.Say("You are in the red team!");
        yield return 4;
        lblQuestion.FontSize = QuestionSize;
        foreach (var (number, size) in new[] { ("3", 1.5f), ("2", 1.8f), ("1", 2f) })
        {
            Announce(number);
            Grow(size);
            yield return step;
        }
        lblQuestion.FontSize = WordsSize;
        Announce("Start !!");
        for (var i = 0; i < 3; i++)
        {
            yield return beat;
            sounds.PlayOneShot(s_done);
        }
        Grow(3);
        yield return step;
        lblQuestion.Object.ScaleTo(1, 0);
        currentGameState = gameState.start;
        initialQuestion();

        void Announce(string words)
        {
            lblQuestion.ShowTerm(words);
            narrator.Say(words);
            sounds.PlayOneShot(s_done);
        }

        void Grow(float size) => lblQuestion.Object.ScaleTo(size, 0.3f, Ease.BounceIn);
    }
}
