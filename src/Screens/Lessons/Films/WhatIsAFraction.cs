/*
 * Films what a fraction is, on a pie, a long cake and a number line along which a frog hops. Shoot
 * makes the guests and the plate and runs the scenes in an order that matters: Share fills
 * quarters, which Write and Keep use again, and CakeAndLine shrinks the friends and sets the board
 * that TryIt keeps. Cuts of the pie are given in turns, clockwise from the top, and OnQuarter
 * numbers the quarters the same way. At turns a count of parts into an x, so that marks, hops and
 * written fractions line up.
 */
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using static System.FormattableString;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>A pie, a long cake and a frog's hops. The equal parts of the whole are blue, those that are counted pink.</summary>
[Lesson("WhatIsAFraction")]
sealed class WhatIsAFraction : Film
{
    /// <summary>
    /// Whole is the width of the cake and also the distance from 0 to 1 on the line, from x = -1000
    /// to 1000, so the cuts of the cake lie over the marks. It is a float, so Whole / Slices keeps
    /// its fraction, about 666.7.
    /// </summary>
    private const float PieY = 270, PieSize = 1040, FriendsY = -290, Whole = 2000, CakeY = 470, LineY = 270;
    private const float NameY = 35, NameSize = 175;
    private const int FrogHeight = 330, Slices = 3;

    private static readonly Tint Parts = Tint.Blue, Counted = Tint.Pink;

    private static Picture Plate => Look.Paint("pie plate", 1220, 1220, canvas =>
    {
        canvas.Clay(Brush.Oval(610, 610, 604, 604), 0x9ADCF5, 20);
        canvas.Clay(Brush.Oval(610, 610, 570, 570), 0xFFFFFF, 14);
    });

    private static Picture CakePiece => Look.Paint("piece of long cake", Whole / Slices, 320, canvas =>
    {
        // The piece is drawn 500 wide and stretched to its real width, by about 1.33 and only
        // sideways.
        canvas.Scale(Whole / Slices / 500, 1);
        canvas.Clay(Brush.Rounded(4, 20, 496, 316, 22), 0xF2BE6A);
        canvas.Clay(Brush.Rounded(4, 170, 496, 216, 12), 0xE8607A, 6);
        canvas.Clay(Brush.Path("M4 30Q4 4 30 4H470Q496 4 496 30V80q-41 60-82 0q-41 60-82 0q-41 60-82 0q-41 60-82 0q-41 60-82 0q-41 60-82 0Z"), 0xFFF6E4, 10);
    });

    private Actor[] friends = [], quarters = [];
    private Actor plate = null!, board = null!;

    protected override void Shoot()
    {
        Backdrop(Backdrops.Kitchen(3).With("table", Table));
        Cast.Creature[] guests = [Animals.Bear.Wearing(Hat.Chef), Animals.Cat, Animals.Dog, Animals.Frog];
        // The order matters: friends[1..3], the cat and the dog, get the sad faces, and friends[3]
        // is the frog, who leaves when the hops begin.
        friends = [.. guests.Zip([-1400, -920, 920, 1400], (who, x) => Character(who, x, FriendsY, 620))];
        plate = Thing(Plate, 0, PieY);
        Share();
        Write();
        CakeAndLine();
        TryIt();
        Keep();
    }

