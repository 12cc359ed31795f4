using System.Text.RegularExpressions;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests;

/// <summary>For a game's own tests: what holds for every maker, but can't be checked without knowing the game.</summary>
static class MakerCheck
{
    /// <param name="load">How much a question of a level asks of a child, in any unit that grows.</param>
    public static void GrowsHarder<TQuestion>(QuestionMaker<TQuestion> maker, Func<TQuestion, int, double> load)
    {
        var loads = Enumerable.Range(1, 5)
            .Select(level => Enumerable.Range(0, 2000).Average(seed => load(maker.Make(level, seed), level))).ToArray();
        Assert.True(loads.Zip(loads.Skip(1)).All(pair => pair.First < pair.Second),
            $"The levels of {maker.GetType().Name} ask {string.Join(", ", loads.Select(each => $"{each:0.0}"))}");
    }

    /// <summary>The game's rules make a question of everything that is packed for it.</summary>
    /// <param name="read">A record and its level in, the question out; null where it can't be read.</param>
    /// <param name="readPlain">Where a plain build takes several records for a question: all of them and the question's number in.</param>
    public static void AllCanBeRead<TRecord>(
        string planetId, Func<TRecord, int, object?> read, int recordsPerQuestion = 1,
        Func<IReadOnlyList<TRecord>, int, object?>? readPlain = null)
        where TRecord : ResponseQuestion
    {
        static ResponseData<TRecord> Data(string text) => GameJson.Read<JsonResponse<ResponseData<TRecord>>>(text)!.data!;
        for (var level = 1; level <= 5; level++)
            for (var number = 0; number < PackedQuestions.TextsOfAKind; number++)
            {
                var records = Data(PackedQuestions.LocalData(planetId, $"{level}", number)!).questions!;
                var questions = QuestionBank.MakerOf(planetId)!.QuestionsPerSet;
                Assert.Equal(questions * recordsPerQuestion, records.Count);
                Assert.All(Enumerable.Range(0, questions), i =>
                    Assert.NotNull(readPlain is null ? read(records[i], level) : readPlain(records, i)));
            }
        foreach (var groups in PackedQuestions.Adaptive(planetId).Select(text => Data(text).all_questions!))
        {
            Assert.Equal(["1", "2", "3", "4", "5"], groups.Select(group => group.difficulty));
            Assert.All(groups, group => Assert.All(group.questions!, record => Assert.NotNull(read(record, int.Parse(group.difficulty!)))));
        }
    }

    /// <summary>The largest whole number in a text, for a load.</summary>
    public static int Largest(string text) => Regex.Matches(text, @"\d+").Max(number => int.Parse(number.Value));
}
