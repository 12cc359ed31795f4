using Tolvik.Engine;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>The adaptive build. Its buttons move while they wait for an answer.</summary>
public sealed class GameManager_CorrectCollector_AL : CollectorGame
{
    public GameManager_CorrectCollector_AL() => feedbackTime = 1.5f;

    protected override IEnumerator<Wait> Anim_Start()
    {
        yield return Wait.For(base.Anim_Start());
        buttons.Call(on: true);
    }

    protected override void OnAnswerSubmitted()
    {
        base.OnAnswerSubmitted();
        buttons.Call(on: false);
    }
}
