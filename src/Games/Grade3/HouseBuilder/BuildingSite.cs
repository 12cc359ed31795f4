using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>Behind two gates something is built. What it shall be is drawn by lot, and the builder dreams of it meanwhile.</summary>
public sealed class BuildingSite : Behaviour
{
    /// <summary>Seconds for each half of a shake. Faster ones would flicker.</summary>
    private const float ShakeTime = 0.2f;

    private const float GateTime = 0.4f;

    private static readonly Vector3 ShakeWay = new(0, 10, 0);

    public SceneObject foundationConstruction, foundationBuildingWrong;
    public SceneObject[] foundationBuildingCorrect = [];
    public ParticleSystem foundationSmoke;

    /// <summary>The left gate and the right one. Open, each stands its own width beside the site.</summary>
    public Sprite[] gates = [];

    public SceneObject[] listObjectShake = [];
    public Sprite? dream;

    private int next;
    private bool shakeObjects;

    public void Clear()
    {
        Array.ForEach(foundationBuildingCorrect, building => building.Hide());
        foundationBuildingWrong.Hide();
        foundationConstruction.Show();
        next = GameRandom.Range(0, foundationBuildingCorrect.Length);
        dream?.ShowWithin(foundationBuildingCorrect[next].Get<Sprite>().Picture, 190, 170);
    }

    public void Close()
    {
        Feel.Hear("construction-gates");
        foundationSmoke.Play();
        MoveGates(0);
        shakeObjects = true;
    }

    public void Open(bool isRight)
    {
        shakeObjects = false;
        foundationSmoke.Stop();
        foundationConstruction.Hide();
        (isRight ? foundationBuildingCorrect[next] : foundationBuildingWrong).Show();
        MoveGates(1);
    }

    protected override void Start() => StartRoutine(RunShaking());

    private void MoveGates(float widthsAside)
    {
        foreach (var (i, gate) in gates.Index())
            gate.Object.MoveTo((i - 0.5f) * gate.Width * (1 + 2 * widthsAside), 0, GateTime, Ease.InOut);
    }

    /// <summary>Shakes the gates, and leaves them in their places.</summary>
    private IEnumerator<Wait> RunShaking()
    {
        while (true)
        {
            yield return Wait.Until(() => shakeObjects);
            foreach (var way in new[] { ShakeWay, -ShakeWay })
            {
                Array.ForEach(listObjectShake, thing => thing.MoveTo(thing.LocalPosition + way, ShakeTime));
                yield return ShakeTime;
            }
        }
    }
}
