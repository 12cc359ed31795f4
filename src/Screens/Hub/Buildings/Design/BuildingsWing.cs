using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>The four buildings outside, each a site and a house, and the panels for building and furnishing them.</summary>
[HubWing(order: 30)]
sealed partial class BuildingsWing : HubWing
{
    private const int EditDepth = BarDepth + 1, MachineDepth = BarDepth + 3;

    private Hub_RewardSystem rewards;

    protected override void Build()
    {
        rewards = Part<Hub_RewardSystem>("rewards");
        Station.HiddenInTutorial.Add(Speaker().Object);
        HubRoom[] rooms = [HubRoom.Building1, HubRoom.Building2, HubRoom.Building3, HubRoom.Building4];
        rewards.list_Floors = [.. rooms.Select((room, i) => Building(room, i + 1))];
        rewards.camera = Hub.sceneCamera.Get<PositionTween>();
        rewards.overlay = Travel.bar.Add(new PositionTween { To = new(-1080, 0, 0), Method = Ease.In });
        Hub.zivorero.Add(new AlphaTween { From = 1, To = 0, Duration = 0.25f });
        Smoke();
        Question();
        Finished();
        EditView();
        Machine();
        Hub.stopsWalking.Add(rewards.popUp_BuildingEdit);
        Hub.Furnishing.Add(Hub_RewardSystem.SetUpRewardSystem);
    }

    private Floor Building(HubRoom room, int number)
    {
        const float middle = StationArt.BuildingHeight / 2f - StationArt.Footing;
        var floor = new Floor { id = $"{number}", room = Station.Rooms[room] };
        using var _ = InRoom(room);
        using (Inside(floor.building_Locked = Group("locked", 0, GroundY)))
        {
            var site = Sprite($"site {number}", StationArt.Site(number), 0, middle);
            Tapped(site, () =>
            {
                rewards.SetBuildingToBuild(floor.building_Locked, floor.building_Unlocked);
                rewards.PopUp_Open(floor.room);
            });
            Image("barrier", "construction", -400, 60, 200);
            Image("barrier", "construction", 400, 60, 200);
            using var __ = Inside(Bobs(Group("sign", 0, 560).Animated()));
            Image("padlock", "lock", 0, 40, 250);
            floor.sitePrice = CoinPrice("price", 0, -160, 116);
        }

        using (Inside(floor.building_Unlocked = Group("built", 0, GroundY).Hidden()))
        {
            Here.Add(new ScaleTween { From = new(0.7f, 0.2f, 1), To = Vector3.One, Duration = 0.5f, Method = Ease.BackOut });
            Tapped(Sprite($"house {number}", StationArt.Building(number), 0, middle), () => rewards.BeginEdit(floor.room));
            floor.editSign = Pencil("furnish me", 420, 250, 130);
            using (Inside(Sprite("storey", ShipArt.Room(number), 0, StationArt.StoreyHeight).Scaled(StationArt.StoreyScale)))
                floor.list_ItemTypes = Furniture(number);
            floor.itemSigns = [.. floor.Items.Select(item => ItemSign(item.obj.Get<Sprite>()))];
        }

        floor.unlockedObj = Part<ParticleSystem>("brand new", 0, 160).Sparkle(960, 1000).Hidden().Object;
        return floor;
    }

    /// <summary>
    /// Places a building's items and gift boxes. Slots with lower numbers stand further in
    /// front, and the boxes in front of everything.
    /// </summary>
    private List<ItemType> Furniture(int number)
    {
        var kinds = ShipItems.Of(number).Chunk(ShipItems.PerSlot).ToList();
        List<ItemType> slots = [.. Enumerable.Reverse(kinds).Select(kind => new ItemType { list_Items = [.. kind.Select(Item)] }).Reverse()];
        var confetti = WaitingConfetti(0).Deep(1);
        var sound = Sound("gift sound").Follows(AudioSettingType.SOUND_EFFECT);
        foreach (var (slot, kind) in slots.Zip(kinds))
        {
            slot.giftbox = RoomGift(kind[0]).Object;
            var box = slot.giftbox.Add(new Hub_GiftBox { confetti = confetti, audioSource = sound });
            slot.giftbox.Add<EventTrigger>().Clicked.Add(box.GiftBox_Open);
        }

        return slots;
    }

