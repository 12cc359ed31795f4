using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>A text whose background grows with it, up to a limit; from there on the letters shrink.</summary>
public sealed class DynamicTextBox : Behaviour
{
    public string msg = "";
    public float horizontalPadding, bottomPadding;

    /// <summary>0 keeps the width that the text was given.</summary>
    public float fixedWidth;

    /// <summary>0 takes the height that the text was given.</summary>
    public float heightLimit;

    public Sprite backgroundRef;
    public Label messageRef;

    /// <summary>Stands at the upper edge of the background.</summary>
    public SceneObject backgroundTopPoint;

    protected override void Start()
    {
        if (fixedWidth > 0)
            messageRef.Width = (int)fixedWidth;
        if (heightLimit <= 0)
            heightLimit = messageRef.Height;
        ShowMessage(msg);
    }

    public void ShowMessage(string message)
    {
        messageRef.Text = message;
        StartRoutine(RunUpdating());
    }

    private IEnumerator<Wait> RunUpdating()
    {
        messageRef.Fit = LabelFit.GrowDown;
        yield return Wait.Frame;
        messageRef.Height = Math.Min(messageRef.Height, (int)heightLimit);
        messageRef.Fit = LabelFit.Shrink;
        var above = backgroundTopPoint.Position.Y - messageRef.Object.Position.Y;
        backgroundRef.Width = (int)(messageRef.Width + 2 * horizontalPadding);
        backgroundRef.Height = (int)(messageRef.Height + above / messageRef.Object.WorldScale.Y + bottomPadding);
    }
}