    private void Share()
    {
        Beat("pie");
        On("one pie");
        plate.Come();
        var pie = Pie(0, 1).Come();
        On("how much");
        Feel(Mood.Thinking);

        Beat("unfair");
        // The pieces are 0.42, 0.1, 0.1 and 0.38 of the pie, so 0 and 3 are the big ones. They are
        // shown at once, before the whole pie goes, so that no gap appears.
        var uneven = Pie(0, 0.42f, 0.52f, 0.62f, 1).Each(piece => piece.Fade(1, 0));
        pie.Go();
        On("like this");
        Spread(uneven, 0, 0.42f, 0.52f, 0.62f, 1);
        On("big");
        new[] { uneven[0], uneven[3] }.Each(piece => piece.Hop(50));
        On("small");
        uneven[1..3].Each(piece => piece.Hop(50));
        Feel(Mood.Surprised);
        On("not fair");
        friends[1..3].Each(friend => friend.Feel(Mood.Sad));

        Beat("equal");
        // The pieces close up again at the pie's own place, and the quarters fade in there before
        // these go, so that the pie stays in sight while its cuts change.
        uneven.Each(piece => piece.MoveTo(0, PieY, Actor.Quick));
        Feel(Mood.Happy);
        Later(0.5f);
        quarters = Pie(0, 0.25f, 0.5f, 0.75f, 1).Each(piece => piece.Fade(1));
        Later(0.5f);
        uneven.Go();
        Spread(quarters, 0, 0.25f, 0.5f, 0.75f, 1);
        Actor[] numbers = [.. Enumerable.Range(0, 4).Select(i => OnQuarter(i, (x, y) => Sign($"{i + 1}", x, y, 240, Parts)))];
        Tell(numbers, "one", "two", "three", "four");
        On("each friend");
        numbers.Go();
        On("one fourth");
        for (var i = 0; i < 4; i++)
            OnQuarter(i, (x, y) => Sign("1/4", x, y, 190)).Come();
        Feel(Mood.Cheering);
    }

    private void Write()
    {
        Beat("bottom");
        Clear([plate, .. quarters, .. friends]);
        Feel(Mood.Happy);
        Board(1140, 490, 980, 800).Come();
        // The three tops lie on one spot; only the first comes now, and the loop below swaps them
        // as berries are added.
        Actor[] tops = [.. Enumerable.Range(1, 3).Select(top => Sign($"{top}", 830, 650, 300, Counted))];
        var bottom = Sign("4", 830, 330, 300, Parts);
        new[] { tops[0], Line(720, 490, 940, 490), bottom }.Come();
        var berry = Berry(0).Come();
        On("bottom");
        bottom.Pulse();
        Tell([Words("denominator##lesson", 1280, 330, 96, Parts)], "denominator");
        On("equal parts");
        quarters.Each(piece => piece.Hop(40), apart: 0.3f);

        Beat("top");
        On("top");
        tops[0].Pulse();
        Tell([Words("numerator##lesson", 1280, 650, 96, Counted)], "numerator");
        On("one fourth");
        berry.Pulse();
        tops[0].Pulse();
        for (var i = 1; i < 3; i++)
        {
            On(i == 1 ? "two" : "three");
            Berry(i).Come();
            tops[i - 1].Fade(0, 0.1f);
            tops[i].Come();
        }
    }

    private void CakeAndLine()
    {
        Beat("cake");
        Clear(friends);
        board = Board(0, 370, 2700, 1080).Come();
        friends.Each(friend => friend.Resize(0.72f).MoveBy(0, -90));
        var cake = Things(CakePiece, Row(Slices, 0, CakeY, Whole / Slices)).Each(piece => piece.ComeFrom(600, 0));
        On("three equal");
        foreach (var (i, piece) in cake.Index())
        {
            Sign($"{i + 1}", piece.Hop(40).Place.X, CakeY - 20, 200, Parts).Come();
            Later(0.25f);
        }
        On("two have");
        Things("strawberry", Row(Slices, 0, CakeY + 240, Whole / Slices)[..2], 230).Each(berry => berry.Come(), apart: 0.25f);
        On("two thirds");
        Bracket(At(0, 3), CakeY - 160, At(2, 3), CakeY - 160, "", Counted).Come();
        var berried = Sign("2/3", At(1, 3), NameY, NameSize, Counted).Come();

        Beat("line");
        On("number");
        berried.Pulse();
        On("whole cake");
        Clear([board, .. cake, .. friends]);
        Line(-Whole / 2 - 120, LineY, Whole / 2 + 200, LineY).Draw();
        var (zero, one) = (End(0), End(1));
        Tell([zero.Mark], "zero");
        zero.Number.Come();
        Tell([one.Mark], "one");
        one.Number.Come();
        On("its cuts");
        Marks(Slices);

        Beat("hop");
        cake.Each(piece => piece.MoveBy(0, 255));
        // Frog() puts another frog on the line, so the one among the friends goes first; Keep
        // fades him in again.
        friends[3].Go();
        var frog = Frog();
        foreach (var (i, word) in "one two three".Split(' ').Index())
        {
            On(word);
            Jump(frog, i + 1, Slices);
            // 3/3 will be written at x = 1000, where the 1 stands, so the 1 moves to 1250 and
            // leaves room for "=" at 1140.
            if (i == Slices - 1)
                one.Number.MoveBy(250, 0, Actor.Quick);
            Later(Actor.Quick);
            Sign($"{i + 1}/{Slices}", At(i + 1, Slices), NameY, NameSize, Counted).Come();
        }
        On("one whole");
        Sign("=", At(1, 1) + 140, NameY, 150).Come();
        one.Number.Pulse();
        frog.Feel(Mood.Cheering);
        cake.Each(piece => piece.Hop(20));
    }

