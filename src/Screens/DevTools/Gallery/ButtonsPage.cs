/*
 * Lays out buttons of several kinds, most of which feed one counter. Presses holds the count, and
 * each press goes through its Add, which writes the number, makes it bounce and sets off the
 * burst. The lock switches the star button on and off, and the lamp stands apart: it shows its
 * light only between a press and its release.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>What can be pressed: painted buttons, tiles, round signs, and any picture.</summary>
[Template("Gallery/Buttons")]
sealed class ButtonsPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.Space(3), "Buttons", "Press them all!");
        var presses = Part<Presses>("presses", 0, 560);
        presses.number = Text("number", "0", 0, 560, Letters.Golden);
        presses.hurrah = Part<ParticleSystem>("hurrah", 0, 560).StarBurst().Hidden();

        var looks = new[] { Look.Go, Look.Blue, Look.Orange, Look.Purple, Look.Pink, Look.Red };
        // Two columns at x = -240 and 240, and a new row 180 lower after each pair: y = 350, 170,
        // -10.
        for (var i = 0; i < looks.Length; i++)
            Button($"button {i}", (i % 2 - 0.5f) * 480, 350 - i / 2 * 180, looks[i], looks[i].Tint.Name.ToUpperInvariant()).Calls(() => presses.Add(1));

        // A tile is a button of another shape. The same number always has the same colour.
        for (var i = 1; i <= 5; i++)
        {
            // A for loop has one variable that all its lambdas would share, and after the loop
            // each tile would add 6; the copy keeps each tile's own number.
            var worth = i;
            Button($"tile {i}", (i - 3) * 190, -230, Look.Tile(i), $"{i}", 165, 180).Calls(() => presses.Add(worth));
        }

        IconButton("clear", -400, -440, Icon.Replay, 150, Tint.Red).Calls(presses.Clear);
        var locked = IconButton("star", 0, -440, Icon.Trophy, 150, Tint.Yellow).Calls(() => presses.Add(100));
        IconButton("lock", 400, -440, Icon.Lock, 150).Calls(() => locked.Enabled = !locked.Enabled);

        // Any widget can hear a finger go down and come up.
        var lamp = Image("lamp", "light-bulb", 0, -640, 190);
        Touchable(lamp);
        var light = Sprite("light", Look.Glow(420), 0, -640).Tinted(Tint.Yellow.Upper).Hidden();
        var trigger = lamp.Object.Add<EventTrigger>();
        trigger.Pressed.Add(light.Object.Show);
        trigger.Released.Add(light.Object.Hide);
    }
}

sealed class Presses : Behaviour
{
    public Label number;
    public ParticleSystem hurrah;

    private int count;

    public void Add(int worth)
    {
        count += worth;
        number.Text = $"{count}";
        number.Object.LocalScale = new(1.4f);
        number.Object.ScaleTo(1, 0.3f, Ease.BackOut);
        // Hidden first, so that Show is a change from off to on even while the last burst is still
        // visible.
        hurrah.Object.Hide();
        hurrah.Object.Show();
    }

    /// <summary>
    /// Adding the negative count lands on 0 and still plays the bounce and the burst.
    /// </summary>
    public void Clear() => Add(-count);
}
