using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Tests.House;

/// <summary>The player's two sliders, music on one and all other sounds on the other, as a child hears them in a game.</summary>
public class SliderTests
{
    private const int Games = 10;

    private static readonly string[] Scenes = [.. PlanetCatalog.All.Select(planet => planet.SceneName).Where(Catalog.Scenes.ContainsKey)];

    public static TheoryData<string> TenGames =>
        EveryGameTests.Rows(Scenes.Chunk(Math.Max(1, Scenes.Length / Games)).Take(Games).Select(some => some[0]));

    [Theory]
    [MemberData(nameof(TenGames))]
    public async Task With_both_at_half_all_that_a_game_plays_is_half_as_loud(string scene)
    {
        var (full, half) = (await Hear(scene, 1), await Hear(scene, 0.5f));
        Assert.Equal([true, true, true], [full.Any(IsMusic), full.Any(IsSpeech), full.Any(sound => !IsMusic(sound) && !IsSpeech(sound))]);
        Assert.Equal(full.Select(sound => sound with { Volume = sound.Volume / 2 }), half);
    }

    private static bool IsMusic(Sound sound) => sound is { Clip.IsMusic: true, Volume: > 0 };

    private static bool IsSpeech(Sound sound) => sound is { Clip.IsSpeech: true, Volume: > 0 };

    private static async Task<IReadOnlyList<Sound>> Hear(string scene, float volume)
    {
        var ear = new Ear();
        await using var open = await OpenGame.Open(scene, host: ear, before: () =>
        {
            AudioSettingManager.SetBackgroundMusicVolume(volume);
            AudioSettingManager.SetSoundEffectVolume(volume);
        });
        new Playthrough(open.Stage) { Rightly = question => question == 0, WithTutorial = true }.PlayRounds(2);
        return ear.Heard;
    }

    /// <param name="Clip">Compared by its name.</param>
    private sealed record Sound(AudioClip Clip, float Volume)
    {
        public bool Equals(Sound? other) => (Clip.Name, Volume) == (other?.Clip.Name, other?.Volume);

        public override int GetHashCode() => Clip.Name.GetHashCode(StringComparison.Ordinal);
    }

    /// <summary>Hears how loud each sound begins, and each change.</summary>
    private sealed class Ear : SilentHost
    {
        private readonly List<AudioClip> started = [];

        public List<Sound> Heard { get; } = [];

        public override int PlaySound(AudioClip clip, float volume, float pitch, bool loop, float fromSecond)
        {
            started.Add(clip);
            Heard.Add(new(clip, volume));
            return started.Count - 1;
        }

        public override void ChangeSound(int handle, float volume, float pitch) => Heard.Add(new(started[handle], volume));
    }
}
