using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>What message boxes of all kinds do with their parts.</summary>
internal static class BoxParts
{
    /// <summary>
    /// Makes a background so much higher than the text on it, up to a limit. There the text gets the room that is left and
    /// shrinks into it.
    /// </summary>
    public static void FitAround(this Sprite background, Label message, int extraHeight, int maximumHeight)
    {
        background.Height = Math.Min(message.Height + extraHeight, maximumHeight);
        if (message.Height + extraHeight <= maximumHeight)
            return;
        message.Height = maximumHeight - extraHeight;
        message.Fit = LabelFit.Shrink;
    }

    /// <summary>Gives a button another writing and width; it stays where its middle was.</summary>
    public static void Rename(this Button button, string label, int width)
    {
        if (button.Object.Find<Sprite>() is { } face)
            face.Width = width;
        if (button.Caption?.Find<Label>() is { } writing)
            (writing.Width, writing.Text) = (width - 60, label);
    }
}
