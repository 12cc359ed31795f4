using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.Layout;

[Tool("Tool.Replace", "Replace objects", "Put a star in the place of each heart, then delete the hearts")]
sealed class ReplaceScene : ToolScene
{
    protected override void BuildTrial()
    {
        var replacer = Part<PositionReplacer>("replacer");
        using (Inside(Group("template").Hidden()))
            replacer.objectToReplace = Sprite("Star", Look.Star(150)).Object;
        using (Inside(replacer.originals = Group("hearts", 0, 200)))
            for (var i = 0; i < 7; i++)
                Sprite($"heart {i + 1}", Look.Heart(230), (i - 3) * 125, i % 2 * 280 - 140).Turned(i * 15 - 45).Scaled(0.7f + i * 0.07f);
        replacer.parent = Group("copies", 0, 200);
        Control("Take the hearts", replacer.TakeOriginals);
        Control("Replace", replacer.ReplaceObjectPosition, Look.Go);
        Control("Delete", replacer.DeleteObjectInList, Look.Red);
        Control("Forget the list", replacer.ClearList, Look.Orange);
        Control("Start again", static () => SceneLoader.Reload(), Look.Orange);
    }
}

/// <summary>Puts copies of one object where others stand, turned, sized and shown like them.</summary>
sealed class PositionReplacer : Behaviour
{
    public SceneObject parent, objectToReplace;
    public List<SceneObject> originalObject = [];

    /// <summary>Its children are the objects that <see cref="TakeOriginals"/> puts into the list.</summary>
    public SceneObject originals;

    public void TakeOriginals() => originalObject = [.. originals.Children];

    public void ReplaceObjectPosition()
    {
        for (var i = 0; i < originalObject.Count; i++)
        {
            var original = originalObject[i];
            if (!original.Exists())
                continue;
            var copy = objectToReplace.Copy(parent);
            (copy.Active, copy.Name) = (original.Active, $"{objectToReplace.Name}_{i}");
            (copy.Position, copy.WorldTurn, copy.LocalScale) = (original.Position, original.WorldTurn, original.LocalScale);
        }
    }

    public void ClearList() => originalObject.Clear();

    /// <summary>The list keeps them until it is cleared.</summary>
    public void DeleteObjectInList() => originalObject.ForEach(static original => original.DestroyNow());

    protected override void Start() => TakeOriginals();
}
