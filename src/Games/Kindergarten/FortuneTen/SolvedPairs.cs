using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>The pairs of a deal on the answer panel: up to three in one column, more in two.</summary>
public sealed class SolvedPairs : Behaviour
{
    private const int ColumnGap = 456, RowGap = 200;

    public SceneObject[] ShowCorrectgroups = [];

    /// <summary>Three for each group: the pair, and the ten that it makes.</summary>
    public CardFace[] faces = [];

    public void Show(Deal deal)
    {
        var count = deal.Pairs.Count;
        var columns = count > 3 ? 2 : 1;
        var rows = (count + columns - 1) / columns;
        var scale = columns == 1 ? 3.3f / rows : 1;
        foreach (var (i, group) in ShowCorrectgroups.Index())
            group.Active = i < count;
        foreach (var (i, pair) in deal.Pairs.Index())
        {
            var inRow = Math.Min(columns, count - i / columns * columns);
            var (x, y) = (i % columns - (inRow - 1) / 2f, (rows - 1) / 2f - i / columns);
            ShowCorrectgroups[i].LocalScale = new(scale);
            ShowCorrectgroups[i].LocalPosition = new(x * ColumnGap, y * RowGap * scale, 0);
            faces[3 * i].Show(pair.First);
            faces[3 * i + 1].Show(second: pair.Second);
            faces[3 * i + 2].Show(pair.First, pair.Second);
        }
    }
}
