/*
 * Turns between the pages for age, picture and name, and leads back through them. The field page
 * holds the open one, and TurnTo does the turning: it fades the new page in and the old one out,
 * then puts the old one to sleep. GoBack serves both the button on the screen and the Escape key.
 * AllowNext is called by the wheels as well, to bar the way on while one is being dragged.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Hub;

/// <summary>The older way to choose who to be: age, picture and name, each page with wheels to spin.</summary>
public sealed partial class GameManagerAvatar : Behaviour
{
    public const string Scene = "AvatarSelectionV1", Tag = "GameManager";

    private const float FadeSeconds = 0.3f, TransitionSeconds = 2.5f;

    public Panel panelAge, panelAvatar, panelNameSelection;
    public SceneObject panelConfirmation;
    public Button[] btnNextArr;
    public AudioClip?[] s_whoosh = [];

    private Panel page;
    private bool isDoneTransition = true;

    protected override void Start()
    {
        page = panelAge;
        GameLog.Debug("panelConfirmation : " + panelConfirmation.Active);
        StartRoutine(SetUpWheels());
    }

    protected override void Update()
    {
        if (!isDoneTransition || !Keys.Pressed(Key.Escape))
            return;
        GameLog.Debug("Pressed Android Back Button");
        GoBack();
    }

    public void GoBack()
    {
        if (isSending)
            return;
        // The confirmation is no page of its own: page still holds the name page while it is open,
        // so its state is asked last.
        if (page == panelAge)
            SceneTransition.Instance.LoadScene(GameUtilTolv.SceneConfirmationCode);
        else if (page == panelAvatar)
            toPageAge();
        else if (panelConfirmation.Active)
            CloseConfirmation();
        else
            toPageAvatar();
    }

    public void toPageAge() => TurnTo(panelAge);

    public void toPageAvatar()
    {
        // Makes Update ignore Escape until TurnTo's timer sets the flag again, 2.5 seconds later.
        // The button on the screen does not ask for it.
        isDoneTransition = false;
        TurnTo(panelAvatar);
    }

    public void SetAtAvatar() => TurnTo(panelAvatar);

    public void SetAtNameSelection() => TurnTo(panelNameSelection);

    /// <summary>
    /// Needs the two clips that the scene hands over; the empty array it starts with has nothing to
    /// pick.
    /// </summary>
    public void playRandomWhoosh() => Object.Get<AudioSource>().PlayOneShot(s_whoosh[GameRandom.Range(0, 2)]);

    private void TurnTo(Panel next)
    {
        // Without this the same page would be faded in and out at once.
        if (next == page)
            return;
        var left = page;
        page = next;
        playRandomWhoosh();
        next.Alpha = 0;
        next.Object.Show();
        next.Object.FadeTo(1, FadeSeconds);
        left.Object.FadeTo(0, FadeSeconds);
        // A quick child may be back on it by then.
        After(FadeSeconds, () => left.Object.Active = left == page);
        After(TransitionSeconds, () => isDoneTransition = true);
        AllowNext(true);
    }

    private void AllowNext(bool isAllowed)
    {
        foreach (var button in btnNextArr)
        {
            button.Object.FadeTo(isAllowed ? 1 : 0.25f, 0.1f);
            // Fading alone would leave the button open to taps.
            button.Object.Get<BoxCollider>().Enabled = isAllowed;
        }
    }
}
