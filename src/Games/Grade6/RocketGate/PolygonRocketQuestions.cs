using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.RocketGate;

[QuestionsFor(HangarScene.Planet, "Rocket Gate", "Polygons on the plane", Emblem = "rocket")]
public sealed class PolygonRocketQuestions : PolygonQuestions;
