namespace Tolvik.Games.Shared;

/// <summary>How what stands on the left compares with what stands on the right.</summary>
public enum Relation { More, Equal, Less }

public static class Relations
{
    public static IReadOnlyList<Relation> All { get; } = Enum.GetValues<Relation>();

    public static Relation Between<T>(T left, T right) where T : IComparable<T> =>
        left.CompareTo(right) switch { > 0 => Relation.More, 0 => Relation.Equal, _ => Relation.Less };

    /// <summary>Null for anything but the three signs.</summary>
    public static Relation? Find(string? sign) => All.Cast<Relation?>().FirstOrDefault(relation => relation?.Sign() == sign);

    public static string Sign(this Relation relation) => relation switch { Relation.More => ">", Relation.Equal => "=", _ => "<" };

    /// <summary>A term, and a line that the narrator can say.</summary>
    public static string Words(this Relation relation) =>
        relation switch { Relation.More => "is more than", Relation.Equal => "is equal to", _ => "is less than" };
}
