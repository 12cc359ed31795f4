/*
 * Plays a lesson that shares 8 lollipops and 12 cookies among 2, 3 and 4 bags, then sets the same
 * task with 10 and 15. Shoot makes the panda, the board and five bags once, and its steps run in a
 * fixed order because they share the fields bags and stocks. Ask fills stocks, Share moves those
 * sweets into bags, and Product writes the division beside a number. ListFactors, ColumnOf and
 * Ring read the current stocks, so they need an Ask before them.
 */
using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>Sweets are shared into equal gift bags. Lollipops count in pink, cookies in brown, and bags in teal.</summary>
[Lesson("GreatestCommonFactor")]
sealed class GreatestCommonFactor : Film
{
    private const float Middle = 310, BagY = -210, BagsApart = 525, Apart = 150, CountX = -850, StockX = -610;
    private const int SweetSize = 155;

    private static readonly Tint Bagged = Tint.Teal;

    private Actor panda = null!, board = null!;
    private Actor[] bags = [];
    private Stock[] stocks = [];

    /// <summary>The sweets of one kind, with their number and their row on the board.</summary>
    private sealed record Stock(Actor[] Sweets, Actor Number, float Y, float InBagY, Tint Tint)
    {
        public int Count => Sweets.Length;
    }

    /// <summary>
    /// Built anew at each read, so it follows stocks after Ask replaces them. It names the actors
    /// that are still used after a Clear.
    /// </summary>
    private Actor[] Wares => [panda, board, .. bags, .. stocks.SelectMany(stock => stock.Sweets.Append(stock.Number))];

    protected override void Shoot()
    {
        Backdrop(Backdrops.Shop(1));
        panda = Character(Animals.Panda.Wearing(Hat.Party), -1330, -220, 760);
        board = Board(Middle, 570, 2660, 680);
        // The five bags begin in one pile at the middle and Share spreads as many as it needs, so
        // no share can ask for more than five.
        bags = Things(Bag(), [.. Enumerable.Repeat(new Vector2(Middle, BagY), 5)]);
        Beat("gifts");
        board.Come();
        Ask(8, "eight", 12, "twelve", "gift bags");
        TryBags();
        Factors();
        TryIt();
    }

    private void Ask(int lollipops, string lollipopsSaid, int cookies, string cookiesSaid, string bagsSaid)
    {
        On(lollipopsSaid);
        var upper = Bring("lollipop", lollipops, 720, BagY + 60, Tint.Pink);
        On(cookiesSaid);
        // Lollipops must stay at index 0 and cookies at 1, as the later steps and Explain pick
        // them by position.
        stocks = [upper, Bring("cookie", cookies, 420, BagY - 220, Tint.Brown)];
        On(bagsSaid);
        // By the second task Share has left this bag at the left end of its row, so it is set back
        // to the middle with no travel time.
        bags[0].MoveTo(Middle, BagY, 0).Come();
        Sign("?", Middle, BagY - 70, 400, Bagged).Come();
        panda.Feel(Mood.Thinking);
    }

    private void TryBags()
    {
        Beat("two");
        Share(2);
        Explain("four lollipops", "six cookies", 2);
        On("that works");
        panda.Feel(Mood.Cheering).Hop();
        On("can she");
        panda.Feel(Mood.Curious);

        Beat("three");
        Share(3);
        On("cookies");
        Product(stocks[1], 3);
        On("two lollipops");
        Product(stocks[0], 3);
        // Three bags take 2 lollipops each, so sweets 6 and 7 are left, and 6.5 steps from StockX
        // is midway between them.
        Loop(StockX + 6.5f * Apart, stocks[0].Y, 400, 260, Tint.Red).Come();
        panda.Feel(Mood.Surprised);
        On("don't work");
        stocks[0].Sweets[6..].Each(left => left.Hop(40), apart: 0.2f);

        Beat("four");
        Share(4);
        Explain("two lollipops", "three cookies", 4);
        On("nothing");
        panda.Feel(Mood.Cheering).Hop();
    }

    private void Factors()
    {
        Beat("factors");
        panda.Feel(Mood.Happy);
        On("divides");
        bags[..4].Each(bag => bag.Hop(30), apart: 0.15f);
        On("here are");
        Clear(Wares);
        ListFactors(stocks[0]);
        On("and here");
        ListFactors(stocks[1]);

        Beat("common");
        Actor[] common = [Ring(1), Ring(2), Ring(4)];
        Tell(common, "one", "two", "four");
        On("common factors");
        common.Each(ring => ring.Pulse(), apart: 0.2f);
        On("greatest");
        common[..2].Each(ring => ring.Fade(0.25f));
        common[2].Pulse();
        On("four bags");
        NumberBags(4);
        panda.Feel(Mood.Cheering).Hop();
    }

    private void TryIt()
    {
        Beat("turn");
        Clear(panda, board);
        panda.Feel(Mood.Happy);
        Ask(10, "ten", 15, "fifteen", "what is");

        Beat("answer");
        Share(5);
        Later(1);
        foreach (var stock in stocks)
            ListFactors(stock);
        Actor[] common = [Ring(1), Ring(5)];
        Tell(common, "one", "five");
        On("five bags");
        common[0].Fade(0.25f);
        NumberBags(5);
        panda.Feel(Mood.Cheering).Hop();
        On("two lollipops");
        stocks[0].Sweets.Pulse();
        On("three cookies");
        stocks[1].Sweets.Pulse();

        Beat("keep");
        Clear(Wares);
        On("greatest");
        Words("greatest common factor##lesson", 880, 720, 115, Bagged).Come();
        Sign("5", 880, 470, 340, Bagged).Come();
        On("divides both");
        foreach (var stock in stocks)
            Product(stock, 5);
    }

