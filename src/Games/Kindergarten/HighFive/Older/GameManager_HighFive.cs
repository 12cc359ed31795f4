using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>The plain build, with a tutorial. It posts the side that was chosen.</summary>
public sealed class GameManager_HighFive : HighFiveGame
{
    private const float BeforeHand = 0.25f;

    public GameManager_HighFive() => (feedbackTime, timeAfterScore) = (1, 0.5f);

    protected override float ScreenOpenTime => 1.2f;

    protected override bool ScorePulsesAlways => true;

    protected override string AnswerText => $"{Chosen}";

    protected override ResponseQuestion_HighFive TutorialQuestion => Measure.Ask(forMore: true, side: 0);

    protected override void GenerateDummyQuestions() => dummyQuestionList = [.. Enumerable.Repeat(TutorialQuestion, totalQuestions)];

    protected override IEnumerator<Wait> Announce()
    {
        yield return BeforeHand;
    }

    protected override IEnumerator<Wait> CloseStage()
    {
        if (HasScreen)
            yield return QuestionBoard.SlideTime + QuestionBoard.FadeTime + Breath;
        board.Close();
        yield return HasScreen ? ScreenCloseTime : QuestionBoard.SlideTime;
        pair.Targets[Chosen].Leave();
        if (pair.AreZivoreros)
            yield return HighFive_Target.GrowTime;
    }
}
