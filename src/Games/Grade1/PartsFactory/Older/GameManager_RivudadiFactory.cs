using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>
/// The first-generation build. Its time bonus runs down at the dial and with each miss, and its tutorial takes only the right answer.
/// </summary>
public class GameManager_RivudadiFactory : FactoryGame
{
    public const string stringStoryText = "Hey Zivorero, help us make some devices!";

    private const float TimeBeforeCover = 0.8f;

    public WaitingCard story;

    public GameManager_RivudadiFactory() =>
        (timeBonus, feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (120, 1.2f, 3, TimeBeforeCover, CoverTime);

    protected override bool TimeBonusRuns => IsDialling;

    protected override IEnumerator<Wait> TellStory() => story.ShowUntilTapped();

    protected override void Update()
    {
        if (IsDialling && !IsTutorial && (IsTestKey(Key.Space) || IsTestKey(Key.Tab)))
            Choose(IsTestKey(Key.Space) ? Order.Answer : "");
        base.Update();
    }

    protected override void OnMissed(ObjectPart_RivudadiFactory part)
    {
        var wait = FactoryFloor.MissWait(IsTutorial ? 1 : CurrentLevel);
        part.WaitAtSpawnPoint(wait);
        if (IsTutorial)
        {
            floor.CountMiss();
            return;
        }
        timeBonus -= wait;
        CountMiss(part);
    }

    protected override void Choose(string answer)
    {
        if (!IsTutorial || answer == Order.Answer)
        {
            base.Choose(answer);
            return;
        }
        PlaySound("try-again");
        tutorialSteps!.ShowRetryStep();
    }

    /// <summary>The cover closes while the bar is marked, and is shut before the next question.</summary>
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_Factory question, bool isRight)
    {
        After(IsTutorial ? 0 : TimeBeforeCover, () => StartRoutine(spriteScreenCover.ScreenCoverFadeIn()));
        if (IsTutorial)
            yield return CoverTime;
    }

    /// <summary>A question that was lost on the belt has no answer to post.</summary>
    protected override object Record(GameResult result, string difficulty)
    {
        userAnswerList.RemoveAll(answer => answer.answer == "");
        return base.Record(result, difficulty);
    }
}

public sealed class GameManager_VizizevFactory : GameManager_RivudadiFactory
{
    protected override int TotalParts => 7;
}
