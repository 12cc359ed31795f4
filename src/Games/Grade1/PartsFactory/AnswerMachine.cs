using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>The machine on the lower floor. It makes a toy of the parts when the answer is right, and a heap when it isn't.</summary>
public sealed class AnswerMachine : Behaviour
{
    private const float PullTime = 1.2f, ShakeTime = 0.8f, RestTime = 0.8f, SlideTime = 1.5f;

    /// <summary>From the outlet to where the toy is waited for.</summary>
    public const float SlideWay = 300;

    public AnswerDial dial;
    public Lever lever;
    public ShakingMachine body;
    public Hero worker;
    public Sprite spriteQuestionResult;
    public Picture spriteQuestionResultRight;
    public SceneObject spritePartsWindowPulsing, spriteResultAttention, spriteFailSmoke, wish;

    public void Clear()
    {
        dial.Offer("");
        spriteQuestionResult.At(0, 0).Hidden();
        spritePartsWindowPulsing.Hide();
        spriteFailSmoke.Hide();
        wish.Show();
    }

    /// <summary>From the pull of the lever until what was made has slid out.</summary>
    public IEnumerator<Wait> Assemble(bool isRight, Action<string> play)
    {
        worker.Object.Show();
        worker.Think();
        yield return PullTime;
        body.smoke.Replay();
        yield return body.Shake(ShakeTime);
        yield return RestTime;
        play(isRight ? "magic" : "machine-splutter");
        (isRight ? spriteResultAttention : spriteFailSmoke).Replay();
        spriteQuestionResult.Picture = isRight ? spriteQuestionResultRight : FactoryArt.Heap;
        spriteQuestionResult.Object.Show();
        wish.Hide();
        worker.Answer(isRight);
        yield return spriteQuestionResult.Object.MoveTo(SlideWay, 0, SlideTime, Ease.Out);
    }
}
