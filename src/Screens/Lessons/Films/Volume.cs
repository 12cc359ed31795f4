/*
 * Films a lesson on volume: a crate is packed with unit cubes, by row, layer and stack, and the
 * count is then written as length × width × height. Shoot makes the lasting actors and runs the
 * scenes in order; Ask, Pack and Multiply share a 4 × 3 × 2 crate, while TryIt builds a 5 × 2 × 3
 * one and hands it to Keep, which loads it on the wagon. EmptyCrate puts hidden cubes at their
 * final places, and Drop later lets them fall in. Pictures and places use the same Unit, BackRight
 * and BackUp, through At and Middle, so they fit together.
 */
using System.Numerics;
using SkiaSharp;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>Crates are packed with cubes, layer on layer. Length is blue, width pink, height teal, and the volume purple.</summary>
[Lesson("Volume")]
sealed class Volume : Film
{
    /// <summary>A cube's edge, and how far right and up its back lies.</summary>
    private const int Unit = 220, BackRight = 100, BackUp = 80, Margin = 12;
    /// <summary>
    /// Left and Floor are the crate's lower left front corner, with y running up. Shunted is how
    /// far Keep moves the crate to the right, and Shoot places the wagon by the same number, so
    /// that the two meet.
    /// </summary>
    private const float Left = -820, Floor = -330, SumX = 100, SumY = 775, Rails = -330, Shunted = 610;

    private static readonly Tint Long = Tint.Blue, Wide = Tint.Pink, High = Tint.Teal, Result = Tint.Purple;

    private Actor elephant = null!, train = null!, wagon = null!, board = null!;

    /// <param name="Layers">From the bottom; the cubes of each from the front row to the back.</param>
    /// <param name="Measures">The brackets of length, width and height.</param>
    private sealed record Crate(Actor Whole, Actor[][] Layers, Actor[] Measures);

    protected override void Shoot()
    {
        Backdrop(Backdrops.Railway(1));
        train = Thing("locomotive", 1370, Rails + 245, 540).Stretch(-1, 0);
        // The wagon stands where the crate of TryIt will end up: its corner comes to -820 + 610 =
        // -210, and half of its 5 × 220 + 2 × 100 = 1300 is 650, close to the 660 added here. A
        // crate of another size needs another number.
        wagon = Thing(Wagon(), Left + Shunted + 660, Rails + 55);
        elephant = Character(Animals.Elephant.Wearing(Hat.Cap), -1370, -270, 660);
        board = Board(SumX, SumY, 2600, 280);
        var crate = EmptyCrate(4, 3, 2);
        Ask(crate);
        Pack(crate);
        Multiply(crate);
        Keep(TryIt());
    }

    private void Ask(Crate crate)
    {
        Beat("crate");
        crate.Whole.ComeFrom(-400, 0);
        train.ComeFrom(-2800, 0, 3);
        On("how much");
        elephant.Feel(Mood.Thinking);
        Sign("?", -240, 20, 460, Result).Come();
        On("volume");
        board.Come();
        var volume = Words("volume##lesson", SumX, SumY, 200, Result).Come();

        Beat("cube");
        Clear(elephant, train, board, volume);
        elephant.Feel(Mood.Happy);
        const int times = 2;
        var corner = new Vector2(-560, Floor);
        // Middle counts in plain units, so it is scaled with the cube: 2 × (160, 150) from the
        // corner (-560, -330) gives (-240, -30).
        var middle = corner + times * Middle(0, 0, 0);
        var cube = Thing(Cube(Tint.Orange, times), middle.X, middle.Y);
        Tell([cube, .. Measures(corner, 1, 1, 1, times)], "measure", "long", "wide", "high");
        On("one cubic");
        cube.Hop();
        volume.Go();
        Sign("1", SumX - 480, SumY, 200, Result).Come();
        Words("cubic unit##lesson", SumX + 80, SumY, 180, Result).Come();
    }

