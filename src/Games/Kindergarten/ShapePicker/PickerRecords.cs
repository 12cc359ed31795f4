using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>Its question is an English sentence. The options are shape ids, and the first is the right one.</summary>
public sealed class ResponseQuestion_P289 : ResponseQuestion
{
    [Numbered(3, "answer_option_#")] public string?[] answer_options { get; set; } = [];
}
