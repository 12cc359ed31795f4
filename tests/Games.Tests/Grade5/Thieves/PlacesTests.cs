using Tolvik.Games.Grade5.Thieves;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Tests.Thieves;

public class PlacesTests
{
    private static readonly Cell[] Five = [new(2, 3), new(3, 3), new(4, 3), new(5, 3), new(6, 3)];

    [Theory]
    [InlineData(1, 5, 2)]
    [InlineData(2, 5, 3)]
    [InlineData(3, 5, 3)]
    [InlineData(4, 5, 4)]
    [InlineData(5, 5, 5)]
    [InlineData(5, 4, 4)] // The fifth is left empty
    public void The_level_says_how_many_thieves_hide(int level, int written, int thieves) =>
        Assert.Equal(Five[..thieves], Hideouts.Read(new Hideouts(Five[..written]).ToRecord(), level).Windows);

    [Theory]
    [InlineData(" 7 , 6 ", 7, 6)]
    [InlineData("1,1", 1, 1)]
    public void Blanks_in_a_place_mean_nothing(string text, int x, int y) => Assert.Equal(new Cell(x, y), Grounds.Read(text));

    [Theory]
    [InlineData("8,1")]
    [InlineData("1,7")]
    [InlineData("0,3")]
    [InlineData("3")]
    [InlineData("a,b")]
    [InlineData("")]
    [InlineData(null)]
    public void A_place_that_no_aim_reaches_is_refused(string? text) => Assert.Throws<FormatException>(() => Grounds.Read(text));

    [Fact]
    public void Moves_are_written_from_place_to_place_and_a_fourth_thief_may_be_missing()
    {
        var record = Trail.Through(2, new(1, 4), new(4, 4), new(5, 2)).ToRecord();
        Assert.Equal(["X-1, Y+2", "X+3, Y+0", "X+1, Y-2", "0"], record.questions);
        Assert.Equal(3, Trail.Read(record).Places.Count);
        record.answers = [.. record.answers, "6, 1"];
        Assert.Equal(new Cell(6, 1), Trail.Read(record).Places[3]);
        record.questions[1] = "X+3";
        Assert.Throws<FormatException>(() => Trail.Read(record));
    }

    /// <summary>Two numbers of each kind stay in sight, and steps are equal: so all others follow.</summary>
    [Theory]
    [InlineData(3, 1, 0)]
    [InlineData(4, 1, 1)]
    [InlineData(5, 2, 2)]
    public void What_is_kept_back_can_be_worked_out(int level, int columns, int rows)
    {
        for (var seed = 0; seed < 500; seed++)
        {
            var windows = new HideoutQuestions().Make(level, seed).Windows;
            var secrets = Secrets.Draw(level, windows.Count, new(seed));
            Assert.Equal((columns, rows), (secrets.Columns.Distinct().Count(), secrets.Rows.Distinct().Count()));
            Assert.All(secrets.Columns.Concat(secrets.Rows), thief => Assert.InRange(thief, 0, windows.Count - 1));
            Assert.True(windows.Count - Math.Max(columns, rows) >= 2);
            Assert.Single(windows.Zip(windows.Skip(1), (from, to) => (to.Column - from.Column, to.Row - from.Row)).Distinct());
        }
    }

    /// <summary>The fourth move goes on as those before it do.</summary>
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void A_fourth_thief_hides_where_the_pattern_leads(int level, bool grows)
    {
        for (var seed = 0; seed < 500; seed++)
        {
            var places = new TrailQuestions().Make(level, seed).Places;
            var moves = places.Zip(places.Skip(1), (from, to) => (X: to.Column - from.Column, Y: to.Row - from.Row)).ToArray();
            var growth = (moves[1].X - moves[0].X, moves[1].Y - moves[0].Y);
            Assert.Equal(growth, (moves[2].X - moves[1].X, moves[2].Y - moves[1].Y));
            Assert.Equal(grows, growth != (0, 0));
        }
    }

    /// <summary>An aim goes on by one window with each swipe, and GO waits for the last thief's first one.</summary>
    [Theory]
    [InlineData(1, 8, 8)]
    [InlineData(3, 12, 12)]
    [InlineData(5, 30, 18)]
    public void Each_thief_takes_a_swipe_and_no_question_a_long_row_of_them(int level, int mostToWindows, int mostOnTrail)
    {
        for (var seed = 0; seed < 200; seed++)
        {
            var windows = new HideoutQuestions().Make(level, seed).Windows;
            Assert.DoesNotContain(Grounds.Corner, windows);
            Assert.InRange(Grounds.Swipes(windows), 1, mostToWindows);
            Assert.InRange(Grounds.Swipes(new TrailQuestions().Make(level, seed).Places), 1, mostOnTrail);
        }
    }

    [Fact]
    public void Questions_grow_harder_and_can_be_read()
    {
        MakerCheck.GrowsHarder(new HideoutQuestions(), (question, level) =>
        {
            var secrets = Secrets.Draw(level, question.Windows.Count, new(1));
            return question.Windows.Count + secrets.Columns.Count + secrets.Rows.Count;
        });
        // A step back is harder than one ahead, a place without a move harder than both, and most of all one after moves that grow.
        MakerCheck.GrowsHarder(new TrailQuestions(), (question, level) =>
            question.Moves.Sum(move => $"{move.X}{move.Y}".Count(sign => sign == '-')) + (level > 3 ? 4 * (level - 3) : 0));
        MakerCheck.AllCanBeRead<ResponseQuestion_P302>("302", Hideouts.Read);
        MakerCheck.AllCanBeRead<ResponseQuestion_P274>("274", (record, _) => Trail.Read(record));
    }
}
