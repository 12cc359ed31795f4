using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.RailFixer;

/// <summary>The lion's train. Its object stands under the engine's nose, where the track ends.</summary>
public sealed class Train : Behaviour
{
    public const string Away = "New State", BusIn = "BusIn", Waiting = "trainstay";
    public const string BusOut = "BusOut", TrainFail = "TrainFail", BackOut = "BackOut";

    public Animator busanim;
    public Hero driver;
    public Sprite engine, wagon;
    public List<Sprite> wheels = [];

    /// <summary>Each level has a train of its own.</summary>
    public void PaintFor(int level) => (engine.Picture, wagon.Picture) = (TrainArt.Engine(level), TrainArt.Wagon(level));

    protected override void LateUpdate()
    {
        var degrees = float.RadiansToDegrees(-busanim.Object.X / TrainArt.WheelRadius);
        foreach (var wheel in wheels)
            wheel.Turned(degrees);
    }
}
