using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.PizzaSlicer;

/// <summary>The question as the service sends it: "3/4" is three pizzas for four guests.</summary>
public sealed class ResponseQuestion_P310 : ResponseQuestion;
