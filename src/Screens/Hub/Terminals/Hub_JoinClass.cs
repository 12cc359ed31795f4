/*
 * Lets a child send a class code from a pop-up and shows the service's answer. The scene changes
 * only while circleBlocker is dark: RunOpening swaps the hub for the pop-up and RunClosing swaps
 * it back. ClassQuizSubmit takes two shared flags, isAnimating and Hub_GetAPI.isApiReady, and
 * __ClassQuizSubmit frees both when the answer comes. It must do so before it calls PopUp_Close,
 * which does nothing unless it gets the lock.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

/// <summary>The terminal at which a child types the code of their class. Its pop-up takes the place of the whole hub.</summary>
public sealed class Hub_JoinClass : Behaviour
{
    public const string Placeholder = "Class code";

    /// <summary>Seconds for which the view stays dark.</summary>
    private const float Moment = 0.25f;

    public SceneObject popUp;
    public InputField inputClassCode;

    /// <summary>Shows the service's answer. Without it the common message box does.</summary>
    public IndividualWindow? windowMessage;

    public Label labelWindowMessageBody, labelWindowMessageHeader;
    [NotCopied] public ScaleTween circleBlocker;

    /// <summary>On the message, for a child who can't read it yet.</summary>
    public Sprite teacher;

    public SceneObject confetti;

    public void PopUp_Open()
    {
        if (!isGuidedTutorial)
            RunLocked(RunOpening());
    }

    public void PopUp_Close()
    {
        if (TryLock())
            StartRoutine(RunClosing());
    }

    public void ClassQuizSubmit()
    {
        // A submit is dropped while an animation runs or the API isn't ready. An empty code is
        // answered here without a call, and the pop-up stays open.
        if (isAnimating || !Hub_GetAPI.isApiReady)
            GameLog.Debug($"{isAnimating}, {Hub_GetAPI.isApiReady}");
        else if (inputClassCode.Value == "")
            DisplayMessage(ClassCode.Missing.Body, ClassCode.Missing.Header);
        else
        {
            (Hub_GetAPI.isApiReady, isAnimating) = (false, true);
            StartRoutine(_ClassQuizSubmit(inputClassCode.Value));
        }
    }

    /// <summary>Both in English.</summary>
    public void DisplayMessage(string body, string header)
    {
        if (!windowMessage.Exists())
        {
            TolvikGameUtility.ShowGameMessageBox(header, body, needToLocalize: true);
            return;
        }

        // The pair is compared by value, so only the exact two texts of ClassCode.Joined bring the
        // cheering teacher, the confetti and its sound.
        var hasJoined = (body, header) == ClassCode.Joined;
        teacher.Picture = ClassroomArt.Teacher.Feeling(hasJoined ? Mood.Cheering : Mood.Surprised, ClassroomArt.MessengerHeight);
        confetti.Active = hasJoined;
        PlaySound(hasJoined ? "confetti" : "pop");
        windowMessage.OpenWindow();
        labelWindowMessageBody.ShowTerm(body);
        labelWindowMessageHeader.ShowTerm(header);
    }

    protected override void Start()
    {
        circleBlocker = GetBlockerTweenScale;
        windowMessage?.onWindowClosed = AwaitTyping;
    }

    private static void Track(string label) => TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.HUB, "Join A Class", label);

    private void AwaitTyping()
    {
        // The message can outlive the pop-up, which is closed after an answer. The field is
        // selected only if it can still be typed in.
        if (popUp.Active)
            inputClassCode.Select();
    }

    private IEnumerator<Wait> RunOpening()
    {
        StopZivoreroMove();
        PlaySound("beep");
        yield return circleBlocker.Reverse();
        yield return Moment;
        Hub_FastTravel.DisableAllAreas();
        GetZivoreroObj.Hide();
        popUp.Show();

        // The language may have changed since the hub was built.
        inputClassCode.Placeholder = Localiser.Translate(Placeholder);
        yield return circleBlocker.Forward();
        AwaitTyping();
        Track("Opened");
    }

    private IEnumerator<Wait> RunClosing()
    {
        // A plain close starts in the light and has to darken first. After a submit,
        // _ClassQuizSubmit has already run the blocker back, so Value is not To and this is
        // skipped.
        if (circleBlocker.Value == circleBlocker.To)
        {
            yield return circleBlocker.Reverse();
            yield return Moment;
        }

        popUp.Hide();
        GetZivoreroObj.Show();
        Track("Closed");
        isAnimating = false;
        Hub_FastTravel._MoveToJoinAClassTerminal();
    }

    private IEnumerator<Wait> _ClassQuizSubmit(string code)
    {
        yield return circleBlocker.Reverse();
        yield return Wait.Frame;
        ClassCode.Join(code).Send(this, __ClassQuizSubmit, GetPanelLoading);
    }

    private void __ClassQuizSubmit(Answer<ClassCode.ClassCodeFeedback> answer)
    {
        (Hub_GetAPI.isApiReady, isAnimating) = (true, false);
        if (answer.WasGivenUp)
        {
            PopUp_Close();
            return;
        }
        // A wrong code is looked for first, then success. If both give null, the pattern doesn't
        // match and the standard error is shown instead.
        if ((ClassCode.WrongCode(answer) ?? (answer.Succeeded ? ClassCode.Joined : null)) is var (body, header))
        {
            // Only a code that nobody has judged stays, to be sent again.
            inputClassCode.Value = "";
            DisplayMessage(body, header);
        }
        else
            FailureMessages.ShowStandardError(answer.Status);
        // Reached after a joined class, a wrong code and a failure alike, so a new try begins by
        // opening the pop-up again.
        PopUp_Close();
    }
}
