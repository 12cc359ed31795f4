using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.NumberPyramid;

/// <summary>The numbers of five steps, as they are counted.</summary>
public sealed class ResponseQuestion_P197 : ResponseQuestion
{
    [Numbered(5, "question_option_#")] public string?[] question_options { get; set; } = [];

    public static ResponseQuestion_P197 Counted(int first, int stride) =>
        new() { question_options = [.. Enumerable.Range(0, 5).Select(i => $"{first + i * stride}")] };
}
