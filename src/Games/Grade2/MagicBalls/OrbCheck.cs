using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>
/// After a mistake: the numbers of a sentence, and below them its colours. So a child sees which of the two didn't fit. In place of
/// numbers that don't fit, what they really make is counted in dots, and below it what the sentence says.
/// </summary>
public sealed class OrbCheck : Behaviour
{
    private const float UntilColors = 0.9f, UntilCount = 0.4f, CountingTime = 3;

    public Line numbers, colors;
    public Label[] values;
    public Sprite[] dots;
    public DotRow made, said;

    /// <param name="Tick">Beside a line that fits.</param>
    public sealed record Line(SceneObject Row, Label[] Signs, SceneObject Tick)
    {
        public void Show(OrbSentence sentence, bool fits)
        {
            foreach (var (label, sign) in Signs.Zip(sentence.Signs))
                label.Text = sign switch { "-" => "−", "=" when !fits => "≠", _ => sign };
            Tick.Active = fits;
            Row.Show();
        }
    }

    public void Show(OrbSentence tried)
    {
        foreach (var (i, term) in tried.Terms.Index())
        {
            values[i].Text = $"{term.Value}";
            dots[i].Picture = OrbArt.Ball(term.Color ?? "");
        }
        Object.Show();
        colors.Row.Hide();
        made.Clear();
        said.Clear();
        if (tried.NumbersFit)
            numbers.Show(tried, fits: true);
        else
        {
            numbers.Row.Hide();
            After(UntilCount, () => Count(tried));
        }
        After(tried.NumbersFit ? UntilColors : UntilCount + CountingTime, () => colors.Show(tried, tried.ColorsFit));
    }

    private void Count(OrbSentence tried)
    {
        var (first, adds, second, result) = tried.Work;
        var count = adds ? first.Value + second.Value : first.Value - second.Value;
        var most = Math.Max(Math.Max(first.Value, count), result.Value);
        var all = made.Lay(most, count, adds ? [first, second] : [first]).Concat(said.Lay(most, result.Value, result));
        this.OneByOne(all, CountingTime, static next => next());
    }
}

/// <summary>Dots side by side, in fives, and behind them how many were counted.</summary>
public sealed record DotRow(Sprite[] Dots, Label Number)
{
    private const float Left = -460, Width = 830, Largest = 74, Gap = 0.35f;

    public void Clear()
    {
        Number.Text = "";
        foreach (var dot in Dots)
            dot.Object.Hide();
    }

    /// <summary>What counts the next dot, for each of them.</summary>
    /// <param name="most">As many have room.</param>
    /// <param name="count">Those after it are taken away: they are pale, and aren't counted.</param>
    public IEnumerable<Action> Lay(int most, int count, params OrbTerm[] terms)
    {
        var pitch = Math.Min(Largest, Width / (most + most / 5 * Gap));
        return terms
            .SelectMany(term => Enumerable.Repeat(OrbArt.Dot(term.Color ?? ""), Math.Max(0, term.Value)))
            .Zip(Dots, (picture, dot) => (picture, dot))
            .Select((next, i) => (Action)(() =>
            {
                var dot = next.dot.At(Left + (i + 0.5f + i / 5 * Gap) * pitch, 0);
                dot.Picture = next.picture;
                dot.Width = dot.Height = (int)(0.92f * pitch);
                dot.Alpha = i < count ? 1 : 0.25f;
                dot.Object.Show();
                dot.Object.Pop();
                if (count > 0)
                    Number.Text = $"{Math.Min(i + 1, count)}";
            }));
    }
}
