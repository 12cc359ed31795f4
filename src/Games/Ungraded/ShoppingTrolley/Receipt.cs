using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

/// <summary>Why an errand went wrong: what is missing from the list, and what was spent of the budget.</summary>
public sealed class Receipt : Behaviour
{
    private static readonly Color Enough = 0x3A3A7C, TooLittle = 0xE8433B;

    public BuyList list;
    public Label budget, spent;
    public SceneObject tick, cross;

    public static Color ColorOf(bool isEnough) => isEnough ? Enough : TooLittle;

    public void Show(ShoppingList errand, IReadOnlyCollection<string> bought, int spending)
    {
        var isEnough = spending <= errand.Budget;
        list.Show(errand);
        list.Count(bought);
        list.CrossMissing();
        (budget.Text, spent.Text, spent.Color) = ($"${errand.Budget}", $"${spending}", ColorOf(isEnough));
        (tick.Active, cross.Active) = (isEnough, !isEnough);
    }
}
