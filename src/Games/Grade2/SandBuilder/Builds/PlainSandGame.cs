using Tolvik.Engine;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>The plain builds: after a mistake the right cards appear on the table, and then the plate falls.</summary>
public abstract class PlainSandGame : SandGame
{
    private const float Rest = 1, Covering = 0.5f, Covered = 1;

    /// <summary>Three buckets on the table, to show a right answer.</summary>
    public P02_OptionScript_107[] answerOptionScriptArray = [];

    /// <summary>The signs between them, each a child of the bucket that it follows.</summary>
    public SceneObject[] plusSigns = [];

    protected PlainSandGame() => (timeBeforeScore, timeAfterScore, totalGameTime) = (Rest + Covered, 0, 240);

    /// <summary>Seconds from the fall to the feedback.</summary>
    protected virtual float FallSeconds => 1;

    protected sealed override IEnumerator<Wait> RunOutcome(bool isRight)
    {
        const float hidden = 0.5f, shown = 1;
        feedbackTime = isRight ? 1.5f : 2;
        yield return hidden;
        if (isRight)
        {
            yield return Wait.For(RunDelivery());
            yield break;
        }
        if (ShowAnswerOptions())
            yield return shown;
        crane.FallDown();
        yield return FallSeconds;
    }

    /// <summary>The bar is marked; then the cover closes and the score follows.</summary>
    protected sealed override IEnumerator<Wait> TakeOut(ResponseQuestion_P107 question, bool isRight)
    {
        if (!IsTutorial)
            After(Rest, () =>
            {
                CloseCover(Covering);
                ScoreAtOnce();
            });
        yield break;
    }

    protected override IEnumerator<Wait> RunArrival()
    {
        foreach (var option in answerOptionScriptArray)
            option.ResetOptionObject();
        return base.RunArrival();
    }

    private bool ShowAnswerOptions()
    {
        const float pitch = 310, size = 0.8f * 1.3f;
        var answer = Order.Solution();
        foreach (var (i, value) in answer.Index())
        {
            var option = answerOptionScriptArray[i];
            option.SetUpOption(value, Order.Rank(value));
            option.SetPlace((i - (answer.Count - 1) / 2f) * pitch, 0, size);
            option.PutOptionOnScreen();
            plusSigns[i].Active = i + 1 < answer.Count;
        }
        return answer.Count > 0;
    }
}

/// <summary>Against the clock.</summary>
public sealed class P02_GameManager_108 : PlainSandGame;

/// <summary>Against the clock.</summary>
public sealed class P02_GameManager_130 : PlainSandGame;

public sealed class P02_GameManager_156 : PlainSandGame;
