using Tolvik.Engine;

namespace Tolvik.Game.Framework;

public static class Placing
{
    /// <summary>Keeps a widget's edges so many units from the stage's left side and below its upper one.</summary>
    public static void PinToUpperLeft(this Widget widget, float left, float right, float top, float bottom, SceneObject? frame = null)
    {
        frame ??= Finder.First<InterfaceRoot>()?.Object;
        var anchor = widget.Object.Need<Anchor>();
        anchor.Left.Set(frame, 0, left);
        anchor.Right.Set(frame, 0, right);
        anchor.Top.Set(frame, 1, -top);
        anchor.Bottom.Set(frame, 1, -bottom);
    }

    /// <summary>Shows a picture as large as there is room for, in its own shape.</summary>
    public static void ShowWithin(this Sprite place, Picture? picture, float width, float height)
    {
        place.Picture = picture;
        if (picture is null)
            return;
        var scale = Math.Min(width / picture.Width, height / picture.Height);
        (place.Width, place.Height) = ((int)(picture.Width * scale), (int)(picture.Height * scale));
    }
}
