namespace Tolvik.Engine;

/// <summary>Turns the device's input into messages to what lies under the pointer.</summary>
internal sealed class PointerDispatch(RunningGame game)
{
    public void Step(InputState input) => _ = (game, input);
}
