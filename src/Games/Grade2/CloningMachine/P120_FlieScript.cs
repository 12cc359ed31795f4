using Tolvik.Engine;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>Makes a fly livelier: each has a speed of its own, looks about while it flies, and blinks when it is touched.</summary>
public sealed class P120_FlieScript : Behaviour, IPressed
{
    private const float Slowest = 300, Fastest = 900;

    public P120_Fly fly;

    public void OnPress(bool isPressed)
    {
        fly.eye.Active = !isPressed && fly.isReadyToFly;
        fly.deadEye.Active = !fly.eye.Active;
    }

    protected override void OnEnabled()
    {
        fly.speed = GameRandom.Range(Slowest, Fastest);
        StartRoutine(RunLookingAbout());
    }

    private IEnumerator<Wait> RunLookingAbout()
    {
        const float way = 8;
        while (true)
        {
            fly.eye.MoveTo(GameRandom.Range(-way, way), GameRandom.Range(-way, way), GameRandom.Range(0.15f, 0.35f));
            yield return GameRandom.Range(0.25f, 0.75f);
        }
    }
}
