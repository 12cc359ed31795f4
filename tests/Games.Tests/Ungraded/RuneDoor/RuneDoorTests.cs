using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using Tolvik.Games.Ungraded.RuneDoor;

namespace Tolvik.Games.Tests.Ungraded;

public class RuneDoorTests
{
    private static RuneQuestion Read(string question, string first, string second, string third) =>
        RuneQuestion.Read(new() { question = question, answer_options = [first, second, third] });

    [Fact]
    public void A_question_of_two_digits_is_read()
    {
        var question = Read("12/25x10", "12x10/25", "12x25/10", "10x25/12");
        Assert.Equal((new Fraction(12, 25), 10), (question.Fraction, question.Whole));
        Assert.Equal(new Fraction(24, 5), question.Product);
        Assert.Equal(Sums.Write("12x10"), RuneQuestion.Write("12x10/25")["[frac]".Length..].Split("[over]")[0]);
    }

    [Theory]
    [InlineData("1/2+2", "1x2/2", "4x5/3", "4x3/2")]
    [InlineData("1/0x2", "1x2/2", "4x5/3", "4x3/2")]
    [InlineData("1/2x2", "1x3/2", "4x5/3", "4x3/2")]
    [InlineData("1/2x2", "1x2/2", "2x2/4", "4x3/2")]
    [InlineData("1/2x2", "1x2/2", "", "4x3/2")]
    public void What_has_not_one_right_rune_is_refused(string question, string first, string second, string third) =>
        Assert.Throws<FormatException>(() => Read(question, first, second, third));

    [Fact]
    public void Made_questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new RuneQuestions(), (question, _) => question.Product.Numerator + question.Product.Denominator);
        MakerCheck.AllCanBeRead<ResponseQuestion_P217>("217", (record, _) => RuneQuestion.Read(record));
    }

    /// <summary>
    /// Ways to guess: by value, by the question's own numbers, by small terms, and by what the runes share or don't.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5)]
    public void The_right_rune_is_not_told_by_its_looks(int level)
    {
        var dice = new Random(217);
        var questions = Enumerable.Range(0, 1000).Select(seed => new RuneQuestions().Make(level, seed))
            .Select(question => (question.Text, Right: question.Runes[0], Runes: dice.Shuffled(question.Runes))).ToList();
        Assert.InRange(questions.Count(question => question.Right
            == question.Runes.MaxBy(rune => Numbers(question.Text).Intersect(Numbers(rune)).Count())), 0, 420);
        foreach (var way in (Func<IReadOnlyList<string>, string>[])[
            runes => runes.MinBy(rune => Arithmetic.Evaluate(rune))!,
            runes => runes.MaxBy(rune => Arithmetic.Evaluate(rune))!,
            runes => runes.OrderBy(rune => Arithmetic.Evaluate(rune)).ElementAt(1),
            runes => runes.MinBy(rune => Arithmetic.Evaluate(rune.Split('/')[0]))!,
            runes => runes.MinBy(rune => int.Parse(rune.Split('/')[1]))!,
            runes => runes.MaxBy(rune => runes.Sum(other => rune.Split('/').Intersect(other.Split('/')).Count()))!,
            runes => runes.MaxBy(rune => InSamePlaces(rune, runes))!,
            runes => runes.MinBy(rune => InSamePlaces(rune, runes))!])
            Assert.InRange(questions.Count(question => way(question.Runes) == question.Right), 0, 420);

        static string[] Numbers(string sum) => sum.Split('x', '/');

        static int InSamePlaces(string rune, IEnumerable<string> runes) =>
            runes.Sum(other => Numbers(rune).Zip(Numbers(other)).Count(pair => pair.First == pair.Second));
    }

    [Fact]
    public async Task A_rune_beside_the_slab_goes_home_and_one_on_it_is_the_only_answer()
    {
        await using var open = await OpenGame.Open("P217", OpenGame.Records(7, new
        {
            question = "1/2x3", answer_option_1 = "1x3/2", answer_option_2 = "1x2/3", answer_option_3 = "3x2/1",
        }));
        var (hand, game) = ((IHand)open.Stage, open.Ask<GameManager_P217>());
        var wrong = game.runes.First(rune => rune.piece.Value == "3x2/1");
        hand.Drag(wrong.Object.MiddleOnStage, new(-400, 500)).Seconds(0.5f);
        Assert.True(game.IsOpen);
        Assert.Equal(wrong.piece.Home, wrong.Object.LocalPosition);
        hand.Drag(wrong.Object, game.doorspin.Object); // The door above the slab will do.
        foreach (var other in game.runes.Where(rune => rune != wrong))
            hand.Put(other.piece, game.socket);
        Assert.Equal(("3x2/1", "0"), open.OnlyAnswer());
    }

    [Fact]
    public async Task Who_waits_in_the_tutorial_sees_the_hand_of_its_step_alone()
    {
        await using var open = await OpenGame.Open("P217");
        var (stage, game) = (open.Stage, open.Ask<GameManager_P217>(withTutorial: true));
        stage.Until(() => game.idleHint!.preMotionHandObject!.Active, "the time for the other hand");
        var hands = new HashSet<ShowingHand>();
        stage.BeforeFrame += () => hands.UnionWith(Finder.All<ShowingHand>().Where(hand => hand.IsInSight));
        stage.Seconds(5);
        Assert.True(Assert.Single(hands).Object.IsPartOf(game.tutorialSteps!.tutorialStepObjectList[0]));
    }
}
