using Tolvik.Engine;

namespace Tolvik.Screens.Accounts;

/// <summary>A form of several pages with a dot for each. A page that doesn't pass its check says why and stays.</summary>
public abstract class FormPages : AccountForm
{
    private const float SlideWidth = 60, SlideSeconds = 0.2f;

    public SceneObject[] pages;
    public Sprite[] dots;
    public PanelGeneralMessageScript panelGeneralMessage;

    public int signUpPageIndex { get; private set; }

    public static bool LooksLikeEmail(string text) => text.Contains('@', StringComparison.Ordinal) && text.Contains('.', StringComparison.Ordinal);

    protected override void OnCreated() => TurnTo(signUpPageIndex);

    public override void Submit()
    {
        if (FlawOf(signUpPageIndex) is { } flaw)
        {
            panelGeneralMessage.Warn(FailureMessages.Oops, flaw);
            return;
        }
        Passed(signUpPageIndex);
        if (signUpPageIndex == pages.Length - 1)
            Completed.Call();
        else
            nextPage();
    }

    public override void Back()
    {
        if (signUpPageIndex == 0)
            Cancel();
        else
            previousPage();
    }

    public override void Clear() => TurnTo(0);

    public void nextPage() => TurnTo(Math.Min(signUpPageIndex + 1, pages.Length - 1));

    public void previousPage() => TurnTo(Math.Max(signUpPageIndex - 1, 0));

    /// <summary>In English; null when the page will do.</summary>
    protected abstract string? FlawOf(int page);

    /// <summary>Called when a page was completed, to log how far people come.</summary>
    protected abstract void Passed(int page);

    protected void TurnTo(int page)
    {
        var way = Math.Sign(page - signUpPageIndex);
        signUpPageIndex = page;
        for (var i = 0; i < pages.Length; i++)
        {
            pages[i].Active = i == page;
            dots[i].Color = i == page ? Tint.Indigo.Lower : Tint.Grey.Upper;
        }
        if (way == 0 || !Object.ActiveInHierarchy)
            return;
        pages[page].LocalPosition = new(way * SlideWidth, 0, 0);
        pages[page].MoveTo(0, 0, SlideSeconds, Ease.Out);
        SelectFirstField();
    }
}
