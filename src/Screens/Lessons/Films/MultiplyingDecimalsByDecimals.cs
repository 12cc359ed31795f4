/*
 * Shoots a lesson film that works out 0.3 × 0.4 on a square cake and then sets 0.2 × 0.3 as an
 * exercise. Shoot first makes the lasting actors, because the scenes read them from fields, and
 * then runs Ask, Tenths, Hundredths, Multiply and TryIt in that order. The bracket that Tenths
 * returns is handed to the next two scenes, which pass it to Clear among the actors they still
 * use. Positions follow from Cell, Left and Top, with y growing upwards.
 */
using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>A square cake becomes the hundred grid. Strips of icing are pink, rows blue, and what lies in both is purple.</summary>
[Lesson("MultiplyingDecimalsByDecimals")]
sealed class MultiplyingDecimalsByDecimals : Film
{
    private const float Cell = 106, Side = 10 * Cell, Left = -860, Top = 560, Right = Left + Side, Bottom = Top - Side;
    private const float CakeX = Left + Side / 2, CakeY = Top - Side / 2, BoardX = 980, UpperY = 330, LowerY = -150, Cutting = 0.17f;

    private static readonly Tint Iced = Tint.Pink, Across = Tint.Blue, Result = Tint.Purple;

    private Actor mouse = null!, cake = null!, board = null!;
    private Actor[] icing = [], cuts = [], written = [];

    /// <summary>
    /// Built afresh at each read, so it includes whatever written holds at that moment. The icing
    /// is missing because it comes on after the first use; scenes that need it add it themselves.
    /// </summary>
    private Actor[] Table => [mouse, cake, board, .. cuts, .. written];

    protected override void Shoot()
    {
        Backdrop(Backdrops.Diner(1));
        mouse = Character(Animals.Mouse.Wearing(Hat.Chef), -1300, -200, 800);
        cake = Thing(Cake(), CakeX, CakeY);
        board = Board(BoardX, 90, 1300, 1200);
        // Ten columns are laid out and the first four kept, which puts the strips on the grid's
        // left columns instead of around the middle of the cake.
        icing = Things(Icing(), Row(10, CakeX, CakeY, Cell)[..4]);
        var steps = Enumerable.Range(1, 9).Select(i => i * Cell).ToArray();
        // Nine cuts make ten parts. The upright cuts must come first, since the scenes take them
        // as cuts[..9] and the level ones as cuts[9..].
        cuts =
        [
            .. steps.Select(step => Line(Left + step, Top, Left + step, Bottom, Tint.Brown)),
            .. steps.Select(step => Line(Left, Top - step, Right, Top - step, Tint.Brown)),
        ];
        Ask();
        var strips = Tenths();
        Hundredths(strips);
        Multiply(strips);
        TryIt();
    }

    private void Ask()
    {
        Beat("cake");
        cake.ComeFrom(-500, 0);
        On("one whole");
        mouse.Hop();
        Bracket(Right, Top + 60, Left, Top + 60, "1").Come();
        On("a corner");
        // This is the block of 12 pieces that Multiply works out; the cherries land on its centre,
        // 2 cells in and 1.5 down.
        Shade(4, 3, Result);
        On("cherries");
        Thing("cherries", Left + 2 * Cell, Top - 1.5f * Cell, 260).ComeFrom(-600, -500).Hop(200, 0.9f);
        On("how much");
        mouse.Feel(Mood.Thinking);
        Sign("?", BoardX - 150, 150, 800, Result).Come();
    }

    /// <summary>Returns the bracket over the icing.</summary>
    private Actor Tenths()
    {
        Beat("tenths");
        Clear(mouse, cake);
        mouse.Feel(Mood.Happy);
        On("cuts");
        Slice(cuts[..9], new(Left + Cell, Bottom + 100), new(Right - Cell, Bottom + 100));
        On("each strip");
        Shade(1, 10, Iced);
        On("one tenth");
        board.Come();
        Write(Sum("1/10 = 0.1", BoardX, 90, 280, Iced, Iced)).Come();

        Beat("icing");
        Clear(Table);
        On("four strips");
        written.Each(term => term.Fade(0.3f));
        icing.Each(strip => strip.ComeFrom(0, 160, 0.5f), apart: 0.45f);
        On("that is");
        Tell(Write(Sum("4/10 = 0.4", BoardX, 90, 280, Iced, Iced)), "four tenths", "or", "zero");
        return OverStrips(4).Come();
    }

