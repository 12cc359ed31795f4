using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GolemCut;

/// <summary>One question: a gem that is to be cut into equal parts.</summary>
/// <param name="Lines">All that may be drawn.</param>
/// <param name="Cuts">How many lines must be drawn.</param>
public sealed record CutTask(string Text, GolemGem Gem, IReadOnlyList<string> Lines, int Cuts) : IQuestion<ResponseQuestion_P269>
{
    public const int MostCuts = 4;

    public static IReadOnlyList<CutTask> BuiltIn { get; } =
    [
        new("Cut into 2 equal triangles", GolemGem.Find("triangle 4", 1)!, ["DH"], 1),
        new("Cut into 2 equal rectangles", GolemGem.Find("diamond 1", 1)!, ["AE", "CG"], 1),
        new("Cut into 2 equal triangles", GolemGem.Find("diamond 1", 1)!, ["BF", "DH"], 1),
        new("Cut into 2 equal rectangles", GolemGem.Find("rectangle 1", 1)!, ["BF", "DH"], 1),
        new("Cut into 2 equal triangles", GolemGem.Find("diamond 1", 1)!, ["BF", "DH"], 1),
    ];

    /// <summary>The text in the language chosen.</summary>
    public string Shown => Localiser.TranslateAroundNumbers(Text);

    public string Answer => string.Join(", ", Lines);

    /// <summary>Lines that make a right answer together.</summary>
    public IReadOnlyList<string> Solution => EqualParts.Sets(Lines).FirstOrDefault(IsSolvedBy) ?? [.. Lines.Take(Cuts)];

    /// <summary>Throws over a question that can't be answered; the host then says a kind word and leads back.</summary>
    public static CutTask Read(ResponseQuestion_P269 record, int level) =>
        GolemGem.Find(record.question_target, level) is { } gem
            && int.TryParse(record.answer_type, CultureInfo.InvariantCulture, out var cuts) && cuts is >= 1 and <= MostCuts
            ? new(record.question_rate ?? "", gem, (record.answer ?? "").Replace(" ", "").Split(','), cuts)
            : throw new FormatException($"Level {level} has no gem \"{record.question_target}\" for \"{record.answer_type}\" cuts");

    public ResponseQuestion_P269 ToRecord() => new()
    {
        difficulty = "1", question_rate = Text, question_target = Gem.Name, answer = Answer, answer_type = $"{Cuts}",
    };

    /// <summary>
    /// Every line must be an accepted one. Where there are more of them than needed, not all go together: a circle's quarters take two
    /// lines that cross squarely.
    /// </summary>
    public bool IsSolvedBy(IReadOnlyList<string> drawn) =>
        drawn.Count == Cuts && drawn.All(line => Lines.Any(accepted => GemPoints.Accepts(accepted, line)))
        && (Cuts == 1 || Lines.Count <= Cuts || Cutting.AreEqual(Gem.Gem.Cut(drawn)));
}
