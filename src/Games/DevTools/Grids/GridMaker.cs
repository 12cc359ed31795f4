using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Games.DevTools.Grids;

/// <summary>Lays copies of one object out in rows and columns.</summary>
public abstract class GridMaker : Behaviour
{
    /// <summary>Of the copies, and what is copied.</summary>
    public SceneObject parent, obj;

    /// <summary>Of each copy, or how its name begins.</summary>
    public string objName = "";

    public float row, column;

    [NotCopied]
    public List<SceneObject> tempObjectList = [];

    /// <summary>How many columns or rows a field asks for. More than this nobody can tell apart.</summary>
    internal static float Count(InputField field) => Math.Clamp(MathF.Truncate(ToolScene.Number(field)), 0, 20);

    /// <summary>From −n/2 in steps of 1, below n/2.</summary>
    protected static IEnumerable<float> Rising(float n)
    {
        for (var v = -n / 2; v < n / 2; v++)
            yield return v;
    }

    protected SceneObject AddCopy(List<SceneObject> list, string name, float x, float y)
    {
        var copy = obj.Copy(parent);
        (copy.Name, copy.LocalPosition) = (name, new(x, y, 0));
        list.Add(copy);
        return copy;
    }

    /// <summary>They are gone at once, and the list keeps them until the next grid.</summary>
    protected static void DestroyAll(List<SceneObject> list) => list.ForEach(static thing => thing.DestroyNow());
}

/// <summary>Fills a grid of cells around the parent's middle.</summary>
public abstract class CellGridMaker : GridMaker
{
    public float objWidth, objHeight;

    /// <summary>Gaps between neighbouring columns and rows.</summary>
    public float offsetCol, offsetRow;

    protected Vector2 Pitch => new(objWidth + offsetCol, objHeight + offsetRow);

    /// <summary>Copies of an earlier run stay, but leave the list.</summary>
    public void GenerateGrid()
    {
        tempObjectList = [];
        foreach (var b in Rising(column))
            foreach (var d in Rising(row))
                // Labels have no gap and are 0 in the middle, or right above it.
                Mark(AddCopy(tempObjectList, objName, (b + 0.5f) * Pitch.X, (d + 0.5f) * Pitch.Y), new((int)MathF.Ceiling(b), (int)MathF.Ceiling(d)));
    }

    protected virtual void Mark(SceneObject copy, Vector2 label) { }
}
