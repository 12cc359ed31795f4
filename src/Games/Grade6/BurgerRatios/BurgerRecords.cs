using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>An order as the service sends it. The adaptive build begins the ratio with the patty, the older ones with the greens.</summary>
public sealed class ResponseQuestion_Burger : ResponseQuestion
{
    public string? greens { get; set; }
    public string? patty { get; set; }

    /// <summary>"0" in an order of two ingredients.</summary>
    public string? cheese { get; set; }

    /// <summary>What lies on the burger already.</summary>
    public string? preset_greens { get; set; }
    public string? preset_patty { get; set; }
    public string? preset_cheese { get; set; }
}
