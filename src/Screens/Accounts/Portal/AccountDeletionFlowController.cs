using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Accounts;

/// <summary>A strip of pages that deletes a parent's account: which one it is, its password, and a last question.</summary>
public sealed class AccountDeletionFlowController : Behaviour
{
    /// <summary>As they lie on the strip, from the left.</summary>
    public enum Page { Info, One, Two, Three }

    public const int PagePitch = 980;

    private const float SlideSeconds = 0.25f;

    /// <summary>Holds the pages and nothing else.</summary>
    public SceneObject pageContainer;

    /// <summary>It stays when the pop-up around the strip has closed.</summary>
    public SceneObject completionPage;
    public SceneObject loadingObject;
    public Label accountNameLabel, accountEmailLabel, errorMessageLabel;
    public FormField passwordInputField;

    [NotCopied] public Action? onAccountDeletedCallback;

    private string accountUserId = "", accountEmail = "";
    private Page page;
    private Routine? sliding;

    /// <summary>The first page was left by its way back.</summary>
    public Handlers Cancelled { get; } = new();

    public static float PlaceOf(Page page) => (page - Page.One) * PagePitch;

    public void SetUp(string accountUserId, string accountName, string accountEmail)
    {
        (this.accountUserId, this.accountEmail) = (accountUserId, accountEmail);
        (accountNameLabel.Text, accountEmailLabel.Text) = (accountName, accountEmail);
    }

    public void Reset()
    {
        page = Page.One;
        pageContainer.LocalPosition = default;
        ShowOnlyThePage();
        completionPage.Hide();
        passwordInputField.Clear();
        errorMessageLabel.Text = "";
    }

    public void ClickToViewInfoPage() => MoveToPage(Page.Info);

    public void ClickToViewPageOne() => MoveToPage(Page.One);

    public void ClickToViewPageTwo() => MoveToPage(Page.Two);

    public void ClickToViewPageThree()
    {
        errorMessageLabel.Text = "";
        if (passwordInputField.Require())
            MoveToPage(Page.Three);
    }

    public void ClickToDeleteUserAccount() =>
        ParentRequests.DeleteAccount(accountUserId, accountEmail, passwordInputField.Value).Send(this, OnDeletingUserAccountComplete, loadingObject);

    /// <summary>What the Return key does: it turns the pages, but never deletes the account.</summary>
    public void Next()
    {
        if (page == Page.Two)
            ClickToViewPageThree();
        else if (page != Page.Three)
            MoveToPage(page + 1);
    }

    public void Back()
    {
        if (page == Page.One)
            Cancelled.Call();
        else
            MoveToPage(page == Page.Three ? Page.Two : Page.One);
    }

    private void MoveToPage(Page target)
    {
        page = target;
        sliding?.Stop();
        sliding = StartRoutine(RunSliding());
    }

    private IEnumerator<Wait> RunSliding()
    {
        pageContainer.Child((int)page).Show();
        Pointer.Selected = null;
        if (page == Page.Two)
            passwordInputField.input.Select();
        yield return pageContainer.MoveTo(-PlaceOf(page), 0, SlideSeconds, Ease.InOut);
        ShowOnlyThePage();
    }

    /// <summary>Hides the other pages, which would still react to keys.</summary>
    private void ShowOnlyThePage()
    {
        foreach (var (i, each) in pageContainer.Children.Index())
            each.Active = i == (int)page;
    }

    private void OnDeletingUserAccountComplete(Answer<ServerResponse> answer)
    {
        if (answer.Succeeded)
        {
            passwordInputField.Clear();
            completionPage.Show();
            Object.Hide();
            onAccountDeletedCallback?.Invoke();
            return;
        }
        errorMessageLabel.Text = "* " + GameSetting.GetLocalizedString(answer switch
        {
            { MustWait: true } => AccountRules.TooManyTries,
            { WasRefused: true } => "Your email and password do not match.",
            { Status: ResponseStatusType.FAILED_WITH_OFFLINE } => "You are currently offline.",
            { Status: ResponseStatusType.FAILED_WITH_UNAUTHORISED } => "Please log out and log in again.",
            _ => FailureMessages.ConnectionTrouble,
        });
        MoveToPage(Page.Two);
    }
}
