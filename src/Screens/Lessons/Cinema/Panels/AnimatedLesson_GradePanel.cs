/*
 * Moves one grade between closed and open inside the sliding list, and leads from play to the
 * lesson's scene. Initialize puts the parts in their closed state. OnClick then starts Open, which
 * slides the list, runs the tweens and sets isPanelOpen only at the end. Close goes back the same
 * way and ends in closeReset. ReadyToLoadAnimatedLesson fixes the choice, prints the ticket and
 * passes the scene's name to OnLoadSceneEvent. Other code hears of these stages through the On...
 * actions, which may be null.
 */
using System.Numerics;
using Tolvik.Engine;
using static Tolvik.Game.Core.GameSetup;

namespace Tolvik.Screens.Lessons;

/// <summary>One grade in the cinema's list. A tap opens it on its lessons, and it prints the ticket for the one that is chosen.</summary>
public sealed class AnimatedLesson_GradePanel : Behaviour, IClicked
{
    internal const string Template = "Prefabs/AnimatedLesson_GradePanel";

    private const float TimeToTicket = 0.5f;

    public Color panelColor, panelInnerColor, panelThicknessColor;
    public Label label, numeral;
    public List<Sprite> panelColorSprites = [], panelInnerColorSprites = [], panelThicknessColorSprites = [];

    /// <summary>The first lessons' posters, small, on the closed panel.</summary>
    public List<Sprite> thumbnails = [];

    /// <summary>Where the list holds it while it is open.</summary>
    public Vector3 top;
    public Panel panel;
    public int originalDepth, expandDepth;
    public EventTrigger closeClicker;
    public BoxCollider boxCollider2D, blocker2D;
    public PositionTween tweenPos;
    public ScaleTween tweenScale;
    public AnimatedLesson_VideoSelection videoSelection;
    public AnimatedLesson_TicketSlot ticketSlot;
    public AnimatedLesson_PlayButton playButton;
    public bool isPanelOpen;
    public Panel? uiGridPanel;
    public Action? OnPanelOpen, OnPanelBeginClose, OnPanelClose;
    public Action<AnimatedLesson_GradePanel>? OnSetCurrentPanel;
    public Action<string>? OnLoadSceneEvent;
    public Action<bool>? OnReadyToLoadAnimatedLessonValueChanged;

    public GameGrade GameGrade { get; set; }

    /// <summary>
    /// The action runs at each assignment, even of an equal value, so Initialize already reports
    /// false to whoever has subscribed by then.
    /// </summary>
    public bool IsReadyToLoadAnimatedLesson
    {
        get;
        private set
        {
            field = value;
            OnReadyToLoadAnimatedLessonValueChanged?.Invoke(value);
        }
    }

    public AnimatedLesson_PlayButton PlayButton => playButton;

    public AnimatedLesson_TicketSlot TicketSlot => ticketSlot;

    private ScrollView? dragScrollView => uiGridPanel?.Object.Find<ScrollView>();

    private IEnumerable<SceneObject> panelThicknessObjects => panelThicknessColorSprites.Select(sprite => sprite.Object);

    /// <summary>Called once, after label, grade, colours, list and previews were set.</summary>
    public void Initialize()
    {
        EnableClick();
        TakeOverList(false);
        DisableCloseClicker();
        IsReadyToLoadAnimatedLesson = false;
        videoSelection.Initialize();
        playButton.Initialize();
        ticketSlot.Initialize();
        panelColorSprites.ForEach(sprite => sprite.Color = panelColor);
        panelInnerColorSprites.ForEach(sprite => sprite.Color = panelInnerColor);
        panelThicknessColorSprites.ForEach(sprite => sprite.Color = panelThicknessColor);
        // A grade three above KINDERGARTEN shows 3, and KINDERGARTEN itself or anything below it
        // shows K.
        numeral.ShowTerm(GameGrade > GameGrade.KINDERGARTEN ? $"{GameGrade - GameGrade.KINDERGARTEN}" : "K");
        // Zip ends with the shorter list: with three thumbnails and two previews, the third
        // thumbnail is left as it was.
        foreach (var (thumbnail, preview) in thumbnails.Zip(videoSelection.previewList))
        {
            thumbnail.Picture = preview.previewSprite.Picture;
            thumbnail.Object.Show();
        }
    }

    public AnimatedLesson_VideoSelection GetVideoSelection() => videoSelection;

