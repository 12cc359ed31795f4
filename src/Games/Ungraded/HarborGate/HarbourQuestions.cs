using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.HarborGate;

[QuestionsFor(HarbourScene.Planet, "Harbour Gate", "Polygons on the plane", Emblem = "ship")]
public sealed class HarbourQuestions : PolygonQuestions;
