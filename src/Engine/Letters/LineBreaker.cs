namespace Tolvik.Engine;

/// <summary>A letter of a line; x counts from the line's beginning. A fraction takes the place of one letter.</summary>
internal readonly record struct PlacedLetter(Letter Letter, float X, int Start, StackedFraction? Fraction = null);

/// <summary>Sets letters one after the other and begins a new line where the width ends.</summary>
/// <param name="byClause">Where a Chinese clause ends in the line's second half, the line ends there too.</param>
internal struct LineBreaker(float maxWidth, float letterSpacing, int maxLines, int capacity, bool byClause)
{
    private TextLine[] lines = new TextLine[1];
    private int lineCount;
    private int lineStart;
    private float pen, inkEnd;
    private int breakAt;
    private float breakWidth;
    private bool isClauseEnd;
    private int previous;

    public PlacedLetter[] Letters { get; } = new PlacedLetter[capacity];
    public int Count { get; private set; }

    /// <summary>A word was wider than a line.</summary>
    public bool BrokeWord { get; private set; }

    /// <summary>There was more text than lines; nothing more is taken.</summary>
    public bool IsFull { get; private set; }

    public readonly TextLine[] Lines => lineCount == lines.Length ? lines : lines[..lineCount];

    public void Add(int character, Letter letter, float width, int start, StackedFraction? fraction = null)
    {
        var isSpace = character is ' ' or '\t' or 0x3000;
        if (!isSpace)
        {
            if (Count > lineStart && BreaksBetween(previous, character) && !(byClause && isClauseEnd && !EndsClause(previous)))
                MayBreakHere();
            while (pen + width > maxWidth + 0.01f && Count > lineStart)
            {
                if (breakAt > lineStart)
                    EndLine(breakAt, breakWidth);
                else
                {
                    BrokeWord = true;
                    EndLine(Count, inkEnd);
                }
                if (IsFull)
                    return;
            }
        }
        Letters[Count++] = new(letter, pen, start, fraction);
        pen += width + letterSpacing;
        previous = character;
        if (!isSpace)
            inkEnd = pen - letterSpacing;
        else if (inkEnd > 0)
            MayBreakHere();
    }

    /// <summary>Ends the line where the text says so. Spaces typed at its end count, so that a caret behind them moves.</summary>
    public void EndLine()
    {
        if (!IsFull)
            EndLine(Count, Math.Max(inkEnd, Math.Min(pen - letterSpacing, maxWidth)));
    }

    private void MayBreakHere()
    {
        breakAt = Count;
        breakWidth = inkEnd;
        isClauseEnd = EndsClause(previous) && inkEnd > maxWidth / 2;
    }

    private void EndLine(int end, float width)
    {
        if (lineCount == maxLines)
        {
            Count = lineStart;
            IsFull = true;
            return;
        }
        if (lineCount == lines.Length)
            Array.Resize(ref lines, lineCount * 2);
        lines[lineCount++] = new(lineStart, end, Math.Max(0, width));

        var shift = end < Count ? Letters[end].X : pen;
        for (var i = end; i < Count; i++)
            Letters[i] = Letters[i] with { X = Letters[i].X - shift };
        pen -= shift;
        inkEnd = Math.Max(0, inkEnd - shift);
        lineStart = breakAt = end;
        isClauseEnd = false;
    }

    internal static bool EndsClause(int character) => IsAnyOf("，。！？：；”", character);

    /// <summary>Chinese and Japanese have no spaces: a line may end at any character that isn't held by its neighbour.</summary>
    private static bool BreaksBetween(int left, int right) =>
        (IsIdeograph(left) || IsIdeograph(right)) && !IsAnyOf("([{（［「『【《〈“‘", left) && !IsAnyOf(")]}）］」』】》〉”’、。，．：；！？…,.:;!?%％", right);

    internal static bool IsIdeograph(int c) => c is >= 0x2E80 and <= 0x9FFF or >= 0xF900 and <= 0xFAFF or >= 0xFF00 and <= 0xFFEF or >= 0x20000 and <= 0x3FFFF;

    private static bool IsAnyOf(string signs, int c) => c <= char.MaxValue && signs.Contains((char)c);
}
