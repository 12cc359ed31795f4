using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CakeShares;

/// <summary>One piece of a cake. Its icing takes the colour of its fruit, so that a share is seen as an area.</summary>
public sealed class PartitionCakeScript : Behaviour
{
    private const float GrowTime = 0.2f;

    public Sprite sponge, icing, fruit;

    [NotCopied] public ToppingType currentToppyingType;

    public bool isOccupied => currentToppyingType != ToppingType.NONE;

    public void InitializeGrid()
    {
        currentToppyingType = ToppingType.NONE;
        icing.Color = CakeArt.Icing(ToppingType.NONE);
        OnOffToppingParent(false);
    }

    public void OnOffToppingParent(bool isOn) => fruit.Object.Active = isOn;

    /// <summary>A piece that has a topping takes the new one in its place.</summary>
    public void SetUpTopping(ToppingType topping)
    {
        currentToppyingType = topping;
        (icing.Color, fruit.Picture) = (CakeArt.Icing(topping), CakeArt.Fruit(topping));
        OnOffToppingParent(true);
        fruit.Scaled(0).Object.ScaleTo(1, GrowTime, Ease.BackOut);
    }

    /// <summary>It rises while the topping in the hand would land on it.</summary>
    public void Raise(bool isRaised) => Object.SwellTo(new Vector3(isRaised ? Feel.SlightlySwollen : 1));
}
