namespace Tolvik.Games.Kindergarten.SortTheToys;

/// <summary>The wagon that the bear asks for.</summary>
public enum Wish { Blue, Red, Circle, Square, More, Least }

/// <summary>A question of the newer build: sort the toys, choose the wagon that is wished for, and count what is in it.</summary>
public sealed record ChoiceQuestion(Load Load, Wish Wish, int Answer)
{
    private static readonly (string Word, Wish Wish)[] Words =
    [
        ("blue", Wish.Blue), ("red", Wish.Red), ("circle", Wish.Circle), ("square", Wish.Square),
        ("more", Wish.More), ("least", Wish.Least), ("less", Wish.Least),
    ];

    /// <summary>Throws over a question that no wagon answers.</summary>
    public static ChoiceQuestion Read(ResponseQuestion_RivudadiThemePark record)
    {
        if (WishIn(record.question) is { } wish && int.TryParse(record.answer, out var answer))
        {
            var load = Load.Read(
                byColour: wish is Wish.Blue or Wish.Red,
                (ToyKind.BlueSquare, record.question_param_1), (ToyKind.RedSquare, record.question_param_2),
                (ToyKind.BlueCircle, record.question_param_3), (ToyKind.RedCircle, record.question_param_4));
            var question = new ChoiceQuestion(load, wish, answer);
            if (new[] { load.Left, load.Right }.Any(wagon => question.IsRight(wagon) && load.Count(wagon) == answer))
                return question;
        }
        throw new FormatException($"No wagon answers question {record.id}");
    }

    /// <summary>The first of the telling words that a text holds; colours come before shapes.</summary>
    public static Wish? WishIn(string? text) =>
        Words.Where(word => text?.Contains(word.Word) == true).Select(word => (Wish?)word.Wish).FirstOrDefault();

    public static string WhichOne(Wish wish) => $"Which one has {(wish == Wish.Least ? "the least" : Word(wish))} objects?";

    public static string HowMany(Wish? wish) =>
        wish is { } named and < Wish.More ? $"How many {Word(named)} objects are there?" : "How many objects are there?";

    public static Category? Named(Wish wish) => wish switch
    {
        Wish.Blue => Category.Blue,
        Wish.Red => Category.Red,
        Wish.Circle => Category.Circles,
        Wish.Square => Category.Squares,
        _ => null,
    };

    /// <summary>A wagon that is named is right whatever the other holds; of more and least the count tells.</summary>
    public bool IsRight(Category wagon) => Named(Wish) is { } named ? wagon == named : Load.Count(wagon) == Answer;

    public ResponseQuestion_RivudadiThemePark ToRecord()
    {
        string Count(ToyKind kind) => $"{Load.Toys.Count(toy => toy == kind)}";
        return new()
        {
            id = "0", difficulty = "1", question = WhichOne(Wish), question_2 = HowMany(Wish), answer = $"{Answer}",
            question_param_1 = Count(ToyKind.BlueSquare), question_param_2 = Count(ToyKind.RedSquare),
            question_param_3 = Count(ToyKind.BlueCircle), question_param_4 = Count(ToyKind.RedCircle),
        };
    }

    private static string Word(Wish wish) => $"{wish}".ToLowerInvariant();
}
