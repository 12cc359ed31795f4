using Tolvik.Engine;

namespace Tolvik.Game.Adaptive;

/// <summary>
/// Decorates the scene by level. What belongs to the new level comes in, what doesn't goes out, and what belongs to both
/// stays. Objects with the animations "Appear" and "Disappear" come and go in motion.
/// </summary>
public sealed class AdaptiveLearningBackground : Behaviour
{
    public const string APPEAR_STATE_NAME = "Appear";
    public const string DISAPPEAR_STATE_NAME = "Disappear";

    /// <summary>Whatever was hidden below an object comes with it.</summary>
    public bool isShowingObjectIncludingChildren = true;
    public SceneObject?[] backgroundObjectsForLevelOne = [], backgroundObjectsForLevelTwo = [], backgroundObjectsForLevelThree = [],
        backgroundObjectsForLevelFour = [], backgroundObjectsForLevelFive = [];

    [NotCopied] public List<SceneObject> allBackgroundObjectList = [];
    [NotCopied] public SceneObject?[] lastShowingBackgroundObjects = [];

    protected override void OnCreated()
    {
        SceneObject?[][] levels =
            [backgroundObjectsForLevelOne, backgroundObjectsForLevelTwo, backgroundObjectsForLevelThree, backgroundObjectsForLevelFour, backgroundObjectsForLevelFive];
        allBackgroundObjectList = [.. levels.SelectMany(level => level).OfType<SceneObject>().Distinct()];
        foreach (var thing in allBackgroundObjectList)
        {
            thing.Add<AdaptiveLearningBackgroundObject>();
            thing.Hide();
        }
    }

    public void ShowLevelOne() => Show(backgroundObjectsForLevelOne);

    public void ShowLevelTwo() => Show(backgroundObjectsForLevelTwo);

    public void ShowLevelThree() => Show(backgroundObjectsForLevelThree);

    public void ShowLevelFour() => Show(backgroundObjectsForLevelFour);

    public void ShowLevelFive() => Show(backgroundObjectsForLevelFive);

    public void Show(SceneObject?[] showingObjects)
    {
        foreach (var thing in showingObjects.OfType<SceneObject>())
            if (!IsShowing(thing))
                BringIn(thing);
        foreach (var thing in lastShowingBackgroundObjects.Except(showingObjects).OfType<SceneObject>())
            if (IsShowing(thing))
                TakeOut(thing);
        lastShowingBackgroundObjects = showingObjects;
    }

    private static bool IsShowing(SceneObject thing) => thing.Find<AdaptiveLearningBackgroundObject>()?.isShowing == true;

    private void BringIn(SceneObject thing)
    {
        if (isShowingObjectIncludingChildren)
            ShowAll(thing);
        else
            thing.Show();
        foreach (var mark in isShowingObjectIncludingChildren ? thing.AllInChildren<AdaptiveLearningBackgroundObject>() : thing.All<AdaptiveLearningBackgroundObject>())
            mark.isShowing = true;
        thing.Find<Animator>()?.Play(APPEAR_STATE_NAME, 0);
    }

    private static void TakeOut(SceneObject thing)
    {
        thing.Get<AdaptiveLearningBackgroundObject>().isShowing = false;
        if (thing.Find<Animator>() is { } animator && animator.Has(DISAPPEAR_STATE_NAME))
            animator.Play(DISAPPEAR_STATE_NAME, 0);
        else
            thing.Hide();
    }

    private static void ShowAll(SceneObject thing)
    {
        thing.Show();
        foreach (var child in thing.Children)
            ShowAll(child);
    }
}

/// <summary>Marks a decoration and knows whether it is shown.</summary>
public sealed class AdaptiveLearningBackgroundObject : Behaviour
{
    [NotCopied] public bool isShowing;

    public void SetIsShowing(bool isShowing) => this.isShowing = isShowing;

    public bool GetIsShowing() => isShowing;
}
