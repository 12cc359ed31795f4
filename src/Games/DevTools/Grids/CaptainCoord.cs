/*
 * Builds two trial scenes round one component. In the first, PointGridTrial reads the input fields
 * into two CaptainCoord parts, one for cells and one for the points on their corners. In the
 * second, PointLineTrial hands over a text, has it split into vectors, copies a dot for each point
 * and turns an arrow from the first point towards the second. GeneratePointGrid starts a fresh
 * list on each run, so the old copies have to be cleared before it is called.
 */
using System.Globalization;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.DevTools.Grids;

[Tool("Tool.PointGrid", "Cells and their corners", "Make the cells, then the points on their corners")]
sealed class PointGridScene : ToolScene
{
    protected override void BuildTrial()
    {
        var cells = Part<CaptainCoord>("cells");
        var points = Part<CaptainCoord>("points");
        (cells.objName, points.objName) = ("Cell", "Point");
        // Both groups stand at the same place, as cells and points are laid out round the middle
        // of their own parent and must coincide.
        cells.parent = Group("cell grid", 0, 300);
        points.parent = Group("point grid", 0, 300);
        // Only the group is hidden: the templates stay out of sight, while their copies go under
        // other parents and show.
        using (Inside(Group("templates").Hidden()))
        {
            cells.obj = Sprite("cell", Look.Tile(Tint.Blue).Up(130, 130)).Object;
            using (Inside(points.obj = Sprite("point", Look.Round(Tint.Orange).Up(84, 84)).Object))
                Text("label", "", 0, 4, Letters.Light with { Size = 28 }, 74);
        }
        var trial = Part<PointGridTrial>("trial");
        (trial.cells, trial.points) = (cells, points);
        // The trial reads these by index, 0 to 4, so their order must match Read and MakePoints.
        trial.fields = [Field("Columns", "6", InputKind.Digits), Field("Rows", "4", InputKind.Digits), Field("Gap", "10", InputKind.Number),
            Field("First x", "0", InputKind.Number), Field("First y", "0", InputKind.Number)];
        Control("Cells", trial.MakeCells, Look.Go);
        Control("Points", trial.MakePoints, Look.Go);
        Control("Clear", trial.Clear, Look.Red);
    }
}

[Tool("Tool.PointLine", "Points as text", "Write points, read them, and draw a line from the first to the second")]
sealed class PointLineScene : ToolScene
{
    private const int Unit = 80;

    protected override void BuildTrial()
    {
        var captain = Part<CaptainCoord>("captain");
        using (Inside(Group("plane", 0, 230)))
        {
            Sprite("paper", Look.Card(920, 920));
            // Eleven lines each way, from −5 to 5 units. Each is 800 long, and the two through
            // zero are thicker, as the axes.
            for (var i = -5; i <= 5; i++)
            {
                var line = Look.Line(10 * Unit, i == 0 ? 8 : 3);
                Sprite("across", line, 0, i * Unit).Tinted(Tint.Blue.Upper);
                Sprite("up", line, i * Unit).Turned(90).Tinted(Tint.Blue.Upper);
            }
            // The arrow is 160 long and set 80 up, so once it is turned upright its tail lies at
            // the origin of this group. CalculateDistance moves that origin to the starting point
            // and turns the group about it.
            captain.lineObj = Group("line").Hidden();
            using (Inside(captain.lineObj))
                Sprite("arrow", Look.Arrow(2 * Unit, 80, Tint.Orange), 0, Unit).Turned(90);
            // Kept apart from the line, because PointLineTrial.Read destroys the children of this
            // group.
            captain.parent = Group("points");
        }
        using (Inside(Group("template").Hidden()))
            captain.obj = Sprite("point", Look.Dot(60)).Object;
        var trial = Part<PointLineTrial>("trial");
        (trial.captain, trial.text, trial.unit) = (captain, Field("Points", "(-3,-2);(2,4)"), Unit);
        Control("Read", trial.Read, Look.Go);
        Control("Line", trial.Draw, Look.Go);
    }
}

/// <summary>Fills a grid of cells, or one of points on the cells' corners; reads points and turns a line from one to another.</summary>
public sealed class CaptainCoord : CellGridMaker
{
    /// <summary>Of the next point. A second grid counts on upwards.</summary>
    public float coordX, coordY;

    [NotCopied]
    public List<SceneObject> tempPointObjectList = [];

    /// <summary>Points such as "(1,2);(3,4)", and what was read.</summary>
    public string textToSplit = "";
    public string[] arrayText = [];
    public Vector2[] vectorText = [];

    public Vector2 fromPoint, toPoint;

    /// <summary>Drawn pointing upwards.</summary>
    public SceneObject? lineObj;

    /// <summary>
    /// Both ends of each loop are included, which gives one point more than there are cells each
    /// way: 6 columns and 4 rows run from −3 to 3 and from −2 to 2, so 7 by 5 points. Starting at
    /// (0,0), the names go from (0,0) to (6,4); afterwards coordX is 0 again and coordY is 5.
    /// </summary>
    public void GeneratePointGrid()
    {
        tempPointObjectList = [];
        var first = coordX;
        for (var y = -row / 2; y <= row / 2; y++, coordY++, coordX = first)
            for (var x = -column / 2; x <= column / 2; x++, coordX++)
            {
                var point = AddCopy(tempPointObjectList, $"{objName}:({Written(coordX)},{Written(coordY)})", x * Pitch.X, y * Pitch.Y);
                point.Add<Point_ZevadeReridodERO>().coordinate = new(coordX, coordY);
            }
    }