    private void TryIt()
    {
        Beat("turn");
        Clear([board, .. friends]);
        On("new line");
        Line(-Whole / 2 - 120, LineY, Whole / 2 + 200, LineY).Draw();
        new[] { End(0), End(1) }.SelectMany(end => new[] { end.Mark, end.Number }).ToArray().Come();
        Marks(4);
        var frog = Frog();
        On("hops");
        // Later runs after each jump, and its 0.7 is longer than the jump's 0.6, so the frog lands
        // before he hops again.
        for (var i = 1; i <= 3; i++, Later(0.7f))
            Jump(frog, i, 4);
        On("which");
        var question = Sign("?/?", At(3, 4), NameY, NameSize, Tint.Orange).Come();
        Feel(Mood.Thinking);

        Beat("answer");
        On("four equal");
        var steps = Cut(0, LineY - 10, Whole, 64, 4, 1, Parts.Upper);
        steps.Each(step => step.Come(), apart: 0.35f);
        On("three");
        steps[..3].Each(step => step.Paint(Counted.Upper).Hop(30), apart: 0.3f);
        On("three fourths");
        question.Go();
        Sign("3/4", At(3, 4), NameY, NameSize, Counted).Come();
        frog.Feel(Mood.Cheering);
        Feel(Mood.Cheering);
    }

    private void Keep()
    {
        Beat("keep");
        Clear(friends[..3]);
        // This undoes the Resize(0.72f) and MoveBy(0, -90) of CakeAndLine, so the numbers there
        // and here have to change together.
        friends.Each(friend => friend.Resize(1).MoveBy(0, 90).Fade(1));
        plate.Come();
        quarters.Each(piece => piece.Come());
        On("counts");
        for (var i = 0; i < 3; i++, Later(0.3f))
            Berry(i).Come();
        Board(1140, 490, 600, 760).Come();
        Sign("3/4", 1140, 490, 340, Counted).Come();
    }

    private void Feel(Mood mood) => friends.Each(friend => friend.Feel(mood));

    /// <param name="cuts">In turns, clockwise from the top.</param>
    private Actor[] Pie(params float[] cuts) => [.. cuts.Zip(cuts[1..], (from, to) => Thing(PiePiece(from, to), 0, PieY))];

    /// <summary>The pieces draw apart, so that the cuts are seen.</summary>
    private static void Spread(Actor[] pieces, params float[] cuts)
    {
        foreach (var (i, piece) in pieces.Index())
        {
            // The mean of two cuts, times 2π, is their sum times π. Sine goes right and cosine up,
            // since 0 is the top: for the first quarter the angle is 45 degrees, and the piece
            // moves about 24 right and 24 up. There has to be one cut more than there are pieces.
            var (right, up) = MathF.SinCos((cuts[i] + cuts[i + 1]) * MathF.PI);
            piece.MoveBy(right * 34, up * 34, Actor.Quick);
        }
    }

    /// <summary>
    /// Quarter 0 is upper right, 1 lower right, 2 lower left and 3 upper left, each 230 from the
    /// pie's middle both ways.
    /// </summary>
    private static Actor OnQuarter(int quarter, Func<float, float, Actor> place) =>
        place(quarter < 2 ? 230 : -230, PieY + (quarter is 0 or 3 ? 230 : -230));

