using Tolvik.Engine;

namespace Tolvik.Games.Grade5.VolumeCube;

/// <summary>A light in the sky that comes and goes, each time in another colour.</summary>
public sealed class Aurora : Behaviour
{
    private const float Strongest = 0.2f, SecondsEachWay = 3.3f;

    public Sprite light;

    protected override void Start() => StartRoutine(RunPulsing());

    private IEnumerator<Wait> RunPulsing()
    {
        while (true)
        {
            light.Color = Color.FromHsv(GameRandom.Value, GameRandom.Range(0.5f, 1), GameRandom.Value);
            light.Alpha = 0;
            yield return light.Object.FadeTo(Strongest, SecondsEachWay);
            yield return light.Object.FadeTo(0, SecondsEachWay);
        }
    }
}
