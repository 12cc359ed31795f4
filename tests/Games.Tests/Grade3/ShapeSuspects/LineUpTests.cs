using Tolvik.Games.Grade3.ShapeSuspects;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Grade3;

public class LineUpTests
{
    private static readonly Clue[] clues =
    [
        .. Clues.Sides, .. Clues.Corners, .. Clues.Parallels, .. Clues.RightAngles, .. Clues.Names, .. Clues.Pairs,
        .. Clues.Triangles, .. Clues.Mixed,
    ];

    private static readonly SuspectMaker[] makers = [new FamilyQuestions(), new PropertyQuestions()];

    /// <summary>What each clue is true of, worked out from the definitions: names where a figure has one, else its place in the gang.</summary>
    public static TheoryData<string, string> Truths => new()
    {
        { "Is a rectangle", "Rectangle Square" },
        { "Is a rhombus", "Rhombus Square" },
        { "Is a parallelogram", "Parallelogram Rectangle Rhombus Square" },
        { "Has 2 pairs of parallel sides, but not 4 equal sides", "Parallelogram Rectangle" },
        { "Has equal sides, but not 2 pairs of parallel sides", "Equilateral Isosceles Kite Trapezoid1" },
        { "Has right angles, but not 4 of them", "Rightangle Trapezoid2" },
        { "Has parallel sides, but not 2 pairs of them", "Trapezoid1 Trapezoid2 Trapezoid3" },
        { "Has equal sides and a right angle", "Rectangle Square" },
        { "Has 3 sides, and some are equal", "Equilateral Isosceles" },
        { "Has 4 sides, but none are equal", "Trapezium1 Trapezium2 Trapezium3 Trapezoid2 Trapezoid3" },
        { "Has just 1 pair of parallel sides, but equal sides too", "Trapezoid1" },
        { "Has parallel sides, but no equal sides", "Trapezoid2 Trapezoid3" },
        { "Has just 2 equal sides", "Isosceles Trapezoid1" },
        { "All its sides are equal", "Equilateral Rhombus Square" },
        { "Has an angle over 90°", "Obtuse" },
        { "All its angles are under 90°", "Acute Equilateral Isosceles Scalene" },
    };

    [Theory]
    [MemberData(nameof(Truths))]
    public void A_clue_is_true_of_all_that_its_words_are_true_of(string text, string suspects)
    {
        var clue = clues.First(each => each.Text == text);
        Assert.Equal(suspects.Split(' '), Gang.Of(Gang.Properties).Where(clue.Fits).Select(suspect => suspect.Id.Replace(" ", "")).Order());
    }

    [Fact]
    public void Just_one_suspect_fits_and_who_knows_only_the_faces_can_but_guess() => Assert.All(makers, maker =>
    {
        for (var level = 1; level <= 5; level++)
        {
            var drawn = maker.MakeMany(level, seed: 7, count: 3000).ToArray();
            Assert.All(drawn, question => Assert.Equal(
                [question.Culprit], question.Suspects.Where(clues.First(clue => clue.Text == question.Description).Fits)));
            // How often a child is right who always accuses the likeliest of the three.
            var known = drawn.GroupBy(question => string.Join(' ', question.Suspects.Select(suspect => suspect.Id).Order()))
                .Sum(same => same.GroupBy(question => question.Culprit).Max(group => group.Count()));
            Assert.InRange((double)known / drawn.Length, 0.3, 0.5);
        }
    });

    [Fact]
    public void Who_reads_only_half_of_a_clue_has_two_to_choose_from() => Assert.All(makers, maker =>
    {
        var halves = 0;
        foreach (var question in maker.MakeMany(4, seed: 7, count: 500).Concat(maker.MakeMany(5, seed: 7, count: 500)))
            if (clues.First(clue => clue.Text == question.Description) is { Second: { } second, First: var first })
            {
                halves++;
                Assert.Equal((2, 2), (question.Suspects.Count(Has(first)), question.Suspects.Count(Has(second))));
            }
        Assert.True(halves > 500);

        static Func<Suspect, bool> Has(Func<PlaneFigure, bool> property) => suspect => property(suspect.Shape);
    });

    [Theory]
    [InlineData(Gang.Properties, "Trapezoid", "The Gentleman", "Trapezoid")]
    [InlineData(Gang.Properties, "Trapezium2", "The Lady", "Trapezium")]
    [InlineData(Gang.Properties, "Square", "The Clown", "Square")]
    [InlineData(Gang.Properties, "Right angle", "The Popstar", "Right angle Triangle")]
    [InlineData(Gang.Properties, "Isosceles", "The Model", "Isosceles Triangle")]
    [InlineData(Gang.Families, "Parallelogram 1", "The Clown", "Parallelogram")]
    [InlineData(Gang.Families, "Right angle", "The Popstar", "Right Angle Triangle")]
    [InlineData(Gang.Families, "Isoceles", "The Model", "Isoceles Triangle")]
    [InlineData(Gang.Families, "Obtuse", "The Secretary", "Obtuse Triangle")]
    public void An_id_names_a_suspect_and_what_is_recorded(string planet, string id, string codeName, string recorded)
    {
        var suspect = Gang.Find(planet, id);
        Assert.Equal((id, codeName, recorded), (suspect.Id, suspect.CodeName, suspect.Recorded));
    }

    [Theory]
    [InlineData("square", "Kite", "Rhombus")]
    [InlineData("Parallelogram 1", "Kite", "Rhombus")]
    [InlineData("Trapezium 1", "Trapezium1", "Kite")]
    [InlineData("Square", "Kite", null)]
    public void A_question_without_three_suspects_is_refused(string answer, string one, string? other) =>
        Assert.Throws<FormatException>(() => LineUp.Read(
            new() { question_2 = "Has 4 sides", answer = answer, answer_option_1 = one, answer_option_2 = other }, Gang.Properties));

    [Theory]
    [InlineData(Gang.Families)]
    [InlineData(Gang.Properties)]
    public void All_that_is_packed_can_be_played(string planet) =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P257>(planet, (record, _) => LineUp.Read(record, planet));
}
