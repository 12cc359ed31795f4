/*
 * Lets the player choose a grade, opens that grade's list under its button, shows the topic in a
 * detail panel and hands grade and topic to the lesson player. Clicks start routines, because
 * lists and pages open and close in timed steps. The routines share currentVideoListBGArrow, the
 * list that is open, and currentVideoListGrade, its grade. listRoutine holds the latest opening,
 * so that a new choice or a page turn can cancel it. Start must have fetched the button scripts
 * before a grade is chosen or a page is turned.
 */
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>The first lesson menu: seven grades on three pages, a list of one topic below each, and a panel that plays it.</summary>
public sealed class AnimatedLessonMenuScript : Behaviour
{
    /// <summary>
    /// CollapsedHeight is given to the backgrounds in Start; once opened, a list keeps OpenHeight
    /// and is hidden by its pointer's scale of 0.
    /// </summary>
    private const int Pages = 3, CollapsedHeight = 200, OpenHeight = 575;
    private const string NoGrade = "0";
    private const float Quick = 0.1f, Slow = 0.2f;

    public string menuSceneName = "";
    public SceneObject gradeMenuPanel, displayVideoPanel, displayVideoLeftButtonObject, displayVideoRightButtonObject;
    public AnimatedLessonManager animatedLessonManagerScript;
    public SceneObject gradeLeftButtonObject, gradeRightButtonObject, gradeButtonsParent;
    /// <summary>
    /// Counts from 1 to Pages. FirstOnPage, the arrows and the visible buttons are worked out from
    /// it.
    /// </summary>
    public int currentGradeButtonsParentPosID = 1;
    /// <summary>
    /// Two button steps, since neighbouring pages share one grade and so differ by two.
    /// </summary>
    public float jumpWidthGradeButtonParent = 550;
    public SceneObject gradeKVideoMenuButtonParent, grade1VideoMenuButtonParent, grade2VideoMenuButtonParent, grade3VideoMenuButtonParent;
    public SceneObject grade4VideoMenuButtonParent, grade5VideoMenuButtonParent, grade6VideoMenuButtonParent;
    public SceneObject videoListLeftBGArrow, videoListMiddleBGArrow, videoListRightBGArrow, topicButton1;
    public Sprite videoListLeftBGSpriteClass, videoListMiddleBGSpriteClass, videoListRightBGSpriteClass, gradeDisplaySpriteClass;
    public Label topicButtonLabelClass, gradeDisplayLabelClass, topicLabelClass;
    public Color gradeKColor, grade1Color, grade2Color, grade3Color, grade4Color, grade5Color, grade6Color;

    private ButtonUpDownController_QV gradeKVideoMenuButtonScript, grade1VideoMenuButtonScript, grade2VideoMenuButtonScript;
    private ButtonUpDownController_QV grade3VideoMenuButtonScript, grade4VideoMenuButtonScript;
    private ButtonUpDownController_QV grade5VideoMenuButtonScript, grade6VideoMenuButtonScript;
    /// <summary>
    /// Set as soon as a list begins to open and cleared when it has finished closing, so a list cut
    /// off in between still counts as open and gets closed.
    /// </summary>
    private SceneObject? currentVideoListBGArrow;
    private Routine? listRoutine;

    /// <summary>
    /// Falls back to NoGrade when a list has closed. The detail panel, the posters and Play read
    /// it.
    /// </summary>
    public string currentVideoListGrade { get; private set; } = NoGrade;

    private SceneObject[] GradeButtonParents =>
    [
        gradeKVideoMenuButtonParent, grade1VideoMenuButtonParent, grade2VideoMenuButtonParent, grade3VideoMenuButtonParent,
        grade4VideoMenuButtonParent, grade5VideoMenuButtonParent, grade6VideoMenuButtonParent,
    ];

    private ButtonUpDownController_QV[] GradeButtons =>
    [
        gradeKVideoMenuButtonScript, grade1VideoMenuButtonScript, grade2VideoMenuButtonScript, grade3VideoMenuButtonScript,
        grade4VideoMenuButtonScript, grade5VideoMenuButtonScript, grade6VideoMenuButtonScript,
    ];

    private Color[] Colors => [gradeKColor, grade1Color, grade2Color, grade3Color, grade4Color, grade5Color, grade6Color];

    /// <summary>From left to right.</summary>
    private (SceneObject Pointer, Sprite Background)[] Lists =>
    [
        (videoListLeftBGArrow, videoListLeftBGSpriteClass),
        (videoListMiddleBGArrow, videoListMiddleBGSpriteClass),
        (videoListRightBGArrow, videoListRightBGSpriteClass),
    ];

    /// <summary>A page begins with the grade that ended the one before.</summary>
    private int FirstOnPage => (currentGradeButtonsParentPosID - 1) * 2;

