using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

// The story before the first flight.
public sealed partial class SystemMenuV4
{
    private const float SkipSpeed = 8;

    public float floatIntroCutsceneDuration = 30;

    /// <summary>White, over everything; it fades when the story is over.</summary>
    public AlphaTween objectIntroScreenCoverFadeFromWhite;
    public SceneObject buttonSkipCutscene;

    [NotCopied] public SceneObject? objectPanelIntroCutscene;
    [NotCopied] public bool skipCutscene;

    public void SkipCutscene()
    {
        if (!skipCutscene)
        {
            Track("IntroCutsceneSkipped", category: TrackTolvEvent.Category.INTRO);
            PlaySound(clipButtonAdvance);
        }
        skipCutscene = true;
    }

    private IEnumerator<Wait> RunIntro()
    {
        Track("IntroCutscenePlayed");
        var story = Templates.Make<IntroStory>(IntroStory.Template, uiRootReference)!;
        objectPanelIntroCutscene = story.Object;
        buttonSkipCutscene.Show();
        foreach (var (who, gender) in new[] { ("male only", Gender.Male), ("female only", Gender.Female) })
            foreach (var thing in Finder.AllNamed(who, hiddenToo: true))
                thing.Active = Data.playerGender == (int)gender;
        yield return Wait.Frame;
        yield return WhileCovered;
        story.animator.Play(IntroStory.State, 0);
        skipCutscene = false;
        for (var time = 0f; time < floatIntroCutsceneDuration; time += GameClock.FrameTime * story.animator.Speed)
        {
            if (Keys.Pressed(Key.Escape) || Keys.Pressed(Key.Space))
                SkipCutscene();
            if (skipCutscene)
                story.SpeedUp(SkipSpeed);
            yield return Wait.Frame;
        }
        buttonSkipCutscene.Hide();
        objectPanelIntroCutscene.Destroy();
        objectPanelIntroCutscene = null;
        objectIntroScreenCoverFadeFromWhite.Object.Show();
        objectIntroScreenCoverFadeFromWhite.Restart();
        if (totalGamesPassed < 1)
            untouched = Patience;
        Data.seenIntro = true;
        GameSystemDataManagement.Save();
        GivePlayerControl();
    }
}
