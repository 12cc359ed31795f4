using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Screens.Hub.Hub_DoorAnimTrigger;
using static Tolvik.Screens.Hub.Hub_FastTravel;

namespace Tolvik.Screens.Hub;

partial class HubScene
{
    private const int DoorWidth = 320, DoorHeight = 480, HangarWidth = 520, HangarHeight = 600, HighestStep = -460;

    /// <summary>What stands in the rooms, from left to right, where nobody walks or taps.</summary>
    private protected SceneObject[] Furniture()
    {
        station = new(hub = new(), travel = new(), Here);
        var areas = Group("areas").Hidden();
        using (Inside(areas))
        {
            Indoors();
            Outdoors();
        }
        SceneObject[] furniture = [.. station.Rooms.OrderBy(static room => room.Key).Select(static room => room.Value.Child(0))];
        foreach (var thing in furniture)
        {
            thing.SetParent(Here, Keep.Local);
            foreach (var patch in thing.AllInChildren<HubPatch>(hiddenToo: true))
                patch.Enabled = false;
            foreach (var touched in thing.AllInChildren<Collider>(hiddenToo: true))
                touched.Enabled = false;
        }
        areas.DestroyNow();
        return furniture;
    }

    private void Indoors()
    {
        Area("inside", HubRoom.Ship, HubRoom.Hangar, () => Tiles(StationArt.Wall(), 0, 3));
        using (Furnish(HubRoom.Ship, out travel.room_Start))
        {
            travel.room_PlanetSelect = travel.room_Start;
            Sprite("window", StationArt.Window(), 0, WindowHeight);
            Standing("potted-plant", RoomWidth / 2f, 210);
            Sprite("landing pad", StationArt.Pad(660, Tint.Orange), -130, GroundY - 50);
            WayOn();
            Ship(-130, GroundY - 60);
        }

        using (Furnish(HubRoom.Noticeboard, out travel.room_Noticeboard))
        {
            Sprite("rug", StationArt.Pad(760, Tint.Teal), 0, -690);
            travel.obj_JoinAClassTerminal = Group("class terminal", -80, GroundY);
            travel.door_ToQuiz = Door("quiz door", 330, DoorWidth, DoorHeight, Tint.Teal, travel.GoToQuiz);
            Sign(Resources.Picture("question"), "Quiz", 330, 290, Tint.Teal, travel.door_ToQuiz);
            Standing("sofa", -400, 330);
            WayOn();
        }

        using (Furnish(HubRoom.Hangar, out travel.room_ExitToExterior))
        {
            travel.door_ToExterior = Door("door to outside", 0, HangarWidth, HangarHeight, Tint.Blue, travel.GoToExterior);
            travel.obj_DoorToExterior = travel.door_ToExterior.Object;
            Sign(Resources.Picture("crescent-moon"), "Outside", 0, 420, Tint.Blue, travel.door_ToExterior);
            Standing("telescope", -420, 230);
            Standing("package", 425, 200);
            Image("toolbox", "toolbox", 425, GroundY + 165, 130);
            foreach (var x in (int[])[-400, 400])
                Sprite("porthole", StationArt.Window(), x, 430, 230);
        }
    }

    private void Outdoors()
    {
        Area("outside", HubRoom.Outside, HubRoom.Building4, () =>
        {
            using (Far("sky", 1))
                Backdrop(Backdrops.Space());
            using (Far("planets", 0.9f))
            {
                Image("earth", "earth", -620, 560, 300);
                Image("planet", "planet", 260, 660, 220);
                Image("comet", "comet", 800, 500, 170);
            }

            using (Far("mountains", 0.7f))
                Tiles(StationArt.Mountains(), -130, 4);
            using (Far("hills", 0.4f))
                Tiles(StationArt.Hills(), -310, 6);
            Tiles(StationArt.Ground(), -650, 8);
        });
        using (Furnish(HubRoom.Outside, out travel.room_ExitToInterior))
        {
            House(StationArt.Dome(), 0);
            WayOn();
            travel.door_ToInterior = Door("door to inside", 0, HangarWidth, HangarHeight, Tint.Orange, travel.GoToInterior);
            Sign(Resources.Picture("rocket"), "Station", 0, 420, Tint.Orange, travel.door_ToInterior);
        }

        using (Furnish(HubRoom.Shop, out travel.room_Shop))
        {
            House(StationArt.Shop(), -110);
            travel.door_ToShop = Door("shop door", 0, DoorWidth, DoorHeight, Tint.Pink, travel.GoToShop);
            Sign(Resources.Picture("shirt"), "Shop", -110, 520, Tint.Pink, travel.door_ToShop);
            Image("hat", "top-hat", -345, -110, 140);
            Image("shoe", "shoe", -345, -235, 130);
            var portal = Portal("portal", 440);
            travel.portalButton = portal.Calls(() => travel.FastTravel_Open(portal.Object)).Object;
        }

        using (Furnish(HubRoom.Cinema, out travel.room_AnimatedLesson))
        {
            House(StationArt.Cinema(), 0);
            travel.door_ToAnimatedLesson = Door("cinema door", 0, DoorWidth, DoorHeight, Tint.Purple, travel.GoToAnimatedLesson);
            Sign(StationArt.FilmReel(), "Cinema", 0, 470, Tint.Purple, travel.door_ToAnimatedLesson);
            Image("popcorn", "popcorn", -325, -140, 150);
            Image("ticket", "ticket", 325, -140, 150);
        }

        using (Furnish(HubRoom.Arena, out travel.room_Multiplayer))
        {
            House(StationArt.Arena(), 0);
            travel.door_ToMultiplayer = Door("arena door", 0, DoorWidth, DoorHeight, Tint.Red, travel.GoToMultiplayer);
            Sign(Resources.Picture("crossed-swords"), "Duels", 0, 400, Tint.Red, travel.door_ToMultiplayer);
        }

        // At the far end, a short cut home.
        using (Furnish(HubRoom.Building4, out _))
        using (Inside(Sprite("way home", StationArt.Pad(240, Tint.Purple), 220, -840)))
        {
            var box = Here.Add<Hub_MovePlayerBox>();
            (box.targetRoom, box.reach) = (travel.room_ExitToInterior, new(120, 80));
            Bobs(Image("sign", "rocket", 0, 100, 130));
        }
    }

