using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>A row of five or six orbs as the service sends it, for all planets. Those that a row doesn't have are "0".</summary>
public sealed class ResponseQuestion_P110 : ResponseQuestion
{
    public string? color_1 { get; set; }
    public string? number_1 { get; set; }
    public string? color_2 { get; set; }
    public string? number_2 { get; set; }
    public string? color_3 { get; set; }
    public string? number_3 { get; set; }
    public string? color_4 { get; set; }
    public string? number_4 { get; set; }
    public string? color_5 { get; set; }
    public string? number_5 { get; set; }
    public string? color_6 { get; set; }
    public string? number_6 { get; set; }

    /// <summary>Two wrong orbs that go well with the row. Only the oldest build of planet 121 offers them.</summary>
    public string? fake_color_1 { get; set; }
    public string? fake_number_1 { get; set; }
    public string? fake_color_2 { get; set; }
    public string? fake_number_2 { get; set; }

    internal IEnumerable<Orb> Orbs =>
    [
        new(color_1 ?? "", number_1 ?? ""), new(color_2 ?? "", number_2 ?? ""), new(color_3 ?? "", number_3 ?? ""),
        new(color_4 ?? "", number_4 ?? ""), new(color_5 ?? "", number_5 ?? ""), new(color_6 ?? "", number_6 ?? ""),
    ];

    internal IEnumerable<Orb> Fakes => [new(fake_color_1 ?? "", fake_number_1 ?? ""), new(fake_color_2 ?? "", fake_number_2 ?? "")];

    public static ResponseQuestion_P110 Of(IReadOnlyList<Orb> orbs)
    {
        Orb At(int place) => place < orbs.Count ? orbs[place] : Orb.None;
        var record = new ResponseQuestion_P110();
        (record.color_1, record.number_1) = At(0);
        (record.color_2, record.number_2) = At(1);
        (record.color_3, record.number_3) = At(2);
        (record.color_4, record.number_4) = At(3);
        (record.color_5, record.number_5) = At(4);
        (record.color_6, record.number_6) = At(5);
        return record;
    }
}
