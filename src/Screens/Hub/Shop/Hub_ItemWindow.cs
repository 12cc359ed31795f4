using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>One part and its price in the shop's list of what is about to be bought.</summary>
public sealed class Hub_ItemWindow : PartPreview
{
    /// <summary>Holds the preview, its ground and the price.</summary>
    public SceneObject obj;
    public Label price;
}
