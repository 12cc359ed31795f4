using System.Text.RegularExpressions;
using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>
/// Reads all that stands on a stage while it plays in Chinese, five times a second, and keeps what was left in English: two Latin letters
/// side by side, or narrow punctuation behind a Chinese sign. Symbols of units are no words. Nor are game codes, or others with digits,
/// such as "star42".
/// </summary>
public sealed partial class ChineseWatch
{
    public const string Language = "zh-CN";

    private const int FramesBetween = 12;

    /// <summary>A text that stands for fewer looks is just being replaced, as when another language was chosen.</summary>
    private const int Looks = 3;

    private readonly Dictionary<(Label, string), int> seen = [];
    private readonly Dictionary<string, string> faults = [];

    /// <param name="names">What somebody has typed, and names that are the same in every language.</param>
    public ChineseWatch(PlayStage stage, params string[] names)
    {
        var frames = 0;
        stage.BeforeFrame += () =>
        {
            if (frames++ % FramesBetween == 0 && Localiser.Language == Language)
                foreach (var label in Finder.All<Label>())
                    Look(stage, label, names);
        };
    }

    /// <summary>A line for each word.</summary>
    public IReadOnlyCollection<string> Faults => faults.Values;

    private void Look(PlayStage stage, Label label, string[] names)
    {
        if (label.Text.Length < 2 || !label.CanBeSeen)
            return;
        var text = names.Aggregate(Skipped().Replace(label.Text, ""), static (text, name) => text.Replace(name, ""));
        if (English().Match(text) is not { Success: true } word || faults.ContainsKey(word.Value))
            return;
        var fault = $"\"{word.Value}\" isn't Chinese in \"{label.Text.ReplaceLineEndings(" ")}\" ({stage.SceneName}, {LayoutCheck.PathOf(label.Object)})";
        if ((seen[(label, label.Text)] = seen.GetValueOrDefault((label, label.Text)) + 1) == Looks && !stage.Excuses(fault))
            faults.Add(word.Value, fault);
    }

    /// <summary>Markup, codes and login names, the game's name and the clock's.</summary>
    [GeneratedRegex(@"\[[^\]]*\]|(?<=用户名：)\S+|[A-Z0-9]{12}|[0-9]*[A-Za-z]+[0-9][A-Za-z0-9]*|Tolvik|UTC")]
    private static partial Regex Skipped();

    [GeneratedRegex(@"(?<![A-Za-z])(?!(mm|cm|km|mg|kg|ml|in|ft|yd|oz|lb|pt|qt|gal)(?![A-Za-z]))[A-Za-z]\.?[A-Za-z]+|(?<=\p{IsCJKUnifiedIdeographs})[.,:;!?]")]
    private static partial Regex English();
}
