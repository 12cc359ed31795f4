/*
 * Ties the guide's steps to what happens in the cinema. The method tutorial shows the guide only
 * while it isn't complete, and takes one of two ways: LeadToLesson before a movie was watched,
 * LeadBackToHub after. The first hooks handlers onto the guide and the grade panels, so
 * gradePanelGroup must be filled before. The second locks the grades and leads to the hub button,
 * which reports the result before the cinema is left.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Lessons;

// What the child does in the cinema leads the guide from step to step.
public sealed partial class AnimatedLessonMenuManager
{
    private void tutorial()
    {
        if (animatedLessonTutorial is not { } guide)
        {
            GameLog.Error("Animated Lesson Tutorial no found!!");
            return;
        }

        guide.Object.Active = !AnimatedLessonTutorial.IsTutorialComplete;
        if (!guide.Object.Active)
            return;
        guide.Initialize();
        guide.SetOnClickNextStepActive(!AnimatedLessonTutorial.IsMovieWatched);
        if (AnimatedLessonTutorial.IsMovieWatched)
            LeadBackToHub(guide);
        else
            LeadToLesson(guide);
    }

    private void LeadToLesson(AnimatedLessonTutorial guide)
    {
        // One flag for all grades, as the handlers share the variable: the step reached in one
        // grade leaves play enabled in the next.
        var wasArrowPressed = false;
        TakesTaps(closeGradePanelButton, false);
        guide.onGuidedStep_Begin += () =>
        {
            TakesTaps(returnToHubButton, false);
            scrollBarPanel.DisableScroll();
        };
        guide.onGuidedStep_WatchAndLearn += scrollBarPanel.EnableScroll;
        guide.onGuidedStep_TapPlayButtonStartMovie += () => wasArrowPressed = true;
        foreach (var panel in gradePanelGroup)
        {
            // Each panel adds a handler, so this step enables play in all grades at once. Clearing
            // OnPressNext makes the handler added to it below run only once.
            guide.onGuidedStep_TapPlayButtonStartMovie += () =>
            {
                panel.videoSelection.OnPressNext = null;
                panel.PlayButton.EnableButton();
            };
            panel.OnPanelOpen += () =>
            {
                // Play stays enabled once the arrow was pressed, and where there is no arrow to press.
                if (wasArrowPressed || !panel.videoSelection.nextButton.Object.Active)
                    guide.onGuidedStep_TapPlayButtonStartMovie?.Invoke();
                else
                {
                    guide.onGuidedStep_ChooseMovie?.Invoke();
                    panel.PlayButton.DisableButton();
                }
            };
            panel.OnPanelBeginClose += () => guide.onGuidedStep_ChooseGrade?.Invoke();
            panel.videoSelection.OnPressNext += () => guide.onGuidedStep_TapPlayButtonStartMovie?.Invoke();
            // Passes the handlers that the action holds now; those added to the guide later
            // wouldn't be called by play.
            panel.SetPlayButtonOnClick(guide.onGuidedStep_GoToCinema);
        }

        guide.onGuidedStep_Begin?.Invoke();
        GameLog.Debug("RUN TUTORIAL");
    }

    private void LeadBackToHub(AnimatedLessonTutorial guide)
    {
        scrollBarPanel.DisableScroll();
        gradePanelGroup.ForEach(panel => panel.DisableClick());
        // What can't be opened now doesn't look as if it could.
        panelOpenDarkLayerBlocker.Forward();
        guide.onGuidedStep_BackToCinema?.Invoke();
        // The guide's step runs first, then the result is posted. The hub follows whether that
        // succeeded or not.
        returnToHubButton.Clicked.Set(guide.onGuidedStep_BackToHub);
        returnToHubButton.Clicked.Add(() => StartRoutine(runPostTutorialResult(loadingObject, _ => goBackToHub())));
        GameLog.Debug("Finish movie back to cinema");
    }

    private static IEnumerator<Wait> runPostTutorialResult(SceneObject? loading, Action<bool>? onComplete) =>
        AnimatedLessonTutorial.GetAndPostGuidedTutorialResult(loading, status =>
        {
            if (status)
                AnimatedLessonTutorial.SetTutorialStatus(true);
            onComplete?.Invoke(status);
        });
}
