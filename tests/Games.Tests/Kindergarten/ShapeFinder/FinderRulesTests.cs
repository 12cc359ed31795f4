using System.Numerics;
using Tolvik.Games.Kindergarten.ShapeFinder;

namespace Tolvik.Games.Tests.ShapeFinder;

public class FinderRulesTests
{
    private static readonly FinderQuestions Maker = new();

    [Theory]
    [InlineData("S,1", Shape.Square, 1)]
    [InlineData(" S T, 25", Shape.Star, 25)]
    [InlineData("X,34", Shape.Circle, 34)]
    [InlineData("H,6", Shape.Heart, 1)]
    public void A_thing_is_read_without_its_blanks_and_what_is_unknown_has_a_stand_in(string text, Shape shape, int spot) =>
        Assert.Equal((shape, spot), (Thing.Read(text).Shape, Thing.Read(text).Spot.Id));

    [Theory]
    [InlineData("circle,above", "C,1")]
    [InlineData("", "C,1")]
    [InlineData("circle", "C")]
    public void A_record_that_lacks_a_part_is_refused(string wish, string thing)
    {
        var record = Search.Tutorial.ToRecord();
        (record.question_2, record.wrong_answer_3) = (wish, thing);
        Assert.Throws<FormatException>(() => Search.Read(record));
    }

    [Fact]
    public void Every_spot_lies_where_its_word_says_and_clear_of_the_others() => Assert.All(FloorPlan.Spots, spot =>
    {
        const int half = 70;
        var (mark, aside) = (spot.Landmark, Math.Abs(spot.X - spot.Landmark.X) - spot.Landmark.Width / 2);
        var top = mark.Foot + mark.Height;
        Assert.True(spot.Relation switch
        {
            Relation.Above => aside < 0 && spot.Y - half >= top - 40,
            Relation.Under => aside < 0 && spot.Y < mark.Foot + mark.Height / 2,
            Relation.Beside => aside is > 0 and < 2 * half && spot.Y > mark.Foot && spot.Y < top,
            Relation.Behind => aside < half / 2 && spot.Y - half < top,
            _ => aside < 0 && spot.Y - half < mark.Foot && spot.Y > mark.Foot,
        });
        Assert.DoesNotContain(FloorPlan.Spots, other =>
            other != spot && Vector2.Abs(other.Place - spot.Place) is { X: < 2 * half, Y: < 2 * half });
    });

    [Fact]
    public void Exactly_one_thing_fits_each_wish_and_from_level_2_on_only_the_place_word_tells_which()
    {
        foreach (var (level, search) in from level in Enumerable.Range(1, 5) from seed in Enumerable.Range(0, 300)
                                        select (level, Maker.Make(level, seed)))
        {
            var spots = search.Things.Select(thing => thing.Spot).Distinct();
            Assert.Equal([2, 2, 2], spots.CountBy(spot => spot.Room).Select(room => room.Value));
            foreach (var (wish, thing) in search.Wishes.Zip(search.Things))
            {
                var rivals = search.Things.Where(other => other != thing
                    && (other.Shape == wish.Shape || (wish.Shape, other.Shape) is (Shape.Rectangle, Shape.Square))).ToList();
                Assert.Equal((thing.Shape, level > 1), (wish.Shape, rivals.Count > 0));
                Assert.Equal(level > 1, rivals.Exists(rival => rival.Spot.Landmark == thing.Spot.Landmark));
                Assert.All(rivals, rival => Assert.True(rival.Spot.IsToldFrom(thing.Spot)));
                Assert.True(level == 1 || thing.Spot.Relation.Words().Contains(wish.Word) && wish.Landmark == thing.Spot.Landmark.Name);
            }
        }
    }

    [Fact]
    public void The_levels_bring_more_words_and_more_things_of_one_shape() => MakerCheck.GrowsHarder(Maker, (search, _) =>
        (search.Wishes[0].Word is null ? 0 : 1 + (int)search.Things[0].Spot.Relation)
        + search.Things.Count(thing => thing.Shape == search.Wishes[0].Shape));

    [Fact]
    public void All_packed_questions_can_be_read() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P274>("287", (record, _) => Search.Read(record));
}
