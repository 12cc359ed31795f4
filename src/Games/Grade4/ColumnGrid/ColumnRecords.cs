using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>Its question is a grid: see <see cref="ColumnSum.Read"/>.</summary>
public sealed class ResponseQuestion_P193 : ResponseQuestion;
