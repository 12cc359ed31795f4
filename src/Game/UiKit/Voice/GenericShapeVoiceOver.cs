using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>The names of shapes, spoken by the handler on the same object.</summary>
public sealed class GenericShapeVoiceOver : Behaviour
{
    public const string CIRCLE = "Circle";
    public const string RECTANGLE = "Rectangle";
    public const string SQUARE = "Square";
    public const string TRIANGLE = "Triangle";

    public bool hasCircle = true, hasRectangle = true, hasSquare = true, hasTriangle = true;
    public VoiceVolumes volumeScales = new();
    public VoiceOverAssetBundleHandler? thisVoiceOverAssetBundleHandler;

    protected override void OnCreated() => GetVoiceOverAssetBundleHandler().SetVoiceOverArray(AudioClipDataGroup.Of(volumeScales,
        (CIRCLE, hasCircle), (RECTANGLE, hasRectangle), (SQUARE, hasSquare), (TRIANGLE, hasTriangle)));

    /// <summary>Makes its voice known to the scene. Comes before the manager's own start.</summary>
    public void Initialize() => VoiceOverAssetBundleManager.Instance?.AddVoiceOverHandler(GetVoiceOverAssetBundleHandler());

    public VoiceOverAssetBundleHandler GetVoiceOverAssetBundleHandler() =>
        thisVoiceOverAssetBundleHandler ??= Object.Need<VoiceOverAssetBundleHandler>();
}
