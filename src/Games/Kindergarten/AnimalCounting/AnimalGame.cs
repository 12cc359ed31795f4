using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.AnimalCounting;

/// <summary>
/// Creatures of three kinds come to the waterfall. The explorer wants to know how many there are of one kind, and takes their
/// photo when the child has counted them all.
/// </summary>
public abstract class AnimalGame : SpeakingGame<ResponseQuestion_P299>
{
    protected const float CheerDelay = 0.2f, CardTime = 2.5f, TransitionTime = 0.5f;

    private const float LayoutDelay = 0.5f;

    /// <summary>One for each spot, in the order of reading.</summary>
    public TapAnimal[] spots = [];

    /// <summary>The asked kind, and the count so far: the two pages of the explorer's book.</summary>
    public Sprite indicator;
    public Label countLabel;
    public Label howmanycreaturelabel;

    /// <summary>The marker on the line follows the taps. Without it they still count.</summary>
    public bool proto = true;

    public NumberLine line;
    public Hero explorer;
    public GoButton submit;

    /// <summary>Flashes, and frames the creatures.</summary>
    public SceneObject photo;

    /// <summary>A gust of leaves between two questions.</summary>
    public SceneObject transition;

    [NotCopied] public Kind Asked { get; private set; }

    /// <summary>The child's count.</summary>
    [NotCopied]
    public int Counted
    {
        get;
        protected set
        {
            field = value;
            countLabel.ShowSum(value > 0 ? $"{value}" : "?");
        }
    }

    /// <summary>Those of this question.</summary>
    public IEnumerable<TapAnimal> Animals => spots.Where(animal => animal.Object.Active);

    protected override ResponseQuestion_P299 TutorialQuestion => new Herd(2, 2, 2).ToRecord();

    /// <summary>One of the asked kind was tapped for the first time.</summary>
    public void Count(TapAnimal animal)
    {
        Counted = Animals.Count(each => each.IsCounted);
        countLabel.Object.Pop(1.5f);
        if (proto)
            OnClickAnimal(animal);
    }

    protected abstract void OnClickAnimal(TapAnimal animal);

    /// <summary>Sets the count back to nothing.</summary>
    protected abstract void ResetCount();

    protected override void GenerateDummyQuestions() => dummyQuestionList =
        OneForEachLevel(new Herd(3, 2, 4), new Herd(6, 1, 2), new Herd(2, 4, 6), new Herd(7, 1, 3), new Herd(5, 5, 2));

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P299 question)
    {
        var gathering = Herd.Read(question).Gather(GameRandom.Dice);
        (Asked, Counted) = (gathering.Asked, 0);
        ResetCount();
        howmanycreaturelabel.ShowTerm(Asked.Asking());
        indicator.Picture = CreatureArt.Of(Asked);
        indicator.Object.Replay();
        yield return LayoutDelay;
        PlaySound("jump");
        // In the tutorial a card stands before the upper terrace, so that one stays empty.
        var comers = IsTutorial ? gathering.OnSpots.OrderBy(comer => comer is not null) : gathering.OnSpots.AsEnumerable();
        foreach (var (spot, comer) in spots.Zip(comers))
            if (comer is { } kind)
                spot.Enter(kind);
    }

    protected override bool Judge(ResponseQuestion_P299 question) => Counted == Herd.Read(question).Asked;

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P299 question, bool isRight)
    {
        photo.Hide();
        transition.Replay();
        PlaySound("sweep");
        foreach (var animal in Animals)
            animal.Leave();
        // In a game the host waits for the gust, once it has recorded the answer.
        if (IsTutorial)
            yield return TransitionTime;
    }

    protected void LetCreaturesAnswer(bool isRight)
    {
        explorer.Answer(isRight);
        foreach (var animal in Animals)
            animal.Answer(isRight);
        if (!isRight)
        {
            countLabel.Text = Tint.Red.Lower.StrikeOut($"{Counted}");
            return;
        }
        photo.Show();
        KeepInSight();
        PlaySound("camera-shutter");
    }
}
