using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>Its question is one of a <see cref="Measure"/>'s two texts; its answer names a side, "0" or "1".</summary>
public sealed class ResponseQuestion_HighFive : ResponseQuestion;