    protected override void Start()
    {
        gradeMenuPanel.Active = displayVideoPanel.Active = true;
        // Both stay active and are hidden by their scale alone, so that opening them is just a
        // ScaleTo.
        displayVideoPanel.LocalScale = topicButton1.LocalScale = new(0);
        // These come before OnOffGradesButtonAccordingPosID, which reaches the scripts through
        // Press.
        gradeKVideoMenuButtonScript = gradeKVideoMenuButtonParent.Get<ButtonUpDownController_QV>();
        grade1VideoMenuButtonScript = grade1VideoMenuButtonParent.Get<ButtonUpDownController_QV>();
        grade2VideoMenuButtonScript = grade2VideoMenuButtonParent.Get<ButtonUpDownController_QV>();
        grade3VideoMenuButtonScript = grade3VideoMenuButtonParent.Get<ButtonUpDownController_QV>();
        grade4VideoMenuButtonScript = grade4VideoMenuButtonParent.Get<ButtonUpDownController_QV>();
        grade5VideoMenuButtonScript = grade5VideoMenuButtonParent.Get<ButtonUpDownController_QV>();
        grade6VideoMenuButtonScript = grade6VideoMenuButtonParent.Get<ButtonUpDownController_QV>();
        (gradeButtonsParent.LocalPosition, currentGradeButtonsParentPosID) = (new(0), 1);
        OnOffGradesButtonAccordingPosID();
        ShowArrows(left: false, right: true);
        foreach (var (pointer, background) in Lists)
            (pointer.Active, pointer.LocalScale, background.Height) = (true, new(0), CollapsedHeight);
        displayVideoLeftButtonObject.Active = displayVideoRightButtonObject.Active = false;
    }

    /// <summary>Nothing is left to do: the menu sets itself up when it starts.</summary>
    public void InitializeMenu()
    {
    }

    public void OnClickGradeKButton() => Choose(0);

    public void OnClickGrade1Button() => Choose(1);

    public void OnClickGrade2Button() => Choose(2);

    public void OnClickGrade3Button() => Choose(3);

    public void OnClickGrade4Button() => Choose(4);

    public void OnClickGrade5Button() => Choose(5);

    public void OnClickGrade6Button() => Choose(6);

    public void OnClickLeftButton() => StartRoutine(RunPage(isLeft: true));

    public void OnClickRightButton() => StartRoutine(RunPage(isLeft: false));

    public void OnClickVideoButton(string in_topicName) => StartRoutine(RunDetail(in_topicName));

    /// <summary>
    /// The list behind the panel stays open, and so does its grade.
    /// </summary>
    public void OnClickBackMenuButton() => displayVideoPanel.ScaleTo(0, Quick, Ease.Linear);

    public void OnClickBackHubButton() => SceneLoader.Load(menuSceneName);

    public void OnClickPlayVideoButton()
    {
        GameLog.Debug("click play video button: " + currentVideoListGrade);
        // The empty topic goes to the tracking only; currentTopicName keeps its last value.
        Play("");
    }

    public void OnClickPlayVideoWithTopicButton(string in_topic)
    {
        GameLog.Debug($"click play video button: {currentVideoListGrade}, topic: {in_topic}");
        // Set before Play, because the player puts this topic in its title during set-up.
        AnimatedLessonManager.currentTopicName = in_topic;
        Play(in_topic);
    }

    private void Play(string topic)
    {
        AnimatedLessonManager.Track($"Click grade {currentVideoListGrade}, topic: {topic}");
        // Must be set before the call below, which looks up the lesson by this grade.
        AnimatedLessonManager.currentGrade = currentVideoListGrade;
        animatedLessonManagerScript.OnClickPlayAnimationButton();
    }

    /// <summary>
    /// Opens the list below the button that was hit. The place depends on the page: year 4 is the
    /// right button on page 2 (4 - 2 = 2) and the left one on page 3 (4 - 4 = 0).
    /// </summary>
    private void Choose(int year)
    {
        var lesson = LessonList.FirstOfEachGrade[year];
        // Two openings at once would both write the open list and the shared topic button.
        StopRoutine(listRoutine);
        // Years 2 and 4 stand on two pages each, so the log adds the page for them.
        GameLog.Debug($"clicked grade {lesson.Grade}" + (year is 2 or 4 ? $" in current pos {currentGradeButtonsParentPosID}" : ""));
        // A button that is just leaving the page can still be hit.
        listRoutine = StartRoutine(RunList(lesson, Math.Clamp(year - FirstOnPage, 0, 2)));
        AnimatedLessonManager.Track("Click grade " + lesson.Grade);
        Press(GradeButtons[year]);
    }

