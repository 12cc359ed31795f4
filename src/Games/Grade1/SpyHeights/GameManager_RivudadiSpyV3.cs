using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.SpyHeights;

/// <summary>The adaptive build: taps sparkle, the spy runs off at the end, and a wrong answer is followed by the solved row.</summary>
public sealed class GameManager_RivudadiSpyV3 : SpyHeightsGame
{
    private const float OffStage = 1000;

    /// <summary>With the plans he takes his time, so that the child sees them in his hand.</summary>
    private const float ProudPace = 0.4f;

    public List<ParticleSystem> listObjectHeightsHighlightParticleSystem = [];

    /// <summary>On the panel, by height.</summary>
    public List<ObjectHeight_RivudadiSpy> listAnswerDisplayObject = [];

    /// <summary>The spy's jumps over the solved row, for each direction.</summary>
    public SceneObject[] solvedTrails = [];

    private Routine? runOff;
    private int tutorialIndex;

    public GameManager_RivudadiSpyV3() => totalGameTime = 330;

    protected override float PickMarkerAlpha => 1;

    protected override bool EntranceCountsAsAnswerTime => Level == 2;

    /// <summary>Spelled as the service has always stored them.</summary>
    protected override string AnswerText => (Asked.Level, Judge(Question)) switch
    {
        (1, true) => "Corect shape was selected",
        (1, false) => "Incorect shape was selected",
        (2, true) => "Object has been arrange correctly",
        (2, false) => "Object has been arrange incorrectly",
        (_, true) => "Object was selected and arrange correctly",
        (_, false) => "Object was selected and arrange incorrectly",
    };

    public void GoToNextTutorialStep()
    {
        ShowStep((Step)tutorialIndex);
        tutorialIndex = IsTutorial ? tutorialIndex + 1 : 0;
    }

    protected override void Dress(ObjectHeight_RivudadiSpy thing, int shape) =>
        thing.Show(shape, SpyHeightsArt.Symbols[shape], symbolAt: 0.5f);

    protected override void OnSlotTapped(int slot) => listObjectHeightsHighlightParticleSystem[slot].Object.Replay();

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        ChangeCharacterSprite(isRight ? Pose.Jump : Pose.Startled, flip: !isRight);
        runOff = StartRoutine(MoveSpy(Spy.LocalPosition with { X = isRight ? OffStage : -OffStage }, isRight ? ProudPace : 1));
        ShowVerdict(isRight);
        if (!isRight)
            yield return timeBeforePanel;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P213 question)
    {
        panel.corrAnsUi_qLabel().ShowTerm((isIncorrect ? question.question_1 : question.question_2) ?? "");
        ShowSolved(listAnswerDisplayObject);
        if (isIncorrect)
            foreach (var (slot, height) in Heights.Index())
            {
                var shown = listAnswerDisplayObject[height];
                shown.Object.LocalPosition = PlaceOf(slot) with { Y = 0 };
                shown.tick.Active = Asked.Wanted.Contains(height);
            }
        foreach (var (i, trail) in solvedTrails.Index())
            trail.Active = !isIncorrect && i == (int)currentDirection;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P213 question, bool isRight)
    {
        yield return Wait.For(spriteScreenCover.ScreenCoverFadeIn());
        if (runOff is { Running: true })
            yield return runOff;
    }
}
