/*
 * Plays a lesson on counting ten apples, in which the place of an apple in the box shows that it
 * has been counted. Muddle counts one apple twice by mistake, Pick packs all ten with Pack, Spill
 * shows that scattering them leaves ten, and TryIt repeats the count with seven green apples. Pack
 * ties a word, an apple, a cell and a written number together through one index, and the numbers
 * it returns go into the shared array from which RingLast takes the last.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>Pig picks apples. Each gets its number as it goes into a box of two rows of five, so none is counted twice.</summary>
[Lesson("CountingToTen")]
sealed class CountingToTen : Film
{
    private const float TreeX = -960, BoxX = 620, BoxY = 330, CellWidth = 330, CellHeight = 400, GrassY = -400, AppleLift = 65;
    private const int AppleSize = 240;

    /// <summary>
    /// Cells run along the top row first: 0 to 4 lie at y 530 and 5 to 9 at y 130, with x from −40
    /// to 1280.
    /// </summary>
    private static readonly Vector2[] Cells = Rows(5, 2, BoxX, BoxY, CellWidth, CellHeight);

    /// <summary>
    /// The order is also the order of picking, and Muddle and TryIt choose branches by index, so
    /// moving an entry changes which apples they use.
    /// </summary>
    private static readonly Vector2[] Branches =
    [
        new(-480, 440), new(-680, 700), new(-770, 410), new(-560, 160), new(-980, 740),
        new(-1060, 450), new(-900, 150), new(-1270, 660), new(-1200, 190), new(-1410, 400),
    ];

    private Actor pig = null!, box = null!, ring = null!;
    private Actor[] apples = [], numbers = [];

    protected override void Shoot()
    {
        Backdrop(Backdrops.Farm(2).With("apple tree and stall", Orchard));
        box = Together(BoxX, BoxY, () => Cut(0, 0, 5 * CellWidth, 2 * CellHeight, 5, 2, Land.Cream)).Fade(1, 0);
        pig = Character(Animals.Pig.Wearing(Hat.Straw), -560, -290);
        apples = Things("apple", Branches, AppleSize);
        Muddle();
        Pick();
        Spill();
        TryIt();
    }

    private void Muddle()
    {
        Beat("tree");
        apples.Come();
        On("ten");
        var wish = Together(-1230, -330, () =>
        {
            Board(0, 0, 800, 400);
            Sign("10", -260, 0, 170, Tint.Orange);
            Thing("apple", -80, 0, 160);
            Thing("pie", 210, 0, 320);
        }).Come();
        pig.Hop();
        On("How many");
        pig.Feel(Mood.Curious);
        apples.Each(apple => apple.Pulse(), apart: 0.1f);

        Beat("muddle");
        wish.Go();
        var hand = Thing("hand-up", -760, -60, 240).Come();
        // Apple 2 is touched for both "one" and "three". Its two numbers sit 75 above and 75 below
        // its middle, so both can be read.
        foreach (var (word, apple, number, up) in new[] { ("one", 2, "1", 75), ("two", 7, "2", 0), ("three", 2, "3", -75) })
        {
            On(word);
            var at = apples[apple].Pulse().Place;
            hand.MoveTo(at.X, at.Y - 250, 0.35f);
            Sign(number, at.X, at.Y + up, 120).Come();
        }
        On("Oops");
        pig.Feel(Mood.Surprised).Hop();
        Loop(Branches[2].X, Branches[2].Y, 330, 310, Tint.Yellow).Come();
        On("twice");
        apples[2].Pulse();
    }

    private void Pick()
    {
        Beat("trick");
        // Clear removes what isn't listed, here the wish's leftovers: the hand, the loop and the
        // wrong numbers.
        Clear([box, pig, .. apples]);
        pig.Feel(Mood.Happy);
        On("each apple");
        apples.Each(apple => apple.Hop(30), apart: 0.05f);
        On("box");
        var first = Loop(Cells[0].X, Cells[0].Y, CellWidth, CellHeight, Tint.Orange).Come();
        On("just once");
        first.Pulse();

        Beat("five");
        Clear([box, pig, .. apples]);
        numbers = Pack(apples, 0, "one two three four five");
        On("top row");
        var row = Loop(BoxX, Cells[0].Y, 5 * CellWidth + 50, CellHeight + 50, Tint.Orange).Come();
        On("five");
        numbers[4].Pulse();

        Beat("ten");
        row.Go();
        // The second call starts at index 5, so "six" sends apples[5] to the first cell of the
        // lower row. Its numbers are appended, which makes the 10 the last entry for RingLast.
        numbers = [.. numbers, .. Pack(apples, 5, "six seven eight nine ten")];
        On("box is full");
        pig.Feel(Mood.Cheering).Hop();
        apples.Pulse();

        Beat("last");
        pig.Feel(Mood.Happy);
        On("last number");
        // The ring is kept in a field because Spill has to take it away again.
        ring = RingLast();
        On("ten apples");
        apples.Pulse();
        var total = Total(10);
        On("a one");
        total.Pulse();
    }

    private void Spill()
    {
        Beat("spill");
        pig.Feel(Mood.Surprised).Hop();
        numbers.Go();
        ring.Go();
        // Since 7 and 10 share no factor, i * 7 % 10 gives 0, 7, 4, 1, 8, 5, 2, 9, 6, 3: ten
        // different slots, so no two apples land on one spot. A turn of 380 is a full roll plus a
        // tilt of 20.
        foreach (var (i, apple) in apples.Index())
            apple.MoveTo(-100 + i * 7 % 10 * 175, GrassY + (i % 2 == 0 ? 130 : -90), 1.4f).TurnTo(i % 2 == 0 ? 380 : -380, 1.4f);
        On("None came");
        pig.Feel(Mood.Thinking);
        On("still ten");
        pig.Feel(Mood.Cheering);
        apples.Each(apple => apple.Hop(), apart: 0.08f);
    }

    private void TryIt()
    {
        Beat("turn");
        Clear(box, pig);
        var pie = Thing("pie", -60, GrassY, 380).Come();
        On("Your turn");
        pig.Feel(Mood.Happy);
        // Four branches and three more make seven apples, which must match the seven words given
        // to Pack and the 7 given to Total.
        var green = Things("green-apple", [.. Branches[..4], Branches[5], Branches[7], Branches[8]], AppleSize).Come();
        On("How many");
        pig.Feel(Mood.Thinking);
        var question = Sign("?", 700, GrassY + 50, 380, Tint.Orange).Come();

        Beat("answer");
        question.Go();
        pig.Feel(Mood.Happy);
        // Replacing the array, not adding to it, lets RingLast find the 7 here.
        numbers = Pack(green, 0, "one two three four five six seven");
        On("seven green");
        var total = Total(7);
        pig.Feel(Mood.Cheering).Hop();

        Beat("keep");
        On("each thing");
        green.Each(apple => apple.Hop(40), apart: 0.15f);
        On("last number");
        RingLast();
        On("how many");
        total.Pulse();
        pie.Hop();
    }

    /// <summary>On each word the next apple flies into its cell and gets its number. Returns the numbers.</summary>
    private Actor[] Pack(Actor[] picked, int first, string words) =>
    [
        .. words.Split(' ').Select((word, i) =>
        {
            // The words must not outnumber the apples or cells left after the first index, or the
            // lookups below run out of range.
            On(word);
            var cell = Cells[first + i];
            picked[first + i].MoveTo(cell.X, cell.Y + AppleLift, 0.45f).Hop(120, 0.45f);
            return Sign($"{first + i + 1}", cell.X, cell.Y - 120, 140).Come();
        }),
    ];

    /// <summary>
    /// This needs a count that has already put numbers in the array.
    /// </summary>
    private Actor RingLast() => Loop(numbers[^1].Pulse().Place.X, numbers[^1].Place.Y, 250, 180, Tint.Orange).Come();

    /// <summary>A large number in the crown of the empty tree.</summary>
    private Actor Total(int count) => Together(TreeX, 450, () =>
    {
        Board(0, 0, 700, 560);
        Sign($"{count}", 0, 0, 440, Tint.Orange);
    }).Come();

    /// <summary>
    /// Land measures y downwards, so heights from the stage change sign, as in −BoxY. Put moves the
    /// origin to the middle, where the stage has its own.
    /// </summary>
    private static void Orchard(Land land) => land.Put(land.Width / 2, land.Height / 2, 1, () =>
    {
        land.Solid("M-1130 440Q-1040 300-1060-200H-860Q-880 300-790 440Z", 0xB07A4A);
        foreach (var (x, y, radius) in new[] { (-1320, -330, 300), (-600, -310, 320), (-1210, -620, 270), (-720, -630, 270) })
            land.Ball(x, y, radius, 0x1F6B45);
        land.Ball(TreeX, -440, 540, 470, 0x267A4C);
        land.Box(BoxX - 800, 60, BoxX - 710, 330, Land.Wood);
        land.Box(BoxX + 710, 60, BoxX + 800, 330, Land.Wood);
        // The box is 1650 by 800, so this panel leaves a wooden rim of 40 all round. Drawn after
        // the two posts, it covers their tops.
        land.Box(BoxX - 865, -BoxY - 440, BoxX + 865, -BoxY + 440, Land.Wood, 40);
        land.Awning(BoxX - 900, -910, BoxX + 900, -790, 11, land.Accent);
    });
}
