using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests.House;

/// <summary>
/// Rules for the questions of every planet. If a subject has no more questions to give, or the game's play allows a
/// trick, <see cref="MeantAttribute"/> on the maker's class says so.
/// </summary>
public partial class EveryMakerTests
{
    private const int FewestDifferent = 20, FewestAtTheVeryStart = 10;

    /// <summary>Longer than a small level, so that it has to begin anew.</summary>
    private const int LongSet = 24;

    [Fact]
    public void Every_maker_asks_varied_questions_that_need_the_skill() => AllScenesTests.Check(
        from found in Catalog.With<QuestionsForAttribute>() select (found.Attribute.PlanetId, found.Type),
        (id, _) => [.. Faults(QuestionBank.MakerOf(id)!, PlanetCatalog.Find(id)?.Grade)]);

    [Fact]
    public void Each_fault_of_a_maker_is_named() => Assert.Equal(
    [
        "level 1: 1 different questions where 20 are needed",
        "level 1: a question comes twice running",
        "level 1: always \"1\" wins 100 %, guessing 50 %",
        "level 1: \"1 apples\" in 1 apples → 1",
        "level 2: always place 1 wins 100 %, guessing 33 %",
        "level 3: the biggest wins 100 %, guessing 33 %",
        "level 4: \"0.30000000000000004\" in",
        "level 5: the same seed gives other questions",
    ], Faults(new CarelessMaker(), "3"), (expected, found) => found.StartsWith(expected, StringComparison.Ordinal));

    /// <param name="grade">Null for a planet that no menu lists: an example may be small.</param>
    private static IEnumerable<string> Faults(QuestionMaker maker, string? grade) =>
        from level in Enumerable.Range(1, 5)
        let fewest = grade is null ? 0 : grade == "K" && level <= 2 ? FewestAtTheVeryStart : FewestDifferent
        from fault in Faults(maker, level, fewest)
        select $"level {level}: {fault}";

    private static IEnumerable<string> Faults(QuestionMaker maker, int level, int fewest)
    {
        var survey = new LevelSurvey(maker, level);
        if (survey.Different.Count < fewest)
            yield return $"{survey.Different.Count} different questions where {fewest} are needed";
        var set = maker.Identities(level, seed: 1, LongSet).ToArray();
        if (!set.SequenceEqual(maker.Identities(level, seed: 1, LongSet)))
            yield return "the same seed gives other questions";
        if (set.Zip(set.Skip(1)).Any(pair => pair.First == pair.Second))
            yield return "a question comes twice running";
        foreach (var way in survey.LazyWays.Where(way => way.Pays))
            yield return $"{way}";
        foreach (var question in survey.Different.Where(question => Slip().IsMatch(question.Text)).Take(1))
            yield return $"\"{Slip().Match(question.Text)}\" in {question.Text}";
    }

    /// <summary>One of something in the plural, and a decimal that wasn't counted exactly.</summary>
    [GeneratedRegex(@"(?<![\d.,/:])\b1 (?!(times|equals|makes|gives|does|goes|means|comes|has|was)\b)[a-z]+[^\Wsui]s\b|\d\.\d*(0{5}|9{5})\d+")]
    private static partial Regex Slip();

    /// <summary>Each level has faults of its own.</summary>
    private sealed class CarelessMaker : QuestionMaker<(string Text, int Answer, int[] Choices)>
    {
        private int made;

        protected override (string, int, int[]) Make(int level, Random random)
        {
            var answer = random.Between(10, 99);
            return level switch
            {
                1 => ("1 apples", 1, []),
                2 => ($"1 less than {answer + 1}", answer, [answer, .. random.Pick<int[]>([[1, 2], [1, 200], [200, 201]])]),
                3 => ($"{answer} times 1 is", answer, random.Shuffled([answer, 1, 2])),
                4 => ($"{answer} + {0.1 + 0.2}", answer, []),
                _ => ($"21 apples, {made++}", answer, []),
            };
        }

        protected override IEnumerable<ResponseQuestion> Write((string Text, int Answer, int[] Choices) question) =>
            [new Record { question = question.Text, answer = $"{question.Answer}", options = question.Choices }];

        private sealed class Record : ResponseQuestion
        {
            public int[] options { get; set; }
        }
    }
}