    private void Hundredths(Actor strips)
    {
        Beat("across");
        Clear([.. Table, .. icing, strips]);
        On("cuts");
        Slice(cuts[9..], new(Right - 100, Top - Cell), new(Right - 100, Bottom + Cell));
        On("one hundred");
        Write(Sum("10 × 10 = 100", BoardX, UpperY + 100, 170)).Come();
        On("each piece");
        Box(Right - Cell / 2, Top - Cell / 2, Cell, Cell, Result.Lower).Come();
        On("one hundredth");
        // Added to written without Write, which would take 10 × 10 = 100 off the board. The next
        // Write then removes both sums.
        written = [.. written, .. Sum("1/100 = 0.01", BoardX, LowerY + 60, 220, Result, Result).Come()];
    }

    private void Multiply(Actor strips)
    {
        Beat("cherries");
        Clear([.. Table, .. icing, strips]);
        On("three tenths");
        Shade(10, 3, Across);
        BesideRows(3).Come();
        var cherries = Cherries(4, 3);
        On("that is");
        var count = Write(Sum("3 × 4 = 12", BoardX, 90, 230, Across, Iced, Result));
        Tell(count, "three rows", "of", "four");
        On("twelve");
        count[3..].Come();
        cherries.Pulse();
        mouse.Feel(Mood.Cheering).Hop();

        Beat("signs");
        mouse.Feel(Mood.Happy);
        var fractions = Write(Sum("3/10 × 4/10 = 12/100", BoardX, UpperY, 190, Across, Iced, Result));
        Tell(fractions, "three tenths", "of", "four tenths", "is", "twelve");
        // Made without Write, so that the fractions stay above it for comparison.
        var decimals = Sum("0.3 × 0.4 = 0.12", BoardX, LowerY, 165, Across, Iced, Result);
        Tell(decimals, "zero", "times", "zero", "equals", "zero");

        Beat("less");
        fractions.Go();
        decimals.Each(term => term.MoveBy(0, -170));
        Bar(40, "0.4", 520, Iced);
        Bar(30, "0.3", 290, Across);
        var least = Bar(12, "0.12", 60, Result);
        On("less");
        least.Pulse();
        On("a part");
        icing.Each(strip => strip.Hop(30), apart: 0.08f);
        On("a part");
        cherries.Pulse();
    }

    private void TryIt()
    {
        Beat("turn");
        Clear([mouse, cake, .. cuts]);
        // Terms 0 to 3 appear one after another in this beat. Term 4, the 0.06, is held back for
        // the answer, and a question mark takes its place.
        var sum = Sum("0.2 × 0.3 = 0.06", BoardX, LowerY, 165, Across, Iced, Result);
        On("new cake");
        mouse.Hop();
        Tell(sum, "zero");
        board.Fade(1, 0.2f);
        Shade(10, 2, Across);
        BesideRows(2).Come();
        Tell(sum[1..], "times", "zero");
        icing[..3].Come();
        OverStrips(3).Come();
        sum[3].Come();
        Actor[] questions = [Sign("?", sum[4].Place.X, LowerY, 165, Tint.Orange).Come(), Thing("cherries", BoardX, UpperY, 380).Come()];
        mouse.Feel(Mood.Thinking);

        Beat("answer");
        On("two rows");
        questions[1].Go();
        var cherries = Cherries(3, 2);
        var fractions = Sum("2/10 × 3/10 = 6/100", BoardX, UpperY, 190, Across, Iced, Result);
        On("six hundredths");
        fractions.Come();
        cherries.Pulse();
        On("zero");
        questions[0].Go();
        sum[4].Come();
        mouse.Feel(Mood.Cheering).Hop();

        Beat("keep");
        // Terms 0, 2 and 4 are the numbers, 1 and 3 the signs. Both sums have the same shape, so
        // one index picks 2/10 with 0.2, 3/10 with 0.3, or 6/100 with 0.06.
        foreach (var (term, cue) in (ReadOnlySpan<(int, string)>)[(0, "tenths"), (2, "tenths"), (4, "hundredths")])
        {
            On(cue);
            fractions[term].Pulse();
            sum[term].Pulse();
        }
        mouse.Hop();
    }

    /// <summary>Wipes the board for this sum.</summary>
    private Actor[] Write(Actor[] sum)
    {
        written.Go();
        return written = sum;
    }

    /// <summary>The knife travels along the cake, and the cuts follow it.</summary>
    private void Slice(Actor[] lines, Vector2 from, Vector2 to)
    {
        // Nine lines take 9 * 0.17 = 1.53 seconds. Knife and lines share that pace, so the cuts
        // keep up with the blade, and Later holds the knife on stage until the trip is over.
        var seconds = lines.Length * Cutting;
        var knife = Thing("kitchen-knife", from.X, from.Y, 340).Come().MoveTo(to.X, to.Y, seconds);
        lines.Each(line => line.Draw(0.3f), Cutting);
        Later(seconds);
        knife.Go();
    }

