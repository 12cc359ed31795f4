using Tolvik.Games.Grade3.AddThemUp;

namespace Tolvik.Games.Tests.AddThemUp;

public class TrayRulesTests
{
    [Theory]
    [InlineData("a12", 0, 0, 2, false)]
    [InlineData("12A", 0, 0, 2, false)]
    [InlineData("b21", 1, 0, 2, true)]
    [InlineData("H31", 2, 1, 3, true)]
    [InlineData("15u", 0, 4, 5, false)]
    [InlineData("13", 0, 0, 3, false)]
    public void A_piece_is_named_by_its_first_cell_and_its_code(string text, int column, int row, int count, bool isUpright) =>
        Assert.Equal(new(column, row, count, isUpright), FoodPiece.Read(text));

    [Theory]
    [InlineData(1, 9, "a13", "f13", "k13", null)]
    [InlineData(2, 4, "n21", "A12", null, null)]
    [InlineData(5, 5, "u15", "", null, null)]
    [InlineData(3, 4, null, "a12", null, "f12")]
    public void Each_piece_that_is_there_lies_on_the_tray(int level, int total, params string?[] pieces)
    {
        var tray = FoodTray.Read(Record(level, total, pieces));
        Assert.Equal((total, level == 1 ? 3 : level == 2 ? 4 : 5), (tray.Total, tray.Size));
    }

    [Theory]
    [InlineData(1, 4, "a14")]
    [InlineData(2, 2, "e12")]
    [InlineData(3, 4, "a12", "a21")]
    [InlineData(3, 5, "a12", "f12")]
    [InlineData(3, 2, "a99")]
    [InlineData(6, 2, "a12")]
    [InlineData(3, 0)]
    public void A_tray_that_cannot_be_counted_to_its_answer_is_refused(int level, int answer, params string?[] pieces) =>
        Assert.Throws<FormatException>(() => FoodTray.Read(Record(level, answer, pieces)));

    [Theory]
    [InlineData(2, 3, 14, 0, 1, 15, 25)]
    [InlineData(10, 11, 14, 0, 9, 15, 25)]
    [InlineData(11, 12, 21, 0, 9, 22, 29)]
    [InlineData(19, 20, 21, 0, 9, 22, 29)]
    [InlineData(20, 21, 29, 0, 9, 10, 19)]
    [InlineData(25, 26, 29, 0, 9, 10, 19)]
    public void Three_wrong_numbers_follow_the_answer_each_from_a_range_of_its_own(int answer, params int[] ranges)
    {
        var places = new HashSet<int>();
        for (var seed = 0; seed < 300; seed++)
        {
            var numbers = FoodTray.DealNumbers(answer, new(seed)).ToList();
            var place = numbers.IndexOf(answer);
            places.Add(place);
            for (var i = 0; i < 3; i++)
                Assert.InRange(numbers[(place + 1 + i) % 4], ranges[2 * i], ranges[2 * i + 1]);
        }
        Assert.Equal(4, places.Count);
    }

    [Fact]
    public void Each_level_has_more_to_add() => MakerCheck.GrowsHarder(new TrayQuestions(), (question, _) => question.Tray.Total);

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestionsP113>("113", (record, _) => FoodTray.Read(record));

    private static ResponseQuestionsP113 Record(int level, int answer, string?[] pieces) =>
        new() { difficulty = $"{level}", answer = $"{answer}", pieces = pieces };
}
