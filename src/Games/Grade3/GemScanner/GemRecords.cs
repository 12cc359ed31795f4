using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>
/// Four gems, from left to right. Of each: its shape, the texts of its upper and its lower number, one of which reads "?", and the
/// whole and the part that its picture shows.
/// </summary>
public sealed class ResponseQuestion_P128 : ResponseQuestion
{
    public string? c1 { get; set; }
    public string? c1u { get; set; }
    public string? c1d { get; set; }
    public string? c1au { get; set; }
    public string? c1ad { get; set; }

    public string? c2 { get; set; }
    public string? c2u { get; set; }
    public string? c2d { get; set; }
    public string? c2au { get; set; }
    public string? c2ad { get; set; }

    public string? c3 { get; set; }
    public string? c3u { get; set; }
    public string? c3d { get; set; }
    public string? c3au { get; set; }
    public string? c3ad { get; set; }

    public string? c4 { get; set; }
    public string? c4u { get; set; }
    public string? c4d { get; set; }
    public string? c4au { get; set; }
    public string? c4ad { get; set; }
}
