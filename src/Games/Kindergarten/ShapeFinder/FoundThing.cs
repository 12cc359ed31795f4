using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>One kid's column: what he asked for, and his thing where it lay.</summary>
public sealed class FoundThing : Behaviour
{
    /// <summary>The room for furniture and thing together.</summary>
    private static readonly Vector2 Room = new(256, 330);

    public Sprite sign, landmark, thing;
    public SceneObject corner;

    /// <summary>Over the words that tell of a thing that nobody asked for.</summary>
    public SceneObject cross;
    public Label word;

    /// <summary>What was given in place of the right thing: where it lay, in the words that would have asked for it.</summary>
    public void ShowMistake(P60_OptionScript_287 given, bool hasPlace)
    {
        Show(new($"{given.Thing.Shape}", hasPlace ? given.Thing.Spot.Relation.Words()[0] : null), given);
        cross.Show();
    }

    public void Show(Wish wish, P60_OptionScript_287 option)
    {
        Object.Show();
        cross.Hide();
        var (spot, hasPlace) = (option.Thing.Spot, wish.Word is not null);
        (sign.Picture, thing.Picture) = (ThingArt.Sign(option.Thing.Shape), option.Picture);
        word.ShowTerm(wish.Word ?? $"{option.Thing.Shape}");
        (landmark.Object.Active, landmark.Picture) = (hasPlace, HouseArt.Of(spot.Landmark));
        landmark.UseNaturalSize();

        // Both are placed as in the house, seen from the thing, and then fitted into the column together.
        var half = new Vector2(spot.Landmark.Width, spot.Landmark.Height) / 2;
        var middle = spot.Landmark.Place + half with { X = 0 } - spot.Place;
        var reach = new Vector2(thing.Width, thing.Height) / 2;
        var (low, high) = hasPlace ? (Vector2.Min(-reach, middle - half), Vector2.Max(reach, middle + half)) : (-reach, reach);
        var (fit, shift) = (Room / (high - low), -(low + high) / 2);
        corner.LocalScale = new(Math.Min(1.3f, Math.Min(fit.X, fit.Y)));
        landmark.At(middle.X + shift.X, middle.Y + shift.Y);
        thing.At(shift.X, shift.Y).Turned(hasPlace ? P60_OptionScript_287.TurnAt(spot) : 0).Deep(spot.IsTuckedAway ? 1 : 3);
    }
}
