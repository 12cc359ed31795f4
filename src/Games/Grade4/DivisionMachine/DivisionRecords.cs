using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.DivisionMachine;

/// <summary>The whole division in <c>question</c>: "1234/3 = 411 R 1", or "1234/2 = 617" if nothing is left over.</summary>
public sealed class ResponseQuestion_P306 : ResponseQuestion;
