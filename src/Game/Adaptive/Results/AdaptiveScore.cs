using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Adaptive;

/// <summary>What each part of an adaptive game was worth.</summary>
public readonly record struct AdaptiveScore(int Life, int Star, int Time, int Accuracy)
{
    public int Total => Life + Star + Time + Accuracy;

    /// <summary>Every second left counts; how many answers were right doesn't.</summary>
    public static AdaptiveScore V1(ResponseAdaptiveLearningScoreWeightage weights, int lives, int stars, float secondsLeft) =>
        new(weights.life * lives, weights.star * stars, Rounded(secondsLeft * weights.time), 0);

    /// <param name="timeLeft">The part of the given time that was left, 0 to 1.</param>
    /// <param name="accuracy">The part of the attempts that were right, 0 to 1.</param>
    public static AdaptiveScore V2(ResponseAdaptiveLearningScoreWeightage weights, int lives, int stars, float timeLeft, float accuracy) =>
        new(weights.life * lives, weights.star * stars, Rounded(timeLeft * weights.time), Rounded(accuracy * weights.accuracy));

    /// <summary>A half goes to the even number.</summary>
    internal static int Rounded(float value) => (int)MathF.Round(value);
}
