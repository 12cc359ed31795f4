namespace Tolvik.Pack.Sound;

/// <summary>The echo of a friendly room.</summary>
public static class Room
{
    // Lengths without a common measure, so that no echo falls on another.
    private static readonly double[] Walls = [0.0297, 0.0371, 0.0411, 0.0437, 0.0531, 0.0613];

    /// <summary>Adds the echoes of a looping sound to both sides. It goes round twice, so that the beginning holds the echo of the end.</summary>
    public static void Add(ReadOnlySpan<float> sound, Span<float> left, Span<float> right, int rate, double seconds = 1.5)
    {
        for (var side = 0; side < 2; side++)
        {
            var to = side == 0 ? left : right;
            var echo = new float[sound.Length];
            foreach (var wall in Walls)
            {
                var length = (int)((wall + side * 0.0007) * rate);
                var keep = (float)Math.Pow(0.001, wall / seconds);
                var line = new float[length];
                var soft = 0f;
                for (var i = 0; i < sound.Length * 2; i++)
                {
                    ref var back = ref line[i % length];
                    var heard = back;
                    soft += (heard - soft) * 0.55f;
                    back = sound[i % sound.Length] + soft * keep;
                    if (i >= sound.Length)
                        echo[i - sound.Length] += heard;
                }
            }
            Blur(echo, (int)(0.005 * rate), 0.6f);
            Blur(echo, (int)(0.0017 * rate), 0.6f);
            for (var i = 0; i < to.Length; i++)
                to[i] += echo[i] * 0.16f;
        }
    }

    /// <summary>Spreads each echo in time without colouring it.</summary>
    private static void Blur(float[] sound, int length, float amount)
    {
        var line = new float[length];
        for (var i = 0; i < sound.Length * 2; i++)
        {
            ref var back = ref line[i % length];
            var (heard, sample) = (back, sound[i % sound.Length]);
            back = sample + heard * amount;
            if (i >= sound.Length)
                sound[i - sound.Length] = heard - amount * back;
        }
    }
}
