using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.AnimalCounting;

/// <summary>
/// The adaptive build: the child answers by taps alone, questions and numbers are spoken, and a mistake is followed by the asked
/// creatures in rows of five.
/// </summary>
public sealed class GameManager_P299_Proto : AnimalGame
{
    private const float Breath = 0.5f, MarkerTime = 0.1f;

    public Tally tally;
    public Narrator narrator;
    public SolvedCount solved;

    /// <summary>Stands on the line at the number last said.</summary>
    public SceneObject selector;

    public SceneObject tutorialsuccess;

    public GameManager_P299_Proto() => timeBeforeScore = TransitionTime + 0.5f;

    protected override string AnswerText => $"{Counted}";

    protected override void OnStart()
    {
        panelAnswerDisplay?.restAfterOut = 0;
        selector.LocalScale = Vector3.Zero;
    }

    protected override void ResetCount()
    {
        tally.Clear();
        selector.ScaleTo(0, 0);
        selector.GlideTo(PlaceOf(1), atOnce: true);
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P299 question)
    {
        yield return Wait.For(base.BringIn(question));
        SpeakQuestion();
    }

    protected override void OnClickAnimal(TapAnimal animal)
    {
        tally.Add(animal.badge);
        selector.SwellTo(Counted <= line.Scale.To ? Vector3.One : Vector3.Zero);
        selector.GlideTo(PlaceOf(Counted));
    }

    protected override void OnAnswerSubmitted() => StopSpeaking();

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        ShowVerdict(isRight);
        if (IsTutorial)
            yield return CardTime;
        else if (isRight)
        {
            yield return CheerDelay;
            LetCreaturesAnswer(isRight);
        }
        else
        {
            LetCreaturesAnswer(isRight);
            yield return SoonerPanel;
        }
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P299 question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(Asked.Asking());
        solved.LayOut(Asked, Herd.Read(question).Asked);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P299 question)
    {
        var count = Herd.Read(question).Asked;
        foreach (var marker in solved.showcorrectanimals.Take(count))
        {
            marker.Object.Show();
            PlaySound("count");
            yield return MarkerTime;
        }
        narrator.Say($"{count}");
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P299 question, bool isRight)
    {
        yield return CardIsRead;
        yield return Wait.For(base.TakeOut(question, isRight));
    }

    protected override void EndTutorialQuestion(bool isRight)
    {
        tutorialsuccess.Active = isRight;
        base.EndTutorialQuestion(isRight);
    }

    private Vector3 PlaceOf(int count) => new(line.XOf(count - 1), 0, 0);

    protected override IEnumerator<Wait> RunIntroAudio()
    {
        yield return Breath;
    }

    protected override IEnumerator<Wait> RunQuestionAudio()
    {
        yield return narrator.Say(Asked.SpokenQuestion());
        yield return Breath;
    }
}
