using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary><c>question</c> holds both sides, as in "3(n+4) = 3n+12"; <c>answer</c> is "TRUE" where they are equal.</summary>
public sealed class ResponseQuestion_P327 : ResponseQuestion;
