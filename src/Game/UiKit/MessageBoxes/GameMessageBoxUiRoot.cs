using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>An interface of its own for boxes that any scene may have to show. Each scene makes its own on first use.</summary>
public sealed class GameMessageBoxUiRoot : Behaviour
{
    private static readonly Shared<GameMessageBoxUiRoot?> Only = new(() => null);

    public Camera uiCameraRef;

    [NotCopied] public InterfaceRoot thisUiRoot;

    public static GameMessageBoxUiRoot Instance => Only.Value ?? Templates.Make<GameMessageBoxUiRoot>("Prefabs/UiRoot_GameMessageBox")!;

    public InterfaceRoot GetUiRoot() => thisUiRoot;

    public Camera GetUiCameraRef() => uiCameraRef;

    protected override void OnCreated()
    {
        thisUiRoot = Object.Get<InterfaceRoot>();
        if (Only.Value is null)
            Only.Value = this;
        else
            Object.Destroy();
    }
}

[Template("Prefabs/UiRoot_GameMessageBox")]
sealed class GameMessageBoxUiRootTemplate : GameDesign
{
    /// <summary>A layer that no scene's own camera shows, so that a moving one can't carry the boxes away.</summary>
    private const string Layer = "MessageBoxes";

    protected override void Build()
    {
        Here.Layer = Layer;
        Here.Add<InterfaceRoot>();
        var camera = Part<Camera>("camera");
        (camera.Layers, camera.Order) = ([Layer], 1000);
        Here.Add<GameMessageBoxUiRoot>().uiCameraRef = camera;
    }
}
