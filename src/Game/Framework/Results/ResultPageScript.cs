using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>
/// Holds the page that closes a game. The mode in which the game was opened, normal or class quiz, decides which page is
/// made; calls meant for the other one do nothing.
/// </summary>
public sealed class ResultPageScript : Behaviour
{
    public const string NORMAL_RESULT_PAGE_PATH = "Prefabs/Panel_ResultPage_Normal";
    public const string QUIZ_RESULT_PAGE_PATH = "Prefabs/Panel_ResultPage_Quiz";

    public string mainMenuName = GameSetting.SCENE_OF_PLANET_SELECTION_MENU;
    public string transitionSceneName = "", area51MenuName = "";
    public string quizMenuName = GameSetting.SCENE_OF_QUIZ_MENU;

    [NotCopied] public ResultPageScript_Normal? normalResultPage;
    [NotCopied] public ResultPageScript_Quiz? quizResultPage;
    [NotCopied] public bool isCreated;

    public bool GetIsCreated() => isCreated;

    public void Create()
    {
        if (isCreated)
            return;
        isCreated = true;
        Object.LocalScale = new(1);
        switch (DataManager.selectedGameMode)
        {
            case DataManager.GameMode.NORMAL:
                normalResultPage = Templates.Make<ResultPageScript_Normal>(NORMAL_RESULT_PAGE_PATH, Object);
                break;
            case DataManager.GameMode.QUIZ:
                quizResultPage = Templates.Make<ResultPageScript_Quiz>(QUIZ_RESULT_PAGE_PATH, Object);
                break;
        }
    }

    /// <summary>Has the page painted before it comes.</summary>
    public void PaintAhead(bool isPassed)
    {
        normalResultPage?.ChooseShow(isPassed);
        if ((quizResultPage?.Object ?? normalResultPage?.Object) is { } page)
            Object.PaintAhead(page.Children.Where(static part => part.Active));
    }

    public void ShowResultForNormal()
    {
        Create();
        normalResultPage?.Object.Show();
    }

    public void setScore(string pid, int accuracy, int score, int rank, bool isBadgeSpeed, bool isBadgeAccuracy, bool isPassed,
        string currentDifficulty, string title, string[] rankArr, string worldHighScore, ResponseCoinReward? coinReward)
    {
        Create();
        normalResultPage?.setScore(pid, accuracy, score, rank, isBadgeSpeed, isBadgeAccuracy, isPassed, currentDifficulty, title, rankArr, worldHighScore, coinReward);
    }

    public void setWorldScore(string highScore)
    {
        Create();
        normalResultPage?.setWorldScore(highScore);
    }

    public void ShowResultForQuiz(int totalCorrect, int timeBonus, int totalScore)
    {
        Create();
        if (quizResultPage is null)
            return;
        GameLog.Debug("ShowResultForQuiz");
        quizResultPage.SetUp(this);
        quizResultPage.Show(totalCorrect, timeBonus, totalScore);
    }
}
