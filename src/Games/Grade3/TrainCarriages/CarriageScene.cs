using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.TrainCarriages;

[Planet("208", GameBuild.Adaptive, typeof(GameManager_P208_AL_New), "P208_AL_New", ForMenu = true)]
[Planet("208", GameBuild.Adaptive, typeof(GameManager_P208_AL))]
[Planet("208", GameBuild.Plain, typeof(GameManager_P208))]
[Planet("208", GameBuild.First, typeof(GameManager_Seperator))]
sealed partial class CarriageScene : GameScene<CarriageGame>
{
    private const int PlatformY = -250, FrontDepth = 30, SumHeight = 130;

    private static readonly TextStyle Numerals = Letters.Heading with { Size = 110 };

    private GoButton go;

    protected override void Build(CarriageGame game)
    {
        game.totalGameTime = game is OlderCarriageGame ? 600 : 420;
        Backdrop(StationArt.Station);
        // Trains, people and GO lie over it and take their own touches.
        game.selector = Control<Selector_P208>("selector", 0, 0, 1080, 1500);
        game.selector.manager = game;
        if (game is OlderCarriageGame older)
        {
            (game.selector.firstPitch, game.selector.pitchStep) = (0, 0.5f);
            older.floor = Sprite("floor", Look.Rounded(1050, 700, 60), 0, PlatformY).Tinted(0xFFF9DC).Faded(0);
        }
        game.train1 = Train(game, "train 1", Tint.Teal, heading: -1, StationArt.FarRails);
        game.train2 = Train(game, "train 2", Tint.Pink, heading: 1, StationArt.NearRails);
        game.bus = Bus();
        game.platform = Platform();
        Frame(game.selector);
        Question(game);
        game.conductor = Hero(CarriageArt.Conductor, -396, -938, 380);
        go = Go(game is GameManager_P208_AL_New newer ? newer.Button_Submit : game.SubmitInTurn, () => game.HasAnswer, isOpen: () => game.IsUnanswered);
        // Who taps one after the other needn't wait until the last one is on board.
        OnlyWhileAsked(game, game.selector);
        Teach(game);
    }

    /// <summary>The sum belongs to the task, so both stand on its card.</summary>
    private void Question(CarriageGame game)
    {
        game.task = Task("Share all equally", height: 150);
        game.task.Height = SumHeight;
        using (Inside(game.task.Object.Parent!))
            game.q_Label = Sum("question", "", 220, 6, Numerals, 420, SumHeight);
    }

    /// <param name="game">Null for a picture.</param>
    private Train Train(CarriageGame? game, string name, Tint tint, int heading, float y)
    {
        var train = Part<Train>(name, 0, y);
        train.heading = heading;
        using var _ = Inside(train);
        var engine = Sprite("engine", CarriageArt.Engine(tint), 0, CarriageArt.Height / 2);
        engine.FlipX = heading > 0;
        var size = new Vector2(CarriageArt.Width, CarriageArt.Height);
        for (var i = 1; i <= (Sharing.MostCarriages + 1) / 2; i++)
        {
            var carriage = Carriage(tint, -heading * TrainCarriages.Train.Pitch * i, 0);
            carriage.manager = game;
            if (game is not null)
            {
                carriage.Object.Add(new BoxCollider { Size = size, Center = size with { X = 0 } / 2 });
                // Somebody may also be drawn out of it.
                carriage.Object.Add<ChosenByDrag>();
            }
            train.carriages.Add(carriage);
        }
        return train;
    }

