using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>A thing where it lay, in the words that ask for it.</summary>
public sealed class FoundThing : Behaviour
{
    /// <summary>For furniture and thing together.</summary>
    public Vector2 room;

    public Sprite sign, landmark, thing;
    public SceneObject corner;
    public Label word;

    /// <summary>Ticks or crosses, on all that tells this thing from another.</summary>
    public Sprite shapeMark, furnitureMark, wordMark;

    private const int MarkSize = 60;

    private Thing shown = Search.Tutorial.Things[0];

    public static Picture Cross => Look.Wrong(MarkSize);

    public static Picture Tick => Look.Right(MarkSize);

    public void Show(Wish wish, P60_OptionScript_287 option)
    {
        Object.Show();
        shown = option.Thing;
        foreach (var mark in new[] { shapeMark, furnitureMark, wordMark })
            mark.Object.Hide();
        var (spot, hasPlace) = (shown.Spot, wish.Word is not null);
        (sign.Picture, thing.Picture) = (ThingArt.Sign(shown.Shape), option.Picture);
        word.Scaled(1).At(0, word.Object.Y).ShowTerm(wish.Word ?? $"{shown.Shape}");
        (landmark.Object.Active, landmark.Picture) = (hasPlace, HouseArt.Of(spot.Landmark));
        landmark.UseNaturalSize();

        // Both are placed as in the house, seen from the thing, and then fitted into the column together.
        var half = new Vector2(spot.Landmark.Width, spot.Landmark.Height) / 2;
        var middle = spot.Landmark.Place + half with { X = 0 } - spot.Place;
        var reach = new Vector2(thing.Width, thing.Height) / 2;
        var (low, high) = hasPlace ? (Vector2.Min(-reach, middle - half), Vector2.Max(reach, middle + half)) : (-reach, reach);
        var (fit, shift) = (room / (high - low), -(low + high) / 2);
        corner.LocalScale = new(Math.Min(1.3f, Math.Min(fit.X, fit.Y)));
        landmark.At(middle.X + shift.X, middle.Y + shift.Y);
        thing.At(shift.X, shift.Y).Turned(hasPlace ? P60_OptionScript_287.TurnAt(spot) : 0).Deep(spot.IsTuckedAway ? 1 : 3);
    }

    /// <summary>Marks what tells this thing from the other: the shape, or else the furniture and the place word.</summary>
    public void Mark(Picture mark, Thing other)
    {
        const int gap = 8;
        var isPlace = landmark.Object.Active && shown.Shape == other.Shape;
        Show(shapeMark, !isPlace);
        Show(furnitureMark, isPlace && shown.Spot.Landmark != other.Spot.Landmark);
        Show(wordMark, isPlace && shown.Spot.Relation != other.Spot.Relation);

        // Near that edge of the furniture which is turned away from the thing.
        Vector3 middle = landmark.Object.LocalPosition, away = middle - thing.Object.LocalPosition;
        away /= Math.Max(Math.Abs(away.X) / landmark.Width, Math.Abs(away.Y) / landmark.Height) * 2.6f;
        var edge = corner.LocalPosition + (middle + away) * corner.LocalScale.X;
        furnitureMark.At(edge.X, edge.Y);

        if (wordMark.Object.Active)
        {
            var (y, beside) = (word.Object.Y, wordMark.Width + gap);
            var size = Math.Min(1, (room.X - beside) / word.Width);
            word.Scaled(size).At(beside / 2f, y);
            wordMark.At(-(word.Width * size + gap) / 2, y);
        }

        void Show(Sprite sprite, bool differs) => (sprite.Object.Active, sprite.Picture) = (differs, mark);
    }
}
