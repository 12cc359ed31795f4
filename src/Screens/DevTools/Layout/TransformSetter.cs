using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.Layout;

[Tool("Tool.Row", "Order and depth", "Space the cards, turn their order round, or lift the even ones")]
sealed class RowScene : ToolScene
{
    private const int Cards = 6;

    protected override void BuildTrial()
    {
        var setter = Part<TransformSetter>("places");
        var setDepth = Part<SpriteDepthSetter>("depths");
        using (Inside(Group("row", 0, 380)))
        {
            setter.row = setter.parent = Here;
            for (var i = 0; i < Cards; i++)
                using (Inside(Sprite($"card {i + 1}", Look.Tile(i).Up(240, 320), (i - (Cards - 1) / 2f) * 140)))
                    Text("number", $"{i + 1}", -70, 80, Look.Tile(i).Letters(100), 90);
            setDepth.parents = [.. Here.Children.Where(static (_, i) => i % 2 == 1)];
        }
        setter.fields = [Field("Start x", "-350", InputKind.Number), Field("Start y", "-60", InputKind.Number), Field("Step x", "140", InputKind.Number),
            Field("Step y", "24", InputKind.Number), Field("Step z", "0", InputKind.Number)];
        setDepth.depthField = Field("Depth", "1", InputKind.Number);
        Control("Space out", setter.Set, Look.Go);
        Control("Turn round", setter.ReverseOrder, Look.Go);
        Control("Forget the row", setter.Clear, Look.Orange);
        Control("Add depth", setDepth.Set, Look.Go);
        Control("Find labels", setDepth.FindAllLabels);
        Control("Forget labels", setDepth.ClearList, Look.Orange);
        Control("Take the row", setter.TakeRow);
    }
}

/// <summary>Spaces the children of one object evenly, or turns their order round.</summary>
sealed class TransformSetter : Behaviour
{
    public SceneObject? parent;
    public List<SceneObject> TransformList = [];
    public Vector3 startPos;
    public float offsetX, offsetY, offsetZ;

    public SceneObject row;

    /// <summary>Start x and y, and the three steps.</summary>
    public InputField[] fields;

    public void TakeRow() => parent = row;

    public void Set()
    {
        startPos = new(ToolScene.Number(fields[0]), ToolScene.Number(fields[1]), 0);
        (offsetX, offsetY, offsetZ) = (ToolScene.Number(fields[2]), ToolScene.Number(fields[3]), ToolScene.Number(fields[4]));
        SetOffset();
    }

    public void SetOffset()
    {
        FindChildren();
        if (TransformList.Count == 0)
            GameLog.Debug("Nothing in List");
        for (var i = 0; i < TransformList.Count; i++)
            TransformList[i].LocalPosition = startPos + new Vector3(offsetX, offsetY, offsetZ) * i;
    }

    public void ReverseOrder()
    {
        FindChildren();
        // Each in turn goes to the front of those before it.
        foreach (var child in TransformList)
            child.SiblingIndex = 0;
    }

    public void Clear()
    {
        parent = null;
        TransformList.Clear();
    }

    private void FindChildren() => TransformList = [.. parent?.Children ?? []];
}

/// <summary>Moves all pictures and texts below some objects to the front or to the back.</summary>
sealed class SpriteDepthSetter : Behaviour
{
    /// <summary>Added to that of each widget.</summary>
    public int depth;

    public SceneObject[] parents;
    public List<Widget> spriteList = [];
    public InputField depthField;

    public void Set()
    {
        depth = (int)ToolScene.Number(depthField);
        AddDepth();
    }

    public void AddDepth()
    {
        foreach (var parent in parents)
            foreach (var widget in parent.AllInChildren<Widget>(hiddenToo: true))
                if (widget is Sprite or Label)
                    widget.Depth += depth;
        ClearList();
    }

    public void FindAllLabels()
    {
        spriteList = [.. parents.SelectMany(static parent => parent.AllInChildren<Label>(hiddenToo: true))];
        GameLog.Debug($"{spriteList.Count} labels");
    }

    public void ClearList() => spriteList = [];
}
