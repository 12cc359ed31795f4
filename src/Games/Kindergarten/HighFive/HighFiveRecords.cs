using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>Its question is one of a <see cref="Measure"/>'s two texts; its answer is "0" for the first character, "1" for the second.</summary>
public sealed class ResponseQuestion_HighFive : ResponseQuestion;
