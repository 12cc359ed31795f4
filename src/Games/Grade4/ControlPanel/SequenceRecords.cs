using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.ControlPanel;

/// <summary>All terms of a sequence in <c>question</c>, with commas between them: "2,4,6,8,10".</summary>
public sealed class ResponseQuestion_P268 : ResponseQuestion;
