using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>An amount to pack, and what the two sources give at a time. Whole numbers are millilitres or grams.</summary>
public sealed record PackingOrder(string Asked, string Left, string Right)
{
    private const int InLargeUnit = 1000;

    public int Amount { get; } = Read(Asked);

    public int LeftGives { get; } = Read(Left);

    public int RightGives { get; } = Read(Right);

    /// <summary>The scale goes by the unit of the amount: to 1000 mℓ or g, or to 10 ℓ or kg.</summary>
    public int Capacity => IsLarge ? 10 * InLargeUnit : 1000;

    /// <summary>How often each source gives, with the fewest in all. None where they can't make the amount.</summary>
    public (int Left, int Right)? Recipe => RecipeAfter(0);

    /// <summary>The same for what is still missing when so much is packed.</summary>
    public (int Left, int Right)? RecipeAfter(int packed)
    {
        var ways =
            from left in Enumerable.Range(0, Amount / LeftGives + 1)
            let rest = Amount - packed - left * LeftGives
            where rest >= 0 && rest % RightGives == 0
            select (Left: left, Right: rest / RightGives);
        return ways.Select(way => ((int, int)?)way).MinBy(way => way!.Value.Item1 + way.Value.Item2);
    }

    /// <summary>The shortest way to the amount, as <see cref="Sum(int, int)"/>.</summary>
    public string Sum() => Recipe is var (lefts, rights) ? Sum(lefts * LeftGives, rights * RightGives) : "";

    /// <summary>What came from both sources: "4 kg + 1 kg = 5 kg". Empty if all came from one.</summary>
    public string Sum(int left, int right) =>
        left == 0 || right == 0 ? "" : $"{Written(left)} + {Written(right)} = {Written(left + right)}";

    /// <summary>"≠ 5 kg", if another amount was asked for.</summary>
    public string Unlike(int amount) => amount == Amount ? "" : $"≠ {Quantity.Shown(Asked)}";

    private string Unit => Quantity.Parse(Asked).Unit;

    private string SmallUnit => Quantity.Parse(Asked).Family.First();

    private bool IsLarge => Unit is "ℓ" or "kg";

    /// <summary>The box holds more than its scale can tell. A jar is full where its scale ends.</summary>
    private bool HasRoom => Amount <= Capacity || SmallUnit == "g";

    /// <summary>An amount as it is told to the child: in the unit of the order where it is whole, or else in the small one.</summary>
    public string Written(int amount) =>
        Quantity.Shown(IsLarge && amount % InLargeUnit == 0 ? $"{amount / InLargeUnit}{Unit}" : $"{amount}{SmallUnit}");

    /// <summary>Throws over an order that can't be packed.</summary>
    public static PackingOrder Read(ResponseQuestion_P243 record)
    {
        var order = new PackingOrder(record.question ?? "", record.question_object_1 ?? "", record.question_object_2 ?? "");
        return order.HasRoom && order.Recipe is not null ? order : throw new FormatException($"Nothing makes {order}");
    }

    public ResponseQuestion_P243 ToRecord(int level) => new()
    {
        difficulty = $"{level}", question = Asked, answer = Asked, question_object_1 = Left, question_object_2 = Right,
    };

    private static int Read(string text)
    {
        var quantity = Quantity.Parse(text);
        var amount = quantity.In(quantity.Family.First()).Amount;
        return amount.IsWhole && amount.Whole > 0 ? amount.Whole : throw new FormatException($"\"{text}\" can't be packed");
    }
}
