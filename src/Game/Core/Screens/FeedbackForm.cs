using System.Globalization;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Core;

/// <summary>
/// A grown-up writes what they think of the game. It goes to the service with a picture of the screen as it was, and with
/// the questions of the game that is open. The game stands still meanwhile.
/// </summary>
public sealed partial class FeedbackForm : Behaviour
{
    private const float Darkness = 0.7f;

    private static readonly Shared<DateTime> Submitted = new(() => DateTime.MinValue);

    /// <summary>Seconds between two forms.</summary>
    public float submitFormCooldown = 60;
    public InputField inputHeader, inputBody;

    /// <summary>Hidden in practice mode.</summary>
    public SceneObject Container;
    public Sprite? spriteScreenshot;
    public IndividualWindow windowNotification;
    public Label labelNotificationHeader, labelNotificationBody;

    /// <summary>Opens the form; the tween on this object where there is none.</summary>
    public Tween? containerTweener;
    public SceneObject? darkLayerObject;
    public SceneObject loadingObject, feedbackPageObject;

    /// <summary>Each button stands <see cref="buttonPositionOffsetX"/> inside of its point.</summary>
    public SceneObject? leftButtonPoint, leftButton, rightButtonPoint, rightButton;
    public float buttonPositionOffsetX = 120;
    private IndividualWindow? mIWindow;

    private Tween? tweenerWindow;
    private bool boolIsOpen;

    /// <summary>The clock's pace before the form stopped it.</summary>
    private float? heldPace;
    private Picture? screenshotTexture;

    /// <summary>Shared by all forms.</summary>
    public static DateTime lastSubmitTime
    {
        get => Submitted.Value;
        set => Submitted.Value = value;
    }

    /// <summary>Where the message goes, as it is told before and after sending. A family's own service keeps it, and no makers read it there.</summary>
    internal static (string Before, string After) Destination =>
        WebRequest.Callable(GameSetting.DOMAIN_NAME) is { IsLoopback: true }
            ? ("Your message and a picture of the screen are kept on this computer.", "Thank you for your feedback! It is kept on this computer.")
        : RunningGame.Current.Options.Joined is not null
            ? ("Your message and a picture of the screen are kept on the computer with the players.",
                "Thank you for your feedback! It is kept on the computer with the players.")
            : ("A picture of the screen is sent with your message.",
                "Thank you for your feedback! It will help us improve the app in future updates.");

    /// <summary>The page, also while it slides away, or a notice.</summary>
    public bool IsShowing => feedbackPageObject.Active || windowNotification.IsWindowOpened();

    protected override void Start()
    {
        (inputHeader.Limit, inputHeader.MultiLine) = (150, false);
        (inputBody.Limit, inputBody.MultiLine) = (500, true);
        mIWindow = Object.Find<IndividualWindow>();
        tweenerWindow = containerTweener ?? Object.Find<Tween>();
        if (UserProfileManager.currentPlayerLoginMode == UserProfileManager.PlayerLoginMode.PRACTISE_MODE)
            Container.Hide();
        loadingObject.Hide();
        feedbackPageObject.Hide();
        darkLayerObject?.Hide();
    }

    /// <summary>The back key closes what lies in front. Late, so that whoever else hears it in this frame still finds the form open.</summary>
    protected override void LateUpdate()
    {
        if (!Keys.Pressed(Key.Escape))
            return;
        if (windowNotification.IsWindowOpened())
            windowNotification.CloseWindow();
        else
            Close();
    }

    /// <summary>What was written stays for the next time.</summary>
    public void Close()
    {
        if (boolIsOpen)
            ToggleWindow();
    }

    public void ToggleWindow()
    {
        if (mIWindow?.IsWindowOpened() == true)
            mIWindow.CloseWindow();
        else
            mIWindow?.OpenWindow();
        if (tweenerWindow is null)
            return;
        boolIsOpen = !boolIsOpen;
        if (boolIsOpen)
            Open(tweenerWindow);
        else
            Coroutiner.StartCoroutine(RunClosing(tweenerWindow));
    }

