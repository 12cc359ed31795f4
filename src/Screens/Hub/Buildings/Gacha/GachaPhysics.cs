/*
 * Keeps a capsule circling while play is true, which GachaManager switches on for the shaking and
 * off after the settling. Update tests the capsule's place in each frame: at the lower left it is
 * pushed up, at the upper left to the right, and at the lower right back to the left.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>One capsule behind the machine's glass. While it is shaken, three corners kick it round and round.</summary>
public sealed class GachaPhysics : Behaviour
{
    public Body rigidbody;
    public float time, timelimit, timelimitrange1 = 0.3f, timelimitrange2 = 0.6f;
    public float x1 = -10, x2 = 20, y1 = 70, y2 = 100;
    public Sprite topcap, botcap;
    public List<Picture> topcaplist = [], botcaplist = [];
    public bool play, right;
    public int rightforce = 70, upforce = 25, downforce = -10, leftforce = -80;

    protected override void Start()
    {
        DrawLimit();
        (topcap.Picture, botcap.Picture) = (GameRandom.Pick(topcaplist), GameRandom.Pick(botcaplist));
        (time, right) = (GameRandom.Range(timelimitrange1 - 0.2f, timelimitrange2 - 0.1f), false);
    }

    protected override void Update()
    {
        time += GameClock.FrameTime;
        if (!play)
            return;
        // The three areas don't overlap, so a frame gives one kick at most. At (-100, 200) the
        // first applies, at (-140, 400) the last, and at (0, 200) none.
        var place = Object.LocalPosition;
        if (place is { Y: < 250, X: < -80 })
        {
            Kick(GameRandom.Range(x1, x2), GameRandom.Range(y1, y2));
            (time, right) = (0, true);
            DrawLimit();
        }
        else if (place is { Y: < 150, X: > 135 })
        {
            Kick(leftforce, downforce);
            time = 0;
            DrawLimit();
        }

        if (place is { X: < -135, Y: > 370 })
        {
            Kick(rightforce, upforce);
            right = false;
        }
    }

    private void DrawLimit() => timelimit = GameRandom.Range(timelimitrange1, timelimitrange2);

    private void Kick(float x, float y)
    {
        // The old speed is dropped first, so kicks in successive frames don't add up.
        rigidbody.Velocity = Vector2.Zero;
        rigidbody.Push(new(x, y));
    }
}