    private void Pack(Crate crate)
    {
        Beat("row");
        Clear(elephant, train);
        // The crate was not among the actors given to Clear, here or in the beat before, so it is
        // faded in again.
        crate.Whole.Fade(1);
        var (floor, numbers) = (crate.Layers[0], new List<Actor>());
        foreach (var (i, word) in "one two three four".Split(' ').Index())
        {
            On(word);
            Drop(floor[i]);
            numbers.Add(Sign($"{i + 1}", Left + (i + 0.5f) * Unit, Floor + Unit / 2, 150).Come());
        }
        On("a row");
        crate.Measures[0].Come();

        Beat("layer");
        numbers.ToArray().Go();
        On("three rows");
        // The first four cubes, the front row, lie there already; the other 8 are the two rows
        // behind. The 4 is this crate's length and has to change with it.
        floor[4..].Each(Drop, apart: 0.22f);
        crate.Measures[1].Come();
        var sum = Sum("4 × 3 = 12", SumX, SumY, 220, Long, Wide, Tint.Orange);
        Tell(sum, "four");
        board.Fade(1, 0.2f);
        Tell(sum[1..], "times", "three", "is", "twelve");
        On("one layer");
        floor.Each(cube => cube.Hop(50));

        Beat("stack");
        On("second layer");
        crate.Layers[1].Each(Drop, apart: 0.15f);
        crate.Measures[2].Come();
        Later(2.9f);
        sum.Go();
        // Orange and yellow are the tints that EmptyCrate gives to even and odd layers, so each 12
        // matches its layer.
        sum = Sum("12 + 12 = 24", SumX, SumY, 220, Tint.Orange, Tint.Yellow, Result);
        Tell(sum, "twelve", "and", "twelve");
        crate.Layers[1].Each(cube => cube.Hop(120, 0.9f));
        Tell(sum[3..], "make", "twenty");
        elephant.Feel(Mood.Cheering).Hop();
    }

    private void Multiply(Crate crate)
    {
        Beat("signs");
        // The brackets are not part of Whole, so they are listed apart.
        Clear([elephant, train, board, crate.Whole, .. crate.Measures]);
        elephant.Feel(Mood.Happy);
        Actor[] rule =
        [
            Words("length##volume", SumX - 740, SumY, 170, Long), Sign("×", SumX - 360, SumY, 170),
            Words("width##volume", SumX, SumY, 170, Wide), Sign("×", SumX + 360, SumY, 170),
            Words("height##volume", SumX + 740, SumY, 170, High),
        ];
        ReadOut(rule, crate, "length", "width", "height");
        Later(1.6f);
        rule.Go();
        var sum = Sum("4 × 3 × 2 = 24", SumX - 450, SumY, 200, Long, Wide, High, Result);
        ReadOut(sum, crate, "four", "three", "two");
        Tell([.. sum[5..], CubicUnits()], "equals", "twenty", "cubic");
    }

    private Crate TryIt()
    {
        Beat("turn");
        Clear(elephant, train);
        var crate = EmptyCrate(5, 2, 3);
        crate.Whole.ComeFrom(-400, 0);
        var sum = Sum("5 × 2 × 3 = 30", SumX - 450, SumY, 200, Long, Wide, High, Result);
        Tell(crate.Measures, "five", "two", "three");
        On("what is");
        elephant.Feel(Mood.Thinking);
        Actor[] question = [Words("volume##lesson", SumX - 200, SumY, 200, Result), .. Sum("= ?", SumX + 380, SumY)];
        board.Come();
        question.Come();

        Beat("answer");
        question.Go();
        elephant.Feel(Mood.Happy);
        On("one layer");
        crate.Layers[0].Each(Drop, apart: 0.1f);
        Tell(sum, "five", "times", "two");
        foreach (var (i, word) in "ten twenty thirty".Split(' ').Index())
        {
            On(word);
            // Layer 0 has dropped before the loop, so "ten" only gets its number; the other two
            // words each drop a layer of 5 × 2 = 10 cubes.
            if (i > 0)
                crate.Layers[i].Each(Drop);
            Sign($"{10 * (i + 1)}", Left + 2.5f * Unit, Floor + (i + 0.5f) * Unit, 160).Come();
        }
        sum[3..5].Come();
        Tell([.. sum[5..], CubicUnits()], "is", "thirty", "cubic");
        elephant.Feel(Mood.Cheering).Hop();
        return crate;
    }

    private void Keep(Crate crate)
    {
        Beat("keep");
        Clear(elephant, train, board, crate.Whole);
        Tell([Words("volume##lesson", SumX - 850, SumY, 170, Result), Sign("=", SumX - 460, SumY, 170)], "volume", "multiply");
        Tell([Words("one layer##lesson", SumX + 10, SumY, 170, Tint.Orange)], "cubes");
        crate.Layers[1..].SelectMany(layer => layer).ToArray().Each(cube => cube.Hop(130, 1.4f));
        Tell([Sign("×", SumX + 490, SumY, 170), Words("layers##lesson", SumX + 850, SumY, 170, High)], "by", "number");
        wagon.ComeFrom(-1800, 0);
        crate.Whole.MoveBy(Shunted, 95, 1.2f);
        elephant.MoveBy(600, 0, 1.2f).Hop();
    }

