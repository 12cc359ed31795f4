using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>TRUE and FALSE: they slide in with a statement, and show afterwards which of them was right.</summary>
public sealed class AnswerButtons : Behaviour
{
    public const float ShownY = -785, HiddenY = -1200, SlideTime = 0.25f;
    public const string Still = "Still", Calling = "Calling";

    public Button button_True, button_False;

    /// <summary>TRUE's first.</summary>
    public Sprite[] marks = [];

    /// <inheritdoc cref="marks"/>
    public SceneObject[] stamps = [];

    public SceneObject[] Both => [button_True.Object, button_False.Object];

    public SceneObject For(bool isTrue) => Both[isTrue ? 0 : 1];

    public Tween Slide(bool isIn) => Object.MoveTo(0, isIn ? ShownY : HiddenY, SlideTime, isIn ? Ease.BackOut : Ease.In);

    public void Call(bool on)
    {
        foreach (var button in Both)
            button.Get<Animator>().Play(on ? Calling : Still);
    }

    /// <summary>The marks tell the right answer, whichever button was pressed.</summary>
    public void Mark(string? answer)
    {
        foreach (var (index, mark) in marks.Index())
        {
            mark.Picture = index == 0 == (answer == Verdict.True) ? Look.Right(mark.Width) : Look.Wrong(mark.Width);
            mark.Object.Show();
        }
        stamps[answer == Verdict.True ? 0 : 1].Show();
    }

    public void HideMarks()
    {
        foreach (var shown in marks.Select(mark => mark.Object).Concat(stamps))
            shown.Hide();
    }
}
