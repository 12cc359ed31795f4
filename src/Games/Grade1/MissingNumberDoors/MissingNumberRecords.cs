using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>
/// Number sentences with "?" for the missing number: two with a comma between them for the machine (planet 242),
/// one for the monster (planet 245). The answer is the number.
/// </summary>
public sealed class ResponseQuestion_P242 : ResponseQuestion;