    private void Area(string name, HubRoom first, HubRoom last, Action scenery)
    {
        const int margin = 140;
        var area = Part<Hub_AreaManager>(name).Hidden();
        travel.list_Areas.Add(area);
        using var _ = Inside(area);
        scenery();
        area.walkAreaCollider2D = Blocker("ground");
        var touch = area.walkAreaCollider2D.Object.Add<EventTrigger>();
        touch.Pressed.Add(Hub_AreaManager.Button_OnPress);
        touch.Released.Add(Hub_AreaManager.Button_OnRelease);
        for (var room = first; room <= last; room++)
        {
            var container = Part<Hub_ContainerCollisions>($"{room}");
            using (Inside(container))
                (container.parent, container.reach) = (Group("content").Hidden(), RoomWidth * 1.25f);
            area.list_Containers.Add(station.Rooms[room] = container.Object);
        }

        (area.containerWidth, area.maxYPos, area.maxXPos) = (RoomWidth, HighestStep, area.list_Containers.Count * RoomWidth / 2 - margin);
        area.LayOut();
    }

    private Within Furnish(HubRoom name, out SceneObject room) => Inside((room = station.Rooms[name]).Child(0));

    private Within Far(string name, float share)
    {
        var layer = Part<FarLayer>(name);
        layer.share = share;
        return Inside(layer);
    }

    /// <summary>They overlap a little, so that no seam shows.</summary>
    private void Tiles(Picture picture, float y, int count)
    {
        for (var i = 0; i < count; i++)
            Sprite("tile", picture, (i - (count - 1) / 2f) * RoomWidth, y, RoomWidth + 2, (int)picture.Height);
    }

    private void Standing(string picture, float x, int size)
    {
        Sprite("shadow", Look.Glow(64), x, GroundY - 25, size, size / 5).Tinted(0x70120A33);
        Image(picture, picture, x, GroundY - 45 + size / 2f, size);
    }

    /// <summary>An arrow on the ground says that there is more to the right.</summary>
    private void WayOn()
    {
        var arrow = Sprite("way on", Look.Arrow(130, 100, Tint.Yellow), 415, -620);
        arrow.Animated().State("Point", clip => clip.Offset((0, 0, 0), (0.7f, 22, 0), (1.4f, 0, 0))).Loop();
        station.HiddenInTutorial.Add(arrow.Object);
    }

    private void House(Picture picture, float x) => Sprite("house", picture, x, GroundY - StationArt.Footing + picture.Height / 2);

    private void Sign(Picture? picture, string caption, float x, float y, Tint tint, Animator door)
    {
        var board = Signboard(picture, caption, x, y, tint);
        var entrance = door.Object.Get<EventTrigger>();
        board.Add<BoxCollider>().Size = new(300, 340);
        board.Add<EventTrigger>().Clicked.Add(entrance.OnClick);
        Bobs(board.Animated());
    }

