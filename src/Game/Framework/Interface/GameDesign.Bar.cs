using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Game.UiKit;

// The buttons of the bar, in the same places in every build.
public abstract partial class GameDesign
{
    /// <summary>Kindergarten games share the frame, so each of its controls takes a small child's finger.</summary>
    private protected const int Finger = 140;

    private protected const float BarLeft = -516, BarButtonsY = 866, PauseX = 460, HelpX = 296;

    private protected Button PauseButton() => IconButton("pause", PauseX, BarButtonsY, Icon.Pause, Finger);

    /// <summary>Opens an instruction or a hint. All lie beside the pause button, the later over the earlier.</summary>
    private protected Button HelpButton(string name, Icon icon, Tint tint)
    {
        var button = IconButton(name, HelpX, BarButtonsY, icon, Finger, tint);
        button.Object.Add<EnabledWhileAsked>();
        return button;
    }
}
