using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.HouseBuilder;

public enum Asked { Perimeter, Area, Side }

/// <summary>A rectangle with its sides in metres, or two of them: the second lies below the first, flush with its left edge.</summary>
/// <param name="Missing">The side of the first that isn't written. Its area is written instead.</param>
public sealed record SitePlan(Asked Asked, Block First, Block? Second = null, Side Missing = Side.None) : Plan
    , IQuestion<ResponseQuestion_Construction>
{
    public override int Answer => Asked switch
    {
        Asked.Perimeter => Edges.Sum(),
        Asked.Area => First.Area + (Second?.Area ?? 0),
        _ => MissingSide,
    };

    public override string Working => Asked switch
    {
        Asked.Perimeter => string.Join('+', Edges),
        Asked.Area => (Missing == Side.None ? First.AreaSum : $"{First.Area}") + (Second is { } second ? $"+{second.AreaSum}" : ""),
        // The spaces tell a division from a fraction.
        _ => $"{First.Area} / {First.Area / MissingSide}",
    };

    public override string Unit => Asked == Asked.Area ? " m²" : " m";

    private int MissingSide => Missing == Side.Width ? First.Width : First.Length;

    /// <summary>The lengths of all sides, clockwise from the upper one.</summary>
    private IEnumerable<int> Edges
    {
        get
        {
            var below = Second ?? First with { Length = 0 };
            var (step, left) = (Math.Abs(First.Width - below.Width), First.Length + below.Length);
            return new[] { First.Width, First.Length, step, below.Length, below.Width, left }.Where(edge => edge > 0);
        }
    }

    public static SitePlan Read(ResponseQuestion_Construction record)
    {
        var (first, missing) = FirstOf(record);
        var question = record.question ?? "";
        var asked = question.Contains("perimeter", StringComparison.OrdinalIgnoreCase) ? Asked.Perimeter
            : question.Contains("area", StringComparison.OrdinalIgnoreCase) ? Asked.Area
            : missing != Side.None ? Asked.Side
            : throw NoAnswer(record);
        return Checked(new SitePlan(asked, first, SecondOf(record), missing), record);
    }

    /// <summary>A side that is asked for shows "?"; one that is only left out shows nothing.</summary>
    public ResponseQuestion_Construction ToRecord()
    {
        var unknown = Asked == Asked.Side ? "?" : "0";
        return new()
        {
            difficulty = "1", answer = $"{Answer}",
            question = Asked switch
            {
                Asked.Perimeter => "What is the Perimeter?",
                Asked.Area => "What is the Area?",
                _ => "What is the Unknown Side?",
            },
            question_width_a = Missing == Side.Width ? unknown : $"{First.Width}",
            question_length_a = Missing == Side.Length ? unknown : $"{First.Length}",
            question_area_a = Missing == Side.None ? "0" : $"{First.Area}",
            question_width_b = $"{Second?.Width ?? 0}", question_length_b = $"{Second?.Length ?? 0}", question_area_b = "0",
        };
    }
}
