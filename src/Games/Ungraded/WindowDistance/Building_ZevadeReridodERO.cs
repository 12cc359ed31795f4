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

    /// <summary>Its lines and numbers.</summary>
    public SceneObject plane;

    /// <summary>Across and up. When the numbers of the plane are too far away to be read, the one that the way crosses stays: there is 0.</summary>
    public SceneObject[] axes = [];

    /// <summary>On the plane, from one of the two windows to the other.</summary>
    public UnitTape tape;

    /// <summary>The left wing and the right one.</summary>
    public SceneObject[] doors = [];

    public Vector3 PlaceOf(Cell window) => new(facade.Layout.PlaceOf(window) + new Vector2(0, windowsY), 0);

    /// <summary>Where the view has to reach to show all that is counted on the tape.</summary>
    public Vector2 Reach(int distance) => tape.Reach(distance) + new Vector2(0, windowsY);

    /// <summary>For a child who stands too far away to read the numbers of the plane. The tape has its own.</summary>
    public void BringTape(Camera_ZevadeReridodERO view, int distance, float seconds)
    {
        plane.Hide();
        lineGraph.Show();
        var hasLeft = tape.ComeNearer(view, windowsY, distance, seconds);
        foreach (var (axis, isCrossed) in axes.Zip([tape.IsUpright, !tape.IsUpright]))
            axis.Active = isCrossed && !hasLeft;
    }

    public void CountOnTape(int distance, bool areLeftOut = false) => tape.StartRoutine(tape.Count(distance, areLeftOut));

    public void ResetBuilding()
    {
        lineGraph.Hide();
        plane.Show();
        foreach (var axis in axes)
            axis.Show();
        MoveDoors(isOpen: false, 0);
    }

    public void OpenDoor()
    {
        Feel.Hear("door");
        MoveDoors(isOpen: true, DoorTime);
    }

    public void CloseDoor()
    {
        Feel.Hear("door-close");
        MoveDoors(isOpen: false, DoorTime);
    }

    private void MoveDoors(bool isOpen, float seconds)
    {
        foreach (var (door, side) in doors.Zip([-1, 1]))
            door.MoveTo(side * (DoorWay / 2 + (isOpen ? DoorWay : 0)), door.Y, seconds);
    }
}
