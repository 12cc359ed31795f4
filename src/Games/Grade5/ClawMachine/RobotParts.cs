using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ClawMachine;

/// <summary>The shapes of which a robot was built. They are seen through the closed doors already, and it holds them afterwards.</summary>
public sealed class RobotParts : Behaviour
{
    /// <summary>How large a robot gets when the doors have opened.</summary>
    public const float Grown = 1.9f;

    private const float Size = 0.6f;

    public List<Sprite> cards = [], shapes = [];

    private Sprite[] wrong = [];

    /// <summary>One after the other, and at last an empty slot for each that was forgotten.</summary>
    public void Mount(IReadOnlyList<P61_OptionScript_297> picked, ShapeOrder order, float seconds)
    {
        wrong = [.. picked.Index().Where(pick => !order.Right.Contains(pick.Item.Card)).Select(pick => cards[pick.Index])];
        var count = picked.Select(option => option.Card).Union(order.Right).Count();
        Object.Show();
        foreach (var (i, card) in cards.Index())
        {
            var isForgotten = i >= picked.Count;
            card.Picture = isForgotten ? Look.DashedSlot(ClawArt.CardSize, ClawArt.CardSize) : Look.Card(ClawArt.CardSize, ClawArt.CardSize);
            shapes[i].Object.Active = !isForgotten;
            if (!isForgotten)
                shapes[i].Picture = picked[i].optionSpriteClass.Picture;
            var place = PlaceOf(i, count);
            card.Object.MoveTo(place.X, place.Y, 0);
            card.Object.TurnTo(0, 0);
            card.Object.ScaleTo(0, 0);
        }
        this.OneByOne(cards.Take(count), seconds, card => card.Object.ScaleTo(Size, 0.3f, Ease.BackOut));
    }

    /// <summary>What doesn't belong to the family falls off.</summary>
    public void DropWrong()
    {
        const float seconds = 1.2f;
        foreach (var card in wrong)
        {
            var x = card.Object.X;
            card.Object.MoveTo(x * 0.6f, -140, seconds, Ease.BounceOut);
            card.Object.ScaleTo(Size / 2, seconds);
            card.Object.TurnTo(x < 0 ? 30 : -30, seconds);
        }
    }

    /// <summary>On both sides of the robot, in one row or two, and the fifth before it.</summary>
    private static Vector2 PlaceOf(int number, int count)
    {
        const int aside = 190, middle = 145, apart = 150;
        if (number == 4)
            return new(0, 70);
        var row = count < 3 ? 0 : 0.5f - number / 2;
        return new(number % 2 == 0 ? -aside : aside, middle + row * apart);
    }
}
