using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.RocketLaunch;

/// <summary>The question is a sentence without spaces, such as "11-2=?".</summary>
public sealed class ResponseQuestion_P200 : ResponseQuestion;
