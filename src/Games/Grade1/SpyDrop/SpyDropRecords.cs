using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>The answer is the rope length in case lengths, 1 to 10.</summary>
public sealed class ResponseQuestion_P215 : ResponseQuestion;
