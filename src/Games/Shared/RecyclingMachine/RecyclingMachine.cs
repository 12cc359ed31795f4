using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>
/// A machine that turns junk into a part that somebody wishes for, at a pull of its lever. The game moves the junk into it
/// and says whether the work succeeds.
/// </summary>
public sealed class RecyclingMachine : Behaviour
{
    /// <summary>Seconds from the end of the shaking to the outcome.</summary>
    private const float Suspense = 1;

    public ShakingMachine body;
    public Lever lever;

    /// <summary>What it may produce. Which one is drawn for each piece of junk.</summary>
    public List<Picture> parts = [];

    /// <summary>Fly from the funnel while it works.</summary>
    public SceneObject bits;

    public Sprite part, wishedPart;
    public SceneObject wish, spriteResultAttention;

    public Vector3 spriteResultSpawnPos;
    public float spriteResultDescendSpeedInitial = 200, spriteResultDescendSpeedDecreaseRate = 150;

    public float objectShakeOnSubmitDuration = 0.6f;

    /// <summary>The lever glows and can be pulled only while this holds.</summary>
    public Func<bool> canBeStarted = () => true;

    /// <summary>Bumps along until it is started, and shows what it will make.</summary>
    public void AwaitJunk()
    {
        Clear();
        body.IsIdling = true;
        part.Picture = wishedPart.Picture = GameRandom.Pick(parts);
        wish.Show();
    }

    public IEnumerator<Wait> Shake()
    {
        body.IsIdling = false;
        bits.Replay();
        yield return body.Shake(objectShakeOnSubmitDuration);
        yield return Suspense;
    }

    /// <summary>The part comes out, and slows down until it floats.</summary>
    public IEnumerator<Wait> Produce()
    {
        Feel.Hear("produce-part");
        wish.Hide();
        part.Object.LocalPosition = spriteResultSpawnPos;
        part.Object.Show();
        spriteResultAttention.Replay();
        for (var speed = spriteResultDescendSpeedInitial; speed > 0; speed -= spriteResultDescendSpeedDecreaseRate * GameClock.FrameTime)
        {
            part.Object.LocalPosition -= new Vector3(0, speed * GameClock.FrameTime, 0);
            yield return Wait.Frame;
        }
    }

    /// <summary>Smoke rises, and the wish stays open.</summary>
    public void BreakDown() => body.Splutter();

    public void Clear()
    {
        foreach (var thing in new[] { part.Object, spriteResultAttention, body.smoke, bits })
            thing.Hide();
    }

    protected override void OnCreated() => lever.IsLocked = true;

    protected override void LateUpdate()
    {
        if (lever.IsLocked == canBeStarted())
            lever.IsLocked = !lever.IsLocked;
    }
}
