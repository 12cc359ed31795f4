using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.DotLines")]
sealed class DotLinesPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Kitchen());
        Task("Join the dots");
        Card("pairs card", 0, 275, 960, 520);
        var pairs = DotLines("pairs", 0, 282, 960, 506, Joining.Pairs);
        for (var i = 0; i < 6; i++)
            Dot(pairs, (i % 3 - 1) * 340, 160 - i / 3 * 320).Text = $"{(char)('A' + i)}";
        pairs.mostLines = 4;
        pairs.Join(0, 5);

        var chain = Square("chain", -250, Joining.Chain, Tint.Pink);
        chain.Join(0, 1);
        chain.Join(1, 5);
        var path = Square("path", 250, Joining.Path, Tint.Teal);
        var count = Counter("count", "0", 0, -580, 200);
        foreach (var lines in new[] { pairs, chain, path })
            lines.Calls(() => count.Text = $"{lines.Lines.Count}");
        IconButton("clear", 0, -760, Icon.Replay, 170).Calls(() => Array.ForEach([pairs, chain, path], static lines => lines.Clear()));
    }

    /// <summary>Three by three dots, of which neighbours can be joined.</summary>
    private DotLines Square(string name, float x, Joining joining, Tint tint)
    {
        Card($"{name} card", x, -257, 460, 474);
        var lines = DotLines(name, x, -250, 460, 460, joining, dotSize: 76);
        for (var i = 0; i < 9; i++)
            Dot(lines, (i % 3 - 1) * 150, (1 - i / 3) * 150, tint: tint);
        lines.mayJoin = static (a, b) => Math.Abs(a % 3 - b % 3) <= 1 && Math.Abs(a / 3 - b / 3) <= 1;
        return lines;
    }
}
