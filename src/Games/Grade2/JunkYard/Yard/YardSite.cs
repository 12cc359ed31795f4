using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The yard's planets.</summary>
public static class YardSite
{
    public const string Recycler = "219", Estimator = "227", Comparator = "228", Difference = "240",
        WholeInches = "295", Quarters = "267", Eighths = "308";

    public const string RecyclerTitle = "Junk Recycler", EstimatorTitle = "Junk Estimator", ComparatorTitle = "Junk Comparator",
        DifferenceTitle = "Junk Difference",
        WholeInchesTitle = "Farm Junk Plot", QuartersTitle = "Hangar Junk Plot", EighthsTitle = "Desert Junk Plot";

    public static RecyclingSite Of(string planet) => planet switch
    {
        Recycler => new(RecyclerTitle, () => Backdrops.Yard(2), Animals.Dog.Wearing(Hat.Builder), Tint.Teal,
            "wheel", "gear", "nut-and-bolt", "hammer"),
        Estimator => new(EstimatorTitle, () => Backdrops.Shore(3), Animals.Penguin.Wearing(Hat.Captain), Tint.Purple,
            "anchor", "compass", "bell", "lantern"),
        Comparator => new(ComparatorTitle, () => Backdrops.Railway(2), Animals.Bear.Wearing(Hat.Cap), Tint.Blue,
            "wheel", "bell", "lantern", "key"),
        Difference => new(DifferenceTitle, () => Backdrops.Street(4), Animals.Cat.Wearing(Hat.Party), Tint.Pink,
            "radio", "light-bulb", "battery", "camera"),
        WholeInches => new(WholeInchesTitle, () => Backdrops.Farm(5), Animals.Pig.Wearing(Hat.Straw), Tint.Indigo,
            "bucket", "wheel", "axe", "bell"),
        Quarters => new(QuartersTitle, () => Backdrops.Hangar(2), Animals.Monkey.Wearing(Hat.Cap), Tint.Orange,
            "gear", "satellite-dish", "battery", "wheel"),
        _ => new(EighthsTitle, () => Backdrops.Desert(3), Animals.Fox.Wearing(Hat.Explorer), Tint.Red,
            "compass", "lantern", "key", "telescope"),
    };
}
