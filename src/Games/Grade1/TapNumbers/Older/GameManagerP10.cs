using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>The first build: a story, then five questions against the time bonus.</summary>
public sealed class GameManagerP10 : CellGame
{
    public string storyTutorialText = "Collect correct amount of cells!";
    public StoryCardManager story;
    public Picture?[] storyCardSpriteArray = [];

    /// <summary>Nobody counts on while the clock stands.</summary>
    public SceneObject pauseCover;

    private bool hasPlayedTutorial;

    public GameManagerP10() => (timeBeforeScore, timeAfterScore, timeBeforeResult) = (1, 0, 0);

    protected override ResponseQuestion_P10_New? TutorialQuestion => Records[0];

    protected override bool TimeBonusRuns => timeBonus > 0 && currentGameStatus != GameStatus.GAME_ENDED;

    protected override bool ScorePulsesAlways => true;

    protected override void Update() => pauseCover.Active = GameClock.Scale == 0;

    /// <summary>The tutorial uses up the first question; the game then begins with the second.</summary>
    protected override ResponseQuestion_P10_New GetCurrentQuestion()
    {
        hasPlayedTutorial |= IsTutorial;
        return hasPlayedTutorial && !IsTutorial ? Records[(currentQuestionIndex + 1) % Records.Count] : base.GetCurrentQuestion();
    }

    protected override IEnumerator<Wait> TellStory()
    {
        if (CellStories.Of(planetID) is not var (place, lines))
            yield break;
        story.SetStoryCardVariables(CurrentLevel, planetID, storyCardSpriteArray, lines, storyTutorialText, 1,
            $"Tap {place} Story", $"Play Now - Tap {place}");
        yield return Wait.While(() => story.storyPanel.Active);
    }
}

/// <summary>Its bench. Where hundreds are unbreakable they are marked anew whenever cells are put in: all but the last.</summary>
public sealed class MarkingBench : CellBench
{
    protected override float ResetDelay => 0.5f;

    protected override bool ChartWaitsForRefill => true;

    protected override void SpawnUnits(IEnumerable<CellType> kinds)
    {
        base.SpawnUnits(kinds);
        if (!hasUnbreakableHundredCells)
            return;
        var hundreds = tank.Cells.Where(cell => cell.cellType.Worth() == 100).ToArray();
        foreach (var cell in hundreds)
            cell.Become(cell == hundreds[^1] ? CellType.Hundred : CellType.Hundred_Unbreakable);
    }
}
