using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>
/// One building or two stand faintly on an architect's tablet. The child drags a flat net onto each. When the last lies there, all
/// fold up: a right one becomes its building, a wrong one springs open again.
/// </summary>
public abstract class NetsGame : QuestionGame<ResponseQuestion_P318>
{
    /// <summary>The architect says hello to each question.</summary>
    public const string Greeting = "CharIconAnim";

    public const float GreetingTime = 3.5f;

    protected const float SlideTime = 0.3f;

    private const float FoldTime = 1.5f;

    /// <summary>The tablet slides in with the buildings on it.</summary>
    public SceneObject tablet;

    public SceneObject grid_Parent;

    /// <summary>The lawn on which a finished building stands.</summary>
    public SceneObject plot;

    public Town town;

    /// <summary>A sheet that the architect folds while he says hello.</summary>
    public NetFigure sample;

    public SnapBoard board;
    public ShapeManager_P318[] questions_Parent = [];

    /// <summary>The nets that are offered.</summary>
    public SnapPiece[] answers_Parent = [];

    public Hero architect;
    public Icon_AnimEvents_P318 iconEvents;
    public Label q_Label;

    /// <summary>Where buildings stand on the tablet: a single one, and two.</summary>
    public Spot[] single = [], pair = [];

    /// <summary>X at which the tablet waits, to the left of the stage.</summary>
    public float aside;

    [NotCopied] public NetQuestion Asked { get; private set; } = null!;

    public IEnumerable<ShapeManager_P318> Sites => questions_Parent.Take(Asked.Buildings.Length);

    /// <summary>Whether this site's net folds into its building.</summary>
    public bool IsRight(ShapeManager_P318 site) => site.Net?.Net?.FoldsInto(site.ghost.Net!) == true;

    /// <summary>A net that folds into this site's building, or one that doesn't: if possible from the tray.</summary>
    public SnapPiece NetFor(ShapeManager_P318 site, bool rightly) => answers_Parent
        .Where(piece => piece.Object.FindInChildren<NetFigure>()!.Net!.FoldsInto(site.ghost.Net!) == rightly)
        .MinBy(piece => piece.Slot is not null)!;

    protected static string BuiltIn(int level) => level == 2 ? "Cube0,Cube1" : "Cube0";

    /// <summary>The task for so many buildings.</summary>
    protected abstract string TaskFor(int buildings);

    protected override void OnStart() => board.Dropped.Add(piece => Lock(RunRelease(piece), then: () =>
    {
        if (Sites.All(site => site.Net is not null))
            TrySubmit();
    }));

