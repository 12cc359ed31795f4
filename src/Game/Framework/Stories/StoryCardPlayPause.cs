using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Holds the game while a story card is up.</summary>
public sealed class StoryCardPlayPause : Behaviour
{
    protected override void Start() => GameClock.Scale = 0;

    public void StartTheGame() => GameClock.Scale = 1;
}
