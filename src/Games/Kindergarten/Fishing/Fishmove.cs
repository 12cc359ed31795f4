using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>Far fish without a number, which cross the lake from time to time.</summary>
public sealed class Fishmove : Behaviour
{
    public float x, miny, maxy;

    /// <summary>Seconds from the start of one crossing to that of the next, to the right and to the left.</summary>
    public float time1, time2;
    public float tweentime1, tweentime2;

    private float timer;
    private bool move1 = true;

    protected override void Update()
    {
        if ((timer += GameClock.FrameTime) < (move1 ? time1 : time2))
            return;
        var (heading, y) = (move1 ? 1 : -1, GameRandom.Range(miny, maxy));
        this.At(-heading * x, y).Object.MoveTo(heading * x, y, move1 ? tweentime1 : tweentime2);
        Object.LocalScale = new(-heading, 1, 1);
        (timer, move1) = (0, !move1);
    }
}