    public void SetColors(Color color, Color inner, Color thickness) =>
        (panelColor, panelInnerColor, panelThicknessColor) = (color, inner, thickness);

    public void SetPanelLabelText(string text) => label.ShowTerm(text);

    public void SetUIGridPanel(Panel list) => uiGridPanel = list;

    public void SetPlayButtonOnClick(Action? action) => playButton.OnClickEvent += action;

    public void RemovePlayButtonOnClick(Action? action) => playButton.OnClickEvent -= action;

    public void EnableClick() => boxCollider2D.Enabled = true;

    public void DisableClick() => boxCollider2D.Enabled = false;

    public void EnableCloseClicker() => closeClicker.Object.Show();

    public void DisableCloseClicker() => closeClicker.Object.Hide();

    public void OnClick()
    {
        GameLog.Debug("Panel onclick");
        if (!isPanelOpen)
            Open();
    }

    /// <summary>
    /// The list is locked and the panel put in front before the slide starts, and the row is laid
    /// out before it is shown. isPanelOpen stays false until RunOpening ends, so Close does nothing
    /// before that.
    /// </summary>
    public void Open()
    {
        TakeOverList(true);
        OnPanelOpen?.Invoke();
        EnableCloseClicker();
        videoSelection.RepositionVideoPreview();
        OnSetCurrentPanel?.Invoke(this);
        moveTo(() => StartRoutine(RunOpening()));
    }

    public void Close()
    {
        if (!isPanelOpen)
        {
            GameLog.Debug("Panel is not open! cannot close");
            return;
        }

        // The clicker goes first because isPanelOpen stays true until closeReset, so the check
        // above would let a second Close through while this one runs.
        DisableCloseClicker();
        OnPanelBeginClose?.Invoke();
        StartRoutine(RunClosing());
    }

    public void ReadyToLoadAnimatedLesson()
    {
        IsReadyToLoadAnimatedLesson = true;
        playButton.Hide();
        // The scene's name is read only when the ticket's animation has ended, so the choice must
        // be fixed before the wait begins.
        videoSelection.ShowCurrentPreviewOnly();
        DisableCloseClicker();
        After(TimeToTicket, () =>
        {
            ticketSlot.Show();
            ticketSlot.PopUpTicket(() => OnLoadSceneEvent?.Invoke(videoSelection.CurrentScene));
        });
    }

    /// <summary>
    /// Takes the list's own target position, not the panel's. Without a clipped list nothing moves
    /// and finished isn't called.
    /// </summary>
    public void moveToTarget(Vector3 target, Action? finished, float strength)
    {
        if (uiGridPanel is { Clips: true })
            uiGridPanel.Object.SpringTo(target, strength, finished);
    }

    /// <summary>
    /// Only the y axis counts, so the list keeps its x. Bring passes arrived on only when it slides
    /// a clipped list; with no such list neither RunOpening nor closeReset would follow.
    /// </summary>
    private void moveTo(Action arrived) => uiGridPanel.Bring(Object, top, Vector3.UnitY, arrived);

    /// <summary>An open panel lies in front, and no finger moves the list below it.</summary>
    private void TakeOverList(bool isOpen)
    {
        dragScrollView?.Enabled = !isOpen;
        (blocker2D.Enabled, panel.Depth) = (isOpen, isOpen ? expandDepth : originalDepth);
    }

    private IEnumerator<Wait> RunOpening()
    {
        foreach (var thing in panelThicknessObjects)
            thing.Show();
        tweenScale.Forward();
        yield return tweenPos.Forward().Duration;
        videoSelection.Show();
        playButton.Show();
        yield return videoSelection.GetTweenDuration();
        // Only now do Close and a tap on a poster take effect.
        isPanelOpen = true;
    }

    private IEnumerator<Wait> RunClosing()
    {
        playButton.Hide();
        videoSelection.Hide();
        yield return videoSelection.GetTweenDuration();
        tweenScale.Reverse();
        yield return tweenPos.Reverse().Duration;
        foreach (var thing in panelThicknessObjects)
            thing.Hide();
        // Bring measures where the panel stands at the call, so tweenPos must have finished its
        // way back first.
        moveTo(closeReset);
    }

    private void closeReset()
    {
        isPanelOpen = false;
        TakeOverList(false);
        // A late grade at the top leaves a gap below it: the list glides back until it fills its window.
        dragScrollView?.OnScroll(0);
        // Comes last, so that listeners find the panel marked closed and the list free to move.
        OnPanelClose?.Invoke();
    }
}
