using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>The flying taxi. It comes from the right, hovers while the passengers board, and leaves to the left.</summary>
public sealed class Taxi : Behaviour
{
    public const float EntryX = 1600, FlightY = 130;
    public const string Hovering = "Hover", TooHeavy = "ShipLose_Heavy", TooLight = "ShipLose_Light";

    private const float Leg = 0.3f, Ignition = 0.2f, Settling = 10, Afar = 0.5f, Crossing = 4.4f;
    private static readonly Vector3 TownEdge = new(840, 290, 0);

    public Hero driver;
    public Cabin cabin;
    public Animator hull;
    public Sprite trim, badge;
    public SceneObject flame;

    /// <summary>Only some builds' taxis leave one.</summary>
    public SceneObject? trail;
    public AudioClip? planeInAudio, planeOutAudio, planeHeavyAudio;

    /// <summary>Sends it back out of sight, empty, in another coat of paint and with the level's badge.</summary>
    public void Park(int level)
    {
        StopAllRoutines();
        Object.MoveTo(EntryX, FlightY, 0);
        Object.LocalScale = Vector3.One;
        hull.Play(Hovering);
        cabin.Empty();
        trim.Color = GameRandom.Pick(TaxiArt.Liveries);
        badge.Picture = Resources.Picture(TaxiArt.Badges[level - 1]);
    }

    public void FlyIn() => StartRoutine(StartSpaceShipIn());

    public void FlyOut() => StartRoutine(StartSpaceShipOut());

    public void Fail(bool isTooHeavy) => StartRoutine(StartSpaceShipFail(isTooHeavy));

    private IEnumerator<Wait> StartSpaceShipIn()
    {
        Ignite();
        Feel.Hear(planeInAudio);
        yield return Object.MoveTo(0, FlightY, Leg, Ease.Out);
        trail?.Hide();
        yield return Ignition;
        flame.Hide();
        Object.MoveTo(0, FlightY - Settling, Leg, Ease.InOut);
    }

    private IEnumerator<Wait> StartSpaceShipOut()
    {
        yield return Object.MoveTo(0, FlightY, Leg, Ease.InOut);
        Ignite();
        yield return Ignition;
        Feel.Hear(planeOutAudio);
        yield return Object.MoveTo(-EntryX, FlightY, Leg, Ease.In);
        // It has turned round, and crosses the town from afar while the praise is given.
        Object.LocalScale = new(-Afar, Afar, 1);
        Object.LocalPosition = TownEdge with { X = -TownEdge.X, Y = FlightY };
        Object.MoveTo(TownEdge, Crossing);
    }

    private IEnumerator<Wait> StartSpaceShipFail(bool isTooHeavy)
    {
        yield return Leg;
        hull.Play(isTooHeavy ? TooHeavy : TooLight);
        Ignite();
        yield return Ignition;
        Feel.Hear(isTooHeavy ? planeHeavyAudio : planeOutAudio);
    }

    private void Ignite()
    {
        flame.Show();
        trail?.Show();
    }
}
