using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>Its question is the number that is shown, its answer the sign that follows it: "&gt;", "&lt;" or "=".</summary>
public sealed class ResponseQuestion_P279 : ResponseQuestion;
