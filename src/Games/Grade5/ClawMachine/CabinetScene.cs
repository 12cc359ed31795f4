using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ClawMachine;

/// <summary>What all builds have: the machine with its sign, two belts and a bay.</summary>
abstract class CabinetScene<TGame> : GameScene<TGame> where TGame : ShapeOrderGame
{
    protected const int FloorY = -548, RobotHeight = 290;

    private const int SignY = 540, UpperBelt = 120, LowerBelt = -184;
    private const float BeltSize = 0.375f;

    /// <summary>The size of a shape in its slot.</summary>
    protected virtual float InSlot => 0.8f;

    /// <summary>Three shapes on the upper belt, two on the lower one.</summary>
    protected static Vector2[] RowPlaces
    {
        get
        {
            const int apart = 312, upper = UpperBelt + ClawArt.CardSize / 2, lower = LowerBelt + ClawArt.CardSize / 2;
            return [new(-apart, upper), new(0, upper), new(apart, upper), new(-apart / 2, lower), new(apart / 2, lower)];
        }
    }

    /// <summary>In a row in the bay.</summary>
    protected Vector2[] SlotPlaces =>
    [
        .. Enumerable.Range(-ShapeOrder.CardCount / 2, ShapeOrder.CardCount)
            .Select(i => new Vector2(i * InSlot * (ClawArt.CardSize + 5), ClawArt.BayY)),
    ];

    /// <summary>The empty slots in the bay.</summary>
    protected SceneObject Slots()
    {
        using var _ = Inside(Group("slots"));
        foreach (var place in SlotPlaces)
            Sprite("slot", ClawArt.Slot, place.X, place.Y).Scaled(InSlot);
        return Here;
    }

    /// <summary>A white card that shows a shape.</summary>
    protected (Sprite Card, Sprite Shape) Card(string name, float x = 0, float y = 0)
    {
        var card = Sprite(name, Look.Card(ClawArt.CardSize, ClawArt.CardSize), x, y).Deep(1);
        using (Inside(card))
            return (card, Sprite("shape", null, 0, 6, ClawArt.ShapeSize, ClawArt.ShapeSize).Deep(1));
    }

    protected Belt[] Cabinet(TGame game)
    {
        (game.timeBeforeScore, game.timeAfterScore) = (1, 1);
        game.cover = PlaceAsCover();
        Sprite("cabinet", ClawArt.Cabinet, 0, ClawArt.CabinetY);
        using (Inside(Sprite("sign", ClawArt.Sign, 0, SignY).Deep(4)))
            game.questionLabelObject = Text("family", "", 0, 2, Letters.Golden with { Size = 66 }, ClawArt.SignWidth - 100, 78).Deep(4);
        return [.. new[] { UpperBelt, LowerBelt }.Select((y, i) =>
            Belt($"belt {i + 1}", 0, y, Tint.Purple, width: (int)((ClawArt.Width - 84) / BeltSize)).Scaled(BeltSize))];
    }
}
