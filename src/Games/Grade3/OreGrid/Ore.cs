using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>One piece of ore in the rock. It flies into the train, and back.</summary>
public sealed class Ore : Behaviour
{
    public const float FlightTime = 0.35f;

    private const float LoadedSize = 0.5f;

    public Sprite picture, highlight;

    [NotCopied] public Vector3 Home { get; set; }

    [NotCopied] public bool IsMarked { get; private set; }

    /// <summary>It stays marked, and the child's frame passes it over.</summary>
    [NotCopied] public bool IsRock { get; private set; }

    /// <summary>It isn't in the rock any more.</summary>
    [NotCopied] public bool IsLoaded { get; private set; }

    public void Mark(bool isMarked)
    {
        IsMarked = isMarked;
        highlight.Object.Active = isMarked;
        highlight.Color = OreArt.Chosen;
    }

    public void Fix()
    {
        Mark(true);
        IsRock = true;
        highlight.Color = OreArt.Fixed;
    }

    public void FlyTo(Vector3 place)
    {
        IsLoaded = true;
        Object.MoveToWorld(place, FlightTime, Ease.InOut);
        Object.ScaleTo(LoadedSize, FlightTime, Ease.In);
    }

    public void FlyHome()
    {
        IsLoaded = false;
        Object.Show();
        Object.MoveTo(Home, FlightTime, Ease.InOut);
        Object.ScaleTo(1, FlightTime, Ease.Out);
    }

    public void Reset()
    {
        Mark(false);
        IsRock = IsLoaded = false;
        Object.Show();
        Object.MoveTo(Home, 0);
        Object.ScaleTo(1, 0);
    }
}
