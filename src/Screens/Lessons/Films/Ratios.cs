/*
 * Shoots a lesson film that pours two cups of berry and three of lemonade into a jug, doubles the
 * recipe, and then asks how much lemonade goes with six cups of berry. Shoot sets the stage and
 * runs Mix, Double and TryIt; Mix returns its cups so that Double can point back at them. Pour
 * ties the cups to the jug: it counts them in poured, and the juice rises to that share of Full.
 * The fields beach and recipe collect the actors that TryIt still needs after it clears the stage.
 */
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>Juice is mixed at a stall. Each shelf holds the recipe once: berry is red, lemonade yellow, and the jug shows the taste.</summary>
[Lesson("Ratios")]
sealed class Ratios : Film
{
    private const float StallX = -370, BerryX = StallX - 400, LemonX = StallX + 290, CupsApart = 220, CupY = 160, ShelvesApart = 240;
    private const float RecipeY = -120, BatchY = -440, TermsApart = 170, JugX = 740, JugFloor = -550, CupDepth = 62, JugTop = 480;
    private const float BetweenY = (RecipeY + BatchY) / 2;
    /// <summary>
    /// Full is 3 * (2 + 3) = 15 cups, the most that the film pours into the jug. It sets both the
    /// height of the juice and the number of marks.
    /// </summary>
    private const int Berries = 2, Lemons = 3, Shelves = 3, Full = Shelves * (Berries + Lemons);

    private static readonly Tint Berry = Tint.Red, Lemon = Tint.Yellow, Times = Tint.Blue;
    private static readonly Color JustRight = 0xFF9A2E, TooRed = 0xEE5540;

    private Actor lion = null!, frog = null!, juice = null!;
    private Actor[] beach = [], recipe = [];
    /// <summary>
    /// Cups in the jug since it was last emptied. Pour adds to it, and TryIt sets it back.
    /// </summary>
    private int poured;

    protected override void Shoot()
    {
        Backdrop(Backdrops.Shore(1));
        var stall = Thing(Stall(), StallX, 150).Fade(1, 0);
        lion = Character(Animals.Lion.Wearing(Hat.Straw), -1350, -260, 680);
        var glass = Thing(JugInside(), JugX, JugFloor + 510).Fade(1, 0);
        // It lies on its side, so that stretching it fills the jug.
        var white = Look.Paint("juice", 16, 16, canvas => canvas.Clear(SKColors.White));
        // Its length, 15 * 62 = 930, becomes the height of a full jug after the quarter turn. The
        // pivot at the left end then lies on the jug's floor, so the juice grows upwards from
        // there.
        var level = Sprite("juice", white, JugX, JugFloor, (int)(Full * CupDepth), 480);
        level.Pivot = new(0, 0.5f);
        juice = Act(level.Tinted(JustRight).Turned(90)).Stretch(0, 0).Fade(1, 0);
        var jug = Thing(Jug(), JugX, JugFloor + 510).Fade(1, 0);
        frog = Character(Animals.Frog, 1390, -300, 600);
        var taste = Thing(Cup("mixed", JustRight), 1160, -440).Fade(1, 0);
        beach = [stall, lion, glass, juice, jug, frog, taste];
        var first = Mix(taste);
        Double(first, taste);
        TryIt(taste);
    }

    private Actor[] Mix(Actor taste)
    {
        Beat("juice");
        lion.Hop();
        Actor[] fruit = [Thing("strawberry", BerryX + 80, -280, 380), Thing("lemon", LemonX, -280, 380)];
        fruit.Come();
        On("his friend");
        frog.Hop();
        On("same taste");
        taste.Pulse();
        On("how can");
        lion.Feel(Mood.Thinking);
        var question = Sign("?", JugX, 0, 460, Times).Come();

        Beat("recipe");
        question.Go();
        lion.Feel(Mood.Happy);
        On("two cups");
        var berries = BerryCups(0);
        fruit[0].Pulse();
        Pour(berries, Berry.Lower);
        On("three cups");
        var lemons = LemonCups(0);
        fruit[1].Pulse();
        Pour(lemons, JustRight);
        On("orange");
        taste.Pulse();
        frog.Feel(Mood.Cheering).Hop();

        Beat("ratio");
        fruit.MoveTo(Row(2, StallX, RecipeY + 30, 1080)).Each(each => each.Resize(0.45f));
        beach = [.. beach, .. fruit];
        frog.Feel(Mood.Happy);
        // The terms are berries, colon, lemonade. A single cue shows the first term of the slice
        // it is given, so the two numbers come on first and the colon last.
        recipe = Ratio(Berries, Lemons, RecipeY);
        Tell(recipe, "two");
        berries.Pulse();
        Tell(recipe[2..], "three");
        lemons.Pulse();
        Tell(recipe[1..], "ratio");
        On("two to");
        recipe.Each(term => term.Pulse(), apart: 0.3f);
        return [.. berries, .. lemons];
    }

