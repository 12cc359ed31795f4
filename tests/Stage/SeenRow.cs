using System.Numerics;
using System.Text;
using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>A sign, a number's digit or a whole fraction as it lies on the stage. A strut of the text, such as a space, has no label.</summary>
internal readonly record struct SeenSign(string Text, Vector2 Place, float Left, float Right, float Size, Label? Label);

/// <summary>What can be read from left to right on the stage, whichever labels it is written with.</summary>
public sealed class SeenRow
{
    /// <summary>Stands for a sign that is struck out or covered.</summary>
    public const char Covered = '¿';

    /// <summary>Stands where a gap, or the end of a sentence, parts two statements.</summary>
    public const char Parting = '|';

    /// <summary>A gap that is wider, in letters' sizes, parts two statements. Between a sign and its sides there may be more room.</summary>
    private const float WidestGap = 1.3f, WidestBesideSign = 4;

    /// <summary>Lines whose middles lie closer, in letters' sizes, are read as one.</summary>
    private const float SameHeight = 0.3f;

    private const string Relations = "=<>≤≥≠";

    private SeenRow(string text, string? coveredBy) => (Text, CoveredBy) = (text, coveredBy);

    /// <summary>Plain, as sums are written in rules and records: "1 3/4+2=3 3/4".</summary>
    public string Text { get; }

    /// <summary>The first thing that lies over one of its signs.</summary>
    public string? CoveredBy { get; }

    /// <summary>The rows with an equation or a comparison.</summary>
    public static IReadOnlyList<SeenRow> On(RunningGame game)
    {
        // Most frames have none, and looking through all that covers something costs more than a frame.
        if (!game.Tree.InDrawingOrder().Exists(widget => widget is Label { CanBeSeen: true } label && label.Text.AsSpan().IndexOfAny(Relations) >= 0))
            return [];
        var sight = new Sight(game);
        var rows = new List<List<List<SeenSign>>>();
        foreach (var line in sight.Labels.SelectMany(label => Lines(sight, label)).OrderBy(line => line[0].Left))
        {
            var row = rows.Find(row => row[^1] is var last && Math.Abs(last[0].Place.Y - line[0].Place.Y) < SameHeight * Math.Max(last[0].Size, line[0].Size)
                && line[0].Left > last[^1].Right - last[0].Size / 2);
            if (row is null)
                rows.Add([line]);
            else
                row.Add(line);
        }
        return [.. rows.Where(row => row.Exists(line => line.Exists(sign => IsRelation(sign.Text)))).Select(row => Read(sight, row))];
    }

    private static bool IsRelation(string sign) => sign.Length > 0 && Relations.Contains(sign);

    private static SeenRow Read(Sight sight, List<List<SeenSign>> lines)
    {
        var (text, coveredBy, end, last) = (new StringBuilder(), (string?)null, 0f, "");
        foreach (var line in lines)
        {
            if (text.Length > 0)
                text.Append(line[0].Left - end > (IsRelation(last) || IsRelation(line[0].Text) ? WidestBesideSign : WidestGap) * line[0].Size ? Parting : ' ');
            foreach (var sign in line)
            {
                var cover = sign.Label is { } label ? sight.Over(label, sign.Place) : null;
                coveredBy ??= cover is null ? null : LayoutCheck.PathOf(cover.Object);
                text.Append(cover is null ? sign.Text : $"{Covered}");
            }
            (end, last) = (line[^1].Right, line[^1].Text);
        }
        return new(text.ToString(), coveredBy);
    }

    private static IEnumerable<List<SeenSign>> Lines(Sight sight, Label label)
    {
        var (layout, box, place) = (label.Layout, label.LocalArea, sight.PlaceOf(label.Object));
        var (size, scale) = (layout.Style.Size, sight.ScaleOf(label.Object));
        var top = (box.Bottom + box.Top + layout.Height) / 2 - layout.LineHeight / 2;
        for (var i = 0; i < layout.Lines.Length; i++)
        {
            var (line, signs) = (layout.Lines[i], new List<SeenSign>());
            var left = label.Style.Align switch
            {
                TextAlign.Left => box.Left,
                TextAlign.Right => box.Right - line.Width,
                _ => (box.Left + box.Right - line.Width) / 2,
            };
            for (var at = line.First; at < line.End; at++)
            {
                var letter = layout.Letters[at];
                var isRaised = layout.InkOf(at).Raised;
                var width = letter.Fraction?.Width ?? letter.Letter.Width * size * (isRaised ? TextLayout.RaisedSize : 1);
                Vector2 from = Vector2.Transform(new(left + letter.X, top - i * layout.LineStep), place),
                    to = Vector2.Transform(new(left + letter.X + width, top - i * layout.LineStep), place);
                var text = letter.Fraction is { } fraction ? $" {string.Join('/', fraction.Terms.Select(term => term.Text.Text))}"
                    : (isRaised && (at == line.First || !layout.InkOf(at - 1).Raised) ? "^" : "") + Rune.GetRuneAt(layout.Text, letter.Start);
                signs.Add(new(text, (from + to) / 2, from.X, to.X, size * scale, string.IsNullOrWhiteSpace(text) ? null : label));
            }
            if (signs.Count > 0)
                yield return signs;
        }
    }
}
