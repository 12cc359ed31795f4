using Tolvik.Engine;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>The adaptive build.</summary>
public sealed class P09_GameManager_249_AL : BridgeGame
{
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P249 question, bool isRight)
    {
        CloseCover(0.1f);
        yield return 0.3f;
    }
}
