using static Tolvik.Game.Adaptive.AdaptiveLearningManager;

namespace Tolvik.Screens.Tests.Edition;

static class Played
{
    /// <summary>What is kept of a game that took 75 seconds.</summary>
    public static AdaptiveLearningResult Game(string planet, int stars, int score = 1000, bool isPassed = true) => new(
        planet, "Adding", skillPercentage: 0.6f, minimumStarsToPass: 2, stars, isPassed, totalTime: 75, [new(0, 1, 0), new(0.5f, 2, 30), new(1, 2, 45)],
        score / 4, score / 4, score / 4, score / 4, score, stars);
}
