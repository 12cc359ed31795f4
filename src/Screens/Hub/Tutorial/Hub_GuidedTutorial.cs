/*
 * Runs the guide's side of the tutorial: it shows a step, leads through its texts and closes it.
 * currStep and currText are static and pick the line to show, while isAnimating is the lock shared
 * with the rest of the hub. ShowStep and GoOn start with the lock held and see that it is freed at
 * their end. After the last text CloseText_IEnum either walks to the next step, runs the ending,
 * or frees the lock and leaves it to an action of the hub to lead on. The static members work on
 * the newest instance, so OnCreated must have run before they are used.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

/// <summary>
/// The guide who shows a new child the hub. This shows and closes the steps; what the child does in the rooms leads from
/// one to the next. It runs on every visit until its ending has reached the service.
/// </summary>
public sealed partial class Hub_GuidedTutorial : Behaviour
{
    public const string Hello = "NPC Guide - Hello", Excited = "NPC Guide - Excited", Happy = "NPC Guide - Happy";
    public const float HelloTime = 1.75f, JoyTime = 2;

    /// <summary>Seconds of silence until the hand comes to a child who doesn't go on.</summary>
    public const float Patience = 3;

    private static readonly Shared<Hub_GuidedTutorial?> Newest = new(() => null);
    private static readonly Shared<int> Step = new(() => 0), Text = new(() => 0);
    private static readonly Shared<string> Won = new(() => "");
    private static readonly Shared<string[]> Placed = new(() => []);

    public SceneObject guidedTutorial_Obj, guidedTutorial_Blocker;
    public Label guidedTutorial_Label;
    public PositionTween guidedTutorial_TextBox;
    [NotCopied] public Sprite guidedTutorial_TextBox_Sprite;
    /// <summary>
    /// Indexed by currStep, so the entries must stand in the order of the HubStep numbers. The last
    /// entry is the step that ends the tutorial.
    /// </summary>
    public List<TutorialTextList> list_TutorialSteps = [];
    public SceneObject room_ToShipInterior, room_ToShipExterior, room_RewardSystem1, room_Shop, fastTravelPortal, obj_Door;
    public Animator npc_Animator;
    public PositionTween npc_TweenPos;
    public SceneObject hand, button_FastTravel;

    /// <summary>The arrow of a speech box that is to be tapped itself.</summary>
    public SceneObject goOn;

    public Animator door_ToExterior;
    public List<SceneObject> list_ObjectsToDisableDuringGuidedTutorial = [];
    public Narrator narrator;

    private Routine? speech;
    /// <summary>
    /// Starts again from 0 whenever an animation runs, someone speaks or the hand is visible.
    /// </summary>
    private float secondsAlone;

    public static Hub_GuidedTutorial? _this => Newest.Value;

    /// <summary>A <see cref="HubStep"/>. Each visit starts it anew, like <see cref="currText"/>.</summary>
    public static int currStep { get => Step.Value; set => Step.Value = value; }

    public static int currText { get => Text.Value; set => Text.Value = value; }

    /// <summary>What the tutorial's draw has won, and what then stands in the building. Only its ending tells the service.</summary>
    public static string itemToUnlock { get => Won.Value; set => Won.Value = value; }

    public static string[] newSelectedList { get => Placed.Value; set => Placed.Value = value; }

    public static SceneObject GetHand => _this!.hand;

    public static PositionTween GetNPCTweenPos => _this!.npc_TweenPos;

    private List<TutorialText> Texts => list_TutorialSteps[currStep].list_TutorialTexts;

    private SceneObject Box => guidedTutorial_TextBox.Object;

    private static string? Gesture => currStep switch
    {
        HubStep.TakeOff or HubStep.Welcome => Hello,
        HubStep.Moon => Excited,
        HubStep.HouseDoor or HubStep.Praise => Happy,
        _ => null,
    };

    private static bool IsBoxMirrored => currStep is HubStep.Moon or HubStep.Plot or HubStep.HouseDoor or HubStep.PrizeButton
        or HubStep.Gift or HubStep.Praise or HubStep.Map or HubStep.CloseMap;

    public static void GoToStep(int i) => currStep = i;

    public static void DisableObjectsForTutorial() => _this!.list_ObjectsToDisableDuringGuidedTutorial.ForEach(thing => thing.Hide());

    public static void TurnOffHand() => GetHand.Hide();

    public static void _ContinueText() => _this!.ContinueText();

    /// <summary>Shows the present step. The caller holds the lock, and this releases it.</summary>
    public static IEnumerator<Wait> StartTutorial_IEnum() => _this!.ShowStep();

    public void ContinueText()
    {
        // A tap that comes during an animation is dropped, so no text is skipped.
        if (TryLock())
            StartRoutine(GoOn());
    }

    public void SetUpText()
    {
        guidedTutorial_Label.ShowTerm(Texts[currText].text);
        // A box that is still closed gets its voice in ShowStep, once it is visible. Speaking here
        // as well would say the text twice.
        if (Box.Active)
            Speak();
    }

    public void TurnOnHand()
    {
        var line = Texts[currText];
        (hand.Active, guidedTutorial_Blocker.Active) = (line.enableHand, !line.enableHand);
        hand.LocalPosition = new(line.handPos, 0);
    }

    /// <summary>The caller holds the lock, and this releases it.</summary>
    public IEnumerator<Wait> CloseText_IEnum()
    {
        GameLog.Debug($"Closing text for step {currStep}!");
        // The next step has to begin at its first text, and its own list may be shorter than this
        // one.
        currText = 0;
        TurnOffHand();
        narrator.Hush(speech);
        yield return guidedTutorial_TextBox.Reverse().Duration;
        Box.Hide();

        // With 15 steps the last index is 14, and closing that one runs the ending instead of
        // waiting for an action.
        if (currStep >= list_TutorialSteps.Count - 1)
        {
            yield return Wait.For(RunEnding());
            isAnimating = false;
            Hub_SceneManager._this!.Arrived.Call();
        }
        else if (currStep == HubStep.Welcome)
        {
            yield return Wait.For(WalkTogether(room_ToShipExterior.X + obj_Door.X, guideSide: 1));
            yield return Wait.For(LeaveThroughDoor());
            // The lock is freed before the trip outside begins. The step stays at Welcome here,
            // unlike in the next branches, where EndAction sets a new step and keeps the lock
            // until that step is shown.
            isAnimating = false;
            Hub_FastTravel._GoToExterior();
        }
        else if (currStep == HubStep.Moon)
        {
            yield return Wait.For(WalkTogether(room_RewardSystem1.X, guideSide: -1));
            EndAction(HubStep.Plot);
        }
        else if (currStep == HubStep.Praise)
        {
            yield return Wait.For(WalkTogether(room_Shop.X + fastTravelPortal.X, guideSide: 1));
            EndAction(HubStep.Portal);
        }
        else
            isAnimating = false;
    }

    protected override void OnCreated()
    {
        Newest.Value = this;
        hand.Hide();
        npc_TweenPos.Reset();
        guidedTutorial_Obj.Hide();
        guidedTutorial_Blocker.Show();
        guidedTutorial_TextBox.Reset();
        Box.Hide();
        guidedTutorial_TextBox_Sprite = Box.Get<Sprite>();
    }

    protected override void Update()
    {
        var isAlone = isGuidedTutorial && !isAnimating && !hand.Active && !narrator.IsAnybodySpeaking;
        secondsAlone = isAlone ? secondsAlone + GameClock.FrameTime : 0;
        if (secondsAlone < Patience)
            return;
        // This brings back the line's own hand if it has one. If not, the hand goes to the arrow
        // of the speech box, and the blocker stays on.
        TurnOnHand();
        if (!hand.Active)
            (hand.Active, hand.Position) = (true, goOn.Position);
    }

    private IEnumerator<Wait> ShowStep()
    {
        GameLog.Debug("Starting Guided Tutorial Step " + currStep);
        // The text comes first because the later check for an empty label depends on it. If the
        // box is still open from the step before, this also starts the voice.
        SetUpText();
        PlaceBox();
        guidedTutorial_Obj.Show();
        if (currStep == HubStep.Map)
            button_FastTravel.Show();
        if (currStep is HubStep.TakeOff or HubStep.Welcome)
            yield return WalkIn();
        if (Gesture is { } gesture)
        {
            npc_Animator.Play(gesture);
            // Steps without a gesture skip this wait; the others hold the box back until the guide
            // has finished, 1.75 seconds for a greeting and 2 for joy.
            yield return gesture == Hello ? HelloTime : JoyTime;
        }

        guidedTutorial_TextBox_Sprite.FlipX = IsBoxMirrored;
        // A step with an empty text shows no box, and a box that is already open is neither opened
        // nor spoken again.
        if (guidedTutorial_Label.Text != "" && !Box.Active)
        {
            GameLog.Debug($"Displaying '{guidedTutorial_Label.Text}'");
            Box.Show();
            Speak();
            yield return guidedTutorial_TextBox.Forward();
        }

        // The hand comes only when the box stands open, and the lock is freed last, so no tap gets
        // in while the step is being built up.
        TurnOnHand();
        isAnimating = false;
    }

    private IEnumerator<Wait> GoOn()
    {
        // With two texts, the first call goes from 0 to 1 and shows the second; the next reaches 2
        // and closes the step. CloseText_IEnum then deals with the lock, so this must not free it
        // again.
        if (++currText >= Texts.Count)
        {
            yield return Wait.For(CloseText_IEnum());
            yield break;
        }

        GameLog.Debug($"Continuing text for step {currStep}!");
        SetUpText();
        TurnOnHand();
        isAnimating = false;
    }

    /// <summary>Its tail points up while it lies below the guide's feet.</summary>
    private void PlaceBox()
    {
        var height = list_TutorialSteps[currStep].boxHeight;
        // The parent is moved because the box itself belongs to its own position tween. An open
        // box glides to the new height, a closed one jumps there in 0 seconds.
        Box.Parent!.MoveTo(0, height, Box.Active ? guidedTutorial_TextBox.Duration : 0, Ease.InOut);
        guidedTutorial_TextBox_Sprite.FlipY = height < Guide.Y;
    }

    /// <summary>
    /// The routine is kept so that CloseText_IEnum can hush this speech when the step is closed
    /// early.
    /// </summary>
    private void Speak() => speech = narrator.Say(Texts[currText].text);
}
