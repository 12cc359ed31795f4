using Tolvik.Engine;

namespace Tolvik.Games.Grade2.NumberPyramid;

/// <summary>The plain build: after a fall the right numbers appear on the pyramid.</summary>
public sealed class GameManager_P197 : PyramidGame
{
    private const float Transition = 0.5f;

    /// <summary>Shown from the tutorial's end to the next touch.</summary>
    public SceneObject tutorialsuccess;

    public GameManager_P197() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (2.5f, 2.5f, Transition, 0);

    protected override string AnswerText => "";

    protected override void Update()
    {
        base.Update();
        if (Pointer.Pressed())
            tutorialsuccess.Hide();
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!isRight)
            stairs.Correct();
        else if (!IsTutorial)
            SetUserScore($"{userCorrectCount * 1000}");
        return base.ShowFeedback(isRight);
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P197 question, bool isRight)
    {
        if (IsTutorial)
            yield return Transition;
    }

    protected override void EndTutorialQuestion(bool isRight)
    {
        base.EndTutorialQuestion(isRight);
        tutorialsuccess.Active = isRight;
    }
}
