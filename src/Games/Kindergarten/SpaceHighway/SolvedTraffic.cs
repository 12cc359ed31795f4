using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>After a mistake: each row under its count, without decoys. They are counted up, and ships without a partner glow.</summary>
public sealed class SolvedTraffic : Behaviour
{
    private const float Bottom = -300, Height = 455, WidestLane = 110, RowX = 290, Step = 0.1f, SignTime = 0.3f;

    public Sentence sentence;
    public SceneObject ships;

    /// <summary>To be copied. It pops in when it is shown.</summary>
    public SolvedShip template;

    public void Clear(Meeting meeting)
    {
        ships.DestroyChildren();
        sentence.Show(0, meeting.Answer, 0);
        sentence.middle.Alpha = 0;
    }

    public IEnumerator<Wait> CountOut(Meeting meeting, Livery livery, Action onCount)
    {
        var (left, right) = (meeting.Left.Ships, meeting.Right.Ships);
        var (pairs, most) = (Math.Min(left, right), Math.Max(left, right));
        var lane = Math.Min(WidestLane, Height / most);
        var scale = lane / ShipArt.Height;
        for (var i = 0; i < most; i++)
        {
            if (i < left)
                Add(Traffic.Left, i, livery.Left);
            if (i < right)
                Add(Traffic.Right, i, livery.Right);
            sentence.Show(Math.Min(i + 1, left), meeting.Answer, Math.Min(i + 1, right));
            onCount();
            yield return Step;
        }
        // While the rows are counted the sign wouldn't be true yet.
        sentence.middle.FadeTo(1, SignTime);
        yield return SignTime;

        void Add(int side, int place, ShipColor color)
        {
            var ship = template.Object.Copy(ships).Get<SolvedShip>();
            (ship.hull.Picture, ship.glow.Active, ship.link.Object.Active) = (livery.Of(color), place >= pairs, place < pairs);
            ship.Object.LocalScale = new Vector3(-side, 1, 1) * scale;
            ship.link.Width = (int)MathF.Ceiling(RowX / scale);
            ship.At(side * RowX, Bottom + (place + 0.5f) * lane).Object.Show();
        }
    }
}

public sealed class SolvedShip : Behaviour
{
    public Sprite hull;
    public SceneObject glow;

    /// <summary>It reaches to the middle, where it meets its partner's.</summary>
    public Sprite link;
}
