using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>The wall of rock with its ores.</summary>
public sealed class OreField : Behaviour
{
    public const float FadeTime = 0.25f;

    public CellLayout layout = OreOrder.Grid(100);

    /// <summary>Row by row from the upper left.</summary>
    public Ore[] ores = [];

    /// <summary>Carries all ores, and fades them.</summary>
    public SceneObject ore_Parent;

    public Ore this[Cell cell] => ores[cell.Row * layout.Columns + cell.Column];

    /// <summary>Lays new ores into all places. <see cref="Appear"/> shows them.</summary>
    public void Renew()
    {
        foreach (var ore in ores)
            ore.picture.Picture = OreArt.Ore(GameRandom.Range(0, OreArt.Kinds), layout.Pitch);
        Refill();
        ore_Parent.FadeTo(0, 0);
    }

    /// <summary>What was taken out is in its place again, and nothing is marked.</summary>
    public void Refill()
    {
        foreach (var ore in ores)
            ore.Reset();
    }

    public void Appear() => ore_Parent.FadeTo(1, FadeTime);

    public void Disappear() => ore_Parent.FadeTo(0, FadeTime);
}