    private Animator Door(string name, float x, int width, int height, Tint tint, Action enter)
    {
        const float slide = 0.45f, ajar = 0.08f;
        var door = Group(name, x, GroundY).Animated();
        using var _ = Inside(door);
        var area = Here.Add<BoxCollider>();
        (area.Size, area.Center) = (new(width + 60, height), new(0, height / 2f));
        Sprite("doorway", StationArt.Doorway(width, height), 0, height / 2f);
        Sprite[] leaves = [Leaf(-1), Leaf(1)];
        Sprite("frame", StationArt.DoorFrame(width, height, tint), 0, (height + StationArt.Jamb) / 2f);
        var sounds = Sounds();
        door.State(Closed, clip => Leaves(clip, 1, 1))
            .State(Open, clip => Leaves(clip, 1, ajar).At(0, () => sounds.PlayAudio(Resources.Sound("door"))))
            .State(OpenLoop, clip => Leaves(clip, ajar, ajar)).Loop()
            .State(Close, clip => Leaves(clip, ajar, 1).At(slide, () => sounds.PlayAudio(Resources.Sound("door-close")))).Then(Closed);
        var trigger = Here.Add<Hub_DoorAnimTrigger>();
        (trigger.doorAnimator, trigger.reach) = (door, new(width / 2f + 80, 200));
        Here.Add<EventTrigger>().Clicked.Add(enter);
        return door;

        Sprite Leaf(int side)
        {
            var leaf = Sprite("leaf", StationArt.DoorLeaf(width / 2, height, tint), side * width / 2f, height / 2f);
            (leaf.FlipX, leaf.Pivot) = (side > 0, new(side > 0 ? 1 : 0, 0.5f));
            return leaf;
        }

        AnimationClip Leaves(AnimationClip clip, float from, float to)
        {
            foreach (var leaf in leaves)
                clip.On(leaf).Stretch((0, from, 1), (slide, to, 1));
            return clip;
        }
    }

    private Hub_AnimEvents Sounds()
    {
        var events = Here.Add<Hub_AnimEvents>();
        events.audioSource = Sound("sounds").Follows(AudioSettingType.SOUND_EFFECT);
        return events;
    }

    private Button Portal(string name, float x)
    {
        Sprite("pad", StationArt.Pad(280, Tint.Purple), x, GroundY - 40);
        var portal = Button(name, x, GroundY + 120, StationArt.Portal());
        using var _ = Inside(portal);
        Sprite("swirl", StationArt.Swirl()).Animated().State("Turn", clip => clip.Spin(0, 3).Eased(Ease.Linear)).Loop();
        Bobs(Image("sign", "map", 0, 210, 120));
        return portal;
    }

    private void Ship(float x, float y)
    {
        const float lift = 130, tiny = 0.02f;
        var (toWindowX, toWindowY) = (-x, WindowHeight - y);
        travel.pivot = Group("gangway", x, y);
        var ship = travel.ufo_Animator = Group("ship", x, y).Animated();
        using var _ = Inside(ship);
        var area = Here.Add<BoxCollider>();
        (area.Size, area.Center) = (new(600, 520), new(0, 260));
        Here.Add<EventTrigger>().Clicked.Add(travel.GoToPlanetSelect);
        (travel.ufo_Zivorero, var flame) = Saucer();
        var (pilot, sign, sounds) = (travel.ufo_Zivorero.Hidden(), Group("destination", 0, 370), Sounds());
        using (Inside(sign))
        {
            Image("planet", "planet", 0, 35, 170);
            Plate("Planets", -90, Tint.Orange);
        }

        ship.State(ShipIdle, clip => clip.Hover(2.4f, 16).On(sign).Pulse(0, 1.2f, 1.06f).Pulse(1.2f, 1.2f, 1.06f)).Loop()
            .State(ShipLeaves, TakeOffTime, clip => Flying(clip
                .Offset((0, 0, 0), (0.7f, 0, 0), (1.7f, 0, lift), (2.7f, toWindowX + 120, toWindowY - 260), (TakeOffTime, toWindowX, toWindowY))
                .Scale((0, 1), (1.7f, 1), (2.7f, 0.62f), (TakeOffTime, tiny)).Turn((0, 0), (1.7f, 0), (2.4f, -14), (3.4f, 10), (TakeOffTime, 0))
                .At(0, () => sounds.PlayAudio(Resources.Sound("power-up")))
                .At(1.4f, () => sounds.PlayAudio(Resources.Sound("rocket"))), 0.7f, TakeOffTime))
            .State(ShipLands, LandingTime, clip => Flying(clip
                .Offset((0, toWindowX, toWindowY), (1.5f, toWindowX + 120, toWindowY - 260), (2.6f, 0, lift), (3.6f, 0, 0))
                .Scale((0, tiny), (1.5f, 0.62f), (2.6f, 1)).Turn((0, 0), (0.8f, -10), (1.9f, 14), (2.8f, 0))
                .At(0, () => sounds.PlayAudio(Resources.Sound("rocket"))).At(3.6f, sounds.StopAudio)
                .At(3.65f, () => sounds.PlayAudio(Resources.Sound("land"))), 0, 3.5f));

        void Flying(AnimationClip clip, float from, float until) =>
            clip.On(pilot).Shown((0, true)).On(sign).Shown((0, false)).On(flame).Shown((0, from == 0), (from + 0.01f, true), (until, false));
    }
}
