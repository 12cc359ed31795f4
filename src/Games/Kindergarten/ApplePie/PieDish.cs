using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>The dish. Each apple in it has a place of its own, so none can roll away or hide another.</summary>
public sealed class PieDish : Behaviour
{
    public const float FallTime = 0.5f;

    /// <summary>The rim's outer edge: what is let go within it is in the dish.</summary>
    public const float Edge = 325;

    private const float SpawnY = 1050;

    /// <summary>Shines while an apple is held over the dish.</summary>
    public SceneObject glow;

    private readonly Dictionary<TolvplePie_Tolvple, Vector2> places = [];
    private DishLayout layout = new(0);

    public IReadOnlyCollection<TolvplePie_Tolvple> Apples => places.Keys;

    public bool Holds(TolvplePie_Tolvple apple) => places.ContainsKey(apple);

    public bool IsBelow(TolvplePie_Tolvple apple) => PlaceOf(apple).Length() <= Edge;

    /// <summary>Empties it, and makes room for so many.</summary>
    public void Clear(int room)
    {
        foreach (var apple in Apples)
            apple.Object.Destroy();
        places.Clear();
        layout = new(room);
    }

    /// <summary>Lets it fall in from above.</summary>
    public void DropIn(TolvplePie_Tolvple apple)
    {
        var place = places[apple] = layout.Places.Except(places.Values).First();
        apple.Object.SetParent(Object, Keep.World);
        apple.At(GameRandom.Range(-25, 25), SpawnY).Turned(GameRandom.Range(-15, 15)).Scaled(layout.Size / PieArt.AppleSize);
        apple.Object.MoveTo(place.X, place.Y, FallTime, Ease.In);
        apple.Object.TurnTo(0, FallTime, Ease.InQuart);
        apple.After(FallTime, apple.Land);
    }

    /// <summary>It glides to the nearest free place, or to the one it has.</summary>
    public void Take(TolvplePie_Tolvple apple)
    {
        if (!Holds(apple))
            places[apple] = layout.Places.Except(places.Values).MinBy(free => Vector2.Distance(free, PlaceOf(apple)));
        apple.Object.SetParent(Object, Keep.World);
        apple.Object.GlideTo(new(places[apple], 0));
        apple.Object.SwellTo(new(layout.Size / PieArt.AppleSize));
    }

    public void Remove(TolvplePie_Tolvple apple) => places.Remove(apple);

    public void AllowDragging(bool on)
    {
        foreach (var apple in Apples)
            apple.CanBeDragged = on;
    }

    private Vector2 PlaceOf(TolvplePie_Tolvple apple) => Object.FromStage(apple.Object.MiddleOnStage);
}
