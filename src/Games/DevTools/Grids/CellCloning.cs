using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Games.DevTools.Grids;

[Tool("Tool.CellCloning", "A grid in a grid", "Fill a grid, show a part of it, and put the hearts in rows")]
sealed class CellCloningScene : ToolScene
{
    protected override void BuildTrial()
    {
        const int hearts = 12;
        var cloning = Part<CellCloning>("cloning");
        cloning.objName = "Cell";
        using (Inside(Group("template").Hidden()))
            cloning.obj = Sprite("cell", Look.Tile(Tint.Teal).Up(104, 104)).Object;
        // The grid lies to the lower left of its parent.
        cloning.parent = Group("cells", -180, 405);
        using (Inside(cloning.repositionParent = Group("hearts", 280, 310)))
            for (var i = 0; i < hearts; i++)
                Sprite($"heart {i + 1}", Look.Heart(96), i % 3 * 150 - 150 + i * 37 % 50 - 25, 240 - i / 3 * 160 + i * 53 % 60 - 30).Turned(i * 25);
        cloning.fields = [Field("Columns", "4", InputKind.Digits), Field("Rows", "6", InputKind.Digits), Field("Distance", "112", InputKind.Number),
            Field("Shown columns", "2", InputKind.Digits), Field("Shown rows", "3", InputKind.Digits), Field("Gap of hearts", "20", InputKind.Number)];
        Control("Fill", cloning.Fill, Look.Go);
        Control("Show a part", cloning.ShowPart, Look.Go);
        Control("Clear", cloning.ClearObject, Look.Red);
        Control("Hearts in rows", cloning.LayOut);
    }
}

/// <summary>Fills a grid, shows a smaller one of its first copies, and lays what stands elsewhere out as a grid.</summary>
public sealed class CellCloning : GridMaker
{
    public float spaceBetweenRow, spaceBetweenColumn;

    /// <summary>Of the smaller grid.</summary>
    public float showRow, showCol;

    /// <summary>Holds what is laid out; the list has what was found there.</summary>
    public SceneObject repositionParent;
    public List<SceneObject> positionList = [];
    public float reRow, reCol, offsetx, offsety, Width, Height;

    /// <summary>Columns, rows and their distance; columns and rows of the part; the gap between hearts.</summary>
    public InputField[] fields = [];

    /// <summary>In the place of the last one.</summary>
    public void Fill()
    {
        // Also what the list no longer reaches.
        parent.DestroyChildren();
        (column, row) = (Count(fields[0]), Count(fields[1]));
        spaceBetweenColumn = spaceBetweenRow = ToolScene.Number(fields[2]);
        GenerateObjGrid();
    }

    public void ShowPart()
    {
        (showCol, showRow) = (Count(fields[3]), Count(fields[4]));
        ModifyObjGrid();
    }

    public void LayOut()
    {
        const int heart = 96, columns = 3;
        (reCol, reRow) = (columns, repositionParent.ChildCount / columns);
        (Width, Height) = (heart, heart);
        offsetx = offsety = ToolScene.Number(fields[5]);
        Reposition();
    }

    public void GenerateObjGrid()
    {
        tempObjectList = [];
        for (var b = column / 2; b > -column / 2; b--)
            for (var d = row / 2; d > -row / 2; d--)
                AddCopy(tempObjectList, objName, -(b + 0.5f) * spaceBetweenColumn, -(d + 0.5f) * spaceBetweenRow);
    }

    public void ModifyObjGrid()
    {
        tempObjectList.RemoveAll(static cell => !cell.Exists());
        if (tempObjectList.Count == 0)
            return;
        tempObjectList.ForEach(static cell => cell.Hide());
        Place(tempObjectList, showCol, showRow, (b, d) => ((b - 0.5f) * spaceBetweenColumn, (d - 0.5f) * spaceBetweenRow));
    }

    /// <summary>The copies stay, but are no longer reached.</summary>
    public void Reposition()
    {
        positionList = [.. Shown(repositionParent)];
        for (var i = 0; i < positionList.Count; i++)
            GameLog.Debug($"{i}");
        tempObjectList = [];
        Place(positionList, reCol, reRow, (b, d) => ((b + 0.5f) * (Width + offsetx), (d + 0.5f) * (Height + offsety)), static i => GameLog.Debug($"{i}"));
    }

    public void ClearObject() => DestroyAll(tempObjectList);

    protected override void Start() => Fill();

    private static IEnumerable<SceneObject> Shown(SceneObject top) =>
        top.Children.Where(static child => child.Active).SelectMany(static child => Shown(child).Prepend(child));

    /// <summary>Column by column; what was placed stays there when the list runs out.</summary>
    private static void Place(List<SceneObject> list, float columns, float rows, Func<float, float, (float X, float Y)> place, Action<int>? note = null)
    {
        var i = 0;
        foreach (var b in Rising(columns))
            foreach (var d in Rising(rows))
            {
                note?.Invoke(i);
                if (i == list.Count)
                {
                    GameLog.Error($"There are only {i} objects");
                    return;
                }
                var (x, y) = place(b, d);
                list[i].Show();
                list[i++].LocalPosition = new(x, y, 0);
            }
    }
}
