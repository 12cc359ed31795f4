namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>
/// The ragged figures. Questions name them by their number, so new ones go to the end of the last size, and none is removed.
/// </summary>
public static class SquareFigures
{
    /// <summary>Each digit is the height of a column of squares.</summary>
    private const string
        SmallOnes = "1122 1113 241 1222 3311 323 135 522 352 4222 5114 22331 3441 5313 5125 355 5324 44411 4353 5532 3544 3355 52244 53333",
        MiddleOnes = "513333 552222 5554 55522 33338 222266 77331 5277 66622 64444 65552 7655 111777 855222 18844 6388 77444 6668 144666 "
            + "44478 118855 6778 8777 455555 556662 888411 166666 88816 266666 88448 555666 588444 88666 666448",
        LargeOnes = "755666 1169991 555778 92555444 8385555 77755117 4946666 6639666 99933334 55537775 97776333 78874444 77775554 889995 "
            + "47777773 6658889 7888299 6559999 9997766 66688884 88883398 7859999 98889933 66688897 88966688 85299999";

    public static IReadOnlyList<SquarePlan> All { get; } =
        [.. $"{SmallOnes} {MiddleOnes} {LargeOnes}".Split(' ').Select((heights, i) => new SquarePlan(Blocks(heights), i + 1))];

    /// <summary>Figures of 6 to 17 squares.</summary>
    public static IReadOnlyList<SquarePlan> Small { get; } = [.. All.Where(figure => figure.Answer < 18)];

    /// <summary>Figures of 18 to 34 squares.</summary>
    public static IReadOnlyList<SquarePlan> Middle { get; } = [.. All.Where(figure => figure.Answer is >= 18 and < 35)];

    /// <summary>Figures of 35 to 60 squares.</summary>
    public static IReadOnlyList<SquarePlan> Large { get; } = [.. All.Where(figure => figure.Answer >= 35)];

    private static List<Block> Blocks(string heights)
    {
        var blocks = new List<Block>();
        foreach (var height in heights.Select(digit => digit - '0'))
            if (blocks is [.., var last] && last.Length == height)
                blocks[^1] = last with { Width = last.Width + 1 };
            else
                blocks.Add(new(1, height));
        return blocks;
    }
}
