using System.Globalization;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Multiplayer;

/// <summary>A racer who plays back a recording: another child's, or one that a robot made.</summary>
public sealed class GhostScriptP00_Vertical : Behaviour
{
    public GameManagerP00_Vertical gm;
    public bool isAllied;
    public SceneObject lightning;
    public Label lblScorePlayer;
    public AudioClip s_charge;
    public AudioSource sounds;

    /// <summary>A creature for another child, and a robot.</summary>
    public TolvikMulti_ZivoreroParts figure;
    public SceneObject robot;

    /// <summary>The recording's answers as JSON.</summary>
    [NotCopied] public string jsonStr = "[]";
    [NotCopied] public MultiplayerUserData2 userData = new();
    [NotCopied] public double currentRunningTime;
    [NotCopied] public int currentQID;
    [NotCopied] public Vector3 oriScale;
    [NotCopied] public bool isGameEnded;

    /// <summary>1 to 4 for a child's face, or <see cref="RaceRobots.Id"/>.</summary>
    [NotCopied] public string avatarID = RaceRobots.Id;

    private readonly RaceTally tally = new();

    /// <summary>What the leaderboard calls it. The name of a recording's player is nobody's business.</summary>
    public string DisplayName { get; private set; } = "";

    private int Way => isAllied ? 1 : -1;

    /// <summary>Says whose race this one repeats, before it begins.</summary>
    public void Follow(ResponseOpponentPMulti01 opponent)
    {
        jsonStr = GameJson.Write(opponent.ghost_data);
        GameLog.Debug("jsonBot : " + jsonStr);
        var isRobot = opponent.play_id == RaceRobots.Id;
        robot.Active = isRobot;
        figure.Object.Active = !isRobot;
        if (isRobot)
        {
            DisplayName = GameSetting.GetLocalizedString("Robot");
            return;
        }
        const int names = 50, faces = 4;
        DisplayName = PlayerNames.Shown($"{NicknameWords.First[GameRandom.Range(0, names)]} {NicknameWords.Second[GameRandom.Range(0, names)]}");
        var face = GameRandom.Range(1, faces + 1);
        avatarID = $"{face}";
        figure.Wear(ZivoreroOutfit.OfAvatar(face));
    }

    protected override void Start()
    {
        oriScale = Object.LocalScale;
        userData = GameJson.Read<MultiplayerUserData2>($"{{\"ghostData\": {jsonStr}}}")!;
    }

    protected override void Update()
    {
        if (gm.currentGameState == GameManagerP00_Vertical.gameState.start)
            Race();
        else if (gm.currentGameState == GameManagerP00_Vertical.gameState.goingToEnd && !isGameEnded)
        {
            isGameEnded = true;
            gm.collectingScore(tally.playerTotalScore, this);
        }
    }

    /// <summary>One answer a frame at most. Behind the last one the recording begins anew.</summary>
    private void Race()
    {
        currentRunningTime += GameClock.FrameTime;
        if (currentQID >= userData.ghostData.Length)
        {
            (currentQID, currentRunningTime) = (0, 0);
            return;
        }
        var answer = userData.ghostData[currentQID];
        if (currentRunningTime <= double.Parse(answer.complete_time, CultureInfo.InvariantCulture))
            return;
        GameLog.Debug($"currentRunningTime : {currentRunningTime}vs {answer.complete_time}");
        currentQID++;
        StartRoutine(RunAnswer(answer));
    }

    private IEnumerator<Wait> RunAnswer(GhostData answer)
    {
        var isCorrect = answer.correct == "1";
        gm.receiveScore(isAllied, isCorrect, tally.Count(isCorrect, answer.difficulty));
        RacerMoves.PopPoints(lblScorePlayer, tally.playerScore, Way);
        Object.LocalScale = oriScale;
        yield return Object.ScaleTo(oriScale * 1.15f, 0.1f);
        yield return Object.ScaleTo(oriScale * (1.15f * 0.85f), 0.3f);
        sounds.PlayOneShot(s_charge);
        yield return lightning.ScaleTo(1, 0.2f);
        lightning.ScaleTo(0, 0);
        RacerMoves.HidePoints(lblScorePlayer, Way);
    }
}
