using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>The ships of one question: they fly in, hover, line up and set off.</summary>
public sealed class Traffic : Behaviour
{
    public const int Left = -1, Right = 1;

    private const float FlyIn = 600, FlyInSpeed = 800;

    public Ship prefabVehicle;
    public SceneObject objectVehicleParent;
    public Sprite lanes;
    public float vehicleMoveOffForceMin = 400, vehicleMoveOffForceMax = 1000, vehicleMoveOffVariationX = 0.3f;

    private readonly List<Ship> ships = [];
    private Road road;

    public IReadOnlyList<Ship> Ships => ships;

    /// <summary>In place of the last question's ships. They wait off the stage.</summary>
    public void Deal(Meeting meeting, Livery livery)
    {
        StopAllRoutines();
        foreach (var ship in ships)
            ship.Object.Destroy();
        ships.Clear();
        road = Road.For(meeting.AmountVehicleHighestOnOneSide);
        lanes.Picture = HighwayArt.Lanes(road.Lanes);
        Deal(Left, meeting.Left, livery.Left, livery);
        Deal(Right, meeting.Right, livery.Right, livery);
    }

    public IEnumerator<Wait> MoveShipsIntoScreen()
    {
        for (var away = FlyIn; away > 0;)
        {
            yield return Wait.Frame;
            away = Math.Max(0, away - FlyInSpeed * GameClock.FrameTime);
            foreach (var ship in ships)
                ship.Object.LocalPosition = ship.Rest + new Vector3(ship.Side * away, 0, 0);
        }
    }

    /// <summary>One frame of hovering.</summary>
    /// <param name="rightPace">How fast the right side bobs beside the left.</param>
    public void Bob(float rightPace)
    {
        const float height = 30, pace = 0.6f, apart = 40, rate = 4;
        foreach (var ship in ships)
        {
            var time = (float)GameClock.Time * (ship.Side == Right ? rightPace : 1);
            ship.Approach(ship.Rest + new Vector3(0, height * MathF.Sin((time + apart * ship.Place) * pace), 0), road.HoverScale, rate);
        }
    }

    /// <summary>Five ships a second set off for their row, the right ones between the left ones.</summary>
    public IEnumerator<Wait> LineUp(float seconds, float rate)
    {
        const float perSecond = 5, fasterPerPlace = 0.01f;
        for (var time = 0f; time < seconds; time += GameClock.FrameTime)
        {
            foreach (var ship in ships)
                if (ship.Place < perSecond * time - (ship.Side == Right ? 0.5f : 0))
                    ship.Approach(road.Slot(ship.Side, ship.Place), 1, rate * (1 + fasterPerPlace * ship.Place));
            yield return Wait.Frame;
        }
        foreach (var ship in ships)
            (ship.Object.LocalPosition, ship.Object.LocalScale) = (road.Slot(ship.Side, ship.Place), Vector3.One);
    }

    /// <summary>What stays is what was to be counted. The places of those that leave go to the ships behind them.</summary>
    public void Dismiss(ShipColor color)
    {
        const float seconds = 0.3f;
        foreach (var ship in ships.Where(ship => ship.Color == color))
        {
            ship.hull.Object.FadeTo(0, seconds);
            ship.After(seconds, ship.Object.Destroy);
        }
        ships.RemoveAll(ship => ship.Color == color);
        foreach (var (place, ship) in ships.GroupBy(ship => ship.Side).SelectMany(side => side.Index()))
            ship.Place = place;
    }

    /// <summary>Fills the gaps in rows that stand, so that the longer one has more ships.</summary>
    public void CloseUp()
    {
        const float seconds = 0.5f;
        foreach (var ship in ships)
            ship.Object.MoveTo(road.Slot(ship.Side, ship.Place), seconds, Ease.InOut);
    }

    /// <summary>The ship with this number swells on each side that has so many.</summary>
    public void Count(int number)
    {
        foreach (var ship in ships.Where(ship => ship.Place == number - 1))
            ship.Object.Pop(1.4f);
    }

    /// <summary>Lane by lane they set off: past each other, or into each other.</summary>
    public IEnumerator<Wait> FusRoDah(bool isCorrect, Action onCrash)
    {
        const float apart = 0.15f, slowing = 1.1f;
        foreach (var ship in ships)
            (ship.bumper.IsTrigger, ship.bumper.Enabled, ship.body.Damping) = (false, !isCorrect, isCorrect ? 0 : slowing);
        yield return Wait.Frame;
        foreach (var lane in ships.GroupBy(ship => ship.Place))
        {
            foreach (var ship in lane)
            {
                var way = Vector2.Normalize(new(-ship.Side, GameRandom.Range(-vehicleMoveOffVariationX, vehicleMoveOffVariationX)));
                ship.body.Push(way * GameRandom.Range(vehicleMoveOffForceMin, vehicleMoveOffForceMax));
            }
            yield return apart;
            if (!isCorrect && lane.Key == 0)
                onCrash();
        }
    }

    private void Deal(int side, Convoy convoy, ShipColor color, Livery livery)
    {
        ShipColor[] colors = [.. Enumerable.Repeat(color, convoy.Ships), .. Enumerable.Repeat(livery.Decoy, convoy.Decoys)];
        GameRandom.Shuffle(colors);
        var rests = road.Scatter(side, colors.Length);
        for (var place = 0; place < colors.Length; place++)
        {
            var ship = prefabVehicle.Object.Copy(objectVehicleParent).Get<Ship>();
            (ship.Color, ship.Side, ship.Place, ship.Rest) = (colors[place], side, place, rests[place]);
            ship.hull.Picture = livery.Of(ship.Color);
            ship.hull.Object.LocalScale = new Vector3(-side, 1, 1) * road.ShipScale * ShipArt.OnRoad;
            ship.bumper.Size *= road.ShipScale;
            ship.At(ship.Rest.X + side * FlyIn, ship.Rest.Y).Scaled(road.HoverScale).Object.Show();
            ships.Add(ship);
        }
    }
}
