using Tolvik.Engine;

namespace Tolvik.Games.Grade6.PowerTrain;

/// <summary>In the older build the train is heard all the time, and the panel goes by itself.</summary>
public sealed class GameManager_ZezoVovaDuvazuvu_Old : PowerTrainGame
{
    private const string TrainLoop = "0";

    protected override float ReactionTime => 1;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
    {
        GetSoundManager()?.PlaySoundEffectInLoop(TrainLoop, Resources.Sound("power-train-rolls"), 1);
        return base.BringIn(question);
    }
}
