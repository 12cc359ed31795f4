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

        using (Inside(Panel("Notice", depth + 2).Hidden()))
            FillNotice(form);
        return form;
    }

    private void FillNotice(FeedbackForm form)
    {
        form.windowNotification = Here.Add<IndividualWindow>();
        Veil();
        using var _ = Inside(Sheet("Sheet", 0, 0, 940, 940));
        Badge("Badge", "bell", 445);
        form.labelNotificationHeader = Text("Title", "", 0, 265, Letters.Heading with { Size = 80 }, 780);
        form.labelNotificationBody = Text("Text", "", 0, 0, Letters.Body with { Size = 54 }, 780, 400);
        Button("Button_OK", 0, -300, Look.Go, "OK", 340, 160).Calls(form.windowNotification.CloseWindow);
    }

    private void FillPage(FeedbackForm form)
    {
        Sprite("Sheet", Look.Dialog(980, 1640, Tint.Blue), 0, -20);
        Badge("Badge", "envelope", 775, Tint.Blue);
        IconButton("Close", 440, 760, Icon.Close, Finger).Calls(form.Close);
        Text("Title", "Tell us what you think", 0, 595, Letters.Heading, 820);
        using (Inside(Sprite("Picture", Look.Rounded(820, 382, 42), 0, 330).Tinted(0xE4E0FB)))
        {
            // Stands in until the picture is taken, and where none can be.
            Image("Camera", "camera", -260, 0, 170);
            form.spriteScreenshot = Sprite("Screenshot", null, -260).Hidden();
            Text("Note", Core.FeedbackForm.Destination.Before, 135, 0, Letters.Body with { Size = 46, Align = TextAlign.Left }, 480, 300);
        }
        form.inputHeader = InputField("Subject", 0, 45, "Subject", 820, 140);
        form.inputBody = TextBox("Message", 0, -275, "Message", 820, 450);
        (form.leftButtonPoint, form.rightButtonPoint) = (Group("Left point", -330), Group("Right point", 330));
        form.leftButton = Button("Cancel", -210, -650, Look.Blue, "CANCEL", 390, 160).Calls(form.Close).Object;
        form.rightButton = Button("Send", 210, -650, Look.Go, "SEND", 390, 160).Calls(form.SubmitForm).Object;
        using (Inside(Group("Sending", 0, -260).Hidden()))
        {
            form.loadingObject = Here;
            Sprite("Back", Look.Pill(520, 140));
            Text("Text", "Sending …", 0, 0, Letters.Counter, 460);
        }
    }
}
