using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GolemCut;

/// <summary>
/// An ancient golem sleeps with a gem in its chest. Cut into equal parts, the gem wakes it; any other cut breaks the gem. Up to four lines
/// are drawn between the points, then handed in.
/// </summary>
public abstract class GolemGame : QuestionGame<ResponseQuestion_P269>
{
    /// <summary>Golem and gem. They come near while a question is open.</summary>
    public SceneObject gamePanelParent;
    public Golem golemObject;

    /// <summary>Who found the golem. It makes room for the tutorial's cards.</summary>
    public Hero friend;
    public GemBoard board;
    public ScreenCover cover;
    public GoButton submitButton;
    public SceneObject goToGolemParticle, gemBrokenParticle, resetButtonObject;
    public Label questionLabel;

    [NotCopied] public CutTask Task { get; private set; } = CutTask.BuiltIn[0];

    public bool HasAnswer => board.lines.Lines.Count > 0;

    protected abstract float BreakingVolume { get; }

    /// <summary>What says which gems, and which colour, there are.</summary>
    protected abstract int LevelOf(ResponseQuestion_P269 question);

    public void OnClickResetButton()
    {
        if (!IsOpen)
            return;
        PlaySound("sweep");
        board.lines.Clear();
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList = [.. CutTask.BuiltIn.Select((task, i) => task.ToRecord(i + 1))];

    protected override bool Judge(ResponseQuestion_P269 question) => Task.IsSolvedBy([.. board.Cuts]);

    protected override void OnAnswerSubmitted() => OnOffButtons(false);

    /// <summary>GO looks after itself.</summary>
    protected abstract void OnOffButtons(bool isOn);

    /// <summary>Everything in its place again, behind the cover.</summary>
    protected void ResetObjectsBeforeQuestion(ResponseQuestion_P269 question)
    {
        var level = LevelOf(question);
        Task = CutTask.Read(question, level);
        cover.Shut();
        OnOffButtons(false);
        friend.Object.Active = !IsTutorial;
        Zoom(isNear: false, 0);
        golemObject.FallAsleep();
        goToGolemParticle.Hide();
        gemBrokenParticle.Hide();
        questionLabel.Text = "";
        board.Show(Task.Gem.Gem, CutGemArt.Tints[level - 1]);
        board.OnOffAllPointObjects(false);
    }

    protected IEnumerator<Wait> RunComingNear(float openingTime, float rest)
    {
        yield return 0.2f;
        StartRoutine(cover.Open(openingTime));
        yield return rest;
        Zoom(isNear: true, 1);
        yield return 1.5f;
    }

    protected void AllowDrawing()
    {
        OnOffButtons(true);
        questionLabel.ShowTerm(Task.Text);
        board.OnOffAllPointObjects(true);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P269 question, bool isRight)
    {
        questionLabel.Text = "";
        return isRight ? RunAwakening() : RunBreaking();
    }

    /// <summary>How long the golem is up before the verdict.</summary>
    protected virtual float AwakeTime => 3;

    private IEnumerator<Wait> RunAwakening()
    {
        PlaySound("magic");
        board.StartRoutine(board.gem.RunGemSeparateAnimation(board.Cuts.ToArray(), apart: 40));
        Zoom(isNear: false, 0.5f);
        yield return 0.8f;
        gemBrokenParticle.Replay();
        yield return 0.1f;
        board.gem.Object.FadeTo(0, 0.5f);
        board.points.FadeTo(0, 0.5f);
        goToGolemParticle.MoveTo(board.Object.LocalPosition, 0);
        goToGolemParticle.Show();
        goToGolemParticle.MoveTo(golemObject.head.LocalPosition, 1.8f, Ease.InOut);
        yield return 2;
        board.points.Hide();
        goToGolemParticle.Hide();
        golemObject.ShineEyes(true);
        yield return 1;
        golemObject.ShineEyes(false);
        yield return 0.5f;
        PlaySound("golem/awake");
        golemObject.WakeUp();
        friend.Answer(isRight: true);
        yield return AwakeTime;
    }

    private IEnumerator<Wait> RunBreaking()
    {
        board.gem.OnOffMainSpriteVibrationAnimation(true);
        yield return 2;
        gemBrokenParticle.Replay();
        yield return 0.1f;
        PlaySound(Resources.Sound("crack"), BreakingVolume);
        board.gem.Break();
        friend.Answer(isRight: false);
        yield return 1;
    }

    private void Zoom(bool isNear, float seconds)
    {
        gamePanelParent.ScaleTo(isNear ? 2 : 1, seconds);
        gamePanelParent.MoveTo(0, isNear ? 700 : 0, seconds);
    }
}
