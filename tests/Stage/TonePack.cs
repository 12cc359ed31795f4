using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>A voice pack made of tones, for tests: a folder of packed content whose sounds have the names and lengths asked for.</summary>
public static class TonePack
{
    /// <param name="clips">A name, such as "VoiceOver/fr/fr_GenericNumber_7", and its seconds.</param>
    public static string Make(string folder, params (string Name, float Seconds)[] clips)
    {
        const int rate = 8000;
        for (var n = 0; n < clips.Length; n++)
        {
            var samples = new short[(int)(clips[n].Seconds * rate)];
            for (var i = 0; i < samples.Length; i++)
                samples[i] = (short)(8000 * MathF.Sin(i * MathF.Tau * (300 + 40 * n) / rate));
            var file = Path.Combine(folder, clips[n].Name + ".wav");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, SoundFile.WriteWave(new(samples, rate, 1)));
        }
        return folder;
    }
}