    private IEnumerator<Wait> RunList(Lesson lesson, int place)
    {
        // The three lists share one topic button and label, so the old list has to be gone before
        // the label changes.
        if (currentVideoListBGArrow is { } open)
            yield return Wait.For(RunClosing(open));
        topicButtonLabelClass.ShowTerm(lesson.Title);
        var (pointer, background) = Lists[place];
        (currentVideoListGrade, currentVideoListBGArrow, background.Height) = (lesson.Grade, pointer, OpenHeight);
        yield return Quick;
        yield return pointer.ScaleTo(1, Slow, Ease.InOut);
        // Shown after the list has grown, as the button is not a child of the pointer and would
        // otherwise hang in the air.
        topicButton1.ScaleTo(1, Quick, Ease.Linear);
    }

    /// <summary>
    /// Runs the opening backwards, the topic first and then the list, in about 0.2 seconds. The
    /// shared state is cleared last, so a closing that is cut short is done again by the next
    /// routine.
    /// </summary>
    private IEnumerator<Wait> RunClosing(SceneObject pointer)
    {
        topicButton1.ScaleTo(0, Quick, Ease.Linear);
        yield return Quick;
        pointer.ScaleTo(0, Quick, Ease.Linear);
        yield return Quick;
        (currentVideoListBGArrow, currentVideoListGrade) = (null, NoGrade);
    }

    private IEnumerator<Wait> RunPage(bool isLeft)
    {
        ShowArrows(left: false, right: false);
        GameLog.Debug($"moving grade button parent, with current posID: {currentGradeButtonsParentPosID}, isLeft: {isLeft}");
        // Also a list that is just opening belongs to the page that goes.
        while (currentVideoListBGArrow is { } open)
        {
            StopRoutine(listRoutine);
            yield return Wait.For(RunClosing(open));
        }
        // Stops a choice that has not yet recorded its list as open, which the loop can't see.
        StopRoutine(listRoutine);

        var step = isLeft ? -1 : 1;
        // At either end the row stays where it is, and just the arrows are set again.
        if (currentGradeButtonsParentPosID + step is >= 1 and <= Pages)
        {
            currentGradeButtonsParentPosID += step;
            var row = gradeButtonsParent.LocalPosition;
            // The row moves against the page: from page 1 to page 2 it goes from 0 to -550.
            gradeButtonsParent.MoveTo(row.X - step * jumpWidthGradeButtonParent, row.Y, Slow, Ease.InOut);
            OnOffGradesButtonAccordingPosID();
            // Outlasts the slide of 0.2 seconds, so the arrows come back when the row is at rest.
            yield return 0.3f;
        }
        yield return Quick;
        ShowArrows(currentGradeButtonsParentPosID > 1, currentGradeButtonsParentPosID < Pages);
    }

    private IEnumerator<Wait> RunDetail(string topic)
    {
        // With no matching year the badge keeps its last colour, and the panel opens all the same.
        if (LessonList.YearOf(currentVideoListGrade) is { } year)
            gradeDisplaySpriteClass.Color = Colors[year];
        else
            GameLog.Debug("error check current grade: " + currentVideoListGrade);
        gradeDisplayLabelClass.Text = currentVideoListGrade;
        topicLabelClass.ShowTerm(topic);
        yield return Quick;
        displayVideoPanel.ScaleTo(1, Slow, Ease.InOut);
    }

    private void OnOffGradesButtonAccordingPosID()
    {
        if (currentGradeButtonsParentPosID is < 1 or > Pages)
        {
            GameLog.Debug("error on off grade buttons according pos iD");
            return;
        }
        // A new page starts with no button down, since the list that belonged to it has been
        // closed.
        Press(null);
        // On page 2 the years 2, 3 and 4 grow to 1 and the others shrink to 0.
        foreach (var (year, button) in GradeButtonParents.Index())
            button.ScaleTo(year - FirstOnPage is >= 0 and <= 2 ? 1 : 0, Quick, Ease.Linear);
    }

    /// <summary>
    /// Puts the chosen button down and the rest up, so at most one is down; null releases them all.
    /// </summary>
    private void Press(ButtonUpDownController_QV? chosen)
    {
        foreach (var button in GradeButtons)
            button.ChangeStateObject(button == chosen);
    }

    private void ShowArrows(bool left, bool right) => (gradeLeftButtonObject.Alpha, gradeRightButtonObject.Alpha) = (left ? 1 : 0, right ? 1 : 0);
}

/// <summary>A grade's button, which stays down while its list is open.</summary>
public sealed class ButtonUpDownController_QV : Behaviour
{
    public SceneObject mainParent, normalStateObject, pressedStateObject;

    public void ChangeStateObject(bool in_isPressed) => (pressedStateObject.Active, normalStateObject.Active) = (in_isPressed, !in_isPressed);

    public void OnOffCollider(bool in_isOn) => mainParent.Get<BoxCollider>().Enabled = in_isOn;
}
