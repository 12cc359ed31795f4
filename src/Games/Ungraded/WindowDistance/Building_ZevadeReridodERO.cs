using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>A building with its plane over the windows, and the doors through which everybody comes and goes.</summary>
public sealed class Building_ZevadeReridodERO : Behaviour
{
    public const float DoorTime = 0.3f;

    private const int DoorWay = 116;

    public Facade facade = Facade.All[0];

    /// <summary>From the middle of the street to the middle of the windows.</summary>
    public float windowsY;

    /// <summary>Shown only while the child measures.</summary>
    public SceneObject lineGraph;

    /// <summary>The left wing and the right one.</summary>
    public SceneObject[] doors = [];

    public Vector3 PlaceOf(Cell window) => new(facade.Layout.PlaceOf(window) + new Vector2(0, windowsY), 0);

    public void ResetBuilding()
    {
        lineGraph.Hide();
        MoveDoors(isOpen: false, 0);
    }

    public void OpenDoor()
    {
        Feel.Hear(Resources.Sound("door"));
        MoveDoors(isOpen: true, DoorTime);
    }

    public void CloseDoor()
    {
        Feel.Hear(Resources.Sound("door-close"));
        MoveDoors(isOpen: false, DoorTime);
    }

    private void MoveDoors(bool isOpen, float seconds)
    {
        foreach (var (door, side) in doors.Zip([-1, 1]))
            door.MoveTo(side * (DoorWay / 2 + (isOpen ? DoorWay : 0)), door.LocalPosition.Y, seconds);
    }
}
