using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Greys its button while no question is open, so that nothing opens over an answer that is being shown.</summary>
sealed class EnabledWhileAsked : Behaviour
{
    private IAsks? game;

    protected override void Start() => game = Finder.First<IAsks>();

    protected override void LateUpdate()
    {
        if (game is not null)
            Object.Get<Button>().Enabled = game.IsOpen;
    }
}
