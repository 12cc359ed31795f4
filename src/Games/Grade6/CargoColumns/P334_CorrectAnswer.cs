using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>The blocks of one column, from the bottom up: as many as it can hold. Above them stands how many there are.</summary>
public sealed record p334_CorrectAnswerColumn(IReadOnlyList<P334_GameBlock> blocks, Label count);

/// <summary>The histogram as it should have become, as high as the panel has room.</summary>
public sealed class P334_CorrectAnswer : Behaviour
{
    /// <summary>Y of the columns' foot.</summary>
    public const int Foot = -200;

    private const float Room = 560, HighestRow = 110;

    public p334_CorrectAnswerColumn[] columnBlocks = [];

    public void SetData(IReadOnlyList<IReadOnlyList<int>> columns)
    {
        // Above the highest column its number needs a row too.
        var row = Math.Min(HighestRow, Room / (columns.Max(column => column.Count) + 1));
        foreach (var (column, values) in columns.Index())
        {
            var (count, stack) = (columnBlocks[column].count, columnBlocks[column].blocks);
            count.Text = $"{values.Count}";
            count.Object.Y = PlaceOf(values.Count);
            foreach (var (i, block) in stack.Index())
            {
                block.Object.Active = i < values.Count;
                if (!block.Object.Active)
                    continue;
                block.Object.Y = PlaceOf(i);
                block.height = (int)row - 3;
                block.SetData(values[i], HarborArt.Sorted[column]);
            }
        }

        float PlaceOf(int place) => Foot + (place + 0.5f) * row;
    }
}
