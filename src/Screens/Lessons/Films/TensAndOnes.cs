/*
 * Shoots a lesson film that sorts 23 sticks into two tens and three ones, and then has the viewer
 * read 32 in the same way. Bundle ties the first twenty sticks and returns the two bundles, which
 * Write and TryIt go on to use; the last three sticks stay loose. A bundle is an array of eleven
 * actors, ten sticks and then their ribbon, and Shelve and CountUp depend on the ribbon being
 * last.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>Bear ties his firewood into bundles. Tens are blue, like their ribbons, and ones are orange.</summary>
[Lesson("TensAndOnes")]
sealed class TensAndOnes : Film
{
    private const float TensX = -330, OnesX = 950, SticksY = 330, DigitsY = -70, SnowY = -400, SumY = -425;
    private const float BundlesApart = 470, OnesApart = 290;
    /// <summary>
    /// Sticks in a bundle overlap by 44 - 38 = 6, so ten of them are 9 * 38 + 44 = 386 wide. That
    /// has to stay below BundlesApart, or neighbouring bundles would touch.
    /// </summary>
    private const float StickWidth = 44, StickHeight = 420, InBundle = 38;

    private static readonly Tint Tens = Tint.Blue, Ones = Tint.Orange;

    private Actor bear = null!;
    private Actor[] sticks = [], chart = [];

    protected override void Shoot()
    {
        Backdrop(Backdrops.Snow(2));
        chart = [Column("Tens", TensX, 1520, Tens), Column("Ones", OnesX, 960, Ones)];
        bear = Character(Animals.Bear.Wearing(Hat.Bobble), -1380, -270);
        // The scatter is worked out from i, so it is the same at each showing. 7 and 23 share no
        // factor, so i * 7 % 23 gives the 23 sticks different columns from -850 to 1350: stick 4
        // gets 28 % 23 = 5 and x = -350. The turns run from -65 to 64.
        sticks = [.. Enumerable.Range(0, 23).Select(i =>
            Act(Sprite("stick", Stick, -850 + i * 7 % 23 * 100, -370 + i % 3 * 70).Turned(i * 47 % 130 - 65)))];
        Actor[][] bundles = Bundle();
        Write(bundles);
        TryIt(bundles);
    }

    private Actor[][] Bundle()
    {
        Beat("pile");
        sticks.Each(stick => stick.ComeFrom(-500, 700), apart: 0.08f);
        On("muddle");
        bear.Feel(Mood.Surprised).Hop();
        On("How many");
        bear.Feel(Mood.Thinking);
        var question = Sign("?", 250, 420, 520, Ones).Come();

        Beat("count");
        question.Go();
        bear.Feel(Mood.Happy);
        var row = Row(10, 150, SticksY, 250);
        var numbers = new List<Actor>();
        // The cue words run in step with the first ten sticks: word i places stick i and shows the
        // number i + 1.
        foreach (var (i, word) in "one two three four five six seven eight nine ten".Split(' ').Index())
        {
            On(word);
            sticks[i].MoveTo(row[i].X, SticksY, 0.4f).TurnTo(0, 0.4f);
            numbers.Add(Sign($"{i + 1}", row[i].X, SticksY + 330, 170).Come());
        }

        Beat("tie");
        numbers.ForEach(number => number.Go());
        On("Tie");
        var first = Tie(sticks[..10], 150);
        On("ten ones");
        sticks[..10].Each(stick => stick.Hop(40), apart: 0.1f);
        On("one ten");
        first[^1].Pulse();
        var name = Words("1 ten", 150, SticksY + 340, 190, Tint.Navy).Come();
        bear.Feel(Mood.Cheering).Hop();

        Beat("again");
        name.Go();
        bear.Feel(Mood.Happy);
        first.Each(part => part.MoveBy(-1050, 0));
        On("ten more");
        sticks[10..20].MoveTo(Row(10, 450, SticksY, 190), apart: 0.05f).Each(stick => stick.TurnTo(0));
        On("Tie");
        var second = Tie(sticks[10..20], 450);
        On("three sticks");
        sticks[20..].MoveTo(Row(3, OnesX, SnowY + 40, OnesApart)).Each(stick => stick.TurnTo(0));
        On("too few");
        sticks[20..].Each(stick => stick.Hop(), apart: 0.2f);
        return [first, second];
    }

    private void Write(Actor[][] bundles)
    {
        Beat("sort");
        chart[0].Come();
        Shelve(bundles);
        On("two tens");
        var two = Sign("2", TensX, DigitsY, 300, Tens).Come();
        On("Loose");
        chart[1].Come();
        sticks[20..].MoveTo(Row(3, OnesX, SticksY, OnesApart), apart: 0.15f);
        On("three ones");
        var three = Sign("3", OnesX, DigitsY, 300, Ones).Come();

        Beat("quick");
        var counted = CountUp(bundles, sticks[20..], "ten twenty twenty-one twenty-two twenty-three");

        Beat("write");
        counted.Go();
        var sum = Sum("20 + 3 =", 0, SumY, 280, Tens, Ones);
        On("two");
        two.Pulse();
        Tell(sum, "twenty");
        On("three");
        three.Pulse();
        Tell(sum[1..], "stands", "three", "make");
        Join(2, 3);
        bear.Feel(Mood.Cheering).Hop();
    }

    private void TryIt(Actor[][] two)
    {
        Beat("turn");
        Clear([bear, .. chart, .. two[0], .. two[1], .. sticks[20..22]]);
        bear.Feel(Mood.Happy);
        On("three bundles");
        // Too few loose sticks are left for another ten, so the third bundle gets new ones,
        // already closed up at 140. That is the last of three places around TensX, so Shelve
        // leaves it there and shifts the other two by -235.
        var more = Things(Stick, Row(10, TensX + BundlesApart, SticksY, InBundle)).Come();
        Actor[][] bundles = [.. two, [.. more, Ribbon(TensX + BundlesApart).Come()]];
        Shelve(bundles);
        On("two loose");
        sticks[20..22].MoveTo(Row(2, OnesX, SticksY, OnesApart));
        On("How many");
        bear.Feel(Mood.Thinking);
        var question = Sign("?", 450, SumY, 300, Ones).Come();

        Beat("answer");
        bear.Feel(Mood.Happy);
        var counted = CountUp(bundles, sticks[20..22], "ten twenty thirty thirty-one thirty-two");
        question.Go();
        Actor[] digits = [Sign("3", TensX, DigitsY, 300, Tens), Sign("2", OnesX, DigitsY, 300, Ones)];
        Tell(digits, "three tens", "two ones");
        On("make");
        var sum = Sum("30 + 2 =", 0, SumY, 280, Tens, Ones).Come();
        var number = Join(3, 2);

        Beat("keep");
        sum.Go();
        counted.Go();
        number.Each(digit => digit.MoveBy(-300, 0));
        Thing("log", -850, SnowY - 90, 250).Come();
        Thing("fire", -850, SnowY + 20, 300).Bobbing().Come();
        bear.Feel(Mood.Cheering).Hop();
        foreach (var (i, side) in new[] { "left", "right" }.Index())
        {
            On(side);
            number[i].Pulse();
            digits[i].Pulse();
            // i * 2 - 1 is -1 for the left digit and 1 for the right, so the line leaves the
            // number on its outer side and meets the column's digit on its inner side.
            Line(number[i].Place.X + (i * 2 - 1) * 110, SnowY, digits[i].Place.X - (i * 2 - 1) * 110, DigitsY - 60, i == 0 ? Tens : Ones).Draw();
        }
    }

    /// <summary>Ten sticks close up and get a ribbon, which is the last of the parts returned.</summary>
    private Actor[] Tie(Actor[] ten, float x)
    {
        // The wait lets the sticks close up before the ribbon comes on. The array must hold ten
        // sticks, since the ribbon's width and its label are fixed.
        ten.MoveTo(Row(10, x, SticksY, InBundle));
        Later(Actor.Calm);
        return [.. ten, Ribbon(x).Come()];
    }

    private Actor Ribbon(float x) => Together(x, SticksY, () =>
    {
        Box(0, 0, 10 * InBundle + 30, 70, Tens.Lower);
        Dots([new(0, 0)], 170, Color.White);
        Sign("10", 0, 0, 110, Tens);
    });

    /// <summary>
    /// Spreads the bundles evenly around TensX. The shift is measured from the ribbon, which stands
    /// at the bundle's centre, and applied to all the parts, so they keep their spacing.
    /// </summary>
    private static void Shelve(Actor[][] bundles)
    {
        foreach (var (bundle, place) in bundles.Zip(Row(bundles.Length, TensX, SticksY, BundlesApart)))
        {
            var by = place.X - bundle[^1].Place.X;
            bundle.Each(part => part.MoveBy(by, 0));
        }
    }

    /// <summary>Counts the bundles in tens, and on from there in ones. Returns the numbers.</summary>
    private Actor[] CountUp(Actor[][] bundles, Actor[] loose, string words)
    {
        var (total, numbers) = (0, new List<Actor>());
        // Chunk(1) wraps each loose stick in an array, so that bundles and sticks go through one
        // loop. Zip stops at the shorter side, so there must be a word for each: two bundles and
        // three sticks need five, and total runs 10, 20, 21, 22, 23.
        foreach (var (parts, word) in bundles.Concat(loose.Chunk(1)).Zip(words.Split(' ')))
        {
            On(word);
            var isBundle = parts.Length > 1;
            total += isBundle ? 10 : 1;
            parts.Each(part => part.Hop(30));
            // The last part is a bundle's ribbon or the loose stick itself, so the number is
            // centred over either.
            numbers.Add(Sign($"{total}", parts[^1].Place.X, SticksY + 300, 140).Come());
        }
        return [.. numbers];
    }

    /// <summary>The two digits come down from their columns and stand side by side.</summary>
    private Actor[] Join(int tens, int ones) =>
    [
        Sign($"{tens}", TensX, DigitsY, 300, Tens).Come().MoveTo(690, SumY),
        Sign($"{ones}", OnesX, DigitsY, 300, Ones).Come().MoveTo(880, SumY),
    ];

    private Actor Column(string name, float x, int width, Tint tint) => Together(x, 330, () =>
    {
        Board(0, 0, width, 1160);
        Words(name, 0, 480, 140, tint);
    });

    private static Picture Stick => Look.Paint("firewood", StickWidth, StickHeight, canvas =>
    {
        var wood = Brush.Rounded(4, 3, StickWidth - 4, StickHeight - 3, 16);
        using var bark = Brush.Stroke(0x7A4A26, 5);
        // The outline goes on before the body and the grain after it, or the body would cover the
        // grain.
        canvas.DrawPath(wood, bark);
        canvas.Clay(wood, 0xC98648);
        canvas.Draw("M18 60v50M27 300v60", bark);
    });
}
