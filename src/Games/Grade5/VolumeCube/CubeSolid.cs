using System.Numerics;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VolumeCube;

/// <summary>What is to be counted: a box with its three edges, or a pile of so many cubes that is built anew each time.</summary>
public sealed record CubeSolid(int Volume, int Width = 0, int Height = 0, int Length = 0) : IQuestion<ResponseQuestion_P276>
{
    /// <summary>What the child can set.</summary>
    public const int LargestAnswer = 99;

    /// <summary>Piles lie in a room of four cubes each way.</summary>
    public const int Room = 4, LargestPile = Room * Room * Room;

    /// <summary>So many piles are built to find one without hidden cubes. The largest ones always have some.</summary>
    private const int Tries = 60;

    private static readonly Vector3[] Ways =
        [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY, -Vector3.UnitZ];

    public bool IsBox => Width > 0;

    public static CubeSolid Box(int width, int height, int length) => new(width * height * length, width, height, length);

    /// <summary>Throws over a question that can't be answered; the host then says a kind word and leads back.</summary>
    public static CubeSolid Read(ResponseQuestion_P276 record)
    {
        var edges = Array.ConvertAll(record.numbers, Number);
        var volume = Number(record.answer);
        var solid = edges.Contains(0) ? new(volume) : Box(edges[0], edges[1], edges[2]);
        return volume >= 1 && volume == solid.Volume && volume <= (solid.IsBox ? LargestAnswer : LargestPile)
            ? solid
            : throw new FormatException($"Question {record.id} has no solid with its answer");
    }

    public ResponseQuestion_P276 ToRecord() => new()
    {
        question = "What is the volume?", answer = $"{Volume}", difficulty = "1",
        numbers = [$"{Width}", $"{Height}", $"{Length}"],
    };

    /// <summary>Where its cubes lie. All of them hang together face to face.</summary>
    public IReadOnlyCollection<Vector3> Cells(Random dice)
    {
        if (IsBox)
            return [.. CubePile.Box(Width, Height, Length)];
        var (best, fewestHidden) = (new HashSet<Vector3>(), int.MaxValue);
        for (var tries = 0; tries < Tries && fewestHidden > 0; tries++)
        {
            var pile = Pile(dice);
            if (pile.Count(cell => IsHidden(cell, pile)) is var hidden && hidden < fewestHidden)
                (best, fewestHidden) = (pile, hidden);
        }
        return best;
    }

    /// <summary>The same box turned so that it has the fewest layers.</summary>
    public CubeSolid LaidFlat()
    {
        int[] edges = [Width, Height, Length];
        Array.Sort(edges);
        return Box(edges[2], edges[0], edges[1]);
    }

    /// <summary>How it can be counted: the cubes of a layer times the layers, or layer by layer from above.</summary>
    public string Working(IEnumerable<Vector3> cells) => IsBox
        ? $"{Width}x{Length}x{Height}"
        : string.Join('+', cells.GroupBy(cell => cell.Y).OrderByDescending(layer => layer.Key).Select(layer => layer.Count()));

    /// <summary>A walk from cell to cell leaves a cube wherever it comes first.</summary>
    private HashSet<Vector3> Pile(Random dice)
    {
        var here = Vector3.Zero;
        var pile = new HashSet<Vector3> { here };
        while (pile.Count < Volume)
        {
            var next = here + dice.Pick(Ways);
            if (next == Vector3.Clamp(next, Vector3.Zero, new(Room - 1)))
                pile.Add(here = next);
        }
        return pile;
    }

    /// <summary>Others lie before it on all six sides.</summary>
    private static bool IsHidden(Vector3 cell, HashSet<Vector3> pile) =>
        Ways.All(way => Enumerable.Range(1, Room - 1).Any(steps => pile.Contains(cell + way * steps)));

    /// <summary>0 where nothing is given.</summary>
    private static int Number(string? text) => WholeNumber.Read(text) is <= LargestAnswer and var number ? number : 0;
}
