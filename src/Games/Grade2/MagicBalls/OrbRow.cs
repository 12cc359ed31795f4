using System.Globalization;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>
/// Orbs from left to right. With signs they are one or two number sentences, in which the colours add up as well: yellow 73
/// and red 275 make orange 348. Without signs they are a pattern of shapes.
/// </summary>
/// <param name="Signs">What follows each orb: "+", "-" or "="; "" joins it to the next one, as the digits of a number.</param>
public sealed record OrbRow(IReadOnlyList<Orb> Orbs, IReadOnlyList<string> Signs)
{
    private bool StartsWithSecond { get; init; }

    public int Count => Orbs.Count;

    public bool IsPattern => !Signs.Contains("=");

    /// <summary>Numbers and colours add up, or the shapes go on as they began.</summary>
    public bool IsTrue => IsPattern ? IsRegular : FalseSentence is null;

    /// <summary>Two sentences share their middle orb.</summary>
    public bool IsChain => Signs.Count(sign => sign == "=") > 1;

    /// <summary>The places of each sentence's orbs, in the order in which the sentences are read. Two of them share one place.</summary>
    public IReadOnlyList<int[]> Lines => !IsChain ? [[.. Enumerable.Range(0, Count)]]
        : StartsWithSecond ? [[2, 3, 4], [0, 1, 2]] : [[0, 1, 2], [2, 3, 4]];

    /// <summary>Its numbers as plain sums: "73+275=348".</summary>
    public IEnumerable<string> Sums => Sentences.Select(sentence => $"{sentence}");

    /// <summary>What the false ones among its sums really make: "933+39=972" where the row says 933 + 39 = 969.</summary>
    public IEnumerable<string> WorkedOut =>
        from sum in Sums
        where !Arithmetic.IsTrue(sum)
        let work = sum.Split('=').First(side => side.Contains('+') || side.Contains('-'))
        let value = Arithmetic.Evaluate(work).Whole
        where value >= 0
        select $"{work}={value}";

    /// <summary>Each number has two orbs of one colour, so a gap's colour is seen beside it.</summary>
    public bool HasPairs => Count == 6;

    /// <summary>How its shapes go on, as a term; null where that takes more words.</summary>
    public string? ShapeRule => !IsPattern ? null : CornersAdded switch
    {
        0 => "Two shapes take turns",
        1 when HasSteps => "One more corner each time",
        -1 when HasSteps => "One less corner each time",
        _ => null,
    };

    /// <summary>A pattern of three shapes that starts over, such as ABBAB. With two gaps it could also be read as AABBB.</summary>
    public bool StartsOver => IsPattern && Count > 3 && Orbs[3] == Orbs[0] && Orbs[2] != Orbs[0];

    /// <summary>From each shape to the next one; 0 where shapes come again.</summary>
    public int CornersAdded => Orbs[2].Value == Orbs[0].Value ? 0 : Orbs[1].Value - Orbs[0].Value;

    /// <summary>Shapes that gain or lose as many corners each time.</summary>
    public bool HasSteps => Orbs.Zip(Orbs.Skip(1), (orb, next) => next.Value - orb.Value).Distinct().Count() == 1;

    /// <summary>The first one whose numbers or colours don't fit.</summary>
    public OrbSentence? FalseSentence => Sentences.FirstOrDefault(sentence => !sentence.NumbersFit || !sentence.ColorsFit);

    public IEnumerable<OrbSentence> Sentences
    {
        get
        {
            foreach (var line in Lines)
            {
                var (terms, signs, start) = (new List<OrbTerm>(), new List<string>(), line[0]);
                foreach (var i in line)
                    if (Signs[i].Length > 0 || i == line[^1])
                    {
                        terms.Add(Read(start, i));
                        signs.Add(Signs[i]);
                        start = i + 1;
                    }
                if (terms is [var a, var b, var c])
                    yield return new(a, signs[0], b, signs[1], c);
            }
        }
    }

    private bool IsRegular
    {
        get
        {
            var shapes = Orbs.Select(orb => orb.Value).ToArray();
            return (HasSteps || Repeats(shapes)) && Repeats(Orbs.Select(orb => orb.Color).ToArray());
        }
    }

    public override string ToString() => string.Join(' ', Orbs);

    /// <summary>What its colours make when they are poured together: the last one that is mixed.</summary>
    public string MixedColor => Orbs.Where(orb => orb.Mixture is not null).Prepend(Orbs[^1]).Last().Color;

    /// <summary>What tells the colour of this orb.</summary>
    public string? ColorRuleAt(int place) => HasPairs ? "Two orbs of one color make one number" : MixedAt(place).Mixture;

    /// <summary>The orb with the mixed colour, in the first sentence that has this place.</summary>
    public Orb MixedAt(int place) =>
        Lines.First(line => line.Contains(place)).Select(i => Orbs[i]).FirstOrDefault(orb => orb.Mixture is not null);

    /// <summary>A sentence with two gaps can't be solved first, so the other one is read before it.</summary>
    public OrbRow AskedAt(IReadOnlyList<int> gaps) => this with { StartsWithSecond = gaps is [_, 2] };

    /// <summary>The row with other orbs at these places.</summary>
    public OrbRow With(IReadOnlyList<int> places, IReadOnlyList<Orb> orbs)
    {
        var changed = Orbs.ToArray();
        foreach (var (place, orb) in places.Zip(orbs))
            changed[place] = orb;
        return this with { Orbs = changed };
    }

    private OrbTerm Read(int first, int last)
    {
        var orbs = Orbs.Skip(first).Take(last - first + 1).ToArray();
        var isNumber = int.TryParse(string.Concat(orbs.Select(orb => orb.Number)), CultureInfo.InvariantCulture, out var value);
        return new(orbs.All(orb => orb.Color == orbs[0].Color) ? orbs[0].Color : null, isNumber ? value : -1);
    }

    private static bool Repeats<T>(T[] things) => Enumerable.Range(1, (things.Length + 1) / 2)
        .Any(period => things.Skip(period).Zip(things).All(pair => Equals(pair.First, pair.Second)));
}
