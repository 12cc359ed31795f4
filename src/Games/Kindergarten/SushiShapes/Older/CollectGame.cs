using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SushiShapes;

public sealed class P01_Dorivudizu_K_502_ScriptManager : CollectGame;

public sealed class P01_Dorivudizu_K_503_ScriptManager : CollectGame
{
    /// <summary>With a hint button the game waits for <see cref="CollectGame.OnClickEndHintButton"/>.</summary>
    protected override IEnumerator<Wait> TellStory()
    {
        while (showHintButton)
            yield return Wait.Frame;
    }
}

/// <summary>Without a chef, and with a slower panel.</summary>
public sealed class DuplicateSushi502 : CollectGame
{
    protected override PassingPanel PassingPanel => new(0.5f, 4, 1);
}
