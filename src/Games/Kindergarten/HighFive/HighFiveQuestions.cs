using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>More or less, first or second: all equally often. <see cref="Lineup"/> makes each level harder.</summary>
public abstract class HighFiveQuestions(Measure measure) : QuestionMaker<(bool ForMore, int Side)>
{
    protected const string DrawnOnStage = "a record holds a word and a side; the two who are compared are drawn anew each time";

    protected override (bool ForMore, int Side) Make(int level, Random random) => (random.Next(2) == 0, random.Next(2));

    protected override IEnumerable<ResponseQuestion> Write((bool ForMore, int Side) asked) => [measure.Ask(asked.ForMore, asked.Side)];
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
