using System.Text.Json.Serialization;
using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>A row of five or six orbs as the service sends it, for all planets. Those that a row doesn't have are "0".</summary>
public sealed class ResponseQuestion_P110 : ResponseQuestion
{
    [Numbered(6, "color_#", "number_#")] public string?[] colors_and_numbers { get; set; } = [];

    /// <summary>Two wrong orbs that go well with the row. Only the oldest build of planet 121 offers them.</summary>
    [Numbered(2, "fake_color_#", "fake_number_#")] public string?[] fake_colors_and_numbers { get; set; } = [];

    [JsonIgnore]
    public IReadOnlyList<Orb> Orbs { get => Read(colors_and_numbers); init => colors_and_numbers = Write(value); }

    [JsonIgnore]
    public IReadOnlyList<Orb> Fakes { get => Read(fake_colors_and_numbers); set => fake_colors_and_numbers = Write(value); }

    public static ResponseQuestion_P110 Of(IReadOnlyList<Orb> orbs) =>
        new() { Orbs = [.. orbs, .. Enumerable.Repeat(Orb.None, 6 - orbs.Count)] };

    private static Orb[] Read(string?[] texts) => [.. texts.Chunk(2).Select(orb => new Orb(orb[0] ?? "", orb[1] ?? ""))];

    private static string[] Write(IEnumerable<Orb> orbs) => [.. orbs.SelectMany(orb => new[] { orb.Color, orb.Number })];
}
