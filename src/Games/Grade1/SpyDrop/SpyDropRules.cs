namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>How far an agent must drop to reach the objective.</summary>
/// <param name="Prompt">What the child is asked; also a translation key.</param>
/// <param name="Cases">The distance, measured in case lengths.</param>
public sealed record DropQuestion(string Prompt, int Cases);

public enum DropResult { TooShort, Exact, TooLong }

/// <summary>What the case does for a child who measures with it. The less it helps, the harder the level.</summary>
/// <param name="MarksNextSlot">Below the snapped case, a mark shows where its next length begins.</param>
/// <param name="ReturnsAfter">Seconds until a case that was let go slides back; null when it stays where it is.</param>
public readonly record struct CaseHelp(bool MarksNextSlot, float? ReturnsAfter);

/// <summary>
/// The agent hangs above an objective. The child lays a case along the measuring line, counts its lengths, and sets
/// the rope to as many.
/// </summary>
public static class SpyDropRules
{
    public const string Prompt = "How far do I need to drop?";
    public const string HowToPlay = "Drag the bag below the panda. How many bags fit above the blue paper?";
    public const int LongestRope = 10;

    public static DropQuestion Tutorial { get; } = new(Prompt, 3);

    /// <summary>Null for a question that no rope length answers.</summary>
    public static DropQuestion? Read(ResponseQuestion_P215 record) =>
        int.TryParse(record.answer, out var cases) && cases is >= 1 and <= LongestRope
            ? new(record.question ?? Prompt, cases)
            : null;

    public static DropResult Drop(DropQuestion question, int rope) =>
        rope < question.Cases ? DropResult.TooShort : rope > question.Cases ? DropResult.TooLong : DropResult.Exact;

    /// <summary>The rope after a tap on an arrow. Length 0 can be set, but not submitted.</summary>
    /// <param name="wraps">Past an end the length starts again at the other; else it stays.</param>
    public static int ChangeRope(int rope, int change, bool wraps) => wraps
        ? (rope + change + LongestRope + 1) % (LongestRope + 1)
        : Math.Clamp(rope + change, 0, LongestRope);

    public static CaseHelp HelpAt(int level) => level switch
    {
        1 => new(MarksNextSlot: true, ReturnsAfter: null),
        2 => new(MarksNextSlot: true, ReturnsAfter: 0),
        3 => new(MarksNextSlot: false, ReturnsAfter: null),
        4 => new(MarksNextSlot: false, ReturnsAfter: 2),
        _ => new(MarksNextSlot: false, ReturnsAfter: 0),
    };
}

/// <summary>The measuring line of one question. Heights grow upwards; the slots go down from slot 0 at the top.</summary>
/// <param name="Top">Height of slot 0, before it is lifted.</param>
/// <param name="CaseLength">Distance from one slot to the next.</param>
/// <param name="Lift">How much higher the slots are drawn than the lengths they stand for.</param>
/// <param name="Cases">Case lengths from the top to the objective.</param>
public readonly record struct MeasuringLine(float Top, float CaseLength, float Lift, int Cases)
{
    public float ObjectiveY => RopeEndY(Cases);

    /// <summary>How deep a rope of this many case lengths reaches.</summary>
    public float RopeEndY(int rope) => Top - CaseLength * rope;

    public float SlotY(int slot) => RopeEndY(slot) + Lift;

    /// <summary>True for a case between the top of the line and the objective, which then snaps to the line.</summary>
    public bool Covers(float caseY) => caseY > SlotY(Cases) && caseY < SlotY(0);

    /// <summary>The slot that a case on the line snaps to.</summary>
    public int SlotFor(float caseY)
    {
        var slot = 0;
        while (slot < Cases - 1 && SlotY(slot) >= caseY + CaseLength)
            slot++;
        return slot;
    }

    /// <summary>The slot that is marked below the snapped case. Null below the last one: nothing is left to measure.</summary>
    public int? MarkFor(float caseY) => SlotFor(caseY) + 1 is var next && next < Cases ? next : null;
}
