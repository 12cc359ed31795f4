using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Adaptive;

// What a game's manager asks of the engine. The engine itself, which moves the child between levels, comes with the adaptive room.
public partial class AdaptiveLearningManager
{
    public AdaptiveLearningGUI guiController;
    public SceneObject uiRootRef;
    public QuestionFeedback feedbackController;

    /// <summary>Questions and settings come from the web service, not from packed texts.</summary>
    public bool isOnline;
    public int currentDifficultyLevel = 1;

    [NotCopied] public Action? onGameStarted, onQuestionInitialized, onQuestionReplayed;

    private SceneObject? blocker;

    public void CreateBlockerObject() => blocker ??= GameUtilTolv.CreateGameBlocker(Object);

    public void SetUp(string planetID, float totalGameTime, bool useLocalFormulaSettings) { }

    public void ShowCorrect()
    {
        switch (currentDifficultyLevel)
        {
            case 1: feedbackController.ShowCorrectFeedbackOfDifficultyOne(); break;
            case 2: feedbackController.ShowCorrectFeedbackOfDifficultyTwo(); break;
            case 3: feedbackController.ShowCorrectFeedbackOfDifficultyThree(); break;
            case 4: feedbackController.ShowCorrectFeedbackOfDifficultyFour(); break;
            case 5: feedbackController.ShowCorrectFeedbackOfDifficultyFive(); break;
        }
    }

    public void ShowWrong() => feedbackController.ShowWrongFeedback();

    public void UpdateProgress(bool isCorrect, string questionID, string userAnswer) { }
}

public partial class AdaptiveLearningGUI : Behaviour
{
    public void ShowLoadingScreen() { }

    public void HideLoadingScreen() { }

    public void ShowGUI() { }
}
