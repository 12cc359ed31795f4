/*
 * Plays a lesson in which balls on two pans tip a beam until both sides hold the same number.
 * Level, Read and TryIt run in that order and hand on their state through left, right and equals.
 * Load adds balls to a Pan and then has Tip set the beam and pans by the difference in ball
 * counts, while Write only changes the sum above a pan. The caller must therefore keep the balls
 * and the written sum in step.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>A balance at the fair tips by the balls that lie on it. Each side's sum stands above its pan, in the colours of its balls.</summary>
[Lesson("MeaningOfTheEqualSign")]
sealed class MeaningOfTheEqualSign : Film
{
    private const float Arm = 680, BeamY = -340, PanY = -235, BallSize = 270, SumY = 720, SumSize = 290, DropPerBall = 45;
    private const int BallsInRow = 3;

    private Actor monkey = null!, rabbit = null!, beam = null!, board = null!, equals = null!;
    private Pan left = null!, right = null!;

    protected override void Shoot()
    {
        Backdrop(Backdrops.Fair(1));
        board = Board(0, SumY, 2400, 380);
        monkey = Character(Animals.Monkey.Wearing(Hat.Party), -1390, -260);
        rabbit = Character(Animals.Rabbit, 1390, -260);
        (left, right) = (new(-Arm, Thing(Tray, -Arm, PanY).Fade(1, 0)), new(Arm, Thing(Tray, Arm, PanY).Fade(1, 0)));
        beam = Thing(Beam, 0, BeamY).Fade(1, 0);
        Thing(Foot, 0, BeamY - 110).Fade(1, 0);
        Level();
        Read();
        TryIt();
    }

    private void Level()
    {
        Beat("fair");
        On("Monkey");
        monkey.Hop();
        On("Rabbit");
        rabbit.Hop();
        On("Every ball");
        Load(left, 1, Tint.Blue);
        On("the same");
        Load(right, 1, Tint.Pink);

        Beat("tip");
        // Empty does not move the beam, so it is called while the sides are level: here at 1
        // against 1, and in TryIt at 5 against 5.
        Empty();
        On("puts on");
        Load(left, 5, Tint.Blue);
        board.Come();
        Write(left, "5", Tint.Blue);
        On("Rabbit");
        Load(right, 3, Tint.Pink);
        Write(right, "3", Tint.Pink);
        On("is more");
        left.Balls.Each(ball => ball.Hop(30));
        left.Terms.Pulse();
        rabbit.Feel(Mood.Surprised);

        Beat("level");
        On("two more");
        Load(right, 2, Tint.Orange);
        Write(right, "3 + 2", Tint.Pink, Tint.Orange);
        On("level");
        Cheer();
        On("Both sides");
        PulseInPairs();
    }

    private void Read()
    {
        Beat("sign");
        Feel(Mood.Happy);
        On("two level");
        equals = Together(0, 130, () => Things(Bar, Rows(1, 2, 0, 0, 0, 130))).Draw();
        On("equal sign");
        equals.Pulse();
        On("It means");
        equals.MoveTo(0, SumY).Resize(0.7f);
        On("same amount");
        var meaning = Words("the same amount", 0, 470, 110, Tint.Purple).Come();

        Beat("read");
        Point(left, "five");
        On("same amount");
        meaning.Pulse();
        Point(right, "three");
        Point(left, "five");
        On("equals");
        equals.Pulse();
        Point(right, "three");

        Beat("swap");
        meaning.Go();
        On("swap");
        Swap();
        On("still level");
        Cheer();
        Point(left, "three");
        On("equals");
        equals.Pulse();
        Point(right, "five");

        Beat("both");
        Feel(Mood.Happy);
        On("four");
        // The last of the five balls changes colour but the count stays, so 5 becomes 4 + 1
        // without a Tip.
        right.Balls[4].Paint(Tint.Teal.Lower).Hop();
        Write(right, "4 + 1", Tint.Blue, Tint.Teal);
        Point(left, "three");
        On("equals");
        equals.Pulse();
        Point(right, "four");
    }

    private void TryIt()
    {
        Beat("turn");
        Empty();
        equals.Go();
        On("four");
        // These four balls lie alone, so the difference is clamped to 3, and two more leave the
        // height as it is. Five on the right then bring it to 1, and the last ball in the answer
        // to 0.
        Load(left, 4, Tint.Blue);
        Write(left, "4 + 2", Tint.Blue, Tint.Orange);
        On("two");
        Load(left, 2, Tint.Orange);
        On("five");
        Load(right, 5, Tint.Pink);
        Write(right, "5 + ?", Tint.Pink);
        On("How many");
        equals.Come();
        Feel(Mood.Thinking);

        Beat("answer");
        On("One more");
        Load(right, 1, Tint.Teal);
        Write(right, "5 + 1", Tint.Pink, Tint.Teal);
        On("both sides");
        Cheer();
        Actor[] sixes = [Sign("6", -165, 130, 200, Tint.Purple), Sign("6", 165, 130, 200, Tint.Purple)];
        sixes.Come();
        Point(left, "four");
        On("equals");
        equals.Pulse();
        Point(right, "five");

        Beat("keep");
        On("equal sign");
        equals.Pulse();
        Sign("=", 0, 130, 200, Tint.Purple).Come();
        On("both sides");
        PulseInPairs();
        On("same amount");
        Cheer();
    }

    /// <summary>Balls drop on a pan, and the balance tips by the difference between its sides.</summary>
    private void Load(Pan pan, int count, Tint tint)
    {
        // The height comes from the tray's present place, so that balls fit a pan that has already
        // tipped. It is the centre of the lowest row: 110 + 135 - 10 = 235 above the tray's
        // centre.
        var floor = pan.Tray.Place.Y + Tray.Height / 2f + BallSize / 2 - 10;
        // Counting goes on from the balls already there. Whole-number division gives the row: ball
        // 3 starts the second row at the left, 262 above ball 0.
        Actor[] balls =
        [
            .. from i in Enumerable.Range(pan.Balls.Length, count)
               select Act(Sprite("ball", Ball, pan.X + (i % BallsInRow - 1) * BallSize, floor + i / BallsInRow * (BallSize - 8)).Tinted(tint.Lower)),
        ];
        pan.Balls = [.. pan.Balls, .. balls.Each(ball => ball.ComeFrom(0, 300, Actor.Quick))];
        // The tip waits as long as the balls take to fall. The new balls are already in pan.Balls,
        // so it counts them.
        beam.After(Actor.Quick, Tip);
    }

    private void Empty()
    {
        foreach (var pan in new[] { left, right })
        {
            pan.Terms.Go();
            pan.Balls.Go();
            (pan.Terms, pan.Balls) = ([], []);
        }
    }

    private void Tip()
    {
        // 5 against 3 gives 2 × 45 = 90. The clamp keeps the drop within 135, well below Arm, so
        // Asin gets a valid ratio.
        var drop = Math.Clamp(left.Balls.Length - right.Balls.Length, -3, 3) * DropPerBall;
        // An arm of 680 that sinks by 90 turns by asin(90 / 680), about 7.6 degrees, so the beam's
        // ends keep to the height of the pans.
        beam.TurnTo(float.RadiansToDegrees(MathF.Asin(drop / Arm)));
        foreach (var (pan, height) in new[] { (left, PanY - drop), (right, PanY + drop) })
        {
            // The move is measured from where the tray is, so a pan already at its height stays
            // still. Its balls get the same shift and stay on it.
            var by = height - pan.Tray.Place.Y;
            pan.Tray.MoveBy(0, by);
            pan.Balls.Each(ball => ball.MoveBy(0, by));
        }
    }

    private void Swap()
    {
        // Balls and sums only change sides, not height, so the pans must be level. The arrays are
        // exchanged after the loop, because the loop reads them to know which way to send each
        // actor.
        foreach (var pan in new[] { left, right })
            foreach (var actor in pan.Balls.Concat(pan.Terms))
                actor.MoveBy(-2 * pan.X, 0, 1.4f).Hop(pan == left ? 160 : 60, 1.4f);
        (left.Balls, right.Balls, left.Terms, right.Terms) = (right.Balls, left.Balls, right.Terms, left.Terms);
    }

    private void Write(Pan pan, string sum, params Tint[] tints)
    {
        pan.Terms.Go();
        pan.Terms = Sum(sum, pan.X, SumY, SumSize, tints).Come();
    }

    private void Point(Pan pan, string words)
    {
        On(words);
        pan.Terms.Pulse();
        pan.Balls.Each(ball => ball.Hop(30));
    }

    /// <summary>Each ball has a partner on the other side.</summary>
    private void PulseInPairs()
    {
        // Partners share an index, so this needs as many balls on the left as on the right; it is
        // called at 5 and at 6.
        left.Balls.Each(ball => ball.Pulse(), apart: 0.3f);
        right.Balls.Each(ball => ball.Pulse(), apart: 0.3f);
    }

    private void Feel(Mood mood) => new[] { monkey, rabbit }.Each(friend => friend.Feel(mood));

    private void Cheer() => new[] { monkey, rabbit }.Each(friend => friend.Feel(Mood.Cheering).Hop());

    private static Picture Ball => Look.Paint("balance ball", BallSize, BallSize, canvas =>
        canvas.Clay(Brush.Oval(BallSize / 2, BallSize / 2, BallSize / 2 - 4, BallSize / 2 - 4), Color.White));

    private static Picture Bar => Look.Paint("bar of the equal sign", 340, 80, canvas =>
        canvas.Clay(Brush.Rounded(4, 4, 336, 76, 36), Tint.Purple.Lower));

    private static Picture Tray => Look.Paint("balance tray", 900, 220, canvas =>
    {
        canvas.Clay(Brush.Rounded(420, 40, 480, 216, 20), Land.Steel);
        canvas.Clay(Brush.Path("M4 4H896Q880 76 780 76H120Q20 76 4 4Z"), Tint.Yellow.Lower);
    });

    private static Picture Beam => Look.Paint("balance beam", 2 * Arm + 100, 80, canvas =>
        canvas.Clay(Brush.Rounded(4, 4, 2 * Arm + 96, 76, 36), Tint.Red.Lower));

    /// <summary>
    /// The foot's top is 55 above the beam's centre, so the knob, 58 below that top, sits at the
    /// middle of the beam.
    /// </summary>
    private static Picture Foot => Look.Paint("balance foot", 460, 330, canvas =>
    {
        canvas.Clay(Brush.Path("M170 30Q230-24 290 30L450 290Q460 326 420 326H40Q0 326 10 290Z"), Tint.Indigo.Lower);
        canvas.Clay(Brush.Oval(230, 58, 32, 32), Tint.Yellow.Lower);
    });

    /// <summary>A side of the balance, with what lies on it and what is written above it.</summary>
    private sealed record Pan(float X, Actor Tray)
    {
        /// <summary>
        /// The order matters: a ball's index is its place on the pan, from the left and from the
        /// bottom row up.
        /// </summary>
        public Actor[] Balls { get; set; } = [];
        public Actor[] Terms { get; set; } = [];
    }
}
