/*
 * Builds a grade's posters from its lesson data and keeps currentPreviewIndex, on which the
 * scene's name, the label and the arrows depend. InstantiateVideoPreviews comes first, then
 * Initialize sets the first state. Calls of next and previous, also those from swipes, end in
 * Step, which restyles up to four posters and reports the change. ShowCurrentPreviewOnly ends the
 * choosing.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Lessons;

/// <summary>The row of a grade's posters, of which the middle one is chosen.</summary>
public sealed class AnimatedLesson_VideoSelection : Behaviour
{
    public Panel previewScrollViewPanel;
    public Grid previewUIGrid;
    public Button previousButton, nextButton;
    public ScaleTween tweenScale;
    public Label? videoNameLabel;
    public SwipeDetection swipeDetection;
    public SceneObject videoPreviewPrefab;
    public int currentPreviewIndex, minVideoCount = 1;
    [NotCopied] public List<AnimatedLesson_VideoPreview> previewList = [];
    public Action? OnPressNext, OnPressPrevious, OnVideoClipChanged;

    /// <summary>
    /// Null with an empty list or an index outside it; the two texts below then become empty.
    /// </summary>
    public AnimatedLesson_VideoPreview? currentPreview => previewList.ElementAtOrDefault(currentPreviewIndex);

    public string CurrentVideoName => currentPreview?.VideoName ?? "";

    public string CurrentScene => currentPreview?.AnimationScene ?? "";

    public void InstantiateVideoPreviews(VideoInfo[] infos)
    {
        previewList = [];
        foreach (var info in infos)
        {
            var preview = videoPreviewPrefab.Copy(previewUIGrid.Object).Get<AnimatedLesson_VideoPreview>();
            (preview.VideoName, preview.AnimationScene, preview.Object.Name) = (info.videoName, info.sceneName, info.sceneName);
            preview.SetPreviewSprite(info.sprite);
            preview.SetScrollViewPanel(previewScrollViewPanel);
            preview.Object.Show();
            previewList.Add(preview);
        }
    }

    public void Initialize()
    {
        // With minVideoCount 1 and five previews, 2 to 4 are hidden, 1 waits at the side and 0 is
        // chosen.
        foreach (var preview in previewList.Skip(minVideoCount + 1))
            preview.SetupFullyHide();
        previewList.ElementAtOrDefault(minVideoCount)?.SetupPartiallyShow();
        Select(0);
        currentPreview?.SetupFullyShow();
        Object.Hide();
        (swipeDetection.OnSwipeLeft, swipeDetection.OnSwipeRight) = (() => Swipe(previous), () => Swipe(next));
    }

    public void next() => Step(1, OnPressNext);

    public void previous() => Step(-1, OnPressPrevious);

    public void Show() => tweenScale.GrowIn();

    public void Hide() => tweenScale.ShrinkAway();

    /// <summary>The choice is final: no swipe and no tap changes it any more.</summary>
    public void ShowCurrentPreviewOnly()
    {
        previewList.ForEach(preview => preview.SetupFullyHide());
        currentPreview?.SetupFullyShow();
        previousButton.Object.Active = nextButton.Object.Active = swipeDetection.boxCollider2D.Enabled = false;
        videoNameLabel?.Object.Hide();
    }

    public void RepositionVideoPreview() => previewUIGrid.RepositionNow();

    public float GetTweenDuration() => tweenScale.Duration;

    private void Swipe(Action step)
    {
        // Half the distance, counted in minimums and rounded, is the number of steps: six minimums
        // give 3, one gives 0.5, which rounds to 0. Steps past the row's end do nothing, as Step
        // returns.
        for (var steps = MathF.Round(swipeDetection.swipeDistance / swipeDetection.minimumSwipeDistance / 2); steps >= 1; steps--)
            step();
    }

    /// <summary>
    /// The way is 1 or -1. From 2 with way 1, poster 1 hides, 4 comes to the side, 2 goes to the
    /// side and 3 is chosen.
    /// </summary>
    private void Step(int way, Action? pressed)
    {
        var from = currentPreviewIndex;
        // At either end there is no such poster, so nothing changes and no action is called.
        if (previewList.ElementAtOrDefault(from + way) is not { } chosen)
            return;
        previewList.ElementAtOrDefault(from - way)?.FullyHide();
        previewList.ElementAtOrDefault(from + 2 * way)?.PartiallyShow();
        previewList[from].PartiallyShow();
        chosen.FullyShow();
        // The index moves before the actions run, so their handlers read the new choice.
        Select(from + way);
        pressed?.Invoke();
        OnVideoClipChanged?.Invoke();
    }

    private void Select(int index)
    {
        currentPreviewIndex = index;
        videoNameLabel?.ShowTerm(CurrentVideoName);
        (previousButton.Object.Active, nextButton.Object.Active) = (index > 0, index < previewList.Count - 1);
    }
}
