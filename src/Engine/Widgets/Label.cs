using System.Numerics;

namespace Tolvik.Engine;

/// <summary>What gives way when a text doesn't fit its label.</summary>
public enum LabelFit
{
    /// <summary>The label takes the size of its text.</summary>
    Free,

    /// <summary>The width is fixed, lines break, the height grows with them.</summary>
    GrowDown,

    /// <summary>Both are fixed and the letters shrink.</summary>
    Shrink,

    /// <summary>Both are fixed and what doesn't fit is left out.</summary>
    Cut,
}

/// <summary>Text. Its size is right on the line after the text was set.</summary>
public class Label : Widget
{
    private string text = "";
    private TextStyle style = new();
    private LabelFit fit;
    private int fixedWidth;
    private int fixedHeight;

    [NotCopied]
    private TextLayout? layout;

    [NotCopied]
    private TextPicture? picture;

    [NotCopied]
    private (Color Ink, TextPicture Picture)? shade;

    public string Text
    {
        get => text;
        set
        {
            Term = null;
            if (text == (value ?? ""))
                return;
            text = value ?? "";
            LayOut();
        }
    }

    /// <summary>The English text that this shows in the language chosen; null once it was given a text as it stands.</summary>
    public string? Term { get; private set; }

    public void ShowTerm(string term)
    {
        Text = Localiser.Translate(term);
        Term = term;
    }

    /// <summary>After another language was chosen or new letters came: translates its term anew and sets the letters again.</summary>
    public void Refresh()
    {
        if (Term is { } term)
            ShowTerm(term);
        LayOut();
    }

    /// <summary>How the letters look. Their colour is the widget's own.</summary>
    public TextStyle Style
    {
        get => style;
        set
        {
            style = value with { Color = value.Color.WithAlpha(1) };
            Color = value.Color;
            LayOut();
        }
    }

    public float FontSize
    {
        get => style.Size;
        set
        {
            if (style.Size != value)
                Style = style with { Size = value, Color = Color };
        }
    }

    public LabelFit Fit
    {
        get => fit;
        set
        {
            fit = value;
            LayOut();
        }
    }

    /// <summary>The size that the letters have now, after shrinking.</summary>
    public float ShownFontSize => Layout.Style.Size;

    public int LineCount => Layout.LineCount;

    public override int Width
    {
        get => base.Width;
        set
        {
            fixedWidth = Math.Max(0, value);
            if (fit == LabelFit.Free)
                fit = LabelFit.GrowDown;
            LayOut();
        }
    }

    public override int Height
    {
        get => base.Height;
        set
        {
            fixedHeight = Math.Max(0, value);
            LayOut();
        }
    }

    /// <summary>A word is wider than the label, letters reach beyond its size, or some were left out.</summary>
    public bool Overflows => !Layout.IsWhole || Layout.BrokeWord || Layout.Width > Width + 1 || Layout.Height > Height + 1;

    internal TextLayout Layout => layout ??= fit switch
    {
        LabelFit.Free => TextLayout.Of(text, style),
        LabelFit.GrowDown => TextLayout.Of(text, style, fixedWidth).Evened(),
        LabelFit.Shrink => TextLayout.Fit(text, style, fixedWidth, fixedHeight).Evened(),
        _ => TextLayout.Of(text, style, fixedWidth, Math.Max(1, (int)(fixedHeight / Math.Max(1, TextLayout.Of("X", style).Height)))),
    };

    private void LayOut()
    {
        layout = null;
        picture = null;
        shade = null;
        var width = (int)MathF.Ceiling(Layout.Width);
        var height = (int)MathF.Ceiling(Layout.Height);
        Resize(fit == LabelFit.Free ? width : fixedWidth, fit is LabelFit.Free or LabelFit.GrowDown ? height : fixedHeight);
    }

    protected override void LooksChanged()
    {
        // Fading doesn't change the painted letters, another colour does.
        var ink = Color.WithAlpha(1);
        if (style.Color == ink)
            return;
        style = style with { Color = ink };
        layout = null;
        picture = null;
        shade = null;
    }

    protected internal override void Draw(in Pen pen)
    {
        if (text.Length == 0)
            return;
        Draw(pen, picture ??= new(Layout), default);
    }

    /// <summary>The bare letters in one colour, so far from where the label's own stand: for shades that a style lacks.</summary>
    protected void DrawShade(in Pen pen, Color ink, Vector2 offset)
    {
        if (shade is not { } known || known.Ink != ink)
            shade = known = (ink, new(Layout, ink));
        Draw(pen, known.Picture, offset);
    }

    private void Draw(in Pen pen, TextPicture letters, Vector2 offset)
    {
        // The text's box lies inside the label as its alignment says; rim and shadow reach beyond it.
        var area = LocalArea;
        var left = offset.X - letters.Overhang.Left + style.Align switch
        {
            TextAlign.Left => area.Left,
            TextAlign.Right => area.Right - Layout.Width,
            _ => (area.Left + area.Right - Layout.Width) / 2,
        };
        var bottom = offset.Y + (area.Bottom + area.Top - Layout.Height) / 2 - letters.Overhang.Bottom;
        pen.Rectangle(letters, new(left, bottom, left + letters.Width, bottom + letters.Height), new(0, 1, 1, 0), Color.White.WithAlpha(Alpha));
    }
}
