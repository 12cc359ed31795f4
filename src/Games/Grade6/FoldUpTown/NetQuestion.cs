using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>One building or two, each named by one of its nets.</summary>
public sealed record NetQuestion(params Net[] Buildings)
{
    public const int Offers = 3, MostBuildings = 2;

    /// <summary>Levels whose wrong nets have faces in the wrong place: the right net, or other nets of the building.</summary>
    private const int SameNetSpoilt = 3, OtherNetsSpoilt = 5;

    /// <summary>The level whose wrong nets belong to solids of the same family.</summary>
    private const int AlikeSolids = 4;

    public string Text => string.Join(',', Buildings.Select(net => net.Name));

    /// <summary>Throws over a question that can't be answered; the host then says a kind word and leads back.</summary>
    public static NetQuestion Read(string? text)
    {
        var nets = (text ?? "").Split(',').Select(FoldUpTown.Buildings.Find).OfType<Net>().ToArray();
        return nets.Length is 1 or MostBuildings && nets.Length == text!.Split(',').Length
            ? new(nets)
            : throw new FormatException($"There is no building for \"{text}\"");
    }

    /// <summary>The right nets and as many wrong ones as there is room for, in any order.</summary>
    public Net[] Deal(int level, Random dice)
    {
        var asked = Buildings[0];
        var wrong = level switch
        {
            SameNetSpoilt => Tempting(WrongNets.Of(asked)),
            OtherNetsSpoilt => Tempting(dice.Shuffled(FoldUpTown.Buildings.All.First(nets => nets.Contains(asked)))
                .Where(net => net != asked).Take(Offers - 1).SelectMany(WrongNets.Of).DistinctBy(WrongNets.Look)),
            AlikeSolids => OfOthers(FoldUpTown.Buildings.FamilyOf(asked)),
            _ => OfOthers(FoldUpTown.Buildings.All),
        };
        return dice.Shuffled([.. Buildings, .. wrong.Take(Offers - Buildings.Length)]);

        // Most right nets are large and regular. So the wrong ones are as regular as can be, and one or both as large where they can be.
        IEnumerable<Net> Tempting(IEnumerable<Net> nets)
        {
            var (large, size) = (dice.Between(1, Offers - 1), WrongNets.Size(asked));
            var bySize = dice.Shuffled(nets).OrderBy(WrongNets.Irregularity).ToLookup(net => WrongNets.Size(net) >= size);
            return [.. bySize[true].Take(large), .. bySize[false], .. bySize[true].Skip(large)];
        }

        IEnumerable<Net> OfOthers(IEnumerable<Net[]> solids) =>
            dice.Shuffled(solids.Where(nets => Buildings.All(net => net.Solid != nets[0].Solid))).Select(nets => dice.Pick(nets));
    }
}
