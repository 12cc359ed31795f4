using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.RoundingLab;

[Planet("205", GameBuild.Adaptive, typeof(GameManager_P205_AL))]
[Planet("205", GameBuild.Plain, typeof(GameManager_P205))]
[Planet("205", GameBuild.First, typeof(FrankenLabManager))]
sealed class LabScene : SparkScene
{
    protected override Place Place => Backdrops.Laboratory(seed: 7);

    protected override int Digits => 5;

    protected override bool HasLever => Attribute.Build == GameBuild.Plain;

    protected override Example DraggedExample => SideExample(300, 400, 380, 320);

    protected override (int FromLevel, Example Dragged) Halfway => (4, SideExample(380, 390, 385, 384));

    protected override Picture Who(Mood mood, float height) => PatchworkBear.Picture.Feeling(mood, height);
}
