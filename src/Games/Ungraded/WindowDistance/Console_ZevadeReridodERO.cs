using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>Asks for a distance, and slides in when the child is to set it.</summary>
public sealed class Console_ZevadeReridodERO : Behaviour
{
    private const float SlideTime = 0.3f, Below = -720, Above = 260;

    public Label questionLabel;
    public Stepper stepper;

    /// <summary>A beam that slides in from above, so that the building doesn't reach behind the bar.</summary>
    public SceneObject lintel;

    public void ResetConsole(string question)
    {
        (questionLabel.Text, stepper.Value) = (question, 0);
        Slide(isIn: false, 0, Ease.In);
    }

    public Tween ShowConsole() => Slide(isIn: true, SlideTime, Ease.Out);

    public Tween HideConsole() => Slide(isIn: false, SlideTime, Ease.In);

    private Tween Slide(bool isIn, float seconds, Func<float, float> ease)
    {
        lintel.MoveTo(0, isIn ? 0 : Above, seconds, ease);
        return Object.MoveTo(0, isIn ? 0 : Below, seconds, ease);
    }
}
