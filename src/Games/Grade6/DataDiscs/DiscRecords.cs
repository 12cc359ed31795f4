using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.DataDiscs;

/// <summary>
/// <c>question</c> is the rule, such as "y=x+5" or "y=12/x", and <c>answer</c> the x values that the table shows, as in "[3,8,5,2]".
/// Empty leaves them to the game.
/// </summary>
public sealed class ResponseQuestion_P328 : ResponseQuestion;
