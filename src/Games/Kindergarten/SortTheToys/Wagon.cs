using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SortTheToys;

/// <summary>A parade wagon with a sign. Toys heap up in it, between unseen walls that reach far above its rim.</summary>
public sealed class Wagon : Behaviour
{
    /// <summary>Width and height of the room for toys.</summary>
    public const int Room = 448;

    public const string Still = "Still", Calling = "Calling", Refusing = "Refusing", Accepting = "Accepting";

    public Sprite body, emblem;

    /// <summary>On the back wall, for as long as toys are sorted: what belongs in here.</summary>
    public Sprite mural;
    public Label label;
    public SceneObject holder;
    public Animator figure;

    /// <summary>Only where toys fall in.</summary>
    public RivudadiThemePark_Container? mouth;

    /// <summary>Takes the tap on the wagon, also where toys lie.</summary>
    public Collider? touch;

    /// <summary>The roof with balloons that a right answer brings.</summary>
    public SceneObject? roof;

    private readonly List<RivudadiThemePark_Shape> toys = [];

    [NotCopied] public Category Takes { get; private set; }

    public IReadOnlyList<RivudadiThemePark_Shape> Toys => toys;

    public void Empty(Category takes)
    {
        Takes = takes;
        toys.Clear();
        emblem.Picture = ParkArt.Emblem(takes);
        (mural.Picture, mural.Alpha) = (ParkArt.Mural(takes), 1);
        label.ShowTerm($"{takes}");
        roof?.Hide();
    }

    public void Take(RivudadiThemePark_Shape toy)
    {
        toys.Add(toy);
        toy.Object.SetParent(holder, Keep.World);
    }

    /// <summary>A toy that was squeezed out of the heap falls in again from above.</summary>
    protected override void Update()
    {
        foreach (var toy in toys)
            if (toy.Object.Y < -Room)
            {
                toy.Object.LocalPosition = new(0, Room, 0);
                toy.Throw(Vector2.Zero);
            }
    }
}
