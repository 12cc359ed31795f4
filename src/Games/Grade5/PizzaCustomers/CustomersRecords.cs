using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.PizzaCustomers;

/// <summary>The question as the service sends it: the properties are named like its keys.</summary>
public sealed class ResponseQuestion_P312 : ResponseQuestion
{
    /// <summary>The number of pizzas.</summary>
    public string? question_param_1 { get; set; }

    /// <summary>What each customer gets: "1/5".</summary>
    public string? question_param_2 { get; set; }

    public string? answer_option_3 { get; set; }
}
