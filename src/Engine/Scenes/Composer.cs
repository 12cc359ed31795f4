using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// The words in which scenes and templates are written: each places one thing as the last child of <see cref="Here"/>
/// and returns it, ready for a field. Positions are interface units from the parent's centre, y up.
/// </summary>
public abstract partial class Composer
{
    private SceneObject? here;

    /// <summary>Where new things are placed.</summary>
    protected SceneObject Here => here ?? throw new InvalidOperationException("Nothing is being composed");

    /// <summary>Until the result is disposed, new things are placed in here: <c>using (Inside(card)) { … }</c>.</summary>
    protected Within Inside(SceneObject parent)
    {
        var outside = here;
        here = parent;
        return new(() => here = outside);
    }

    protected Within Inside(Component parent) => Inside(parent.Object);

    protected SceneObject Group(string name, float x = 0, float y = 0) => new(name, Here) { LocalPosition = new(x, y, 0) };

    /// <summary>An object that carries one behaviour.</summary>
    protected T Part<T>(string name, float x = 0, float y = 0) where T : Component, new() => Group(name, x, y).Add<T>();

    /// <summary>A layer of its own, drawn over all panels of a lower depth.</summary>
    protected Panel Panel(string name, int depth, float x = 0, float y = 0)
    {
        var panel = Part<Panel>(name, x, y);
        panel.Depth = depth;
        return panel;
    }

    /// <summary>A picture, in its natural size unless one is given; a height of 0 keeps its shape.</summary>
    protected Sprite Sprite(string name, Picture? picture, float x = 0, float y = 0, int width = 0, int height = 0)
    {
        var sprite = Part<Sprite>(name, x, y);
        sprite.Become(picture);
        if (width > 0)
        {
            sprite.Height = height > 0 ? height : (int)MathF.Round(sprite.Height * width / (float)Math.Max(1, sprite.Width));
            sprite.Width = width;
        }
        return sprite;
    }

    /// <summary>A packed picture by its readable name.</summary>
    protected Sprite Image(string name, string picture, float x, float y, int width, int height = 0) =>
        Sprite(name, Resources.Picture(picture), x, y, width, height);

    /// <summary>
    /// Text of its own size; give a width to break or shrink it. Write it in English: it is shown in the language chosen.
    /// </summary>
    protected Label Label(string name, string text, float x = 0, float y = 0, TextStyle? style = null)
    {
        var label = Part<Label>(name, x, y);
        label.Style = style ?? new();
        label.ShowTerm(text);
        return label;
    }

    /// <summary>Text that shrinks to stay inside a box.</summary>
    protected Label Label(string name, string text, float x, float y, TextStyle style, int width, int height)
    {
        var label = Label(name, text, x, y, style);
        label.Fit = LabelFit.Shrink;
        label.Width = width;
        label.Height = height;
        return label;
    }

    /// <summary>An unseen area that takes touches, so that nothing behind it gets them.</summary>
    protected BoxCollider Blocker(string name, float width = 4000, float height = 4000)
    {
        var box = Part<BoxCollider>(name);
        box.Size = new(width, height);
        return box;
    }

    protected AudioSource Sound(string name, AudioClip? clip = null, bool loop = false)
    {
        var source = Part<AudioSource>(name);
        (source.Clip, source.Loop) = (clip, loop);
        return source;
    }

    protected readonly struct Within(Action leave) : IDisposable
    {
        public void Dispose() => leave();
    }
}

/// <summary>Small changes to what was just placed, one after the other on the same line.</summary>
public static class Placing
{
    public static T Hidden<T>(this T part) where T : Component
    {
        part.Object.Active = false;
        return part;
    }

    public static T Tagged<T>(this T part, string tag) where T : Component
    {
        part.Object.Tag = tag;
        return part;
    }

    public static T Scaled<T>(this T part, float scale) where T : Component
    {
        part.Object.LocalScale = new(scale);
        return part;
    }

    public static T Turned<T>(this T part, float angle) where T : Component
    {
        part.Object.Angle = angle;
        return part;
    }

    public static T At<T>(this T part, float x, float y, float z = 0) where T : Component
    {
        part.Object.LocalPosition = new Vector3(x, y, z);
        return part;
    }

    public static T Faded<T>(this T part, float alpha) where T : Component
    {
        part.Object.Alpha = alpha;
        return part;
    }

    public static T Tinted<T>(this T widget, Color color) where T : Widget
    {
        widget.Color = color;
        return widget;
    }

    /// <summary>Only this part of it is seen, from one side on.</summary>
    public static Sprite Filled(this Sprite sprite, FillKind way, float amount = 1)
    {
        (sprite.Kind, sprite.Fill, sprite.FillAmount) = (SpriteKind.Filled, way, amount);
        return sprite;
    }

    public static T Deep<T>(this T widget, int depth) where T : Widget
    {
        widget.Depth = depth;
        return widget;
    }

    public static SceneObject Hidden(this SceneObject thing)
    {
        thing.Active = false;
        return thing;
    }
}
