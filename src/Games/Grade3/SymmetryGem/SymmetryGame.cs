using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.SymmetryGem;

/// <summary>
/// A gem locks the gate of Symmetria. A line of symmetry splits it and opens the gate; any other breaks it. The line is judged as soon
/// as it is drawn.
/// </summary>
public abstract class SymmetryGame : GemGame<ResponseQuestion_P250>
{
    protected const string TaskText = "Draw a line of symmetry";

    public Gate gate;
    public Label instruction;

    /// <summary>The letters of the drawn line, its start first.</summary>
    protected string userAnswerString => board.Cuts.FirstOrDefault() ?? "";

    public void OnLineDrawn()
    {
        if (board.lines.Lines.Count > 0)
            TrySubmit();
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList =
    [
        .. new[] { "Triangle 1", "Triangle 2", "Square 1", "Square 2", "Rectangle 1" }
            .Select(name => NamedGem.Find(name, 1)!.ToRecord()),
    ];

    protected override bool Judge(ResponseQuestion_P250 question) => NamedGem.IsAccepted(question, userAnswerString);

    protected override void OnAnswerSubmitted() => instruction.Text = "";

    /// <summary>Puts everything back into its place, while the cover hides the stage.</summary>
    protected void ResetObjectsBeforeQuestion(ResponseQuestion_P250 question)
    {
        var level = LevelOf(question);
        var gem = NamedGem.Find(question.question, level) ?? throw new FormatException($"Level {level} has no gem \"{question.question}\"");
        PutBack(gem.Gem, level);
        gate.Shut();
    }

    protected IEnumerator<Wait> RunAnimationOfInitializingQuestion()
    {
        yield return Wait.For(RunComingNear());
        board.OnOffAllPointObjects(true);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P250 question, bool isRight) => isRight ? RunOpening() : RunBreaking();

    protected void SeparateGem()
    {
        board.StartRoutine(board.gem.RunGemSeparateAnimation([userAnswerString]));
        PlaySound("gem");
        gemBrokenParticle.Replay();
    }

    /// <summary>Shows the gem there with the first of the accepted lines.</summary>
    protected void Solve(GemBoard solved, Label words)
    {
        words.ShowTerm("Both halves match");
        solved.Show(board.gem.Gem, board.gem.Tint);
        solved.Draw(GemPoints.Lines.First(line => NamedGem.IsAccepted(Question, line)));
    }

    protected IEnumerator<Wait> RunProof(GemBoard solved)
    {
        PlaySound("gem");
        return solved.gem.RunFold(solved.Cuts.First(), seconds: 2);
    }

    private IEnumerator<Wait> RunOpening()
    {
        SeparateGem();
        yield return 1.5f;
        board.gem.Object.FadeTo(0, 0.5f);
        board.points.FadeTo(0, 0.3f);
        yield return 0.8f;
        board.gem.Object.Hide();
        board.points.Hide();
        Zoom(isNear: false, 0.5f);
        yield return 0.8f;
        PlaySound("symmetry/gate");
        yield return Wait.For(gate.RunOpening(board.gem, userAnswerString));
    }

    /// <summary>Folded along this line, the gem shows that its halves don't match.</summary>
    private IEnumerator<Wait> RunBreaking()
    {
        const float trembling = 1.8f, look = 2;
        board.StartRoutine(board.gem.RunFold(userAnswerString, 2 * trembling));
        yield return Wait.For(RunGemBreaking(trembling));
        this.OneByOne(board.lines.dots, look, dot => dot.Pop());
        yield return look;
    }
}
