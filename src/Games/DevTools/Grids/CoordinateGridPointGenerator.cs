using System.Globalization;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.DevTools.Grids;

[Tool("Tool.CoordinateGrid", "Grid of points", "Choose rows and columns: each point knows where it lies")]
sealed class CoordinateGridScene : ToolScene
{
    protected override void BuildTrial()
    {
        var generator = Part<CoordinateGridPointGenerator>("generator");
        generator.parent = Group("grid", 0, 260);
        generator.objName = "Point";
        using (Inside(Group("template").Hidden()))
        using (Inside(Sprite("point", Look.Round(Tint.Teal).Up(120, 120))))
        {
            generator.obj = Here;
            Here.Add<CoordinatePoint_RuzodededoZuzodi>();
            Text("label", "", 0, 4, Letters.Light with { Size = 36 }, 104);
        }
        generator.fields = [Field("Columns", "7", InputKind.Digits), Field("Rows", "5", InputKind.Digits), Field("Gap", "20", InputKind.Number),
            Field("Cell width", "120", InputKind.Number), Field("Cell height", "120", InputKind.Number)];
        Control("Make the grid", generator.Make, Look.Go);
        Control("Clear", generator.ClearObject, Look.Red);
    }
}

/// <summary>Names each copy after its whole coordinates, and tells them to those that are points.</summary>
public sealed class CoordinateGridPointGenerator : CellGridMaker
{
    /// <summary>Columns, rows, gap, and a cell's width and height.</summary>
    public InputField[] fields = [];

    /// <summary>In the place of the last one.</summary>
    public void Make()
    {
        ClearObject();
        (column, row, offsetCol) = (Count(fields[0]), Count(fields[1]), ToolScene.Number(fields[2]));
        (offsetRow, objWidth, objHeight) = (offsetCol, ToolScene.Number(fields[3]), ToolScene.Number(fields[4]));
        GenerateGrid();
    }

    public void ClearObject() => DestroyAll(tempObjectList);

    protected override void Start() => Make();

    protected override void Mark(SceneObject copy, Vector2 label)
    {
        var text = string.Create(CultureInfo.InvariantCulture, $"({label.X},{label.Y})");
        copy.Name += ":" + text;
        copy.Find<CoordinatePoint_RuzodededoZuzodi>()?.SetPointCoordinate(label);
        if (copy.FindInChildren<Label>() is { } words)
            words.Text = text;
    }
}
