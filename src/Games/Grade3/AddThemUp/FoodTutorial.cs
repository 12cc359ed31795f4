using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.AddThemUp;

/// <summary>Shows one answer from beginning to end. It takes none itself, and can be skipped at any time.</summary>
public sealed class FoodTutorial : Behaviour
{
    public const string Rest = "Rest", Blink = "Blink";

    private const string Calculate = "Calculate the\ncorrect number of foods", TapCustomer = "Tap the correct customer";

    public Label tutorialLabelObject;
    public Animator[] foods = [];
    public SceneObject tutorialFingerObject;

    /// <summary>With the right number.</summary>
    public Sprite tutorialAnswerNumberPadObject;
    public Narrator narrator;

    private Routine? speech;

    /// <summary>For the button that skips it.</summary>
    public void Skip()
    {
        narrator.Hush(speech);
        Object.Hide();
    }

    public IEnumerator<Wait> ShowUntilOver()
    {
        Object.Show();
        var steps = StartRoutine(RunSteps());
        yield return Wait.While(() => Object.Active && steps.Running);
        steps.Stop();
        Object.Hide();
    }

    private IEnumerator<Wait> RunSteps()
    {
        const float seen = 2, pointing = 1, pointed = 1.5f;
        Tell(Calculate);
        foreach (var food in foods)
            food.Play(Blink);
        yield return seen;
        foreach (var food in foods)
            food.Play(Rest);
        var pad = tutorialAnswerNumberPadObject.Object.LocalPosition;
        tutorialFingerObject.MoveTo(pad.X, pad.Y, pointing);
        yield return pointed;
        Tell(TapCustomer);
        tutorialAnswerNumberPadObject.Color = 0xFFB8B8C8;
        yield return seen;
    }

    private void Tell(string line)
    {
        tutorialLabelObject.ShowTerm(line);
        speech = narrator.Say(line);
    }
}
