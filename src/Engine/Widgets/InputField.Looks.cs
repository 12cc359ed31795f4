using System.Numerics;

namespace Tolvik.Engine;

public sealed partial class InputField
{
    private int caret;

    /// <summary>The other end of what is selected; the caret's own place when nothing is.</summary>
    private int mark;

    /// <summary>The first character that is seen of a line too long for the field.</summary>
    private int first;

    private Marker? marker;

    /// <summary>Shows the text. Its left end stays in place.</summary>
    public Label? Label { get; set; }

    /// <summary>Units that the text may take; 0 for no end.</summary>
    public Vector2 Room { get; set; }

    /// <summary>Seen in the empty field.</summary>
    public string Placeholder
    {
        get;
        set
        {
            field = value ?? "";
            Show();
        }
    } = "";

    public Color TextColor { get; set; } = Tint.Navy.Ink;

    public Color PlaceholderColor { get; set; } = Tint.Navy.Ink.WithAlpha(0.45f);

    public void OnPress(bool isPressed)
    {
        if (isPressed)
            Point(Pointer.Position, extend: Keys.Held(Key.Shift));
    }

    void IFollowsPointer.OnFollow(Vector2 from, Vector2 to) => Point(to, extend: true);

    private void Point(Vector2 point, bool extend)
    {
        if (Label is null || value.Length == 0 || Object.Game.Tree.ToLocal(Label.Object, point) is not { } place)
            return;
        var best = float.MaxValue;
        for (var i = 0; i <= Label.Text.Length; i++)
        {
            // A line above or below is further away than anything in the line that is meant.
            var way = (CaretAt(i) - place) * new Vector2(1, 100);
            if (way.LengthSquared() >= best)
                continue;
            best = way.LengthSquared();
            caret = Step(first + i - 1, 1);
        }
        if (!extend)
            mark = caret;
        Show();
    }

    private void Show()
    {
        if (Label is null)
            return;
        var shown = IsPassword ? new string('•', value.Length) : value;
        var style = Label.Style with { Markup = false, Align = TextAlign.Left };
        first = 0;
        if (MultiLine && Room.X > 0)
        {
            Label.Width = (int)Room.X;
            style = style with { Size = TextLayout.Fit(shown, style with { Size = FullSize }, Room.X, Room.Y).Style.Size };
        }
        else if (Room.X > 0)
            shown = Window(shown, style);
        var isEmpty = value.Length == 0;
        Label.Style = style with { Color = isEmpty ? PlaceholderColor : TextColor };
        Label.Text = isEmpty ? Placeholder : shown;
        if (IsSelected)
            ShowCaret();
    }

    private float FullSize => field > 0 ? field : field = Label!.FontSize;

    /// <summary>The part of a long line around the caret that fits.</summary>
    private string Window(string text, TextStyle style)
    {
        var whole = TextLayout.Of(text, style);
        if (whole.Width <= Room.X)
            return text;
        float Place(int index) => index < whole.Letters.Length ? whole.Letters[index].X : whole.Width;
        if (!IsSelected)
            caret = 0;
        while (Place(caret) - Place(first) > Room.X)
            first++;
        var end = text.Length;
        while (Place(end) - Place(first) > Room.X)
            end--;
        return text[first..end];
    }

    private void ShowCaret()
    {
        if (!marker.Exists())
        {
            marker = new SceneObject("caret", Label!.Object).Add<Marker>();
            marker.Field = this;
        }
        marker.Restart();
    }

    /// <summary>Where the caret stands before a shown character, in the label's units, at the middle of the line.</summary>
    private Vector2 CaretAt(int index)
    {
        var (layout, area) = (Label!.Layout, Label.LocalArea);
        var (x, line) = (0f, 0);
        var letter = Array.FindIndex(layout.Letters, letter => letter.Letter is not null && letter.Start == index);
        if (letter >= 0 && index < Label.Text.Length)
            (x, line) = (layout.Letters[letter].X, Array.FindIndex(layout.Lines, line => letter < line.End));
        else
        {
            var before = TextLayout.Of(Label.Text[..index], layout.Style, MultiLine && Room.X > 0 ? Room.X : float.PositiveInfinity);
            (x, line) = (before.Lines[^1].Width, before.LineCount - 1);
        }
        return new(area.Left + x, area.Top - layout.LineHeight / 2 - line * layout.LineStep);
    }

    /// <summary>The blinking caret, or a veil over what is selected.</summary>
    private sealed class Marker : Widget
    {
        private int since;

        public InputField? Field { get; set; }

        public void Restart() => since = GameClock.FrameCount;

        protected internal override void Draw(in Pen pen)
        {
            if (Field is not { IsSelected: true, Label: { } label } field)
                return;
            var half = label.Layout.LineHeight / 2;
            if (field.caret == field.mark)
            {
                if ((GameClock.FrameCount - since) / 30 % 2 == 0)
                    Mark(pen, field.CaretAt(field.value.Length == 0 ? 0 : field.caret - field.first), 0, half, field.TextColor);
                return;
            }
            var from = Math.Clamp(Math.Min(field.caret, field.mark) - field.first, 0, label.Text.Length);
            var to = Math.Clamp(Math.Max(field.caret, field.mark) - field.first, 0, label.Text.Length);
            var start = field.CaretAt(from);
            for (var i = from + 1; i <= to; i++)
            {
                var (last, next) = (field.CaretAt(i - 1), field.CaretAt(i));
                if (i < to && next.Y == start.Y)
                    continue;
                Mark(pen, start, (next.Y == start.Y ? next.X : last.X) - start.X, half, Tint.Blue.Lower.WithAlpha(0.35f));
                start = next;
            }
        }

        private static void Mark(in Pen pen, Vector2 place, float width, float half, Color color) =>
            pen.Rectangle(null, new(place.X - 2, place.Y - half, place.X + width + 2, place.Y + half), new(0, 0, 1, 1), color);
    }
}
