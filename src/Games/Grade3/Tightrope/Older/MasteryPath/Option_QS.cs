using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>Opens the panel with the path's options.</summary>
public sealed class Option_QS : Behaviour, IPressed
{
    public SceneObject optionPanel;

    public void OnPress(bool isPressed)
    {
        if (isPressed)
            optionPanel.Show();
    }

    public void TurnOffPanel() => optionPanel.Hide();
}
