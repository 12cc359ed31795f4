/*
 * Plays the tutorial one step at a time, with currStep and currText marking the place in the list.
 * ShowStep places the box, lets the guide walk or gesture, opens the box and sets the hand.
 * ContinueText goes on by one line, and after the last one CloseText_IEnum shuts the box and, at
 * some steps, leads the guide on to the next room. The lock isAnimating guards all this: a routine
 * runs while it is held, and has to end by releasing it or handing it on.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Hub.Hub_SceneManager;

namespace Tolvik.Game.Hub;

/// <summary>
/// The guide who shows a new child the hub. This shows and closes the steps; what the child does in the rooms leads from
/// one to the next. It runs on every visit until its ending has reached the service.
/// </summary>
public sealed partial class Hub_GuidedTutorial : Behaviour
{
    public const string Hello = "NPC Guide - Hello", Excited = "NPC Guide - Excited", Happy = "NPC Guide - Happy";
    public const float HelloTime = 1.75f, JoyTime = 2;

    private static readonly Shared<Hub_GuidedTutorial?> Newest = new(() => null);
    private static readonly Shared<int> Step = new(() => 0), Text = new(() => 0);
    private static readonly Shared<string> Won = new(() => "");
    private static readonly Shared<string[]> Placed = new(() => []);

    public SceneObject guidedTutorial_Obj, guidedTutorial_Blocker;
    public Label guidedTutorial_Label;
    public PositionTween guidedTutorial_TextBox;
    [NotCopied] public Sprite guidedTutorial_TextBox_Sprite;
    public List<TutorialTextList> list_TutorialSteps = [];
    public SceneObject room_ToShipInterior, room_ToShipExterior, room_RewardSystem1, room_Shop, fastTravelPortal, obj_Door;
    public Animator npc_Animator;
    public PositionTween npc_TweenPos;
    public SceneObject hand, button_FastTravel;
    public Animator door_ToExterior;
    public List<SceneObject> list_ObjectsToDisableDuringGuidedTutorial = [];
    public Narrator narrator;

    private Routine? speech;

    public static Hub_GuidedTutorial? _this => Newest.Value;

    /// <summary>0 to 14. Each visit starts it anew, like <see cref="currText"/>.</summary>
    public static int currStep { get => Step.Value; set => Step.Value = value; }

    public static int currText { get => Text.Value; set => Text.Value = value; }

    /// <summary>What the tutorial's draw has won, and what then stands in the building. Only its ending tells the service.</summary>
    public static string itemToUnlock { get => Won.Value; set => Won.Value = value; }

    public static string[] newSelectedList { get => Placed.Value; set => Placed.Value = value; }

    public static SceneObject GetHand => _this!.hand;

    public static PositionTween GetNPCTweenPos => _this!.npc_TweenPos;

    private List<TutorialText> Texts => list_TutorialSteps[currStep].list_TutorialTexts;

    private SceneObject Box => guidedTutorial_TextBox.Object;

    public static void GoToStep(int i) => currStep = i;

    public static void DisableObjectsForTutorial() => _this!.list_ObjectsToDisableDuringGuidedTutorial.ForEach(thing => thing.Hide());

    public static void TurnOffHand() => GetHand.Hide();

    public static void _ContinueText() => _this!.ContinueText();

    /// <summary>Shows the present step. The caller holds the lock, and this releases it.</summary>
    public static IEnumerator<Wait> StartTutorial_IEnum() => _this!.ShowStep();

    /// <summary>
    /// A call while the lock is held is dropped, not queued, so a quick second tap can't skip a
    /// line.
    /// </summary>
    public void ContinueText()
    {
        if (TryLock())
            StartRoutine(GoOn());
    }

    /// <summary>
    /// Speaks only if the box is already open. When it is closed, ShowStep speaks after opening it,
    /// so the line is said once.
    /// </summary>
    public void SetUpText()
    {
        guidedTutorial_Label.ShowTerm(Texts[currText].text);
        if (Box.Active)
            Speak();
    }

    /// <summary>
    /// Hand and blocker are opposites: a line that points at something lifts the blocker so that
    /// the child can touch it, and any other line keeps the blocker up.
    /// </summary>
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
        // GoOn has counted past the last line, so without this the next step would start at a
        // wrong line or beyond its list.
        currText = 0;
        TurnOffHand();
        narrator.Hush(speech);
        yield return guidedTutorial_TextBox.Reverse().Duration;
        Box.Hide();

        // With 15 steps in the list, this is step 14. The lock is released before Arrived is
        // called, so its listeners find it free.
        if (currStep >= list_TutorialSteps.Count - 1)
        {
            yield return Wait.For(RunEnding());
            isAnimating = false;
            Hub_SceneManager._this!.Arrived.Call();
        }
        else if (currStep == 1)
        {
            // The door's position is relative to its room, so the two are added: a room at 3000
            // with a door at -400 gives 2600.
            yield return Wait.For(WalkTogether(room_ToShipExterior.LocalPosition.X + obj_Door.LocalPosition.X, guideSide: 1));
            yield return Wait.For(LeaveThroughDoor());
            isAnimating = false;
            Hub_FastTravel._GoToExterior();
        }
        else if (currStep == 2)
        {
            yield return Wait.For(WalkTogether(room_RewardSystem1.LocalPosition.X, guideSide: -1));
            // The lock is still held here. EndAction carries it into step 3, whose ShowStep
            // releases it.
            EndAction(3);
        }
        else if (currStep == 10)
        {
            yield return Wait.For(WalkTogether(room_Shop.LocalPosition.X + fastTravelPortal.LocalPosition.X, guideSide: 1));
            EndAction(11);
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

    private IEnumerator<Wait> ShowStep()
    {
        GameLog.Debug("Starting Guided Tutorial Step " + currStep);
        SetUpText();
        PlaceBox();
        guidedTutorial_Obj.Show();
        if (currStep == 13)
            button_FastTravel.Show();
        if (currStep is 0 or 1)
            yield return WalkIn();
        // Steps without a gesture give null and skip the wait. Step 0 waits 1.75 seconds, step 6
        // waits 2.
        if (currStep switch { 0 or 1 => Hello, 2 => Excited, 6 or 10 => Happy, _ => null } is { } gesture)
        {
            npc_Animator.Play(gesture);
            yield return gesture == Hello ? HelloTime : JoyTime;
        }

        guidedTutorial_TextBox_Sprite.FlipX = currStep is 2 or 3 or 6 or 7 or 9 or 10 or 13 or 14;
        // A blank line opens no box. A box that is still open is skipped as well, because
        // SetUpText has already spoken its line.
        if (guidedTutorial_Label.Text != "" && !Box.Active)
        {
            GameLog.Debug($"Displaying '{guidedTutorial_Label.Text}'");
            Box.Show();
            Speak();
            yield return guidedTutorial_TextBox.Forward();
        }

        TurnOnHand();
        isAnimating = false;
    }

    private IEnumerator<Wait> GoOn()
    {
        // With two lines, the first call goes from 0 to 1 and shows the second; the next reaches 2
        // and closes the step.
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
        // Moves the parent, because the box's own position belongs to its tween. An open box
        // glides there, a closed one jumps.
        Box.Parent!.MoveTo(0, height, Box.Active ? guidedTutorial_TextBox.Duration : 0, Ease.InOut);
        guidedTutorial_TextBox_Sprite.FlipY = height < Guide.LocalPosition.Y;
    }

    private void Speak() => speech = narrator.Say(Texts[currText].text);
}
