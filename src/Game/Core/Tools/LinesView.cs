using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>Shows the last of many lines, the newest at the foot, or those that one has scrolled back to.</summary>
public abstract class LinesView : Behaviour, IFollowsPointer, IScrolled
{
    public static readonly TextStyle Letters = new() { Size = 28, Weight = 500, Color = Color.White, Markup = false, Align = TextAlign.Left };

    private const float LineHeight = 38;

    public Label[] labels;
    public int lettersInLine;

    private int shown = -1;
    private float back;

    /// <summary>Changes with every line.</summary>
    protected abstract int Written { get; }

    public abstract IReadOnlyList<LogEntry> Lines { get; }

    public void OnFollow(Vector2 from, Vector2 to) => ScrollBack((to.Y - from.Y) / -LineHeight);

    public void OnScroll(float notches) => ScrollBack(notches * 3);

    protected override void LateUpdate()
    {
        if (shown == Written)
            return;
        shown = Written;
        Show();
    }

    private void ScrollBack(float lines)
    {
        back = Math.Clamp(back + lines, 0, Math.Max(0, Lines.Count - labels.Length));
        Show();
    }

    private void Show()
    {
        var lines = Lines;
        var first = Math.Max(0, lines.Count - labels.Length - (int)back);
        for (var i = 0; i < labels.Length; i++)
        {
            var entry = first + i < lines.Count ? lines[first + i] : default;
            labels[i].Text = entry.Text is { } text ? Short(text) : "";
            labels[i].Color = entry.Level switch { LogLevel.Error => 0xFF7B7B, LogLevel.Warning => 0xFFC46B, _ => 0xE6F2FF };
        }
    }

    private string Short(string text)
    {
        var line = text.AsSpan().TrimStart();
        if (line.IndexOfAny('\r', '\n') is > 0 and var end)
            line = line[..end];
        return line.Length > lettersInLine ? $"{line[..(lettersInLine - 1)]}…" : line.ToString();
    }
}

/// <summary>What the game has logged.</summary>
public sealed class LogView : LinesView
{
    protected override int Written => GameLog.Written;

    public override IReadOnlyList<LogEntry> Lines => GameLog.Entries;
}

/// <summary>A tool's own lines.</summary>
public sealed class Report : LinesView
{
    private readonly List<LogEntry> lines = [];
    private int written;

    protected override int Written => written;

    public override IReadOnlyList<LogEntry> Lines => lines;

    public void Add(string text, LogLevel level = LogLevel.Debug)
    {
        lines.Add(new(level, text));
        written++;
    }

    /// <summary>Writes the last line anew.</summary>
    public void Change(string text)
    {
        lines[^1] = lines[^1] with { Text = text };
        written++;
    }

    public void Clear()
    {
        lines.Clear();
        written++;
    }
}
