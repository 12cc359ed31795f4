using System.Numerics;
using Tolvik.Engine;
using static Tolvik.Games.Ungraded.ChartRunner.Map_ZuvuDudozu.ObjectDirection;

namespace Tolvik.Games.Ungraded.ChartRunner;

/// <summary>The roads that leave the junction, each with the sign of its answer.</summary>
public sealed class Map_ZuvuDudozu : Behaviour
{
    public enum ObjectDirection { Up, Down, Left, Right }

    /// <summary>The first three have two roads, for the lower levels; the others three.</summary>
    private static readonly ObjectDirection[][] Designs =
        [[Up, Left], [Up, Right], [Left, Right], [Up, Right, Down], [Left, Up, Right], [Left, Up, Down], [Left, Down, Right]];

    /// <summary>The roads and their signs, one for each direction.</summary>
    public SceneObject[] Objs = [], labelObjs = [];
    public Label[] Labels = [];

    public IReadOnlyList<ObjectDirection> ActiveObjectTypes => [.. Enum.GetValues<ObjectDirection>().Where(Has)];

    public static ObjectDirection Towards(Vector2 way) => way.X > 0 ? Right : way.X < 0 ? Left : way.Y > 0 ? Up : Down;

    public static Vector2 Way(ObjectDirection direction) => direction switch
    {
        Up => new(0, 1),
        Down => new(0, -1),
        Left => new(-1, 0),
        _ => new(1, 0),
    };

    public bool Has(ObjectDirection direction) => Objs[(int)direction].Active;

    /// <summary>Opens the roads of one of the layouts with so many.</summary>
    public void MapDesign(int roads, Random dice)
    {
        var fitting = Designs.Where(design => design.Length == roads).ToArray();
        var design = fitting[dice.Next(fitting.Length)];
        foreach (var (i, road) in Objs.Index())
            road.Active = design.Contains((ObjectDirection)i);
        ShowSigns(false);
    }

    /// <summary>Only roads that are there have a sign.</summary>
    public void ShowSigns(bool on)
    {
        foreach (var (i, sign) in labelObjs.Index())
            sign.Active = on && Objs[i].Active;
    }
}
