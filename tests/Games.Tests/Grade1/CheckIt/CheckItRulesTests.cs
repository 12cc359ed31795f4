using System.Numerics;
using System.Text.RegularExpressions;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade1.CheckIt;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.CheckIt;

/// <summary>Each made statement is worked out here anew, from its words and what is shown with it.</summary>
public class CheckItRulesTests
{
    private static IEnumerable<T> Many<T>(QuestionMaker<T> maker) =>
        from level in Enumerable.Range(1, 5) from seed in Enumerable.Range(0, 400) select maker.Make(level, seed);

    [Fact]
    public void Statements_about_shapes_agree_with_their_outlines() => Assert.All(Many(new ShapeStatements()), record =>
    {
        var shape = Specimen.Read(record.question_object_1).Shape;
        var outline = shape.Outline();
        var sides = outline.Select((corner, i) => Vector2.Distance(corner, outline[(i + 1) % outline.Length])).ToArray();
        var isTrue = record.question!.Split(' ') switch
        {
            ["It", "has", var count, _] => shape.Corners() == int.Parse(count),
            ["All", ..] => sides.Max() - sides.Min() < 0.01f,
            [.., "Quadrilateral"] => shape.Corners() == 4,
            [.., "Rectangle" or "Rhombus"] when shape == FlatShape.Square => true,
            var words => words[^1] == shape.Name(),
        };
        Assert.Equal(Verdict.Of(isTrue), record.answer);
    });

    [Fact]
    public void Statements_about_clocks_agree_with_their_times() => Assert.All(Many(new ClockStatements()), record =>
    {
        var isLater = record.question!.StartsWith("In half an hour it will be");
        var time = CollectorRules.TimeOf(record).Plus(isLater ? 30 : 0).OnDial;
        var hour = "one two three four five six seven eight nine ten eleven twelve".Split(' ')[time.Hour - 1];
        string[] readings = time.Minute == 0 ? [$"It is {hour} o'clock"] : [$"It is half past {hour}", $"It is {hour} thirty"];
        Assert.Equal(Verdict.Of(readings.Contains(record.question.Replace("In half an hour it will be", "It is"))), record.answer);
    });

    [Fact]
    public void Products_and_expressions_are_true_where_both_sides_always_agree() =>
        Assert.All(Many(new ProductStatements()).Concat(Many(new ExpressionStatements())), record =>
        {
            var plain = Regex.Replace(Regex.Replace(record.question!, @"(\d)(?=[abny(])", "$1*"), "[abny]", "a");
            plain = Regex.Replace(plain, @"a\^(\d)", power => string.Join('*', Enumerable.Repeat('a', int.Parse(power.Groups[1].Value))));
            bool HoldsFor(int value) => Arithmetic.IsTrue(plain.Replace("a", $"{value}"));
            Assert.Equal(Verdict.Of(HoldsFor(7) && HoldsFor(11)), record.answer);
        });

    [Fact]
    public void Statements_about_pictures_agree_with_what_they_show() => Assert.All(Many(new PictureStatements()), record =>
    {
        var total = CountingPicture.Read(record.image_id).Total;
        var claimed = record.question!.Split(' ')[^1];
        Assert.Equal(Verdict.Of(claimed == $"{total}" || claimed == (total % 2 == 0 ? "EVEN" : "ODD")), record.answer);
    });

    [Fact]
    public void Whole_sets_hold_true_and_false_about_equally_often() => Assert.All(
        from maker in new StatementMaker[]
            { new ShapeStatements(), new ClockStatements(), new ProductStatements(), new ExpressionStatements() }
        from level in Enumerable.Range(1, 5)
        select Enumerable.Range(0, 100).SelectMany(seed => maker.MakeMany(level, seed, 20))
            .Average(one => one.answer == Verdict.True ? 1.0 : 0),
        part => Assert.InRange(part, 0.43, 0.57));

    [Theory]
    [InlineData("7x8=54", "7x8=56")]
    [InlineData("0x2=2", "0x2=0")]
    [InlineData("a+a+a=a^3", "a+a+a=3a")]
    [InlineData("4n-3n=1", "4n-3n=n")]
    [InlineData("2y*3y=6y", "2y*3y=6y^2")]
    [InlineData("3(4b-2)=12b-2", "3(4b-2)=12b-6")]
    [InlineData("a+b=ab", "")]
    [InlineData("a*a*a=3a", "")]
    [InlineData("Zero is even", "")]
    public void The_left_side_is_worked_out_or_left_alone(string statement, string fact) => Assert.Equal(fact, Facts.WorkedOut(statement));

