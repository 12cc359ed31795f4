using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade6.PowerTrain;

/// <summary>Stands behind the train. One is left behind as the train goes, the other comes up as it stops.</summary>
public sealed class Station_ZezoVovaDuvazuvu : Behaviour
{
    public const string Waving = "Wave";

    /// <summary>X where the passenger waits for a short train, and for a long one.</summary>
    public const int BesideShort = -125, BesideLong = 100;

    private const float StationDuration = 1.2f;

    public float stationStartPos, stationEndPos;
    public Hero zivorero;

    public void ResetObject()
    {
        Object.MoveTo(stationStartPos, Object.Y, 0);
        zivorero.figure.Play(Hero.Waiting);
    }

    public void AwaitTrain(bool isLong) =>
        zivorero.Object.X = isLong ? BesideLong : BesideShort;

    public void Wave() => zivorero.figure.Play(Waving);

    public void Move() => Object.MoveTo(stationEndPos, Object.Y, StationDuration, stationEndPos == 0 ? Ease.Out : Ease.In);
}
