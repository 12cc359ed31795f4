/*
 * Leads a newcomer through the cinema step by step, with the robot's words, his look and a
 * pointing hand. Initialize hooks the private step methods to the public onGuidedStep actions, and
 * whoever invokes an action runs its step. Within this class only the taps from the greeting to
 * the choice of a grade do so. The last viewer is held in a static field, apart from any one
 * instance, while completion goes through AnimatedLessonGuidedStep.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Lessons;

/// <summary>The robot who shows a newcomer the cinema. The menu says when each step is due.</summary>
public sealed partial class AnimatedLessonTutorial : Behaviour
{
    private const float HandDelay = 0.5f;

    private static readonly Shared<string?> Viewer = new(() => null);

    public Action? onGuidedStep_Begin, onGuidedStep_WatchAndLearn, onGuidedStep_ChooseGrade, onGuidedStep_ChooseMovie;
    public Action? onGuidedStep_TapPlayButtonStartMovie, onGuidedStep_GoToCinema, onGuidedStep_BackToCinema, onGuidedStep_BackToHub;
    public string robotHappyState = "NPC Guide - Happy", robotExcitedState = "NPC Guide - Excited";
    public SceneObject handAnimator, textBox;
    public Animator robotAnimator;
    public Label guidedLabel;
    public EventTrigger onClickNextStep;
    public Narrator narrator;

    /// <summary>The arrow that says a tap anywhere goes on.</summary>
    public SceneObject goOn;

    private Routine? pointing;

    /// <summary>The child who plays now was the last to watch one. Forgotten when the program ends: the guide then begins anew.</summary>
    public static bool IsMovieWatched => Viewer.Value == UserProfileManager.GetCurrentLoggedInGameCode();

    public static bool IsTutorialComplete => AnimatedLessonGuidedStep.GetProgress().isCompleted;

    public static void SetTutorialStatus(bool completed) => AnimatedLessonGuidedStep.SetProgress(new(completed));

    /// <summary>
    /// Call it once, before the first action is invoked: until then no step is hooked up, and a
    /// second call would make every step run twice.
    /// </summary>
    public void Initialize()
    {
        onGuidedStep_Begin += stepBegin;
        onGuidedStep_WatchAndLearn += stepWatchAndLearn;
        onGuidedStep_ChooseGrade += stepChooseGrade;
        onGuidedStep_ChooseMovie += stepChooseMovie;
        onGuidedStep_TapPlayButtonStartMovie += stepTapPlayButtonStartMovie;
        onGuidedStep_GoToCinema += stepGoToCinema;
        onGuidedStep_BackToCinema += stepBackToCinema;
        onGuidedStep_BackToHub += stepBackToHub;
        handAnimator.Hide();
    }

    public void SetOnClickNextStepActive(bool enable) => onClickNextStep.Object.Active = goOn.Active = enable;

    /// <summary>The first tap anywhere.</summary>
    public void GoOnFromGreeting() => onGuidedStep_WatchAndLearn?.Invoke();

    private void stepBegin()
    {
        GameLog.Debug("Tutorial_BEGIN");
        Say("There you are! I've been waiting to show this to you!");
    }

    private void stepWatchAndLearn()
    {
        GameLog.Debug("Tutorial_1");
        Say("This is a place where you can watch movies and learn math!");
        onClickNextStep.Clicked.Set(() => onGuidedStep_ChooseGrade?.Invoke());
    }

    private void stepChooseGrade()
    {
        GameLog.Debug("Tutorial_2");
        // From here the child must choose a grade, so a tap elsewhere has to stop leading on;
        // otherwise it would run this step again.
        onClickNextStep.Clicked.Clear();
        SetOnClickNextStepActive(false);
        Say("Tap to choose a grade.");
        PointAt(0, 100);
    }

    private void stepChooseMovie()
    {
        GameLog.Debug("Tutorial_3");
        Say("Tap the arrow to choose a movie.");
        robotAnimator.Play(robotHappyState);
        handAnimator.Hide();
        // Must come after Say, which stops the routine held in pointing and would end this one at
        // once. The hand, hidden above, comes back at the arrow half a second later.
        pointing = StartRoutine(RunPointingAtArrow());
    }

    private IEnumerator<Wait> RunPointingAtArrow()
    {
        yield return HandDelay;
        PointAt(400, -350);
    }

    private void stepTapPlayButtonStartMovie()
    {
        GameLog.Debug("Tutorial_4");
        Say("Tap on the play button to start the movie.");
        robotAnimator.Play(robotExcitedState);
        PointAt(30, -750);
    }

    private void stepGoToCinema()
    {
        GameLog.Debug("Tutorial_Cinema");
        handAnimator.Hide();
        Viewer.Value = UserProfileManager.GetCurrentLoggedInGameCode();
        // Progress is written back as it was read, so this step does not complete the tutorial;
        // stepBackToHub does.
        AnimatedLessonGuidedStep.SetProgress(AnimatedLessonGuidedStep.GetProgress());
    }

    private void stepBackToCinema()
    {
        Say("That was great! Let's go back to exploring!");
        (textBox.LocalPosition, guidedLabel.Object.LocalPosition) = (new(0, -100, 0), new(0, 150, 0));
        textBox.LocalScale = guidedLabel.Object.LocalScale = Vector3.One;
        PointAt(-370, 820);
    }

    private static void stepBackToHub() => SetTutorialStatus(true);

    /// <summary>
    /// Also stops a hand that still waits to appear, so that one due from the step before cannot
    /// point at the wrong place under the new words.
    /// </summary>
    private void Say(string text)
    {
        StopRoutine(pointing);
        guidedLabel.ShowTerm(text);
        narrator.Say(text);
    }

    private void PointAt(float x, float y) => (handAnimator.LocalPosition, handAnimator.Active) = (new(x, y, 0), true);
}
