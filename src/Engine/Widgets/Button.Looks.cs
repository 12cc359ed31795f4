using System.Numerics;

namespace Tolvik.Engine;

public sealed partial class Button
{
    private readonly Color?[] colors = new Color?[4];
    private readonly Picture?[] pictures = new Picture?[4];

    private Color? painted;
    private Picture? shown;
    private int fadeLeft;
    private Nudge shrunk;
    private Nudge sunk;

    /// <summary>What the states change; the object's own widget unless another is set.</summary>
    public Widget? Face
    {
        get => field ?? Object.Widget;
        set;
    }

    /// <summary>
    /// Colours tint; how opaque the button is stays as it is. At rest the button has whatever colour and picture it was given
    /// last, here or on its widget; states without their own follow from that.
    /// </summary>
    public Color NormalColor { get => ColorOf(ButtonState.Normal); set => SetColor(ButtonState.Normal, value); }

    public Color HoverColor { get => ColorOf(ButtonState.Hover); set => SetColor(ButtonState.Hover, value); }

    public Color PressedColor { get => ColorOf(ButtonState.Pressed); set => SetColor(ButtonState.Pressed, value); }

    public Color DisabledColor { get => ColorOf(ButtonState.Disabled); set => SetColor(ButtonState.Disabled, value); }

    public Picture? NormalPicture { get => PictureOf(ButtonState.Normal); set => SetPicture(ButtonState.Normal, value); }

    public Picture? PressedPicture { get => PictureOf(ButtonState.Pressed); set => SetPicture(ButtonState.Pressed, value); }

    public Picture? DisabledPicture { get => PictureOf(ButtonState.Disabled); set => SetPicture(ButtonState.Disabled, value); }

    /// <summary>Seconds in which a colour changes into the next, also while the game is paused.</summary>
    public float ColorChangeTime { get; set; } = 0.1f;

    /// <summary>The part of its size that it keeps while pressed.</summary>
    public float PressedScale { get; set; } = 0.96f;

    /// <summary>Writing or a sign on the face; it goes down with it by <see cref="CaptionSink"/> units.</summary>
    public SceneObject? Caption { get; set; }

    public float CaptionSink { get; set; }

    /// <summary>Takes the pictures of a painted look, in the size that the button has.</summary>
    public void Use(ButtonLook look)
    {
        if (Face is not { } face)
            return;
        NormalPicture = look.Up(face.Width, face.Height);
        PressedPicture = look.Down(face.Width, face.Height);
        DisabledPicture = look.Off(face.Width, face.Height);
        NormalColor = PressedColor = DisabledColor = Color.White;
        PressedScale = 1;
        CaptionSink = look.Lift(face.Width, face.Height) - look.Lift(face.Width, face.Height, Press.Down);
    }

    /// <summary>
    /// The colour to come back to: the one that the game has set on the widget since the button last coloured it, if any.
    /// </summary>
    private Color RestColor => Face?.Color.WithAlpha(1) is not { } now ? Color.White : now == painted ? colors[0] ?? now : now;

    private Picture? RestPicture => Face is Sprite sprite && sprite.Picture != shown ? sprite.Picture : pictures[0];

    protected internal override void Update()
    {
        if (fadeLeft == 0 || Face is not { } face)
            return;
        if (face.Color.WithAlpha(1) != painted)
            fadeLeft = 0;
        else
            Paint(Color.Lerp(face.Color, ColorOf(State), 1f / fadeLeft), fadeLeft - 1);
    }

    private void Enter(ButtonState next)
    {
        (colors[0], pictures[0]) = (RestColor, RestPicture);
        State = next;
        Show(PictureOf(next));
        painted = Face?.Color.WithAlpha(1);
        fadeLeft = ColorChangeTime > 0 ? GameClock.Frames(ColorChangeTime) : 1;
        if (ColorChangeTime <= 0)
            EndFade();

        var isDown = next == ButtonState.Pressed;
        Object.LocalScale = shrunk.Apply(isDown, Object.LocalScale, Object.LocalScale * PressedScale);
        if (Caption.Exists())
            Caption.LocalPosition = sunk.Apply(isDown, Caption.LocalPosition, Caption.LocalPosition - new Vector3(0, CaptionSink, 0));
    }

    private void EndFade()
    {
        if (fadeLeft > 0)
            Paint(ColorOf(State), 0);
    }

    private void Paint(Color color, int framesLeft)
    {
        fadeLeft = framesLeft;
        painted = color.WithAlpha(1);
        if (Face is { } face)
            face.Color = color.WithAlpha(face.Alpha);
    }

    private void Show(Picture? picture)
    {
        shown = picture;
        if (Face is Sprite sprite)
            sprite.Picture = picture;
    }

    private Color ColorOf(ButtonState state) => state switch
    {
        ButtonState.Normal => RestColor,
        ButtonState.Hover => colors[1] ?? RestColor,
        ButtonState.Pressed => colors[2] ?? RestColor.Shade(-0.15f),
        _ => colors[3] ?? RestColor.Shade(-0.4f),
    };

    private void SetColor(ButtonState state, Color color)
    {
        colors[(int)state] = color;
        if (Shows(state, colors))
            Paint(color, 0);
        else if (state == ButtonState.Normal)
            painted = Face?.Color.WithAlpha(1);
    }

    private Picture? PictureOf(ButtonState state) => state == ButtonState.Normal ? RestPicture : pictures[(int)state] ?? RestPicture;

    /// <summary>Under the mouse a button without a look for that is seen as at rest.</summary>
    private bool Shows<T>(ButtonState state, T[] looks) =>
        State == state || (State, state) == (ButtonState.Hover, ButtonState.Normal) && looks[(int)State] is null;

    private void SetPicture(ButtonState state, Picture? picture)
    {
        pictures[(int)state] = picture;
        if (Shows(state, pictures))
            Show(picture);
        else if (state == ButtonState.Normal)
            shown = (Face as Sprite)?.Picture;
    }

    /// <summary>Changes a value while the button is down and puts it back, unless something else has changed it since.</summary>
    private struct Nudge
    {
        private Vector3 rest;
        private Vector3 nudged;
        private bool isOn;

        public Vector3 Apply(bool on, Vector3 now, Vector3 next)
        {
            if (on == isOn)
                return now;
            isOn = on;
            if (!on)
                return now == nudged ? rest : now;
            (rest, nudged) = (now, next);
            return next;
        }
    }
}
