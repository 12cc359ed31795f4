using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>What the farmer asks for. He leaves open what is null.</summary>
/// <param name="IsMore">The field must have more than that.</param>
public sealed record FenceOrder(int? Area, int? Perimeter, bool IsMore = false) : IQuestion<ResponseQuestion>
{
    /// <summary>The perimeter of the whole land. A field with bays can have more, but nobody asks for one.</summary>
    public const int LargestPerimeter = 24;

    /// <summary>
    /// The level says what the numbers of the answer are: an area, a perimeter, more than either, or both. Throws over what no
    /// field can meet; the host then says a kind word and leads back.
    /// </summary>
    public static FenceOrder Read(ResponseQuestion record, int level)
    {
        var numbers = (record.answer ?? "").Replace(">", "").Split(',')
            .Select(text => WholeNumber.Read(text.Trim()) ?? 0).ToArray();
        var order = (level, numbers) switch
        {
            (1 or 3, [var area]) => new FenceOrder(area, null, level == 3),
            (2 or 4, [var perimeter]) => new FenceOrder(null, perimeter, level == 4),
            (5, [var area, var perimeter]) => new FenceOrder(area, perimeter),
            _ => null,
        };
        return order is { CanBeBuilt: true }
            ? order
            : throw new FormatException($"Question {record.id} asks for no field that can be built");
    }

    /// <summary>The level that asks in this way.</summary>
    public int Level => (Area, Perimeter, IsMore) switch
    {
        (_, null, false) => 1,
        (null, _, false) => 2,
        (_, null, true) => 3,
        (null, _, true) => 4,
        _ => 5,
    };

    /// <summary>The answer as the service writes it.</summary>
    public string Answer => (IsMore ? ">" : "") + string.Join(',', new[] { Area, Perimeter }.OfType<int>());

    private bool CanBeBuilt => (Area ?? 1) > 0 && (Perimeter ?? 4) > 0 && Solution.Fields(this).Any();

    public bool IsMetBy(Field field) => Meets(field.Area, Area) && Meets(field.Perimeter, Perimeter);

    public ResponseQuestion ToRecord() => new()
    {
        difficulty = $"{Level}", answer = Answer,
        question = this switch { { Perimeter: null } => "A", { Area: null } => "P", _ => "A,P" },
    };

    private bool Meets(int measured, int? asked) => asked is null || (IsMore ? measured > asked : measured == asked);
}
