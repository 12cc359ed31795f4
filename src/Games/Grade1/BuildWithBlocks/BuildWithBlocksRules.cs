namespace Tolvik.Games.Grade1.BuildWithBlocks;

public enum ShapeType { CUBE, CUBOID, CYLINDER, CONE, NONE }

/// <summary>The solids of a composite, one for each slot of its layout.</summary>
public sealed record SolidsQuestion(IReadOnlyList<ShapeType> Solids);

/// <summary>A child rebuilds a composite solid out of cones, cubes, cuboids and cylinders.</summary>
public static class BuildWithBlocksRules
{
    public static IReadOnlyList<ShapeType> Solids { get; } = [ShapeType.CONE, ShapeType.CUBE, ShapeType.CUBOID, ShapeType.CYLINDER];

    /// <summary>One question for each level. The tutorial asks the first.</summary>
    public static IReadOnlyList<string> Examples { get; } =
        ["Cone", "Cuboid, Cylinder", "Cuboid, Cube, Cone", "Cube, Cube, Cone, Cone", "Cylinder, Cube, Cube, Cone, Cylinder"];

    /// <summary>Null when the record names something else than solids, or fewer than the level has slots.</summary>
    /// <param name="level">The level whose layout is shown; the adaptive build takes the engine's, not the record's.</param>
    public static SolidsQuestion? Read(ResponseQuestion_P315 record, int level)
    {
        var solids = (record.question ?? "").Split(',').Select(word => Parse(word.Replace(" ", ""))).Take(level).ToArray();
        return solids.Length == level && level >= 1 && !solids.Contains(ShapeType.NONE) && Layouts(solids).Count > 0 ? new(solids) : null;
    }

    /// <summary>"Cone", "Cube", "Cylinder" or "Cuboid"; anything else is no solid.</summary>
    public static ShapeType Parse(string word) => Solids.FirstOrDefault(solid => Name(solid) == word, ShapeType.NONE);

    /// <summary>"Cone" for a cone, "None" for an empty slot.</summary>
    public static string Name(ShapeType solid) => solid.ToString()[..1] + solid.ToString()[1..].ToLowerInvariant();

    /// <summary>The layouts that a question may be shown in; one is drawn each time. None for solids that fit nowhere.</summary>
    public static IReadOnlyList<SolidLayout> Layouts(IReadOnlyList<ShapeType> solids)
    {
        var cuboids = solids.Count(solid => solid == ShapeType.CUBOID);
        var manyCones = solids.Count(solid => solid == ShapeType.CONE) >= 2;
        return (solids.Count, cuboids, manyCones) switch
        {
            (1, _, _) => [SolidLayout.Single],
            (2, 0, _) => [SolidLayout.TwoStraight],
            (2, _, _) => [SolidLayout.TwoRect],
            (3, _, true) => [SolidLayout.TwoOnOne],
            (3, _, false) => [SolidLayout.TwoOnOne, SolidLayout.ThreeRect, SolidLayout.ThreeStraight],
            (4, 2, false) => [SolidLayout.TwoOnOneOnOne, SolidLayout.FourStraight],
            (4, 1, false) => [SolidLayout.TwoOnOneOnOne, SolidLayout.FourRect, SolidLayout.FourStraight],
            (4, 1 or 2, true) => [SolidLayout.TwoOnOneOnOne],
            (4, 0, true) => [SolidLayout.TwoOnOneOnOne, SolidLayout.TwoOnTwo],
            (4, 0, false) => [SolidLayout.TwoOnOneOnOne, SolidLayout.TwoOnTwo, SolidLayout.FourStraight],
            (5, 2, _) => [SolidLayout.TwoBesideThree],
            (5, 1, _) when solids[2] == ShapeType.CUBOID => [SolidLayout.TwoOnOneOnTwo],
            (5, 1, _) when solids[4] == ShapeType.CUBOID => [SolidLayout.TwoOnTwoOnOne],
            (5, 0, _) => [SolidLayout.TwoOneTwo, SolidLayout.TwoOnOneOnTwo, SolidLayout.TwoOnTwoOnOne],
            _ => [],
        };
    }
}
