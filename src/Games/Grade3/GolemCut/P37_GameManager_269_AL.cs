using Tolvik.Engine;

namespace Tolvik.Games.Grade3.GolemCut;

/// <summary>The adaptive build.</summary>
public sealed class P37_GameManager_269_AL : GolemGame
{
    private const float ButtonTime = 0.1f;

    protected override string AnswerText => Judge(Question) ? "Shape was cut equally." : "Shape was cut wrongly.";

    protected override float BreakingVolume => 0.15f;

    protected override float AwakeTime => 3.5f;

    protected override void OnOffButtons(bool isOn) => resetButtonObject.ScaleTo(isOn ? 1 : 0, ButtonTime);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P269 question)
    {
        ResetObjectsBeforeQuestion(question);
        yield return Wait.For(RunComingNear(openingTime: 0.3f, rest: 0.5f));
        AllowDrawing();
    }
}
