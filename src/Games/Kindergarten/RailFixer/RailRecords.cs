using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.RailFixer;

/// <summary>Its question is the total and the pairs that make it: "6,2+4,3+3,1+5".</summary>
public sealed class ResponseQuestion_P285 : ResponseQuestion;
