using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

public abstract partial class GameDesign
{
    /// <summary>Darkens what lies behind and takes its touches.</summary>
    protected Sprite Veil(float strength = 0.6f)
    {
        var veil = Sprite("veil", Look.Rectangle(8, 8), 0, 0, 4000, 4000).Tinted(new Color(0.05f, 0.02f, 0.18f, strength)).Deep(-100);
        veil.Object.Add<BoxCollider>().Fit(veil);
        return veil;
    }

    /// <summary>The sheet of a message. It pops in whenever it is shown, also while the game is paused.</summary>
    protected Sprite Sheet(string name, float x, float y, int width, int height, Tint? tint = null) =>
        PopsIn(Sprite(name, Look.Dialog(width, height, tint), x, y));

    /// <summary>A place on an edge of a widget that stays there when its size changes: 1 the upper, −1 the lower.</summary>
    protected SceneObject Edge(string name, Widget of, int side)
    {
        var edge = Part<EdgeAnchor>(name);
        (edge.widget, edge.side) = (of, new(0, side));
        return edge.Object;
    }

    /// <summary>Grows a little too far and back when it is first shown.</summary>
    protected static T PopsIn<T>(T part) where T : Component
    {
        var tween = part.Object.Need<ScaleTween>();
        (tween.From, tween.To, tween.Duration, tween.Method) = (new(0.7f), new(1), 0.25f, Ease.BackOut);
        tween.Enabled = true;
        return part;
    }
}
