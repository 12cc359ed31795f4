using Tolvik.Screens.Menus;

namespace Tolvik.Screens.Startup;

/// <summary>A planet and the grade whose bundle holds it: "K" or "1" to "6".</summary>
public sealed record WebGLPlanetInfo(int planetId, string grade);

/// <summary>In which bundle of the web build a game lies.</summary>
public static class WebGLPlanetAssetBundle
{
    private static readonly Dictionary<string, int[]> Grades = new()
    {
        ["K"] = [501, 300, 275, 504, 288, 299, 505, 279, 286, 282, 285, 284, 280, 281, 291, 292, 293, 294, 289, 502, 503, 278, 290, 287, 322],
        ["1"] = [105, 245, 157, 196, 200, 220, 114, 103, 123, 242, 203, 119, 121, 213, 145, 146, 202, 207, 215, 147, 194, 315, 148, 151, 218],
        ["2"] = [111, 210, 150, 201, 204, 120, 131, 214, 107, 206, 510, 108, 197, 109, 110, 112, 116, 219, 129, 125, 240, 228, 295, 309, 149, 227],
        ["3"] =
        [
            304, 235, 296, 198, 117, 156, 249, 130, 132, 133, 208, 244, 226, 234, 223, 166, 167, 232, 172, 311, 252, 254, 267, 246, 243, 269, 264,
            263, 138, 168, 209, 139, 152, 128,
        ],
        ["4"] = [259, 221, 195, 134, 135, 265, 136, 137, 237, 185, 248, 257, 250, 308, 205, 193, 229, 247, 268, 306, 298, 301, 273, 305, 303],
        ["5"] = [222, 255, 211, 140, 310, 171, 142, 143, 233, 236, 258, 276, 230, 225, 260, 316, 317, 297, 312, 256, 313, 314, 274, 321, 302, 271],
        ["6"] =
        [
            231, 212, 173, 153, 154, 239, 183, 216, 189, 251, 118, 175, 165, 329, 324, 326, 337, 332, 327, 331, 328, 511, 325, 334, 335, 333, 330,
            319, 320, 318, 339, 340, 342, 338, 341, 336,
        ],
    };

    private static readonly Lazy<IReadOnlyDictionary<int, WebGLPlanetInfo>> _planetsDict = new(() => Grades
        .SelectMany(grade => grade.Value.Select(planet => new WebGLPlanetInfo(planet, grade.Key))).ToDictionary(info => info.planetId));

    public static IReadOnlyDictionary<int, WebGLPlanetInfo> planetsDict => _planetsDict.Value;

    /// <summary>The bundle of a keyword or, without one, of the planet that was touched last; empty for a planet in no bundle.</summary>
    public static string GetGameAssetBundleName(string customKeyword) =>
        customKeyword.Length > 0 ? customKeyword + ".dlc"
        : planetsDict.TryGetValue(PlanetDisplayAndSelect.planetTouchedID, out var planet) ? $"grade_{planet.grade.ToLowerInvariant()}_games_al.dlc"
        : "";
}
