using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.SpaceDoor;

/// <summary>
/// A multiplication with "?" for a factor at the space door (planet 226); a division and its multiplication with a comma
/// between them at the underwater door (planet 223). The answer is the number that "?" stands for.
/// </summary>
public sealed class ResponseQuestion_P226 : ResponseQuestion;