    /// <summary>Three factors with their signs, and at each its side of the crate.</summary>
    private void ReadOut(Actor[] terms, Crate crate, params string[] factors)
    {
        // Terms alternate between factors and signs, so factor i is at 2 * i and the sign before
        // it at 2 * i - 1: for i = 2 these are 4 and 3. Measures has the same order of length,
        // width and height, so there can be at most three factors.
        foreach (var (i, factor) in factors.Index())
        {
            if (i > 0)
                Tell([terms[2 * i - 1]], "times");
            Tell([terms[2 * i]], factor);
            crate.Measures[i].Pulse();
        }
    }

    private Actor CubicUnits() => Words("cubic units##lesson", SumX + 740, SumY, 160, Result);

    private static void Drop(Actor cube) => cube.ComeFrom(0, 320, 0.45f);

    private Crate EmptyCrate(int length, int width, int height)
    {
        var corner = new Vector2(Left, Floor);
        var cubes = new Actor[height][];
        var whole = Together(0, 0, () =>
        {
            // Indices halfway between the first and the last cube give the middle of the crate: 4
            // × 3 × 2 takes Middle(1.5, 1, 0.5) = (590, 340), half of 1180 by 680. The 2f keeps
            // the halves, which whole-number division would drop.
            var middle = corner + Middle((length - 1) / 2f, (width - 1) / 2f, (height - 1) / 2f);
            // Walls first, cubes next and the frame last, as what is made later covers what was
            // made before.
            Thing(Walls(length, width, height), middle.X, middle.Y);
            for (var layer = 0; layer < height; layer++)
            {
                cubes[layer] = new Actor[length * width];
                // The back row first, so that nearer cubes cover it.
                for (var row = width - 1; row >= 0; row--)
                    for (var column = 0; column < length; column++)
                    {
                        var at = corner + Middle(column, row, layer);
                        // The index counts from the front row although the loop runs from the
                        // back: with length 4, row 2 and column 1 is cube 9. Fade(0, 0) hides the
                        // cube at its place until Drop.
                        cubes[layer][row * length + column] = Thing(Cube(layer % 2 == 0 ? Tint.Orange : Tint.Yellow), at.X, at.Y).Fade(0, 0);
                    }
            }
            Thing(Frame(length, width, height), middle.X, middle.Y);
        });
        return new(whole, cubes, Measures(corner, length, width, height));
    }

    /// <summary>
    /// The spans grow with times, but the labels still give plain units. For 4 × 3 × 2 from (-820,
    /// -330), length ends at x = 60, width runs from (75, -345) to (375, -105), and height from y =
    /// 110 down to -330.
    /// </summary>
    private Actor[] Measures(Vector2 corner, int length, int width, int height, int times = 1)
    {
        var (right, under) = (corner.X + times * length * Unit, corner.Y - 15);
        return
        [
            Bracket(corner.X, under, right, under, $"{length}", Long),
            Bracket(right + 15, under, right + 15 + times * width * BackRight, under + times * width * BackUp, $"{width}", Wide),
            Bracket(corner.X - 15, corner.Y + times * height * Unit, corner.X - 15, corner.Y, $"{height}", High),
        ];
    }

    /// <summary>Of a cube's picture, from the crate's lower left front corner.</summary>
    private static Vector2 Middle(float column, float row, float layer) =>
        new((column + 0.5f) * Unit + (row + 0.5f) * BackRight, (layer + 0.5f) * Unit + (row + 0.5f) * BackUp);

    /// <summary>A picture of a cuboid, whose y runs up from its lower left front corner.</summary>
    private static Picture Cuboid(string name, int length, int width, int height, Action<SKCanvas> paint)
    {
        // The front's height plus the rise of the back: 2 × 220 + 3 × 80 + 24 = 704 for the first
        // crate. The margin is equal on all sides, so the picture's centre is the cuboid's, as
        // Middle expects, and its 12 has room for half of the 18 wide beam.
        var tall = height * Unit + width * BackUp + 2 * Margin;
        return Look.Paint(name, length * Unit + width * BackRight + 2 * Margin, tall, canvas =>
        {
            // The origin goes to the lower left front corner first, and y is turned over around it
            // after that; in the other order the shift would be turned over too.
            canvas.Translate(Margin, tall - Margin);
            canvas.Scale(1, -1);
            paint(canvas);
        });
    }

