using System.Numerics;

namespace Tolvik.Engine;

public abstract partial class Composer
{
    /// <summary>A painted button with its writing. What it does follows with <see cref="Binding.Calls{T}(T, Action)"/>.</summary>
    protected Button Button(string name, float x, float y, ButtonLook look, string caption = "", int width = 420, int height = 150)
    {
        var button = Pressable(Sprite(name, look.Up(width, height), x, y));
        button.Use(look);
        if (caption.Length > 0)
            using (Inside(button))
                button.Caption = Label("label", caption, 0, look.Lift(width, height), look.Letters(MathF.Round(height * 0.46f)), width - height / 2, height * 3 / 4).Object;
        return button;
    }

    /// <summary>A picture that can be pressed.</summary>
    protected Button Button(string name, float x, float y, Picture? picture, int width = 0, int height = 0) =>
        Pressable(Sprite(name, picture, x, y, width, height));

    private Button Pressable(Widget face)
    {
        Touchable(face);
        return AddButton(face.Object);
    }

    /// <summary>Every button that is placed is made here: a game adds what all of its buttons share.</summary>
    protected virtual Button AddButton(SceneObject thing) => thing.Add<Button>();

    /// <summary>Lets a widget take touches wherever it is seen.</summary>
    protected static BoxCollider Touchable(Widget widget)
    {
        widget.ResizesCollider = true;
        var box = widget.Object.Need<BoxCollider>();
        box.Fit(widget);
        return box;
    }

    /// <summary>A box to tick, with what it means beside it.</summary>
    protected Toggle Toggle(string name, float x, float y, string caption = "", int size = 110)
    {
        var box = Sprite(name, Look.Slot(size, size), x, y);
        var toggle = box.Object.Add<Toggle>();
        var area = Touchable(box);
        using (Inside(box))
        {
            toggle.Mark = Sprite("tick", Look.Sign(Icon.Check, size * 0.8f, Tint.Green.Lower), 0, size * 0.05f).Object;
            if (caption.Length > 0)
            {
                var label = Label("label", caption, size * 0.7f, 0, new() { Size = MathF.Round(size * 0.42f), Align = TextAlign.Left });
                label.Pivot = new(0, 0.5f);
                box.ResizesCollider = false;
                area.Size = new(size * 1.2f + label.Width, size);
                area.Center = new(area.Size.X / 2 - size / 2f, 0);
            }
        }
        AddButton(box.Object);
        return toggle;
    }

    /// <summary>A field to write in.</summary>
    protected InputField InputField(string name, float x, float y, string placeholder = "", int width = 760, int height = 130)
    {
        var box = Sprite(name, Look.Field(width, height), x, y);
        Touchable(box);
        var field = box.Object.Add<InputField>();
        using (Inside(box))
        {
            var edge = Math.Min(height, 130) * 0.3f;
            field.Label = Label("label", "", edge - width / 2f, 0, new() { Size = MathF.Round(Math.Min(height, 130) * 0.4f), Markup = false, Align = TextAlign.Left });
            field.Label.Pivot = new(0, 0.5f);
            field.Room = new(width - edge * 2, height - edge);
        }
        field.Placeholder = Localiser.Translate(placeholder);
        return field;
    }

    /// <summary>A field for several lines.</summary>
    protected InputField TextBox(string name, float x, float y, string placeholder, int width, int height)
    {
        var field = InputField(name, x, y, placeholder, width, height);
        field.MultiLine = true;
        field.Label!.Pivot = new(0, 1);
        field.Label.At(field.Label.Object.X, field.Room.Y / 2 - 7);
        return field;
    }

    /// <summary>A channel with a thumb, from 0 at its left to 1 at its right.</summary>
    protected Slider Slider(string name, float x, float y, int width = 700, int height = 56, Tint? tint = null)
    {
        var track = Sprite(name, Look.Bar(width, height), x, y);
        var slider = track.Object.Add<Slider>();
        track.Object.Add<BoxCollider>().Size = new(width + height * 2, Math.Max(140, height));
        using (Inside(track))
        {
            slider.Filling = Sprite("filling", Look.BarFill(width - 12, height - 12, tint)).Filled(FillKind.Right);
            slider.Thumb = Sprite("thumb", Look.Round(tint ?? Tint.Yellow).Up(height * 2, height * 2)).Object;
        }
        return slider;
    }

