using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>
/// Greys its button while a touch would do nothing: as long as a card lies over the game, and for help also while no question
/// is open, so that nothing opens over an answer that is being shown.
/// </summary>
sealed class BarButton : Behaviour
{
    public bool needsQuestion;

    private GameManager_Tolvik? game;

    /// <summary>False while the bar comes and goes.</summary>
    [NotCopied] public bool IsOffered { get; set; } = true;

    /// <summary>
    /// Whether the menu would open in front of all that covers this button. Elsewhere nobody could close it again, so there
    /// the back key doesn't stop the clock.
    /// </summary>
    public bool IsBehind(SceneObject menu) => !Pointer.EventsIgnored && Pointer.At(Object.MiddleOnStage)?.Object is { } front
        && front.Layer == menu.Layer && front.FindInParents<Panel>()?.Depth <= menu.Get<Panel>().Depth;

    protected override void Start() => game = Finder.First<GameManager_Tolvik>();

    protected override void LateUpdate() => Object.Get<Button>().Enabled =
        IsOffered && game is not { IsCovered: true } && (!needsQuestion || game is not IAsks { IsOpen: false });
}
