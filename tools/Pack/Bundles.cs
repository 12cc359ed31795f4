using System.Text;
using Tolvik.Engine;

namespace Tolvik.Pack;

/// <summary>
/// What the game downloads, laid out under the address that it asks: the service serves this folder. Raise a bundle's
/// number whenever its content changes, for the game keeps each by name and number.
/// </summary>
public static class Bundles
{
    private const string Grades = "premium_content_v2/com.brisko.tolvik/asset_bundle_premium_game_v10/p1/Android";
    private const string AllGames = "premium_content/Android";
    private const string Lessons = "animated_lesson/com.tvk.grade/asset_bundle_animated_lesson/p1/Android/animated_lesson.dlc";
    private const string ChineseLetters = "font_file/chinese_font/Android/chinese_font_v1";

    public static void Pack(Packages? packages, string target)
    {
        var output = new Output(target, Console.WriteLine);
        var grades = new[] { "K", "1", "2", "3", "4", "5", "6" };
        foreach (var grade in grades)
            foreach (var folder in new[] { Grades, "tolvik_webgl/dlcs/v1" })
                Scenes(output, $"{folder}/grade_{grade.ToLowerInvariant()}_games_al.dlc", $"grade {grade}\n");
        Scenes(output, AllGames + "/premium_content_v5.0.0", string.Concat(grades.Select(grade => $"grade {grade}\n")));
        Scenes(output, Lessons, "AnimatedLessonMenuDataReferenceScene\nlessons\n");
        Scenes(output, "revision/equal_sign.dlc", "VodarevodAro_AnimationLesson_rev\n");
        output.Make(AllGames + "/bundles.txt", "1", () => "premium_content_v5.0.0 1\n"u8.ToArray());
        if (packages is not null)
            output.Make(ChineseLetters, "NotoSansSC 0.4.3", () => BundleFile.Write(new Dictionary<string, byte[]>
            {
                ["fonts/NotoSansCJKsc-Bold.ttf"] = File.ReadAllBytes(packages.File(Letters.Chinese, "700Bold/NotoSansSC_700Bold.ttf")),
                [Letters.ChineseLicence] = File.ReadAllBytes(packages.File(Letters.Chinese, "LICENSE_FONT")),
            }));
        if (packages is not null)
            Notice.Pack(packages, output);
        output.Finish(complete: packages is not null);
    }

    /// <summary>A bundle that only names the scenes it opens: their pictures and sounds come with the program.</summary>
    private static void Scenes(Output output, string path, string scenes) =>
        output.Make(path, scenes, () => BundleFile.Write(new Dictionary<string, byte[]> { [BundleFile.Scenes] = Encoding.UTF8.GetBytes(scenes) }));
}
