using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// Throws out small pictures: a burst, a stream, or both. It plays when its object is shown, so hiding and showing it
/// plays the effect again. It follows game time. Its object's scale is the size of the whole effect, and its tint colours
/// all of it. Ready effects take one call, such as <see cref="Confetti"/>. Lengths are units of its object.
/// </summary>
public sealed partial class ParticleSystem : Widget
{
    [NotCopied]
    private Particle[] particles = new Particle[16];

    [NotCopied]
    private int count;

    [NotCopied]
    private float due;

    [NotCopied]
    private float time;

    [NotCopied]
    private Matrix4x4 lastWorld;

    /// <summary>Starts by itself when its object is shown.</summary>
    public bool PlaysOnEnabled { get; set; } = true;

    /// <summary>Begins anew after <see cref="Duration"/>.</summary>
    public bool Loops { get; set; }

    /// <summary>Seconds during which it throws out particles.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>Particles at once, each time it begins.</summary>
    public int Burst { get; set; }

    /// <summary>It never has more at a time.</summary>
    public int Most { get; set; } = 400;

    /// <summary>Each particle shows one of these; without any it is a white square.</summary>
    public IReadOnlyList<Picture> Pictures { get; set; } = [];

    /// <summary>Each particle bears one of these.</summary>
    public IReadOnlyList<Color> Colors { get; set; } = [Engine.Color.White];

    /// <summary>Colours change to this one over their lives; null keeps them.</summary>
    public Color? EndColor { get; set; }

    public (float From, float To) Lifetime { get; set; } = (1, 1);

    /// <summary>Units a second when thrown out.</summary>
    public (float From, float To) Speed { get; set; } = (200, 200);

    /// <summary>Middle of the directions in degrees: 0 is right, 90 is up.</summary>
    public float Direction { get; set; } = 90;

    /// <summary>Degrees between the outermost directions.</summary>
    public float Spread { get; set; } = 360;

    /// <summary>The rectangle in which they begin, around the object's place.</summary>
    public Vector2 Area { get; set; }

    /// <summary>Width of a particle.</summary>
    public (float From, float To) Size { get; set; } = (40, 40);

    public (float From, float To) StartAngle { get; set; }

    /// <summary>Degrees a second.</summary>
    public (float From, float To) Spin { get; set; }

    /// <summary>Added to each velocity every second.</summary>
    public Vector2 Gravity { get; set; }

    /// <summary>How much the air slows them: 0 not at all, 1 takes about two thirds of the speed in a second.</summary>
    public float Drag { get; set; }

    /// <summary>From the part of life that is over to a factor for the width.</summary>
    public Func<float, float> SizeOverLife { get; set; } = static _ => 1;

    /// <summary>From the part of life that is over to the opacity.</summary>
    public Func<float, float> AlphaOverLife { get; set; } = static part => part < 0.7f ? 1 : (1 - part) / 0.3f;

    /// <summary>They tumble like paper, now showing their face and now their edge.</summary>
    public bool Tumbles { get; set; }

    /// <summary>What was thrown out stays where it is while the object moves on, and makes a trail.</summary>
    public bool StaysInWorld { get; set; }

    /// <summary>Throws out particles now, or will in this pass.</summary>
    [NotCopied]
    public bool IsPlaying { get; private set; }

    /// <summary>Those alive now, to read and to change in place: <c>foreach (ref var particle in system.Particles)</c>.</summary>
    public Span<Particle> Particles => particles.AsSpan(0, count);

    /// <summary>Begins, with all systems below it. One that plays already just goes on.</summary>
    public void Play()
    {
        foreach (var system in Object.AllInChildren<ParticleSystem>())
            system.Start();
    }

    /// <summary>Throws out no more, nor do the systems below it. What is in the air flies on.</summary>
    public void Stop()
    {
        foreach (var system in Object.AllInChildren<ParticleSystem>(hiddenToo: true))
            system.IsPlaying = false;
    }

    /// <summary>Throws out so many at once.</summary>
    public void Emit(int number)
    {
        for (var i = 0; i < number && count < Most; i++)
        {
            if (count == particles.Length)
                Array.Resize(ref particles, count * 2);
            particles[count++] = Make();
        }
    }

