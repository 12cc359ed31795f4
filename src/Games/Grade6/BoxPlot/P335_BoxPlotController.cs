using Tolvik.Engine;

namespace Tolvik.Games.Grade6.BoxPlot;

/// <summary>The five pips on the line from 0 to 20, with the box and the whiskers between them.</summary>
public sealed class P335_BoxPlotController : Behaviour
{
    public const int Spacing = 42, LeftMost = -Spacing * FiveNumbers.LastCell / 2;

    /// <summary>From the minimum to the maximum.</summary>
    public P335_BoxPlotPip[] pips = [];
    public BoxWithWhiskers drawing;

    private IReadOnlyList<int> start = [], right = [];

    /// <summary>The child has moved each pip that didn't start in its right place.</summary>
    public bool IsAnswered => !pips.Any(Awaits);

    private IEnumerable<int> Cells => pips.Select(pip => pip.Index);

    public static float XOf(int cell) => LeftMost + cell * Spacing;

    public static int CellAt(float x) => (int)MathF.Round((x - LeftMost) / Spacing);

    /// <summary>It still stands where it started, and that is wrong.</summary>
    public bool Awaits(P335_BoxPlotPip pip) => pip.Index == start[(int)pip.type] && pip.Index != right[(int)pip.type];

    public void ArrangePips(FiveNumbers five)
    {
        Object.Show();
        foreach (var pip in pips)
            pip.Ask(five.Asked.Contains(pip.type));
        (start, right) = (five.Deal(GameRandom.Dice), five.Cells);
        ResetToInitial();
    }

    public void ResetToInitial()
    {
        foreach (var (pip, cell) in pips.Zip(start))
            pip.PutAt(cell);
    }

    /// <summary>The cell nearest to the wanted one: a pip may share its neighbour's cell, but never passes it.</summary>
    public int Reach(Pip type, int wanted)
    {
        var place = (int)type;
        var lowest = type == Pip.Min ? 0 : pips[place - 1].Index;
        var highest = type == Pip.Max ? FiveNumbers.LastCell : pips[place + 1].Index;
        return Math.Clamp(wanted, lowest, highest);
    }

    public string GetPipValues() => string.Join(",", Cells);

    public void ShakeWrongPips(FiveNumbers five)
    {
        foreach (var pip in pips.Where(pip => pip.Index != five.Cells[(int)pip.type]))
            pip.ShowMistake();
    }

    public void ShowValues()
    {
        foreach (var pip in pips.Where(pip => pip.IsAsked))
            pip.ShowValue();
    }

    public void Draw()
    {
        drawing.Draw([.. Cells]);
        MakeRoom(pips[(int)Pip.Min], pips[(int)Pip.Max]);
        MakeRoom(pips[(int)Pip.FirstQuartile], pips[(int)Pip.ThirdQuartile]);
    }

    /// <summary>A handle stands above its value. Where two of one height would meet, each goes aside and can still be taken.</summary>
    private static void MakeRoom(P335_BoxPlotPip left, P335_BoxPlotPip right)
    {
        var aside = Math.Max(0, left.grip.Size.X - (right.Index - left.Index) * Spacing) / 2;
        left.StandAside(-aside);
        right.StandAside(aside);
    }
}
