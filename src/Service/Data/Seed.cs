using Tolvik.Game.Contract;
using Tolvik.Service.Play;

namespace Tolvik.Service.Data;

/// <summary>For development, tests and tools: a demo player who plays where nobody has signed in, and one for grade 6.</summary>
static class Seed
{
    private static readonly (string Planet, int Stars)[] Played = [("215", 2), ("218", 1), ("220", 1)];

    public static void Fill(Database data, Players players, string demoPassword, IReadOnlyList<PlanetEntry> planets)
    {
        var account = Players.NewId();
        data.Run($"insert into account(id, name, role) values ({account}, {"Demo"}, {"parent"})");
        foreach (var (username, grade) in new[] { (Players.DemoUsername, "1"), (Players.Grade6DemoUsername, "6") })
        {
            var demo = players.Create(account, "Demo", "T", grade, username: username, password: demoPassword);
            data.Run($"update player set avatar = 3, nickname1 = 1, nickname2 = 1, coins = 500 where id = {demo.Id}");
            new Outfits(data, players).Save(demo, ZivoreroOutfit.OfAvatar(AvatarPictures.Usual));
            data.Run($"insert into tutorial(player, hub) values ({demo.Id}, {"1"})");
            foreach (var (planet, stars) in Played.Where(played => planets.Any(planet => planet.Id == played.Planet && planet.Grade == grade)))
                new Progress(data).Raise(demo, planet, new(Adaptive: true, Passed: true, stars, stars * 4500, stars * 20, stars));
        }
    }
}
