using Tolvik.Game.UiKit;

namespace Tolvik.Screens;

/// <summary>What the scenes between the games are written with: all words of the game, and those that only they need.</summary>
public abstract partial class ScreenDesign : GameDesign;
