using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>
/// The dish, in which the apples fall and pile up. Its wall goes all the way round, so none can roll away; an apple passes it
/// only on its way in or in the child's hand.
/// </summary>
public sealed class PieDish : Behaviour
{
    /// <summary>The wall's inner edge, and the rim's outer edge. An apple that is let go within the rim goes into the dish.</summary>
    public const float Radius = 292, Edge = 325;

    private const float SpawnY = 1250;

    /// <summary>Apples that cover more of the bottom than this would wedge each other.</summary>
    private const float MostCovered = 0.58f;

    /// <summary>Shines while an apple is held over the dish.</summary>
    public SceneObject glow;

    private readonly List<TolvplePie_Tolvple> apples = [], falling = [];

    public IReadOnlyList<TolvplePie_Tolvple> Apples => apples;

    public bool HaveAllLanded => falling.Count == 0;

    /// <summary>An apple's width: the fewer the recipe needs, the larger they are.</summary>
    [NotCopied] public float AppleSize { get; private set; }

    /// <summary>How far from the middle an apple's own middle can lie.</summary>
    private float Reach => Radius - AppleSize / 2;

    public bool Holds(TolvplePie_Tolvple apple) => apples.Contains(apple);

    public bool IsBelow(TolvplePie_Tolvple apple) => PlaceOf(apple).Length() <= Edge;

    /// <summary>Empties it, and makes room for so many.</summary>
    public void Clear(int room)
    {
        foreach (var apple in apples)
            apple.Object.Destroy();
        apples.Clear();
        falling.Clear();
        AppleSize = Math.Min(PieArt.AppleSize, 2 * Radius * MathF.Sqrt(MostCovered / room));
    }

    /// <summary>Lets it fall in from above.</summary>
    public void DropIn(TolvplePie_Tolvple apple)
    {
        Adopt(apple);
        Respawn(apple);
    }

    /// <summary>It falls from where it is, or from just inside the wall.</summary>
    public void Take(TolvplePie_Tolvple apple)
    {
        Adopt(apple);
        var place = PlaceOf(apple);
        apple.Object.LocalPosition = new(place * Math.Min(1, Reach / place.Length()), 0);
        apple.Land();
    }

    public void Remove(TolvplePie_Tolvple apple) => apples.Remove(apple);

    public void AllowDragging(bool on)
    {
        foreach (var apple in apples)
            apple.CanBeDragged = on;
    }

    protected override void Update()
    {
        foreach (var apple in apples)
            if (falling.Contains(apple))
            {
                if (PlaceOf(apple).Y < Reach && falling.Remove(apple))
                    Take(apple);
            }
            else if (!apple.IsCarried && !IsBelow(apple))
                Respawn(apple);
    }

    private void Adopt(TolvplePie_Tolvple apple)
    {
        if (!Holds(apple))
            apples.Add(apple);
        apple.Object.SetParent(Object, Keep.World);
        apple.Object.ScaleTo(AppleSize / PieArt.AppleSize, 0);
    }

    /// <summary>Also for one that the others have squeezed through the wall.</summary>
    private void Respawn(TolvplePie_Tolvple apple)
    {
        falling.Add(apple);
        apple.At(GameRandom.Range(-25, 25), SpawnY).Fall(tilt: GameRandom.Range(-15, 15));
    }

    private Vector2 PlaceOf(TolvplePie_Tolvple apple) => Object.FromStage(apple.Object.MiddleOnStage);
}
