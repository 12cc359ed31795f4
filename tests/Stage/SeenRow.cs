using System.Numerics;
using System.Text;
using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>What can be read from left to right on the stage, whichever labels it is written with.</summary>
public sealed class SeenRow
{
    /// <summary>Stands for a sign that is struck out or covered, and for a gap in which a picture may stand for a sign.</summary>
    private const char Unreadable = '¿';

    /// <summary>Stands for a gap that parts two statements.</summary>
    private const char Parting = '|';

    /// <summary>In letters' sizes: what is closer belongs together, and what is farther away doesn't.</summary>
    private const float Near = 1.3f, Far = 4;

    /// <summary>Runs whose middles lie closer, in letters' sizes, stand in one row.</summary>
    private const float SameHeight = 0.3f;

    private const string Relations = "=<>≤≥≠", Signs = $"{Relations}+−-×÷";

    private SeenRow(string text, string? coveredBy) => (Text, CoveredBy) = (text, coveredBy);

    /// <summary>Plain, as sums are written in rules and records, but spaced: "1 3/4 + 2 = 3 3/4".</summary>
    public string Text { get; }

    /// <summary>The first thing that lies over one of its signs.</summary>
    public string? CoveredBy { get; }

    /// <summary>The rows with an equation or a comparison.</summary>
    public static IReadOnlyList<SeenRow> On(RunningGame game)
    {
        // Most frames have none, and looking through all that may cover it costs more than a frame.
        if (!game.Tree.InDrawingOrder().Exists(widget => widget is Label label && label.Text.AsSpan().IndexOfAny(Relations) >= 0 && label.CanBeSeen))
            return [];
        var sight = new Sight(game);
        var rows = new List<List<Run>>();
        foreach (var run in sight.Labels.SelectMany(label => Runs(sight, label)).OrderBy(run => run.Left))
            if (rows.Find(row => row[^1].IsBefore(run)) is { } row)
                row.Add(run);
            else
                rows.Add([run]);
        return [.. rows.Where(row => row.Exists(run => run.Signs.Exists(sign => Relations.Contains(sign.Text)))).Select(row => Read(sight, row))];
    }

    private static SeenRow Read(Sight sight, List<Run> row)
    {
        var (text, coveredBy) = (new StringBuilder(), (string?)null);
        foreach (var (i, run) in row.Index())
        {
            if (i > 0)
                text.Append(row[i - 1].GapTo(run));
            foreach (var sign in run.Signs)
            {
                var cover = sign.Text == " " ? null : sight.Over(run.Label, sign.Place);
                coveredBy ??= cover is null ? null : LayoutCheck.PathOf(cover.Object);
                text.Append(cover is null ? sign.Text : $"{Unreadable}");
            }
        }
        return new(text.ToString(), coveredBy);
    }

    /// <summary>The lines of a label. One that begins with a sign goes on with the last.</summary>
    private static List<Run> Runs(Sight sight, Label label)
    {
        var (layout, box, place, runs) = (label.Layout, label.LocalArea, sight.PlaceOf(label.Object), new List<Run>());
        var size = layout.Style.Size;
        var top = (box.Bottom + box.Top + layout.Height - layout.LineHeight) / 2;
        foreach (var (i, line) in layout.Lines.Index())
        {
            var signs = new List<(string Text, Vector2 Place)>();
            var left = label.Style.Align switch
            {
                TextAlign.Left => box.Left,
                TextAlign.Right => box.Right - line.Width,
                _ => (box.Left + box.Right - line.Width) / 2,
            };
            Vector2 At(float x) => Vector2.Transform(new(left + x, top - i * layout.LineStep), place);
            for (var at = line.First; at < line.End; at++)
            {
                var (letter, ink) = (layout.Letters[at], layout.InkOf(at));
                var width = letter.Fraction?.Width ?? letter.Letter.Width * size * (ink.Raised ? TextLayout.RaisedSize : 1);
                var text = ink.Stroke is not null ? $"{Unreadable}" : letter.Fraction is { } fraction ? Written(fraction)
                    : Rune.GetRuneAt(layout.Text, letter.Start) is var rune && Rune.IsWhiteSpace(rune) ? " "
                    : ink.Raised && (at == line.First || !layout.InkOf(at - 1).Raised) ? $"^{rune}" : $"{rune}";
                signs.Add((text, At(letter.X + width / 2)));
            }
            if (signs.Count == 0)
                continue;
            var run = new Run(label, signs, At(0).X, At(line.Width).X, At(0).Y, size * sight.ScaleOf(label.Object));
            if (runs.Count > 0 && Signs.Contains(signs[0].Text))
                runs[^1] = runs[^1].With(run);
            else
                runs.Add(run);
        }
        return runs;
    }

    private static string Written(StackedFraction fraction)
    {
        var terms = fraction.Terms.Select(term => term.Text.Text).ToArray();
        return terms.All(term => term.All(char.IsAsciiDigit)) ? $" {terms[0]}/{terms[1]}" : $"({terms[0]})÷({terms[1]})";
    }

    /// <summary>Signs of one label; a whole fraction is one of them.</summary>
    private sealed record Run(Label Label, List<(string Text, Vector2 Place)> Signs, float Left, float Right, float Middle, float Size)
    {
        public bool IsBefore(Run next) =>
            Math.Abs(Middle - next.Middle) < SameHeight * Math.Max(Size, next.Size) && next.Left > Right - Size / 2;

        public char GapTo(Run next) => ((next.Left - Right) / next.Size) switch
        {
            // Beside 9, −28 is another number, and nothing is taken away.
            _ when SeenRow.Signs.Contains(next.Signs[0].Text) && !next.IsSign(0, 1) => Parting,
            < Near => ' ',
            > Far => Parting,
            _ => IsSign(^1, ^2) || next.IsSign(0, 1) ? ' ' : Unreadable,
        };

        /// <summary>A "+" or "=" that goes on beyond the label, not the sign of −3.</summary>
        private bool IsSign(Index at, Index inner) =>
            SeenRow.Signs.Contains(Signs[at].Text) && (Signs.Count == 1 || Signs[inner].Text == " ");

        public Run With(Run below) => this with
        {
            Signs = [.. Signs, (" ", default), .. below.Signs],
            Left = Math.Min(Left, below.Left),
            Right = Math.Max(Right, below.Right),
            Middle = (Signs[0].Place.Y + below.Middle) / 2,
        };
    }
}
