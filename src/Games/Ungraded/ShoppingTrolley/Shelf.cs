using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

/// <summary>Twelve goods at prices that change with each filling. One good of the list is sure to be among them, each in its turn.</summary>
public sealed class Shelf : Behaviour
{
    /// <summary>To be copied.</summary>
    public SmartShopItemScript template;

    /// <summary>Where the goods stand.</summary>
    public Vector2[] posArr = [];

    private int filling, buyListCounter;

    public void Fill(ShoppingList list, PriceRange prices)
    {
        Clear();
        filling++;
        buyListCounter = (buyListCounter + 1) % list.Entries.Count;
        var goods = posArr.Select(_ => GameRandom.Pick(list.Goods)).ToArray();
        goods[GameRandom.Range(0, goods.Length)] = list.Entries[buyListCounter].Good;
        foreach (var (good, place) in goods.Zip(posArr))
        {
            var item = template.Object.Copy(Object).Get<SmartShopItemScript>();
            item.Object.LocalPosition = new(place, 0);
            item.filling = filling;
            item.SetUp(good, prices.Draw(GameRandom.Dice));
            item.Object.Show();
        }
    }

    /// <summary>What was put back after a new filling makes room for what stands there now.</summary>
    public void TakeBack(SmartShopItemScript item)
    {
        const float gliding = 0.25f;
        if (item.filling == filling)
            return;
        item.piece.IsLocked = true;
        item.Object.Destroy(gliding);
    }

    private void Clear()
    {
        foreach (var item in Object.Children.Where(child => child != template.Object).ToArray())
            item.DestroyNow();
    }
}