    /// <summary>
    /// A window of this size whose content can be dragged, with its origin in the middle. Place the content with
    /// <c>using (Inside(list)) { … }</c>.
    /// </summary>
    protected ScrollView ScrollView(string name, float x, float y, int width, int height, bool horizontal = false)
    {
        var panel = Panel(name, Here.FindInParents<Panel>()?.Depth ?? 0, x, y);
        panel.ClipSize = new(width, height);
        panel.Object.Add<BoxCollider>().Size = panel.ClipSize;
        var view = panel.Object.Add<ScrollView>();
        (view.Horizontal, view.Vertical) = (horizontal, !horizontal);
        return view;
    }

    /// <summary>A bar beside or below a list; give it to the view that it belongs to.</summary>
    protected ScrollBar ScrollBar(string name, float x, float y, int length, bool horizontal = false, int thickness = 28)
    {
        var (width, height) = horizontal ? (length, thickness) : (thickness, length);
        var track = Sprite(name, Look.Rounded(width, height, thickness / 2f), x, y).Tinted(Tint.Night.Upper);
        track.Object.Add<BoxCollider>().Size = new(Math.Max(width, 96), Math.Max(height, 96));
        var bar = track.Object.Add<ScrollBar>();
        bar.Direction = horizontal ? SliderDirection.Right : SliderDirection.Down;
        using (Inside(track))
            bar.Thumb = Sprite("thumb", Look.Rounded(width, height, thickness / 2f)).Tinted(Tint.Yellow.Lower).Object;
        return bar;
    }

    /// <summary>Lays out what is placed inside it, from the first cell to the right and then down.</summary>
    protected Grid Grid(string name, float x, float y, float cellWidth, float cellHeight, int perLine = 0)
    {
        var grid = Part<Grid>(name, x, y);
        (grid.CellSize, grid.PerLine) = (new Vector2(cellWidth, cellHeight), perLine);
        return grid;
    }

    /// <summary>Shows the chosen one of several texts and opens a list of them when it is pressed.</summary>
    protected PopupList PopupList(string name, float x, float y, IReadOnlyList<string> items, string prompt = "…", int width = 560, int height = 130)
    {
        var look = Look.Button(Tint.White);
        var button = Button(name, x, y, look, prompt, width, height);
        var list = button.Object.Add<PopupList>();
        (list.Items, list.Label) = (items, button.Caption!.Get<Label>());
        list.Label.Style = new() { Size = MathF.Round(height * 0.4f), Color = Tint.White.Ink, Markup = false };
        list.Label.Width = width - height * 3 / 2;
        using (Inside(button))
            Sprite("arrow", Look.Sign(Icon.Down, height * 0.4f, Tint.White.Ink), (width - height) / 2f, look.Lift(width, height));
        return list;
    }
}

/// <summary>Binds controls to what they do, on the line that places them.</summary>
public static class Binding
{
    /// <summary>Adds a handler. Arguments are given in a lambda: <c>.Calls(() => game.Pick(3))</c>.</summary>
    public static T Calls<T>(this T control, Action handler) where T : IControl
    {
        control.Does.Add(handler);
        return control;
    }

    /// <summary>A slow second tap isn't meant for it, nor for what lies there when it has gone: see <see cref="Collider.IsFinal"/>.</summary>
    public static Button Final(this Button button)
    {
        button.Object.Get<BoxCollider>().IsFinal = true;
        return button;
    }

    /// <summary>Starts these steps each time, as a routine of the behaviour that has them.</summary>
    public static T Calls<T>(this T control, Func<IEnumerator<Wait>> steps) where T : IControl
    {
        control.Does.Add(steps);
        return control;
    }
}