    /// <summary>
    /// Whole numbers with a space after each, so that points can be joined into one path and no
    /// decimal comma can get in; At(1, 1, 1) is "320 300 ".
    /// </summary>
    private static string At(int along, int back, int up) => $"{along * Unit + back * BackRight} {up * Unit + back * BackUp} ";

    private static void Face(SKCanvas canvas, string corners, Color color, Color rim)
    {
        using SKPaint fill = Brush.Fill(color), pen = Brush.Stroke(rim, 7);
        canvas.Draw($"M{corners}Z", fill);
        canvas.Draw($"M{corners}Z", pen);
    }

    private static Picture Cube(Tint tint, int size = 1) => Cuboid($"{tint.Name} unit cube", size, size, size, canvas =>
    {
        var (s, rim) = (size, Tint.Brown.Lower);
        Face(canvas, At(0, 0, 0) + At(s, 0, 0) + At(s, 0, s) + At(0, 0, s), Color.Lerp(tint.Lower, tint.Upper, 0.3f), rim);
        Face(canvas, At(0, 0, s) + At(s, 0, s) + At(s, s, s) + At(0, s, s), tint.Upper, rim);
        Face(canvas, At(s, 0, 0) + At(s, s, 0) + At(s, s, s) + At(s, 0, s), Color.Lerp(tint.Lower, rim, 0.3f), rim);
    });

    /// <summary>Floor, back and left wall, ruled in units.</summary>
    private static Picture Walls(int length, int width, int height) => Cuboid("crate walls", length, width, height, canvas =>
    {
        Color joint = 0xB89468;
        for (var x = 0; x < length; x++)
        {
            for (var y = 0; y < width; y++)
                Face(canvas, At(x, y, 0) + At(x + 1, y, 0) + At(x + 1, y + 1, 0) + At(x, y + 1, 0), 0xFFF2DA, joint);
            for (var z = 0; z < height; z++)
                Face(canvas, At(x, width, z) + At(x + 1, width, z) + At(x + 1, width, z + 1) + At(x, width, z + 1), 0xF0D8B0, joint);
        }
        for (var y = 0; y < width; y++)
            for (var z = 0; z < height; z++)
                Face(canvas, At(0, y, z) + At(0, y + 1, z) + At(0, y + 1, z + 1) + At(0, y, z + 1), 0xDCBC8C, joint);
    });

    /// <summary>The beams of the sides that we look through.</summary>
    private static Picture Frame(int length, int width, int height) => Cuboid("crate frame", length, width, height, canvas =>
    {
        using var beam = Brush.Stroke(Tint.Brown.Lower, 18);
        canvas.Draw($"M{At(0, 0, height)}{At(length, 0, height)}{At(length, width, height)}{At(0, width, height)}Z", beam);
        canvas.Draw($"M{At(0, 0, height)}{At(0, 0, 0)}{At(length, 0, 0)}{At(length, width, 0)}{At(length, width, height)}", beam);
        // Nine of the twelve edges are drawn: four on top, four by the second path, and this front
        // right post. The three that meet at the lower left back corner are left out, since they
        // lie behind the cubes.
        canvas.Draw($"M{At(length, 0, 0)}{At(length, 0, height)}", beam);
    });

    private static Picture Wagon() => Look.Paint("flat wagon", 1440, 120, canvas =>
    {
        using SKPaint bed = Brush.Vertical(0, 60, Tint.Red.Upper, Tint.Red.Lower), tyre = Brush.Fill(0x44486C), hub = Brush.Fill(0xD3D6E4);
        // Here y runs down. The bar starts 20 before the bed's end and is drawn first, so the bed
        // covers the joint.
        canvas.DrawRect(1380, 30, 60, 16, tyre);
        canvas.DrawRoundRect(0, 0, 1400, 60, 20, 20, bed);
        foreach (var x in (float[])[130, 250, 1150, 1270])
        {
            canvas.DrawCircle(x, 74, 44, tyre);
            canvas.DrawCircle(x, 74, 18, hub);
        }
    });
}
