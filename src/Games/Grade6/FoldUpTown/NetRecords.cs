using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>
/// The question as the service sends it: a net for each building, as in "Cube0,Spire3". The solid says which building it is, the
/// number how its right net is cut.
/// </summary>
public sealed class ResponseQuestion_P318 : ResponseQuestion;
