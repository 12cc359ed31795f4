using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Games.TemplateGames.EmptyGame;

/// <summary>A first-generation build with a story. In the development build it can play built-in questions; then nothing is sent.</summary>
public sealed class GameManager_NewGame : GameManager_Template
{
    public string stringStoryText = "Story text here.";
    public Label labelStoryText;

    public GameManager_NewGame() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1.2f, 2.5f, 0, 0.9f);

    protected override ResponseQuestion_Example TutorialQuestion => new() { id = "6", question = "Question?", answer = "0" };

    protected override void SetUpGame()
    {
        labelStoryText.ShowTerm(stringStoryText);
        GameLog.Debug(useDummyData || !GameSetting.isOnline ? "Generating questions for offline use..." : "Using online-generated questions...");
    }

    protected override void OnGameEnded() => GameLog.Debug($"Game run ended. Remaining time bonus: {timeBonus:0.00} seconds");
}
