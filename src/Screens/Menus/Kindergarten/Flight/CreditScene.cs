using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Menus;

/// <summary>Names the game, and whose work is in it. The names roll by, and the flight goes on.</summary>
public sealed class CreditRoll : Behaviour, IPlaysOffline
{
    public const string SceneName = "CreditScene";

    public PositionTween names;

    private bool isLeaving;

    public void Leave()
    {
        if (isLeaving)
            return;
        isLeaving = true;
        SceneTransitionV4.SceneLoad(GameSetting.SCENE_OF_KINDERGARTEN_FLIGHT, 0);
    }

    protected override void Start()
    {
        names.Finished.Add(Leave);
        names.Reset();
        StartRoutine(RunNames());

        IEnumerator<Wait> RunNames()
        {
            yield return Wait.While(static () => SceneTransitionV4.IsCovering);
            names.Forward();
        }
    }

    protected override void Update()
    {
        if (Keys.Pressed(Key.Escape))
            Leave();
    }
}

[Scene(CreditRoll.SceneName)]
[Meant("/who)", "names are the same in every language", InPlay = true)]
sealed class CreditScene : AccountDesign
{
    protected override void Build()
    {
        const int step = 430, window = 1250, seconds = 26;
        var roll = Part<CreditRoll>("credits");
        Backdrop(Backdrops.Space(seed: 2));
        Sound("music", Resources.Sound("music/calm"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).PlayOnEnabled = true;
        foreach (var (type, x, y) in new[] { (1, -440f, 560f), (3, 440f, 480f), (5, -430f, -860f) })
            Sprite($"ship {type}", Game.Adaptive.Spaceships.OfPlayer(type, 190), x, y).Turned(x / 20).Animated().State("Float", clip => clip.Hover(3 + type * 0.4f, 26)).Loop();
        LogoLetters(700);
        var view = Panel("window", 1, 0, -130);
        view.ClipSize = new(1040, window);
        using (Inside(view))
        using (Inside(roll.names = Part<PositionTween>("names")))
        {
            (roll.names.From, roll.names.To, roll.names.Duration, roll.names.Enabled) = (new(0, 300, 0), new(0, Makers.Length * step + window / 2, 0), seconds, false);
            foreach (var (i, (picture, what, who)) in Makers.Index())
            {
                using var _ = Inside(Card(what, 0, -i * step, 940, 370));
                Image("sign", picture, -310, 0, 210);
                Text("what", what, 120, 90, Letters.Value with { Size = 70, Align = TextAlign.Left }, 580);
                Text("who", "", 120, -50, Letters.Body with { Align = TextAlign.Left }, 580, 190).Text = who;
            }
        }
        using (Inside(Panel("buttons", 2)))
            IconButton("back", 440, -850, Icon.Next, 160, Tint.Green).Calls(roll.Leave);
    }
}
