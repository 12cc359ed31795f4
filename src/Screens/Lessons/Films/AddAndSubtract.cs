/*
 * Plays a lesson on adding and taking away, with ducks on a pond and dots on a board. Shoot makes
 * the shared ducks, dots and board, then runs Add, Subtract, TryIt and Keep in that order, which
 * matters because each of them starts from what the one before left on the stage. A duck and its
 * dot share an index and an x, and that is how CrossOut finds the dot of a duck that swam off.
 * Beat and On tie the actions after them to the narration.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>Ducks come and go. Those that were there are blue, those that come orange, those that go pink.</summary>
[Lesson("AddAndSubtract")]
sealed class AddAndSubtract : Film
{
    /// <summary>
    /// Y grows upwards on the stage, so the dots at 650 are above the water at −330.
    /// </summary>
    private const float Water = -330, DotsY = 650, SumY = 340, Apart = 440, Swim = 2;

    private static readonly Tint There = Tint.Blue, Coming = Tint.Orange, Going = Tint.Pink, Result = Tint.Purple;

    private Actor[] ducks = [], dots = [];
    private Actor board = null!;

    protected override void Shoot()
    {
        Backdrop(Backdrops.Meadow(3).With("pond", Pond));
        board = Board(0, 500, 2300, 700);
        // Row centres the places on 0, so the ducks sit at x −880, −440, 0, 440 and 880. They stay
        // unseen until their ComeFrom.
        ducks = Things("duck", Row(5, 0, Water, Apart), 360).Each(duck => duck.Bobbing());
        dots = [.. Dots(Row(5, 0, DotsY, Apart)[..3], 200, There.Lower), .. Dots(Row(5, 0, DotsY, Apart)[3..], 200, Coming.Lower)];
        Add();
        Subtract();
        TryIt();
        Keep();
    }

    private void Add()
    {
        Beat("pond");
        ducks[..3].Each(duck => duck.ComeFrom(1700, 0, 3), apart: 0.3f);
        // A duck outside the sum takes the still empty place of ducks[3] at x 440. The first three
        // set off at 0, 0.3 and 0.6 seconds, so a start at 0.9 keeps their rhythm.
        var passing = Thing("duck", Apart, Water, 360).Bobbing();
        passing.After(0.9f, () => passing.ComeFrom(1700, 0, 2.2f));
        On("ducks go");
        passing.Stretch(-1, 0.3f).GoBy(900, 0, 1.2f);
        On("How many");
        var question = Sign("?", -Apart, 250, 420, Coming).Come();

        Beat("count");
        question.Go();
        var numbers = Count(ducks, "one two three");
        On("three ducks");
        numbers[2].Pulse();
        ducks[..3].Pulse();

        Beat("come");
        numbers.Go();
        On("two more");
        ducks[3..].Each(duck => duck.ComeFrom(900, 0, Swim), apart: 0.3f);
        On("we add");
        // 1.5 × 440 = 660 is midway between the two newcomers at 440 and 880.
        var add = Words("add##lesson", 1.5f * Apart, 50, 200, Coming).Come();

        Beat("all");
        add.Go();
        numbers = Count(ducks, "one two three four five");
        On("five ducks");
        numbers[4].Pulse();
        ducks.Pulse();

        Beat("dots");
        numbers.Go();
        board.Come();
        On("a dot");
        // The shift of −330 − 650 = −980 starts a dot at the height of its duck.
        dots.Each(dot => dot.ComeFrom(0, Water - DotsY), apart: 0.2f);
        On("three dots");
        dots[..3].Pulse();
        On("two dots");
        dots[3..].Pulse();
        On("five dots");
        var five = Bracket(-1000, DotsY - 130, 1000, DotsY - 130, "5", Result).Come();

        Beat("plus");
        five.Go();
        var sum = Sum("3 + 2 = 5", 0, SumY, 280, There, Coming, Result);
        // The terms 3, +, 2, = and 5 have the indexes 0 to 4. Tell pairs actors with cues in
        // order, and the narration names the sign first.
        Tell([sum[1], sum[0]], "plus sign", "three");
        dots[..3].Pulse();
        On("plus");
        sum[1].Pulse();
        Tell(sum[2..], "two");
        dots[3..].Pulse();
        Tell(sum[3..], "equals", "five");
    }

    private void Subtract()
    {
        Beat("go");
        Clear([board, .. ducks, .. dots]);
        // The two orange dots turn blue, because all five ducks now count as those that were
        // there.
        dots.Each(dot => dot.Paint(There.Lower));
        On("one duck");
        ducks[4].Stretch(-1, 0.3f).GoBy(900, 0, Swim);
        CrossOut(4);
        On("we subtract");
        var subtract = Words("subtract##lesson", 0, SumY, 200, Going).Come();
        On("four ducks");
        ducks[..4].Each(duck => duck.Hop(), apart: 0.15f);

        Beat("minus");
        subtract.Go();
        var sum = Sum("5 − 1 = 4", 0, SumY, 280, There, Going, Result);
        Tell([sum[1], sum[0]], "minus sign", "five");
        dots.Pulse();
        On("minus");
        sum[1].Pulse();
        Tell(sum[2..], "one", "equals", "four");
        dots[..4].Pulse();
    }

    private void TryIt()
    {
        Beat("turn");
        // The fifth duck, its dot and the line through that dot aren't listed, so they go, which
        // leaves four pairs for 4 − 3.
        Clear([board, .. ducks[..4], .. dots[..4]]);
        var sum = Sum("4 − 3 = 1", 0, SumY, 280, There, Going, Result);
        Tell(sum, "four");
        ducks[..4].Pulse();
        On("three swim");
        sum[1..3].Come();
        // So slowly that they are still in sight while the child thinks.
        ducks[1..4].Each(duck => duck.Stretch(-1, 0.3f).GoBy(1300, 0, 7.5f));
        Tell(sum[3..], "how many");
        var question = Sign("?", sum[4].Place.X, SumY, 280, Coming).Come();

        Beat("answer");
        On("gone");
        for (var duck = 1; duck < 4; duck++)
            CrossOut(duck);
        // With one word the count stops after ducks[0], the duck that stayed.
        var numbers = Count(ducks, "one");
        dots[0].Pulse();
        question.Go();
        sum[4].Come();
        On("four minus");
        numbers.Go();
        sum.Each(term => term.Pulse(), apart: 0.4f);
    }

    private void Keep()
    {
        Beat("keep");
        Clear(ducks[0]);
        On("more come");
        var visitor = Thing("duck", -Apart, Water, 360).Bobbing().ComeFrom(900, 0, 1.2f);
        Rule(-560, "+", "add##lesson", Coming).Come();
        On("some go");
        visitor.Stretch(-1, 0.3f).GoBy(1100, 0, Swim);
        Rule(560, "−", "subtract##lesson", Going).Come();
    }

    /// <summary>The dot of a duck that has left.</summary>
    private void CrossOut(int duck)
    {
        var dot = dots[duck].Paint(Going.Upper).Place;
        Line(dot.X - 110, dot.Y - 110, dot.X + 110, dot.Y + 110, Going).Draw();
    }

    private Actor Rule(float x, string sign, string word, Tint tint) => Together(x, 480, () =>
    {
        Board(0, 0, 900, 660);
        Sign(sign, 0, 110, 420, tint);
        Words(word, 0, -160, 160, tint);
    });

    private static void Pond(Land land)
    {
        var middle = land.Width / 2;
        land.Ball(middle, 1385, 1560, 265, 0xEBD9A4);
        land.Ball(middle, 1380, 1510, 235, 0x6CCBF2);
        // Fourteen waves, 88 wide and 185 apart, run from 1250 left of the middle to 1243 right of
        // it. The casts keep decimal separators out of the path text.
        for (var i = 0; i < 14; i++)
            land.Line($"M{(int)(middle - 1250 + i * 185)} {(int)land.Roll(1290, 1500)}q22 16 44 0q22 16 44 0", 7, 0x90FFFFFF);
    }
}