    private Carriage_P208 Carriage(Tint tint, float x, float y)
    {
        const float middle = CarriageArt.Height / 2f, wall = 70;
        var carriage = Part<Carriage_P208>("carriage", x, y);
        using var _ = Inside(carriage);
        var frame = Look.Rounded(CarriageArt.Width + 22, CarriageArt.Height + 12, 30);
        carriage.frame = Sprite("frame", frame, 0, middle).Tinted(0xFFE14A).Hidden().Object;
        Sprite("roof", CarriageArt.Roof(tint), 0, middle);
        using (Inside(Group("crowd", 0, 127)))
        {
            const int inRow = 5, apart = 37;
            var someone = CarriageArt.Travellers[0].HeadAlone(Mood.Happy, CarriageArt.SeatedHeight);
            // The back row is placed first, and filled last.
            for (var row = 1; row >= 0; row--)
                carriage.seats.InsertRange(0, Enumerable.Range(0, inRow).Select(place =>
                    Sprite("seat", someone, apart * (place - inRow / 2), apart * row).Hidden()).ToArray());
            carriage.crowd = Moods(Here.Animated(), 12);
        }
        Sprite("wall", CarriageArt.Wall(tint), 0, middle);
        using (Inside(Sprite("plate", Look.Rounded(92, 62, 20), 0, wall)))
        {
            carriage.count = Text("count", "0", 0, 0, Letters.Heading with { Size = 60 }, 86, 62);
            carriage.plate = Here.Animated().State("Idle")
                .State(Carriage_P208.Doubt, clip => clip.Wobble(0, 0.9f, 16).Pulse(0, 0.9f, 1.3f)).Then("Idle");
        }
        var wayOut = Sprite("way out", Look.Round(Icon.Down, Tint.Orange).Up(56, 56), 74, wall).Hidden();
        wayOut.Animated().State("Call", clip => clip.Pulse(0, 1.2f, 1.16f)).Loop();
        carriage.wayOut = wayOut.Object;
        return carriage;
    }

    private static Animator Moods(Animator animator, float height) => animator
        .State(TrainCarriages.Passenger.Waiting)
        .State(TrainCarriages.Passenger.Succeeds, clip => clip.Joy(0, 0.9f, height)).Loop()
        .State(TrainCarriages.Passenger.Fails, clip => clip.ShakeNo(0, 0.8f, height / 2));

    private SceneObject Bus()
    {
        const float outOfSight = -1000;
        using (Inside(Group("bus", outOfSight, 200)))
        {
            Sprite("body", CarriageArt.Bus, 0, 20);
            return Here;
        }
    }

    private Platform Platform()
    {
        var platform = Part<Platform>("platform", 0, PlatformY);
        using (Inside(platform))
        using (Inside(Group("templates").Hidden()))
            platform.templates = [.. CarriageArt.Travellers.Select(Passenger)];
        return platform;
    }

    private Passenger Passenger(Cast.Creature who)
    {
        const float largest = 216;
        const int width = TrainCarriages.Passenger.Width, height = TrainCarriages.Passenger.Height;
        var person = Part<Passenger>(who.Name);
        using var _ = Inside(person);
        person.who = who;
        person.halo = Sprite("halo", Look.Rounded(width, height, 30), 0, 0).Tinted(0xFFD62E).Hidden().Object;
        var figure = Sprite("figure", who.Feeling(Mood.Happy, largest), 0, 0, width, height);
        person.figure = figure.Animated()
            .State(TrainCarriages.Passenger.Waiting)
            .State(TrainCarriages.Passenger.Succeeds, clip => clip.Pictures(1, who.Feeling(Mood.Cheering, largest)).Joy(0, 0.9f, 22)).Loop()
            .State(TrainCarriages.Passenger.Fails, clip => clip.Pictures(1, who.Feeling(Mood.Sad, largest)).ShakeNo(0, 0.8f, 8)).Loop();
        return person;
    }

    private void Frame(Selector_P208 selector)
    {
        const int thickness = Selector_P208.Thickness;
        using var _ = Inside(Panel("selection", FrontDepth));
        selector.frame = Group("frame").Hidden();
        using var __ = Inside(selector.frame);
        selector.pane = Sprite("pane", Look.Rectangle(8, 8)).Tinted(0x40FFFFFF);
        selector.edges = [.. Enumerable.Range(0, 4).Select(_ =>
            Sprite("edge", Look.Rectangle(8, 8), 0, 0, thickness, thickness).Tinted(0xFF7A2E))];
    }
}