    public void OnFeedbackPageShown()
    {
        Align(leftButton, leftButtonPoint, buttonPositionOffsetX);
        Align(rightButton, rightButtonPoint, -buttonPositionOffsetX);
    }

    public void ClearInputFields() => inputHeader.Value = inputBody.Value = "";

    public void ShowNotification(string header, string message)
    {
        labelNotificationHeader.Text = header;
        labelNotificationBody.Text = message;
        windowNotification.OpenWindow();
    }

    public void SubmitForm()
    {
        // One is on its way.
        if (loadingObject.Active)
            return;
        var refusal = GameClock.UtcNow - lastSubmitTime < TimeSpan.FromSeconds(submitFormCooldown)
            ? GameSetting.GetLocalizedString("You must wait for 0000 seconds before you can submit another form.")
                .Replace("0000", MathF.Round(submitFormCooldown).ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal)
            : (inputHeader.Value, inputBody.Value) switch
            {
                ("", "") => GameSetting.GetLocalizedString("Please fill both the subject and message of this form."),
                ("", _) => GameSetting.GetLocalizedString("Please fill the subject of this form."),
                (_, "") => GameSetting.GetLocalizedString("Please fill the message of this form."),
                _ => null,
            };
        if (refusal is not null)
        {
            ShowNotification(GameSetting.GetLocalizedString("Attention!"), refusal);
            return;
        }
        loadingObject.Show();
        StartRoutine(RunSending(MakeForm()));
    }

    private static void Align(SceneObject? button, SceneObject? point, float inset)
    {
        if (button is null || point is null)
            return;
        button.Position = new(point.Position.X, button.Position.Y, 0);
        button.LocalPosition += new Vector3(inset, 0, 0);
    }

    private void Open(Tween tween)
    {
        screenshotTexture = RunningGame.Current.Options.Host.CaptureScreen();
        ShowScreenshot();
        heldPace ??= GameClock.Scale;
        GameClock.Scale = 0;
        if (darkLayerObject is not null)
        {
            darkLayerObject.Show();
            darkLayerObject.FadeTo(Darkness, tween.Duration);
        }
        feedbackPageObject.Show();
        OnFeedbackPageShown();
        tween.Forward();
    }

    private IEnumerator<Wait> RunClosing(Tween tween)
    {
        tween.Reverse();
        darkLayerObject?.FadeTo(0, tween.Duration);
        yield return Wait.RealSeconds(tween.Duration);
        // Opened again meanwhile, or gone with its scene.
        if (boolIsOpen || !this.Exists())
            yield break;
        feedbackPageObject.Hide();
        darkLayerObject?.Hide();
        LetTimeGoOn();
    }

    protected override void OnDestroyed() => LetTimeGoOn();

    private void LetTimeGoOn() => (GameClock.Scale, heldPace) = (heldPace ?? GameClock.Scale, null);

    private void ShowScreenshot()
    {
        if (spriteScreenshot is null || screenshotTexture is not { } picture)
            return;
        spriteScreenshot.Object.Show();
        spriteScreenshot.Color = Color.White;
        spriteScreenshot.Picture = picture;
        (spriteScreenshot.Width, spriteScreenshot.Height) = picture.Width > picture.Height
            ? (256, (int)MathF.Ceiling(256 / picture.Width * picture.Height))
            : ((int)MathF.Ceiling(342 / picture.Height * picture.Width), 342);
    }

    private void Tell(ResponseStatusType status)
    {
        switch (status)
        {
            case ResponseStatusType.SUCCESS:
                lastSubmitTime = GameClock.UtcNow;
                ClearInputFields();
                ShowNotification(GameSetting.GetLocalizedString("Success"), GameSetting.GetLocalizedString(Destination.After));
                Close();
                break;
            case ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE:
                ShowNotification(GameSetting.GetLocalizedString("Error"), GameSetting.GetLocalizedString("An unexpected error has occurred."));
                break;
            default:
                WWWProcessorManager.GetErrorTitleAndMessage(status, out var title, out var message);
                ShowNotification(title, message);
                break;
        }
    }
}
