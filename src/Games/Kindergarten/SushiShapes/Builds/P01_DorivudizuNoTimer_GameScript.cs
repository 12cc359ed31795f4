using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>The oldest build: no mat, no chef and no panel, and a bonus that runs down from the first question to the last.</summary>
public sealed class P01_DorivudizuNoTimer_GameScript : AngleGame
{
    public SushiDemonstration demonstration;

    public P01_DorivudizuNoTimer_GameScript()
    {
        (feedbackTime, timeBeforeScore, timeAfterScore, timeBeforeResult) = (2, 0, 0, 0.2f);
        rankNameArray = ["Star Gazer", "Star Finder", "Star Mapper", "Star Player", "Interstellar Ace"];
    }

    protected override int FirstRecord => 1;

    protected override bool ProgressComesFirst => true;

    protected override bool TimeBonusRuns => TimesAsked > 0 && currentGameStatus != GameStatus.GAME_ENDED;

    protected override float BeforeVerdict => 0;

    protected override PassingPanel? PassingPanel => null;

    protected override string AnswerText => GameJson.Write(AngleOrders.Shapes.ToDictionary(shape => $"angle{shape.Corners()}", bowl.Count));

    protected override ResponseQuestion_P112 TutorialQuestion => AngleOrders.Write(AngleOrders.Of([2, 2, 2, 2], [1, 0, 1, 0]));

    /// <summary>For a story card: the demonstration, and then the game.</summary>
    public void OnClickStoryPlayGameButton() => demonstration.Object.Show();

    public void OnClickSkipTutorialButton()
    {
        demonstration.Object.Hide();
        StartGame();
    }

    protected override IEnumerator<Wait> ComeIn() => LayAndRide();

    protected override IEnumerator<Wait> BringInTutorial() => LayAndRide();

    protected override float TutorialVerdictTime(bool isRight) => isRight ? 0 : 2;

    /// <summary>From the beginning, with a new bowl.</summary>
    protected override IEnumerator<Wait> AskTutorialAgain()
    {
        tutorialSteps!.tutorialIndex = DragStep;
        board.Clear();
        bowl.WaitOffStage();
        return LayAndRide();
    }

    /// <summary>This build posts numbers as numbers, and each answer as its four counts.</summary>
    protected override object Record(GameResult result, string difficulty)
    {
        var plain = (JsonResult)base.Record(result, difficulty);
        var answers = userAnswerList.Select(given => new
        {
            question_id = int.Parse(given.question_id!), answer = JsonNode.Parse(given.answer!), correct = int.Parse(given.correct!),
        });
        return new { score = result.userScore, plain.status, plain.difficulty, plain.badges, answers };
    }
}
