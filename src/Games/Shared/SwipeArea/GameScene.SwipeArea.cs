namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>Shows nothing itself. What lies over it takes its own touches.</summary>
    protected SwipeArea SwipeArea(string name, float x, float y, int width, int height) => Control<SwipeArea>(name, x, y, width, height);
}