    public void CalculateDistance()
    {
        if (lineObj is null)
            return;
        // With X before Y, Atan2 measures clockwise from straight up, the way the line is drawn;
        // the object takes the opposite sign. A way of (400, 480) gives about 39.8 degrees, so the
        // object is set to −39.8. The length of the line isn't changed.
        var way = toPoint - fromPoint;
        var angle = float.RadiansToDegrees(MathF.Atan2(way.X, way.Y));
        (lineObj.LocalPosition, lineObj.Angle) = (new(fromPoint, 0), -angle);
        GameLog.Debug($"Distance ({Written(way.X)}, {Written(way.Y)})");
        GameLog.Debug($"Angle {Written(angle)}");
    }

    /// <summary>Reads up to the first piece that is no point.</summary>
    public void SplitString()
    {
        arrayText = textToSplit.Split(';');
        foreach (var piece in arrayText)
            GameLog.Debug("String:" + piece);
        // As long as arrayText even if reading stops early; from the failed piece on, the entries
        // are zero and look just like a point (0,0). An empty text still gives one piece, which
        // fails.
        vectorText = new Vector2[arrayText.Length];
        for (var i = 0; i < arrayText.Length; i++)
            if (!TryRead(arrayText[i], out vectorText[i]))
            {
                GameLog.Error($"\"{arrayText[i]}\" is no point such as (1,2)");
                return;
            }
    }

    public static bool TryRead(string piece, out Vector2 point)
    {
        // A piece that passes both bracket checks has at least two characters, so cutting off its
        // ends can't fail. Numbers after the second are ignored: "(1,2,3)" gives (1,2). A space
        // outside the brackets makes the piece fail.
        point = default;
        if (!piece.StartsWith('(') || !piece.EndsWith(')') || piece[1..^1].Split(',') is not [var first, var second, ..]
            || !float.TryParse(first, CultureInfo.InvariantCulture, out var x) || !float.TryParse(second, CultureInfo.InvariantCulture, out var y))
            return false;
        point = new(x, y);
        return true;
    }

    public void clearObjectInList() => DestroyAll(tempObjectList);

    public void clearPointObjectInList() => DestroyAll(tempPointObjectList);

    /// <summary>
    /// The invariant culture writes a decimal point, so the comma in a point's name only parts its
    /// two numbers.
    /// </summary>
    private static string Written(float number) => number.ToString(CultureInfo.InvariantCulture);
}

/// <summary>Cells below, points above, each in the place of the last ones.</summary>
sealed class PointGridTrial : Behaviour
{
    public CaptainCoord cells, points;

    /// <summary>Columns, rows, gap, and the first point's coordinates.</summary>
    public InputField[] fields;

    public void MakeCells()
    {
        cells.clearObjectInList();
        Read(cells);
        cells.GenerateGrid();
    }

    /// <summary>
    /// Clearing must come before generating, which drops the old list and with it the only way to
    /// reach the old copies here.
    /// </summary>
    public void MakePoints()
    {
        points.clearPointObjectInList();
        Read(points);
        (points.coordX, points.coordY) = (ToolScene.Number(fields[3]), ToolScene.Number(fields[4]));
        points.GeneratePointGrid();
        // So one sees that the next grid counts on.
        fields[4].Value = points.coordY.ToString(CultureInfo.InvariantCulture);
        // The label is the name from its bracket on: "Point:(0,0)" shows "(0,0)". The name format
        // in GeneratePointGrid and the label inside the template must therefore stay.
        foreach (var point in points.tempPointObjectList)
            point.FindInChildren<Label>()!.Text = point.Name[point.Name.IndexOf('(')..];
    }

    public void Clear()
    {
        cells.clearObjectInList();
        points.clearPointObjectInList();
    }

    protected override void Start()
    {
        MakeCells();
        MakePoints();
    }

    /// <summary>
    /// Cells and points take the same counts, gap and size, which puts the points on the corners.
    /// The size of 130 matches the tile made in BuildTrial; change both together.
    /// </summary>
    private void Read(CaptainCoord captain)
    {
        const int cell = 130;
        (captain.column, captain.row) = (GridMaker.Count(fields[0]), GridMaker.Count(fields[1]));
        captain.offsetCol = captain.offsetRow = ToolScene.Number(fields[2]);
        captain.objWidth = captain.objHeight = cell;
    }
}

sealed class PointLineTrial : Behaviour
{
    public CaptainCoord captain;
    public InputField text;

    /// <summary>The distance between neighbouring points.</summary>
    public int unit;

    /// <summary>
    /// How many pieces at the start of the text are points; only that many entries of vectorText
    /// count.
    /// </summary>
    private int read;

    /// <summary>Shows the points up to the first piece that is none.</summary>
    public void Read()
    {
        captain.textToSplit = text.Value;
        captain.SplitString();
        captain.lineObj!.Hide();
        captain.parent.DestroyChildren();
        // Tries the pieces again, since the zeros left in vectorText don't show where SplitString
        // stopped.
        read = captain.arrayText.TakeWhile(static piece => CaptainCoord.TryRead(piece, out _)).Count();
        foreach (var point in captain.vectorText.Take(read))
            captain.obj.Copy(captain.parent).LocalPosition = new(point * unit, 0);
    }

    /// <summary>
    /// Reads afresh, so the line follows the text as it stands. With fewer than two points the line
    /// stays hidden, as Read left it. Units become positions here: (−3,−2) and (2,4) at 80 each are
    /// (−240,−160) and (160,320).
    /// </summary>
    public void Draw()
    {
        Read();
        if (read < 2)
            return;
        (captain.fromPoint, captain.toPoint) = (captain.vectorText[0] * unit, captain.vectorText[1] * unit);
        captain.lineObj!.Show();
        captain.CalculateDistance();
    }

    protected override void Start() => Draw();
}
