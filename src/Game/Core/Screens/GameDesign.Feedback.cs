using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

public abstract partial class GameDesign
{
    /// <summary>The form in which a grown-up writes to the makers. Bind <see cref="Core.FeedbackForm.ToggleWindow"/> to what opens it.</summary>
    protected FeedbackForm FeedbackForm(string name, int depth)
    {
        var form = Part<FeedbackForm>(name);
        using var _ = Inside(form);
        form.Container = Group("Container");
        using var __ = Inside(form.Container);

        var dark = Panel("Dark", depth).Faded(0);
        form.darkLayerObject = dark.Object;
        using (Inside(dark))
            Touchable(Sprite("Veil", Look.Rectangle(8, 8), 0, 0, 4000, 4000).Tinted(new Color(0.05f, 0.02f, 0.18f)));

        var page = Panel("Page", depth + 1);
        form.feedbackPageObject = page.Object;
        using (Inside(page))
            FillPage(form);
        var slide = page.Object.Add<PositionTween>();
        (slide.From, slide.To, slide.Duration, slide.Method) = (new(0, -2000, 0), default, 0.35f, Ease.BackOut);
        form.containerTweener = slide.Reset();

        using (Inside(Panel("Sending", depth + 2)))
        {
            form.loadingObject = Here;
            Blocker("Area");
            Sprite("Back", Look.Pill(520, 140));
            Text("Text", "Sending …", 0, 0, Letters.Counter, 460);
        }

        // As high as its longest message needs.
        var notice = Dialog("Notice", "Attention!",
            "The process has timed out. Please make sure your internet connection is stable and try again later.", depth + 3, ("OK", Look.Go));
        form.windowNotification = notice.Panel.Object.Hidden().Add<IndividualWindow>();
        (form.labelNotificationHeader, form.labelNotificationBody) = (notice.Title, notice.Message);
        notice.Calls(form.windowNotification.CloseWindow);
        return form;
    }

    private void FillPage(FeedbackForm form)
    {
        Sprite("Sheet", Look.Dialog(980, 1560, Tint.Blue));
        Text("Title", "Tell us what you think", 0, 640, Letters.Heading, 800);
        form.spriteScreenshot = Sprite("Screenshot", null, 0, 395).Hidden();
        form.inputHeader = InputField("Subject", 0, 130, "Subject", 820, 140);
        form.inputBody = TextBox("Message", 0, -200, "Message", 820, 480);
        Button("Cancel", -210, -590, Look.Blue, "CANCEL", 380, 150).Calls(form.ToggleWindow);
        Button("Send", 210, -590, Look.Go, "SEND", 380, 150).Calls(form.SubmitForm);
    }
}
