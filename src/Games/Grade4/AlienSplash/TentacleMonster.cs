using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>It comes up out of the water hole with a sign on each of three tentacles.</summary>
public sealed class TentacleMonster : Behaviour
{
    public const float DuckingTime = 0.3f;

    private const float Depth = -900, RisingTime = 0.6f, SinkingTime = 1.4f;

    /// <summary>Everything that rises and sinks.</summary>
    public SceneObject body;

    /// <summary>The face with its eyes.</summary>
    public SceneObject head;
    public Sprite face;
    public MonsterEye[] eyes = [];

    /// <summary>In the order of <see cref="Relation"/>.</summary>
    public Tentacle[] tentacles = [];

    /// <summary>Hangs over the cowboy until it comes down.</summary>
    public SceneObject smashtentacle;

    protected override void Start() => body.MoveTo(0, Depth, 0);

    public Tween Rise()
    {
        face.Picture = MonsterArt.Body(isCrying: false);
        smashtentacle.Hide();
        foreach (var eye in eyes)
            eye.Open();
        foreach (var tentacle in tentacles)
            tentacle.Rise();
        head.MoveTo(0, 0, 0);
        body.MoveTo(0, Depth, 0);
        return body.MoveTo(0, 0, RisingTime, Ease.BackOut);
    }

    public void LoseTargets()
    {
        face.Picture = MonsterArt.Body(isCrying: true);
        foreach (var tentacle in tentacles)
            tentacle.LoseTarget();
    }

    public void Sink() => body.MoveTo(0, Depth, SinkingTime, Ease.In);

    /// <summary>Makes room for what stands above it. The signs stay where they are, and it looks out over the middle one.</summary>
    public void Duck() => head.MoveTo(0, -240, DuckingTime, Ease.Out);

    public void Smash() => smashtentacle.Replay();

    /// <summary>The right sign stays and turns red. The others go.</summary>
    public void Reveal(Relation right)
    {
        foreach (var (i, tentacle) in tentacles.Index())
            if ((Relation)i == right)
                tentacle.Glow();
            else
                tentacle.Sink();
    }
}

/// <summary>Sways, with a target at its tip.</summary>
public sealed class Tentacle : Behaviour
{
    /// <summary>From its place to under the water.</summary>
    private const float Below = -700, SinkingTime = 1;

    public Relation sign;
    public ShotArea target;
    public Sprite face;
    public ParticleSystem explosion;

    public void Rise()
    {
        Object.MoveTo(0, 0, 0);
        face.Picture = MonsterArt.Target(sign, isMarked: false);
        face.Object.Show();
        face.Animated().Play("Still");
    }

    public void LoseTarget()
    {
        face.Object.Hide();
        explosion.Object.Replay();
    }

    public void Glow()
    {
        face.Picture = MonsterArt.Target(sign, isMarked: true);
        face.Animated().Play("Blink");
    }

    public void Sink() => Object.MoveTo(0, Below, SinkingTime, Ease.In);
}

/// <summary>Closes when it is hit, and opens again after a while.</summary>
public sealed class MonsterEye : Behaviour
{
    private const float ClosingTime = 0.2f, ClosedTime = 2, OpeningTime = 1;

    /// <summary>The scale of a lid that is open.</summary>
    private static readonly Vector3 Lifted = new(1, 0, 1);

    public SceneObject lid;

    public void Close()
    {
        StopAllRoutines();
        StartRoutine(RunClosing());
    }

    public void Open()
    {
        StopAllRoutines();
        lid.ScaleTo(Lifted, 0);
    }

    private IEnumerator<Wait> RunClosing()
    {
        lid.ScaleTo(1, ClosingTime);
        yield return ClosedTime;
        lid.ScaleTo(Lifted, OpeningTime);
    }
}
