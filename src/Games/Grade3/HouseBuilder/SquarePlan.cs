using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>A figure of unit squares to be counted: rectangles that stand side by side on one line.</summary>
/// <param name="Figure">Its number in <see cref="SquareFigures"/>; 0 for a single rectangle.</param>
public sealed record SquarePlan(IReadOnlyList<Block> Blocks, int Figure = 0) : FloorPlan, IQuestion<ResponseQuestion_Construction>
{
    public override int Answer => Blocks.Sum(block => block.Area);

    public override string Working => string.Join('+', Blocks.Select(block => block.AreaSum));

    /// <summary>Neighbouring rectangles differ in colour, as their sum counts them. The question doesn't tell how to cut.</summary>
    public override FloorPlan Countable => this with { ShowsBlocks = true };

    public override IEnumerable<LaidTile> Tiles => Blocks.SelectMany((block, i) =>
        Laid(ShowsBlocks && i % 2 == 1 ? Tile.Second : Tile.First, block, Blocks.Take(i).Sum(before => before.Width)));

    private bool ShowsBlocks { get; init; }

    public static SquarePlan Read(ResponseQuestion_Construction record)
    {
        var figure = Number(record.question_object_1);
        if (figure > 0)
            return figure <= SquareFigures.All.Count ? Checked(SquareFigures.All[figure - 1], record) : throw NoAnswer(record);
        return (record.question_object_2 ?? "").Split(',').Select(Number).ToArray() is [> 0 and var rows, > 0 and var columns]
            ? Checked(new SquarePlan([new(columns, rows)]), record)
            : throw NoAnswer(record);
    }

    public ResponseQuestion_Construction ToRecord() => new()
    {
        difficulty = "1", question = "What is the Area?", answer = $"{Answer}",
        question_object_1 = $"{Figure}", question_object_2 = Figure > 0 ? "0" : $"{Blocks[0].Length},{Blocks[0].Width}",
    };
}
