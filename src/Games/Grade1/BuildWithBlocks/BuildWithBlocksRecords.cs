using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>The question lists as many solids as its level, for example "Cone, Cube, Cuboid".</summary>
public sealed class ResponseQuestion_P315 : ResponseQuestion;
