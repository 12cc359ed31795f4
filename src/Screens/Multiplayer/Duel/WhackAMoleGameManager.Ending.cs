using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Multiplayer;

// The end of a duel, its result, and the ways out.
public sealed partial class WhackAMoleGameManager
{
    /// <summary>Raised by each duel on this device.</summary>
    public const string AccumulatedKey = "AccumulatedScore";

    private const int ForVictory = 100, ForDefeat = 50;

    /// <summary>Seconds in which nobody gives all right answers, since each takes more than four.</summary>
    private const float TooQuick = DuelRules.Steps * 3;

    private static readonly ResultCall DuelResult = new(DuelRules.ResultPath, DuelRules.ResultField);

    public Label resultPlayerNameLabel, resultOpponentNameLabel, resultPlayerStatusLabel, resultOpponentStatusLabel;
    public Label resultPlayerScoreLabel, resultOpponentScoreLabel, resultPlayerCoinLabel, resultOpponentCoinLabel, resultTitleLabel;
    public ParticleSystem confetti;
    public SceneObject playerTrophy, opponentTrophy;

    /// <summary>Shown while the result is on its way.</summary>
    public SceneObject LoadingScreen;

    public void EndGameFromAIBot(string bot) => TellEnd(bot);

    /// <summary>Both games may tell of an end at once. All hear the calls in one order, and the first counts.</summary>
    [RoomCall]
    public void ForceEndGame(float seconds, string winner)
    {
        if (hasEnded || !hasBegun || isLeaving || !CanHaveWon(winner))
            return;
        StopRace();
        StartRoutine(RunEnding(seconds, winner));
    }

    /// <summary>The other game may say anything.</summary>
    private bool CanHaveWon(string winner) => winner == flagPlayerScript!.playerusername
        ? flagPlayerScript.numofcorrect == DuelRules.Steps
        : DuelRules.Seconds - timerScore >= TooQuick;

    private void StopRace()
    {
        hasEnded = true;
        StopAllRoutines();
        isCalculateTimer = false;
        CloseBoard();
        foreach (var mole in optionScriptArray)
            mole.PutOptionOutScreen();
        flag3Script?.OnOffIsCalculatingJump(false);
        leaveDialog.Object.Hide();
    }

    /// <summary>Back to the lobby, which then opens its board.</summary>
    public void OnClickBackLobbyButton()
    {
        StoredSettings.SetInt(RoomLobby.PlayedKey, RoomLobby.CameFromDuel);
        Leave();
    }

    /// <summary>Asks first while the duel is on. The key that asked takes the question back.</summary>
    public void ClickBack()
    {
        if (hasEnded)
        {
            if (resultPanel.Active)
                OnClickBackLobbyButton();
        }
        else if (!hasBegun)
            Leave();
        else
            leaveDialog.Object.Active = !leaveDialog.Object.Active;
    }

    /// <summary>A duel that is broken off counts for nothing; a robot finishes it for the other child.</summary>
    public void Leave()
    {
        if (!isLeaving)
            StartRoutine(RunLeaving());
    }

    protected internal override void OnDisconnected(bool isLost)
    {
        if (!isLost)
            SceneLoader.Load(RoomLobby.LastScene);
        else if (currentUserCorrectCount == DuelRules.Steps)
            ForceEndGame(timerScore, flagPlayerScript!.playerusername);
        // Whoever races a robot or reads a result goes on.
        else if (!hasEnded && !isLeaving && !isSinglePlayerMode)
        {
            StopRace();
            TolvikGameUtility.ShowGameMessageBox("Oops!", "The connection is gone. Please try again later.", needToLocalize: true,
                static _ => SceneLoader.Load(RoomLobby.LastScene));
        }
    }

    private void TellEnd(string winner)
    {
        isCalculateTimer = false;
        if (isSinglePlayerMode)
            ForceEndGame(timerScore, winner);
        else
            CallAll(nameof(ForceEndGame), timerScore, winner);
    }

