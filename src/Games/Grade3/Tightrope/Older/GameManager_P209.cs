using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>The plain build. After a wrong answer the ring master shows the weight that balances.</summary>
public class GameManager_P209 : TightropeGame
{
    private const float CheerTime = 2.5f, LookTime = 3, ShownX = 219, ShownY = 138, ShownScale = 0.833f;
    private static readonly Color Shown = new(1, 0, 0);

    /// <summary>The ring master's bubble, which takes the weight.</summary>
    public SceneObject ringleadertext;

    /// <summary>A curtain that passes between two questions.</summary>
    public SceneObject transition;

    public GameManager_P209() => (timeBeforeScore, timeAfterScore) = (0, 0.5f);

    /// <summary>The score is shown as soon as the weight has dropped.</summary>
    protected override bool ShowsScoreInPlay => false;

    protected virtual float TimeToCheer => CheerTime;

    protected virtual float TimeToLook => LookTime;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P209 question)
    {
        ringleadertext.Hide();
        yield return Wait.For(base.BringIn(question));
        if (TimesAsked > 1)
            yield return Wait.Until(() => transition.Get<Animator>().NormalizedTime >= 1);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P209 question, bool isRight)
    {
        ScoreAtOnce();
        return base.ShowOutcome(question, isRight);
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (isRight)
        {
            ShowCorrect();
            yield return TimeToCheer;
            yield break;
        }
        ringleadertext.Show();
        drags[0].LayInto(ringleadertext, ShownX, ShownY, ShownScale);
        drags[0].Object.Show();
        drags[0].face.Mark(Shown);
        drags[0].motion.Play(BalancingDrag.Blinking);
        ShowWrong();
        yield return TimeToLook;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P209 question, bool isRight)
    {
        transition.Replay();
        yield return IsTutorial ? 0.3f : 0;
    }
}
