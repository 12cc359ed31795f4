using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>The screen that tells how much of a revision module has come, or that it can't be had.</summary>
public sealed class LoadingBackground : Behaviour
{
    public InterfaceRoot canvasScaler;
    public Sprite darkBackground;
    public Label progressionText;
    public Button closeButton;

    protected override void Start()
    {
        closeButton.Object.Hide();
        var own = Object.Get<Widget>();
        own.Width = canvasScaler.ManualWidth;
        (darkBackground.Width, darkBackground.Height) = (own.Width, own.Height);
        setProgressionTextSize(260);
    }

    public void setProgression(float progress) => setProgressionText($"{(int)MathF.Floor(progress * 100)}%");

    public void setCloseButtonActive() => closeButton.Object.Show();

    public void setProgressionTextSize(int size) => progressionText.FontSize = size;

    public void setProgressionText(string text) => progressionText.Text = text;

    public void addButtonListener(Action action) => closeButton.Calls(action);
}
