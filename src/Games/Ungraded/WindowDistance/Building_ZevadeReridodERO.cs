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

    /// <summary>Lies over the plane while the child moves the view: so many lines would flicker. A and B stay in sight.</summary>
    public SceneObject mist;

    /// <summary>The ground of the number that stands on the tape.</summary>
    public SceneObject flag;

    /// <summary>Across and up. When the numbers of the plane are too far away to be read, the one on which the way has its 0 stays.</summary>
    public SceneObject[] axes = [];

    /// <summary>On the plane, from one of the two windows to the other.</summary>
    public UnitTape tape;

    /// <summary>The left wing and the right one.</summary>
    public SceneObject[] doors = [];

    public Vector3 PlaceOf(Cell window) => new(facade.Layout.PlaceOf(window) + new Vector2(0, windowsY), 0);

    public void Lay(WindowPair pair)
    {
        tape.Lay(facade.Layout, pair);
        var number = plane.Find($"number at {pair.NumberOnWay}");
        flag.Active = number is not null;
        flag.LocalPosition = number?.LocalPosition ?? default;
    }

    /// <summary>Where the view has to reach to show all that is counted on the tape.</summary>
    public IEnumerable<Vector2> Reach(int distance) => tape.Reach(distance).Select(place => place + new Vector2(0, windowsY));

    /// <summary>For a child who stands too far away to read the numbers of the plane. The tape has those that matter.</summary>
    public void BringTape(float scale, float seconds)
    {
        plane.Hide();
        lineGraph.Show();
        tape.ShowPoints(scale, seconds);
        foreach (var (axis, isCrossed) in axes.Zip([tape.IsUpright, !tape.IsUpright]))
            axis.Active = isCrossed;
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
