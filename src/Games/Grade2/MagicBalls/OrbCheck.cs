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
    public Sprite[] balls;

    /// <summary>Holds the colours, which are smaller below dots.</summary>
    public SceneObject colorsPlace;

    /// <summary>Holds both rows of dots.</summary>
    public SceneObject count;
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
            balls[i].Picture = OrbArt.Blank(term.Color ?? "");
        }
        Object.Show();
        numbers.Row.Hide();
        colors.Row.Hide();
        count.Active = !tried.NumbersFit;
        (colorsPlace.Y, colorsPlace.LocalScale) = (tried.NumbersFit ? -90 : -156, new(tried.NumbersFit ? 1 : 0.68f));
        if (tried.NumbersFit)
        {
            numbers.Show(tried, fits: true);
            After(UntilColors, () => colors.Show(tried, tried.ColorsFit));
        }
        else
        {
            colors.Show(tried, tried.ColorsFit);
            Count(tried);
        }
    }

    private void Count(OrbSentence tried)
    {
        const float top = 205, height = 300, largest = 80, between = 0.3f;
        var (first, adds, second, result) = tried.Work;
        OrbTerm[] terms = adds ? [first, second] : [first];
        var (upper, lower) = (DotRow.LinesOf(terms), DotRow.LinesOf(result));
        var lines = upper + between + lower;
        var pitch = Math.Min(largest, height / lines);
        var y = top - (height - lines * pitch) / 2;
        made.Lay(y, pitch, terms);
        said.Lay(y - (upper + between) * pitch, pitch, result);
        var makes = adds ? first.Value + second.Value : first.Value - second.Value;
        var all = made.Count(makes).Concat(said.Count(result.Value)).Append(() =>
        {
            made.PointOut(result.Value, makes);
            said.PointOut(makes, result.Value);
        });
        After(UntilCount, () => this.OneByOne(all, CountingTime, static next => next()));
    }
}

/// <summary>Dots in lines of ten, and behind them how many were counted.</summary>
public sealed record DotRow(Sprite[] Dots, Label Number)
{
    private const int InLine = 10;

    public static int LinesOf(params OrbTerm[] terms) => (terms.Sum(term => Math.Max(0, term.Value)) + InLine - 1) / InLine;

    /// <summary>The two numbers that are added, all bright, and how many they are together.</summary>
    public void Show(OrbSentence? sentence)
    {
        const float pitch = 78;
        OrbTerm[] terms = sentence is null ? [] : [sentence.Parts.First, sentence.Parts.Second];
        Lay(LinesOf(terms) * pitch / 2, pitch, terms);
        foreach (var next in Count(terms.Sum(term => term.Value)))
            next();
    }

    /// <summary>All are pale, and become bright as they are counted. What is taken away stays pale.</summary>
    public void Lay(float top, float pitch, params OrbTerm[] terms)
    {
        const float left = -465, gapAfterFive = 0.35f, pale = 0.25f;
        Number.Text = "";
        Number.Object.Y = top - LinesOf(terms) * pitch / 2 + 4;
        foreach (var dot in Dots)
            dot.Object.Hide();
        var pictures = terms.SelectMany(term => Enumerable.Repeat(OrbArt.Dot(term.Color ?? ""), Math.Max(0, term.Value)));
        foreach (var (i, (picture, dot)) in pictures.Zip(Dots).Index())
        {
            var (line, place) = Math.DivRem(i, InLine);
            dot.At(left + (place + 0.5f + place / 5 * gapAfterFive) * pitch, top - (line + 0.5f) * pitch);
            dot.Picture = picture;
            dot.Width = dot.Height = (int)(0.92f * pitch);
            dot.Alpha = pale;
            dot.Object.Show();
        }
    }

    /// <summary>What counts the next dot, for each of them.</summary>
    public IEnumerable<Action> Count(int count) => Dots.Take(count).Select((dot, i) => (Action)(() =>
    {
        dot.Alpha = 1;
        dot.Object.Pop();
        Number.Text = $"{i + 1}";
    }));

    /// <summary>Those that this row has more than the other.</summary>
    public void PointOut(int other, int own)
    {
        foreach (var dot in Dots.Take(own).Skip(other))
        {
            dot.Picture = OrbArt.LoneDot;
            dot.Object.Pop();
        }
    }
}
