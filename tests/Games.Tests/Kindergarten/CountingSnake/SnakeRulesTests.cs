/*
 * Checks the rules behind two kindergarten games by calling them directly, with no scene opened.
 * For the snake it covers reading and counting on, turning a swipe into a step, collisions, the
 * route finder and the dealing of boards, whose routes are replayed step by step. For the lawn it
 * samples straight lines between points and demands clear space around them. Random boards come
 * from fixed seeds, so a failure can be repeated.
 */
using System.Numerics;
using Tolvik.Games.Kindergarten.CountingSnake;

namespace Tolvik.Games.Tests.CountingSnake;

public class SnakeRulesTests
{
    [Theory]
    [InlineData(new[] { 8, 9, 10, 11 }, true, true)]
    [InlineData(new[] { 8, 9, 10 }, false, false)]
    [InlineData(new[] { 9 }, true, false)]
    [InlineData(new[] { 8, 10 }, true, false)]
    [InlineData(new int[0], false, false)]
    public void Counting_on_from_seven(int[] eaten, bool isOver, bool isRight)
    {
        // A 7 asks for 8, 9, 10 and 11. The first number out of turn ends the count as wrong, as
        // 10 after 8 does, while a correct but unfinished run leaves both flags false.
        var count = CountingOn.Read(new() { question = "7" });
        Array.ForEach(eaten, count.Eat);
        Assert.Equal((isOver, isRight), (count.IsOver, count.IsRight));
    }

    /// <summary>
    /// The sign of the longer side gives the direction, so (-80, 79) still goes left. On a tie such
    /// as (60, 60) the vertical side wins.
    /// </summary>
    [Theory]
    [InlineData(80, 20, 1, 0)]
    [InlineData(-80, 79, -1, 0)]
    [InlineData(60, 60, 0, 1)]
    [InlineData(60, -60, 0, -1)]
    public void A_swipe_goes_along_its_longer_side(float x, float y, int stepX, int stepY) =>
        Assert.Equal(new(stepX, stepY), Cell.StepOf(new(x, y)));

    [Theory]
    [InlineData(1, 3, Hit.None)] // The tail leaves it.
    [InlineData(2, 2, Hit.Body)]
    [InlineData(0, 4, Hit.Edge)]
    [InlineData(10, 9, Hit.Edge)]
    [InlineData(9, 9, Hit.Obstacle)]
    [InlineData(7, 9, Hit.None)]
    public void What_the_head_runs_into(int x, int y, Hit hit)
    {
        // The head comes first and the tail last, here (1, 3). The box is given by (8, 10) and its
        // size, and reaches to the right and towards lower y, so it covers (9, 9) but not (7, 9).
        Cell[] snake = [new(1, 4), new(2, 4), new(2, 3), new(2, 2), new(1, 2), new(1, 3)];
        Assert.Equal(hit, new SnakeBoard(snake, [], [new(new(8, 10), 2, 2)]).HitAt(new(x, y), snake));
    }

    [Fact]
    public void No_route_leads_to_an_egg_behind_later_ones()
    {
        // The first egg lies in a corner whose two open neighbours hold later eggs. Those may not
        // be entered before their turn, so Route has to answer null.
        var board = SnakeBoard.Guided with { Eggs = [new(9, 10), new(8, 10), new(9, 9), new(5, 5)] };
        Assert.Null(board.Route(board.Snake, board.Eggs, board.Eggs));
        Assert.Equal(3 + 4 + 2 + 2, board.Route(board.Snake, SnakeBoard.Guided.Eggs, SnakeBoard.Guided.Eggs)!.Length);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void Every_board_keeps_its_distances_and_can_be_cleared(int obstacles, bool spreadsEggs)
    {
        foreach (var board in Enumerable.Range(0, 300).Select(seed => SnakeBoard.Deal(obstacles, spreadsEggs, new(seed))))
        {
            Cell[] things = [.. board.Snake, .. board.Eggs];
            Assert.Equal(10, things.Distinct().Count());
            Assert.Equal(obstacles, board.Boxes.Length);
            foreach (var box in board.Boxes)
                Assert.DoesNotContain(
                    things.Concat(board.Boxes.Except([box]).SelectMany(other => other.Cells)), cell => box.Cells.Any(cell.Touches));
            // The egg is itself among the things, so a count of one means that nothing else
            // touches it.
            Assert.True(!spreadsEggs || board.Eggs.All(egg => things.Count(egg.Touches) == 1));

            var (snake, eaten) = (board.Snake, new List<Cell>());
            foreach (var step in board.Route(snake, board.Eggs, board.Eggs)!)
            {
                Assert.Equal(Hit.None, board.HitAt(snake[0] + step, snake));
                // The new head goes in front and the last cell drops off, so the snake keeps its
                // length. HitAt is asked before this, with the snake as it lay before the step.
                snake = [snake[0] + step, .. snake[..^1]];
                eaten.AddRange(board.Eggs.Where(egg => egg == snake[0]));
            }
            // The route may cross the place of an egg already eaten, which Distinct drops. What
            // remains must match the eggs in their order.
            Assert.Equal(board.Eggs, eaten.Distinct());
        }
    }

    [Fact]
    public void On_the_fullest_lawn_a_straight_way_leads_to_each_fruit_and_past_the_others()
    {
        foreach (var fruit in Lawn.SpawnPoints)
            foreach (var place in Enumerable.Range(0, 101).Select(i => Vector2.Lerp(Lawn.Start, fruit, i / 100f)))
            {
                // Free has to hand back the very same place, even with 20 more than the usual bump
                // distance.
                Assert.Equal(place, Lawn.Free(place, level: 5, Lawn.Bump + 20));
                Assert.DoesNotContain(Lawn.SpawnPoints, other => other != fruit && Vector2.Distance(other, place) < Lawn.Bite + 50);
            }
    }

    [Fact]
    public void No_fruit_is_bitten_on_the_straight_way_between_two_others()
    {
        // This takes both directions and also a fruit paired with itself, where Lerp stands still
        // and the check becomes one of plain distance.
        foreach (var (from, to) in Lawn.SpawnPoints.SelectMany(_ => Lawn.SpawnPoints, (from, to) => (from, to)))
            foreach (var place in Enumerable.Range(0, 101).Select(i => Vector2.Lerp(from, to, i / 100f)))
                Assert.DoesNotContain(Lawn.SpawnPoints.Except([from, to]), other => Vector2.Distance(other, place) < Lawn.Bite + 25);
    }

    [Fact]
    public void Each_level_counts_from_higher_numbers() => MakerCheck.GrowsHarder(new SnakeQuestions(), (question, _) => question.Start);

    [Fact]
    public void All_packed_questions_can_be_read_and_end_by_twenty() =>
        MakerCheck.AllCanBeRead<ResponseQuestion_P300>("300", (record, _) => CountingOn.Read(record).Sequence[^1] <= 20 ? record : null);
}