    private void Double(Actor[] first, Actor taste)
    {
        Beat("add");
        On("two more");
        var berries = BerryCups(1);
        Pour(berries, TooRed);
        var wrong = Ratio(4, 3, BatchY).Come();
        On("too red");
        frog.Feel(Mood.Sad);
        lion.Feel(Mood.Surprised);
        taste.Pulse();
        On("the taste");
        Actor[] unequal = [EqualSign().Come(), Line(StallX + 28, BetweenY + 38, StallX - 28, BetweenY - 72, Times).Draw(0.3f)];

        Beat("double");
        lion.Feel(Mood.Happy);
        On("three more");
        var lemons = LemonCups(1);
        Pour(lemons, JustRight);
        wrong.Go();
        unequal.Go();
        var batch = Ratio(4, 6, BatchY).Come();
        On("both parts");
        frog.Feel(Mood.Curious);
        first.Pulse();
        On("doubled");
        berries.Pulse();
        lemons.Pulse();
        On("the same");
        taste.Pulse();
        frog.Feel(Mood.Cheering).Hop();

        Beat("signs");
        frog.Feel(Mood.Happy);
        Tell([Arrow(-1, 2)], "times");
        On("four");
        batch[0].Pulse();
        Tell([Arrow(1, 2)], "times");
        On("six");
        batch[2].Pulse();
        On("two to three");
        recipe.Pulse();
        On("four to six");
        batch.Pulse();
        Tell([EqualSign()], "equivalent");
    }

    private void TryIt(Actor taste)
    {
        Beat("turn");
        Clear([.. beach, .. recipe]);
        // Count and level go back together. With ten cups still counted, the six berries would
        // lift the juice to 16/15, above the last mark. Starting from zero also makes Pour colour
        // the first juice at once.
        poured = 0;
        juice.Stretch(0);
        On("six cups");
        // Kept shelf by shelf, so that the answer can pulse the three helpings in turn; pouring
        // takes them as one list.
        Actor[][] berries = [.. Enumerable.Range(0, Shelves).Select(BerryCups)];
        Pour([.. berries.SelectMany(shelf => shelf)], Berry.Lower);
        var batch = Ratio(6, 9, BatchY);
        batch[..2].Come();
        On("how many");
        var question = Sign("?", batch[2].Place.X, BatchY, 240, Tint.Orange).Come();
        lion.Feel(Mood.Thinking);

        Beat("answer");
        Actor[] arrows = [Arrow(-1, 3), Arrow(1, 3)];
        Tell(arrows, "three times");
        foreach (var shelf in berries)
        {
            shelf.Pulse();
            Later(0.3f);
        }
        Tell(arrows[1..], "three times");
        lion.Feel(Mood.Happy);
        Actor[] lemons = [.. Enumerable.Range(0, Shelves).SelectMany(LemonCups)];
        On("nine cups");
        question.Go();
        batch[2].Come();
        Pour(lemons, JustRight);
        On("the same");
        taste.Pulse();
        frog.Feel(Mood.Cheering).Hop();

        Beat("keep");
        On("both parts");
        recipe.Pulse();
        On("same number");
        arrows.Pulse();
        Tell([EqualSign()], "stays");
        lion.Feel(Mood.Cheering).Hop();
    }

    /// <summary>
    /// The shelf counts from 0 at the bottom to Shelves - 1, which puts the cups at heights 160,
    /// 400 and 640. They are already on stage when returned.
    /// </summary>
    private Actor[] BerryCups(int shelf) =>
        Things(Cup("berry", Berry.Lower), Row(Berries, BerryX, CupY + shelf * ShelvesApart, CupsApart)).Come();

    private Actor[] LemonCups(int shelf) =>
        Things(Cup("lemon", 0xFFE040), Row(Lemons, LemonX, CupY + shelf * ShelvesApart, CupsApart)).Come();

    /// <summary>A twin of each cup flies to the jug and tips over. The cups stay, to be counted.</summary>
    private void Pour(Actor[] cups, Color mixed)
    {
        const float flight = 0.9f;
        // Small batches leave 0.3 seconds between cups, while larger ones share 1.2 seconds: 0.2
        // each for six cups, about 0.13 for nine.
        var apart = Math.Min(0.3f, 1.2f / cups.Length);
        cups.Each(cup =>
        {
            // The twin takes over the cup's picture, so the cup's face must be a Sprite; for
            // another kind the cast would throw.
            var twin = Thing(((Sprite)cup.Face).Picture!, cup.Place.X, cup.Place.Y).Fade(1, 0.2f);
            twin.MoveTo(JugX - 80, JugTop + 170, flight).Hop(120, flight);
            twin.After(flight * 0.7f, () => twin.TurnTo(-120, 0.4f));
            twin.After(flight + 0.2f, () => twin.Go());
        }, apart);
        poured += cups.Length;
        var seconds = cups.Length * apart;
        // The juice waits for the first twin to arrive. If poured equals this batch, the jug was
        // empty before, so the colour is set at once instead of blending from the old one. Two
        // berries give 2/15 without a blend; three lemonades after them give 5/15, blended over
        // 0.9 seconds.
        juice.After(flight, () => juice.Stretch(poured / (float)Full, seconds).Paint(mixed, poured == cups.Length ? 0 : seconds));
    }

