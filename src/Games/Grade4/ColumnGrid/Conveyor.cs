using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>Brings the ten rockets past, one after the other and again and again. They halt below each column.</summary>
public sealed class Conveyor : Behaviour
{
    public const float PilotStart = -240;

    private const float Edge = 640, LastExit = 0.25f, Moving = 0.25f, Halting = 0.75f;

    /// <summary>So many more halts it gives a child who learns the game.</summary>
    private const int Patience = 10;

    /// <summary>So many rockets come into sight before the belt halts for the first time.</summary>
    private const int First = 6;

    public Belt belt;
    public Node_P193[] ships = [];

    /// <summary>Side by side along the belt, one wherever a rocket may halt.</summary>
    public LaunchPad[] pads = [];

    /// <summary>Stands on the belt while the sum is read, and leaves before the rockets.</summary>
    public SceneObject pilot;

    /// <summary>For a belt that never halts: seconds in which a rocket crosses the stage, and from one rocket to the next.</summary>
    public (float Crossing, float Delay)? steady;

    /// <summary>In the tutorial: a rocket is below the gap where it belongs, so the belt stands longer.</summary>
    public Func<bool> isAwaited;

    private Routine? launches;
    private float start, pitch;

    public IEnumerable<Node_P193> Riding => ships.Where(static ship => ship.IsRiding);

    /// <param name="column">The middle of any column.</param>
    /// <param name="pitch">From one column to the next.</param>
    public void Align(float column, float pitch)
    {
        (this.pitch, start) = (pitch, column - pitch * MathF.Ceiling((column + Edge) / pitch));
        foreach (var (i, pad) in pads.Index())
            pad.LieAt(start + i * pitch, pitch);
    }

    /// <param name="digits">In the order in which they come.</param>
    public void Load(IEnumerable<int> digits)
    {
        foreach (var (ship, digit) in ships.Zip(digits))
            ship.Load($"{digit}");
        pilot.X = PilotStart;
        pilot.Pop();
    }

    public void Run()
    {
        belt.Carry(pilot);
        launches = StartRoutine(AnsSpawn());
    }

    /// <summary>What is still on its way hurries off.</summary>
    public void Stop()
    {
        launches?.Stop();
        belt.MoveBy(2 * Edge, 2 * Edge / LastExit);
    }

    protected override void OnCreated() => belt.Left.Add(thing => thing.Find<Node_P193>()?.Leave());

    private IEnumerator<Wait> AnsSpawn()
    {
        if (steady is { } pace)
            belt.Run(2 * Edge / pace.Crossing);
        for (var launched = 0; ; launched++)
        {
            var ship = ships[launched % ships.Length];
            ship.Ride(belt, start);
            if (steady is { Delay: var delay })
            {
                yield return delay;
                continue;
            }
            yield return belt.MoveBy(pitch, pitch / Moving);
            if (launched >= First - 1)
                yield return Halting;
            for (var more = 0; more < Patience && isAwaited(); more++)
                yield return Halting;
        }
    }
}
