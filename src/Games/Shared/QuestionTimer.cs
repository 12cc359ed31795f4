using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A clock face that empties, turns yellow, then red, and rings when the time is up. Its game lets it run.</summary>
public sealed class QuestionTimer : Behaviour
{
    public const string TIMER_SOUND_ID = "1";

    private static readonly Color Green = 0x2DDB86, Yellow = 0xDBC92D, Red = 0xDB2D3F;

    public Animator objTimer;
    public Sprite fillTimer;

    /// <summary>Seconds left.</summary>
    [NotCopied] public float gameTime;

    private float total = 1;

    /// <summary>What is left, from 1 to 0.</summary>
    public float gameTimeFloat => gameTime / total;

    public void Refill(float seconds)
    {
        gameTime = total = seconds;
        (fillTimer.Color, fillTimer.FillAmount) = (Green, 1);
        objTimer.Play("Null");
    }

    /// <summary>Lets one frame pass. False when the time is up.</summary>
    public bool Tick()
    {
        if (gameTime < 0)
        {
            objTimer.Play("Ring");
            return false;
        }
        gameTime -= GameClock.FrameTime;
        fillTimer.FillAmount = Math.Max(0, gameTimeFloat);
        fillTimer.Color = gameTimeFloat switch { < 0.2f => Red, < 0.5f => Yellow, _ => Green };
        return true;
    }
}
