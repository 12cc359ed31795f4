namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>All solids that are asked about, each with five nets. Those of one family look much alike.</summary>
public static class Buildings
{
    public const int NetsOfEach = 5;

    // A prism's faces are its base, its top and its sides; a pyramid's its base and its sides.
    private static readonly int[][]
        boxes = [[2, 2, -1, 2, 3, 2], [2, 5, -1, 2, 3, 2], [2, 3, -1, 2, 3, 2], [5, 4, -1, 2, 3, 2], [5, 3, -1, 2, 1, 2]],
        threeSided = [[2, 2, -1, 2, 2], [3, 4, -1, 2, 2], [3, 2, -1, 2, 2], [3, 3, -1, 2, 2], [-1, 2, 0, 0, 0]],
        fiveSided =
        [
            [2, 2, -1, 2, 3, 6, 2], [4, 5, -1, 2, 3, 6, 2], [3, 6, -1, 2, 3, 6, 2], [4, 2, -1, 2, 3, 6, 2],
            [2, 3, -1, 2, 3, 6, 2],
        ],
        sixSided =
        [
            [2, 2, -1, 2, 3, 4, 7, 2], [5, 6, -1, 2, 3, 4, 7, 2], [4, 7, -1, 2, 3, 4, 7, 2], [3, 6, -1, 2, 3, 4, 7, 2],
            [2, 3, -1, 2, 3, 4, 7, 2],
        ],
        fourSpired = [[-1, 0, 0, 0, 0], [-1, 0, 0, 2, 0], [-1, 0, 1, 0, 3], [-1, 0, 1, 2, 0], [2, 2, -1, 2, 3]],
        fiveSpired = [[-1, 0, 0, 0, 0, 0], [-1, 0, 0, 2, 0, 0], [-1, 0, 1, 0, 3, 0], [-1, 0, 1, 2, 0, 0], [3, 2, 3, -1, 3, 4]];

    /// <summary>The nets of each solid, in families.</summary>
    public static IReadOnlyList<IReadOnlyList<Net[]>> Families { get; } =
    [
        [
            Nets("Cube", Solid.Prism(Solid.Rectangle(190, 190), 190), boxes),
            Nets("Tower", Solid.Prism(Solid.Rectangle(130, 130), 270), boxes),
            Nets("Cuboid", Solid.Prism(Solid.Rectangle(250, 80), 170), boxes),
        ],
        [
            Nets("TriangularPrism", Solid.Prism(Solid.Regular(3, 210, turn: 75), 200), threeSided),
            Nets("PentagonalPrism", Solid.Prism(Solid.Regular(5, 140), 180), fiveSided),
            Nets("HexagonalPrism", Solid.Prism(Solid.Regular(6, 118, turn: 20), 160), sixSided),
        ],
        [
            Nets("SquarePyramid", Solid.Pyramid(Solid.Rectangle(220, 220), 170), fourSpired),
            Nets("Spire", Solid.Pyramid(Solid.Rectangle(130, 130), 280), fourSpired),
            Nets("PentagonalPyramid", Solid.Pyramid(Solid.Regular(5, 150, turn: 26), 190), fiveSpired),
        ],
    ];

    public static IReadOnlyList<Net[]> All { get; } = [.. Families.SelectMany(family => family)];

    public static Net? Find(string name) => All.SelectMany(nets => nets).FirstOrDefault(net => net.Name == name);

    /// <summary>The solids that look like this one, and itself.</summary>
    public static IReadOnlyList<Net[]> FamilyOf(Net net) => Families.First(family => family.Any(nets => nets[0].Solid == net.Solid));

    private static Net[] Nets(string name, Solid shape, int[][] parents) => [.. parents.Select((each, i) => new Net(name, i, shape, each))];
}
