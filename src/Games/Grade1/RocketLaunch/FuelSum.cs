using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.RocketLaunch;

/// <summary>Two numbers as two tanks of fuel. Shifting fuel changes the numbers and never the result.</summary>
public sealed record FuelSum(int Left, bool Adds, int Right) : IQuestion<ResponseQuestion_P200>
{
    public const int Ten = 10, Most = 20, FirstLevelOfDifferences = 4;

    public int Result => Adds ? Left + Right : Left - Right;

    public bool HasTen => Left == Ten || Right == Ten;

    public string Sign => Adds ? "+" : "-";

    public string Sentence => $"{Left}{Sign}{Right}=?";

    /// <summary>A sum leaves something in both tanks; a difference may empty one.</summary>
    public bool FitsTanks => Math.Min(Left, Right) >= (Adds ? 1 : 0) && Math.Max(Left, Right) <= Most;

    /// <summary>The shortest shift that brings a tank to ten, or null where none does.</summary>
    public int? ShiftToTen => Enumerable.Range(-Most, 2 * Most + 1).OrderBy(Math.Abs).Cast<int?>()
        .FirstOrDefault(by => by != 0 && Shifted(by!.Value) is { HasTen: true, FitsTanks: true });

    public static FuelSum Tutorial(int level) => level >= FirstLevelOfDifferences ? new(11, Adds: false, 2) : new(11, Adds: true, 1);

    /// <summary>Null unless the record is a sentence that can be brought to a ten, with its result as an answer that can be set.</summary>
    public static FuelSum? Read(ResponseQuestion_P200 record)
    {
        var side = (record.question ?? "").Split('=')[0];
        var adds = side.Contains('+');
        if (side.Split(adds ? '+' : '-') is not [var first, var second] || Number(first) is not { } left || Number(second) is not { } right)
            return null;
        var sum = new FuelSum(left, adds, right);
        return sum.FitsTanks && (sum.HasTen || sum.ShiftToTen is not null) && Number(record.answer) == sum.Result ? sum : null;
    }

    /// <summary>The left tank gains so much: from the right one in a sum, together with it in a difference.</summary>
    public FuelSum Shifted(int by) => new(Left + by, Adds, Adds ? Right - by : Right + by);

    public ResponseQuestion_P200 ToRecord() => new() { question = Sentence, answer = $"{Result}" };

    private static int? Number(string? text) =>
        WholeNumber.Read(text?.Trim()) is <= Most and var number ? number : null;
}
