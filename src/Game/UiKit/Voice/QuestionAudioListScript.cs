/*
 * Keeps recorded question clips in one list per difficulty, with a separate list of extras, and
 * hands them out by index or by part of a name. Question lookups choose their list through ListOf;
 * extras are read directly.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Recorded questions of a game, by difficulty. What isn't there comes back as null.</summary>
public sealed class QuestionAudioListScript : Behaviour
{
    public List<AudioClip> diff1QuestionAudioList = [], diff2QuestionAudioList = [], diff3QuestionAudioList = [], diff4QuestionAudioList = [],
        diff5QuestionAudioList = [], extraAudioClipList = [];

    /// <summary>
    /// Counts from 0. A negative index or one past the end gives null instead of throwing, and
    /// unlike the other lookups this one logs nothing.
    /// </summary>
    public AudioClip? ReturnQuestionAudioClipBasedIndex(string in_diff, int in_index) => ListOf(in_diff).ElementAtOrDefault(in_index);

    /// <summary>The first whose name holds the text.</summary>
    public AudioClip? ReturnQuestionAudioClipBasedName(string in_diff, string in_targetAudioName)
    {
        // Upper and lower case must match: "apple" doesn't find "Apple_1".
        var clip = ListOf(in_diff).Find(clip => clip.Name.Contains(in_targetAudioName, StringComparison.Ordinal));
        GameLog.Debug($"{(clip is null ? "fail" : "found")} return audio name: {clip?.Name ?? in_targetAudioName}, diff: {in_diff}");
        return clip;
    }

    public AudioClip? ReturnExtraAudioClipBasedIndex(int in_index)
    {
        var clip = extraAudioClipList.ElementAtOrDefault(in_index);
        GameLog.Debug(clip is null ? $"fail return audio index: {in_index}" : $"found return audio name: {clip.Name}");
        return clip;
    }

    /// <summary>
    /// Any other text, such as "6" or "01", gets an empty list, so callers find nothing and need no
    /// null check.
    /// </summary>
    private List<AudioClip> ListOf(string difficulty) => difficulty switch
    {
        "1" => diff1QuestionAudioList,
        "2" => diff2QuestionAudioList,
        "3" => diff3QuestionAudioList,
        "4" => diff4QuestionAudioList,
        "5" => diff5QuestionAudioList,
        _ => [],
    };
}
