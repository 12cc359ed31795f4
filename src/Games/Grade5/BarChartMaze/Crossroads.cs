using System.Numerics;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.BarChartMaze;

/// <summary>Where a crossroads can be left, clockwise.</summary>
public enum Exit { Top, Right, Bottom, Left }

/// <summary>The runner has come in at <paramref name="Entry"/>, and each other exit leads on or astray.</summary>
public sealed record Crossroads(Exit Entry, Exit Answer, IReadOnlyList<Exit> Wrong)
{
    private const int ShortestWay = 100;

    public static IReadOnlyList<Exit> Exits { get; } = Enum.GetValues<Exit>();

    /// <summary>The exit behind a hedge, where only one wrong answer is offered.</summary>
    public Exit? Closed { get; } = Exits.Except([Entry, Answer, .. Wrong]).Cast<Exit?>().SingleOrDefault();

    /// <summary>Where the next crossroads is entered, whatever the child chose here.</summary>
    public Exit Next => Opposite(Answer);

    public static Crossroads Deal(Exit entry, int wrongAnswers, Random dice)
    {
        var others = dice.Shuffled(Exits.Where(exit => exit != entry));
        return new(entry, others[0], others[1..(wrongAnswers + 1)]);
    }

    public static Exit Opposite(Exit exit) => (Exit)(((int)exit + 2) % 4);

    /// <summary>Its direction from the middle, y up.</summary>
    public static Vector2 Way(Exit exit) => exit switch
    {
        Exit.Top => new(0, 1),
        Exit.Right => new(1, 0),
        Exit.Bottom => new(0, -1),
        _ => new(-1, 0),
    };

    /// <summary>The exit towards which the runner was dragged this far from the middle. None if that was too short to be meant.</summary>
    public static Exit? Towards(Vector2 dragged) =>
        dragged.Length() <= ShortestWay ? null
        : MathF.Abs(dragged.X) > MathF.Abs(dragged.Y) ? dragged.X > 0 ? Exit.Right : Exit.Left
        : dragged.Y > 0 ? Exit.Top : Exit.Bottom;
}
