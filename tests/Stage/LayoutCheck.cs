using System.Numerics;
using System.Reflection;
using System.Text.RegularExpressions;
using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>Names what a child couldn't read or couldn't touch on the screen as it is now: a line each, the object first.</summary>
public static partial class LayoutCheck
{
    private const float SmallestLetters = 40;

    /// <summary>What large letters need.</summary>
    private const float LeastContrast = 3;

    /// <summary>Units by which letters may touch the stage's edge or each other.</summary>
    private const float Slack = 6;

    /// <summary>What moves farther than this between two looks is on its way, and will lie elsewhere.</summary>
    private const float Resting = 30;

    private const float BetweenLooks = 0.4f;

    /// <summary>A target counts as covered if so many of nine places on it are.</summary>
    private const int MostlyCovered = 6;

    private sealed record Finding(SceneObject Thing, string Kind, string Text)
    {
        public Vector2 Place { get; } = Thing.MiddleOnStage;

        public bool IsStill(Finding before) => Thing == before.Thing && Kind == before.Kind && Vector2.Distance(Place, before.Place) < Resting;
    }

    /// <summary>
    /// Things pop in, pulse and pass each other, so where something is found the game runs on for a second or so, and only
    /// what stays is named. The scene's <see cref="MeantAttribute"/> excuses a finding.
    /// </summary>
    /// <param name="withTargets">False where controls may be covered on purpose, as in a tutorial.</param>
    public static IReadOnlyList<string> LayoutFaults(this PlayStage stage, bool withTargets = true)
    {
        var found = Look(stage.Game, withTargets);
        found.RemoveAll(finding => stage.Excuses(finding.Text));
        for (var look = 0; look < 3 && found.Count > 0; look++)
        {
            var later = Look(stage.Seconds(BetweenLooks).Game, withTargets);
            found.RemoveAll(finding => !later.Exists(each => each.IsStill(finding)));
        }
        return [.. found.Select(finding => finding.Text)];
    }

    /// <summary>The open scene says of this finding in play that it is meant to be so.</summary>
    public static bool Excuses(this PlayStage stage, string finding) => Catalog.Scenes[stage.SceneName].Type.GetCustomAttributes<MeantAttribute>()
        .Any(meant => meant.InPlay && finding.Contains(meant.Finding, StringComparison.Ordinal));

    /// <summary>An object's path without the root that all share.</summary>
    public static string PathOf(SceneObject thing) =>
        thing.ToString() is var path && path.StartsWith("UI Root/", StringComparison.Ordinal) ? path["UI Root/".Length..] : path;

    private static List<Finding> Look(RunningGame game, bool withTargets)
    {
        var sight = new Sight(game);
        var labels = sight.Labels.ToList();
        var covered = withTargets ? Covered(sight, game) : [];
        return [.. labels.SelectMany(label => Unreadable(sight, label)), .. Overlapping(sight, labels), .. covered];
    }

    private static IEnumerable<Finding> Unreadable(Sight sight, Label label)
    {
        if (label.Overflows)
            yield return About(label, "is cut", $": it doesn't fit {label.Width} × {label.Height}");
        // A label that a panel cuts is scrolled or turned, so it may stick out.
        if (SticksOut(sight.Letters(label), sight.Stage) && label.Object.ClipInWorld == Area.Everything)
            yield return About(label, "is partly off the stage");
        if (label.ShownFontSize * sight.ScaleOf(label.Object) is var size and < SmallestLetters - 0.5f)
            yield return About(label, "is too small", $": {size:0} units where {SmallestLetters} are needed");
        foreach (var unknown in label.Layout.Letters.Where(letter => letter.Letter is { Glyph: 0 }).Take(1))
            yield return About(label, "has a sign that no font has", $": U+{char.ConvertToUtf32(label.Layout.Text, unknown.Start):X4}");
        if (sight.Hiding(label, Middle(sight.Seen(label))) is null && sight.ContrastOf(label) is var contrast and < LeastContrast)
            yield return About(label, "hardly stands out", $": {contrast:0.0} : 1 where {LeastContrast} : 1 is needed");
        if (ButtonOverAnEnd(sight, label) is { } button)
            yield return About(label, "is partly covered", $" by {PathOf(button.Object)}");
        if (label.Style.Markup && Thousands().Match(label.Text) is { Success: true } number)
            yield return About(label, "lacks a comma", $" in {number}");
        if (Key().IsMatch(label.Text))
            yield return About(label, "shows a key in place of its text");
    }

