using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.Belt")]
sealed class BeltPage : PiecePage
{
    private const float Speed = 240;

    protected override void Place()
    {
        Backdrop(Backdrops.Meadow(3));
        var land = ScrollingLayer("land", Hedge(), -860, share: 0.5f);
        Task("Take something off the belt");
        var birds = ScrollingLayer("birds", null, 380, follows: land, share: 0.8f);
        using (Inside(birds))
            birds.cargo = [Image("dove", "dove", -300, 60, 170).Object, Image("bee", "bee", 350, -110, 130).Object];

        var belt = Belt("belt", 0, -120);
        belt.followers.Add(land);
        foreach (var (i, name) in new[] { "sushi", "cupcake", "apple", "doughnut", "onigiri" }.Index())
            using (Inside(belt))
            {
                var food = Image(name, name, (i - 2) * 300, 70, 210);
                Touchable(food);
                food.Object.Add<DragPiece>().Released.Add(() => food.At(food.Object.X, 70));
                belt.Carry(food.Object);
            }
        belt.Run(-Speed);

        IconButton("stop", -220, -560, Icon.Pause, 170).Calls(() => belt.Stop(seconds: 0.6f));
        IconButton("run", 0, -560, Icon.Play, 170).Calls(() => belt.Run(-Speed, seconds: 0.6f));
        Button("bring", 220, -560, Resources.Picture("apple"), 170).Calls(() => belt.Bring(belt.cargo[2], 0, 4 * Speed));
    }

    private static Picture Hedge() => Look.Paint("gallery hedge", 520, 220, canvas =>
    {
        foreach (var (x, y) in new[] { (0, 160), (340, 150), (170, 200), (520, 190) })
            canvas.Clay(Brush.Oval(x, y, 135, 135), 0x5FBF55);
    });
}
