using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ThemePark;

/// <summary>A parade wagon with a sign. Its toys lie in rows from the floor up, so none can fall out or hide another.</summary>
public sealed class Wagon : Behaviour
{
    /// <summary>Width and height of the room for toys.</summary>
    public const int Room = 438;

    public const string Still = "Still", Calling = "Calling", Refusing = "Refusing", Accepting = "Accepting";

    public Sprite body, emblem;
    public Label label;
    public SceneObject holder;
    public Animator figure;

    /// <summary>The roof with balloons that a right answer brings.</summary>
    public SceneObject? roof;

    private readonly List<Toy> toys = [];
    private int columns;

    [NotCopied] public Category Takes { get; private set; }

    public IReadOnlyList<Toy> Toys => toys;

    public float ToyScale => (float)Room / columns / Toy.Size;

    /// <summary>Both wagons of a load get the same rows, so that the fuller one looks fuller.</summary>
    public void Empty(Category takes, Load load)
    {
        var most = Math.Max(load.Count(load.Left), load.Count(load.Right));
        (Takes, columns) = (takes, Math.Max(3, (int)Math.Ceiling(Math.Sqrt(most))));
        toys.Clear();
        emblem.Picture = ParkArt.Emblem(takes);
        label.ShowTerm($"{takes}");
        roof?.Hide();
    }

    /// <returns>Its place in the wagon, to which it has yet to go.</returns>
    public Vector3 Take(Toy toy)
    {
        var (row, column) = Math.DivRem(toys.Count, columns);
        toys.Add(toy);
        toy.Object.SetParent(holder, Keep.World);
        return new(((column + 0.5f) / columns - 0.5f) * Room, ((row + 0.5f) / columns - 0.5f) * Room, 0);
    }
}
