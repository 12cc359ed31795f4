using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

/// <summary>One errand. A line that isn't used has no name, and 0 as its number.</summary>
public sealed class ResponseQuestionP124 : ResponseQuestion
{
    [Numbered(4, "essential_item_#", "item_number_#")] public string?[] items_and_numbers { get; set; } = [];
    public string? budget { get; set; }
}

/// <summary>One price list holds for a whole game.</summary>
public sealed record ResponsePriceListP124(string item_name, int item_price);

/// <summary>What stands under "questions" in place of a list.</summary>
public sealed record ResponseQuestionsP124(List<ResponseQuestionP124>? question, List<ResponsePriceListP124>? price_list);
