/*
 * Plays a lesson on written addition with carrying, 27 + 15 and then 36 + 17, in which blocks and
 * digits act side by side. Deliver brings the blocks, sorts them on the mats and writes the digits
 * down; Add and TryIt then work through the ones, Trade ten of them for a rod, Carry a 1 and
 * finish with AddTens. These steps share rods, ones and the digit arrays and pick blocks by index,
 * so the order inside the arrays matters as much as the order of the calls.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>Dog adds blocks beside the written sum. His own are blue, those that arrive orange, and the rod made of ten ones is pink.</summary>
[Lesson("AddingTwoDigitNumbers")]
sealed class AddingTwoDigitNumbers : Film
{
    /// <summary>
    /// A rod is ten blocks, 920 high, so its centre at −400 + 460 = 60 stands it on the ground.
    /// Five rods from −990 in steps of 140 end at −430, which centres them on the tens mat at −710.
    /// </summary>
    private const float Block = 92, Ground = -400, RodY = Ground + 5 * Block, FirstRodX = -990, RodsApart = 140, OnesX = -60, OnesApart = 125;
    private const float TensDigitX = 1130, OnesDigitX = 1370, CarryY = 700, UpperY = 450, LowerY = 150, ResultY = -220, DigitSize = 300;

    private static readonly Tint Own = Tint.Blue, Arrived = Tint.Orange, Traded = Tint.Pink, Result = Tint.Purple;

    private Actor dog = null!;
    /// <summary>
    /// Blocks that were there come before those that arrived, and a traded rod is added last. In
    /// the digit arrays, index 0 is the upper number and 1 the lower.
    /// </summary>
    private Actor[] boards = [], rods = [], ones = [], tensDigits = [], onesDigits = [];

    protected override void Shoot()
    {
        Backdrop(Backdrops.Yard(1));
        boards = [Mat("Tens", -710, 800), Mat("Ones", 190, 920), Board(1170, 190, 880, 1380)];
        dog = Character(Animals.Dog.Wearing(Hat.Builder), -1390, -270);
        Deliver();
        Add();
        TryIt();
    }

    private void Deliver()
    {
        Beat("blocks");
        // Whole-number division splits 27 into two rods, at x −580 and −440, and seven ones: five
        // in a pile at −200 and two in the next at −75.
        var (ownRods, ownOnes) = Heap(27, -580, Own);
        Actor[] own = [.. ownRods, .. ownOnes];
        own.Each(part => part.ComeFrom(0, 500), apart: 0.25f);
        On("twenty-seven");
        var sum = Sum("27 + 15 = ?", 100, 740, 280, Own, Arrived);
        sum[0].Come();
        On("fifteen");
        var (newRods, newOnes) = Heap(15, 300, Arrived);
        Actor[] load = [.. newRods, .. newOnes];
        var lorry = Thing("lorry", 1150, Ground + 190, 520).ComeFrom(900, 0);
        // The load has the same shift as the lorry, so it seems to ride in on it.
        load.Each(part => part.ComeFrom(900, 0));
        sum[1..3].Come();
        On("How many");
        sum[3..].Come();
        dog.Feel(Mood.Thinking);
        (rods, ones) = ([.. ownRods, .. newRods], [.. ownOnes, .. newOnes]);

        Beat("rods");
        dog.Feel(Mood.Happy);
        On("ten blocks");
        var ten = Bracket(-640, Ground + 10 * Block, -640, Ground, "10").Come();
        // Averaging x centres a label on the blocks themselves. The seven ones give (5 × −200 + 2
        // × −75) / 7, about −164, nearer to the full pile.
        foreach (var (words, blocks, worth, tint) in new[]
            { ("two tens", ownRods, "20", Own), ("seven ones", ownOnes, "7", Own), ("one ten", newRods, "10", Arrived), ("five ones", newOnes, "5", Arrived) })
        {
            On(words);
            blocks.Each(block => block.Hop(40));
            Sign(worth, blocks.Average(block => block.Place.X), Ground - 110, 160, tint).Come();
        }
        ten.Go();
        lorry.Stretch(-1, 0.3f).GoBy(900, 0);

        Beat("sort");
        Clear([dog, .. rods, .. ones]);
        boards[0].Come();
        On("tens");
        rods.MoveTo([.. rods.Select((_, i) => RodPlace(i))]);
        On("ones");
        boards[1].Come();
        // Ones 0 to 9 fill two columns at x −60 and 65 from the bottom up. Number 10 starts a new
        // pair of columns at 315, so the gap at 190 sets the first ten apart.
        ones.MoveTo([.. ones.Select((_, i) => OnePlace(i))], apart: 0.04f);
        On("We write");
        boards[2].Come();
        WriteDown(27, 15);
    }

    private void Add()
    {
        Beat("ones");
        var column = Ring(OnesDigitX);
        Point("seven", onesDigits[0], ones[..7]);
        Point("five", onesDigits[1], ones[7..]);
        On("twelve");
        var twelve = AllOnes();
        On("more than ten");
        // The loop is centred between the two columns and on the third of the five rows, where
        // OnePlace(4) lies, so it holds just the first ten.
        var ten = Loop(OnesX + OnesApart / 2, OnePlace(4).Y, 2 * OnesApart + 60, 5 * OnesApart + 50, Traded).Come();
        dog.Feel(Mood.Surprised).Hop();

        Beat("rod");
        ten.Go();
        twelve.Go();
        dog.Feel(Mood.Curious);
        Trade("It moves");

        Beat("carry");
        dog.Feel(Mood.Happy);
        On("above");
        var carry = Carry();
        On("two ones");
        // Trade hides the first ten ones but leaves them in the array, so index 10 is still the
        // first one left over.
        ones[10..].Pulse();
        On("two below");
        Answer(2, OnesDigitX, ones[10]);

        Beat("tens");
        column.Go();
        AddTens(carry, "two", 4, "four");
        On("forty-two");
        Cheer();
    }

    private void TryIt()
    {
        Beat("turn");
        Clear([dog, .. boards]);
        dog.Feel(Mood.Thinking);
        On("thirty-six");
        // Three rods and six ones are blue for 36, one rod and seven ones orange for 17. AddTens
        // and the slices below rely on this order.
        rods = [.. Enumerable.Range(0, 4).Select(i => Rod(RodPlace(i).X, i < 3 ? Own : Arrived))];
        ones = [.. Enumerable.Range(0, 13).Select(i => One(OnePlace(i), i < 6 ? Own : Arrived))];
        rods[..3].Come();
        ones[..6].Come();
        WriteDown(36, 17);
        On("seventeen");
        rods[3].Come();
        ones[6..].Come();
        var question = Sign("?", (TensDigitX + OnesDigitX) / 2, ResultY, DigitSize, Result).Come();

        Beat("trade");
        question.Go();
        dog.Feel(Mood.Happy);
        var column = Ring(OnesDigitX);
        Point("six", onesDigits[0], ones[..6]);
        Point("seven", onesDigits[1], ones[6..]);
        On("thirteen");
        var thirteen = AllOnes();
        Trade("It moves");
        thirteen.Go();
        // No spoken cue stands between the trade and the carry here, so this wait gives the rod
        // time to travel before its 1 flies off.
        Later(Actor.Calm);
        var carry = Carry();
        On("ones");
        Answer(3, OnesDigitX, ones[10]);

        Beat("answer");
        column.Go();
        AddTens(carry, "three", 5, "five");
        On("fifty-three");
        Cheer();

        Beat("keep");
        Clear(dog, boards[0], boards[1]);
        ones = [.. Enumerable.Range(0, 10).Select(i => One(OnePlace(i), Own))];
        ones.Come();
        // With no rods left, Trade sends the new one to the first place on the tens mat.
        rods = [];
        Trade("trade");
        Later(Actor.Calm);
        Together(1170, 190, () =>
        {
            Board(0, 0, 880, 1380);
            foreach (var place in Rows(2, 5, -240, 0, OnesApart, OnesApart))
                One(place, Own);
            Sign("=", 20, 0, 260);
            Cut(250, 0, Block, 10 * Block, 1, 10, Traded.Lower);
        }).Come();
    }

    /// <summary>On "ten ones" the first ten stack up to a rod, and on the words given it joins the other rods.</summary>
    private void Trade(string moves)
    {
        On("ten ones");
        var x = OnePlace(0).X;
        // Rows runs from the top down, so reversing it sends ones[0] to the bottom of the stack,
        // near where it already lies.
        ones[..10].MoveTo([.. Rows(1, 10, x, RodY, 0, Block).Reverse()], apart: 0.03f).Each(one => one.Paint(Traded.Lower, Actor.Calm));
        On(moves);
        // The stacked ones vanish and a rod of the same tint appears in the same place, both in
        // zero time, so the swap doesn't show.
        ones[..10].Each(one => one.Fade(0, 0));
        // rods.Length is read before the new array is stored, so it is the index of the next free
        // place: three rods give place 3, at x −570.
        rods = [.. rods, Rod(x, Traded).Fade(1, 0).MoveTo(RodPlace(rods.Length).X, RodY).Hop(120, Actor.Calm)];
    }

    private Actor AllOnes() => Sign($"{ones.Length}", 190, 480, 240, Result).Come();

    /// <summary>
    /// The 1 starts at the x of the newest rod, so Trade must have added that rod first.
    /// </summary>
    private Actor Carry() => Sign("1", TensDigitX, CarryY, 170, Traded).ComeFrom(rods[^1].Place.X - TensDigitX, -150);

    private void AddTens(Actor carry, string upper, int total, string totalSaid)
    {
        var column = Ring(TensDigitX);
        // From the top down: the last rod is the carried ten, those before the last two belong to
        // the upper number, and the last but one to the lower. The lower tens digit is spoken as
        // "one", which fits 15 and 17.
        Point("one", carry, rods[^1..]);
        Point(upper, tensDigits[0], rods[..^2]);
        Point("one", tensDigits[1], rods[^2..^1]);
        On(totalSaid);
        Answer(total, TensDigitX, rods[1]);
        column.Go();
    }

    /// <summary>A digit of the answer flies from the blocks that it counts to its place below the line.</summary>
    private void Answer(int digit, float x, Actor from) => Sign($"{digit}", x, ResultY, DigitSize, Result).ComeFrom(from.Place.X - x, 0);

    private void Point(string word, Actor digit, Actor[] blocks)
    {
        On(word);
        digit.Pulse();
        blocks.Each(block => block.Hop(40));
    }

    private void Cheer()
    {
        dog.Feel(Mood.Cheering).Hop();
        Loop((TensDigitX + OnesDigitX) / 2, ResultY, 560, 360, Result).Come();
    }

    /// <summary>
    /// Reaching from −20 to 820, the ring holds the carry and both digits and ends just above the
    /// line at −30.
    /// </summary>
    private Actor Ring(float x) => Loop(x, 400, 240, 840, Tint.Yellow).Come();

    private void WriteDown(int upper, int lower)
    {
        // Division and remainder by 10 split the number: 27 gives 2 and 7. Both numbers need
        // exactly two digits to fit the columns.
        tensDigits = [Sign($"{upper / 10}", TensDigitX, UpperY, DigitSize, Own), Sign($"{lower / 10}", TensDigitX, LowerY, DigitSize, Arrived)];
        onesDigits = [Sign($"{upper % 10}", OnesDigitX, UpperY, DigitSize, Own), Sign($"{lower % 10}", OnesDigitX, LowerY, DigitSize, Arrived)];
        tensDigits.Come();
        onesDigits.Come();
        Sign("+", 890, LowerY, DigitSize).Come();
        Line(810, -30, 1530, -30).Draw();
    }

    /// <summary>A number as it stands on the ground: its rods, and its ones in piles of five.</summary>
    private (Actor[] Rods, Actor[] Ones) Heap(int number, float x, Tint tint) =>
    (
        [.. Enumerable.Range(0, number / 10).Select(i => Rod(x + i * RodsApart, tint))],
        [.. Enumerable.Range(0, number % 10).Select(i =>
            One(new(x + number / 10 * RodsApart + 100 + i / 5 * OnesApart, Ground + Block / 2 + i % 5 * OnesApart), tint))]
    );

    private Actor Rod(float x, Tint tint) => Together(x, RodY, () => Cut(0, 0, Block, 10 * Block, 1, 10, tint.Lower));

    private Actor One(Vector2 at, Tint tint) => Box(at.X, at.Y, Block, Block, tint.Lower);

    private static Vector2 RodPlace(int i) => new(FirstRodX + i * RodsApart, RodY);

    /// <summary>Ten ones lie in two columns of five, and the rest beside them.</summary>
    private static Vector2 OnePlace(int i) => new(OnesX + (i % 2 + i / 10 * 3) * OnesApart, Ground + Block / 2 + i % 10 / 2 * OnesApart);

    private Actor Mat(string name, float x, int width) => Together(x, 190, () =>
    {
        Board(0, 0, width, 1380);
        Words(name, 0, 560, 150);
    });
}
