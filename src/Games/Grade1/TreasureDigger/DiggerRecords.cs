using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.TreasureDigger;

/// <summary>The question is a number sentence that begins with its start, such as "2 - 1 = ?"; the answer is its result.</summary>
public sealed class ResponseQuestion_P196 : ResponseQuestion;