    private Actor Berry(int quarter) => OnQuarter(quarter, (x, y) => Thing("strawberry", x, y, 290));

    /// <summary>
    /// Runs from -1000 at 0 steps to 1000 at all of them: At(3, 4) is 2000 × (0.75 - 0.5) = 500.
    /// Without the cast, 3 / 4 would be 0.
    /// </summary>
    private static float At(int steps, int parts) => Whole * (steps / (float)parts - 0.5f);

    private (Actor Mark, Actor Number) End(int number) =>
        (Line(At(number, 1), LineY - 50, At(number, 1), LineY + 50), Sign($"{number}", At(number, 1), NameY, 220));

    private void Marks(int parts)
    {
        // Starts at 1 and stops before parts, as End makes the marks at 0 and 1; 3 parts give two
        // marks.
        for (var i = 1; i < parts; i++, Later(0.25f))
            Line(At(i, parts), LineY + 45, At(i, parts), LineY - 45, Parts).Draw(Actor.Quick);
    }

    private Actor Frog() => Character(Animals.Frog, At(0, 1), LineY + FrogHeight / 2, FrogHeight).Come();

    /// <summary>The frog hops to a mark, and the way behind him turns pink.</summary>
    private void Jump(Actor frog, int steps, int parts)
    {
        // The frog is expected at steps - 1, where the pink line starts, so callers count up by
        // one from a frog at 0.
        frog.MoveTo(At(steps, parts), frog.Place.Y, 0.6f).Hop(130, 0.6f);
        Line(At(steps - 1, parts), LineY, At(steps, parts), LineY, Counted).Draw(0.6f);
    }

    private static Picture PiePiece(float from, float to) => Look.Paint(Invariant($"pie from {from} to {to}"), PieSize, PieSize, canvas =>
    {
        const float Middle = PieSize / 2;
        // A whole pie is not clipped, since an arc whose ends meet draws nothing.
        if (to - from < 1)
        {
            string Rim(float turns) => Invariant($"{Middle + Middle * MathF.Sin(turns * MathF.Tau):0.#} {Middle - Middle * MathF.Cos(turns * MathF.Tau):0.#}");
            // The large-arc flag is 0, so a piece may be at most half a pie; the widest here is
            // 0.42. Invariant keeps the decimal point that a path needs.
            using var wedge = Brush.Path(Invariant($"M{Middle} {Middle}L{Rim(from)}A{Middle} {Middle} 0 0 1 {Rim(to)}Z"));
            canvas.ClipPath(wedge, SKClipOperation.Intersect, antialias: true);
        }
        canvas.Clay(Brush.Oval(Middle, Middle, Middle - 24, Middle - 24), 0xD9954E);
        canvas.Clay(Brush.Oval(Middle, Middle, Middle - 70, Middle - 70), 0xFFD75E, 24);
        for (var i = 0; i < 32; i++)
        {
            // With the half step, a cut at a quarter, which is 8 steps of 11.25 degrees, falls
            // midway between two knobs of the crust.
            var (right, down) = MathF.SinCos((i + 0.5f) * MathF.Tau / 32);
            canvas.Clay(Brush.Oval(Middle + right * (Middle - 52), Middle + down * (Middle - 52), 48, 48), 0xE8A85C);
        }
    });

    private static void Table(Land land)
    {
        var middle = land.Width / 2;
        // The legs come first, so that the top, from 1270 to 1440, covers their upper ends. The
        // casts keep a decimal separator out of the path.
        land.Rod($"M{(int)middle - 480} 1400V1600M{(int)middle + 480} 1400V1600", 60, Land.Wood);
        land.Box(middle - 640, 1270, middle + 640, 1440, 0xFF9C8A, 30);
        for (var i = -4; i <= 4; i++)
            land.Line($"M{(int)middle + i * 135} 1300V1410", 44, 0x90FFFFFF);
    }
}
