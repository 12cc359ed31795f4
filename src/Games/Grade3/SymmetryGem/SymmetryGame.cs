using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.SymmetryGem;

/// <summary>
/// A gem locks the gate of Symmetria. A line of symmetry splits it and opens the gate; any other breaks it. The line is judged as soon
/// as it is drawn.
/// </summary>
public abstract class SymmetryGame : QuestionGame<ResponseQuestion_P250>
{
    protected const string TaskText = "Draw a line of symmetry";

    /// <summary>Gate, guardians and gem. It comes near while a question is open.</summary>
    public SceneObject gamePanelParent;
    public Gate gate;
    public GemBoard board;
    public ScreenCover cover;
    public SceneObject gemBrokenParticle;
    public Label instruction;

    /// <summary>The letters of the drawn line, its start first.</summary>
    protected string userAnswerString => board.Cuts.FirstOrDefault() ?? "";

    /// <summary>What says which gems, and which colour, there are.</summary>
    protected abstract int LevelOf(ResponseQuestion_P250 question);

    public void OnLineDrawn()
    {
        if (board.lines.Lines.Count > 0)
            TrySubmit();
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList =
    [
        .. new[] { "Triangle 1", "Triangle 2", "Square 1", "Square 2", "Rectangle 1" }
            .Select((name, i) => NamedGem.Find(name, 1)!.ToRecord(i + 1)),
    ];

    protected override bool Judge(ResponseQuestion_P250 question) => NamedGem.IsAccepted(question, userAnswerString);

    protected override void OnAnswerSubmitted() => instruction.Text = "";

    /// <summary>Everything in its place again, behind the cover.</summary>
    protected void ResetObjectsBeforeQuestion(ResponseQuestion_P250 question)
    {
        var level = LevelOf(question);
        var gem = NamedGem.Find(question.question, level) ?? throw new FormatException($"Level {level} has no gem \"{question.question}\"");
        cover.Shut();
        Zoom(isNear: false, 0);
        gate.Shut();
        gemBrokenParticle.Hide();
        board.Show(gem.Gem, CutGemArt.Tints[level - 1]);
        board.OnOffAllPointObjects(false);
    }

    protected IEnumerator<Wait> RunAnimationOfInitializingQuestion()
    {
        yield return 0.2f;
        StartRoutine(cover.Open(0.5f));
        yield return 1;
        Zoom(isNear: true, 1);
        yield return 1.5f;
        board.OnOffAllPointObjects(true);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P250 question, bool isRight) => isRight ? RunOpening() : RunBreaking();

    protected void SeparateGem()
    {
        board.StartRoutine(board.gem.RunGemSeparateAnimation([userAnswerString]));
        PlaySound("gem");
        gemBrokenParticle.Replay();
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
        yield return Wait.For(gate.RunOpening());
    }

    private IEnumerator<Wait> RunBreaking()
    {
        board.gem.OnOffMainSpriteVibrationAnimation(true);
        yield return 1.8f;
        gemBrokenParticle.Replay();
        yield return 0.1f;
        board.gem.Break();
        PlaySound("crack");
        yield return 2;
    }

    private void Zoom(bool isNear, float seconds)
    {
        gamePanelParent.ScaleTo(isNear ? 2 : 1, seconds);
        gamePanelParent.MoveTo(0, isNear ? 700 : 0, seconds);
    }
}
