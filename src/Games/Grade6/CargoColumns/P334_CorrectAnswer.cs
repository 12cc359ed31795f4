using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>The blocks of one column, from the bottom up: as many as it can hold.</summary>
public sealed record p334_CorrectAnswerColumn(IReadOnlyList<P334_GameBlock> blocks);

/// <summary>The histogram as it should have become.</summary>
public sealed class P334_CorrectAnswer : Behaviour
{
    private static readonly Tint[] Colors = [Tint.Blue, Tint.Orange, Tint.Purple, Tint.Teal];

    public p334_CorrectAnswerColumn[] columnBlocks = [];

    public void SetData(IReadOnlyList<IReadOnlyList<int>> columns)
    {
        foreach (var (column, values) in columns.Index())
            foreach (var (i, block) in columnBlocks[column].blocks.Index())
            {
                block.Object.Active = i < values.Count;
                if (block.Object.Active)
                    block.SetData(values[i], Colors[column]);
            }
    }
}
