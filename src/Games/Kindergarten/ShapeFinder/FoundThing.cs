using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>A thing where it lay, in the words that ask for it.</summary>
public sealed class FoundThing : Behaviour
{
    /// <summary>For furniture and thing together.</summary>
    public Vector2 room;

    public Sprite landmark, thing;
    public SceneObject corner;
    public Label word;

    /// <summary>A tick or a cross.</summary>
    public Sprite mark;

    /// <summary>In the shape that its kid asks for. A plate below another one has none.</summary>
    public Sprite? sign;

    /// <param name="own">What the kid wanted. Where another thing was given, the word tells of that one.</param>
    /// <param name="verdict">Null shows no mark.</param>
    public void Show(Wish wish, Thing own, P60_OptionScript_287 option, bool? verdict = null)
    {
        Object.Show();
        var (shown, hasPlace) = (option.Thing, wish.Word is not null);
        var spot = shown.Spot;
        sign?.Picture = ThingArt.Sign(own.Shape);
        thing.Picture = option.Picture;
        word.ShowTerm(!hasPlace ? $"{shown.Shape}" : spot.Relation == own.Spot.Relation ? wish.Word! : spot.Relation.Words()[0]);
        (landmark.Object.Active, landmark.Picture) = (hasPlace, HouseArt.Of(spot.Landmark));
        landmark.UseNaturalSize();

        // Both are placed as in the house, seen from the thing, and then fitted into the column together.
        var half = new Vector2(spot.Landmark.Width, spot.Landmark.Height) / 2;
        var middle = spot.Landmark.Place + half with { X = 0 } - spot.Place;
        var reach = new Vector2(thing.Width, thing.Height) / 2;
        var (low, high) = hasPlace ? (Vector2.Min(-reach, middle - half), Vector2.Max(reach, middle + half)) : (-reach, reach);
        var (fit, shift) = (room / (high - low), -(low + high) / 2);
        var scale = Math.Min(1.3f, Math.Min(fit.X, fit.Y));
        corner.LocalScale = new(scale);
        landmark.At(middle.X + shift.X, middle.Y + shift.Y);
        thing.At(shift.X, shift.Y).Turned(hasPlace ? P60_OptionScript_287.TurnAt(spot) : 0).Deep(spot.IsTuckedAway ? 1 : 3);

        // To the right of the thing, or above it where furniture stands beside it.
        const int size = 72, gap = 42, inset = 20;
        (mark.Object.Active, mark.Picture) = (verdict is not null, verdict == true ? Look.Right(size) : Look.Wrong(size));
        var isBeside = hasPlace && Math.Abs(middle.X) > half.X;
        var (x, y) = isBeside ? (0f, reach.Y * scale + gap) : (reach.X * scale + gap, 0f);
        mark.At(Math.Min(shift.X * scale + x, room.X / 2 - inset), corner.Y + shift.Y * scale + y);
    }
}
