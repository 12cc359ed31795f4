using Tolvik.Engine;

namespace Tolvik.Game.Adaptive;

/// <summary>Chooses a scene's questions by what the child can do. A scene that holds one runs in the adaptive mode.</summary>
public partial class AdaptiveLearningManager : Behaviour
{
    private static readonly Shared<AdaptiveLearningManager?> Found = new(() => null);

    /// <summary>The scene's engine, looked up on first use and kept while it lives; null in a scene without one.</summary>
    public static AdaptiveLearningManager? Instance => Found.Value ??= Finder.First<AdaptiveLearningManager>();

    public static bool IsEnabled => Instance is not null;
}
