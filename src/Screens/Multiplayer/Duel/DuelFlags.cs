using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

/// <summary>What stands for a racer on the bar of both games.</summary>
abstract class DuelFlag(string who) : ScreenDesign
{
    protected override void Build()
    {
        var flag = Here.Add<OptionAndFlagScript>();
        flag.flagObject = Group("flag");
        // Until it is placed on the bar. The other game may set more of them, in front of the sums.
        flag.flagObject.Hide();
        using var _ = Inside(flag.flagObject);
        flag.face = Sprite("face", null, 0, 0, 150, 160).Deep(12);
        flag.who = Text("who", who, 0, 0, Letters.Light with { Size = 42 }, 90).Deep(14);
    }
}

[Template("Rooms/" + WhackAMoleGameManager.MasterFlag)]
sealed class MasterDuelFlag() : DuelFlag("You");

[Template("Rooms/" + WhackAMoleGameManager.OtherFlag)]
sealed class OtherDuelFlag() : DuelFlag("2");
