using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>
/// What a guest asks to be fed, and the foods that ride by. A food is named by what it holds: "13" or "3+4". From a certain
/// level on it is written, and before that its pieces are shown.
/// </summary>
public abstract record Appetite(bool IsWritten)
{
    public const string OddsAndEvens = "204";

    /// <summary>The request in the child's language.</summary>
    public abstract string Told();

    /// <summary>Terms and a sum, each spoken by itself.</summary>
    public abstract IReadOnlyList<string> Request { get; }

    /// <summary>Why a food was wrong.</summary>
    public abstract string Refusal { get; }

    public abstract bool Accepts(string food);

    /// <summary>All foods in the order in which they ride by. None comes twice.</summary>
    public abstract string[] Foods(Random random);

    /// <summary>What shows the right answer after a mistake.</summary>
    public abstract string Example(Random random);

    public abstract Helping Pieces(string food);

    public static Appetite Read(string planet, ResponseQuestion record, int level) =>
        planet == OddsAndEvens ? new ParityAppetite(level) : GroupAppetite.Read(record, level);
}

/// <summary>
/// Odd numbers at levels 1 and 3, even ones at the others. The popcorn lies in pairs, from level 3 scattered, and at last there
/// are sums.
/// </summary>
public sealed record ParityAppetite(int Level) : Appetite(IsWritten: Level == 5)
{
    public const int MostPieces = 20;

    private const int Doubles = 10, EvenOthers = 2;

    private readonly bool wantsOdd = Level is 1 or 3;

    public override string Told() => Localiser.Translate(Request[0]);

    public override IReadOnlyList<string> Request => [wantsOdd ? "Feed me odd numbers!" : "Feed me even numbers!"];

    public override string Refusal => wantsOdd ? "That is not an odd number!" : "That is not an even number!";

    public override bool Accepts(string food) => IsOdd(food) == wantsOdd;

    /// <summary>
    /// The numbers from 1 to 20. At level 5 ten doubles, such as 4+4, and ten other sums. Two of the others are even as well, so that
    /// nobody learns that only doubles are.
    /// </summary>
    public override string[] Foods(Random random)
    {
        if (!IsWritten)
            return random.Shuffled(Enumerable.Range(1, MostPieces).Select(number => $"{number}"));
        var foods = Enumerable.Range(1, Doubles).Select(number => $"{number}+{number}").ToList();
        while (foods.Count < MostPieces)
            foods.Add(random.Until(
                draw => $"{draw.Between(1, Doubles)}+{draw.Between(1, Doubles)}",
                sum => !foods.Contains(sum) && IsOdd(sum) == foods.Count >= Doubles + EvenOthers));
        return random.Shuffled(foods);
    }

    public override string Example(Random random) => random.Pick([.. Foods(random).Where(Accepts)]);

    public override Helping Pieces(string food) => Helping.Popcorn(ValueOf(food), isScattered: Level is 3 or 4);

    public static int ValueOf(string food) => Arithmetic.Evaluate(food).Whole;

    private static bool IsOdd(string food) => ValueOf(food) % 2 != 0;
}

/// <summary>So many groups of so many pieces, asked for as a product: "2x3" wants "3+3".</summary>
public sealed record GroupAppetite(string Product, int Groups, int Size, int Level) : Appetite(IsWritten: Level >= 4)
{
    public const int MostGroups = 5, MostInGroup = 10;

    private const int FoodsInAll = 5;

    public override string Told() => Localiser.Translate("Feed me {0} pieces!", Sums.Write(Product));

    public override IReadOnlyList<string> Request => ["Feed me", Product, "pieces!"];

    public override string Refusal => "That is not correct!";

    public string Answer => Food(Size);

    /// <summary>Throws over a question that no food answers; the host then says a kind word and leads back.</summary>
    public static GroupAppetite Read(ResponseQuestion record, int level)
    {
        var addends = (record.answer ?? "").Split('+');
        return addends.Length <= MostGroups && addends.Distinct().Count() == 1 && int.TryParse(addends[0], out var size)
            && size is >= 1 and <= MostInGroup && addends[0] == $"{size}"
            ? new(record.question ?? "", addends.Length, size, level)
            : throw new FormatException($"\"{record.answer}\" is no food of equal groups");
    }

    public override bool Accepts(string food) => food == Answer;

    /// <summary>
    /// The right food, and four with as many groups of another size. One of these sizes is the number of groups, and one is one off:
    /// children take these by mistake.
    /// </summary>
    public override string[] Foods(Random random)
    {
        List<int> sizes = [Size];
        Add(Groups);
        Add(Size + random.Pick([-1, 1]));
        while (sizes.Count < FoodsInAll)
            Add(random.Between(1, MostInGroup));
        return random.Shuffled(sizes.Select(Food));

        void Add(int size)
        {
            if (size is >= 1 and <= MostInGroup && !sizes.Contains(size))
                sizes.Add(size);
        }
    }

    public override string Example(Random random) => Answer;

    public override Helping Pieces(string food) => Helping.Skewers(food.Split('+').Length, int.Parse(food.Split('+')[0]));

    private string Food(int size) => string.Join('+', Enumerable.Repeat(size, Groups));
}
