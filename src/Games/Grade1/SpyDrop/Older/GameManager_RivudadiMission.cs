using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>The first-generation build: a story comes first, a time bonus runs down, and its tutorial takes only the right length.</summary>
public sealed class GameManager_RivudadiMission : SpyDropGame
{
    public const string stringStoryText = "Agent, you are required to somehow obtain the bad guys’ plan for world domination";

    public StoryCardManager story;

    public GameManager_RivudadiMission() => (timeBonus, feedbackTime, tutorialFeedbackTime) = (180, 1.4f, 1.4f);

    /// <summary>The tutorial takes no length before the drop was measured.</summary>
    public override bool HasAnswer => base.HasAnswer && (HasMeasured || !IsTutorial);

    protected override int Level => CurrentLevel;

    protected override float Entrance => 0;

    protected override float Clearance => 0;

    protected override void GenerateDummyQuestions() =>
        dummyQuestionList = [.. Enumerable.Range(0, totalQuestions)
            .Select(id => Record(id, new(SpyDropRules.Prompt, GameRandom.Range(3, 11))))];

    protected override IEnumerator<Wait> TellStory()
    {
        story.SetStoryCardVariables(1, planetID, [SpyDropArt.Mission, SpyDropArt.HowToMeasure], [stringStoryText],
            SpyDropRules.HowToPlay, 1, "Game Story", "Play Now - Game");
        yield return Wait.While(() => story.storyPanel.Active);
    }

    protected override void Update()
    {
        tappedSubmit |= Installation.IsDevelopment && Keys.Pressed(Key.Space);
        base.Update();
    }

    /// <summary>A tap during a drag waits for its end. In the tutorial it makes no sound, and leads on with the right length only.</summary>
    protected override void OnSubmitTapped()
    {
        if (draggingCase)
            return;
        if (!IsTutorial)
        {
            base.OnSubmitTapped();
            return;
        }
        tappedSubmit = false;
        if (Judge(Question))
            TrySubmit();
        else
            tutorialSteps!.ShowRetryStep();
    }
}
