using System.Text;

namespace Tolvik.Engine;

/// <summary>What may be typed into a field.</summary>
public enum InputKind
{
    Any,

    /// <summary>0 to 9.</summary>
    Digits,

    /// <summary>Digits with a sign and a decimal point.</summary>
    Number,

    LettersAndDigits,
}

/// <summary>
/// A line, or a box, to write in. A press or <see cref="Select"/> gives it what is typed; a press elsewhere takes that away
/// again, and so does hiding it.
/// </summary>
public sealed partial class InputField : Behaviour, IPressed, ISelected, IFollowsPointer, IHearsFirst, IControl
{
    private string value = "";

    [NotCopied]
    private int selectedIn;

    /// <summary>Called at once when the value changes, also by code.</summary>
    public Handlers Changed { get; } = new();

    /// <summary>Enter was pressed in a single line.</summary>
    public Handlers Submitted { get; } = new();

    public Handlers Selected { get; } = new();

    public Handlers Deselected { get; } = new();

    public InputKind Kind { get; set; }

    /// <summary>Most characters that fit; 0 for no limit.</summary>
    public int Limit { get; set; }

    /// <summary>Enter begins a new line instead of submitting.</summary>
    public bool MultiLine { get; set; }

    /// <summary>Shows dots. The value stays what was typed.</summary>
    public bool IsPassword
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    public string Value
    {
        get => value;
        set
        {
            value ??= "";
            if (Limit > 0 && value.Length > Limit)
                value = value[..Limit];
            if (this.value == value)
                return;
            this.value = value;
            caret = mark = value.Length;
            Show();
            Changed.Call();
        }
    }

    public bool IsSelected => Object.Game.Pointer.Selected == Object;

    Handlers IControl.Does => Submitted;

    public void Select() => Pointer.Selected = Object;

    public void Deselect()
    {
        if (IsSelected)
            Pointer.Selected = null;
    }

    public void OnSelect(bool isSelected)
    {
        selectedIn = GameClock.FrameCount;
        caret = mark = value.Length;
        Show();
        (isSelected ? Selected : Deselected).Call();
    }

    protected internal override void OnCreated() => Show();

    protected internal override void OnDisabled() => Deselect();

    protected internal override void Update()
    {
        // The key that led here from another field isn't meant for this one too.
        if (!IsSelected || selectedIn == GameClock.FrameCount)
            return;
        if (Keys.Typed.Length > 0)
            Insert(Keys.Typed);
        if (Keys.Repeats(Key.Backspace))
            Erase(caret == mark ? Step(caret, -1) : mark);
        if (Keys.Repeats(Key.Delete))
            Erase(caret == mark ? Step(caret, 1) : mark);
        if (Keys.Repeats(Key.Left))
            MoveCaret(Step(caret, -1));
        if (Keys.Repeats(Key.Right))
            MoveCaret(Step(caret, 1));
        if (Keys.Pressed(Key.Home))
            MoveCaret(0);
        if (Keys.Pressed(Key.End))
            MoveCaret(value.Length);
        if (Keys.Held(Key.Control) && Keys.Pressed(Key.A))
        {
            (mark, caret) = (0, value.Length);
            Show();
        }
        if (Keys.Pressed(Key.Tab))
            SelectNext();
        else if (Keys.Pressed(Key.Enter))
            if (MultiLine)
                Insert("\n");
            else
                Submitted.Call();
    }

    private void Insert(string text)
    {
        var (from, to) = (Math.Min(caret, mark), Math.Max(caret, mark));
        var room = Limit > 0 ? Limit - (value.Length - (to - from)) : int.MaxValue;
        var accepted = new StringBuilder();
        foreach (var letter in text.EnumerateRunes())
            if (accepted.Length + letter.Utf16SequenceLength <= room && Accepts(letter, from + accepted.Length))
                accepted.Append(letter);
        if (accepted.Length > 0)
            Replace(from, to, accepted.ToString());
    }

    private bool Accepts(Rune letter, int place) => Kind switch
    {
        _ when Rune.IsControl(letter) => letter.Value == '\n' && MultiLine,
        InputKind.Digits => letter.Value is >= '0' and <= '9',
        InputKind.Number => letter.Value is >= '0' and <= '9' || letter.Value == '-' && place == 0 || letter.Value == '.' && !value.Contains('.'),
        InputKind.LettersAndDigits => Rune.IsLetterOrDigit(letter),
        _ => true,
    };

    private void Erase(int to)
    {
        if (to != caret)
            Replace(Math.Min(caret, to), Math.Max(caret, to), "");
    }

    private void Replace(int from, int to, string text)
    {
        value = value[..from] + text + value[to..];
        caret = mark = from + text.Length;
        Show();
        Changed.Call();
    }

    private void MoveCaret(int place)
    {
        caret = place;
        if (!Keys.Held(Key.Shift))
            mark = caret;
        Show();
    }

    /// <summary>The next place for the caret; a letter of two characters is never cut.</summary>
    private int Step(int place, int by)
    {
        place = Math.Clamp(place + by, 0, value.Length);
        return place > 0 && place < value.Length && char.IsLowSurrogate(value[place]) ? place + by : place;
    }

    private void SelectNext()
    {
        var fields = Finder.All<InputField>().Where(static field => field.Enabled).ToList();
        fields[(fields.IndexOf(this) + 1) % fields.Count].Select();
    }
}
