using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>Its question is the number of stars. The plain build lays them out by its difficulty.</summary>
public sealed class ResponseQuestion_P275 : ResponseQuestion;
