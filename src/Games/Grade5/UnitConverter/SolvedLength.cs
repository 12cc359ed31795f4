using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.UnitConverter;

/// <summary>The junk lies along whole feet or metres.</summary>
public sealed class SolvedLength : Behaviour
{
    public const int Room = 800;

    private const int ShortestJunk = 60;

    public Sprite junk, units;

    /// <summary>How wide one foot or metre is.</summary>
    public float Unit { get; private set; }

    private int count, whole;

    public void Show(Quantity length, Junk kind)
    {
        whole = length.Amount.Whole;
        count = length.Amount.IsWhole ? whole : whole + 1;
        Unit = Room / (float)count;
        junk.Become(kind.Picture((int)MathF.Max(Unit * (float)length.Amount, ShortestJunk)));
        junk.At((junk.Width - Room) / 2f, junk.Object.Y);
        Light(whole);
    }

    /// <summary>Lights up the units that have been counted. One that the junk doesn't fill stays dark.</summary>
    public void Light(int counted) => units.Picture = ConverterArt.Units(count, Math.Min(counted, whole));
}
