using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.HexagonEquations;

[Planet("119", GameBuild.Adaptive, typeof(P08_GameManager_119_AL))]
[Planet("119", GameBuild.Plain, typeof(P08_GameManager_119))]
[Planet("119", GameBuild.First, typeof(P08_ScriptManager), ForMenu = true)]
[Planet("119", GameBuild.First, typeof(P999_ScriptManager), "P119_First_999")]
[Planet("109", GameBuild.Adaptive, typeof(P08_GameManager_119_AL))]
[Planet("109", GameBuild.Plain, typeof(P08_GameManager_119))]
[Planet("109", GameBuild.First, typeof(P08_ScriptManager))]
[Planet("172", GameBuild.Adaptive, typeof(P08_GameManager_119_AL))]
[Planet("172", GameBuild.Plain, typeof(P08_GameManager_119))]
[Planet("172", GameBuild.First, typeof(P08_Hexagon2GameScript))]
[Planet("241", GameBuild.Adaptive, typeof(P08_GameManager_119_AL))]
[Planet("241", GameBuild.Plain, typeof(P08_GameManager_119))]
[Planet("241", GameBuild.First, typeof(P08_Hexagon2GameScript))]
[Planet("133", GameBuild.Adaptive, typeof(P08_GameManager_133_AL))]
[Planet("133", GameBuild.Plain, typeof(P08_GameManager_133))]
[Planet("133", GameBuild.First, typeof(P08_RirozeDora_GameScript))]
[Planet("191", GameBuild.Adaptive, typeof(P08_GameManager_133_AL))]
[Planet("191", GameBuild.Plain, typeof(P08_GameManager_133))]
[Planet("191", GameBuild.First, typeof(P08_RirozeDora_GameScript))]
sealed class HexagonScene : HexagonStage<HexagonGame>;
