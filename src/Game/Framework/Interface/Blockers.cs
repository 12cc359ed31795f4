using Tolvik.Engine;

namespace Tolvik.Game.Core;

// Invisible sheets that take all touches.
public static partial class GameUtilTolv
{
    public static SceneObject CreateBlocker(SceneObject container, float posZ, int uiDepth)
    {
        var blocker = Templates.Make("Prefabs/Blocker", container)!;
        blocker.Layer = container.Layer;
        blocker.Position = blocker.Position with { Z = posZ };
        blocker.Get<Panel>().Depth = uiDepth;
        return blocker;
    }

    /// <summary>Over the game, below its interface.</summary>
    public static SceneObject CreateGameBlocker(SceneObject container) =>
        CreateBlocker(container, GameSetup.Z_POSITION_OF_GAME_BLOCKER, GameSetup.UI_PANEL_DEPTH_OF_GAME_BLOCKER);

    /// <summary>Over everything, right before a scene is left.</summary>
    public static SceneObject CreateAllBlocker(SceneObject container) =>
        CreateBlocker(container, GameSetup.Z_POSITION_OF_ALL_BLOCKER, GameSetup.UI_PANEL_DEPTH_OF_ALL_BLOCKER);

    /// <summary>Behind an animation that explains the game; shown with it.</summary>
    internal static SceneObject CreateHiddenBlocker(SceneObject container, int uiDepth)
    {
        var blocker = CreateBlocker(container, container.Position.Z + 1, uiDepth);
        blocker.Hide();
        return blocker;
    }
}

[Template("Prefabs/Blocker")]
sealed class BlockerTemplate : TemplateDesign
{
    protected override void Build()
    {
        Here.Add<Panel>();
        Here.Add(new BoxCollider { Size = new(4000, 4000), TouchOnly = true });
    }
}
