using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SignalSearch;

/// <summary>An inequality, the line on which its boundary is sought, and the arrow that turns the ray round.</summary>
public sealed class P331_NumberScroller : GameControl
{
    public Label questionLabel;
    public Button arrowToggler;
    public BoundaryLine line;

    /// <summary>On the button. It points as the ray does.</summary>
    public SceneObject arrow;

    [NotCopied] public bool isToggledGreater { get; private set; }

    /// <summary>The child has moved the line or turned the arrow.</summary>
    [NotCopied] public bool WasSet { get; private set; }

    public string getAnswer => Given.Answer;

    private Inequality Given => new("", isToggledGreater, line.Value);

    public void SetData(Inequality question)
    {
        questionLabel.ShowSum(question.Text);
        line.Value = 0;
        foreach (var number in line.numbers)
            number.Color = Letters.Heading.Color;
        isToggledGreater = GameRandom.Dice.Next(2) == 0;
        Point(atOnce: true);
        WasSet = false;
    }

    /// <summary>Shows a step of the solution in place of the inequality.</summary>
    public void ShowStep(string step)
    {
        questionLabel.ShowSum(step);
        questionLabel.Object.Pop();
    }

    /// <summary>Those that the ray takes in though x can't be them, or leaves out though it can, turn red.</summary>
    public IReadOnlyList<Label> MarkMistakes(Inequality asked)
    {
        Label[] mistaken = [.. line.Numbers(x => Given.Holds(x) != asked.Holds(x))];
        foreach (var number in mistaken)
            number.Color = Tint.Red.Lower;
        return mistaken;
    }

    public void OnClickArrowToggler()
    {
        if (!Listens || Pointer.TapsAgain())
            return;
        isToggledGreater = !isToggledGreater;
        Point();
        Set();
    }

    protected override void OnLockSet() => (line.IsLocked, arrowToggler.Enabled) = (IsLocked, !IsLocked);

    protected override void OnCreated() => line.Changed.Add(Set);

    private void Point(bool atOnce = false)
    {
        line.Point(isToggledGreater, atOnce);
        arrow.ScaleTo(new Vector3(isToggledGreater ? 1 : -1, 1, 1), atOnce ? 0 : BoundaryLine.TurnTime, Ease.InOut);
    }

    private void Set()
    {
        WasSet = true;
        Changed.Call();
    }
}
