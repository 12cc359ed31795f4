using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>
/// What every scene and template of the game is written in: the engine's words, and those that make a screen look like this
/// game. Texts are given in English and shown in the language chosen.
/// </summary>
public abstract partial class GameDesign : SceneDesign
{
    /// <summary>The hour at which the scene plays. A game has that of its grade, unless its scene overrides this.</summary>
    protected virtual Daylight Daylight => Daylight.Noon;

    /// <summary>The place behind a scene, in the scene's <see cref="Daylight"/>.</summary>
    protected Sprite Backdrop(Place place) => Backdrop(place.In(Daylight, StageSize.X, StageSize.Y));

    /// <summary>The picture behind a scene.</summary>
    protected virtual Sprite Backdrop(Picture? picture = null) =>
        Sprite("backdrop", picture ?? Backdrops.Space(), 0, 0, (int)StageSize.X, (int)StageSize.Y).Deep(-1000);

    /// <summary>The camera that bar, dialogs and results are seen by, for scenes whose own camera moves.</summary>
    protected Camera InterfaceCamera(CameraEventMode mode = CameraEventMode.Interface2D)
    {
        var camera = Part<Camera>("interface camera").Tagged(Core.InterfaceCamera.Tag);
        (camera.EventMode, camera.Layers, camera.Order) = (mode, [Core.InterfaceCamera.Layer], 100);
        return camera;
    }

    /// <summary>Text in one of the <see cref="Letters"/>, shrunk where it would be wider or higher than its room.</summary>
    protected Label Text(string name, string text, float x, float y, TextStyle style, int width = 900, int height = 0) =>
        Label(name, text, x, y, style, width, height > 0 ? height : (int)(style.Size * 1.4f));

    /// <summary>Text that breaks into lines and grows downwards from its upper edge.</summary>
    protected Label Paragraph(string name, string text, float x, float top, TextStyle style, int width)
    {
        var label = Label(name, text, x, top, style);
        label.Pivot = new(0.5f, 1);
        label.Width = width;
        return label;
    }

    /// <summary>A white card, or one of another colour.</summary>
    protected Sprite Card(string name, float x, float y, int width, int height, Tint? tint = null) =>
        Sprite(name, Look.Card(width, height, tint), x, y);

    /// <summary>A number on dark glass, such as coins, with its sign in front.</summary>
    protected Label Counter(string name, string text, float x, float y, int width, Picture? sign = null, int height = 96)
    {
        using (Inside(Sprite(name, Look.Pill(width, height), x, y)))
        {
            var room = sign is null ? 0 : height;
            if (sign is not null)
                Sprite("sign", sign, (height - width) / 2f, 0, height * 3 / 4);
            return Label("number", text, room * 0.4f, 0, Letters.Counter, width - height / 2 - room, height * 3 / 4);
        }
    }

    /// <summary>A round button with a sign, large enough for a child's finger.</summary>
    protected Button IconButton(string name, float x, float y, Icon icon, int size = 128, Tint? tint = null)
    {
        var button = Button(name, x, y, Look.Round(icon, tint), "", size, size);
        if (icon is Icon.Back or Icon.Next or Icon.Up or Icon.Down)
            button.Object.Add<ArrowButtonPresetter>();
        return icon == Icon.Close ? button.Final() : button;
    }

    /// <summary>Lets a tap on the word below a button press it, too.</summary>
    /// <param name="depth">From the button's middle to the lower edge of the word.</param>
    protected static Button WithWord(Button button, float width, float depth)
    {
        button.Object.Get<Sprite>().ResizesCollider = false;
        var area = button.Object.Get<BoxCollider>();
        var top = area.Size.Y / 2;
        (area.Size, area.Center) = (new(width, top + depth), new(0, (top - depth) / 2));
        return button;
    }

    /// <summary>All buttons sound when they go down and come up.</summary>
    protected override Button AddButton(SceneObject thing)
    {
        var button = base.AddButton(thing);
        thing.Add<GeneralButtonPresetter>();
        return button;
    }
}
