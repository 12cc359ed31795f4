using Tolvik.Engine;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

// How the actions of the hub take part in the tutorial. Outside a tutorial visit these let them through.
public sealed partial class Hub_GuidedTutorial
{
    /// <summary>This is a tutorial visit, and it has come to this step.</summary>
    public static bool IsAt(int step) => isGuidedTutorial && currStep == step;

    /// <summary>For an action that belongs to one step: false in a tutorial visit at any other.</summary>
    public static bool Allows(int step) => !isGuidedTutorial || currStep == step;

    /// <summary>
    /// In a tutorial visit: goes on in the text. The lock is free before and after. It runs in the caller's routine, so that
    /// no tap gets in before the caller takes the lock.
    /// </summary>
    public static IEnumerator<Wait> AdvanceText()
    {
        if (isGuidedTutorial && TryLock())
            yield return Wait.For(_this!.GoOn());
    }

    /// <summary>Ends an action that holds the lock: with the present step in a tutorial visit, else by releasing it.</summary>
    public static void ShowStepOrUnlock()
    {
        if (isGuidedTutorial)
            _this!.StartRoutine(StartTutorial_IEnum());
        else
            isAnimating = false;
    }

    /// <summary>Takes the free lock for an action. A tutorial visit first comes to this step and goes on in its text.</summary>
    public static IEnumerator<Wait> BeginAction(int step)
    {
        if (isGuidedTutorial)
        {
            currStep = step;
            yield return Wait.For(AdvanceText());
        }

        isAnimating = true;
    }

    /// <summary><see cref="ShowStepOrUnlock"/> for an action that leads to this step.</summary>
    public static void EndAction(int step)
    {
        if (isGuidedTutorial)
            currStep = step;
        ShowStepOrUnlock();
    }
}
