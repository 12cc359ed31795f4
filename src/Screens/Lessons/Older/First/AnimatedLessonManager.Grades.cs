/*
 * Ties each grade to its lesson's panel, animator, state, clip and music, and stores whether that
 * lesson was watched. YearOf turns a grade into a number, from 0 for kindergarten to 6, which is
 * the index into both Sets and LessonList.FirstOfEachGrade, so the two lists have to keep the same
 * order. SetAnimatedLessonDetail loads one set into the fields for the current lesson, while
 * RetrieveIsWatch and SetPlayerPrefIsWatch read and write the flags under the keys from KeyOf. The
 * chosen grade and topic are static, so they belong to no single instance.
 */
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

// Each grade's lesson, and whether it was watched on this device.
public sealed partial class AnimatedLessonManager
{
    private const string WatchedKey = "IsWatchedGrade";

    private static readonly Shared<string> Grade = new(() => "K"), Topic = new(() => "");

    public SceneObject gradeKLessonPanel, grade1LessonPanel, grade2LessonPanel, grade3LessonPanel;
    public SceneObject grade4LessonPanel, grade5LessonPanel, grade6LessonPanel;
    public Animator gradeKAnimator, grade1Animator, grade2Animator, grade3Animator, grade4Animator, grade5Animator, grade6Animator;
    public AudioClip? gradeKBGMAudio, grade1BGMAudio, grade2BGMAudio, grade3BGMAudio, grade4BGMAudio, grade5BGMAudio, grade6BGMAudio;

    public string gradeKStateName = "animatedlesson_GradeK_AddAndSubtract_V2";
    public string grade1StateName = "animatedlesson_Grade1_MeaningOfTheEqualSign";
    public string grade2StateName = "AnimatedLesson_Ruzovideva";
    public string grade3StateName = "animatedlesson_Grade3_Division_V2";
    public string grade4StateName = "animatedlesson_Grade4_MultiplicationofTwoTwoDigitNumbers";
    public string grade5StateName = "animatedlesson_Grade5_MultiplyingDecimalsByDecimals_V2";
    public string grade6StateName = "AnimatedLessonG6_GreatestCommonFactor";

    public string gradeKClipName = "animatedlesson_GradeK_AddAndSubtract_V2";
    public string grade1ClipName = "animatedlesson_Grade1_MeaningOfTheEqualSign";
    public string grade2ClipName = "animatedlesson_Grade2_AddingTwoDigitNumbers";
    public string grade3ClipName = "animatedlesson_Grade3_Division_V2";
    public string grade4ClipName = "animatedlesson_Grade4_MultiplicationofTwoTwoDigitNumbers";
    public string grade5ClipName = "animatedlesson_Grade5_MultiplyingDecimalsByDecimals_V2";
    public string grade6ClipName = "animatedlesson_Grade6_GreatestCommonFactor";

    private bool isWatchedVideo;

    public static string currentGrade
    {
        get => Grade.Value;
        set => Grade.Value = value;
    }

    public static string currentTopicName
    {
        get => Topic.Value;
        set => Topic.Value = value;
    }

    /// <summary>The lesson of each grade, kindergarten's before the others.</summary>
    internal (SceneObject Panel, Animator Animator, string State, string Clip, AudioClip? Music)[] Sets =>
    [
        (gradeKLessonPanel, gradeKAnimator, gradeKStateName, gradeKClipName, gradeKBGMAudio),
        (grade1LessonPanel, grade1Animator, grade1StateName, grade1ClipName, grade1BGMAudio),
        (grade2LessonPanel, grade2Animator, grade2StateName, grade2ClipName, grade2BGMAudio),
        (grade3LessonPanel, grade3Animator, grade3StateName, grade3ClipName, grade3BGMAudio),
        (grade4LessonPanel, grade4Animator, grade4StateName, grade4ClipName, grade4BGMAudio),
        (grade5LessonPanel, grade5Animator, grade5StateName, grade5ClipName, grade5BGMAudio),
        (grade6LessonPanel, grade6Animator, grade6StateName, grade6ClipName, grade6BGMAudio),
    ];

    public void SetTopicName(string in_topicName) => currentTopicName = in_topicName;

    public void SetCurrentGrade(string in_grade) => currentGrade = in_grade;

    public void OnClickResetPlayerPrefButton() => SetPlayerPrefIsWatch("Reset", 0);

    /// <summary>
    /// Any number but 0 counts as watched. A grade that YearOf refuses gives false, and nothing is
    /// read from the settings.
    /// </summary>
    public void RetrieveIsWatch(string in_grade) => isWatchedVideo = YearOf(in_grade) is { } year && StoredSettings.GetInt(KeyOf(year)) != 0;

    public void SetPlayerPrefIsWatch(string in_grade, int in_value)
    {
        // "Reset" is looked for first, as YearOf would refuse it; it writes 0 for each grade,
        // whatever in_value is. An unknown grade stores nothing, though the commit and the log
        // line still follow.
        if (in_grade == "Reset")
            for (var each = 0; each < LessonList.FirstOfEachGrade.Count; each++)
                StoredSettings.SetInt(KeyOf(each), 0);
        else if (YearOf(in_grade) is { } year)
            StoredSettings.SetInt(KeyOf(year), in_value);
        StoredSettings.Commit();
        GameLog.Debug($"set is watch: {in_value}, grade: {in_grade}");
    }

    private void SetAnimatedLessonDetail(string in_grade)
    {
        // An unknown grade falls back to set 0, kindergarten's.
        var set = Sets[YearOf(in_grade) ?? 0];
        (currentAnimator, currentStateName, bgmAudioSource.Clip) = (set.Animator, set.State, set.Music);
        set.Animator.Enabled = false;
        currentGradeAudioSource = set.Animator.Object.Find<AudioSource>();
        set.Panel.Show();
        // The clip is found by its name among the animator's states. If none has it, currentClip
        // is null and the length becomes 0.
        currentClip = set.Animator.States.Select(state => state.Clip).FirstOrDefault(clip => clip.Name == set.Clip);
        currentClipLength = currentClip?.Length ?? 0;
    }

    /// <summary>
    /// Year 0 gives "IsWatchedGradeK" and year 3 "IsWatchedGrade3". With other keys, the flags
    /// already stored on a device would no longer be found.
    /// </summary>
    private static string KeyOf(int year) => WatchedKey + LessonList.FirstOfEachGrade[year].Grade;

    private static int? YearOf(string grade)
    {
        // A small "k" is taken too; other grades have to be just as LessonList.YearOf knows them,
        // or they are logged and give null.
        if (LessonList.YearOf(grade == "k" ? "K" : grade) is { } year)
            return year;
        GameLog.Debug("invalid grade: " + grade);
        return null;
    }
}