    private Item Item(ShipItem item)
    {
        var thing = RoomItem(item);
        var area = Tapped(thing.Get<Sprite>(), () => rewards.ItemEdit_Open(thing));

        // Neighbours overlap with their empty margins.
        area.Size *= new Vector2(0.75f, 1);
        return new() { id = item.Id, icon = item.Picture(SpaceshipItemPreviewBoard.PictureSize), obj = thing };
    }

    private SceneObject ItemSign(Sprite item)
    {
        using var _ = Inside(item);
        return Pencil("change me", item.Width * 0.26f, item.Height * -0.34f, 56).Hidden();
    }

    private SceneObject Pencil(string name, float x, float y, int size)
    {
        using var _ = Inside(Bobs(Sprite(name, Look.Round(Tint.Green).Up(130, 130), x, y, size, size)));
        Sprite("pencil", Look.Sign(Icon.Edit, 70, Color.White), 0, size * 0.05f, size * 7 / 13, size * 7 / 13);
        return Here;
    }

    private static BoxCollider Tapped(Sprite picture, Action then)
    {
        picture.Object.Add<EventTrigger>().Clicked.Add(then);
        return picture.Object.Add(new BoxCollider { Size = new(picture.Width, picture.Height) });
    }

    /// <summary>
    /// The dust of the building work. One cloud in the middle of the screen serves all four
    /// sites, since the camera stands before the one that is built.
    /// </summary>
    private void Smoke()
    {
        using var _ = Inside(PopUp("dust", BarDepth - 1));
        Here.Show();
        var smoke = Part<ParticleSystem>("smoke", 0, 60).Smoke();
        (smoke.Duration, smoke.Rate, smoke.Burst, smoke.Area, smoke.Size) = (2.4f, 90, 30, new(820, 950), (420, 600));
        rewards.smoke_Particles = smoke.Object;
        using var __ = Inside(smoke);
        foreach (var side in (int[])[-1, 1])
        {
            var hammer = Image("hammer", "hammer", side * 260, side * 170, 260);
            hammer.FlipX = side < 0;
            hammer.Animated().State("Knock", clip => clip.Turn((0, 0), (0.2f, side * -30), (0.3f, side * 30), (0.4f, 0))).Loop();
        }
    }

    private void Question()
    {
        var panel = PopUp("build it");

        // No key spends coins.
        Keyboard(panel, null, rewards.PopUp_Close);
        using var _ = Inside(rewards.popUp_ConfirmBuild = panel.Object);
        Veil();
        using var __ = Inside(rewards.popUp_ConfirmBuild_TweenScale = PopUpSheet(1120));
        Spoken(Text("title", "Build this house?", 0, 440, Letters.Heading, 800));
        rewards.previews.Add(Sprite("preview", StationArt.BuildingWithRoom(1), 0, 110, 442, 500));
        rewards.popUp_Label = CoinPrice("price", 0, -205, 110);
        rewards.declineButton = TickOrCross("NO", -Hub_RewardSystem.AnswerX, -390, isYes: false).Calls(rewards.PopUp_Close);
        rewards.buildButton = TickOrCross("YES", Hub_RewardSystem.AnswerX, -390, isYes: true).Calls(rewards.BuildBuildingToBuild);
    }

    private void Finished()
    {
        var panel = PopUp("house built");
        Keyboard(panel, rewards.BuildingUnlocked_Close, rewards.BuildingUnlocked_Close);
        using var _ = Inside(rewards.popUp_BuildingUnlocked = panel.Object);
        Veil();
        using var __ = Inside(rewards.popUp_BuildingUnlocked_TweenScale = PopUpSheet(1120, Tint.Orange));
        Rays(760, 40);
        Spoken(Text("title", "Your house is ready!", 0, 440, Letters.Heading, 800));
        rewards.previews.Add(Sprite("preview", StationArt.BuildingWithRoom(1), 0, 50));
        TickOrCross("OK", 0, -390, isYes: true).Calls(rewards.BuildingUnlocked_Close);
        Part<ParticleSystem>("confetti", 0, -120).Confetti();
    }

    private ParticleSystem WaitingConfetti(float y)
    {
        var confetti = Part<ParticleSystem>("confetti", 0, y).Confetti();
        confetti.PlaysOnEnabled = false;
        return confetti;
    }

    private void Rays(int size, float y) => Sprite("rays", Look.Rays(800), 0, y, size, size).Tinted(0xFFD050)
        .Animated().State("Turn", clip => clip.Spin(seconds: 20).Eased(Ease.Linear)).Loop();
}
