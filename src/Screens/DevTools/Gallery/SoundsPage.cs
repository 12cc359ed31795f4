using Tolvik.Engine;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>Sounds over each other, one sound at many pitches, and music below it all.</summary>
[Template("Gallery/Sounds")]
sealed class SoundsPage : GalleryPage
{
    /// <summary>Half tones above the first key.</summary>
    private static readonly int[] Scale = [0, 2, 4, 5, 7, 9, 11, 12];

    protected override void Build()
    {
        Page(Backdrops.Sunset(4), "Sounds", "Play a song!");
        for (var i = 0; i < Scale.Length; i++)
        {
            // Each key has a source of its own, since the pitch belongs to the source.
            var key = Sound($"key {i}", Resources.Sound("count"));
            key.Pitch = MathF.Pow(2, (Scale[i] - 12) / 12f);
            var (look, height) = (Look.Tile(i), 520 - i * 34);
            var bar = Button($"bar {i}", (i - 3.5f) * 125, 410, look, "", 118, height).Calls(key.Play);
            using (Inside(bar))
                Label("note", $"{"CDEFGABC"[i]}", 0, 70 - height / 2, look.Letters(68));
        }

        var effects = Sound("effects");
        var names = new[] { "cheer", "coins", "rocket", "robot", "laser", "explode", "magnet", "alarm" };
        for (var i = 0; i < names.Length; i++)
        {
            var name = names[i];
            Button(name, (i % 4 - 1.5f) * 255, 20 - i / 4 * 180, Look.Tile(Tint.Indigo), name, 240, 160).Calls(() => effects.PlayOneShot(Resources.Sound(name)));
        }

        Sprite("tray", Look.Tray(1000, 400), 0, -500);
        var music = Sound("music", loop: true);
        var tunes = PopupList("tune", -200, -400, ["calm", "hub", "menu", "playful", "quick", "space"], "Music", 520);
        tunes.Calls(() => music.Play(Resources.Sound($"music/{tunes.Value}")));
        IconButton("stop", 300, -400, Icon.MusicOff, 140).Calls(music.Stop);
        var volume = Slider("volume", 0, -590, 800);
        volume.Calls(() => music.Volume = volume.Value);
        volume.Value = 0.6f;
    }
}
