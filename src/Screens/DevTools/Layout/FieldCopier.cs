using System.Reflection;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.Layout;

[Tool("Tool.Fields", "Copy fields", "Change the upper row, then copy its fields to the lower one")]
sealed class FieldsScene : ToolScene
{
    protected override void BuildTrial()
    {
        var copier = Part<乾坤大挪移>("copier");
        (copier.obj, copier.target) = (Row("from", 470, Tint.Teal), Row("to", 150, Tint.Purple));
        copier.word = Field("Word", "Hi");
        copier.turn = Field("Turn", "20", InputKind.Number);
        Control("Change", copier.Change);
        Control("Copy", copier.乾坤归一, Look.Go);
        Control("Forget", copier.万物归一, Look.Orange);
    }

    private SceneObject Row(string name, float y, Tint tint)
    {
        using var _ = Inside(Group(name, 0, y));
        for (var i = 0; i < 3; i++)
        {
            var tile = Sprite($"tile {i + 1}", Look.Tile(tint).Up(240, 200), (i - 1) * 300);
            tile.Object.Add<Sign>().word = "–";
            using (Inside(tile))
                Text("word", "", 0, 0, Look.Tile(tint).Letters(80), 200);
        }
        return Here;
    }
}

/// <summary>Copies all public fields of one tree's components to another that is built alike.</summary>
sealed class 乾坤大挪移 : Behaviour
{
    public SceneObject obj, target;
    public List<Component> componentList = [], targetComponentList = [];
    public InputField word, turn;

    /// <summary>Writes the two values into the first tree.</summary>
    public void Change()
    {
        var i = 0;
        foreach (var sign in obj.AllInChildren<Sign>())
            (sign.word, sign.turn) = ($"{word.Value}{++i}", ToolScene.Number(turn));
    }

    public void 乾坤归一()
    {
        (componentList, targetComponentList) = ([.. obj.AllInChildren<Component>()], [.. target.AllInChildren<Component>()]);
        for (var i = 0; i < componentList.Count; i++)
        {
            var from = componentList[i];
            if (i == targetComponentList.Count)
            {
                GameLog.Warning($"{from} has no partner");
                return;
            }
            var to = targetComponentList[i];
            foreach (var field in from.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public))
            {
                GameLog.Debug($"{field.FieldType} {field.Name}");
                if (field.DeclaringType!.IsInstanceOfType(to))
                    field.SetValue(to, field.GetValue(from));
                else
                {
                    GameLog.Warning($"{from} has no partner with {field.Name}");
                    return;
                }
            }
        }
    }

    public void 万物归一()
    {
        componentList.Clear();
        targetComponentList.Clear();
    }
}

/// <summary>Shows its fields.</summary>
sealed class Sign : Behaviour
{
    public string word;
    public float turn;

    protected override void Update()
    {
        Object.Angle = turn;
        Object.Child(0).Get<Label>().Text = word;
    }
}