    /// <summary>A button over its first or last letter, while its middle can be seen.</summary>
    private static Button? ButtonOverAnEnd(Sight sight, Label label)
    {
        var (letters, half) = (sight.Seen(label), label.ShownFontSize * sight.ScaleOf(label.Object) / 4);
        var (middle, end) = (Middle(letters), new Vector2(letters.Width / 2 - half, 0));
        var cover = sight.Hiding(label, middle) is null ? sight.Hiding(label, middle - end) ?? sight.Hiding(label, middle + end) : null;
        return cover?.Object.FindInParents<Button>();
    }

    private static bool SticksOut(Area part, Area room) =>
        part.Left < room.Left - Slack || part.Right > room.Right + Slack || part.Bottom < room.Bottom - Slack || part.Top > room.Top + Slack;

    /// <summary>A card between the two hides the lower one, and the same text twice in one place is a shadow or a pile.</summary>
    private static IEnumerable<Finding> Overlapping(Sight sight, List<Label> labels)
    {
        var areas = labels.ConvertAll(sight.Seen);
        for (var front = 1; front < labels.Count; front++)
            for (var back = 0; back < front; back++)
            {
                var both = areas[front].Cut(areas[back]);
                var isTwin = labels[front].Text == labels[back].Text && Vector2.Distance(Middle(areas[front]), Middle(areas[back])) < 2 * Slack;
                if (both is { Width: > Slack, Height: > Slack } && !isTwin && sight.Hiding(labels[back], Middle(both)) is null)
                    yield return About(labels[front], $"lies over {PathOf(labels[back].Object)}", $" {Quoted(labels[back])}");
            }
    }

    /// <summary>Something else takes the touches of a control or a piece, or hides it while it can still be touched.</summary>
    private static IEnumerable<Finding> Covered(Sight sight, RunningGame game)
    {
        foreach (var target in game.Tree.Colliders.ToArray().Where(area => area.Enabled && IsTarget(area.Object)))
        {
            var thing = target.Object;
            var middle = thing.MiddleOnStage;
            if (sight.FaceOf(thing) is not { } face || !sight.WindowOf(face).Contains(middle.X, middle.Y) || sight.ScaleOf(thing) == 0)
                continue;
            var covers = (from point in Places(target, sight.PlaceOf(thing))
                          let touched = game.Tree.TouchedAt(point)?.Object
                          let cover = touched is null || touched.IsPartOf(thing) ? sight.Hiding(face, point)?.Object : touched
                          where cover is not null
                          select cover).ToList();
            // A pile of pieces, or a button that takes another's place for a while.
            covers.RemoveAll(cover => IsTarget(cover) && Vector2.Distance(cover.MiddleOnStage, middle) < Resting);
            if (covers.Count >= MostlyCovered)
                yield return new(thing, "is covered", $"{PathOf(thing)}: is covered by {PathOf(covers[covers.Count / 2])}");
        }
    }

    private static bool IsTarget(SceneObject thing) =>
        thing.Components.Any(part => part is IControl or IClicked or IDragged or IPressed && part.Enabled);

    /// <summary>Three by three, around the middle.</summary>
    private static IEnumerable<Vector2> Places(Collider target, Matrix3x2 place)
    {
        var size = target switch
        {
            BoxCollider box => box.Size,
            CircleCollider circle => new(circle.Radius * 2),
            _ => ((CapsuleCollider)target).Size,
        };
        return Enumerable.Range(0, 9).Select(i => Vector2.Transform(target.Center + size * new Vector2(i % 3 - 1, i / 3 - 1) * 0.3f, place));
    }

    private static Finding About(Label label, string kind, string detail = "") =>
        new(label.Object, kind, $"{PathOf(label.Object)}: {kind}{detail} ({Quoted(label)})");

    private static string Quoted(Label label) => $"\"{label.Text.ReplaceLineEndings(" ")}\"";

    private static Vector2 Middle(Area area) => new((area.Left + area.Right) / 2, (area.Bottom + area.Top) / 2);

    /// <summary>Such as 326_SUM, and a {0} that nobody filled.</summary>
    [GeneratedRegex(@"\w_[A-Za-z]{2}|[A-Za-z]{2}_\w|\{\d\}")]
    private static partial Regex Key();

    /// <summary>Four digits and more, but no colour, no time and no decimals.</summary>
    [GeneratedRegex(@"(?<![\w.,:\[])\d{4,}(?!:)")]
    private static partial Regex Thousands();
}
