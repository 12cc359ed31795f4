using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.IceBlocks;

/// <summary><c>question</c> is an expression with a blank between its symbols, such as "3 + 4 x 2 - 1".</summary>
public sealed class ResponseQuestion_P337 : ResponseQuestion;
