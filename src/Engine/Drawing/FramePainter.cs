using System.Numerics;

namespace Tolvik.Engine;

/// <summary>Puts everything visible into a draw list, from back to front.</summary>
internal static class FramePainter
{
    public static void Paint(RunningGame game, DrawList list)
    {
        list.Clear();
        list.Background = game.Background;
        var widgets = game.Tree.InDrawingOrder();
        var cameras = game.Tree.Cameras;
        Panel? panel = null;
        var camera = int.MinValue;
        var view = View.Fixed;
        var clip = Area.Everything;
        for (var i = 0; i < widgets.Count; i++)
        {
            var widget = widgets[i];
            if (!widget.Enabled)
                continue;
            var thing = widget.Object;
            // The widget's own colour carries its alpha, so only what is above it counts here.
            var above = (thing.Panel?.Alpha ?? 1) * (thing.Parent?.ShownAlpha ?? 1);
            if (thing.Widget != widget)
                above *= thing.Widget?.Alpha ?? 1;
            if (above * widget.Alpha < 0.001f)
                continue;
            if (widget.Order.Camera != camera || widget.Place.Panel != panel)
            {
                (camera, panel) = (widget.Order.Camera, widget.Place.Panel);
                view = camera >= 0 && camera < cameras.Count ? cameras[camera].View : View.Fixed;
                clip = WindowOf(game, camera, panel);
            }
            if (!clip.IsEmpty)
                Draw(widget, new Pen(list, Place(thing.World, view), above, clip));
        }
    }

    /// <summary>A widget that fails to draw is switched off.</summary>
    private static void Draw(Widget widget, in Pen pen)
    {
        try
        {
            widget.Draw(pen);
            foreach (var picture in widget.Ahead ?? [])
                pen.Announce(picture);
        }
        catch (Exception exception)
        {
            GameLog.Error($"{widget} can't be drawn: {exception}");
            widget.Enabled = false;
        }
    }

    /// <summary>The part of the stage on which a panel's content can be seen through a camera.</summary>
    internal static Area WindowOf(RunningGame game, int camera, Panel? panel)
    {
        var (width, height) = (game.StageSize.X, game.StageSize.Y);
        var seenBy = camera >= 0 && camera < game.Tree.Cameras.Count ? game.Tree.Cameras[camera] : null;
        var port = seenBy?.Viewport ?? new(0, 0, 1, 1);
        var window = new Area(width * (port.Left - 0.5f), height * (port.Bottom - 0.5f), width * (port.Right - 0.5f), height * (port.Top - 0.5f));
        return panel is null ? window : window.Cut(ToStage(seenBy?.View ?? View.Fixed, panel.Object.ClipInWorld));
    }

    private static Area ToStage(View view, Area world)
    {
        if (world == Area.Everything)
            return world;
        var a = view.ToStage(new(world.Left, world.Bottom, 0));
        var b = view.ToStage(new(world.Right, world.Top, 0));
        return new(Math.Min(a.X, b.X), Math.Min(a.Y, b.Y), Math.Max(a.X, b.X), Math.Max(a.Y, b.Y));
    }

    internal static Matrix3x2 Place(in Matrix4x4 world, View view)
    {
        var place = new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41 - view.Centre.X, world.M42 - view.Centre.Y)
            * Matrix3x2.CreateScale(view.Scale);
        return view.Turn == 0 ? place : place * Matrix3x2.CreateRotation(float.DegreesToRadians(view.Turn));
    }
}
