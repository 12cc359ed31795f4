using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Upright bars over a scale. A line runs at each unit, or at each number where units would lie too close.</summary>
public sealed class BarChart : Behaviour
{
    /// <summary>Of the room that each bar has, how much it fills.</summary>
    public const float BarShare = 0.66f;

    private const int MostNumbers = 6, MostLines = 20;

    /// <summary>Between the foot of the bars and the highest line.</summary>
    public float width, height;

    /// <summary>Hidden; what is shown is copied from these.</summary>
    public Sprite bar, line;
    public Label number, caption;

    [Copied] private readonly List<Sprite> bars = [];
    [Copied] private readonly List<SceneObject> marks = [];
    private IReadOnlyList<int> values = [];

    /// <summary>From the left, to point at one or to colour it.</summary>
    public IReadOnlyList<Sprite> Bars => bars;

    /// <param name="captions">What stands below each bar, as it shall be read.</param>
    /// <param name="highest">The end of the scale; 0 for the highest bar's. Charts to be compared need the same.</param>
    public void Show(IReadOnlyList<int> values, IReadOnlyList<string>? captions = null, int highest = 0, float seconds = 0.5f)
    {
        foreach (var old in bars.Select(static bar => bar.Object).Concat(marks))
            old.Hidden().Destroy();
        bars.Clear();
        marks.Clear();
        this.values = values;
        highest = Math.Max(highest, Math.Max(values.Max(), 1));
        var every = ScaleMarks.Every(highest + 1, MostNumbers);
        var end = (highest + every - 1) / every * every;
        for (var unit = 0; unit <= end; unit += end <= MostLines ? 1 : every)
        {
            var isNumbered = unit % every == 0;
            var rule = Mark(line, 0, HeightOf(unit));
            (rule.Height, rule.Alpha) = (unit == 0 ? 8 : isNumbered ? 6 : 4, isNumbered ? 1 : 0.8f);
            if (isNumbered)
                Mark(number, -width / 2 - 44, HeightOf(unit)).ShowSum(unit);
        }
        var pitch = width / values.Count;
        foreach (var (i, value) in values.Index())
        {
            var x = (i + 0.5f) * pitch - width / 2;
            var shown = bar.Object.Copy().Get<Sprite>();
            (shown.Object.Name, shown.Object.LocalPosition) = ($"bar {i + 1}", new(x, HeightOf(0), 0));
            (shown.Width, shown.Height, shown.Color) = ((int)(pitch * BarShare), 0, Tint.Tiles[i % Tint.Tiles.Count].Lower);
            shown.Object.Show();
            shown.Object.HeightTo((int)(HeightOf(value) - HeightOf(0)), seconds, Ease.Out);
            bars.Add(shown);
            if (captions is null)
                continue;
            var below = Mark(caption, x, HeightOf(0) - 44);
            (below.Width, below.Text) = ((int)pitch - 10, captions[i]);
        }

        float HeightOf(int value) => (value / (float)end - 0.5f) * height;
    }

    /// <summary>Writes over each bar how much it is.</summary>
    /// <param name="only">Over bars of this value alone.</param>
    public void ShowValues(int? only = null)
    {
        const int above = 34;
        foreach (var (bar, value) in bars.Zip(values))
            if (only is null || value == only)
                Mark(number, bar.Object.X, bar.Object.Y + bar.Height + above).Deep(2).ShowSum(value);
    }

    private TMark Mark<TMark>(TMark template, float x, float y) where TMark : Widget, new()
    {
        var copy = template.Object.Copy();
        copy.LocalPosition = new(x, y, 0);
        copy.Show();
        marks.Add(copy);
        return copy.Get<TMark>();
    }
}
