using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>One card in a row of parts. What the child doesn't own lies in shadow under a padlock and its price, and can be tapped.</summary>
public sealed class ItemParent : Behaviour
{
    /// <summary>The card's frame.</summary>
    public Sprite highlight;
    public PartPreview itemParent;
    public SceneObject lock_Obj;
    public Label price;

    [NotCopied] public string Id { get; private set; } = "";

    public SceneObject obj => Object;

    public bool IsLocked => lock_Obj.Active;

    /// <param name="priceText">Null for a part that is owned.</param>
    public void Show(string id, string gender, string? priceText)
    {
        Id = id;
        lock_Obj.Active = obj.Get<BoxCollider>().Enabled = priceText is not null;
        itemParent.Show(Hub_ChangeClothes.GetPartsList.Find(id, gender), IsLocked);
        price.ShowTerm(Thousands.Write(priceText ?? ""));
    }
}
