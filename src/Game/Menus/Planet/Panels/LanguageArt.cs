using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Menus;

/// <summary>The languages that a child can choose.</summary>
static class LanguageArt
{
    public static readonly IReadOnlyList<string> Codes = [GameSetup.LANGUAGE_CODE_OF_ENGLISH_US, GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE];

    /// <summary>"中文", painted: the Chinese letters come only when the language has been chosen.</summary>
    public static Picture Chinese(float width) => Look.Paint("Chinese", width, width / 2, canvas =>
    {
        canvas.Scale(width / 200);
        using var pen = Brush.Stroke(Color.White, 10);
        canvas.Draw("M14 66V30H84V66M14 62H84M49 8V93M149 7L153 20M110 26H192M174 28Q166 72 111 91M128 28Q138 72 191 91", pen);
    });
}
