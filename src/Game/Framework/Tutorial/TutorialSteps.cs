using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>
/// The steps of a game's own tutorial, shown one at a time. After the last one the game starts, so a tutorial always ends.
/// </summary>
public sealed class TutorialSteps : Behaviour
{
    public List<SceneObject> tutorialStepObjectList = [];

    /// <summary>What is shown beside the steps and goes with them: frames around controls, a dark veil.</summary>
    public List<SceneObject> tutorialHighlightList = [];
    public GameManager_Tolvik game;

    /// <summary>The step that comes next, so one past the one on screen.</summary>
    [NotCopied] public int tutorialIndex;

    protected override void OnCreated() => OffAllInteractiveTutorialObjects();

    public void GoToNextTutorialStep()
    {
        OffAllSteps();
        if (tutorialIndex < tutorialStepObjectList.Count)
            tutorialStepObjectList[tutorialIndex].Show();
        else
            game.StartGame();
        tutorialIndex = game.GetCurrentGameStatus() == GameManager_Tolvik.GameStatus.TUTORIAL ? tutorialIndex + 1 : 0;
    }

    public void OffAllInteractiveTutorialObjects()
    {
        OffAllSteps();
        foreach (var mark in tutorialHighlightList)
            mark.Hide();
    }

    private void OffAllSteps()
    {
        foreach (var step in tutorialStepObjectList)
            step.Hide();
    }
}
