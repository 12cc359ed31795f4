using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>A named time. Its question is the text that the child reads; the two options say which time that is.</summary>
public sealed class ResponseQuestion_P145 : ResponseQuestion
{
    public string? option_hour { get; set; }

    public string? option_minute { get; set; }

    public ClockTime ToTime() => ClockTime.Find(option_hour, option_minute) ?? throw new FormatException($"Question {id} names no time");
}

/// <summary>A time to be worked out. Its question is the start, its answer the end.</summary>
public sealed class ResponseQuestion_P235 : ResponseQuestion
{
    /// <summary>What is added, as in "1:45".</summary>
    public string? question_object_1 { get; set; }

    /// <summary>"am", "pm", or empty.</summary>
    public string? question_object_2 { get; set; }
}
