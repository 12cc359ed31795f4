using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>A cat fishes for the number that makes a sentence true. A finger that is held down lowers the hook.</summary>
public abstract partial class FishingGame : SpeakingGame<ResponseQuestion_P279>
{
    public const float OffStage = 1150;
    protected const float Transition = 0.5f, CardTime = 2.5f;
    private const float SailOut = 0.5f, SailIn = 1, Casting = 2, LookDown = 1;

    public SceneObject view, gamefish, oceanfloor, boat, bucket, AnimHook, ArrowSign, transition, splash, stars, proof;
    public Animator Boatanim;
    public Hero cat;
    public FishingHook GameHook;
    public Sentence sentence;

    /// <summary>The asked number and the caught one, side by side.</summary>
    public BeadRows rows;
    public List<Fish> allFish = [];

    /// <summary>Before the first question, what the example tells of.</summary>
    [NotCopied] public Shoal Shoal { get; private set; } = new(new(3, Relation.More), 2, []);

    /// <summary>The fish that carry a number of this question.</summary>
    [NotCopied] public IReadOnlyList<Fish> FishInPlay { get; private set; } = [];

    [NotCopied] protected Depths Depths { get; private set; } = Depths.Of(1);

    protected abstract Vector2 HookRest { get; }

    protected override string AnswerText => $"{Landed.Number}";

    protected override ResponseQuestion_P279 TutorialQuestion => new() { question = "6 ", answer = "=", difficulty = "1" };

    private Fish Landed => GameHook.hooked!;

    protected override void GenerateDummyQuestions() => dummyQuestionList =
    [
        .. new[] { ("5", "="), ("7", "<"), ("5", "="), ("6", "<"), ("2", ">") }.Select((asked, i) =>
            new ResponseQuestion_P279 { id = $"{i + 1}", difficulty = $"{i + 1}", question = asked.Item1, answer = asked.Item2 }),
    ];

    /// <summary>Called while the boat is out of sight, so that its look can change.</summary>
    protected virtual void OnSailingIn() { }

    protected virtual void OnArrived() { }

    /// <summary>Called when a wrong fish has got away.</summary>
    protected abstract void OnEscaped();

    /// <summary>Runs after the card that says right or wrong has come.</summary>
    protected abstract IEnumerator<Wait> WaitForCard(bool isRight);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P279 question)
    {
        LayOut(Comparison.Read(question));
        PlaySound("boat-horn");
        // From the second question on, the boat first has to leave.
        var leaving = TimesAsked > 1 ? SailOut : 0;
        if (leaving > 0)
        {
            view.Count(viewY, 0, leaving, Look);
            yield return boat.MoveTo(OffStage, 0, leaving, Ease.In);
        }
        // Until then the last catch stays in sight.
        sentence.Ask(Shoal.Asked);
        proof.Hide();
        ArrowSign.Active = Depths.IsDeep;
        OnSailingIn();
        boat.LocalPosition = new(-OffStage, 0, 0);
        yield return boat.MoveTo(0, 0, SailOut + SailIn - leaving, Ease.Out);
        AnimHook.Hide();
        GameHook.Object.Show();
        OnArrived();
        Compare(null);
        yield return Casting;
        proof.Hide();
        (areSwimming, swimOnAt) = (true, GameClock.Time + Patience);
        view.Count(0, Depths.SurfaceView, LookDown, Look);
        yield return LookDown;
        Look(Depths.SurfaceView);
        gamestart = true;
    }

    protected override bool Judge(ResponseQuestion_P279 question) => Shoal.Asked.IsTrueFor(Landed.Number);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P279 question, bool isRight)
    {
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        cat.Answer(isRight);
        Compare(Landed.Number);
        if (isRight)
        {
            sentence.Complete(Landed.Number);
            KeepInSight(inWords: true);
            stars.Replay();
            StartRoutine(RunIntoBucket(Landed));
            yield break;
        }
        Landed.Dive(gamefish, 0.95f);
        yield return 1;
        splash.Replay();
        Landed.Flee(0.95f);
        if (!IsTutorial)
            PlaySound("fish-escape");
        yield return 1;
        OnEscaped();
        yield return 0.5f;
        sentence.Correct(Shoal.Right);
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        ShowCard(isRight);
        yield return Wait.For(WaitForCard(isRight));
    }

    private void Compare(int? caught)
    {
        proof.Show();
        rows.Show(Shoal.Asked.Number, caught);
    }

    private void LayOut(Comparison asked)
    {
        Depths = Depths.Of(CurrentLevel);
        Shoal = asked.Deal(Depths.Fish, GameRandom.Dice);
        gamestart = areSwimming = false;
        StopAllRoutines();
        foreach (var fish in allFish)
            fish.Object.Hide();
        FishInPlay = allFish[..Shoal.Numbers.Count];
        foreach (var (fish, number) in FishInPlay.Zip(Shoal.Numbers))
            fish.Show(number, gamefish);
        oceanfloor.MoveTo(0, Depths.Floor, SailOut);
        GameHook.Rest(HookRest);
        GameHook.Object.Hide();
        AnimHook.Show();
    }

    /// <summary>The catch is shown off for a moment, and then jumps aboard.</summary>
    private IEnumerator<Wait> RunIntoBucket(Fish fish)
    {
        const float shownOff = 0.6f, leap = 0.7f, height = 90, smallest = 0.2f;
        yield return shownOff;
        fish.Object.SetParent(gamefish, Keep.World);
        var (from, to) = (fish.Object.LocalPosition, gamefish.FromStage(bucket.MiddleOnStage));
        for (var part = 0f; part < 1; part += GameClock.FrameTime / leap)
        {
            fish.At(float.Lerp(from.X, to.X, part), float.Lerp(from.Y, to.Y, part) + height * MathF.Sin(part * MathF.PI));
            fish.Scaled(float.Lerp(1, smallest, part));
            yield return Wait.Frame;
        }
        fish.Object.Hide();
        bucket.Children.FirstOrDefault(tail => !tail.Active)?.Show();
        PlaySound("drip");
    }
}
