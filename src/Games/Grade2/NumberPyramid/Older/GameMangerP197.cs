using Tolvik.Engine;

namespace Tolvik.Games.Grade2.NumberPyramid;

/// <summary>The oldest build: it counts from the bottom up, and the climber's road has a pace of its own.</summary>
public sealed class GameMangerP197 : PyramidGame
{
    /// <summary>Seconds from one step to the next, of which he rests the first half.</summary>
    private const float Pace = 1;

    /// <summary>Seconds of the climb: until the chest opens, until the next question, and from a fall to the crash.</summary>
    private const float ChestOpens = 5.3f, RightEnds = 7.3f, WrongEnds = 7, Crash = 0.6f;

    private static readonly (int First, int Stride)[] Tutorials = [(5, 5), (2, 2), (10, 10), (20, 20), (100, 100)];

    private float climbed;

    public GameMangerP197() => (timeBeforeScore, timeAfterScore) = (0, 0);

    protected override bool TimeBonusRuns => true;

    protected override bool FirstQuestionSetsLevel => true;

    protected override ResponseQuestion_P197 TutorialQuestion
    {
        get
        {
            var (first, stride) = Tutorials[CurrentLevel - 1];
            return ResponseQuestion_P197.Counted(first, stride);
        }
    }

    protected override string AnswerText => string.Join(',', stairs.Laid.Reverse());

    protected override Pyramid Read(ResponseQuestion_P197 record) => Pyramid.Read(record, CurrentLevel).TurnedOver;

    protected override string[] Deal(Random random) => Asked.DealAbove(random);

    /// <summary>He walks to the lowest step, which is always given, before the others are tried.</summary>
    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P197 question, bool isRight)
    {
        var wrong = Asked.WrongSteps(stairs.Laid);
        var last = isRight ? 0 : wrong[^1];
        for (var step = Pyramid.StepCount - 1; step >= last; step--)
        {
            yield return Pace / 2;
            if (step == last && !isRight)
                stairs.Creak();
            stairs.JumpOnto(step);
            yield return Pace / 2;
        }
        climbed = (Pyramid.StepCount - 1 - last) * Pace;
        if (isRight)
        {
            yield return Pace / 2;
            stairs.JumpToTop();
            yield return ChestOpens - climbed - Pace / 2;
            stairs.Arrive();
            yield break;
        }
        stairs.OpenTrap(wrong[^1..]);
        stairs.Fall(last);
        yield return Crash;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!isRight)
        {
            PlaySound("hit");
            ShowWrong();
            yield return Math.Max(IsTutorial ? 0 : WrongEnds, climbed + (climbed < 3 ? 3 : 4)) - climbed - Crash;
        }
        else if (!IsTutorial)
        {
            ShowCorrect();
            yield return RightEnds - ChestOpens;
            ScoreAtOnce();
        }
    }
}
