using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.IceBlocks;

/// <summary>Asks what the selected operation comes to.</summary>
public sealed class SolutionChoice : Behaviour
{
    public Label sum;
    public P337_SolutionButton[] solutionButtons = [];

    public void Show(P337_EvalResult move, float y)
    {
        sum.ShowSum(IceMoves.Joined([$"{move.LeftValue}", move.Operator, $"{move.RightValue}", "=?"]));
        foreach (var (button, value) in solutionButtons.Zip(IceMoves.Choices(move, GameRandom.Dice)))
            button.SetData($"{value}");
        Object.LocalPosition = new(0, y, 0);
        Object.Show();
        Object.LocalScale = Vector3.Zero;
        Object.SwellTo(Vector3.One);
    }

    public void Hide() => Object.Hide();
}

public sealed class P337_SolutionButton : Behaviour
{
    public Label label;

    [NotCopied] public string character { get; private set; } = "";

    public void SetData(string value)
    {
        character = value;
        label.ShowSum(value);
    }
}
