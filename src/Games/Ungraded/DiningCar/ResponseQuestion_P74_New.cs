using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Ungraded.DiningCar;

/// <summary>As the service sends it: <c>question</c> is the portion, "3/4", and <c>answer</c> one guest's share, "1/4".</summary>
public sealed class ResponseQuestion_P74_New : ResponseQuestion
{
    /// <summary>How many guests share the portion.</summary>
    public string? questionparameter { get; set; }
}
