using Tolvik.Engine;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>
/// A place on the belt. A press there sends the rocket up that rides by. It doesn't wait until the finger is lifted, since the belt
/// moves on. Two thumbs may press two places at once.
/// </summary>
public sealed class LaunchPad : Behaviour, IPressed
{
    public Conveyor conveyor;
    public BoxCollider touchArea;

    public void LieAt(float x, float width)
    {
        Object.X = x;
        touchArea.Size = new(width, ColumnArt.ShipHeight);
    }

    void IPressed.OnPress(bool isPressed)
    {
        if (!isPressed)
            return;
        var x = Pointer.In(conveyor.belt.Object).X;
        conveyor.Riding.FirstOrDefault(ship => MathF.Abs(ship.Object.X - x) <= ColumnArt.ShipWidth / 2f)?.Node_MoveUp();
    }
}
