using System.Text.RegularExpressions;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>
/// Measures how long the stage has to stay as it is after a right answer, until a child has read what the answer has written there.
/// It finds new lines by itself. Only a picture that proves the answer has to be named, with <see cref="Keep"/>.
/// </summary>
internal sealed partial class ReadingTime
{
    public const float Sum = 1.5f, Sentence = 2.5f;

    private const float BetweenLooks = 0.1f;

    private readonly Dictionary<Label, (string Text, float ReadAt)> lines = [];
    private float seenAt;

    /// <summary>A line that has gone by itself needs no more time.</summary>
    public bool IsOver => GameClock.Time >= seenAt && !lines.Any(static line =>
        line.Value.ReadAt > GameClock.Time && line.Key.Exists() && line.Key.CanBeSeen && line.Key.Text == line.Value.Text);

    /// <summary>From the submit to the verdict. What stands there already was read before.</summary>
    /// <param name="frame">Its words are no part of the answer.</param>
    public IEnumerator<Wait> RunLooking(SceneObject frame)
    {
        lines.Clear();
        seenAt = 0;
        for (var isNew = false; ; isNew = true)
        {
            foreach (var label in Finder.All<Label>().Where(label => label.CanBeSeen && !label.Object.IsPartOf(frame)))
                if (!lines.TryGetValue(label, out var line) || line.Text != label.Text)
                    lines[label] = (label.Text, isNew ? GameClock.Time + SecondsFor(label.Text) : 0);
            yield return BetweenLooks;
        }
    }

    public void Keep(float seconds) => seenAt = Math.Max(seenAt, GameClock.Time + seconds);

    /// <summary>A number, a fraction or a word alone is seen at once, and an open question proves nothing.</summary>
    internal static float SecondsFor(string text) =>
        text.Contains('?') ? 0 : Relations().IsMatch(text) ? Sum : Words().IsMatch(Markup().Replace(text, " ")) ? Sentence : 0;

    [GeneratedRegex("[=≠<>≤≥≈]")]
    private static partial Regex Relations();

    [GeneratedRegex(@"\[[^\]]*\]")]
    private static partial Regex Markup();

    // Chinese has no gaps between its words.
    [GeneratedRegex(@"\p{L}{2,}\P{L}+\p{L}{2,}|\p{IsCJKUnifiedIdeographs}{4,}")]
    private static partial Regex Words();
}
