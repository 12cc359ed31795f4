using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>The oldest build: the machine stays, the flies are livelier, and the tutorial is the first real question.</summary>
public sealed class GameManagerP120 : CloneGame
{
    public const string storyTutorialText = "Trace row and column.";

    private static readonly string[] storyTextArray =
    [
        "I need help in my research. Please try to solve the rows and columns.",
        "Could you help me again with more rows and columns?",
        "Yay, you're doing great. Keep it up!",
        "It's getting a bit more complicated. Think you can handle it?",
        "Alright, now be careful not to make too many or too few!",
    ];

    public StoryCardManager panelStoryCard;
    public Picture[] storyCardSpriteArray = [];

    private bool isMachineThere;

    public GameManagerP120() =>
        (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore, timeBeforeResult) = (1.5f, 1.5f, 0, 0, 0.3f);

    protected override ResponseQuestion_P120 TutorialQuestion => Records[0];

    protected override bool TimeBonusRuns => currentGameStatus is GameStatus.TUTORIAL or GameStatus.GAME_STARTED;

    protected override float FlightSeconds => 3.5f;

    protected override IEnumerator<Wait> TellStory()
    {
        panelStoryCard.SetStoryCardVariables(CurrentLevel, planetID, storyCardSpriteArray, storyTextArray, storyTutorialText, 1,
            "Veri Vavuzer Story", "Play Now - Veri Vavuzer");
        yield return Wait.While(() => panelStoryCard.storyPanel.Active);
    }

    protected override IEnumerator<Wait> RunArrival()
    {
        const float machineComes = 1.5f, cardsCome = 0.35f;
        if (!isMachineThere)
        {
            isMachineThere = true;
            PlaySound("door");
            machine.ComeDown();
            yield return machineComes;
        }
        tray.MoveTo(0, tray.Y, cardsCome, Ease.BounceIn);
        yield return cardsCome;
    }

    protected override IEnumerator<Wait> RunTakingCard(SnapPiece card)
    {
        machine.Swallow(card);
        machine.boxes.Write(card.Value);
        yield break;
    }

    protected override IEnumerator<Wait> RunClearing()
    {
        const float cleared = 1;
        yield return Wait.For(machine.RunFoldingUp());
        nests.Clear();
        machine.boxes.Hide();
        cards.Clear();
        yield return cleared;
    }

    /// <summary>The answer that ends the tutorial counts as the first one of the game.</summary>
    protected override void EndTutorialQuestion(bool isRight)
    {
        base.EndTutorialQuestion(isRight);
        if (!isRight)
            return;
        var (id, answer) = (Records[0].id ?? "", Records[0].answer ?? "");
        IncreaseUserCorrectCount();
        AddUserAnswerIntoList(new() { question_id = id, answer = answer, correct = "1" });
        UpdateCurrentQuestionInProgressBar(isCorrect: true, id, answer);
        StartRoutine(UpdateUserScore());
        NextQuestion();
    }
}
