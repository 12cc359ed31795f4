using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>
/// The whole array, on the panel with the right answer; for a pair both of them, side by side. The block that was known is
/// marked, and the others come one by one.
/// </summary>
public sealed class SolvedOres : Behaviour
{
    public const int MostArrays = 2;

    public const float LargestPitch = 110;

    private const float Width = 800, Height = 480, Gap = 70, Rim = 24, Between = 0.05f;

    /// <summary>For each array: its ground, its ores and the marks behind them.</summary>
    public Sprite[] grounds = [];
    public Sprite[][] gems = [], marks = [];

    /// <summary>They come together: the first of each array, then the second.</summary>
    private readonly List<SceneObject[]> coming = [];

    public void Show(OreOrder order)
    {
        var whole = order.Solved;
        OreArray[] arrays = order.Kind == OreKind.Pair && whole.Total == order.Answer ? [whole, new(whole.Rows, whole.Columns)] : [whole];
        var columns = arrays.Sum(array => array.Columns);
        var pitch = MathF.Min(LargestPitch, MathF.Min(
            (Width - Gap * (arrays.Length - 1)) / columns, Height / arrays.Max(array => array.Rows)));
        var left = -(columns * pitch + Gap * (arrays.Length - 1)) / 2;
        coming.Clear();
        foreach (var thing in grounds.Concat(gems.Concat(marks).SelectMany(things => things)))
            thing.Object.Hide();
        foreach (var (i, array) in arrays.Index())
        {
            var layout = new CellLayout(array.Columns, array.Rows, pitch) { RowsRunDown = true };
            Lay(i, array, layout, order.Given.Count + order.Answer, left + layout.Size.X / 2);
            left += layout.Size.X + Gap;
        }
    }

    public IEnumerator<Wait> RunCount()
    {
        foreach (var ores in coming)
        {
            foreach (var ore in ores)
                ore.Show();
            Feel.Hear("tick");
            yield return Between;
        }
    }

    private void Lay(int index, OreArray array, CellLayout layout, int total, float x)
    {
        var known = array.Known.ToHashSet();
        var unknown = new List<SceneObject>();
        var ground = grounds[index].At(x, 0);
        (ground.Width, ground.Height) = ((int)(layout.Size.X + Rim), (int)(layout.Size.Y + Rim));
        ground.Object.Show();
        foreach (var (i, cell) in layout.Cells.Take(total).Index())
        {
            var place = layout.PlaceOf(cell) + new Vector2(x, 0);
            var (gem, mark, isKnown) = (gems[index][i], marks[index][i], known.Contains(cell));
            gem.At(place.X, place.Y).Scaled(layout.Pitch / LargestPitch).Object.Active = isKnown;
            mark.At(place.X, place.Y).Scaled(layout.Pitch / LargestPitch).Object.Active = isKnown;
            if (!isKnown)
                unknown.Add(gem.Object);
        }
        while (coming.Count < unknown.Count)
            coming.Add([]);
        foreach (var (i, gem) in unknown.Index())
            coming[i] = [.. coming[i], gem];
    }
}
