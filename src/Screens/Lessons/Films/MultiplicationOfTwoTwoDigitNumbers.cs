using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons.Films;

/// <summary>A flower garden is split into four fields. Each has a tint of its own, and so has its product.</summary>
[Lesson("MultiplicationOfTwoTwoDigitNumbers")]
sealed class MultiplicationOfTwoTwoDigitNumbers : Film
{
    private const float GardenX = -409, Top = 640, Cell = 74, Path = 36, BoardX = 1090, TaskY = 780, FirstLine = 590, LineStep = 150;

    private static readonly Tint[] Tints = [Tint.Blue, Tint.Pink, Tint.Teal, Tint.Orange];
    private static readonly Tint Total = Tint.Purple;

    private Actor mouse = null!, board = null!;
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
        var task = Sum("14 × 23", BoardX, TaskY, 170);
        Tell(task, "fourteen", "times", "twenty-three");
        On("counting");
        mouse.Feel(Mood.Sad);
        var night = Thing("crescent-moon", BoardX, 280, 380).Come();
        On("easier");
        night.Go();
        var idea = Thing("light-bulb", BoardX, 280, 380).Come();
        mouse.Feel(Mood.Happy).Hop();

        Beat("split");
        idea.Go();
        On("into");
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
        Beat("upper");
        Work(0, "ten rows", "two hundred");
        Work(1, "ten rows", "thirty");

        Beat("lower");
        Work(2, "four rows", "eighty");
        Work(3, "four rows", "twelve");

        Beat("add");
        foreach (var (field, cue) in new[] { "two hundred", "plus", "plus", "plus" }.Index())
        {
            On(cue);
            Add(field);
        }
        On("that makes");
        var total = AddUp();

        Beat("whole");
        fields.Select(field => field.Flowers).ToArray().Each(flowers => flowers.Fade(0.6f).Hop(30), apart: 0.3f);
        On("equals");
        total.Pulse();
        mouse.Feel(Mood.Cheering).Hop(40);
    }

    private void TryIt()
    {
        Beat("turn");
        Clear(mouse, board);
        mouse.Feel(Mood.Happy);
        On("try");
        Plant(13, 15);
        var task = Sum("13 × 15", BoardX, TaskY, 170);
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
            Factors(i);
            Product(i);
        }
        On("last field");
        Factors(3);
        var last = fields[3].Bed.Place;
        Actor[] questions = [Sign("?", last.X, last.Y, 180), Sign("?", BoardX + 300, LineY(3), 120, Tints[3])];
        questions.Come();
        mouse.Feel(Mood.Thinking);

        Beat("answer");
        On("fifteen");
        questions.Go();
        Product(3);
        On("all four");
        for (var i = 0; i < fields.Length; i++, Later(0.45f))
            Add(i);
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
        fields.Select(field => field.Products[0]).ToArray().Each(product => product.Pulse(), apart: 0.4f);
        On("add");
        fields.Select(field => field.Products[1]).ToArray().Pulse();
    }

    private Actor[] Garden => [.. fields.SelectMany(each => each.Parts)];

    private static float LineY(int line) => FirstLine - line * LineStep;

    /// <summary>The garden comes as one, though it is four fields already.</summary>
    private void Plant(int rows, int columns)
    {
        left = GardenX - columns * Cell / 2;
        var (tenRows, tenColumns) = (rows / 10 * 10, columns / 10 * 10);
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

    private void Work(int field, string factors, string product)
    {
        On(factors);
        fields[field].Parts.Each(part => part.Hop(24));
        Factors(field);
        On(product);
        Product(field);
    }

    private void Factors(int field) => Times(fields[field].Rows, fields[field].Columns, LineY(field), Tint.Navy);

    /// <summary>The signs of all lines stand one below the other.</summary>
    private void Times(int rows, int columns, float y, Tint tint) => Together(BoardX, y, () =>
    {
        foreach (var (term, x) in $"{rows} × {columns} =".Split(' ').Zip([-410, -295, -175, -50]))
            Sign(term, x, 0, 120, tint);
    }).Come();

    private void Add(int field)
    {
        fields[field].Products.Pulse();
        if (field > 0)
            Sign("+", BoardX + 185, LineY(field), 120, Total).Come();
    }

    /// <summary>Written on the field and on the board, where ones stand below ones.</summary>
    private void Product(int which)
    {
        var field = fields[which];
        field.Flowers.Fade(0.35f);
        var onField = Sign($"{field.Count}", field.Bed.Place.X, field.Bed.Place.Y, field.Count < 100 ? 160 : 280);
        field.Products = [onField.Come(), InColumn($"{field.Count}", LineY(which), Tints[which]).Come()];
    }

    private Actor AddUp()
    {
        Line(BoardX - 470, LineY(3) - 85, BoardX + 450, LineY(3) - 85).Draw(Actor.Quick);
        Times(fields[0].Rows + fields[2].Rows, fields[0].Columns + fields[1].Columns, LineY(4) - 40, Total);
        return InColumn($"{fields.Sum(field => field.Count)}", LineY(4) - 40, Total).Come();
    }

    private Actor InColumn(string number, float y, Tint tint) => Together(BoardX + 300, y, () =>
    {
        foreach (var (place, digit) in number.Reverse().Index())
            Sign($"{digit}", 85 - place * 85, 0, 130, tint);
    });

    private static Picture Bed(int rows, int columns) => Look.Paint("flower bed", columns * Cell, rows * Cell, canvas => canvas.Clear(Color.White.ToSkia()));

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

        /// <summary>Its number on the field, and on the board.</summary>
        public Actor[] Products { get; set; } = [];
    }
}
