using System.Globalization;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>
/// Counts up what the child has reached, step by step: accuracy, score, rank, badges, coins and a new star. The buttons
/// that lead on come last.
/// </summary>
public sealed partial class ResultPageScript_Normal : Behaviour
{
    public SceneObject lblScoreObj, lblAccuracyObj, lblRankObj;
    public Label lblScore, lblAccuracy, lblRank, lblGameTitle;
    public SceneObject badgeSpeed, badgeAccuracy;

    public string mainMenuName = GameSetting.SCENE_OF_PLANET_SELECTION_MENU;
    public string transitionSceneName = "", area51MenuName = "";
    public string quizMenuName = GameSetting.SCENE_OF_QUIZ_MENU;

    public SceneObject panelYouGotAStar, lblWorldScore, okButtonObject;
    public SceneObject[] buttons = [];
    public AudioClip? s_lock, s_rank, s_stat, s_star, s_badge;
    public SceneObject lblNewHighScoreTitle;

    /// <summary>The cards that fly in with the coins for the day's first win and for passing.</summary>
    public SceneObject firstWin, win;
    public SceneObject lblWinReward, lblWinOfTheDay;
    public Label lblTotalCoinEarned;

    /// <summary>What stands above the numbers: one for a game that was passed, one for a game to try again.</summary>
    public SceneObject passedShow, failedShow;

    public string[] _rankName = [];
    public int _accuracy, _score, _rank, _currentDifficulty;
    public int _winReward, _firstWinOfTheDayReward, _totalCoinEarned;
    public bool _isBadgeSpeed, _isBadgeAccuracy, _isPassed;
    public string _gameTitle = "The Game";
    public string _nextPlanetSpriteName = "";

    /// <summary>Opened by the button that leads on; the menu when it is empty.</summary>
    public string _nextSceneName = "";
    public int _worldHighScore;

    protected override void OnEnabled()
    {
        Object.LocalScale = Vector3.Zero;
        Object.ScaleTo(1, 0.1f);
    }

    protected override void Start()
    {
        okButtonObject.Hide();
        InterfaceCamera.BringForward(Object, GameSetup.Z_POSITION_OF_PANEL_RESULT_PAGE);
    }

    public void setScore(string pid, int accuracy, int score, int rank, bool isBadgeSpeed, bool isBadgeAccuracy, bool isPassed,
        string currentDifficulty, string title, string[] rankArr, string worldHighScore, ResponseCoinReward? coinReward)
    {
        Object.Show();
        GameLog.Debug("ResultPage set score with Coin Reward");
        RatingPageScript.AddRatingPageCounter();
        if (title is null or "The Game" or { Length: < 2 })
            SetUpPlanetName(pid);
        else
        {
            GameLog.Debug($"Title found. Setting _gameTitle to title ({title})");
            _gameTitle = title;
        }
        SetUpRankName(pid);
        lblGameTitle.ShowTerm(PlanetEntry.TermOf(_gameTitle, pid));
        lblRank.ShowTerm(_rankName[0]);
        setWorldScore(worldHighScore);
        (_accuracy, _score, _rank) = (accuracy, accuracy == 0 ? 0 : score, Math.Clamp(rank, 0, _rankName.Length - 1));
        (_isBadgeSpeed, _isBadgeAccuracy, _isPassed) = (isBadgeSpeed, isBadgeAccuracy, isPassed);
        (_winReward, _firstWinOfTheDayReward) = (coinReward?.game_pass ?? 0, coinReward?.game_daily_first ?? 0);
        _currentDifficulty = Number(currentDifficulty);
        // "Offline", "Practice" or nothing yet: then any score is the best so far.
        _worldHighScore = Number(worldHighScore);
        ChooseShow(isPassed);
        StartRoutine(animScore());
    }

    /// <summary>What stands above the numbers.</summary>
    internal void ChooseShow(bool isPassed) => (passedShow.Active, failedShow.Active) = (isPassed, !isPassed);

    private static int Number(string text) => int.TryParse(text, NumberStyles.Integer | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public void setWorldScore(string highScore) => UiManager_Tolvik.ShowWorldBest(lblWorldScore.Get<Label>(), highScore);

    public void SetUpPlanetName(string pid)
    {
        GameLog.Debug("running SetUpPlanetName function");
        if (PlanetNames.Title(pid) is { } known)
            _gameTitle = known;
        else
        {
            GameLog.Debug("NO GAME TITLE FOUND");
            _gameTitle = "The Game";
        }
    }

    public void SetUpRankName(string pid)
    {
        GameLog.Debug("running SetUpRankName function");
        _rankName = PlanetNames.Ranks(pid);
    }

    public void restart()
    {
        GameLog.Debug("Restart");
        DifficultySelectorScript.isPracticeMode = false;
        Leave(SceneLoader.ActiveName);
    }

    public void backToMainMenu()
    {
        DifficultySelectorScript.isPracticeMode = false;
        Leave(DataManager.LeaveResultFor(DataManager.MenuOfGame));
    }

    public void nextScene()
    {
        GameLog.Debug("loading nextSceneName : " + _nextSceneName);
        if (DifficultySelectorScript.isPracticeMode)
        {
            GameLog.Debug("practice mode, cannot link to any next scene");
            return;
        }
        GameLog.Debug(_nextSceneName.Length == 0 ? "back main menu" : "jump to next planet: " + _nextSceneName);
        Leave(_nextSceneName.Length == 0 ? DataManager.LeaveResultFor(DataManager.MenuOfGame) : _nextSceneName);
    }

    public void OnClickBackMenu()
    {
        okButtonObject.Hide();
        switch (DataManager.selectedGameMode)
        {
            case DataManager.GameMode.NORMAL:
                Leave(DataManager.LeaveResultFor(DataManager.MenuOfGame));
                break;
            case DataManager.GameMode.QUIZ:
                Leave(quizMenuName);
                break;
        }
    }

    public void OnClickGetStarButton() => panelYouGotAStar.Hide();

    public void OnClickButtonBackArea51() => Leave(area51MenuName);

    private static void Leave(string scene) => SceneTransition.Instance.LoadScene(scene);
}
