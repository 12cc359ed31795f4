using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>Brings the ten rockets past, one after the other and again and again.</summary>
public sealed class Conveyor : Behaviour
{
    public const float PilotStart = -240;

    private const float Edge = 640, LastExit = 0.25f;

    public Belt belt;
    public Node_P193[] ships = [];

    /// <summary>Stands on the belt while the sum is read, and leaves before the rockets.</summary>
    public SceneObject pilot;

    /// <summary>Seconds in which a rocket crosses the stage, and how many do so at once.</summary>
    public float crossing = 7.5f;
    public int noOfAnsAtOnce = 6;

    private Routine? launches;

    public IEnumerable<Node_P193> Riding => ships.Where(static ship => ship.IsRiding);

    private float Delay => crossing / noOfAnsAtOnce;

    /// <param name="digits">In the order in which they come.</param>
    public void Load(IReadOnlyList<string> digits)
    {
        foreach (var (ship, digit) in ships.Zip(digits))
            ship.Load(digit);
        pilot.MoveTo(PilotStart, 0, 0);
        pilot.Pop();
    }

    /// <param name="isFirstAtOnce">The first rocket comes without the wait that each other one has.</param>
    public void Run(bool isFirstAtOnce)
    {
        var speed = 2 * Edge / crossing;
        belt.Run(speed);
        pilot.MoveTo(Edge, 0, (Edge - PilotStart) / speed);
        launches = StartRoutine(AnsSpawn(isFirstAtOnce));
    }

    /// <summary>What is still on its way hurries off.</summary>
    public void Stop()
    {
        launches?.Stop();
        belt.Stop(LastExit);
        pilot.MoveTo(Edge, 0, LastExit);
        foreach (var ship in ships)
            ship.Hurry(Edge, LastExit);
    }

    private IEnumerator<Wait> AnsSpawn(bool isFirstAtOnce)
    {
        if (!isFirstAtOnce)
            yield return Delay;
        for (var next = 0; ; next = (next + 1) % ships.Length)
        {
            ships[next].Ride(Edge, crossing);
            yield return Delay;
        }
    }
}
