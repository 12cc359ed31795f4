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

    /// <summary>A number of the plane that hangs on the tape.</summary>
    public Sprite flag;

    /// <summary>Across and up. When the numbers of the plane are too far away to be read, the one on which the way has its 0 stays.</summary>
    public SceneObject[] axes = [];

    /// <summary>On the plane, from one of the two windows to the other.</summary>
    public UnitTape tape;

    /// <summary>The left wing and the right one.</summary>
    public SceneObject[] doors = [];

    /// <summary>The number of the plane on which the tape lies. The flag shows it instead.</summary>
    [NotCopied] private SceneObject? coveredNumber;

    public Vector3 PlaceOf(Cell window) => new(facade.Layout.PlaceOf(window) + new Vector2(0, windowsY), 0);

    public void Lay(WindowPair pair)
    {
        tape.Lay(facade.Layout, pair);
        coveredNumber?.Show();
        coveredNumber = plane.Find($"number at {pair.CoveredNumber}");
        flag.Object.Active = coveredNumber is not null;
        if (coveredNumber is null || pair.CoveredNumber is not { } point)
            return;
        coveredNumber.Hide();
        var number = point.Column + point.Row;
        flag.Object.Child(0).Get<Label>().ShowSum(number);
        // It hangs on the side of 0. There is no room for −1, as 0 stands on that side of the axis.
        var way = number is > 0 or -1 ? -1 : 1;
        var beside = point.Row == 0 ? new Vector3(flag.Width, 0, 0) : new(0, flag.Height, 0);
        flag.Object.LocalPosition = coveredNumber.LocalPosition + way * (beside / 2 + Vector3.Normalize(beside) * UnitTape.Thickness / 2);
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
