using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Chooses junk that may really be as long as a question says, such as a girder of 9 feet.</summary>
static class YardJunk
{
    /// <summary>A kind for each length. None comes twice while another one fits.</summary>
    public static Junk[] Deal(string unit, params float[] lengths)
    {
        var kinds = new Junk[lengths.Length];
        List<Junk> dealt = [];
        // Few kinds are very short, so the shortest piece chooses first.
        foreach (var i in Enumerable.Range(0, lengths.Length).OrderBy(i => lengths[i]))
        {
            var fitting = JunkArt.OfLength(lengths[i] * MetresOf(unit));
            Junk[] others = [.. fitting.Except(dealt)];
            dealt.Add(kinds[i] = GameRandom.Pick(others is [] ? fitting : others));
        }
        return kinds;
    }

    public static float MetresOf(string unit) => unit switch
    {
        "cm" => 0.01f, "in" => 0.0254f, "ft" => 0.3048f,
        "phone" => 0.15f, "transistor" => 0.075f, "frame" => 0.2f, "soda" => 0.066f,
        _ => 1,
    };
}
