using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.GemOrder;

/// <summary>Its question is four whole numbers in a row: "7,8,9,10".</summary>
public sealed class ResponseQuestion_P343 : ResponseQuestion;
