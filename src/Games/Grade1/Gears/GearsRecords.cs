using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>In the flat keys, "NULL" is the third piece of a side that has only one.</summary>
public sealed class ResponseQuestion_P7_New : TwoSidesQuestion;
