using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Multiplayer;

/// <summary>
/// The flag of one racer: how far they are, what they have scored, and whether they are ready. Both games have it, and its
/// values come from the racer's own game. A robot's flag also plays for the robot.
/// </summary>
public sealed class OptionAndFlagScript : RoomBehaviour
{
    private const float JumpTime = 0.3f;

    public SceneObject flagObject;
    public Sprite face;
    public Label who;

    [NotCopied] public int numofcorrect, totalScore, totalCoin;
    [NotCopied] public bool readytostart;

    /// <summary>This side knows that the duel is over, and its score is the final one.</summary>
    [NotCopied] public bool isEndGame;

    /// <summary>The name by which others know the player.</summary>
    [NotCopied] public string playerusername = "";

    private WhackAMoleGameManager? gameManager;
    private float widthPerJump, start, jumpCountdown;
    private int totalJumpAvailable, jumpAttempCount, aiBotCombo, place;
    private string currentGrade = "";
    private bool isCalculatingJump, isJumping;

    public float jumpTimer { get; private set; }

    protected override void Start() => gameManager = Finder.First<WhackAMoleGameManager>();

    protected internal override void Share(RoomValues values)
    {
        values.Pass(ref numofcorrect);
        values.Pass(ref readytostart);
        values.Pass(ref totalScore);
        values.Pass(ref totalCoin);
        values.Pass(ref isEndGame);
        values.Pass(ref playerusername);
    }

    /// <summary>Puts the flag where its right answers have brought it: a robot may take over in mid-race.</summary>
    public void InitalizeFlags(float width, int steps)
    {
        (isCalculatingJump, widthPerJump, totalJumpAvailable) = (false, width, steps);
        start = gameManager!.startflag.X;
        place = jumpAttempCount = numofcorrect;
        flagObject.LocalPosition = new(start + place * widthPerJump, 0, 0);
    }

    /// <summary>Prepares a robot's flag, and begins with the time that the robot thinks.</summary>
    public void InitalizeFlags(float width, int steps, string grade)
    {
        InitalizeFlags(width, steps);
        currentGrade = grade;
        jumpCountdown = ReturnJumpTimer();
    }

    /// <summary>How long the robot thinks.</summary>
    public float ReturnJumpTimer()
    {
        const float least = 5;
        (float From, float To)? more = currentGrade switch
        {
            "1" => (4.5f, 8.5f),
            "2" => (5, 9),
            "3" => (6, 10),
            "4" => (10, 14),
            "5" or "6" => (5.5f, 9.5f),
            _ => null,
        };
        if (more is null)
            GameLog.Warning("wrong grade for jump timer: " + currentGrade);
        return jumpTimer = more is var (from, to) ? least + GameRandom.Range(from, to) : 2 * least;
    }

    public void OnOffIsCalculatingJump(bool isOn)
    {
        isCalculatingJump = isOn;
        if (isOn)
            isJumping = false;
    }

    /// <summary>Counts a right answer. The flag then moves on in both games.</summary>
    public void StartPlayerFlagJump() => numofcorrect++;

    public void AddScore(int points) => totalScore += points;

    /// <param name="seconds">Those that were left at the end.</param>
    public void CalculateTotalScoreAndCoin(float seconds, string winner)
    {
        // The other game may say anything.
        seconds = Math.Min(seconds, DuelRules.Seconds);
        if (playerusername != winner)
            numofcorrect = Math.Min(numofcorrect, DuelRules.Steps - 1);
        totalScore = numofcorrect == 0 ? 0 : totalScore + (seconds > 0 ? (int)(numofcorrect * seconds) : numofcorrect);
        totalCoin = DuelRules.CoinsFor(totalScore);
        isEndGame = true;
    }

    /// <summary>Both are ready: the countdown begins in both games.</summary>
    public void CallRundown() => CallAll(nameof(rundown));

    [RoomCall]
    public void rundown() => gameManager?.BeginCountdown();

    protected override void Update()
    {
        if (place != numofcorrect && widthPerJump > 0)
        {
            place = numofcorrect;
            flagObject.MoveTo(start + place * widthPerJump, 0, JumpTime, Ease.InOut);
        }
        if (gameManager is not { isSinglePlayerMode: true } || !isCalculatingJump || isEndGame || isJumping)
            return;
        jumpCountdown -= GameClock.FrameTime;
        if (jumpCountdown > 0)
            return;
        isJumping = true;
        StartRoutine(RunRobotTry());
    }

    private IEnumerator<Wait> RunRobotTry()
    {
        const int hits = 70, tries = 101;
        if (jumpAttempCount >= totalJumpAvailable)
        {
            // The player who left had already given all answers, so the robot has nothing to do.
        }
        else if (GameRandom.Range(0, tries) >= hits)
        {
            aiBotCombo = 0;
            yield return 2;
        }
        else
        {
            AddScore(++aiBotCombo * 10);
            StartPlayerFlagJump();
            jumpAttempCount++;
        }
        yield return JumpTime;
        if (jumpAttempCount < totalJumpAvailable)
        {
            jumpCountdown = ReturnJumpTimer();
            isJumping = false;
        }
        else
            gameManager!.EndGameFromAIBot(playerusername);
    }
}
