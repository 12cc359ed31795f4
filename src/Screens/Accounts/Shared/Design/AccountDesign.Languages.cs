using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

public abstract partial class AccountDesign
{
    /// <param name="rewrite">Builds the scene anew, in the language just chosen.</param>
    protected LanguagePanel Languages(int depth, Action rewrite)
    {
        const int pitch = 230;
        var offered = LanguagePanel.Offered;
        var top = 190 + offered.Length * pitch / 2f;
        var panel = Panel("languages", depth).Hidden().Object.Add<LanguagePanel>();
        panel.Changed.Add(rewrite);
        Keyboard(panel, panel.Object.Hide, panel.Object.Hide);
        using var _ = Inside(panel);
        Veil();
        using var __ = Inside(Card("Sheet", 0, 0, 900, (int)top * 2).Animated().State("In", clip => clip.SlideIn(1000)));
        Sprite("globe", Look.Sign(Icon.Globe, 200, Tint.Indigo.Lower), 0, top - 170);
        panel.BtnLanguageBack = IconButton("Back", -340, top - 110, Icon.Back, 140).Calls(panel.Object.Hide).Object;
        foreach (var (i, (code, name)) in offered.Index())
        {
            var button = Button(code, 0, top - 420 - i * pitch, Look.Blue, "", 700, 190).Calls(() => panel.SelectLanguage(code)).Final();
            using var ___ = Inside(button);
            if (code == GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE)
                Sprite("name", ChineseName(), 0, 8);
            else
                Text("name", "", 0, 8, Look.Blue.Letters(92), 600).Text = name;
        }
        return panel;
    }

    /// <summary>Painted, since the letters of Chinese come only once it is chosen.</summary>
    protected static Picture ChineseName() => Look.Paint("the name of Chinese", 260, 130, static canvas =>
    {
        const string strokes = "M20 82V40H106V82M20 78H106M63 14V116M194 14L200 32M150 38H246M224 40Q208 96 150 114M172 40Q188 96 246 114";
        using var edge = Brush.Stroke(Tint.Blue.Ink, 25);
        using var ink = Brush.Stroke(0xFFFFFF, 13);
        canvas.Draw(strokes, edge);
        canvas.Draw(strokes, ink);
    });
}
