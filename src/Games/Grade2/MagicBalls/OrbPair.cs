using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>Two orbs side by side melt into one with their whole number: 9 and 41 make 941. Each can still be taken out.</summary>
public sealed class OrbPair : Behaviour
{
    /// <summary>Nobody sees it, yet it takes touches. At 0 it wouldn't.</summary>
    private const float Unseen = 0.002f;

    public Sprite body;
    public Label number;

    private OrbFace[] joined = [];

    public void Part()
    {
        foreach (var face in joined)
            face.body.Alpha = 1;
        joined = [];
    }

    /// <summary>Null where no orb lies.</summary>
    public void Join(OrbFace? left, OrbFace? right)
    {
        var text = left is null || right is null ? "" : Thousands.Write(left.Orb.Number + right.Orb.Number);
        body.Object.Active = text.Length > 0;
        if (left is not null && right is not null)
        {
            joined = [left, right];
            foreach (var face in joined)
                face.body.Alpha = Unseen;
            body.Picture = OrbArt.Pair(left.Orb.Color, right.Orb.Color);
        }
        if (number.Text == text)
            return;
        number.Text = text;
        body.Object.Pop();
    }
}
