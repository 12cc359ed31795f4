using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>The fossils side by side, all at one scale. Their squares are counted, and then added.</summary>
public sealed class SolvedDig : Behaviour
{
    private const float Width = 840, Top = 225, Bottom = -265, AreaRoom = 100, Gap = 40, CountingTime = 3;

    public const float LargestPitch = 170;

    public Sprite[] fossils;

    /// <summary>Lights up each square as it is counted.</summary>
    public Sprite[] lights;

    /// <summary>Each below its fossil. A single one has none, as the sum says it.</summary>
    public Label[] areas;
    public Label sum;
    public SceneObject tick;

    private readonly List<(int Fossil, int Count)> squares = [];
    private string solution = "";

    public void Show(Excavation excavation, DigSite site)
    {
        var blocks = excavation.Fossils.Select(fossil => fossil.Block).ToArray();
        var tallest = blocks.Max(block => block.Rows);
        var height = Top - Bottom - (blocks.Length > 1 ? AreaRoom : 0);
        var middle = Top - height / 2;
        var pitch = MathF.Min(LargestPitch, MathF.Min(
            (Width - Gap * (blocks.Length - 1)) / blocks.Sum(block => block.Columns), height / tallest));
        var left = -(blocks.Sum(block => block.Columns) * pitch + Gap * (blocks.Length - 1)) / 2;
        squares.Clear();
        foreach (var light in lights)
            light.Object.Hide();
        foreach (var (i, fossil) in fossils.Index())
        {
            fossil.Object.Active = i < blocks.Length;
            areas[i].Object.Active = blocks.Length > 1 && i < blocks.Length;
            if (i >= blocks.Length)
                continue;
            var (columns, rows) = blocks[i];
            var layout = new CellLayout(columns, rows, pitch) { RowsRunDown = true };
            var x = left + layout.Size.X / 2;
            left += layout.Size.X + Gap;
            fossil.At(x, middle).Turned(excavation.Fossils[i].IsUpright ? 90 : 0).Picture = site.fossilObjectArray[i].Picture;
            var size = excavation.Fossils[i].Size;
            (fossil.Width, fossil.Height) = ((int)(size.Columns * pitch), (int)(size.Rows * pitch));
            areas[i].At(x, middle - pitch * tallest / 2 - 55).Text = "";
            foreach (var (count, cell) in layout.Cells.Index())
            {
                var place = layout.PlaceOf(cell);
                lights[squares.Count].At(x + place.X, middle + place.Y).Scaled(pitch / LargestPitch);
                squares.Add((i, count + 1));
            }
        }
        solution = excavation.Sum;
        sum.Text = "";
        tick.Hide();
    }

    public IEnumerator<Wait> RunCount()
    {
        foreach (var (i, (fossil, count)) in squares.Index())
        {
            lights[i].Object.Show();
            (areas[fossil].Object.Active ? areas[fossil] : sum).Text = $"{count}";
            Feel.Hear(Resources.Sound("tick"));
            yield return CountingTime / Math.Max(squares.Count, 10);
        }
        sum.ShowSum(solution);
        tick.Show();
    }
}