    /// <summary>Takes away those in the air.</summary>
    public void Clear() => count = 0;

    internal void Step(float seconds)
    {
        if (seconds <= 0)
            return;
        if (StaysInWorld && Object.World != lastWorld)
            LeaveBehind();
        lastWorld = Object.World;
        Fly(seconds);
        if (!IsPlaying)
            return;
        due += Rate * Math.Min(seconds, Duration - time);
        Emit((int)due);
        due -= (int)due;
        time += seconds;
        if (time < Duration)
            return;
        IsPlaying = Loops;
        time = Duration > 0 ? time % Duration : 0;
        if (Loops)
            Emit(Burst);
    }

    protected internal override void OnEnabled()
    {
        Clear();
        IsPlaying = false;
        if (PlaysOnEnabled)
            Start();
    }

    protected internal override void Draw(in Pen pen)
    {
        for (var picture = 0; picture < Math.Max(1, Pictures.Count); picture++)
        {
            var shown = picture < Pictures.Count ? Pictures[picture] : null;
            pen.Use(shown, shown is null ? 1 : Size.To / shown.Width);
            var shape = shown is null ? 1 : shown.Height / shown.Width;
            foreach (ref readonly var particle in Particles)
                if (particle.Picture == picture)
                    Draw(pen, particle, shape);
        }
    }

    private void Start()
    {
        if (IsPlaying)
            return;
        (IsPlaying, time, due) = (true, 0, 0);
        lastWorld = Object.World;
        Emit(Burst);
    }

    private Particle Make()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Direction + Between((-Spread / 2, Spread / 2))));
        return new()
        {
            Position = new(Between((-Area.X / 2, Area.X / 2)), Between((-Area.Y / 2, Area.Y / 2))),
            Velocity = new Vector2(cos, sin) * Between(Speed),
            Angle = Between(StartAngle),
            Spin = Between(Spin),
            Size = Between(Size),
            Lifetime = Between(Lifetime),
            Color = Colors.Count == 0 ? Engine.Color.White : GameRandom.Pick(Colors),
            Picture = GameRandom.Range(0, Pictures.Count),
        };
    }

    private static float Between((float From, float To) range) => range.From == range.To ? range.From : GameRandom.Range(range.From, range.To);

    private void Fly(float seconds)
    {
        var (slowing, left) = (MathF.Exp(-Drag * seconds), 0);
        foreach (ref var particle in Particles)
        {
            particle.Age += seconds;
            if (particle.Age >= particle.Lifetime)
                continue;
            particle.Velocity = particle.Velocity * slowing + Gravity * seconds;
            particle.Position += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            // The others close up in order, so that none jumps in front of another.
            particles[left++] = particle;
        }
        count = left;
    }

    /// <summary>
    /// When the object has moved, gives flying particles new places in its units, so that they stay where they were.
    /// </summary>
    private void LeaveBehind()
    {
        if (!Matrix4x4.Invert(Object.World, out var back))
            return;
        var way = lastWorld * back;
        foreach (ref var particle in Particles)
        {
            particle.Position = Vector2.Transform(particle.Position, way);
            particle.Velocity = Vector2.TransformNormal(particle.Velocity, way);
        }
    }

    private void Draw(in Pen pen, in Particle particle, float shape)
    {
        var part = particle.Part;
        var color = EndColor is { } end ? Engine.Color.Lerp(particle.Color, end, part) : particle.Color;
        var tint = pen.Tint(color.WithAlpha(color.A * Math.Clamp(AlphaOverLife(part), 0, 1)) * Color);
        var half = particle.Size * SizeOverLife(part) / 2;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(particle.Angle));
        var across = new Vector2(cos, sin) * half;
        var up = new Vector2(-sin, cos) * (half * shape);
        if (Tumbles)
            up *= MathF.Cos(particle.Age * (4 + particle.Size * 0.1f) + particle.Size);
        pen.Slanted(particle.Position, across, up, tint);
    }
}
