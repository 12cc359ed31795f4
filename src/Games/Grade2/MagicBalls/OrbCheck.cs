using Tolvik.Engine;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>After a mistake: the numbers of a sentence, and below them its colours. So a child sees which of the two didn't fit.</summary>
public sealed class OrbCheck : Behaviour
{
    private const float UntilColors = 0.9f;

    public Line numbers, colors;
    public Label[] values;
    public Sprite[] dots;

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
        numbers.Show(tried, tried.NumbersFit);
        After(UntilColors, () => colors.Show(tried, tried.ColorsFit));
    }
}
