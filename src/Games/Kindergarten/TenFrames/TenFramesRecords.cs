using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>Its question is the number to show, in digits or as a word such as "Fourteen". Its answer isn't read.</summary>
public sealed class ResponseQuestion_P280 : ResponseQuestion;
