using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Hub;

/// <summary>One row of the shop, with the child's own parts first. The part in its middle is tried on.</summary>
public sealed class Hub_PartSelection : Behaviour
{
    private const float Rest = 0.25f;

    /// <summary>Of the part in the middle.</summary>
    public int currInt;
    public int listCount;
    public PartType partType;
    public PartCarousel carousel;

    /// <summary>Holds the middle card, and swells with it.</summary>
    public SceneObject centerObj;
    public Sprite centerObj_Highlight;
    public Color highlight_On, highlight_Off;
    public Vector2 moveLeft, moveRight;
    [NotCopied] public Hub_PartsList partsList;

    /// <summary>The ids in the order in which they are browsed.</summary>
    [NotCopied] public List<string> list_SelectionParts = [];

    /// <summary>The way to slide next: 1, −1, or 0 for none.</summary>
    private int asked;

    public SceneObject centerObj_Lock => carousel.Middle.lock_Obj;

    public Sprite centerObj_Sprite => carousel.Middle.highlight;

    public ScaleTween centerObj_TweenScale => centerObj.Get<ScaleTween>();

    public SceneObject item_Parent => carousel.slide.Object;

    public PositionTween scrollview_TweenPos => item_Parent.Get<PositionTween>();

    public IReadOnlyList<ItemParent> list_ItemParents => carousel.cards;

    private IEnumerable<string> Catalogue => partsList.Of(partType, Hub_Shop.genderToSet).Select(part => part.id);

    public void SetUpSelectionPartsScript()
    {
        scrollview_TweenPos.Reset();
        centerObj_TweenScale.Reset();
        Highlight(true);
    }

    public void SetUpSelectionList() => list_SelectionParts = [.. Catalogue.Where(Hub_Shop.Owns).Union(Catalogue)];

    public void SetUpSelectionSprites()
    {
        GameLog.Debug("Setting Up Selection Sprites For " + Object.Name);
        if (partType == PartType.Clothes)
            listCount = Catalogue.Count();
        currInt = Math.Min(currInt, listCount - 1);
        carousel.Show(
            [.. list_SelectionParts.Take(listCount)], currInt, Hub_Shop.genderToSet,
            static id => Hub_Shop.Owns(id) ? null : Hub_GetAPI.GetAnItemPrice(id));

        // Only what is tried on can be bought.
        foreach (var card in list_ItemParents.Where(card => card != carousel.Middle))
            card.obj.Get<BoxCollider>().Enabled = false;
        Hub_Shop.arr_CurrClothes[(int)partType] = list_SelectionParts[currInt];
    }

    public void MoveLeft() => Ask(-1);

    public void MoveRight() => Ask(1);

    private void Ask(int step)
    {
        asked = step;
        Hub_SceneManager.RunLocked(Slide());
    }

    /// <summary>An arrow that is tapped while the row still slides moves it on afterwards.</summary>
    private IEnumerator<Wait> Slide()
    {
        while (asked is var step and not 0)
        {
            asked = 0;
            yield return Wait.For(Move(step, step < 0 ? moveLeft : moveRight));
        }
    }

    private IEnumerator<Wait> Move(int step, Vector2 slide)
    {
        currInt = PartCarousel.Around(currInt + step, listCount);
        scrollview_TweenPos.To = new(slide, 0);
        Highlight(false);
        Hub_SceneManager.PlaySound("swap");
        yield return centerObj_TweenScale.Reverse();
        Hub_Shop.GetCurtain.Forward();
        yield return scrollview_TweenPos.Forward();

        SetUpSelectionSprites();
        Hub_Shop.TryOn();
        Hub_Shop.GetCurtain.Reverse();
        yield return centerObj_TweenScale.Forward();
        Highlight(true);
        yield return Rest;
    }

    private void Highlight(bool isOn) => (centerObj_Sprite.Color, centerObj_Highlight.Object.Active) = (isOn ? highlight_On : highlight_Off, isOn);
}
