/*
 * Plays a lesson that finds 14 × 23, and then 13 × 15, by splitting a garden into tens and ones.
 * Plant builds four fields and sets left; SplitColumns, SplitRows and Colour then part and tint
 * them, and Work, OnField and InColumn reach them by index. That index is shared by fields, Tints
 * and the lines on the board: 0 is tens by tens, 1 tens by ones, 2 ones by tens and 3 ones by
 * ones. AddUp sums the current garden and leaves total for Keep, which works on what TryIt has set
 * up.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>A flower garden is split into four fields, and each is looked at alone. It has a tint of its own, and so has its product.</summary>
[Lesson("MultiplicationOfTwoTwoDigitNumbers")]
sealed class MultiplicationOfTwoTwoDigitNumbers : Film
{
    private const float GardenX = -409, Top = 640, Cell = 74, Path = 36, BoardX = 1090, OnesX = BoardX + 200, MiddleY = 130;

    /// <summary>One sum alone on the board, or a column of numbers below its task.</summary>
    private const float FactorsY = 620, ProductY = 210, TaskY = 815, FirstLine = 655, LineStep = 165;

    private static readonly Tint[] Tints = [Tint.Blue, Tint.Pink, Tint.Teal, Tint.Orange];
    private static readonly Tint Total = Tint.Purple;

    private Actor mouse = null!, board = null!, total = null!;
    private Field[] fields = [];
    private float left;

    protected override void Shoot()
    {
        Backdrop(Backdrops.Meadow(6).With("garden", land => land.Box(150, 60, 2250, 1560, 0xF4E6C0, 90)));
        board = Board(BoardX + 10, 370, 1060, 1080);
        mouse = Character(Animals.Mouse.Wearing(Hat.Straw), BoardX, -85, 900);
        Split();
        Multiply();
        TryIt();
        Keep();
    }

    private void Split()
    {
        Beat("garden");
        mouse.ComeFrom(500, 0);
        Plant(14, 23);
        var (rows, columns) = (Beside(0, 14, 0), Above(0, 23, 0));
        Tell([rows, columns], "fourteen", "twenty-three");
        On("how many");
        mouse.Feel(Mood.Thinking);

        Beat("hard");
        mouse.Resize(0.5f).MoveTo(BoardX, -385);
        board.Come();
        Tell(Sum("14 × 23", BoardX, FactorsY + 60, 260), "fourteen", "times", "twenty-three");
        On("counting");
        mouse.Feel(Mood.Sad);
        var night = Thing("crescent-moon", BoardX, ProductY, 480).Come();
        On("easier");
        night.Go();
        var idea = Thing("light-bulb", BoardX, ProductY, 480).Come();
        mouse.Feel(Mood.Happy).Hop();

        Beat("split");
        idea.Go();
        On("into");
        // The bracket over the whole width goes first, since SplitColumns puts two in its place.
        columns.Go();
        SplitColumns();
        On("into");
        rows.Go();
        SplitRows();
        On("four easy");
        Colour();
    }

    private void Multiply()
    {
        // Work moves the fields about, so their places are noted before it, with the paths between
        // them already opened by Split.
        var places = Array.ConvertAll(fields, field => field.Bed.Place);
        Beat("upper");
        Work(0, "the big", "ten rows", "two hundred");
        Work(1, "beside it", "ten rows", "thirty");

        Beat("lower");
        Work(2, "below", "four rows", "eighty");
        Work(3, "last", "four rows", "twelve");

        Beat("add");
        // Field 3 is the one still in view after the last Work. The others come back through Fade,
        // at their noted places and at size 1.
        Clear([mouse, board, .. fields[3].Parts]);
        foreach (var (field, place) in fields.Zip(places))
            field.Parts.Each(part => part.MoveTo(place.X, place.Y).Resize(1).Fade(1));
        Sum("14 × 23", BoardX, TaskY, 150).Come();
        foreach (var (field, cue) in new[] { "two hundred", "plus", "plus", "plus" }.Index())
        {
            On(cue);
            OnField(field).Come();
            InColumn(field).Come();
        }
        On("that makes");
        AddUp();

        Beat("whole");
        Clear([mouse, board, .. Garden]);
        // OnField dimmed the flowers to 0.35, so they are brought back to full strength.
        fields.Select(field => field.Flowers).ToArray().Each(flowers => flowers.Fade(1).Hop(30), apart: 0.3f);
        Tell(Sum("14 × 23", BoardX, FactorsY, 260), "fourteen", "times", "twenty-three");
        On("equals");
        // A fixed text that must agree with the garden planted in Split and with the sum from
        // AddUp: 200 + 30 + 80 + 12.
        Sum("= 322", BoardX, ProductY, 320, Total).Come();
        mouse.Feel(Mood.Cheering).Hop(40);
    }

    private void TryIt()
    {
        Beat("turn");
        Clear(mouse, board);
        mouse.Feel(Mood.Happy);
        On("try");
        // This replaces fields and left, so from this point the products are 100, 50, 30 and 15.
        Plant(13, 15);
        var task = Sum("13 × 15", BoardX, TaskY, 150);
        Tell(task, "thirteen");
        var rows = Beside(0, 13, 0).Come();
        Tell(task[1..], "times", "fifteen");
        var columns = Above(0, 15, 0).Come();
        Later(1.4f);
        new[] { rows, columns }.Go();
        SplitColumns();
        SplitRows();
        Colour();
        On("three fields");
        for (var i = 0; i < 3; i++, Later(0.4f))
        {
            OnField(i).Come();
            InColumn(i).Come();
        }
        On("last field");
        var last = fields[3].Bed.Place;
        Actor[] questions = [Sign("?", last.X, last.Y, 200), Sign("?", OnesX, LineY(3), 180, Tints[3])];
        questions.Come();
        mouse.Feel(Mood.Thinking);

        Beat("answer");
        On("fifteen");
        questions.Go();
        OnField(3).Come();
        InColumn(3).Come();
        On("all four");
        // Number is set by OnField, which has run for the four fields by this point.
        fields.Select(field => field.Number).ToArray().Each(number => number.Pulse(), apart: 0.45f);
        On("that makes");
        AddUp();
        mouse.Feel(Mood.Cheering).Hop(40);
    }

    private void Keep()
    {
        Beat("keep");
        On("tens and ones");
        Garden.Each(part => part.Hop(24));
        On("multiply");
        fields.Select(field => field.Number).ToArray().Each(number => number.Pulse(), apart: 0.4f);
        On("add");
        total.Pulse();
    }

    private Actor[] Garden => [.. fields.SelectMany(each => each.Parts)];

    private static float LineY(int line) => FirstLine - line * LineStep;

    /// <summary>The garden comes as one, though it is four fields already.</summary>
    private void Plant(int rows, int columns)
    {
        // Centres the garden on GardenX: 23 columns are 1702 wide, so left is -409 - 851 = -1260.
        left = GardenX - columns * Cell / 2;
        // 14 becomes 10 and 4. Both factors need tens and ones, as a round number such as 20 would
        // give fields without rows or columns.
        var (tenRows, tenColumns) = (rows / 10 * 10, columns / 10 * 10);
        // Rows come first in the query, so the order is upper left, upper right, lower left, lower
        // right. A field's centre is its start plus half its count, in cells.
        fields =
        [
            .. from down in new (int From, int Count)[] { (0, tenRows), (tenRows, rows - tenRows) }
               from across in new (int From, int Count)[] { (0, tenColumns), (tenColumns, columns - tenColumns) }
               let x = left + (across.From + across.Count / 2f) * Cell
               let y = Top - (down.From + down.Count / 2f) * Cell
               select new Field(down.Count, across.Count, Thing(Bed(down.Count, across.Count), x, y).Paint(0x6DB850, 0),
                   Thing(Flowers(down.Count, across.Count), x, y)),
        ];
        Garden.Each(part => part.Fade(1, Actor.Calm));
    }

    private void SplitColumns()
    {
        // The ones columns, fields 1 and 3, step right, and the second bracket gets the same shift
        // to stay above them.
        fields[1].Parts.Concat(fields[3].Parts).ToArray().Each(part => part.MoveBy(Path, 0));
        new[] { Above(0, fields[0].Columns, 0), Above(fields[0].Columns, fields[1].Columns, Path) }.Each(bracket => bracket.Come(), apart: 0.6f);
    }

    private void SplitRows()
    {
        fields[2].Parts.Concat(fields[3].Parts).ToArray().Each(part => part.MoveBy(0, -Path));
        new[] { Beside(0, fields[0].Rows, 0), Beside(fields[0].Rows, fields[2].Rows, Path) }.Each(bracket => bracket.Come(), apart: 0.6f);
    }

    private void Colour()
    {
        foreach (var (field, tint) in fields.Zip(Tints))
            field.Bed.Paint(Color.Lerp(tint.Upper, tint.Lower, 0.6f));
    }

    private Actor Above(int first, int count, float shift) =>
        Bracket(left + (first + count) * Cell + shift, Top + 10, left + first * Cell + shift, Top + 10, $"{count}");

    private Actor Beside(int first, int count, float shift) =>
        Bracket(left - 10, Top - first * Cell - shift, left - 10, Top - (first + count) * Cell - shift, $"{count}");

    /// <summary>A field leaves the others and grows, so that its rows can be counted.</summary>
    private void Work(int which, string comes, string factors, string product)
    {
        On(comes);
        var field = fields[which];
        Clear([mouse, board, .. field.Parts]);
        var (width, height) = (field.Columns * Cell, field.Rows * Cell);
        // The field grows until it is 1480 wide or 1000 high, but at most 2.6 times. The 10 by 20
        // field stays at 1; the 4 by 3 one could grow 3.38 times and stops at 2.6.
        var size = Math.Min(2.6f, Math.Min(1480 / width, 1000 / height));
        field.Parts.Each(part => part.Fade(1).MoveTo(GardenX, MiddleY).Resize(size));
        On(factors);
        // Half the grown size, so the brackets fit the field as it will be, not as it was.
        var (right, up) = (size * width / 2, size * height / 2);
        Bracket(GardenX - right - 10, MiddleY + up, GardenX - right - 10, MiddleY - up, $"{field.Rows}").Come();
        Bracket(GardenX + right, MiddleY + up + 10, GardenX - right, MiddleY + up + 10, $"{field.Columns}").Come();
        Sum($"{field.Rows} × {field.Columns}", BoardX, FactorsY, 260).Come();
        On(product);
        Sum($"= {field.Count}", BoardX, ProductY, 320, Tints[which]).Come();
    }

    /// <summary>Its number on a field, as large as the field lets it be.</summary>
    private Actor OnField(int which)
    {
        var field = fields[which];
        field.Flowers.Fade(0.35f);
        // A digit is taken to be 0.6 of its height in width. For 12 on 4 rows and 3 columns the
        // width decides: 3 / 1.2 = 2.5 cells, or 185, and 0.9 of that is 166.5.
        var room = Cell * Math.Min(field.Rows, field.Columns / (0.6f * $"{field.Count}".Length));
        return field.Number = Sign($"{field.Count}", field.Bed.Place.X, field.Bed.Place.Y, Math.Min(320, 0.9f * room));
    }

    /// <summary>Its number on the board, where ones stand below ones.</summary>
    private Actor InColumn(int which) => Number(which == 0 ? "" : "+", fields[which].Count, LineY(which), Tints[which]);

    private void AddUp()
    {
        Line(BoardX - 330, LineY(3) - 95, BoardX + 330, LineY(3) - 95).Draw(Actor.Quick);
        // LineY(4) is the line after the last product, and 30 less leaves room for the stroke
        // drawn above it.
        total = Number("", fields.Sum(field => field.Count), LineY(4) - 30, Total).Come();
    }

    private Actor Number(string sign, int number, float y, Tint tint) => Together(OnesX, y, () =>
    {
        // Reversed, the ones digit comes first and gets place 0, so numbers of different lengths
        // line up at the right: the 2 of 200 stands at -224.
        foreach (var (place, digit) in $"{number}".Reverse().Index())
            Sign($"{digit}", -place * 112, 0, 180, tint);
        if (sign != "")
            Sign(sign, -410, 0, 160, Total);
    });

    private static Picture Bed(int rows, int columns) => Look.Paint("flower bed", columns * Cell, rows * Cell, canvas => canvas.Clear(Color.White.ToSkia()));

    /// <summary>
    /// Kept apart from the bed, so that OnField can dim the flowers and leave the field's colour
    /// strong.
    /// </summary>
    private static Picture Flowers(int rows, int columns) => Look.Paint("rows of flowers", columns * Cell, rows * Cell, canvas =>
    {
        using var petal = Brush.Fill(Color.White);
        using var heart = Brush.Fill(0xFFBF23);
        foreach (var at in Rows(columns, rows, columns * Cell / 2, rows * Cell / 2, Cell, Cell))
        {
            for (var i = 0; i < 5; i++)
                canvas.DrawCircle(at.X + 17 * MathF.Sin(i * MathF.Tau / 5), at.Y - 17 * MathF.Cos(i * MathF.Tau / 5), 12, petal);
            canvas.DrawCircle(at.X, at.Y, 11, heart);
        }
    });

    private sealed record Field(int Rows, int Columns, Actor Bed, Actor Flowers)
    {
        public int Count => Rows * Columns;

        public Actor[] Parts => [Bed, Flowers];

        /// <summary>
        /// Null until OnField has run for this field.
        /// </summary>
        public Actor Number { get; set; } = null!;
    }
}