    /// <summary>
    /// Row is given its centre, so half the row's length is added to make it start at StockX: 8
    /// sweets have their centre at -610 + 7 × 75 = -85.
    /// </summary>
    private Stock Bring(string picture, int count, float y, float inBagY, Tint tint) => new(
        Things(picture, Row(count, StockX + (count - 1) * Apart / 2, y, Apart), SweetSize).Come(),
        Sign($"{count}", CountX, y, 200, tint).Come(), y, inBagY, tint);

    /// <summary>So many bags line up and get equal shares. What is left over goes back to the board.</summary>
    private void Share(int count)
    {
        Clear(Wares);
        panda.Feel(Mood.Happy);
        var places = Row(count, Middle, BagY, BagsApart);
        // Bags beyond count are not taken away, so the counts rise from call to call: 2, 3, 4,
        // then 5.
        bags[..count].MoveTo(places).Each(bag => bag.Fade(1));
        foreach (var stock in stocks)
        {
            var each = stock.Count / count;
            // More than 3 sweets stand in two rows, 6 of them as 3 by 2. A share above 3 must be
            // even, since halving 5 would give places for only 4.
            var (columns, rows) = each > 3 ? (each / 2, 2) : (each, 1);
            var shares = places.SelectMany(bag => Rows(columns, rows, bag.X, stock.InBagY, Apart - 6, Apart - 10));
            var left = Enumerable.Range(each * count, stock.Count % count).Select(i => new Vector2(StockX + i * Apart, stock.Y));
            // The places in the bags come first, bag by bag, so the last sweets of the array are
            // the ones left over, which TryBags relies on.
            stock.Sweets.MoveTo([.. shares, .. left], apart: 0.06f);
        }
    }

    private void Explain(string lollipopsSaid, string cookiesSaid, int count)
    {
        foreach (var (stock, said) in stocks.Zip([lollipopsSaid, cookiesSaid]))
        {
            On(said);
            stock.Sweets.Pulse();
            Product(stock, count);
        }
    }

    /// <summary>Beside the stock's number: bags times share, and what is left.</summary>
    private void Product(Stock stock, int count)
    {
        // 8 by 3 gives 2 and 2 over, so the line reads 8 = 3 × 2 + 2. With nothing over, the
        // second part is left out.
        var (each, left) = Math.DivRem(stock.Count, count);
        Sum($"= {count} × {each}", -410, stock.Y, 180, Bagged, stock.Tint).Come();
        if (left > 0)
            Sum($"+ {left}", 20, stock.Y, 180, Tint.Red).Come();
    }

    private void ListFactors(Stock stock)
    {
        Line(CountX + 170, stock.Y + 110, CountX + 170, stock.Y - 110, stock.Tint).Draw(0.3f);
        Actor[] factors = [.. Enumerable.Range(1, stock.Count).Where(n => stock.Count % n == 0)
            .Select(factor => Sign($"{factor}", ColumnOf(factor), stock.Y, 180, stock.Tint))];
        factors.Each(factor => factor.Come(), apart: 0.15f);
    }

    /// <summary>Every factor of either number has a column, so the common ones stand one over the other.</summary>
    private float ColumnOf(int factor) =>
        -440 + 305 * Enumerable.Range(1, factor - 1).Count(n => stocks.Any(stock => stock.Count % n == 0));

    /// <summary>
    /// ColumnOf counts the smaller factors of either number: for 8 and 12, the 4 has 1, 2 and 3
    /// before it, so its x is -440 + 3 × 305 = 475. The y of 570 is midway between the rows at 720
    /// and 420.
    /// </summary>
    private Actor Ring(int factor) => Loop(ColumnOf(factor), 570, 240, 560, Bagged);

    private void NumberBags(int count)
    {
        // Reads where the bags stand, so it must follow a Share with the same count.
        Actor[] numbers = [.. bags[..count].Select((bag, i) => Sign($"{i + 1}", bag.Place.X, BagY + 290, 140, Bagged))];
        numbers.Each(number => number.Come(), apart: 0.2f);
    }

    private static Picture Bag() => Look.Paint("gift bag", 500, 800, canvas =>
    {
        using SKPaint handle = Brush.Stroke(Tint.Yellow.Lower, 22), paper = Brush.Vertical(130, 800, Bagged.Upper, Bagged.Lower);
        using SKPaint window = Brush.Fill(0xF4FFFC), knot = Brush.Fill(Tint.Yellow.Upper);
        canvas.DrawRoundRect(4, 125, 492, 672, 44, 44, paper);
        canvas.DrawRoundRect(24, 175, 452, 600, 34, 34, window);
        canvas.Draw("M140 148C130 -24 370 -24 360 148", handle);
        // Mirrored about 250, half the bag's width, the knot at 140 gets a partner at 360, and the
        // two sit on the ends of the handle.
        canvas.BothSides(() => canvas.DrawCircle(140, 148, 18, knot), 250);
    });
}
