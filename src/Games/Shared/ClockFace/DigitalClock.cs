using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A case with bright digits on dark glass.</summary>
public sealed class DigitalClock : Behaviour
{
    public Sprite body;
    public Label label;

    public void Show(ClockTime time) => label.Text = time.Digits;

    public void Dress(Tint tint) => body.Picture = ClockArt.DigitalCase(body.Width, tint);
}
