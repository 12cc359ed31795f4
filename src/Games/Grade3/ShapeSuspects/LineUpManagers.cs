namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>Shape families, with the adaptive engine.</summary>
public sealed class P51_GameManager_257_AL : LineUpGame
{
    protected override float GatheringTime => 0.3f;
}

/// <summary>Properties of shapes, with the adaptive engine.</summary>
public sealed class P51_GameManager_304_AL : LineUpGame
{
    protected override (float Closing, float Stepping, float Finding) BrowsingTimes => (0.1f, 0.2f, 0.1f);
}
