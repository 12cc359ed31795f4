using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.SortTheToys;

/// <summary>What each of the two builds is asked.</summary>
public sealed record ParkQuestion(ChoiceQuestion Newer, ResponseQuestion_RivudadiThemePark Plain);

/// <summary>
/// Sort, then count. At level 1 colour and shape agree and a wagon holds up to 5. At level 2 the toys differ only in what they are
/// sorted by. From level 3 they differ in both, so one look must be passed over, and the wagons grow fuller: to 7, 8 and 10. Level 5
/// also asks which holds more, or least. The plain build's wagons grow to 9, and every third question asks for both together.
/// </summary>
[QuestionsFor(ParkScene.Planet, "Sort and Find", "Sorting and counting", Emblem = "circus-tent")]
public sealed class ParkQuestions : QuestionMaker<ParkQuestion>
{
    /// <summary>So many fit into a wagon at a finger's size without a closer look.</summary>
    public const int MostInPlainWagon = 9;

    protected override ParkQuestion Make(int level, Random random) => new(Newer(level, random), Plain(level, random));

    protected override IEnumerable<ResponseQuestion> Write(ParkQuestion question) => [question.Plain];

    protected override ResponseQuestion WriteAdaptive(ParkQuestion question) => question.Newer.ToRecord();

    private static (int Fewest, int Most) Wagon(int level) =>
        level switch { 1 => (1, 5), 2 => (2, 6), 3 => (3, 7), 4 => (4, 8), _ => (5, 10) };

    private static ChoiceQuestion Newer(int level, Random random)
    {
        var (fewest, most) = Wagon(level);
        var wish = level == 5 && random.Next(2) == 0 ? random.Pick([Wish.More, Wish.Least]) : (Wish)random.Next((int)Wish.More);
        // The wagon that isn't counted stays small, or the sorting would be long.
        var (wanted, other) = (random.Between(fewest, most), random.Between(Math.Min(fewest, 2), 3));
        if (wish >= Wish.More)
        {
            var (fewer, gap) = (random.Between(fewest - 1, most - 4), random.Between(1, 2));
            (wanted, other) = wish == Wish.More ? (fewer + gap, fewer) : (fewer, fewer + gap);
        }
        var isLeft = wish >= Wish.More ? random.Next(2) == 0 : wish is Wish.Red or Wish.Circle;
        var (byColour, sharedLook) = (wish is Wish.Red or Wish.Blue, random.Next(2) == 0);

        IEnumerable<ToyKind> Heap(int count, bool left)
        {
            var alike = level switch { 1 => left ? count : 0, 2 => sharedLook ? count : 0, _ => random.Between(1, count - 1) };
            return Enumerable.Range(0, count).Select(i => byColour ? new ToyKind(i < alike, left) : new ToyKind(left, i < alike));
        }
        return new(new([.. Heap(wanted, isLeft), .. Heap(other, !isLeft)], byColour), wish, wanted);
    }

    private static ResponseQuestion_RivudadiThemePark Plain(int level, Random random)
    {
        var (fewest, most) = Wagon(level);
        var counts = random.Shuffled(Enumerable.Range(fewest, Math.Min(most, MostInPlainWagon) - fewest + 1));
        var (left, right) = (counts[0], counts[1]);
        return CountQuestion.Record(left, right, random.Pick([left, right, left + right]), level);
    }
}
