using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens;

public abstract partial class ScreenDesign
{
    private static readonly (string Letter, float X, Tint Tint)[] Logo =
    [
        ("T", -345, Tint.Yellow), ("o", -195, Tint.Pink), ("l", -65, Tint.Green), ("v", 62, Tint.Blue), ("i", 187, Tint.Orange), ("k", 320, Tint.Purple),
    ];

    /// <summary>The game's name, a label for each letter.</summary>
    protected Label[] LogoLetters(float y) =>
    [
        .. Logo.Select(each => Label(each.Letter, each.Letter, each.X, y, Letters.Title with
        {
            Size = 270, Outline = 18, ShadowOffset = new(0, -14), Color = each.Tint.Upper, LowerColor = each.Tint.Lower,
        })),
    ];
}
