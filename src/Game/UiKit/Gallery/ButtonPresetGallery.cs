/*
 * Lays out four rows of buttons, one for each preset, and a group of three below them. Row asks
 * its callback for three buttons and puts them into the states at rest, held and off. What needs a
 * started scene, holding a button down and setting up the group, is left to a Starter. That class
 * hands its action on when it starts, so Then must be set before.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Each preset at rest, held down and switched off, and a group of which one is chosen.</summary>
[Scene("Gallery.ButtonPresets"), Meant("calls nothing", "these buttons are there to be looked at")]
sealed class ButtonPresetGallery : GameDesign
{
    protected override void Build()
    {
        Backdrop();
        Text("title", "Button presets", 0, 820, Letters.Title);
        Row("General", 560, (name, x) => Button(name, x, 0, Look.Go, "GO!", 290, 150));
        Row("Default", 240, (name, x) => Preset<ButtonBehaviourForSpriteAsset, DefaultButtonPresetter>(Button(name, x, 0, Look.Tile(Tint.Orange), "7", 170, 170)));
        Row("Rounded", -80, (name, x) => Preset<ButtonBehaviour, RoundedButtonPresetter>(Button(name, x, 0, Look.Blue, "OK", 290, 150)));
        Row("Arrow", -400, (name, x) => IconButton(name, x, 0, Icon.Next, 160));

        // The tray stays the parent until the method ends, so the choices are placed relative to
        // it.
        using var _ = Inside(Tray("One of three", -720));
        var group = Here.Add<UIButtonToggleList>();
        for (var i = 0; i < 3; i++)
        {
            var button = Button($"choice {i + 1}", (i - 1) * 310, 0, Look.Purple, $"{i + 1}", 290, 150);
            // The group disables the chosen button, so this is the picture that marks the choice.
            button.DisabledPicture = Look.Orange.Down(290, 150);
            // Keeps the first button, so choice 1 is down at the beginning.
            group.defaultSelectedButton ??= button;
            button.Calls(() => group.SelectButton(button));
        }
        Here.Add<Starter>().Then = group.SetUp;
    }

    /// <summary>
    /// Hands back the button it was given, so that a callback can pass it straight on to Row.
    /// </summary>
    private static Button Preset<TBehaviour, TPreset>(Button button) where TBehaviour : ButtonBehaviour, new() where TPreset : GeneralButtonPresetter, new()
    {
        button.Object.Add<TBehaviour>();
        button.Object.Add<TPreset>();
        return button;
    }

    private void Row(string preset, float y, Func<string, float, Button> place)
    {
        using var _ = Inside(Tray(preset, y));
        place("at rest", -310);
        var held = place("held", 0).Object;
        // The list is made before the first press, so a part that adds or removes others can't
        // disturb the loop. No release follows, which leaves the button held.
        held.Add<Starter>().Then = () => held.All<IPressed>().Where(part => part is Behaviour { Enabled: true }).ToList().ForEach(part => part.OnPress(true));
        place("off", 310).Enabled = false;
    }

    private Sprite Tray(string name, float y)
    {
        // Written before the caller steps into the tray, so its place counts from the tray's own
        // parent.
        Text("name", name, 0, y + 152, Letters.Light with { Size = 44 });
        return Sprite(name, Look.Tray(980, 220), 0, y);
    }
}

/// <summary>Does what a child would have to do to see what a gallery shows, once everything else has started.</summary>
sealed class Starter : Behaviour
{
    public Action Then = static () => { };

    protected override void Start() => After(0, Then);
}
