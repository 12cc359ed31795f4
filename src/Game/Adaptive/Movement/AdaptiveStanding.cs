using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Adaptive;

/// <summary>
/// Where a child stands in an adaptive game. An answer leads from one standing to the next: plain numbers, without scene
/// or clock. The formula says how far.
/// </summary>
public readonly record struct AdaptiveStanding
{
    public const int HighestLevel = 5;
    public const int MostStars = 5;

    /// <summary>1 to 5: whose questions are asked.</summary>
    public int Level { get; init; }

    /// <summary>The highest level whose completion was announced, or was reached in an earlier game.</summary>
    public int CompletedLevel { get; init; }

    /// <summary>0 to 5.</summary>
    public int Stars { get; init; }
    public int Lives { get; init; }

    /// <summary>Attempts left at the current question.</summary>
    public int Chances { get; init; }

    /// <summary>The bar; the game is completed at 1.</summary>
    public float Progress { get; init; }

    /// <summary>Right first attempts in a row.</summary>
    public int CorrectInRow { get; init; }

    /// <summary>Failed questions in a row.</summary>
    public int WrongInRow { get; init; }

    /// <summary>A game begins at the level after the stars that the child already has.</summary>
    public static AdaptiveStanding Start(int stars, ResponseAdaptiveLearningFormulaSettings formula) => new AdaptiveStanding
    {
        Level = Math.Min(stars + 1, HighestLevel),
        CompletedLevel = stars,
        Stars = stars,
        Lives = formula.starting_number_of_lives,
    }.NextQuestion(formula);

    public AdaptiveStanding NextQuestion(ResponseAdaptiveLearningFormulaSettings formula) => this with { Chances = At(formula.same_question_chances) };

    public AdaptiveStanding GainLife(int maximum) => Lives < maximum ? this with { Lives = Lives + 1 } : this;

    public AdaptiveStanding LoseLife() => this with { Lives = Math.Max(Lives - 1, 0) };

    public AdaptiveStanding IncreaseProgress(float part)
    {
        var sum = Progress + part;
        // Tenths don't add up exactly, and a full bar must be full.
        return this with { Progress = sum >= 1 - 0.000001f ? 1 : sum };
    }

    public AdaptiveStanding IncreaseNumberOfStars() => this with { Stars = Math.Min(Stars + 1, MostStars) };

    public AdaptiveStanding DecreaseNumberOfStars() => this with { Stars = Math.Max(Stars - 1, 0) };

    public AdaptiveStanding UpgradeDifficultyLevel() => IncreaseNumberOfStars() with { Level = Math.Min(Level + 1, HighestLevel) };

    public AdaptiveStanding DowngradeDifficultyLevel() => DecreaseNumberOfStars() with { Level = Math.Max(Level - 1, 1) };

    /// <summary>
    /// After a right answer. Only first attempts count towards the next level. The lives that a finished level earns are
    /// not added yet: they arrive one by one.
    /// </summary>
    public AdaptiveStep AfterCorrect(ResponseAdaptiveLearningFormulaSettings formula)
    {
        var next = IncreaseProgress(At(formula.progress_increments) * 0.01f) with { WrongInRow = 0 };
        var (finished, lives) = (false, 0);
        if (Chances == At(formula.same_question_chances))
        {
            next = next with { CorrectInRow = CorrectInRow + 1 };
            if (next.CorrectInRow == At(formula.numbers_to_upgrade))
            {
                (finished, lives) = (true, At(formula.upgrade_gained_lives));
                next = next.UpgradeDifficultyLevel() with { CorrectInRow = 0, CompletedLevel = Math.Max(CompletedLevel, Level) };
            }
        }
        return new(this, next, next.Progress < 1 ? AdaptiveNext.NextQuestion : AdaptiveNext.Completed) { FinishesLevel = finished, GainedLives = lives };
    }

    /// <summary>After a wrong answer whose life is already lost.</summary>
    public AdaptiveStep AfterWrong(ResponseAdaptiveLearningFormulaSettings formula)
    {
        var next = this with { CorrectInRow = 0 };
        if (Lives >= 1 && Chances > 1)
            return new(this, next with { Chances = Chances - 1 }, AdaptiveNext.SameQuestion);
        next = next with { WrongInRow = WrongInRow + 1 };
        var fails = next.WrongInRow == At(formula.numbers_to_downgrade);
        if (fails)
            // With the last life gone the stars stay: the result takes them anyway.
            next = (Lives < 1 ? next with { Level = Math.Max(Level - 1, 1) } : next.DowngradeDifficultyLevel()) with { WrongInRow = 0 };
        return new(this, next, Lives < 1 ? AdaptiveNext.GameOver : AdaptiveNext.NextQuestion) { FailsLevel = fails };
    }

    /// <summary>The formula's value for the present level.</summary>
    public int At(int[]? ofLevels) => ofLevels![Level - 1];
}

public enum AdaptiveNext { NextQuestion, SameQuestion, Completed, GameOver }

/// <summary>What one answer changed.</summary>
public readonly record struct AdaptiveStep(AdaptiveStanding From, AdaptiveStanding To, AdaptiveNext Next)
{
    /// <summary>Enough right answers in a row; at the highest level the level stays nevertheless.</summary>
    public bool FinishesLevel { get; init; }

    /// <summary>Enough failed questions in a row; at the lowest level the level stays nevertheless.</summary>
    public bool FailsLevel { get; init; }
    public int GainedLives { get; init; }

    public bool isLevelUpgraded => To.Level > From.Level;
    public bool IsLevelDowngraded => To.Level < From.Level;

    /// <summary>Each level is announced once in a game.</summary>
    public bool AnnouncesLevel => To.CompletedLevel > From.CompletedLevel;
}
