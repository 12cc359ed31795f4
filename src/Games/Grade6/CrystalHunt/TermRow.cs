using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>An expression taken apart: each term stands in a frame that has its number.</summary>
public sealed class TermRow : Behaviour
{
    /// <summary>The width that it may fill.</summary>
    public int room;

    public FramedTerm[] terms = [];

    /// <param name="apart">Seconds from one frame to the next. With 0 all are there at once.</param>
    public void Show(string expression, float apart = 0)
    {
        var (written, end) = (PartQuestion.SplitTerms(expression), 0f);
        Object.Show();
        foreach (var (i, term) in terms.Index())
        {
            term.Object.Active = i < written.Count;
            if (!term.Object.Active)
                continue;
            var width = term.Write(written[i], i);
            term.Object.X = end + width / 2;
            end += width;
            if (apart > 0)
                term.Frame((i + 1) * apart);
        }
        foreach (var term in terms)
            term.Object.X -= end / 2;
        Object.LocalScale = new(Math.Min(1, room / end));
    }
}

public sealed class FramedTerm : Behaviour
{
    public Label sign, text;

    /// <summary>The term's number is a part of it.</summary>
    public Sprite frame;
    public Tint tint;

    /// <returns>How wide it is with the sign before it.</returns>
    public float Write(string term, int number)
    {
        const int insideFrame = 30, besideSign = 12;
        var (before, rest) = PartQuestion.SplitSign(term, number);
        (sign.Text, text.Text) = (before.Trim(), Sums.Write(rest));
        var (framed, signed) = (text.Width + 2 * insideFrame, before == "" ? 0 : sign.Width + 2 * besideSign);
        frame.Become(Look.Frame(framed, frame.Height, tint));
        text.Object.X = frame.Object.X = signed / 2f;
        sign.Object.X = -framed / 2f;
        return framed + signed;
    }

    public void Frame(float after)
    {
        frame.Object.Hide();
        After(after, () =>
        {
            frame.Object.Show();
            frame.Object.Pop();
            Feel.Hear("tick");
        });
    }
}