    private IEnumerator<Wait> RunEnding(float seconds, string winner)
    {
        const float longestWait = 2;
        var (own, other) = (flagPlayerScript!, flag3Script!);
        own.CalculateTotalScoreAndCoin(seconds, winner);
        // Each game works out its own child's score, so both screens show the same two.
        for (var time = 0f; !isSinglePlayerMode && !other.isEndGame && other.Exists() && time < longestWait; time += GameClock.FrameTime)
            yield return Wait.Frame;
        var hasFinished = other.isEndGame || other.Exists();
        if (!other.isEndGame)
            other.CalculateTotalScoreAndCoin(seconds, winner);

        var hasWon = own.playerusername == winner;
        StoredSettings.SetInt(AccumulatedKey, StoredSettings.GetInt(AccumulatedKey) + (hasWon ? ForVictory : ForDefeat));
        // Both send their own score, since the winner's device may never reach the service again. The winner adds the other one, but
        // neither a robot's nor that of who left before the end.
        PostResult(own, hasWon && !isSinglePlayerMode && hasFinished ? other : null);
        ShowResult(hasWon);
    }

    private void PostResult(OptionAndFlagScript own, OptionAndFlagScript? other)
    {
        var result = new Multi_Result { duel = duel! };
        result.player_ranking.Add(Entry(own, own.playerusername, isHost));
        if (other is not null)
            result.player_ranking.Add(Entry(other, otherName, !isHost));
        LoadingScreen.Show();
        ClassResults.Post(DuelResult, GameJson.Write(result), (status, reply) =>
        {
            GameLog.Debug((status == ResponseStatusType.SUCCESS ? "post Ok!: " : "post Error: ") + reply);
            if (LoadingScreen.Exists())
                LoadingScreen.Hide();
        });

        static Player_Result Entry(OptionAndFlagScript flag, string name, bool isHost) =>
            new() { username = name, score = flag.totalScore, player_type = isHost ? Player_Result.Host : Player_Result.Guest };
    }

    private void ShowResult(bool hasWon)
    {
        var (own, other) = (flagPlayerScript!, flag3Script!);
        resultPlayerStatusLabel.ShowTerm(hasWon ? "WON" : "LOST");
        resultOpponentStatusLabel.ShowTerm(hasWon ? "LOST" : "WON");
        (playerTrophy.Active, opponentTrophy.Active) = (hasWon, !hasWon);
        resultPlayerScoreLabel.Text = Thousands.Write(own.totalScore);
        resultOpponentScoreLabel.Text = Thousands.Write(other.totalScore);
        resultPlayerCoinLabel.Text = Thousands.Write(own.totalCoin);
        resultOpponentCoinLabel.Text = Thousands.Write(other.totalCoin);
        var title = hasWon ? "You won!" : "Great race!";
        resultTitleLabel.ShowTerm(title);
        sfxAudioSource.PlayOneShot(hasWon ? victoryAudio : defeatedAudio);
        narrator.Say(title);

        lounge.Show();
        resultPanel.Show();
        resultPanel.LocalScale = default;
        resultPanel.ScaleTo(1, 0.3f, Ease.In);
        // Who has lost is cheered too.
        confetti.Object.Replay();
        playerzivorero.figure.Play(TolvikMulti_ZivoreroParts.Joy);
        if (!hasWon)
            opponentzivorero.figure.Play(TolvikMulti_ZivoreroParts.Joy);
    }

    private IEnumerator<Wait> RunLeaving()
    {
        isLeaving = true;
        yield return circletweenscale.Reverse();
        if (!Rooms.IsConnected)
        {
            SceneLoader.Load(RoomLobby.LastScene);
            yield break;
        }
        if (Rooms.IsMaster && Rooms.Players.FirstOrDefault(static player => player != Rooms.Me) is { } next)
            Rooms.HandOn(next);
        Rooms.Disconnect();
    }
}
