using Tolvik.Engine;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>Dresses the oldest builds for Christmas, for a family that has opened the season's gift.</summary>
public sealed class P17_ChristmasSkinMod : Behaviour
{
    /// <summary>The keeper's hat, snow on the orbs, and what stands around.</summary>
    public List<SceneObject> ChristmasObjects = [];

    protected override void Start()
    {
        if (StoredSettings.GetInt("dataIsSharedForChristmas") == 1)
            ChristmasReskin();
    }

    public void ChristmasReskin()
    {
        GameLog.Debug("Is Christmas!");
        foreach (var thing in ChristmasObjects)
            thing.Show();
    }
}
