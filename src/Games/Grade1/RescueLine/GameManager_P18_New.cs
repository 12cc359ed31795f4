using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RescueLine;

/// <summary>The plain build. Each question brings its own ruler, which comes when the saucer is back at the start.</summary>
public class GameManager_P18_New : RescueGame<ResponseQuestion_P18_New>
{
    private const float FlyInTime = 1.2f, BeamOffTime = 1.2f, FlyBackTime = 0.5f, RestTime = 0.2f;
    private const float PulseScale = 1.5f, PulseTime = 0.3f, BeamTime = 1.5f, BeamFadeTime = 0.4f;

    /// <summary>Seconds, where the scene has a timer.</summary>
    public float timeLimitForAnsweringQuestion;

    /// <summary>Seconds that a find takes to rise, and to be pulled in.</summary>
    public float rescueDurationOne = 0.7f, rescueDurationTwo = 0.7f;

    private bool isShowingRescueLight;

    public GameManager_P18_New() => (feedbackTime, tutorialFeedbackTime) = (1.5f, 1.5f);

    protected override float TimerSeconds => timeLimitForAnsweringQuestion;

    protected override ResponseQuestion_P18_New TutorialQuestion => Rescue.Simple(5).ToRecord();

    private FindPool Creatures => field ??= new(Site.Creatures);

    private FindPool Trash => field ??= new(Saucer.Trash);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P18_New question)
    {
        HideQuestion();
        landing.Object.Hide();
        yield return Wait.For(FlyToStart());
        yield return RestTime;
        ShowQuestion(question);
        ufo.pointer.FadeTo(1, PulseTime);
        PlaySound("question");
        foreach (var scale in new[] { PulseScale, 1 })
        {
            Line.Object.ScaleTo(scale, PulseTime);
            questionCard.ScaleTo(scale, PulseTime);
            yield return PulseTime;
        }
        // The tutorial's dial stands still, but the child gets to know its sound.
        if (IsTutorial)
            timer?.PlayTimerSound();
    }

    protected override void OnAnswerSubmitted()
    {
        if (IsTutorial)
            timer?.StopCurrentSound();
    }

    protected override string GetNextCreature() => Creatures.Next(GameRandom.Dice);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P18_New question, bool isRight)
    {
        ufo.pointer.FadeTo(0, RestTime);
        if (IsTutorial)
            yield break;
        yield return RestTime;
        isShowingRescueLight = true;
        ufo.Shine(BeamFadeTime);
        yield return BeamTime;
        var find = isRight ? Lost : Trash.Next(GameRandom.Dice);
        CountSteps(BeamTime);
        yield return Wait.For(ufo.BeamUp(find, rescueDurationOne, rescueDurationTwo));
        ufo.Greet(isRight);
        if (isRight)
            TakeAboard();
        else
            ufo.PeepOut(Lost, Line.XOf(Rescue.Mark));
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) => IsTutorial ? ShowSoundThenCard(isRight) : base.ShowFeedback(isRight);

    protected override void GenerateDummyQuestions() =>
        dummyQuestionList = [.. new[] { 7, 2, 5, 3, 9 }.Select(number => Rescue.Simple(number).ToRecord())];

    protected void HideQuestion()
    {
        questionCard.Active = Line.Object.Active = false;
        ufo.find.Scaled(0);
    }

    private IEnumerator<Wait> FlyToStart()
    {
        var seconds = isShowingRescueLight ? FlyBackTime : FlyInTime;
        if (isShowingRescueLight)
        {
            isShowingRescueLight = false;
            ufo.StopShining();
            yield return BeamOffTime;
        }
        if (HasAnswer)
            PlaySound("whoosh-back");
        ufo.marker.FlyTo(0, seconds);
        yield return seconds;
    }
}
