using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>A panel that a tween brings in and takes away. Opening it while it leaves keeps it.</summary>
public sealed class PopUpPanel : Behaviour
{
    public SceneObject panelObject;
    public Tween panelTweener;

    private Action? hide;

    public void ClickToOpenPanel()
    {
        if (hide is not null)
            panelTweener.Finished.Remove(hide);
        hide = null;
        panelObject.Show();
        panelTweener.Forward();
    }

    public void ClickToClosePanel()
    {
        hide = HidePanel;
        panelTweener.Finished.Set(hide);
        panelTweener.Reverse();
    }

    public void HidePanel() => panelObject.Hide();
}

/// <summary>Lies over a screen that waits for an answer.</summary>
public sealed class ProcessingScreen : Behaviour
{
    public ScaleTween scalingTween;

    protected override void OnEnabled() => scalingTween.Restart();
}

/// <summary>A panel with one text.</summary>
public sealed class MessageBox : Behaviour
{
    public Label? messageLabel;

    public void ShowMessage(string message)
    {
        Object.Show();
        if (messageLabel is not null)
            messageLabel.Text = GameSetting.GetLocalizedString(message);
    }

    public void ClickToClose() => Object.Hide();
}
