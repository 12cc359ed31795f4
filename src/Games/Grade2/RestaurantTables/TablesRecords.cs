using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.RestaurantTables;

/// <summary>
/// The question as the service sends it. An object is the number of plates on its table, as in "7"; from level 3 on the number for
/// which each plate counts stands behind it: "2, 3".
/// </summary>
public sealed class ResponseQuestion_P309 : ResponseQuestion
{
    public string? used_object_1 { get; set; }
    public string? used_object_2 { get; set; }

    /// <summary>"Null" asks for the first table alone, "Add" and "Subtract" for both.</summary>
    public string? question_type { get; set; }
}
