using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>A belt that stands still, from edge to edge unless a width is given. Things stand on it at this y; it reaches 160 below.</summary>
    protected Belt Belt(string name, float x, float y, Tint? tint = null, int width = 1200)
    {
        var belt = Part<Belt>(name, x, y);
        belt.length = width + 300;
        belt.hum = belt.Object.Add<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT);
        (belt.hum.Clip, belt.hum.Loop) = (Resources.Sound("belt"), true);
        using (Inside(belt))
        {
            belt.strip = Strip("tread", BeltArt.Tread(), width - 60);
            Sprite("frame", Look.Button(tint ?? Tint.Orange).Up(width, 112), 0, -104);
            var count = Math.Max(2, width / 170);
            belt.rollers = [.. Enumerable.Range(0, count).Select(i =>
                Sprite($"roller {i}", BeltArt.Roller(), (width - 112) * (i / (count - 1f) - 0.5f), -100).Object)];
        }
        return belt;
    }

    /// <summary>
    /// A layer across the stage that shows a picture again and again, every second one mirrored. Without a picture it only
    /// carries things, such as clouds.
    /// </summary>
    /// <param name="follows">The layer or belt that it moves with, by this share of its way.</param>
    protected ScrollingLayer ScrollingLayer(string name, Picture? picture, float y = 0, ScrollingLayer? follows = null, float share = 1)
    {
        var layer = Part<ScrollingLayer>(name, 0, y);
        (layer.share, layer.length) = (share, StageSize.X + 420);
        follows?.followers.Add(layer);
        if (picture is not null)
            using (Inside(layer))
                (layer.strip = Strip("strip", picture, (int)StageSize.X)).mirrors = true;
        return layer;
    }

    private Strip Strip(string name, Picture picture, int width)
    {
        var strip = Part<Strip>(name);
        (strip.picture, strip.Width, strip.Height) = (picture, width, (int)picture.Height);
        return strip;
    }
}
