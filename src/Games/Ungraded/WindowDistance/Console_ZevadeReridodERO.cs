using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>Asks for a distance, and slides in when the child is to set it.</summary>
public sealed class Console_ZevadeReridodERO : Behaviour
{
    private const float SlideTime = 0.3f, Below = -720;

    public Label questionLabel;
    public Stepper stepper;

    public void ResetConsole(string question)
    {
        (questionLabel.Text, stepper.Value) = (question, 0);
        Object.MoveTo(0, Below, 0);
    }

    public Tween ShowConsole() => Object.MoveTo(0, 0, SlideTime, Ease.Out);

    public Tween HideConsole() => Object.MoveTo(0, Below, SlideTime, Ease.In);
}
