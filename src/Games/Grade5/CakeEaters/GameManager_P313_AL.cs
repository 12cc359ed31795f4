using Tolvik.Engine;

namespace Tolvik.Games.Grade5.CakeEaters;

/// <summary>The adaptive build.</summary>
public sealed class GameManager_P313_AL : EatersGame
{
    private const float Enjoying = 1;

    public GameManager_P313_AL() => totalGameTime = 360;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P312 record, bool isRight)
    {
        yield return Wait.For(base.ShowOutcome(record, isRight));
        if (isRight)
            yield return Enjoying;
    }
}
