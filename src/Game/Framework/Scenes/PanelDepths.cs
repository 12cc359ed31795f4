using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>In which order the panels that all games share lie over each other. Messages lie over all of them.</summary>
public static class PanelDepths
{
    public const int Bar = 1000;
    public const int Cover = 1100;
    public const int Story = 1200;

    /// <summary>A tutorial's words often lie on the way that the hand shows.</summary>
    public const int HintHand = Story + 10;

    public const int CorrectAnswer = GameSetup.UI_PANEL_DEPTH_OF_GAME_BLOCKER + 101;
    public const int TapToContinue = CorrectAnswer + 10;
    public const int Feedback = 2200;
    public const int TutorialDialog = 2300;
    public const int PauseMenu = 2500;
    public const int Result = 3000;
    public const int ResultCards = Result + 10;
    public const int Loading = 3500;
    public const int ConnectionBox = 5000;
}
