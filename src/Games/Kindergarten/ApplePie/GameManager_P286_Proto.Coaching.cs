using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ApplePie;

// The voice, and what nudges a child who waits.
public sealed partial class GameManager_P286_Proto
{
    private const float PulsePeriod = 3;

    public Narrator narrator;

    private float sincePulse;

    /// <summary>Shows the idle hand. A question hides it as it opens, so it comes one frame later.</summary>
    protected override void ShowFinger() => After(GameClock.FrameTime, () => idleHint?.PlayPreMotionHand(1));

    /// <summary>Reads the new card aloud. An earlier prompt stops, since its number may no longer be right.</summary>
    protected override void OnCardShown()
    {
        StopSpeaking();
        SpeakQuestion();
    }

    protected override void TellSum(string recipe, string? answer = null)
    {
        base.TellSum(recipe, answer);
        if (answer is not null)
            StartRoutine(RunTotal(answer));
        else if (recipe.EndsWith('?'))
            narrator.Say(SpokenSums.Spoken(recipe));
    }

    /// <summary>A long sum is still being read when the pie is baked.</summary>
    private IEnumerator<Wait> RunTotal(string total)
    {
        yield return Wait.While(() => narrator.IsAnybodySpeaking);
        narrator.Say(total);
    }

    protected override void OnAnswerSubmitted() => StopSpeaking();

    protected override void Update()
    {
        sincePulse = IsPart2 && IsOpen ? sincePulse + GameClock.FrameTime : 0;
        if (sincePulse < PulsePeriod || container.Apples.Count == 0)
            return;
        sincePulse = 0;
        GameRandom.Pick([.. container.Apples]).picture.Play(TolvplePie_Tolvple.Pulsing, 0);
    }

    protected override IEnumerator<Wait> RunIntroAudio() => narrator.RunKitchenGreeting(after: 0.25f);

    protected override IEnumerator<Wait> RunQuestionAudio() => IsPart2 ? narrator.RunLines([Asking]) : RunStepAudio();

    private IEnumerator<Wait> RunStepAudio()
    {
        yield return narrator.Say(Step.Verb);
        yield return 0.1f;
        // Chinese has another word for 2 where things are counted.
        yield return narrator.Say(ApplesToMove == 2 ? "2##apples" : $"{ApplesToMove}", ApplesToMove > 1 ? "Apples" : "Apple");
        yield return 0.2f;
    }
}
