using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>What the pages that celebrate have in common.</summary>
abstract class ResultTemplate : GameDesign
{
    /// <summary>Rays that turn slowly behind what is celebrated.</summary>
    protected Sprite Rays(float y, float alpha, int size = 1500)
    {
        var rays = Sprite("rays", Look.Rays(size), 0, y).Faded(alpha);
        rays.Animated().State("Turn", clip => clip.Turn((0, 0), (80, 360)).Eased(Ease.Linear)).Loop();
        return rays;
    }

    /// <summary>A line of the card: picture and word on the left, the number at the right edge.</summary>
    protected Label Row(string name, float y, string picture, string word, TextStyle style, int size = 74)
    {
        Image(name + " sign", picture, -362, y, size);
        var caption = Text(name + " word", word, -300, y, Letters.Value with { Size = 50, Color = 0x6B2F6B, Align = TextAlign.Left }, 350);
        caption.Pivot = new(0, 0.5f);
        var value = Text(name, "", 390, y, style with { Align = TextAlign.Right }, 400);
        value.Pivot = new(1, 0.5f);
        return value;
    }
}
