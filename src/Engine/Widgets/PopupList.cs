using System.Numerics;

namespace Tolvik.Engine;

/// <summary>One text out of several. A click opens the list in front of everything around; a tap beside it closes it.</summary>
public sealed class PopupList : Behaviour, IClicked, IHearsFirst, IControl
{
    private string value = "";

    [NotCopied]
    private SceneObject? sheet;

    public IReadOnlyList<string> Items { get; set; } = [];

    /// <summary>Shows the chosen text.</summary>
    public Label? Label { get; set; }

    /// <summary>Called at once when the value changes, also by code.</summary>
    public Handlers Changed { get; } = new();

    public string Value
    {
        get => value;
        set
        {
            if (this.value == value)
                return;
            this.value = value;
            if (Label is not null)
                Label.Text = value;
            Changed.Call();
        }
    }

    /// <summary>Place of the value among the items; −1 for none of them.</summary>
    public int Index
    {
        get
        {
            for (var i = 0; i < Items.Count; i++)
                if (Items[i] == value)
                    return i;
            return -1;
        }
    }

    public bool IsOpen => sheet.Exists();

    Handlers IControl.Does => Changed;

    public void OnClick()
    {
        if (IsOpen)
            Close();
        else
            Open();
    }

    public void Open()
    {
        if (IsOpen || Items.Count == 0 || Object.FindInParents<InterfaceRoot>() is not { } root)
            return;
        sheet = new SceneObject($"{Name} list", root.Object);
        sheet.Add<Panel>().Depth = (Object.FindInParents<Panel>()?.Depth ?? 0) + 1;
        new PopupSheet(this, sheet).Build();
    }

    public void Close()
    {
        if (sheet.Exists())
            sheet.Destroy();
        sheet = null;
    }

    protected internal override void OnDisabled() => Close();

    /// <summary>The open list: below the control, with lower rows if it fits so, or wherever on the stage it fits.</summary>
    private sealed class PopupSheet(PopupList list, SceneObject top) : Composer
    {
        private const int LowestRow = 84, HighestRow = 110;
        private const int Edge = 30, Margin = 20;

        public void Build()
        {
            using var inside = Inside(top);
            var control = list.Object.Widget;
            var width = Math.Max(control?.Width ?? 0, 420);
            var stage = list.Object.Game.StageSize;
            var place = top.ToLocal(list.Object.Position);
            var under = place.Y - (control?.Height ?? 0) / 2f - Edge;
            var rowHeight = Math.Clamp((int)(under + stage.Y / 2 - Edge - Margin) / list.Items.Count, LowestRow, HighestRow);
            var shown = Math.Min(list.Items.Count * rowHeight, (int)(stage.Y * 0.6f));
            var room = stage / 2 - new Vector2(width / 2f, shown / 2f + Edge) - new Vector2(Margin);
            var (x, y) = (Math.Clamp(place.X, -room.X, room.X), Math.Clamp(under - shown / 2f, -room.Y, room.Y));

            Blocker("beside").Object.Add<EventTrigger>().Pressed.Add(list.Close);
            Touchable(Sprite("card", Look.Card(width, shown + Edge * 2), x, y));
            using (Inside(ScrollView("rows", x, y + 4, width, shown)))
                for (var i = 0; i < list.Items.Count; i++)
                    Row(list.Items[i], (shown - rowHeight) / 2f - i * rowHeight, width - Edge, rowHeight);
        }

        private void Row(string text, float y, int width, int height)
        {
            var row = Button(text, 0, y, Look.Rounded(width, height - 10, 30));
            // No click falls between two rows.
            row.Object.Get<Sprite>().ResizesCollider = false;
            row.Object.Get<BoxCollider>().Size = new(width, height);
            row.NormalColor = text == list.Value ? Tint.Yellow.Upper : Color.White;
            row.Clicked.Add(() =>
            {
                list.Close();
                list.Value = text;
            });
            using (Inside(row))
                Label("label", text, 0, 0, new() { Size = 52, Color = Tint.White.Ink, Markup = false }, width - 40, height - 20);
        }
    }
}
