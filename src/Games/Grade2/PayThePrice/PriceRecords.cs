using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>Its question is the price, "$23.37". "1" offers coins or bills, "0" doesn't.</summary>
public sealed class ResponseQuestion_P125 : ResponseQuestion
{
    public string? option_coin { get; set; }
    public string? option_bill { get; set; }
}
