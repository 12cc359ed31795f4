using Tolvik.Engine;

namespace Tolvik.Game.Core;

// Places for outside services that the game has no contract with. Scenes may carry them; they send nothing.

/// <summary>A third analytics service. There is one, kept across scenes.</summary>
public sealed class AnalyticsServiceInstance : Behaviour
{
    private static readonly KeptOne<AnalyticsServiceInstance> Only = new(() => new SceneObject(nameof(AnalyticsServiceInstance)).Add<AnalyticsServiceInstance>());

    public string Token = "", DistinctID = "";

    public static AnalyticsServiceInstance Instance => Only.Value;

    protected override void OnCreated() => Only.Keep(this);
}

public sealed class AnalyticsTapButton : Behaviour
{
    public string levelName = "", gameName = "";

    public void TapBtnAnalytics() { }
}

public sealed class Scene01Analytics : Behaviour;

public sealed class PushServiceSetup : Behaviour
{
    protected override void Start() => GameLog.Debug("No second push service is set up");
}

public sealed class DeepLinkStarter : Behaviour
{
    protected override void Start() => GameLog.Debug("No second deep-link service is set up");
}

public static class IOSNativeReviewRequest
{
    public static void RequestReview() { }
}