    /// <summary>
    /// The terms are returned before they are shown, so that callers can bring them on together, in
    /// parts or out of order.
    /// </summary>
    private Actor[] Ratio(int berries, int lemons, float y) =>
        [Sign($"{berries}", StallX - TermsApart, y, 240, Berry), Sign(":", StallX, y, 200),
            Sign($"{lemons}", StallX + TermsApart, y, 240, Lemon)];

    private Actor EqualSign() => Sign("=", StallX, BetweenY, 190, Times);

    /// <summary>From a term of the recipe down to that of the batch.</summary>
    /// <param name="side">−1 for the left.</param>
    private Actor Arrow(int side, int times) => Together(StallX + side * 340, BetweenY, () =>
    {
        // Drawn bowing to the right. A stretch of -1 mirrors it for the left side, while the label
        // is moved by side and not stretched, since that would mirror its digits too.
        Thing(Look.Paint("ratio arrow", 130, 360, canvas =>
        {
            using var pen = Brush.Stroke(Times.Lower, 16);
            canvas.Draw("M14 20Q200 170 18 330M30 270L18 330L80 326", pen);
        }), 0, 0).Stretch(side, 0);
        Sign($"×{times}", side * 170, 0, 160, Times);
    });

    private static Picture Cup(string name, Color drink) => Look.Paint($"cup of {name}", 180, 200, canvas =>
    {
        const string outline = "M10 8H170L148 182Q146 194 134 194H46Q34 194 32 182Z";
        using SKPaint glass = Brush.Fill(0xF0FAFF), rim = Brush.Stroke(0x7FA8CC, 8), shine = Brush.Stroke(0x90FFFFFF, 12);
        using var fill = Brush.Fill(drink);
        canvas.Draw(outline, glass);
        canvas.Draw("M15 42H165L146 192H34Z", fill);
        canvas.Draw(outline, rim);
        canvas.Draw("M44 66L55 160", shine);
    });

    private static Picture JugInside() => Look.Paint("jug inside", 490, 1030, canvas => canvas.Clear(new SKColor(0xE0F0FAFF)));

    /// <summary>Its rim and handle, with a mark for each cup.</summary>
    private static Picture Jug() => Look.Paint("juice jug", 800, 1080, canvas =>
    {
        using SKPaint rim = Brush.Stroke(0xB4DCF8, 30), mark = Brush.Stroke(0x7FA8CC, 7), shine = Brush.Stroke(0x70FFFFFF, 30);
        canvas.Draw("M100 22H648V1030Q648 1062 616 1062H184Q152 1062 152 1030V100ZM648 140C820 120 820 520 648 540", rim);
        canvas.Draw("M580 110V940", shine);
        // Mark n lies n * 62 above the floor, which is at 1050 in this picture. Five cups give
        // 740, the level that Pour reaches at 5/15. The long marks at 5, 10 and 15 stand for whole
        // recipes.
        for (var cups = 1; cups <= Full; cups++)
            canvas.Draw($"M170 {1050 - cups * (int)CupDepth}h{(cups % 5 == 0 ? 110 : 50)}", mark);
    });

    private static Picture Stall() => Look.Paint("juice stall", 1440, 1520, canvas =>
    {
        using SKPaint wood = Brush.Fill(0xC98A52), back = Brush.Vertical(100, 860, 0xF2D8B0, 0xFFF0D4), front = Brush.Fill(Color.White);
        using SKPaint stripe = Brush.Fill(Tint.Teal.Lower);
        canvas.DrawRoundRect(20, 40, 1400, 1480, 30, 30, wood);
        canvas.DrawRect(50, 60, 1340, 790, back);
        canvas.DrawRoundRect(50, 885, 1340, 610, 30, 30, front);
        // The stall is 1520 tall and centred on 150, so 848 puts the lowest plank at 150 + 760 -
        // 848 = 62, right under the cups at CupY. The others rise by the same step as the cups.
        for (var shelf = 0; shelf < Shelves; shelf++)
            canvas.DrawRoundRect(0, 848 - shelf * ShelvesApart, 1440, 24, 12, 12, wood);
        for (var i = 0; i < 9; i++)
            canvas.Draw($"M{i * 160} 0h160v90a80 56 0 0 1 -160 0Z", i % 2 == 0 ? stripe : front);
    });
}
