using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>
/// Four gems, from left to right. Of each: its shape, the texts of its upper and its lower number, one of which reads "?", and the
/// whole and the part that its picture shows.
/// </summary>
public sealed class ResponseQuestion_P128 : ResponseQuestion
{
    [Numbered(4, "c#", "c#u", "c#d", "c#au", "c#ad")] public string?[] gems { get; set; } = [];
}
