using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Lessons;

/// <summary>Says why there are no lessons, and offers another try or the way home.</summary>
public sealed class AnimatedLessonErrorMessageBox : Behaviour
{
    internal const string Template = "Prefabs/AnimatedLessonErrorMessageBox";

    public ScaleTween tweenScale;
    public Label messageLabel;
    public Button retryButton, homeButton;
    public int maxFontSize, maxLabelHeight;

    public static AnimatedLessonErrorMessageBox CreateErrorMessageBox(string message, Action? retry, Action? home, int panelDepth)
    {
        var box = Templates.Make<AnimatedLessonErrorMessageBox>(Template, Finder.First<InterfaceRoot>()?.Object)!;
        box.Object.Get<Panel>().Depth = panelDepth;
        box.setMessageText(message);
        box.setRetryButtonAction(retry);
        box.setHomeButtonAction(home);
        box.tweenScale.Restart();
        return box;
    }

    public void setRetryButtonAction(Action? action) => Bind(retryButton, action);

    public void setHomeButtonAction(Action? action) => Bind(homeButton, action);

    public void setMessageText(string message)
    {
        (messageLabel.Text, messageLabel.FontSize) = (message, maxFontSize);
        while (messageLabel.Height > maxLabelHeight)
            if (--messageLabel.FontSize <= 0)
            {
                GameLog.Debug("Message are too long, display nothing !");
                return;
            }
    }

    public void DestroyMessageBox() => Object.Destroy();

    private void Bind(Button button, Action? action)
    {
        button.Clicked.Set(DestroyMessageBox);
        if (action is not null)
            button.Clicked.Add(action);
    }
}

[Template(AnimatedLessonErrorMessageBox.Template)]
sealed class LessonErrorTemplate : ScreenDesign
{
    protected override void Build()
    {
        Here.Add<Panel>();
        var box = Here.Add<AnimatedLessonErrorMessageBox>();
        (box.maxFontSize, box.maxLabelHeight) = (54, 380);
        Veil();
        box.tweenScale = Sprite("sheet", Look.Dialog(940, 860)).Object.Add(CinemaTweens.Growing(Ease.BackOut));
        using var _ = Inside(box.tweenScale);
        Badge("badge", "popcorn", 430);
        box.messageLabel = Label("message", "", 0, 60, Letters.Body with { Markup = false });
        box.messageLabel.Width = 780;
        box.homeButton = Button("home", -210, -270, Look.Blue, "Home", 380).Calls(box.DestroyMessageBox);
        box.retryButton = Button("retry", 210, -270, Look.Go, "Retry", 380).Calls(box.DestroyMessageBox);
    }
}
