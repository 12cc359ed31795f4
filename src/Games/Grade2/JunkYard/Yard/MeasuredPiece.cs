using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The solved picture: a piece of junk lies on its ruler, from zero to its length.</summary>
public sealed class MeasuredPiece : Behaviour
{
    private const float Room = 800, LargestUnit = 120;

    public Ruler ruler;

    /// <summary>One above the other. All begin at zero.</summary>
    public List<Sprite> junk = [];

    /// <summary>Lead from the end of each piece to its mark.</summary>
    public List<Sprite> marks = [];

    /// <summary>Below 1, two pieces fit above one ruler where there is little room.</summary>
    public float thickness = 1;

    /// <summary>Where the ruler begins, and how long one of its units is.</summary>
    [NotCopied] public (float Zero, float PerUnit) Scale { get; private set; }

    public void Show(string unit, params ReadOnlySpan<(Junk Kind, int Length)> pieces)
    {
        var longest = 0;
        foreach (var piece in pieces)
            longest = Math.Max(longest, piece.Length);
        var units = longest + Math.Max(1, longest / 12);
        var perUnit = Math.Min(LargestUnit, Room / units);
        ruler.Show(new(units, perUnit, unit), 0);
        var (left, foot) = (-units * perUnit / 2, RulerArt.Height / 2f);
        Scale = (left, perUnit);
        for (var i = 0; i < junk.Count; i++)
        {
            var length = pieces[i].Length * perUnit;
            junk[i].Become(pieces[i].Kind.Picture((int)MathF.Round(length)));
            junk[i].Height = (int)(junk[i].Height * thickness);
            junk[i].At(left + length / 2, foot + 16 + junk[i].Height / 2f);
            marks[i].At(left + length, RulerArt.Height / 2f - 20).Height = (int)foot - RulerArt.Height / 2 + 36;
            foot += junk[i].Height + 16;
        }
    }
}
