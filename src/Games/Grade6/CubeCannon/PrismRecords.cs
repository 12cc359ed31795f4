using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.CubeCannon;

/// <summary>The question as the service sends it: width, length and height with one denominator, as in "1/2,2/2,3/2".</summary>
public sealed class ResponseQuestion_P319 : ResponseQuestion;
