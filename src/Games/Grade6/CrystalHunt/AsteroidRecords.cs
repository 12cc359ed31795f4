using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>
/// <c>question</c> is the key of what is asked, such as "326_ASK_WHOLE", and <c>answer</c> one of the options: a whole number, or a
/// word whose text stands behind the key "326_" and the word.
/// </summary>
public sealed class ResponseQuestion_P326 : ResponseQuestion
{
    /// <summary>The expression.</summary>
    public string? qVar { get; set; }

    /// <summary>The last one is empty where there are three choices.</summary>
    [Numbered(4, "option#", Absent = "")] public string?[] options { get; set; } = [];
}