    /// <summary>A veil over so many columns and rows, from the upper left corner.</summary>
    private void Shade(int columns, int rows, Tint tint) =>
        Box(Left + columns * Cell / 2, Top - rows * Cell / 2, columns * Cell, rows * Cell, tint.Lower).Fade(0.5f);

    /// <summary>
    /// Cuts the block at the upper left corner into pieces and drops one cherry on each, so the
    /// number of cherries is the product: 4 columns and 3 rows give 12. Returns them so that a
    /// scene can pulse them.
    /// </summary>
    private Actor[] Cherries(int columns, int rows)
    {
        var places = Rows(columns, rows, Left + columns * Cell / 2, Top - rows * Cell / 2, Cell, Cell);
        Cut(Left + columns * Cell / 2, Top - rows * Cell / 2, columns * Cell, rows * Cell, columns, rows, Result.Upper).Come();
        return Things(Cherry(), places).Each(cherry => cherry.ComeFrom(0, 200, 0.4f), apart: 0.14f);
    }

    /// <summary>
    /// The label takes one digit after the point, so tenths must lie between 1 and 9: ten would
    /// read 0.10.
    /// </summary>
    private Actor OverStrips(int tenths) => Bracket(Left + tenths * Cell, Top + 60, Left, Top + 60, $"0.{tenths}", Iced);

    private Actor BesideRows(int tenths) => Bracket(Left - 60, Top, Left - 60, Top - tenths * Cell, $"0.{tenths}", Across);

    /// <summary>A bar as long as its number. Returns the number.</summary>
    private Actor Bar(int hundredths, string number, float y, Tint tint)
    {
        // A box is placed by its centre, so half the length is added to keep the left ends level
        // at 780. The bar for 12 is 12 * 19 = 228 long and centred on 894.
        const float start = BoardX - 200, each = 19;
        Box(start + hundredths * each / 2, y, hundredths * each, 150, tint.Lower).Come();
        return Sign(number, start - 210, y, 160, tint).Come();
    }

    private static Picture Cake() => Look.Paint("square cake", Side + 100, Side + 130, canvas =>
    {
        using SKPaint plate = Brush.Vertical(0, Side, 0xFFFFFF, 0xDCE6FA), crust = Brush.Fill(0xC98545), crumb = Brush.Fill(0xEDB868);
        using var sponge = Brush.Radial(Side / 2, Side / 2, Side * 0.8f, 0xFFE9B0, 0xFFDC94, 0xF2BC6C);
        canvas.DrawRoundRect(0, 15, Side + 100, Side + 115, 70, 70, plate);
        canvas.DrawRoundRect(42, 57, Side + 16, Side + 46, 26, 26, crust);
        // The sponge sits in the exact middle of the larger picture, 50 in from the sides and 65
        // from top and bottom. That makes it match the grid around CakeX and CakeY, so a change to
        // the margins must keep it centred.
        canvas.DrawRoundRect(50, 65, Side, Side, 20, 20, sponge);
        var crumbs = new Random(5);
        for (var i = 0; i < 260; i++)
            canvas.DrawCircle(70 + crumbs.Next((int)Side - 40), 85 + crumbs.Next((int)Side - 40), 3 + crumbs.Next(4), crumb);
    });

    private static Picture Icing() => Look.Paint("strip of icing", Cell, Side, canvas =>
    {
        using SKPaint cream = Brush.Vertical(0, Side, 0xFFB4D4, 0xFF8CBA), swirl = Brush.Stroke(0xFFDCEC, 9);
        canvas.DrawRoundRect(0, 0, Cell, Side, 16, 16, cream);
        // Starts half a cell down and steps by a whole one, 53, 159 and so on to 1007, which puts
        // a swirl in the middle of each of the ten pieces.
        for (var y = (int)Cell / 2; y < Side; y += (int)Cell)
            canvas.Draw($"M26 {y}q14 -20 27 0t27 0", swirl);
    });

    private static Picture Cherry() => Look.Paint("cake cherry", 96, 96, canvas =>
    {
        using SKPaint skin = Brush.Radial(38, 44, 52, 0xFF6A6A, 0xC0142C), stalk = Brush.Stroke(0x3C8C34, 7);
        canvas.DrawCircle(46, 57, 33, skin);
        canvas.Draw("M48 32Q52 12 72 7", stalk);
        canvas.Glow(34, 46, 13, 11, Color.White);
    });
}