    [Theory]
    [InlineData("3x2=5", "2+2+2=6")]
    [InlineData("7x5=30", "5+5+5+5+5+5+5=35")]
    [InlineData("7x8=54", "35+21=56")] // Seven fives and seven threes
    [InlineData("1x3=3")]
    [InlineData("a+a=a^2", "a=3", "3+3=6", "3^2=9")]
    [InlineData("2(n+1)=2n+2", "n=2", "2(2+1)=6", "2x2+2=6")]
    [InlineData("0x7=7")]
    [InlineData("a+b=ab")]
    public void A_product_is_added_up_and_a_letter_gets_a_value_that_tells_the_sides_apart(string equation, params string[] lines) =>
        Assert.Equal(
            string.Join('\n', lines.Select(line => Sums.Write(line))),
            Regex.Replace(Facts.Reasons(equation), @"\[(orange|-|[0-9A-F]{6})\]", ""));

    [Fact]
    public void A_made_equation_is_the_worked_one_just_when_it_is_true() =>
        Assert.All(Many(new ProductStatements()).Concat(Many(new ExpressionStatements())),
            record => Assert.Equal(Verdict.Of(Facts.WorkedOut(record.question!) == record.question), record.answer));

    [Theory]
    [InlineData(FlatShape.Hexagon, "It has 5 angles", "It has 6 angles", Marks.Angles)]
    [InlineData(FlatShape.Pentagon, "This is a Quadrilateral", "It has 5 sides", Marks.Sides)]
    [InlineData(FlatShape.Square, "This is a Rectangle", "A square is a special rectangle", Marks.Corners)]
    [InlineData(FlatShape.Rectangle, "This is a Square", "This is a Rectangle", Marks.Lengths)]
    [InlineData(FlatShape.Rhombus, "This is a Square", "This is a Rhombus", Marks.Corners)]
    [InlineData(FlatShape.Trapezoid, "This is a Trapezoid", "Two sides are parallel", Marks.Parallels)]
    [InlineData(FlatShape.Oval, "This is a Circle", "This is an Oval", Marks.Sides)]
    [InlineData(FlatShape.Triangle, "This is a Triangle", "It has 3 sides", Marks.Sides)]
    [InlineData(FlatShape.Hexagon, "It has 6 sides", "This is a Hexagon", Marks.Sides)]
    public void The_fact_about_a_shape_decides_the_statement_and_can_be_seen_on_it(
        FlatShape shape, string statement, string fact, Marks marks) =>
        Assert.Equal((fact, marks), (Facts.About(shape, statement), Facts.MarksFor(shape, statement)));

    [Theory]
    [InlineData("It is six o'clock", "It is half past five")]
    [InlineData("In half an hour it will be five o'clock", "In half an hour it will be six o'clock")]
    [InlineData("In half an hour it will be six o'clock", "It is half past five")]
    public void The_fact_about_a_dial_answers_what_was_said_of_it(string statement, string fact) =>
        Assert.Equal(fact, Facts.About(new ClockTime(5, 30), statement));

    [Theory]
    [InlineData(0, 0)]
    [InlineData(30, -900)]
    [InlineData(5, -30)]
    [InlineData(20, -480)]
    public void The_minute_hand_spins_whole_turns_and_rests_on_the_minute(int minute, float angle) =>
        Assert.Equal(angle, CollectorRules.MinuteSpin(new(4, minute)));

    [Theory]
    [InlineData("apple_21")]
    [InlineData("apple_11_11")]
    [InlineData("apple_x")]
    [InlineData("apple")]
    public void A_picture_that_no_card_can_show_is_refused(string name) => Assert.Throws<FormatException>(() => CountingPicture.Read(name));

    [Fact]
    public void The_quiz_table_may_have_any_line_ends_and_short_lines() =>
        Assert.Equal([new("apple_2", "Even", "TRUE")], GameManagerP03_1.ReadTable("a,b,c,d,e\r\napple_2,,,Even,TRUE\r\nshort,line\r\n"));
}
