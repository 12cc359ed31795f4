using Tolvik.Engine;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>TRUE and FALSE: they slide in with a statement, and show afterwards which of them was right.</summary>
public sealed class AnswerButtons : Behaviour
{
    public const float ShownY = -785, HiddenY = -1200, SlideTime = 0.25f;
    public const string Still = "Still", Calling = "Calling";

    public Button button_True, button_False;

    /// <summary>TRUE's first.</summary>
    public Sprite[] marks = [];

    /// <summary>A card with the right button and the statement, where the game has one. It stays until the next statement comes.</summary>
    public SceneObject? stamp;

    /// <summary>On the stamp. TRUE's first.</summary>
    public SceneObject[] stampKeys = [];
    public Label? statement;

    public SceneObject[] Both => [button_True.Object, button_False.Object];

    public SceneObject For(bool isTrue) => Both[isTrue ? 0 : 1];

    public Tween Slide(bool isIn) => Object.MoveTo(0, isIn ? ShownY : HiddenY, SlideTime, isIn ? Ease.BackOut : Ease.In);

    public void Call(bool on)
    {
        foreach (var button in Both)
            button.Get<Animator>().Play(on ? Calling : Still);
    }

    /// <summary>A tick at the right button, and nothing at the other one.</summary>
    public void Tick(string? answer) => marks[answer == Verdict.True ? 0 : 1].Object.Show();

    /// <summary>Both marks tell the right answer, whichever button was pressed, and the stamp repeats it with the statement.</summary>
    public void Mark(string? answer, string told)
    {
        statement!.Text = told;
        foreach (var (index, mark) in marks.Index())
        {
            mark.Picture = index == 0 == (answer == Verdict.True) ? Look.Right(mark.Width) : Look.Wrong(mark.Width);
            mark.Object.Show();
        }
        foreach (var (index, key) in stampKeys.Index())
            key.Active = index == 0 == (answer == Verdict.True);
        stamp!.Show();
    }

    public void HideMarks()
    {
        foreach (var mark in marks)
            mark.Object.Hide();
    }
}
