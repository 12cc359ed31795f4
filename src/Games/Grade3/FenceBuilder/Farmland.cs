using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>Seven by five plots, and the field that was dug among them.</summary>
public sealed class Farmland : Behaviour
{
    public const float MovingIn = 0.3f;

    public CellLayout layout;
    public FenceBuilder_Point[] points = [];

    /// <summary>The area and the perimeter of what is dug.</summary>
    public Label area_Label, peri_Label;

    [NotCopied] public Field Field { get; private set; } = new();

    /// <summary>All dug plots, from the left column to the right one.</summary>
    private IEnumerable<FenceBuilder_Point> Dug =>
        Field.Plots.OrderBy(plot => plot.Column).ThenBy(plot => plot.Row).Select(plot => this[plot]);

    /// <summary>All pieces of the fence, once around.</summary>
    public IEnumerable<SceneObject> Fence
    {
        get
        {
            var lines = Field.Fence.Select(piece => this[piece.Plot].container_Lines[(int)piece.Side]).ToArray();
            var middle = lines.Aggregate(Vector3.Zero, (sum, line) => sum + line.Position) / Math.Max(lines.Length, 1);
            return lines.OrderByDescending(line => MathF.Atan2(line.Position.Y - middle.Y, line.Position.X - middle.X));
        }
    }

    public FenceBuilder_Point this[Cell plot] => points[plot.Row * layout.Columns + plot.Column];

    /// <summary>The counters of what the farmer asks for: area, perimeter or both.</summary>
    public IEnumerable<SceneObject> Counters(FenceOrder order)
    {
        if (order.Area is not null)
            yield return area_Label.Object;
        if (order.Perimeter is not null)
            yield return peri_Label.Object;
    }

    public void Show(Field field)
    {
        Field = field;
        var fence = field.Fence.ToLookup(piece => piece.Plot, piece => piece.Side);
        foreach (var plot in layout.Cells)
            this[plot].Show(field.Plots.Contains(plot), fence[plot]);
        area_Label.Text = Localiser.Translate("{0}: {1}", Localiser.Translate("Area"), field.Area);
        peri_Label.Text = Localiser.Translate("{0}: {1}", Localiser.Translate("Perimeter"), field.Perimeter);
    }

    /// <summary>Nothing is dug, nobody is here, and the grass has grown anew.</summary>
    public void Clear()
    {
        foreach (var point in points)
        {
            point.guest.Object.Hide();
            point.grass.Picture = FarmArt.Grass(GameRandom.Range(0, FarmArt.Grasses), layout.Pitch);
        }
        Show(new());
    }

    /// <summary>Somebody moves into each plot, one after the other. Then all of them hop.</summary>
    /// <param name="count">Hears how many there are.</param>
    public IEnumerator<Wait> RunMovingIn(Picture? guest, string call, Action<int> count)
    {
        const float apart = 0.1f;
        foreach (var (before, point) in Dug.Index())
        {
            point.MoveIn(guest);
            count(before + 1);
            yield return apart;
        }
        yield return MovingIn;
        Feel.Hear(Resources.Sound(call));
        foreach (var point in Dug)
            point.guest.Object.Pop();
    }
}
