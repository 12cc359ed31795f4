using Tolvik.Engine;

namespace Tolvik.Game.Hub;

/// <summary>What the rest of the hub asks of the tutorial. In a scene that has none, no visit is a guided one.</summary>
public abstract class Hub_GuidedTutorial : Behaviour
{
    private static readonly Shared<Hub_GuidedTutorial?> Newest = new(() => null);
    private static readonly Shared<int> Step = new(() => 0), Text = new(() => 0);
    private static readonly Shared<string> Won = new(() => "");
    private static readonly Shared<string[]> Placed = new(() => []);

    /// <summary>Moves the guide.</summary>
    public PositionTween npc_TweenPos;

    public SceneObject hand;

    public static Hub_GuidedTutorial? _this => Newest.Value;

    /// <summary>0 to 14. Each visit starts it anew, like <see cref="currText"/>.</summary>
    public static int currStep { get => Step.Value; set => Step.Value = value; }

    public static int currText { get => Text.Value; set => Text.Value = value; }

    /// <summary>What the tutorial's draw has won, and what then stands in the building. Only its ending tells the service.</summary>
    public static string itemToUnlock { get => Won.Value; set => Won.Value = value; }

    public static string[] newSelectedList { get => Placed.Value; set => Placed.Value = value; }

    public static SceneObject GetHand => _this!.hand;

    public static PositionTween GetNPCTweenPos => _this!.npc_TweenPos;

    /// <summary>This is a tutorial visit, and it has come to this step.</summary>
    public static bool IsAt(int step) => Hub_SceneManager.isGuidedTutorial && currStep == step;

    /// <summary>For an action that belongs to one step: false in a tutorial visit at any other.</summary>
    public static bool Allows(int step) => !Hub_SceneManager.isGuidedTutorial || currStep == step;

    public static void DisableObjectsForTutorial() => Hub_SceneManager._this!.hiddenInTutorial.ForEach(thing => thing.Hide());

    public static void TurnOffHand() => _this?.hand.Hide();

    public static void _ContinueText() => _this!.ContinueText();

    /// <summary>Shows the present step. The caller holds the lock, and this releases it.</summary>
    public static IEnumerator<Wait> StartTutorial_IEnum() => _this!.ShowStep();

    /// <summary>In a tutorial visit: goes on in the text and waits until the lock is free. The caller doesn't hold it.</summary>
    public static IEnumerator<Wait> AdvanceText()
    {
        if (!Hub_SceneManager.isGuidedTutorial)
            yield break;
        _ContinueText();
        if (Hub_SceneManager.isAnimating)
            yield return Hub_SceneManager.UntilUnlocked();
    }

    /// <summary>Ends an action that holds the lock: with the present step in a tutorial visit, else by releasing it.</summary>
    public static void ShowStepOrUnlock()
    {
        if (Hub_SceneManager.isGuidedTutorial)
            _this!.StartRoutine(StartTutorial_IEnum());
        else
            Hub_SceneManager.isAnimating = false;
    }

    /// <summary>Takes the free lock for an action. A tutorial visit first comes to this step and goes on in its text.</summary>
    public static IEnumerator<Wait> BeginAction(int step)
    {
        if (Hub_SceneManager.isGuidedTutorial)
        {
            currStep = step;
            yield return Wait.For(AdvanceText());
        }

        Hub_SceneManager.isAnimating = true;
    }

    /// <summary><see cref="ShowStepOrUnlock"/> for an action that leads to this step.</summary>
    public static void EndAction(int step)
    {
        if (Hub_SceneManager.isGuidedTutorial)
            currStep = step;
        ShowStepOrUnlock();
    }

    public abstract void ContinueText();

    protected abstract IEnumerator<Wait> ShowStep();

    protected override void OnCreated() => Newest.Value = this;
}
