using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.Money")]
sealed class MoneyPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Shop());
        Task("Coins and notes", 150);
        foreach (var (i, note) in Cash.Notes.Index())
            Sprite(note.Name, note.Picture, (i - 0.5f) * 340, 420);
        foreach (var (i, coin) in Cash.Coins.Index())
            Sprite(coin.Name, coin.Picture, (i - 1.5f) * 210, 220);

        var price = Money.Parse("$23.37");
        using var _ = Inside(Card("price", 0, -300, 960, 720));
        Text("amount", $"{price}", 0, 270, Letters.Heading with { Size = 110 }, 800, 130);
        foreach (var (i, (kind, count)) in Cash.Fewest(price, [.. Cash.Notes, .. Cash.Coins]).Index())
        {
            Text("count", $"{count} ×", -150, 150 - i * 106, Letters.Heading with { Size = 70 }, 200, 90);
            Sprite(kind.Name, kind.Picture, 100, 150 - i * 106).Scaled(0.74f);
        }
    }
}
