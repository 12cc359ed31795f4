using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>The moon on which a child chooses who to be, and the questions that are asked aloud there.</summary>
abstract class AvatarDesign : HubDesign
{
    protected const int Portrait = 460;

    private static Picture Moon => Look.Paint("moon", 1080, 460, canvas =>
    {
        canvas.Clay(Brush.Oval(540, 520, 900, 510), 0xD9CCFF, 26);
        foreach (var (x, y, size) in new (float, float, float)[] { (130, 190, 70), (930, 160, 56), (990, 340, 84), (170, 380, 46) })
            canvas.Clay(Brush.Oval(x, y, size, size * 0.36f), 0xB9A6F2, 5, 0.6f);
    });

    /// <summary>Scenery, music and voice.</summary>
    protected Narrator Setting(string tune = "music/menu")
    {
        Scenery();
        Sound("music", Resources.Sound(tune), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).PlayOnEnabled = true;
        return Speaker();
    }

    protected virtual void Scenery()
    {
        Backdrop(Backdrops.Evening());
        Sprite("moon", Moon, 0, -730).Deep(-900);
    }

    protected (Sprite Picture, Label Grade, Label Nickname) IsThisYou(Action no, Action yes)
    {
        Sprite("paper", Look.Dialog(940, 1200));
        Question("Is this you?", 470, Letters.Heading with { Size = 84 });
        var picture = Sprite("picture", AvatarPictures.Of(AvatarPictures.Blank, Portrait), 0, 160);
        var nickname = Text("nickname", "", 0, -170, Letters.Value with { Size = 90 }, 800);
        TickOrCross("NO", -205, -400, isYes: false).Calls(no);
        TickOrCross("YES", 205, -400, isYes: true).Calls(yes);
        using (Inside(Sprite("badge", Look.Round(Tint.Orange).Up(170, 170), 200, 10)))
            return (picture, Text("grade", "", 0, 6, Look.Round(Tint.Orange).Letters(90), 130), nickname);
    }
}
