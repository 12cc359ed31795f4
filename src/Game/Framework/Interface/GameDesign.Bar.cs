using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Game.UiKit;

// The buttons of the bar, in the same places in every build.
public abstract partial class GameDesign
{
    /// <summary>Kindergarten games share the frame, so each of its controls takes a small child's finger.</summary>
    private protected const int Finger = 140;

    private protected const float BarLeft = -516, BarButtonsY = 866, PauseX = 460, HelpX = 296;

    private protected Button PauseButton() => BarButton("pause", PauseX, BarButtonsY, Icon.Pause);

    /// <summary>Opens an instruction or a hint. Without a place of their own all lie beside the pause button, the later over the earlier.</summary>
    private protected Button HelpButton(string name, Icon icon, Tint tint, float x = HelpX) =>
        BarButton(name, x, BarButtonsY, icon, tint, needsQuestion: true);

    private protected Button BarButton(string name, float x, float y, Icon icon, Tint? tint = null, bool needsQuestion = false)
    {
        var button = IconButton(name, x, y, icon, Finger, tint);
        button.Object.Add(new BarButton { needsQuestion = needsQuestion });
        return button;
    }
}
