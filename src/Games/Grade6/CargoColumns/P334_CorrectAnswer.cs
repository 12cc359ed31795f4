using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>The blocks of one column, from the bottom up: as many as it can hold. Above them stands how many there are.</summary>
public sealed record p334_CorrectAnswerColumn(IReadOnlyList<P334_GameBlock> blocks, Label count);

/// <summary>The histogram as it should have become.</summary>
public sealed class P334_CorrectAnswer : Behaviour
{
    public p334_CorrectAnswerColumn[] columnBlocks = [];

    public void SetData(IReadOnlyList<IReadOnlyList<int>> columns)
    {
        foreach (var (column, values) in columns.Index())
        {
            var (count, stack) = (columnBlocks[column].count, columnBlocks[column].blocks);
            var (foot, next) = (stack[0].Object.LocalPosition, stack[1].Object.LocalPosition);
            count.Text = $"{values.Count}";
            count.Object.LocalPosition = foot + values.Count * (next - foot);
            foreach (var (i, block) in columnBlocks[column].blocks.Index())
            {
                block.Object.Active = i < values.Count;
                if (block.Object.Active)
                    block.SetData(values[i], HarborArt.Sorted[column]);
            }
        }
    }
}