    /// <summary>A later level offers wrong nets, and to find them takes longer than a frame lasts.</summary>
    protected override void OnGameStarted() => ThreadPool.QueueUserWorkItem(static _ =>
    {
        foreach (var net in Buildings.All.SelectMany(static nets => nets))
            WrongNets.Of(net);
    });

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P318 question)
    {
        const float beforeTablet = 0.5f, eachPop = 0.1f, afterPops = 1, lastPop = 0.3f;
        Asked = NetQuestion.Read(question.question);
        yield return Wait.For(RunClearing());
        SetUp();
        yield return beforeTablet - SlideTime;
        PlaySound("whoosh");
        yield return tablet.MoveTo(0, tablet.Y, SlideTime, Ease.Out);
        PlaySound("nets/hum");
        yield return grid_Parent.FadeTo(1, SlideTime);
        architect.figure.Play(Greeting, 0);
        StartRoutine(RunSample());
        yield return GreetingTime;
        foreach (var site in Sites)
        {
            site.Object.Show();
            PlaySound("pop");
            yield return eachPop;
        }
        yield return afterPops;
        foreach (var site in Sites)
            yield return Wait.For(site.RunTurning());
        foreach (var net in answers_Parent)
        {
            net.Object.Show();
            PlaySound("pop");
            yield return eachPop;
        }
        yield return lastPop;
    }

    protected override bool Judge(ResponseQuestion_P318 question) => Sites.All(IsRight);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P318 question, bool isRight)
    {
        const float beforeFolding = 0.5f, folding = 1.7f, joy = 2.2f, opening = 1;
        yield return beforeFolding;
        foreach (var site in Sites)
        {
            PlaySound("pop");
            site.Net?.FoldTo(1, FoldTime);
        }
        yield return folding;
        if (isRight)
        {
            iconEvents.Audio_Yay();
            architect.Answer(isRight: true);
            plot.FadeTo(1, SlideTime);
            foreach (var site in Sites)
                site.Net?.Furnish(joy);
            yield return joy;
            foreach (var site in Sites)
                town.Add(site.Net!.Net!, site.Net.Tint);
            yield break;
        }
        foreach (var site in Sites.Where(site => !IsRight(site)))
        {
            PlaySound("nets/crash");
            site.Net?.FoldTo(0, opening / 2);
        }
        yield return opening;
        yield return Wait.For(RunMistake());
    }

    /// <summary>What follows when the wrong nets have sprung open.</summary>
    protected virtual IEnumerator<Wait> RunMistake()
    {
        const float dismay = 1.5f, ajar = 0.5f;
        iconEvents.Audio_Nay();
        architect.Answer(isRight: false);
        // They try once more, in vain.
        this.OneByOne([ajar, 0], dismay, closed =>
        {
            foreach (var site in Sites.Where(site => !IsRight(site)))
                site.Net?.FoldTo(closed, dismay / 2);
        });
        yield return dismay;
    }

    protected override void GenerateDummyQuestions() =>
        dummyQuestionList =
        [
            .. Enumerable.Range(0, totalQuestions)
                .Select(id => new ResponseQuestion_P318 { id = $"{id}", question = BuiltIn(CurrentLevel) }),
        ];

    /// <summary>Clears the stage only now, so that the last building stays in sight until the next question comes.</summary>
    private IEnumerator<Wait> RunClearing()
    {
        foreach (var net in answers_Parent.Where(net => net.Slot is null))
            net.Object.FadeTo(0, SlideTime);
        yield return tablet.MoveTo(aside, tablet.Y, SlideTime, Ease.In);
    }

    private void SetUp()
    {
        tablet.X = aside;
        grid_Parent.FadeTo(0, 0);
        plot.FadeTo(0, 0);
        board.Clear();
        q_Label.ShowTerm(TaskFor(Asked.Buildings.Length));
        var spots = Asked.Buildings.Length == 1 ? single : pair;
        foreach (var (i, site) in questions_Parent.Index())
        {
            site.Object.Hide();
            if (i >= spots.Length)
                continue;
            site.building.Angle = 0;
            spots[i].Place(site.Object);
            site.ghost.Show(Asked.Buildings[i], Tint.White, closed: 1);
        }
        foreach (var (i, offered) in Asked.Deal(CurrentLevel, GameRandom.Dice).Index())
        {
            var net = answers_Parent[i].Object;
            net.Hide();
            net.FadeTo(1, 0);
            net.Angle = 0;
            net.FindInChildren<NetFigure>(hiddenToo: true)!.Show(offered, NetsArt.Tints[i]);
        }
    }

    /// <summary>The architect folds a net that belongs to none of the buildings.</summary>
    private IEnumerator<Wait> RunSample()
    {
        const float flat = 0.5f, standing = 0.7f;
        var others = Buildings.All.Where(nets => Asked.Buildings.All(asked => asked.Solid != nets[0].Solid));
        sample.Show(GameRandom.Dice.Pick(GameRandom.Dice.Pick([.. others])), Tint.White);
        sample.Object.LocalScale = default;
        sample.Object.Show();
        yield return sample.Object.ScaleTo(1, SlideTime, Ease.BackOut);
        yield return flat;
        yield return sample.FoldTo(1, FoldTime);
        yield return standing;
        yield return sample.Object.ScaleTo(0, SlideTime, Ease.In);
        sample.Object.Hide();
    }

    private IEnumerator<Wait> RunRelease(SnapPiece piece)
    {
        yield return Feel.GlideTime;
        if (piece.Slot is null)
            piece.Object.Angle = 0;
        foreach (var site in Sites.Where(site => site.Net is not null))
            yield return Wait.For(site.RunAligning());
    }
}
