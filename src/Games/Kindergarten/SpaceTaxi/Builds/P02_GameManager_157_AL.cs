using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>The adaptive build: a wrong load shows in the taxi's flight, and is followed by cards that make the number.</summary>
public sealed class P02_GameManager_157_AL : TaxiGame
{
    protected override (float Opening, float BeforeTaxi, float BeforeCards) Entrance => (0.3f, 0.5f, 0.5f);

    protected override (float Pause, float Closing, float BeforeRecord) Exit => (0.5f, 0.1f, 0.2f);

    protected override float WiggleSeconds => 0.5f;

    protected override void ResetQuestion() => Lock(StartResetQuestionAnimation());

    protected override IEnumerator<Wait> RunFlight(bool isRight)
    {
        yield return 0.3f;
        yield return Wait.For(isRight ? RunTakeOff(beforeCheer: 0.8f) : RunFailure());
    }
}
