namespace Tolvik.Engine;

/// <summary>
/// Ready effects: <c>Part&lt;ParticleSystem&gt;("hurrah", 0, 300).Confetti().Hidden()</c>, and showing the object lets it fly.
/// All that they set can be changed after the call.
/// </summary>
public sealed partial class ParticleSystem
{
    private static readonly Color[] Party = [0xFFD23F, 0xFF5C8A, 0x4BC8FF, 0x7BE36A, 0xB07BFF, 0xFF9838];

    /// <summary>A handful of coloured paper, thrown up and sailing down: the game is won.</summary>
    public ParticleSystem Confetti()
    {
        (Burst, Lifetime, Speed, Size) = (90, (1.8f, 3.2f), (500, 1500), (22, 38));
        (Direction, Spread, Drag, Gravity) = (90, 110, 1.6f, new(0, -900));
        (StartAngle, Spin, Tumbles, Colors) = ((0, 360), (-180, 180), true, Party);
        Pictures = [Look.Particle(Bit.Confetti)];
        return this;
    }

    /// <summary>Lights that come and go over an area, for as long as it is shown: this is precious.</summary>
    public ParticleSystem Sparkle(float width = 260, float height = 260)
    {
        (Loops, Rate, Lifetime, Speed, Size) = (true, 9, (0.5f, 1), (0, 20), (30, 80));
        (Area, StartAngle, Spin, Colors) = (new(width, height), (0, 45), (-40, 40), [Engine.Color.White, 0xFFF3B0]);
        (SizeOverLife, AlphaOverLife) = (Swell, Swell);
        Pictures = [Look.Particle(Bit.Spark)];
        return this;
    }

    /// <summary>Stars that fly out in a ring: the answer was right.</summary>
    public ParticleSystem StarBurst()
    {
        (Burst, Lifetime, Speed, Size) = (18, (0.6f, 1), (500, 900), (50, 90));
        (Drag, Gravity, StartAngle, Spin) = (2.4f, new(0, -300), (0, 360), (-240, 240));
        (Colors, SizeOverLife) = ([0xFFD23F, 0xFFE98A, 0xFFB52E], Shrink);
        Pictures = [Look.Particle(Bit.Star)];
        return this;
    }

    /// <summary>A puff that spreads and thins out: something went up in smoke.</summary>
    public ParticleSystem Smoke()
    {
        (Burst, Lifetime, Speed, Size) = (14, (0.7f, 1.3f), (60, 260), (110, 190));
        (Drag, Gravity, StartAngle, Spin) = (2, new(0, 160), (0, 360), (-30, 30));
        (Colors, SizeOverLife, AlphaOverLife) = ([0xF4F1FF, 0xD9D4EA], static part => 0.5f + part, static part => 0.8f * (1 - part));
        Pictures = [Look.Particle(Bit.Smoke)];
        return this;
    }

    /// <summary>Drops that are thrown up and fall back: somebody is in the water.</summary>
    public ParticleSystem Splash()
    {
        (Burst, Area, Speed, Size) = (40, new(160, 20), (450, 900), (22, 56));
        (Direction, Spread, Gravity, Colors) = (90, 80, new(0, -1500), [Engine.Color.White, 0xCFF1FF]);
        Pictures = [Look.Circle(48)];
        return this;
    }

    /// <summary>Bubbles that rise from a line, for as long as it is shown.</summary>
    public ParticleSystem Bubbles(float width = 300)
    {
        (Loops, Rate, Lifetime, Speed, Size) = (true, 7, (1.8f, 3), (80, 200), (24, 70));
        (Area, Direction, Spread, Gravity) = (new(width, 0), 90, 30, new(0, 60));
        (Colors, SizeOverLife) = ([Engine.Color.White, 0xC8F2FF], static part => Math.Min(1, 0.4f + part * 3));
        Pictures = [Look.Particle(Bit.Bubble)];
        return this;
    }

    /// <summary>Fire that burns downwards out of an engine, for as long as it is shown. Turn its object for another way.</summary>
    public ParticleSystem Flame()
    {
        (Loops, Rate, Lifetime, Speed, Size) = (true, 70, (0.25f, 0.5f), (350, 650), (60, 100));
        (Area, Direction, Spread) = (new(24, 0), -90, 16);
        (Colors, EndColor, SizeOverLife, AlphaOverLife) = ([0xFFF0A0, 0xFFD23F], 0xFF3C1E, Shrink, static part => 0.85f * (1 - part * part));
        Pictures = [Look.Glow(64)];
        return this;
    }

    /// <summary>Coins that spring up and fall: a reward.</summary>
    public ParticleSystem Coins()
    {
        (Burst, Lifetime, Speed, Size) = (16, (1.1f, 1.6f), (700, 1300), (80, 100));
        (Direction, Spread, Gravity, Spin) = (90, 60, new(0, -2400), (-120, 120));
        Pictures = [Resources.Picture("coin") ?? Look.Dot(96)];
        return this;
    }

    /// <summary>Hearts that float up, for as long as it is shown: somebody is fond of you.</summary>
    public ParticleSystem Hearts(float width = 160)
    {
        (Loops, Rate, Lifetime, Speed, Size) = (true, 5, (1.2f, 2), (120, 240), (44, 84));
        (Area, Direction, Spread, StartAngle) = (new(width, 0), 90, 40, (-15, 15));
        SizeOverLife = static part => Math.Min(1, part * 5);
        Pictures = [Look.Heart(84)];
        return this;
    }

    private static float Swell(float part) => MathF.Sin(part * MathF.PI);

    private static float Shrink(float part) => 1 - part * part;
}
