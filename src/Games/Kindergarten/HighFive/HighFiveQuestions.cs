using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>More or less, first or second: all equally often. <see cref="Lineup"/> makes each level harder.</summary>
public abstract class HighFiveQuestions(Measure measure) : QuestionMaker<HighFiveQuestions.Card>
{
    protected const string DrawnOnStage = "a record holds a word and a side; the two who are compared are drawn anew each time";

    /// <summary>Were each of the four dealt only once, the last answers would tell the next.</summary>
    private const int Copies = 3;

    public readonly record struct Card(bool ForMore, int Side, int Copy);

    public override bool IsToldByMiss => true;

    protected override Card Make(int level, Random random) => new(random.Next(2) == 0, random.Next(2), random.Next(Copies));

    protected override string Identity(Card card) => $"{base.Identity(card)} {card.Copy}";

    protected override IEnumerable<ResponseQuestion> Write(Card card) => [measure.Ask(card.ForMore, card.Side)];
}

[QuestionsFor("281", "Tall High Five", "Comparing height", Emblem = "giraffe")]
[Meant("different questions", DrawnOnStage)]
public sealed class HeightQuestions() : HighFiveQuestions(Measure.Height);

[QuestionsFor("291", "Big High Five", "Comparing size", Emblem = "bear")]
[Meant("different questions", DrawnOnStage)]
public sealed class SizeQuestions() : HighFiveQuestions(Measure.Size);

[QuestionsFor("292", "Long High Five", "Comparing length", Emblem = "dog")]
[Meant("different questions", DrawnOnStage)]
public sealed class LengthQuestions() : HighFiveQuestions(Measure.Length);

[QuestionsFor("293", "Heavy High Five", "Comparing weight", Emblem = "scales")]
[Meant("different questions", DrawnOnStage)]
public sealed class WeightQuestions() : HighFiveQuestions(Measure.Weight);

[QuestionsFor("294", "Juicy High Five", "Comparing capacity", Emblem = "cup-with-straw")]
[Meant("different questions", DrawnOnStage)]
public sealed class JuiceQuestions() : HighFiveQuestions(Measure.Juice);
