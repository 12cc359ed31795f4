using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.BreakingTens;
using Tolvik.Games.Grade1.CombineSolids;
using Tolvik.Games.Grade1.MissingNumberDoors;
using Tolvik.Games.Grade1.RivudadiMission;
using Tolvik.Games.Grade1.RocketEngine;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests.Grade1;

/// <summary>What the makers make, over many seeds.</summary>
public class QuestionsTests
{
    private static readonly MakerCheck[] Makers =
    [
        new MakerCheck<DropQuestion>("215", new RivudadiMissionQuestions(), q => $"{q.Cases}", q => [q.Cases], (q, _) => q.Cases),
        new MakerCheck<TensQuestion>("218", new BreakingTensQuestions(), q => $"{q}", q => [q.Left],
            (q, level) => q.Whole + (BreakingTensRules.Cars(q, level) is var cars && cars.TeamBParks ? 100 : cars.SetsAnswer ? 0 : 50)),
        new MakerCheck<RocketQuestion>("220", new RocketEngineQuestions(), Pairs, q => q.Pairs.Select(pair => (int)Arithmetic.Evaluate(pair.Port)),
            (q, _) => q.Pairs.Average(pair => Largest(pair.Port + "=" + pair.Thruster) + 10 * (pair.Port + pair.Thruster).Count("+-".Contains))),
        new MakerCheck<RocketQuestion>("221", new RocketFactorQuestions(), q => q.Pairs.Count > 1 ? $"{q.Product}" : Pairs(q), q => [q.Product], (q, _) => q.Pairs.Count),
        new MakerCheck<RocketQuestion>("233", new RocketRepairQuestions(), Pairs, q => q.Pairs.Select(pair => (int)Arithmetic.Evaluate(pair.Thruster)),
            (q, level) => level),
        new MakerCheck<MissingNumberQuestion>("242", new MissingNumberMachineQuestions(), q => $"{q}", q => [q.Answer], Numbers),
        new MakerCheck<MissingNumberQuestion>("245", new MissingNumberMonsterQuestions(), q => $"{q}", q => [q.Answer], Numbers),
        new MakerCheck<SolidsQuestion>("315", new CombineSolidsQuestions(), q => string.Join(' ', q.Solids), q => q.Solids.Select(solid => (int)solid), (q, _) => q.Solids.Count),
    ];

    public static TheoryData<string> Planets => [.. Makers.Select(maker => maker.PlanetId)];

    [Theory]
    [MemberData(nameof(Planets))]
    public void Questions_grow_harder_and_repeat_only_when_there_are_too_few(string planetId)
    {
        var maker = Makers.Single(maker => maker.PlanetId == planetId);
        var levels = Enumerable.Range(1, 5).Select(maker.Survey).ToArray();
        foreach (var level in levels)
        {
            TestContext.Current.TestOutputHelper?.WriteLine($"{planetId} {level}");
            Assert.Equal(Math.Min(MakerCheck.SetSize, level.Different), level.FewestInASet);
        }
        Assert.All(levels.Zip(levels.Skip(1)), pair => Assert.True(pair.First.Load < pair.Second.Load, $"{pair.First} / {pair.Second}"));
    }

    [Fact]
    public void Every_packed_question_can_be_read_by_its_game()
    {
        Check<JsonResponse_P215, ResponseData_P215, ResponseQuestion_P215>("215", (record, _) => RivudadiMissionRules.Read(record));
        Check<JsonResponse_P201, ResponseData_P201, ResponseQuestion_P201>("218", (record, _) => BreakingTensRules.Read(record));
        Check<JsonResponse_P242, ResponseData_P242, ResponseQuestion_P242>("242", (record, _) => MissingNumberRules.Read(record, sentences: 2));
        Check<JsonResponse_P242, ResponseData_P242, ResponseQuestion_P242>("245", (record, _) => MissingNumberRules.Read(record, sentences: 1));
        Check<JsonResponse_P315, ResponseData_P315, ResponseQuestion_P315>("315", CombineSolidsRules.Read);
        foreach (var planetId in new[] { "220", "221", "233" })
        {
            var rules = RocketRules.For(planetId)!;
            Check<JsonResponse_P220, ResponseData_P220, ResponseQuestion_P220>(planetId, (record, _) => rules.Read(record), rules.RecordsPerQuestion, rules.Read);
        }
    }

    /// <summary>A thruster that fits two ports could leave a child with a rest that fits none.</summary>
    [Theory]
    [InlineData("220")]
    [InlineData("221")]
    [InlineData("233")]
    public void Each_port_of_a_rocket_has_one_thruster(string planetId)
    {
        var rules = RocketRules.For(planetId)!;
        var maker = ((MakerCheck<RocketQuestion>)Makers.Single(maker => maker.PlanetId == planetId)).Maker;
        for (var seed = 0; seed < 1000; seed++)
        {
            var level = seed % 5 + 1;
            var question = maker.Make(level, seed);
            var texts = rules.Deal(question, level, new Random(seed));
            var fitting = texts.Ports.Select(port => Assert.Single(texts.Thrusters, thruster => rules.Fits(question, port, thruster)));
            Assert.Equal(texts.Ports.Count, fitting.Distinct().Count());
            Assert.InRange(texts.Thrusters.Count, 3 - (planetId == "221" ? 1 : 0), RocketRules.Most);
        }
    }

    private static void Check<TResponse, TData, TRecord>(
        string planetId, Func<TRecord, int, object?> read, int recordsPerQuestion = 1, Func<IReadOnlyList<TRecord>, int, object?>? readPlain = null)
        where TResponse : JsonResponse<TData> where TData : ResponseData<TRecord> where TRecord : ResponseQuestion
    {
        for (var level = 1; level <= 5; level++)
        {
            for (var number = 0; number < PackedQuestions.TextsOfAKind; number++)
            {
                var records = GameJson.Read<TResponse>(PackedQuestions.LocalData(planetId, $"{level}", number)!)!.data!.questions!;
                Assert.Equal(7 * recordsPerQuestion, records.Count);
                Assert.All(Enumerable.Range(0, 7), i => Assert.NotNull(readPlain == null ? read(records[i], level) : readPlain(records, i)));
            }
        }
        foreach (var text in PackedQuestions.Adaptive(planetId))
        {
            var groups = GameJson.Read<TResponse>(text)!.data!.all_questions!;
            Assert.Equal(["1", "2", "3", "4", "5"], groups.Select(group => group.difficulty));
            Assert.All(groups, group => Assert.All(group.questions!, record => Assert.NotNull(read(record, int.Parse(group.difficulty!)))));
        }
    }

    private static string Pairs(RocketQuestion question) => string.Join(' ', question.Pairs.Select(pair => $"{pair.Port}~{pair.Thruster}"));

    /// <summary>Large numbers are harder, and so is a missing number that is not alone behind the "=".</summary>
    private static double Numbers(MissingNumberQuestion question, int level)
    {
        var sentences = question.First + "=" + question.Second;
        return Math.Max(Largest(sentences), question.Answer) + (sentences.Contains("=?") ? 0 : 1) + (sentences.Contains('-') ? 1 : 0);
    }

    private static int Largest(string sentences) => sentences.Split('+', '-', '=', '?').Max(text => int.TryParse(text, out var number) ? number : 0);
}
