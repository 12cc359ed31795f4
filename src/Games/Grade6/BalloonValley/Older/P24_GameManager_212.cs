using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BalloonValley;

/// <summary>The plain build. It tells the right amount before the balloon goes astray, and teaches with a question of its own.</summary>
public sealed class P24_GameManager_212 : FuelGame
{
    private const float Closing = 0.5f, Covered = 1;

    public SceneObject realAnswerTextBoxObject;
    public Label realAnswerLabelObject;

    public P24_GameManager_212() => (timeBeforeScore, timeAfterScore) = (0, Closing + Covered);

    protected override ResponseQuestion TutorialQuestion => FuelQuestion.BuiltIn[0].ToRecord();

    protected override float EntranceTime => IsTutorial ? 4.3f : base.EntranceTime;

    protected override void ResetObjectsBeforeQuestion()
    {
        base.ResetObjectsBeforeQuestion();
        realAnswerTextBoxObject.ScaleTo(0, 0);
        realAnswerLabelObject.ShowSum($"{Asked.Amount}={Asked.Percent}%");
    }

    protected override void ShowRightAmount() => realAnswerTextBoxObject.ScaleTo(1, 0.5f, Ease.BounceIn);

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion question, bool isRight)
    {
        yield return Wait.For(base.TakeOut(question, isRight));
        if (!IsTutorial)
            After(Closing, () => StartRoutine(cover.Close(Closing)));
    }
}
