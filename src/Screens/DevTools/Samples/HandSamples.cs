/*
 * Shows a hand that hints at gestures, singly or in a chain, and a feedback card that runs through
 * its faces. For the hand, a scene calls Place, which creates a HandSample and gives it pieces, a
 * label and a controller. The sample sets up that controller in OnEnabled and hands it routines;
 * the controller's timer governs when they play, and the base class stops and starts that timer on
 * presses beside the pieces. The card scene is independent of this: feedbackTestingScript drives a
 * FeedbackCardManager with a timed routine.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Samples;

[Tool("Tool.Hand", "Hand", "Choose what the hand shows; a press beside the pieces hides it")]
sealed class HandScene : HandSampleScene
{
    protected override void BuildTrial()
    {
        var sample = Place<Premotion_Sample>();
        Control("1: between places", () => sample.Type = Premotion_Sample.PremotionType.Static);
        Control("2: to the apple", () => sample.Type = Premotion_Sample.PremotionType.ToTarget);
        Control("3: star to apple", () => sample.Type = Premotion_Sample.PremotionType.FromStartToTarget);
        Control("4: tap a place", () => sample.Type = Premotion_Sample.PremotionType.Tap);
        Control("5: tap the apple", () => sample.Type = Premotion_Sample.PremotionType.TapOnTarget);
    }
}

[Tool("Tool.Hands", "Chain of hints", "The hand shows four things in turn, and back if it may")]
sealed class HandChainScene : HandSampleScene
{
    protected override void BuildTrial()
    {
        var sample = Place<Premotion_Sample_Advanced>();
        Control("Back and forth", sample.TurnReverse, Look.Go);
    }
}

abstract class HandSampleScene : ToolScene
{
    /// <summary>
    /// Places the sample with two pieces around its hand. Where the hand moves is fixed, and
    /// counted from the hand's own place.
    /// </summary>
    protected T Place<T>() where T : HandSample, new()
    {
        // The sample's OnEnabled uses both label and Controller, so all of this must be assigned
        // before it runs.
        var sample = Part<T>("sample");
        sample.start = Piece(Sprite("star", Look.Star(260), -300, 480));
        sample.target = Piece(Image("apple", "apple", 280, 300, 260));
        sample.label = Text("mode", "", 0, 650, Letters.Light, 980);
        sample.Controller = GestureHand(sample.duration);
        sample.Controller.Object.LocalPosition = new(-100, 200, 0);
        return sample;
    }

    /// <summary>
    /// HandSample.Update looks for pieces under the pointer with Physics.At; a piece that can't be
    /// found there would count as a press beside it.
    /// </summary>
    private static SceneObject Piece(Sprite picture)
    {
        Touchable(picture);
        return picture.Object;
    }
}

/// <summary>A press beside the pieces sends the hand away until it ends.</summary>
abstract class HandSample : Behaviour
{
    /// <summary>
    /// With the hand placed at (-100, 200), Left comes to (-100, -100) and Right to (300, -100).
    /// </summary>
    protected static readonly Vector3 Left = new(0, -300, 0), Right = new(400, -300, 0);

    public PremotionFeedbackController Controller;

    /// <summary>How long nobody must do anything, and how long the hand drags.</summary>
    public float duration = 1, tweenduration = 1;

    public Label label;
    public SceneObject start, target;

    /// <summary>
    /// Remembers where the last press landed, so that the release is judged by the press and not by
    /// where the pointer ends up.
    /// </summary>
    private bool isHit;

    /// <summary>
    /// Undoes what OnEnabled of the samples sets up: they show the label and activate the timer
    /// again.
    /// </summary>
    protected override void OnDisabled()
    {
        label.Object.Hide();
        Controller.TerminateTimer();
    }

    protected override void Update()
    {
        if (Pointer.Pressed())
        {
            isHit = Physics.At(Pointer.World).Count > 0;
            // Only a press beside the pieces stops the timer, and only the release after such a
            // press starts it again.
            if (!isHit)
                Controller.StopTimer();
        }
        else if (Pointer.Released() && !isHit)
            Controller.StartTimer();
    }
}

/// <summary>One hint at a time, in five ways.</summary>
sealed class Premotion_Sample : HandSample
{
    /// <summary>
    /// The order must match ModeKeys, because Update casts the key's index to this type.
    /// </summary>
    public enum PremotionType { Static, ToTarget, FromStartToTarget, Tap, TapOnTarget }

    private static readonly Key[] ModeKeys = [Key.D1, Key.D2, Key.D3, Key.D4, Key.D5];

    private PremotionType currentType;

    public PremotionType Type
    {
        get => currentType;
        // Hands the controller the routine for the new mode and restarts its timer, so choosing
        // the present mode again restarts the hint too. The routines read currentType when they
        // are first stepped, not when they are handed over, so it must be stored before the hint
        // begins.
        set
        {
            Controller.SetDurationToTriggerFeedback(duration);
            Controller.SetAnimationFeedback(value is PremotionType.Tap or PremotionType.TapOnTarget ? TapFeedback : RunSwipeFeedback);
            Controller.StopTimer();
            Controller.StartTimer();
            label.Text = $"Mode: {value}";
            currentType = value;
        }
    }

    /// <summary>
    /// Initialize comes first because the Type setter already works on the controller. Each
    /// enabling starts in Static, whatever mode was chosen before.
    /// </summary>
    protected override void OnEnabled()
    {
        label.Object.Show();
        Controller.Initialize();
        Type = PremotionType.Static;
        Controller.ActivateTimer();
    }

    protected override void Update()
    {
        // FindIndex gives the first mode key pressed, or -1 for none, which the pattern rejects.
        // Key 3 has index 2 and so chooses FromStartToTarget.
        if (Array.FindIndex(ModeKeys, Keys.Pressed) is var mode and >= 0)
            Type = (PremotionType)mode;
        base.Update();
    }

    /// <summary>
    /// Sets the path once from the current mode, then repeats press, drag and release with a pause
    /// of 0.5. The loop has no end of its own; the controller has to stop it.
    /// </summary>
    public IEnumerator<Wait> RunSwipeFeedback()
    {
        if (currentType == PremotionType.FromStartToTarget)
            Controller.SetTweenFromStartToTarget(start, target, tweenduration);
        else if (currentType == PremotionType.ToTarget)
            Controller.SetTweenToTargetObject(Left, target, tweenduration);
        else
            Controller.SetTweenPosition(Left, Right, tweenduration);
        while (true)
        {
            yield return Wait.For(Controller.PlayTap());
            yield return Wait.For(Controller.PlayTweenPos());
            yield return Wait.For(Controller.PlayRelease());
            yield return 0.5f;
        }
    }

    /// <summary>
    /// Like RunSwipeFeedback but without the drag, so it needs one place instead of a path.
    /// </summary>
    public IEnumerator<Wait> TapFeedback()
    {
        if (currentType == PremotionType.TapOnTarget)
            Controller.SetTapObjectFromGameObject(target);
        else
            Controller.SetTapObjectPosition(Left);
        while (true)
        {
            yield return Wait.For(Controller.PlayTap());
            yield return Wait.For(Controller.PlayRelease());
            yield return 0.5f;
        }
    }
}

/// <summary>Four hints that the hand plays one after the other.</summary>
sealed class Premotion_Sample_Advanced : HandSample
{
    /// <summary>After each pass the list is played backwards.</summary>
    public bool reverse;

    /// <summary>
    /// Everything is set before ActivateTimer, so the first hint already finds the chain and its
    /// direction.
    /// </summary>
    protected override void OnEnabled()
    {
        label.Object.Show();
        Controller.Initialize();
        Controller.SetAdvancedAnimationFeedback([GoRight, Tap, GoLeft, ToTarget]);
        Controller.SetToAdvancedAnimation(true);
        Controller.canReverse = reverse;
        Controller.SetDurationToTriggerFeedback(duration);
        Controller.ActivateTimer();
    }

    /// <summary>
    /// The controller gets the flag only in OnEnabled, so the running chain is ended and set up
    /// anew; flipping the flag alone would change nothing.
    /// </summary>
    public void TurnReverse()
    {
        reverse = !reverse;
        Controller.TerminateTimer();
        OnEnabled();
    }

    /// <summary>
    /// Each hint begins where the one before it ended: this one ends at Right, Tap taps there,
    /// GoLeft leads from there to Left, and ToTarget starts at Left.
    /// </summary>
    public IEnumerator<Wait> GoRight() => Pass(nameof(GoRight), () => Controller.SetTweenPosition(Left, Right, tweenduration));

    public IEnumerator<Wait> Tap() => Pass(nameof(Tap), () => Controller.SetTapObjectPosition(Right), drags: false);

    public IEnumerator<Wait> GoLeft() => Pass(nameof(GoLeft), () => Controller.SetTweenPosition(Right, Left, tweenduration));

    public IEnumerator<Wait> ToTarget() => Pass(nameof(ToTarget), () => Controller.SetTweenToTargetObject(Left, target, tweenduration));

    /// <summary>
    /// Shared course of the four hints. As an iterator it runs nothing until first stepped, so the
    /// label and setUp take effect when the hint's turn comes, not when the routine is created.
    /// </summary>
    private IEnumerator<Wait> Pass(string name, Action setUp, bool drags = true)
    {
        label.Text = $"{name}: Reverse({Controller.GetReverveStatus()})";
        setUp();
        while (Controller.RunCurrentFeedBack())
        {
            yield return Wait.For(Controller.PlayTap());
            if (drags)
                yield return Wait.For(Controller.PlayTweenPos());
            yield return 0.1f;
            // Reports the finished round before RunCurrentFeedBack is asked whether this hint goes
            // on.
            Controller.EndOfFeedback();
        }
    }
}

[Tool("Tool.Feedback", "Feedback card", "The card shows its three faces; start it again")]
sealed class FeedbackScene : ToolScene
{
    protected override void BuildTrial()
    {
        var cards = Part<FeedbackCardManager>("cards");
        var card = Sprite("card", Look.Right(500), 0, 280);
        using (Inside(card))
            cards.caption = Text("caption", "", 0, -330, Letters.Title, 900);
        // TestRun picks entries by index: 0 and 1 of the correct lists, and 0 of the wrong lists
        // and offsets. Shorter lists would break it.
        cards.FeedBackCard = card.Hidden().Object;
        (cards.CorrectList, cards.CorrectText) = ([Look.Right(500), Look.Star(500)], ["Correct!", "Fantastic!"]);
        (cards.WrongList, cards.WrongText, cards.TextOffset) = ([Look.Wrong(500)], ["Not this time!"], [new(0, -40, 0)]);
        var test = Part<feedbackTestingScript>("test");
        test.testingFeedback = cards;
        Control("Again", test.Begin, Look.Go);
    }
}

#pragma warning disable CS8981 // Named like its older scene.
/// <summary>Shows the feedback card's faces on a beat.</summary>
sealed class feedbackTestingScript : Behaviour
#pragma warning restore CS8981
{
    private const float Beat = 1.5f;

    public FeedbackCardManager testingFeedback;

    private Vector3 captionPlace;

    protected override void Start()
    {
        // Must be read before the first run, while the caption is still in its built place.
        captionPlace = testingFeedback.caption.Object.LocalPosition;
        Begin();
    }

    public void Begin()
    {
        StopAllRoutines();
        // A run shifts the caption through OffsettingText, so without this the next run would
        // start with it displaced.
        testingFeedback.caption.Object.LocalPosition = captionPlace;
        StartRoutine(TestRun());
    }

    /// <summary>
    /// With a beat of 1.5 the card appears at 0, 3 and 6 and disappears at 1.5, 4.5 and 7.5. Only
    /// the second face shifts the text first.
    /// </summary>
    public IEnumerator<Wait> TestRun()
    {
        testingFeedback.EnableFeedbackCard();
        testingFeedback.SwitchCorrectSpriteAndText(0);
        yield return Beat;
        testingFeedback.DisableFeedbackCard();
        yield return Beat;
        testingFeedback.EnableFeedbackCard();
        testingFeedback.OffsettingText(0);
        testingFeedback.SwitchCorrectSpriteAndText(1);
        yield return Beat;
        testingFeedback.DisableFeedbackCard();
        yield return Beat;
        testingFeedback.EnableFeedbackCard();
        testingFeedback.SwitchWrongSpriteAndText(0);
        yield return Beat;
        testingFeedback.DisableFeedbackCard();
    }
}
