using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.NetsOfSolids;

/// <summary>A net that is offered. One that lacks a face can't be folded into any building.</summary>
public sealed record Offer(Net Net, int? MissingFace = null)
{
    /// <summary>However a solid was cut open, it closes to the same building.</summary>
    public bool FoldsInto(Net building) => MissingFace is null && Net.Solid == building.Solid;
}

/// <summary>One building or two, each named by one of its nets.</summary>
public sealed record NetQuestion(params Net[] Buildings)
{
    public const int Offers = 3, MostBuildings = 2;

    /// <summary>Levels at which the wrong nets lack a face.</summary>
    private const int GapsInSameNet = 3, GapsInOtherNets = 5;

    /// <summary>The level whose wrong nets belong to solids of the same family.</summary>
    private const int AlikeSolids = 4;

    public string Text => string.Join(',', Buildings.Select(net => net.Name));

    /// <summary>Throws over a question that can't be answered; the host then says a kind word and leads back.</summary>
    public static NetQuestion Read(string? text)
    {
        var nets = (text ?? "").Split(',').Select(NetsOfSolids.Buildings.Find).OfType<Net>().ToArray();
        return nets.Length is 1 or MostBuildings && nets.Length == text!.Split(',').Length
            ? new(nets)
            : throw new FormatException($"There is no building for \"{text}\"");
    }

    /// <summary>The right nets and as many wrong ones as there is room for, in any order.</summary>
    public Offer[] Deal(int level, Random dice)
    {
        var offers = Buildings.Select(net => new Offer(net)).ToList();
        while (offers.Count < Offers)
            offers.Add(dice.Until(random => Wrong(level, random), offer => level switch
            {
                GapsInSameNet => !offers.Contains(offer),
                GapsInOtherNets => offers.All(other => other.Net != offer.Net),
                _ => offers.All(other => other.Net.Solid != offer.Net.Solid),
            }));
        return dice.Shuffled(offers);
    }

    private Offer Wrong(int level, Random dice)
    {
        var asked = Buildings[0];
        var family = NetsOfSolids.Buildings.FamilyOf(asked);
        return level switch
        {
            GapsInSameNet => WithGap(asked),
            GapsInOtherNets => WithGap(dice.Pick(family.First(nets => nets.Contains(asked)))),
            AlikeSolids => new(dice.Pick(dice.Pick(family))),
            _ => new(dice.Pick(dice.Pick(NetsOfSolids.Buildings.All))),
        };

        Offer WithGap(Net net) => new(net, dice.Pick([.. net.OuterFaces]));
    }
}
