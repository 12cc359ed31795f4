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

    /// <summary>The sky over a game that was lost: no rays and no gold.</summary>
    protected static Picture QuietSky => Backdrops.Evening(3);

    /// <summary>The child's own creature stays with her after a game that was lost.</summary>
    protected void Comforter(float x, float y, int height) => OwnZivorero("friend", x, y - height / 2f, height);

    /// <summary>The child's own creature jumps for joy after a game that was won.</summary>
    protected void Cheerer(float x, float y, int height) => OwnZivorero("friend", x, y - height / 2f, height, cheers: true);

    /// <summary>Words on a flat ribbon with notched ends, which nobody takes for a button.</summary>
    protected (Sprite Cloth, Label Words) Ribbon(string name, string text, float x, float y, int width, int height)
    {
        var cloth = Look.Paint("ribbon", width, height, canvas =>
        {
            var (middle, notch) = (height / 2, height / 3);
            canvas.Draw($"M0 0H{width}L{width - notch} {middle}L{width} {height}H0L{notch} {middle}Z", Brush.Fill(Letters.Value.Color));
        });
        var ribbon = Sprite(name, cloth, x, y).Deep(3);
        var letters = Letters.Value with { Size = MathF.Round(height * 0.56f), Color = Color.White };
        using (Inside(ribbon))
            return (ribbon, Text("text", text, 0, 0, letters, width - height * 3 / 4).Deep(4));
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
