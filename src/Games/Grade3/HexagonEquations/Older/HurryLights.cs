using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.HexagonEquations;

/// <summary>Both sides of the screen glow on and off towards the end of a game, and faster in its last seconds.</summary>
public sealed class HurryLights : Behaviour
{
    public const string Calm = "Calm", Hurries = "Hurries", Alarms = "Alarms";

    private const float Near = 20, Nearly = 10;

    public RadialCountdownTimer timer;
    public Animator lights;

    protected override void Update()
    {
        var state = !timer.IsRunning() || timer.remainingTime > Near ? Calm : timer.remainingTime > Nearly ? Hurries : Alarms;
        if (!lights.IsIn(state))
            lights.Play(state);
    }
}
