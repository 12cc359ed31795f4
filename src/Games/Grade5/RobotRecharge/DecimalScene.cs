using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.RobotRecharge;

[Planet("222", GameBuild.Adaptive, typeof(GameManager_P222_AL))]
[Planet("222", GameBuild.Plain, typeof(GameManager_P222))]
[Planet("222", GameBuild.First, typeof(DavarerIzezManager))]
sealed class DecimalScene : SparkScene
{
    protected override Place Place => Backdrops.Hangar(seed: 3);

    protected override int Digits => DecimalPlaces.Digits;

    protected override int Decimals => DecimalPlaces.Decimals;

    protected override Example DraggedExample => SideExample(4.7m, 4.8m, 4.78m, 4.72m);

    protected override (int FromLevel, Example Dragged) Halfway => (5, SideExample(4.7m, 4.8m, 4.75m, 4.74m));

    protected override Picture Who(Mood mood, float height) => Cast.Robot(mood, height);
}
