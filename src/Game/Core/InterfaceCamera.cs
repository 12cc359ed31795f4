using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>
/// The camera that a scene's interface is seen by. It never moves, so bars and dialogs stay where they are while the game's
/// own camera follows a child through the world.
/// </summary>
public static class InterfaceCamera
{
    /// <summary>By this tag it is found.</summary>
    public const string Tag = "InterfaceCamera";

    /// <summary>What lies on this layer is seen by it.</summary>
    public const string Layer = "Interface";

    public static Camera? Current => Finder.Tagged(Tag)?.Find<Camera>();

    /// <summary>Null in a scene that has none.</summary>
    public static CameraEventMode? EventMode => Current?.EventMode;

    /// <summary>Whether touches are read in depth, as in scenes with a deep world: dialogs then have to step in front of it.</summary>
    public static bool Is3D => EventMode is CameraEventMode.World3D or CameraEventMode.Interface3D;

    /// <summary>Moves something to this depth of the world where touches are read in depth; elsewhere it stays.</summary>
    public static void BringForward(SceneObject panel, float worldZ)
    {
        if (Is3D)
            panel.Position = panel.Position with { Z = worldZ };
    }
}
