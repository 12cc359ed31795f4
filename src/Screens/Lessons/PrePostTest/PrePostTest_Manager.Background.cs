using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

// The flight from one question to the next: an endless column of stars goes by.
public sealed partial class PrePostTest_Manager
{
    public const int TileHeight = 1900;
    private const float LowestTile = -2700, TopSpeed = 30, SpeedStep = 0.5f;

    /// <summary>The lowest first.</summary>
    public List<SceneObject> backgroundPanelObjectList = [];

    public void OnClickAcceratingBackground() => StartRoutine(RunBackgroundMovement(0, SpeedStep));

    public void OnClickDecceratingBackground() => StartRoutine(RunBackgroundMovement(TopSpeed, -SpeedStep));

    private IEnumerator<Wait> RunBackgroundMovement(float speed, float change)
    {
        for (; speed is >= 0 and <= TopSpeed; speed += change)
        {
            MovingBackground(speed);
            yield return 0.02f;
        }
    }

    private void MovingBackground(float speed)
    {
        var before = backgroundPanelObjectList[^1];
        foreach (var tile in backgroundPanelObjectList)
        {
            var place = tile.LocalPosition;
            tile.LocalPosition = new(place.X, place.Y < LowestTile ? before.Y + TileHeight : place.Y - speed, 0);
            before = tile;
        }
    }
}
