using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus.Older.Ring;

partial class PlanetRingScene
{
    private MyButton play;
    private SceneObject surroundings;

    private void Ring()
    {
        surroundings = Surroundings();
        var ring = hub.planetsRing = PlanetsRing().Object;
        var turning = ring.Add<SmoothTouchRotation>();
        turning.rotationVelocity = 60;
        ring.Add<OnLoadPlanetsRotaion>().rotationalVelocity = 7;
        var pulse = ring.Add<ScaleTween>();
        // There and back.
        (pulse.From, pulse.To, pulse.Duration, pulse.Method) = (Vector3.One, new(1.1f), 0.5f, static part => part is 1 ? 0 : MathF.Sin(part * MathF.PI));
        hub.Object.Add<NeedToRotateFix>().planetsRing = turning;
        Front();
    }

    /// <summary>Below the middle of the planet in front, where no far one passes.</summary>
    private void Front()
    {
        const int y = -250;
        var turning = hub.planetsRing.Get<SmoothTouchRotation>();
        var front = hub.front = Part<PlanetInterceptorSwitch>("front", 0, y);
        front.Object.Add<BoxCollider>().Size = new(100, 60);
        front.sm = turning;
        var middle = Part<PlanetInterception>("middle", 0, y);
        middle.Object.Add<BoxCollider>().Size = new(10, 60);
        (middle.sm, middle.front) = (turning, front);
    }

    private void PlanetCard()
    {
        const int width = 960, height = 510;
        var card = Part<Widget>("card", 0, CardY).Hidden();
        hub.planetDescContainer = hub.front.planetsDescBoxCont = card.Object;
        hub.front.ta = card.Object.Add<AlphaTween>();
        hub.front.ts = card.Object.Add<ScaleTween>();
        (hub.front.ta.To, hub.front.ta.Duration) = (1, 0.15f);
        (hub.front.ts.From, hub.front.ts.To, hub.front.ts.Duration, hub.front.ts.Method) = (new(0.8f), Vector3.One, 0.25f, Ease.BackOut);
        using var _ = Inside(card);
        Sprite("face", Look.Card(width, height));
        Text("title", "", 0, 178, Letters.Heading with { Size = 72, Markup = false }, 860, 104).Object.Add<PlanetHeaderLabelSelfReg>();
        Text("skill", "", 0, 104, Letters.Body with { Markup = false }, 890, 62).Object.Add<PlanetDescLabelSelfReg>();
        Levels();
        var button = Button("play", 0, -232, Look.Go, "PLAY", 520, 176);
        hub.playButton = button;
        play = button.Object.Add<MyButton>();
        button.Calls(play.OnClick);
        button.Object.Add<PlayButtonTweenMM2>().ts = button.Object.Add<ScaleTween>();
    }

    private void Levels()
    {
        const int step = 168, size = 132;
        using var _ = Inside(Group("levels", 0, -52));
        var levels = Enumerable.Range(0, PlanetTree.Levels).Select(i => Level(i + 1, (i - 2) * step, size)).ToArray();
        var avatar = hub.playerAvatar = Part<DiffAvatarMovement>("avatar", -2 * step);
        avatar.diffBtn = levels;
        using (Inside(avatar))
            avatar.userAvatar = Sprite("picture", null, 0, 82, 100, 100);
        avatar.Object.Add<TweenUserAvatarDiffAnimation>().ts = avatar.userAvatar.Object.Add<ScaleTween>();
        avatar.particle = Part<ParticleSystem>("new star").StarBurst().Hidden().Object;
    }

    private DifficultyBtnTextures Level(int number, int x, int size)
    {
        var area = Part<Widget>($"level {number}", x);
        area.Width = area.Height = size + 26;
        Touchable(area);
        var level = area.Object.Add<DifficultyBtnTextures>();
        area.Object.Add<DifficultyBtnUI2>();
        AddButton(area.Object).Calls(level.OnClick);
        (level.diffID, level.star, level.circle) = ($"{number}", Look.Star(size), RingArt.NextStar(size + 16));
        using var _ = Inside(area);
        level.circleObj = Sprite("to earn", MenuArt.EmptyStar(size)).Object;
        level.lockpad = Sprite("padlock", Look.Sign(Icon.Lock, 54, 0x8A90B8), 0, -4).Object;
        level.face = Sprite("star", Look.Star(size));
        return level;
    }
}
