namespace Tolvik.Games.Grade5.TreasureDoor;

/// <summary>The adaptive build.</summary>
public sealed class GameManager_P211_AL : GameManager_P211
{
    protected override ResponseQuestion_P211? TutorialQuestion => null;
}
