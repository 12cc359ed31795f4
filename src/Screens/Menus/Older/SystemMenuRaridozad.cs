/*
 * Fills three notices with a title, a text and a button caption, and lets one picture of each be
 * seen. Start does this once with a random picture, so the three notices must be set before it
 * runs. ApplyRaridozad is a routine for a caller to run, and goes back to the first pictures. The
 * gallery scene builds the three cards and hands their labels and pictures over as notices.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>Words and pictures of the notices that phones show. Elsewhere it removes its object, unless the development build forces it.</summary>
public sealed class SystemMenuRaridozad : Behaviour
{
    /// <param name="Bodies">One of them is shown.</param>
    public sealed record Notice(Label Title, Label Content, Label Button, SceneObject[] Bodies);

    /// <summary>
    /// Counts only in a development build; on Android and iOS the notices stay whatever it says.
    /// </summary>
    public bool forceEnable;
    public Notice rateGame, signUp, rewardSystem;

    /// <summary>Every notice takes its first picture.</summary>
    public IEnumerator<Wait> ApplyRaridozad()
    {
        // The pictures change only after two frames. Were Start to run after the loop below, its
        // random choice would replace them.
        yield return Wait.Frame;
        yield return Wait.Frame;
        foreach (var notice in new[] { rateGame, signUp, rewardSystem })
            ShowBody(notice, 0);
    }

    protected override void Start()
    {
        if (!OperatingSystem.IsAndroid() && !OperatingSystem.IsIOS() && !(forceEnable && Installation.IsDevelopment))
        {
            Object.Destroy();
            return;
        }
        Fill(rateGame, "Rate us!", "Do you like the game? Rate it now!", "Sure!");
        Fill(signUp, "Sign up", "Sign up now to keep track of your games!", "OK");
        Fill(rewardSystem, "Reward system", "Check out your very own spaceship and build it!", "OK");
    }

    private static void Fill(Notice notice, string title, string content, string button)
    {
        notice.Title.ShowTerm(title);
        notice.Content.ShowTerm(content);
        notice.Button.ShowTerm(button);
        ShowBody(notice, GameRandom.Range(0, notice.Bodies.Length));
    }

    /// <summary>
    /// Sets the state of each body, so the one shown before goes dark. With a star and a trophy, 0
    /// shows the star and hides the trophy; an index outside the array, such as 2, would hide both.
    /// </summary>
    private static void ShowBody(Notice notice, int shown)
    {
        foreach (var (i, body) in notice.Bodies.Index())
            body.Active = i == shown;
    }
}

[Scene("Gallery.MenuNotices")]
sealed class MenuNoticesGallery : ScreenDesign
{
    protected override void Build()
    {
        Backdrop();
        IconButton("back", -440, 850, Icon.Back).Calls(Leave);
        var notices = Part<SystemMenuRaridozad>("notices");
        // The cards are built inside the part's object, which Start would remove on a desktop
        // without this flag.
        using var _ = Inside(notices);
        (notices.forceEnable, notices.rateGame) = (true, Notice("rate", 480, "star", "trophy"));
        (notices.signUp, notices.rewardSystem) = (Notice("sign up", -50, "pencil", "notebook"), Notice("reward", -580, "ufo", "rocket"));
    }

    private static void Leave() => SceneTransition.Instance.LoadScene(GameSetting.SCENE_OF_PLANET_SELECTION_MENU);

    /// <summary>
    /// The empty texts and the caption OK only hold the places, as Start writes over them. Cards
    /// 490 high at steps of 530 leave gaps of 40.
    /// </summary>
    private SystemMenuRaridozad.Notice Notice(string name, float y, params string[] pictures)
    {
        using var _ = Inside(Card(name, 0, y, 960, 490));
        return new(
            Text("title", "", 130, 160, Letters.Heading, 600), Text("content", "", 130, 35, Letters.Body, 600, 140),
            Button("button", 130, -135, Look.Blue, "OK", 340, 140).Calls(Leave).Caption!.Get<Label>(),
            [.. pictures.Select(picture => Image(picture, picture, -320, 0, 230).Object)]);
    }
}
