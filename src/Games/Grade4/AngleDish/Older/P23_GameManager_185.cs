using Tolvik.Engine;

namespace Tolvik.Games.Grade4.AngleDish;

/// <summary>The plain build: after a mistake the dish itself turns to the right angle.</summary>
public sealed class P23_GameManager_185 : CoveredDishGame
{
    private static readonly Color MissedColor = Tint.Orange.Ink;

    private Color askedColor;

    public P23_GameManager_185() => (retryStays, timeBeforeScore, timeAfterScore) = (1, 1, 0.5f);

    protected override void OnStart() => askedColor = questionLabelClass.Color;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P185 question)
    {
        questionLabelClass.Color = askedColor;
        return base.BringIn(question);
    }

    protected override IEnumerator<Wait> ShowReception(bool isRight)
    {
        if (isRight)
        {
            yield return 1;
            yield break;
        }
        dish.TurnTo(Target);
        questionLabelClass.Object.ColorTo(MissedColor, 0.5f);
        yield return 3;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (IsTutorial)
        {
            yield return Wait.For(ShowStepFeedback(isRight));
            yield break;
        }
        ShowVerdict(isRight);
        yield return isRight ? 1.5f : 2;
    }
}
