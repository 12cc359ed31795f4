using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <param name="Move">So many apples go into the dish; below 0 they come out of it.</param>
/// <param name="SaysMore">It reads "Add 2 more".</param>
public sealed record RecipeStep(int Move, bool SaysMore = false)
{
    public bool Adds => Move > 0;

    public int Apples => Math.Abs(Move);

    public string Verb => Adds ? "Add" : "Remove";

    public override string ToString() => $"{Verb} {Apples}{(SaysMore ? " more" : "")}";
}

/// <summary>So many apples lie in the dish, and these steps follow one after the other.</summary>
public sealed record Recipe(int Start, params IReadOnlyList<RecipeStep> Steps) : IQuestion<ResponseQuestion_P286>
{
    public const int MostApples = 30;

    public int Total => Counts.Last();

    /// <summary>As in "2+3-1=?".</summary>
    public string Sum => $"{Start}{string.Concat(Steps.Select(step => $"{(step.Adds ? '+' : '-')}{step.Apples}"))}=?";

    /// <summary>The apples that the dish must have room for.</summary>
    public int Fullest => Counts.Max();

    private IEnumerable<int> Counts => Enumerable.Range(0, Steps.Count + 1).Select(done => Start + Steps.Take(done).Sum(step => step.Move));

    public static Recipe Of(int start, int add, int remove = 0) =>
        remove == 0 ? new(start, new RecipeStep(add)) : new(start, new(add), new(-remove));

    /// <summary>A step that neither adds nor removes is passed over.</summary>
    /// <exception cref="FormatException">The recipe can't be followed, or doesn't lead to its answer.</exception>
    public static Recipe Read(ResponseQuestion_P286 record)
    {
        var steps = (record.question_param_2 ?? "").Split(',').Select(ReadStep).OfType<RecipeStep>();
        var recipe = new Recipe(Number(record.question_param_1), [.. steps]);
        var canBeFollowed = recipe.Steps.Count > 0 && recipe.Steps.All(step => step.Move != 0)
            && recipe.Counts.All(count => count is >= 0 and <= MostApples);
        return canBeFollowed && recipe.Total == Number(record.answer)
            ? recipe
            : throw new FormatException($"No pie of {record.answer} comes of {record.question_param_1} and \"{record.question_param_2}\"");
    }

    public ResponseQuestion_P286 ToRecord() =>
        new() { question_param_1 = $"{Start}", question_param_2 = string.Join(',', Steps), answer = $"{Total}" };

    private static RecipeStep? ReadStep(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries) switch
    {
        ["Add", var apples] => new(Number(apples)),
        ["Add", var apples, "more"] => new(Number(apples), SaysMore: true),
        ["Remove", var apples] => new(-Number(apples)),
        _ => null,
    };

    private static int Number(string? text) => int.Parse(text?.Trim() ?? "", NumberStyles.None, CultureInfo.InvariantCulture);
}
