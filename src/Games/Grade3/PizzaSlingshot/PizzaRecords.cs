using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.PizzaSlingshot;

/// <summary>The denominator of all fractions is <c>question</c>: 2, 3, 4, 6 or 8.</summary>
public sealed class ResponseQuestion_P263 : ResponseQuestion
{
    /// <summary>The numerators. The level tells which topping each is for: see <see cref="PizzaOrder.ToppingsAt"/>.</summary>
    [Numbered(3, "answer_option_#")] public string?[] answer_options { get; set; } = [];
}
