using Tolvik.Engine;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>Shows one level of the building at a time, by moving the building.</summary>
public sealed class Camera_Zodavevide : Behaviour
{
    /// <summary>From one level to the next: so far that only one is in sight.</summary>
    public const int MoveDistance = 1500;

    private const float MoveDuration = 1;

    /// <summary>The level in sight; 0 is the top one.</summary>
    [NotCopied] public int CurrentIndex { get; private set; }

    /// <summary>The level to which all swipes lead so far.</summary>
    [NotCopied] public int Goal { get; set; }

    public static float PlaceOf(float level) => -level * MoveDistance;

    public void SetUp(int index)
    {
        CurrentIndex = Goal = index;
        Object.MoveTo(0, -PlaceOf(index), 0);
    }

    /// <param name="levels">1 downwards, −1 upwards.</param>
    public bool CanMove(int levels) => Goal + levels is >= 0 and < Ride.Levels;

    public IEnumerator<Wait> RunCameraMovement(int levels)
    {
        yield return Object.MoveTo(0, -PlaceOf(CurrentIndex + levels), MoveDuration);
        CurrentIndex += levels;
    }
}
