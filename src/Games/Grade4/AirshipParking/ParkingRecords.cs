using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>Its question is an equation: see <see cref="Equation.Read"/>.</summary>
public sealed class ResponseQuestion_P195 : ResponseQuestion;
