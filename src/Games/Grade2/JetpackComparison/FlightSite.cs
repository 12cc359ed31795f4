using Tolvik.Engine;

namespace Tolvik.Games.Grade2.JetpackComparison;

/// <summary>One of the three places: what drifts by, what bars the wrong zones, and how a mistake ends.</summary>
/// <param name="Place">Null in space.</param>
/// <param name="Drifting">A small thing in the air.</param>
/// <param name="Float">It carries a sign.</param>
/// <param name="Gear">What the creature wears there.</param>
/// <param name="LandingX">Where on the island the flight ends.</param>
sealed record FlightSite(
    string Id, Place? Place, Picture Drifting, Picture Float, Picture Barrier, Picture Island, Picture Jet, Picture Gear,
    float LandingX, Crash Crash, bool IsWall = false)
{
    public static FlightSite Of(string planet) => planet switch
    {
        "214" => new(planet, Backdrops.Underwater(5), FlightArt.Bubble, FlightArt.Buoy, FlightArt.Urchin, FlightArt.Reef,
            FlightArt.WaterJet, FlightArt.Helmet, LandingX: 23, new(StopsAt: 96, Arrival: 0.5f, BumpAfter: 0.5f, Bursts: true)),
        "236" => new(planet, null, FlightArt.Pebble, FlightArt.Satellite, FlightArt.Meteor, FlightArt.Moonlet, Props.Flame(120),
            FlightArt.Helmet, LandingX: 23, new(StopsAt: null, Arrival: 0.5f, BumpAfter: 0.3f)),
        _ => new(planet, Backdrops.Desert(3), FlightArt.Cloud, FlightArt.Balloon, FlightArt.Pillar, FlightArt.Mesa,
            Props.Flame(120), FlightArt.Scarf, LandingX: -120, new(StopsAt: 78, Arrival: 0.3f, BumpAfter: 0.1f), IsWall: true),
    };
}

/// <summary>How what bars the way and a creature in the wrong zone meet.</summary>
/// <param name="StopsAt">Null where it flies on.</param>
/// <param name="Arrival">Seconds that it takes.</param>
/// <param name="BumpAfter">Seconds from its start to the creature's.</param>
/// <param name="Bursts">It is gone afterwards.</param>
public sealed record Crash(float? StopsAt, float Arrival, float BumpAfter, bool Bursts = false);
