using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>Its question is the wanted shape: "C", "R", "S" or "T". The game deals the gifts itself.</summary>
public sealed class ResponseQuestion_P194 : ResponseQuestion;
