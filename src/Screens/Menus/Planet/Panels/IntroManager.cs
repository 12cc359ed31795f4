using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

/// <summary>Pages that are swiped or tapped through. When they are closed they slide away and remove themselves.</summary>
public sealed class IntroManager : Behaviour
{
    private const float Arrived = 1.2f;

    public int numberOfPages = 3, pageWidth = 1440, dragPageChangeThreshhold = 200, currentPage;
    public float pageMovementRate = 8, dragPagePosAdjustMultiplier = 0.5f;
    public Label labelCloseButton;
    public string labelCloseButtonKeyword = "SKIP", labelCloseButtonPrefix = "[", labelCloseButtonSuffix = "]", sceneNameNext = "";
    public SceneObject panelMovable, panelIntroPanelRoot;
    public DraggableBox draggableBox;
    public bool isStartDrag, isClosing;

    public Handlers Closed { get; } = new();

    public void ClosePanel()
    {
        if (isClosing)
            return;
        SocialSdkManager.Instance?.LogClosedIntroductionSlides();
        MobileServicesManager.Instance?.LogClosedIntroductionSlides();
        isClosing = true;
        Closed.Call();
    }

    public void GoToNextScene()
    {
        if (sceneNameNext == "")
            GameLog.Warning("Warning: String 'sceneNameNext' is left empty in IntroManager's Inspector.");
        else
            SceneLoader.Load(sceneNameNext);
    }

    protected override void Start()
    {
        labelCloseButton.Text = labelCloseButtonPrefix + GameSetting.GetLocalizedString(labelCloseButtonKeyword) + labelCloseButtonSuffix;
        panelMovable.LocalPosition = new(2 * pageWidth, 0, 0);
    }

    protected override void Update()
    {
        if (Keys.Pressed(Key.Space) && Installation.IsDevelopment)
            ClosePanel();
        var target = isClosing ? -pageWidth * (numberOfPages + 1) : FollowFinger();
        if (isClosing && Math.Abs(panelMovable.X - target) < Arrived)
            panelIntroPanelRoot.Destroy();
        panelMovable.LocalPosition = Vector3.Lerp(panelMovable.LocalPosition, new(target + 1, 0, 0), pageMovementRate * GameClock.FrameTime);
    }

    /// <summary>Turns the page when a drag ends, and says where the strip belongs.</summary>
    private float FollowFinger()
    {
        var (pulled, isDragged) = (draggableBox.Object.X, draggableBox.isBeingDragged);
        if (isStartDrag && !isDragged)
        {
            currentPage -= Math.Abs(pulled) > dragPageChangeThreshhold ? Math.Sign(pulled) : 0;
            draggableBox.Object.LocalPosition = draggableBox.startPosition;
        }
        (currentPage, isStartDrag) = (Math.Clamp(currentPage, 0, numberOfPages - 1), isDragged);
        return (isDragged ? pulled * dragPagePosAdjustMultiplier : 0) - currentPage * pageWidth;
    }
}

/// <summary>A dot or an arrow of the pages.</summary>
public sealed class CurrentPageScaleAdjust : Behaviour
{
    public enum InteractType { singleAndFixedPage, moveToNextPage, moveToPreviousPage }

    public IntroManager introManager;
    public InteractType buttonType;

    /// <summary>A dot's page; for an arrow the page on which it hides.</summary>
    public int pageNumber = 1;
    public float scaleChangeRate = 4, currentScale;
    public BoxCollider mCol;

    public void TappedOn() => introManager.currentPage = buttonType switch
    {
        InteractType.moveToNextPage => introManager.currentPage + 1,
        InteractType.moveToPreviousPage => introManager.currentPage - 1,
        _ => pageNumber,
    };

    protected override void Update()
    {
        var isHere = introManager.currentPage == pageNumber;
        var size = introManager.isClosing ? 0 : buttonType == InteractType.singleAndFixedPage ? isHere ? 1 : 0.5f : isHere ? 0 : 1;
        currentScale = Kit.MoveTowards(currentScale, size, scaleChangeRate * GameClock.FrameTime);
        (Object.LocalScale, mCol.Enabled) = (new(currentScale), !isHere && !introManager.isClosing);
    }
}
