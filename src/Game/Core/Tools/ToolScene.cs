using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

/// <summary>A scene for whoever works on the game: only a development build opens it, from the list of all scenes.</summary>
/// <param name="task">One line that says what to try.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class ToolAttribute(string name, string title, string task) : SceneAttribute(name)
{
    public string Title { get; } = title;

    public string Task { get; } = task;

    public override bool IsOffered => Installation.IsDevelopment;
}

/// <summary>
/// What all of them share: a title, a line that says what to try, a way back, and the log's last lines at the foot. The thing
/// under test stands between them, in the middle of the upper part, over rows of buttons and fields.
/// </summary>
public abstract class ToolScene : GameDesign
{
    /// <summary>The list that they are opened from.</summary>
    public const string List = "AllScenes";

    private const int Columns = 3, CellWidth = 340, ButtonRow = 116, FieldRow = 160;

    /// <summary>Where the lowest row of controls ends.</summary>
    private const float Foot = -640;

    private SceneObject controls;
    private float rowTop;
    private int rowHeight, column = Columns;

    /// <summary>Places what is tried out, and its controls.</summary>
    protected abstract void BuildTrial();

    protected sealed override void Build()
    {
        var tool = (ToolAttribute)Attribute;
        Backdrop(Backdrops.Evening());
        Text("title", tool.Title, 60, 865, Letters.Title, 820);
        Text("task", tool.Task, 0, 745, Letters.Light with { Size = 42 }, 1000);
        // Nothing that moves about in the trial takes a touch from them.
        controls = Panel("controls", 1).Object;
        BuildTrial();
        controls.LocalPosition = new(0, Foot - rowTop + rowHeight, 0);
        using (Inside(Panel("frame", 50)))
        {
            IconButton("back", -455, 865, Icon.Back).Calls(Leave);
            LogGlass(0, -795, 1040, 290);
        }
    }

    /// <summary>A button in the next place of the rows below the trial.</summary>
    protected Button Control(string caption, Action call, ButtonLook? look = null)
    {
        var (x, y) = NextPlace(ButtonRow);
        using var _ = Inside(controls);
        var button = Button(caption, x, y, look ?? Look.Blue, caption, CellWidth - 16, 104).Calls(call);
        var label = button.Caption!.Get<Label>();
        label.Style = label.Style with { Size = 38 };
        return button;
    }

    /// <summary>A field for a value, with its name above it.</summary>
    protected InputField Field(string caption, string value = "", InputKind kind = InputKind.Any)
    {
        var (x, y) = NextPlace(FieldRow);
        using var _ = Inside(controls);
        Text(caption + " label", caption, x, y + 55, Letters.Light with { Size = 34 }, CellWidth - 20);
        var field = InputField(caption, x, y - 22, "", CellWidth - 16, 100);
        (field.Kind, field.Value) = (kind, value);
        return field;
    }

    /// <summary>What such a field says; 0 when it is no number.</summary>
    public static float Number(InputField field) => float.TryParse(field.Value, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>The log's last lines on dark glass.</summary>
    protected LogView LogGlass(float x, float y, int width, int height) => Lines<LogView>("log", x, y, width, height);

    /// <summary>A dark glass for as many lines as there will be: wheel and finger go back in them.</summary>
    protected T Lines<T>(string name, float x, float y, int width, int height) where T : LinesView, new()
    {
        const int line = 38, edge = 26;
        var glass = Sprite(name, Look.Display(width, height), x, y);
        var view = glass.Object.Add<T>();
        Touchable(glass);
        using var _ = Inside(glass);
        view.labels = new Label[(height - 2 * edge) / line];
        view.lettersInLine = (width - 2 * edge) / 15;
        for (var i = 0; i < view.labels.Length; i++)
        {
            var label = view.labels[i] = Label($"line {i + 1}", "", edge - width / 2f, height / 2f - edge - line * (i + 0.5f), LinesView.Letters);
            label.Pivot = new(0, 0.5f);
        }
        return view;
    }

    private static void Leave()
    {
        // A trial may have stopped it.
        GameClock.Scale = 1;
        SceneTransition.Instance.LoadScene(List);
    }

    private (float X, float Y) NextPlace(int height)
    {
        if (column == Columns || height != rowHeight)
        {
            rowTop -= rowHeight;
            (column, rowHeight) = (0, height);
        }
        return ((column++ - (Columns - 1) / 2f) * CellWidth, rowTop - height / 2f);
    }
}
