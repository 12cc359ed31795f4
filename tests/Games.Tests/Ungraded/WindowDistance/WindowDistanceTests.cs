/*
 * Tests the game that asks for the distance between two windows, A and B, on a building with a
 * coordinate grid. The first tests read records into pairs and check distance, reason and refusals
 * without a scene. The others open the scene with one pair, set an answer with the stepper, tap Go
 * and then watch the camera, the night, the tape and the thieves. As the game closes while it
 * shows something, they wait for a visible sign or for IsOpen before they look.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Games.Shared;
using Tolvik.Games.Ungraded.WindowDistance;

namespace Tolvik.Games.Tests.Ungraded;

public class WindowDistanceTests
{
    /// <summary>
    /// Without arguments A is (2,3) and B is (2,−1): 3 down to zero and 1 below it make the answer
    /// 4.
    /// </summary>
    private static Task<OpenGame> Open(int level, string a = "2,3", string b = "2,-1", int answer = 4) =>
        OpenGame.Open("P338_AL", OpenGame.Records(7, new { question_option_1 = a, question_option_2 = b, answer }), level: level);

    [Theory]
    [InlineData("-3,4", "-3,-4", 8)]
    [InlineData("3, -2", "-2,-2", 5)]
    [InlineData("1,1", "3,1", 2)]
    public void The_distance_is_counted_through_zero(string a, string b, int distance)
    {
        var pair = WindowPair.Read(new() { question_option_1 = a, question_option_2 = b, answer = $"{distance}" }, Facade.Of(1));
        // Built from the two windows alone, the pair has to work out the distance itself: from 3
        // to −2 it is 3 + 2 = 5.
        Assert.Equal(distance, new WindowPair(pair.A, pair.B).Distance);
    }

    /// <summary>
    /// Where zero lies between the windows the two parts are added, as in 4 + 1. On one side of
    /// zero, or with a window at it, the smaller is taken from the larger, as in 3 − 1. The slanted
    /// pair (0,0) and (3,4) gets no such reason.
    /// </summary>
    [Theory]
    [InlineData("-3,4", "-3,-1", "5", "4 + 1 =")]
    [InlineData("-2,1", "3,1", "5", "2 + 3 =")]
    [InlineData("-1,-2", "-3,-2", "2", "3 − 1 =")]
    [InlineData("0,2", "3,2", "3", "3 − 0 =")]
    [InlineData("0,0", "3,4", "5", "")]
    public void The_reason_adds_what_lies_on_both_sides_of_zero(string a, string b, string answer, string reason)
    {
        var pair = WindowPair.Read(new() { question_option_1 = a, question_option_2 = b, answer = answer }, Facade.Of(1));
        // Markup in square brackets is taken out, so that numbers and signs are compared alone.
        Assert.Equal(reason, Regex.Replace(pair.Reason, @"\[.*?\]", ""));
    }

    /// <summary>
    /// The first two pairs have the right distance but a window outside this facade, which takes 3
    /// across and 4 up in the tests above. The next two lack a coordinate or a window, and the last
    /// two bring the answers 1.5 and 21.
    /// </summary>
    [Theory]
    [InlineData("4,0", "1,0", "3")] // Level 1 has a narrow building
    [InlineData("1,5", "1,0", "5")]
    [InlineData("1", "1,0", "5")]
    [InlineData("1,0", null, "5")]
    [InlineData("1,0", "2,0", "1.5")]
    [InlineData("1,0", "2,0", "21")]
    public void What_nobody_can_answer_here_is_refused(string a, string? b, string answer) => Assert.Throws<FormatException>(() =>
        WindowPair.Read(new() { question_option_1 = a, question_option_2 = b, answer = answer }, Facade.Of(1)));

    [Fact]
    public void Questions_grow_harder_and_fit_their_buildings()
    {
        // At level 5 the places have to be read first, which is more work.
        MakerCheck.GrowsHarder(new WindowQuestions(), (pair, level) => pair.Distance + (level == 5 ? 2 : 0));
        MakerCheck.AllCanBeRead<ResponseQuestion_P30_New>("338", (record, level) =>
        {
            var pair = WindowPair.Read(record, Facade.Of(level));
            // What was read has to equal the pair that its two windows alone make, so nothing in
            // the record may contradict them.
            Assert.Equal(new WindowPair(pair.A, pair.B), pair);
            return pair;
        });
    }

    [Theory]
    [InlineData(1, "How far is it from (2,3) to (2,−1)?", false, false)]
    [InlineData(2, "How far is it from (2,3) to (2,−1)?", true, false)]
    [InlineData(3, "How far is it from (2,3) to (2,−1)?", false, true)]
    [InlineData(5, "How far is it from A to B?", true, true)]
    public async Task A_swipe_moves_the_view_only_where_the_building_goes_on(int level, string text, bool isWide, bool isTall)
    {
        await using var open = await Open(level);
        var game = open.Ask<GameManager_ZevadeReridodERO>();
        Assert.Equal(text, game.console.questionLabel.Text);
        IHand hand = open.Stage;
        // The starting height follows A, which lies at row 3: a tall building begins at 880, while
        // a low one has the single height 210.
        var start = game.camera_Aim.TargetPosition;
        Assert.Equal(new(0, isTall ? 880 : 210), start); // Window A is in sight
        hand.Look(game, -Vector2.UnitX);
        Assert.Equal(start with { X = isWide ? -360 : 0 }, game.camera_Aim.TargetPosition);
        hand.Look(game, Vector2.UnitY);
        Assert.Equal(isTall ? 880 : 210, game.camera_Aim.TargetPosition.Y);
        // In a wide building one look to the right goes from −360 to 360, and in a tall one a look
        // down goes from 880 to 210. Elsewhere the aim stays where it is.
        hand.Look(game, Vector2.UnitX).Look(game, -Vector2.UnitY);
        Assert.Equal(new(isWide ? 360 : 0, 210), game.camera_Aim.TargetPosition);
        // The street itself is moved against the aim, hence the opposite signs.
        Assert.Equal(new Vector2(-game.camera_Aim.TargetPosition.X, -210), game.camera_Aim.Object.LocalPosition.AsVector2());
    }

    [Fact]
    public async Task The_lit_windows_never_rush_past()
    {
        await using var open = await Open(level: 3);
        var game = open.Ask<GameManager_ZevadeReridodERO>();
        var (street, movesInLight) = (game.camera_Aim.Object, 0);
        var place = street.LocalPosition;
        // Each frame compares the street with its place one frame before, and a move counts while
        // the night over it is fainter than 0.7. The place is stored after the comparison, or no
        // move would be seen.
        open.Stage.BeforeFrame += () =>
        {
            if (street.LocalPosition != place && game.night.Alpha < 0.7f)
                movesInLight++;
            place = street.LocalPosition;
        };
        IHand hand = open.Stage;
        // 4 is the right answer, so the next question follows. The first wait is needed because
        // the game may still be open right after the tap, which would end the second wait at once.
        hand.Step(game.console.stepper, 4).Tap(OpenGame.Go).Until(() => !game.IsOpen).Until(() => game.IsOpen, "the next question");
        Assert.Equal(1, movesInLight); // The next question begins before the doors at once.
        Assert.Equal(0, game.night.Alpha, 0.01f);
    }

    [Fact]
    public async Task A_tap_on_the_arrow_leads_to_the_hidden_window_and_one_beside_it_brings_the_hand_that_swipes()
    {
        await using var open = await Open(level: 5, "-7,-2", "7,-2", 14);
        var game = open.Ask<GameManager_ZevadeReridodERO>();
        // The view begins at A on the left, so a single arrow is lit and points right, to B 14
        // columns away.
        var (arrow, way) = Assert.Single(game.arrows, mark => mark.Arrow.Active);
        Assert.Equal(Vector2.UnitX, way);
        // This tap misses the arrow and so brings up the hint's hand.
        open.Stage.Tap(Vector2.Zero);
        Assert.True(game.idleHint!.preMotionHandObject!.Active);
        open.Stage.Tap(arrow.MiddleOnStage).Until(() => game.IsOpen);
        Assert.InRange(game.aimIconGroup[1].MiddleOnStage.X, -540, 540);
    }

    [Theory]
    [InlineData("-7,-7", "7,-7", 14)]
    [InlineData("7,-7", "7,7", 14)]
    [InlineData("-7,7", "-4,7", 3)]
    public async Task Who_was_not_found_is_seen_at_both_windows(string a, string b, int distance)
    {
        await using var open = await Open(level: 4, a, b, distance);
        var game = open.Ask<GameManager_ZevadeReridodERO>();
        IHand hand = open.Stage;
        // 1 is wrong for the three pairs, whose distances are 14, 14 and 3. Both thieves then have
        // to be on the stage, even at opposite ends of the building.
        hand.Step(game.console.stepper, 1).Tap(OpenGame.Go);
        hand.Until(() => game.theifGroup[0].Active, "the thieves to look out");
        Assert.All(game.theifGroup, thief =>
        {
            Assert.InRange(thief.MiddleOnStage.X, -490, 490);
            Assert.InRange(thief.MiddleOnStage.Y, -500, 600);
        });
    }

    [Theory]
    [InlineData("-1,2", "-1,-1", -1, 0)]
    [InlineData("1,2", "1,-1", 1, 0)]
    [InlineData("-3,-2", "1,-2", 0, -2)]
    public async Task The_number_on_the_way_has_a_ground_at_its_own_line_until_the_next_question(string a, string b, int column, int row)
    {
        await using var open = await Open(level: 1, a, b);
        var building = open.Ask<GameManager_ZevadeReridodERO>().CurrentBuilding;
        // The number sits where the way crosses zero: at row 0 for an upright pair, at column 0
        // for a level one.
        var number = building.plane.Find($"number at {new Cell(column, row)}")!;
        Assert.True(building.flag.ActiveInHierarchy && number.ActiveInHierarchy);
        Assert.Equal(number.Position, building.flag.Position);
        // Both new windows lie to the right of zero, so the way crosses no number and the flag has
        // to go.
        building.Lay(new(new(1, 1), new(3, 1)));
        Assert.False(building.flag.Active);
    }

    [Theory]
    [InlineData("-7,7", "7,7", 14, 15, "-7 7 0")]
    [InlineData("7,-7", "7,7", 14, 15, "-7 7 0")]
    [InlineData("7,2", "4,2", 3, 20, "7 4 0")]
    public async Task The_count_keeps_A_and_B_at_their_windows_and_what_lies_beyond_B_in_sight(string a, string b, int distance, int set, string numbers)
    {
        await using var open = await Open(level: 5, a, b, distance);
        var game = open.Ask<GameManager_ZevadeReridodERO>();
        IHand hand = open.Stage;
        // More is set than the distance has, so the count runs on past B: 20 units from 7 towards
        // 4 end at −13.
        hand.Step(game.console.stepper, set).Tap(OpenGame.Go);
        hand.Until(() => game.theifGroup[0].Active, "the thieves to look out").Seconds(0.3f);
        var (building, tape) = (game.CurrentBuilding, game.CurrentBuilding.tape);
        Assert.Equal(numbers, string.Join(' ', tape.points.Select(point => point.Child(0).Get<Label>().Text.Replace('−', '-'))));
        // Zip stops after A and B; the third point, labelled 0, has no window to be compared with.
        foreach (var (point, window) in tape.points.Zip([game.Pair.A, game.Pair.B]))
            Assert.Equal(0, Vector3.Distance(building.Object.ToWorld(building.PlaceOf(window)), point.Position), 0.01f);
        var counted = tape.units.Where(unit => unit.Object.ActiveInHierarchy).ToArray();
        Assert.Equal(set, counted.Length);
        Assert.InRange(counted[^1].Object.MiddleOnStage.X, -490, 490);
        Assert.InRange(counted[^1].Object.MiddleOnStage.Y, -500, 600);
    }

    [Theory]
    [InlineData(4, "1", "3 + 1 = 4 units")]
    [InlineData(3, "0", "3 + 1 = 3 4 units")]
    public async Task Thieves_who_were_found_are_led_away_and_others_look_out_of_their_windows(int set, string correct, string told)
    {
        await using var open = await Open(level: 1);
        var game = open.Ask<GameManager_ZevadeReridodERO>();
        IHand hand = open.Stage;
        hand.Step(game.console.stepper, set).Tap(OpenGame.Go);
        // The tape first counts what was set, 4 or 3. By the time the car has left it shows the
        // right 4 in both cases.
        hand.Until(() => game.CurrentBuilding.tape.units.Count(IsCounted) == set, "what was set to be counted");
        hand.Until(() => game.policeCar.Object.X < -1000, "the car to leave").Seconds(correct == "1" ? 0.3f : 0.7f);
        Assert.Equal(4, game.CurrentBuilding.tape.units.Count(IsCounted));
        Assert.All(game.theifs, thief => Assert.Equal(correct == "0", thief.spriteObj.Active)); // They are still in the hall
        Assert.All(game.theifGroup, icon => Assert.Equal(correct == "0", icon.Active));
        // Without markup and doubled spaces a wrong answer leaves both numbers in the text, the 3
        // that was set and the right 4.
        Assert.Equal(told, Regex.Replace(Regex.Replace(game.found.Text, @"\[.*?\]", ""), " +", " "));
        Assert.Equal(($"{set}", correct), open.OnlyAnswer());
        Assert.Equal(0, game.console.stepper.Value);

        static bool IsCounted(Sprite unit) => unit.Object.ActiveInHierarchy;
    }
}
