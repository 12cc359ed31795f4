using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>It hangs from above, swallows a card, and writes down what its boxes make: 3 × 4 = 12.</summary>
public sealed class CloningMachine : Behaviour
{
    /// <summary>Heights, from where its parent stands.</summary>
    public const float InPlace = 1000, Parked = 1900;

    private const string Rest = "Rest", Work = "Work";
    private const float Travel = 0.5f, Unfolding = 0.3f, Folded = 0.5f;

    public Animator body;
    public SnapSlot slot;
    public P120_QuestionSet boxes;
    public SceneObject indicatorArrow;

    /// <summary>Parts of the display: boxes and number, and the product.</summary>
    public SceneObject[] machineStep = [];
    public Label numberCounter, numberAnswer, displayAnswer;

    /// <summary>In the professor's notebook: "4 + 4 + 4 = 12".</summary>
    public Label notes;

    public static void Animate(Animator body) => body
        .State(Rest)
        .State(Work, clip => clip
            .Turn((0, 0), (0.08f, 1.2f), (0.2f, -1.2f), (0.32f, 1.2f), (0.44f, -1.2f), (0.56f, 0.8f), (0.65f, 0))
            .Offset((0, 0, 0), (0.15f, 0, 8), (0.3f, 0, -6), (0.45f, 0, 8), (0.65f, 0, 0))).Then(Rest);

    public Tween ComeDown() => Object.MoveTo(0, InPlace, Travel, Ease.Out);

    public void Leave()
    {
        boxes.Hide();
        Object.MoveTo(0, Parked, Travel, Ease.In);
    }

    /// <summary>The card goes up behind the hopper.</summary>
    public void Swallow(SnapPiece card)
    {
        const float up = 260, seconds = 0.5f, size = 0.5f;
        card.Object.MoveTo(0, up, seconds, Ease.In);
        card.Object.ScaleTo(size, seconds, Ease.In);
    }

    /// <param name="onBox">Hears of each box whose flies are added.</param>
    public IEnumerator<Wait> RunCounting(int count, int number, Action<int> onBox)
    {
        const float working = 0.75f, numberComes = 1, counted = 0.5f, productComes = 1.5f;
        body.Play(Work, 0);
        Feel.Hear("machine-hum");
        yield return working;
        (numberCounter.Text, numberAnswer.Text, displayAnswer.Text) = ("0", $"{number}", $"{count * number}");
        Unfold(0);
        yield return numberComes;
        boxes.StartRoutine(boxes.TurnOnHighLight());
        for (var box = 1; box <= count; box++)
        {
            Feel.Hear("count");
            numberCounter.Text = $"{box}";
            numberCounter.Object.Pop();
            notes.ShowSum(string.Join('+', Enumerable.Repeat(number, box)));
            yield return counted;
        }
        yield return counted;
        Unfold(1);
        Feel.Hear("slide");
        this.OneByOne(Enumerable.Range(1, count), productComes, box =>
        {
            boxes.boxes[box - 1].Number.Object.Pop();
            onBox(box - 1);
            if (box == count)
                WriteSum(count, number);
        });
        yield return productComes;
    }

    /// <summary>What it should have made.</summary>
    public void Solve(int count, int number)
    {
        (numberAnswer.Text, displayAnswer.Text) = ($"{number}", $"{count * number}");
        boxes.Write($"{number}");
        WriteSum(count, number);
    }

    /// <summary>What was unfolded last goes first.</summary>
    public IEnumerator<Wait> RunFoldingUp()
    {
        notes.Text = "";
        foreach (var step in machineStep.Reverse())
        {
            Feel.Hear("lever");
            step.ScaleTo(0, Unfolding);
            yield return Folded;
        }
    }

    private void WriteSum(int count, int number) =>
        notes.ShowSum($"{string.Join('+', Enumerable.Repeat(number, count))}={count * number}");

    private void Unfold(int step) => machineStep[step].ScaleTo(1, Unfolding, Ease.BackOut);
}
