using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

// How the table of contents slides in and turns its pages.
public sealed partial class UserInformationWindow
{
    /// <summary>Each type has its pages on a band of its own, so far from the next.</summary>
    private const float BandOffset = 10000;

    public int panelTableOfContentsCurrentPage;

    private bool panelTableOfContentsIsDragging;

    /// <summary>An empty table has its one empty page.</summary>
    private int PageCount => Math.Max(1, Pages?.Count ?? 0);

    private float PagesX
    {
        get => contents.panelTableOfContentsScrollView.Object.X;
        set => contents.panelTableOfContentsScrollView.MoveBy(new(value - PagesX, 0));
    }

    private float CurrentPageX =>
        -contents.panelTableOfContentsPageWidth * panelTableOfContentsCurrentPage - BandOffset * panelTableOfContentsType;

    public void TableOfContentsSwitchPageLeft() => StepPage(-1);

    public void TableOfContentsSwitchPageRight() => StepPage(1);

    public void TableOfContentsDragOn() => panelTableOfContentsIsDragging = true;

    /// <summary>The pages slide on with the finger, also past the last one to the first.</summary>
    public void TableOfContentsDragOff()
    {
        panelTableOfContentsIsDragging = false;
        var dragged = PagesX - CurrentPageX;
        if (Math.Abs(dragged) > contents.panelTableOfContentsPageSwitchThreshold && PageCount > 1 && TurnPage(-Math.Sign(dragged)))
            PagesX = CurrentPageX + dragged - Math.Sign(dragged) * contents.panelTableOfContentsPageWidth;
    }

    private void StepPage(int way)
    {
        if (!panelTableOfContentsTopicDetailsDisplay && TurnPage(way))
            PagesX = CurrentPageX;
    }

    /// <summary>Returns whether it went round, from one end to the other.</summary>
    private bool TurnPage(int way)
    {
        var next = panelTableOfContentsCurrentPage + way;
        panelTableOfContentsCurrentPage = (next + PageCount) % PageCount;
        return next != panelTableOfContentsCurrentPage;
    }

    private void JumpToPage(int page)
    {
        panelTableOfContentsCurrentPage = page;
        PagesX = CurrentPageX;
    }

    private void MoveTableOfContents()
    {
        var (panel, hidden) = (contents.panelTableOfContents, contents.panelTableOfContentsHidePosition.Y);
        ScaleTopicDetails();
        if (!panel.Active)
            return;
        panel.LocalPosition = Vector3.UnitY * Eased(panel.Y, displayTableOfContents ? 0 : hidden);
        panel.Active = displayTableOfContents || panel.Y != hidden;
        if (!panelTableOfContentsIsDragging && Pages is not null)
            PagesX = Eased(PagesX, CurrentPageX);
    }

    /// <summary>Easing alone would never arrive.</summary>
    private float Eased(float from, float to) =>
        Math.Abs(to - from) < 1 ? to : Kit.Lerp(from, to, contents.panelTableOfContentsLerpRate * GameClock.FrameTime);
}
