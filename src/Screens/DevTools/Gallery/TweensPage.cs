using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>
/// From one value to another in a given time: everything that a tween can change. Tapping a card plays there, tapping it
/// again plays back.
/// </summary>
[Template("Gallery/Tweens")]
sealed class TweensPage : GalleryPage
{
    private int cards;

    protected override void Build()
    {
        Page(Backdrops.Underwater(), "Tweens", "Tap a card, and tap it again!");
        Card("Move", Image("fish", "tropical-fish", -60, 20, 130), (toy, there) => toy.Object.MoveTo(there ? 60 : -60, 20, 0.6f, Ease.InOut));
        Card("Scale", Image("fish", "blowfish", 0, 20, 100), (toy, there) => toy.Object.ScaleTo(there ? 1.9f : 1, 0.5f, Ease.BackOut));
        Card("Turn", Image("fish", "octopus", 0, 20, 150), (toy, there) => toy.Object.TurnTo(there ? 360 : 0, 0.8f, Ease.Out));
        Card("Fade", Image("fish", "jellyfish", 0, 20, 150), (toy, there) => toy.Object.FadeTo(there ? 0.1f : 1, 0.6f));
        Card("Colour", Sprite("shape", Look.Polygon(5, 150), 0, 20).Tinted(Tint.Blue.Lower), (toy, there) => toy.Object.ColorTo(there ? Tint.Pink.Lower : Tint.Blue.Lower, 0.6f));
        Card("Width", Sprite("piece", Look.Tile(Tint.Green).Up(90, 110), 0, 20), (toy, there) => toy.Object.WidthTo(there ? 230 : 90, 0.5f, Ease.BounceIn));
        Card("Height", Sprite("piece", Look.Tile(Tint.Purple).Up(110, 80), 0, 20), (toy, there) => toy.Object.HeightTo(there ? 170 : 80, 0.5f, Ease.BounceIn));
        Card("Fill", Image("pie", "pie", 0, 20, 160).Filled(FillKind.Clockwise), (toy, there) => toy.Object.FillTo(there ? 0.25f : 1, 0.8f));
        var number = Text("number", "1", 0, 20, Letters.Value with { Size = 110 }, 250, 150);
        Card("Count", number, (toy, there) => toy.Object.Count(there ? 1 : 100, there ? 100 : 1, 1, value => number.Text = $"{value:0}", Ease.Out));
    }

    /// <summary>Puts a toy on the next of nine cards.</summary>
    private void Card(string name, Widget toy, Func<Widget, bool, Tween> play)
    {
        var (column, row, isThere) = (cards % 3 - 1, cards++ / 3, false);
        var card = Button(name, column * 340, 480 - row * 410, Look.Tile(Tint.White), "", 320, 390);
        toy.Object.SetParent(card.Object, Keep.Local);
        using (Inside(card))
            Text("name", name, 0, -130, Letters.Heading with { Size = 56 }, 290);
        card.Calls(() => play(toy, isThere = !isThere));
    }
}
