/*
 * Shows the service's notice as a small board on a wall and enlarges it on a tap. SetUpNoticeboard
 * fills in the pictures, or shows noNotices when either is missing. Opening moves popUp from its
 * wall to the layer for pop-ups without a visible jump, grows it with four tweens and swaps the
 * thumbnail for the full content; closing runs the same steps backwards. The parent of popUp is
 * the state: IsOnWall decides which of the two may start. OnCreated has to run first, while the
 * board still hangs on its wall, because it records the place to return to.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

/// <summary>The board with the service's notice. Tapped, it leaves its wall and grows until the notice can be read.</summary>
public sealed class Hub_Noticeboard : Behaviour
{
    private const float Top = 0, Middle = 0.5f;

    [NotCopied] public SceneObject originalParent;
    public SceneObject closeButton;
    [NotCopied] public AlphaTween closeButton_TweenAlpha;
    public SceneObject screen;
    public BoxCollider screen_Collider2D;
    [NotCopied] public WidthTween screen_TweenWidth;
    [NotCopied] public HeightTween screen_TweenHeight;
    public SceneObject popUp;
    [NotCopied] public PositionTween popUp_TweenPos;
    [NotCopied] public ScaleTween popUp_TweenSca;
    public Panel scrollView_UiPanel;
    [NotCopied] public AlphaTween scrollView_TweenAlpha;
    [NotCopied] public ScrollBar scrollView_UiProgressBar;
    public SceneObject noNotices;
    public Sprite content, thumbnail;
    public float swipeInvalidDuration, swipeInvalidDelay;
    public Vector2 swipe_StartPos, swipe_EndPos;

    private ScrollView scrollView;
    private Vector3 placeOnWall;
    private int depthOnWall;

    private bool IsOnWall => popUp.Parent == originalParent;

    /// <summary>
    /// The height left for the notice once the screen is fully grown, whatever its size now. With a
    /// target of 1380 and offsets of −40 at the top and 40 at the bottom it is 1300.
    /// </summary>
    private float VisibleHeight
    {
        get
        {
            var anchor = scrollView.Object.Get<Anchor>();
            return screen_TweenHeight.To + anchor.Top.Offset - anchor.Bottom.Offset;
        }
    }

    private Tween[] Growth => [popUp_TweenPos, popUp_TweenSca, screen_TweenWidth, screen_TweenHeight];

    public void SetUpNoticeboard()
    {
        var hasNotice = Hub_GetAPI.noticeboard_Content is not null && Hub_GetAPI.noticeboard_Thumbnail is not null;
        if (hasNotice)
        {
            (content.Picture, thumbnail.Picture) = (Hub_GetAPI.noticeboard_Content, Hub_GetAPI.noticeboard_Thumbnail);
            // The full picture sets its own height, which RunOpening later compares with
            // VisibleHeight to decide whether the notice scrolls.
            content.Height = (int)content.Picture!.Height;
        }

        screen.Active = thumbnail.Object.Active = hasNotice;
        noNotices.Active = !hasNotice;
        content.Object.Hide();
        GameLog.Debug("Noticeboard Finished Set Up");
    }

    public void Noticeboard_Open()
    {
        if (IsOnWall && !isGuidedTutorial)
            RunLocked(RunOpening());
    }

    public void Noticeboard_Close()
    {
        if (!IsOnWall)
            RunLocked(RunClosing());
    }

    protected override void OnCreated()
    {
        (originalParent, placeOnWall, depthOnWall) = (popUp.Parent!, popUp.LocalPosition, popUp.Get<Panel>().Depth);
        scrollView = scrollView_UiPanel.Object.Get<ScrollView>();
        scrollView_UiProgressBar = scrollView.VerticalBar!;
        (closeButton_TweenAlpha, scrollView_TweenAlpha) = (closeButton.Get<AlphaTween>(), scrollView.Object.Get<AlphaTween>());
        (screen_TweenWidth, screen_TweenHeight) = (screen.Get<WidthTween>(), screen.Get<HeightTween>());
        (popUp_TweenPos, popUp_TweenSca) = (popUp.Get<PositionTween>(), popUp.Get<ScaleTween>());
        (screen_TweenWidth.From, screen_TweenHeight.From) = (screen_TweenWidth.Value, screen_TweenHeight.Value);
        GrowFromHere();
        // All four tweens get one duration, so that Resize can return a single one and its caller
        // still waits for the whole growth.
        foreach (var tween in Growth)
            tween.Reset().Duration = popUp_TweenPos.Duration;
        closeButton_TweenAlpha.Reset().Duration = scrollView_TweenAlpha.Reset().Duration;
        content.Picture = thumbnail.Picture = null;
        swipeInvalidDelay = 1;
        LetScroll(false);
    }

    private static void Track(string label) => TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.HUB, "Noticeboard", label);

    private IEnumerator<Wait> RunOpening()
    {
        // The board flies back to where it was seen, so the camera must stay.
        StopZivoreroMove();
        PlaySound("open");
        screen_Collider2D.Enabled = false;
        // OnStage is evaluated before Hang changes the parent, so it still gives the place on the
        // wall. The depth puts the notice one above the panel of closeButton.
        Hang(GetForPopUpsObj, new(popUp.OnStage(default), 0), closeButton.Get<Panel>().Depth + 1);
        closeButton.Show();
        // Forward fades the pictures out here, since this tween runs from 1 to 0. The swap in
        // Resize then happens unseen, and Reverse fades the new picture in.
        scrollView_TweenAlpha.Forward();
        yield return closeButton_TweenAlpha.Forward();

        // Place and scale now count from the new parent, so the start recorded in OnCreated no
        // longer fits. Closing shrinks back to this same start.
        GrowFromHere();
        yield return Resize(isOpen: true);

        LetScroll(content.Height > VisibleHeight);
        yield return scrollView_TweenAlpha.Reverse();
        Track("Opened");
    }

    private IEnumerator<Wait> RunClosing()
    {
        PlaySound("close");
        scrollView_TweenAlpha.Forward();
        yield return closeButton_TweenAlpha.Reverse();

        // The thumbnail lies in the same scroll view, so the view must return to the middle before
        // the thumbnail is shown again.
        LetScroll(false);
        yield return Resize(isOpen: false);

        yield return scrollView_TweenAlpha.Reverse();
        closeButton.Hide();
        Hang(originalParent, placeOnWall, depthOnWall);
        screen_Collider2D.Enabled = true;
        Track("Closed");
    }

    /// <summary>Wall and pop-ups are seen by two cameras, so the same spot on the screen is another place in each.</summary>
    private void Hang(SceneObject parent, Vector3 place, int depth)
    {
        popUp.SetParent(parent, Keep.Local);
        popUp.LocalPosition = place;
        popUp.Get<Panel>().Depth = scrollView_UiPanel.Depth = depth;
    }

    private void GrowFromHere() => (popUp_TweenPos.From, popUp_TweenSca.From) = (popUp.LocalPosition, popUp.LocalScale);

    private Tween Resize(bool isOpen)
    {
        (content.Object.Active, thumbnail.Object.Active) = (isOpen, !isOpen);
        foreach (var tween in Growth)
            tween.Play(backward: !isOpen);
        return popUp_TweenPos;
    }

    /// <summary>What scrolls begins at its top; all else rests in the middle.</summary>
    private void LetScroll(bool scrolls)
    {
        scrollView.Enabled = content.Object.Get<BoxCollider>().Enabled = scrollView_UiProgressBar.Object.Active = scrolls;
        scrollView_UiProgressBar.Value = scrolls ? Top : Middle;
        // A notice of 1500 in a view of 1300 overhangs by 200. Scrolling starts at Top, so y is
        // 200 * (0 − 0.5) = −100; at Middle the factor is 0 and y is 0.
        var y = (content.Height - VisibleHeight) * (scrollView_UiProgressBar.Value - Middle);
        // MoveBy takes a distance, so the present Y is subtracted to end exactly at y.
        scrollView.MoveBy(new(0, y - scrollView.Object.Y));
    }
}
