using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using static Tolvik.Screens.Accounts.PanelGeneralMessageScript;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>Scenes for looking at the panels that the account screens share. Each shows one of them.</summary>
[Scene(Prefix + "Good"), Scene(Prefix + "Warning"), Scene(Prefix + "Offline"), Scene(Prefix + "Loading"), Scene(Prefix + "Gate")]
[Scene(Prefix + "Created"), Scene(Prefix + "Cards"), Scene(Prefix + "Login"), Scene(Prefix + "Forgot"), Scene(Prefix + "Player")]
[Scene(Prefix + "Student"), Scene(Prefix + "Parent"), Scene(Prefix + "ParentHub"), Scene(Prefix + "ParentSingleGrade")]
[Scene(Prefix + "LogInForm"), Scene(Prefix + "SignUpForm")]
sealed class AccountGallery : AccountDesign
{
    private const string Prefix = "Gallery.Account";

    protected override void Build()
    {
        Backdrop();
        var messages = MessagePanel();
        Part<Starter>("opener").Then = Attribute.Name[Prefix.Length..] switch
        {
            "Good" => () => messages.Tell("Your account is ready!", "Log in to create your first player profile!", Category.GOOD),
            "Warning" => () => messages.Warn(FailureMessages.WrongLogin.Title, FailureMessages.WrongLogin.Text),
            "Offline" => messages.ShowConnectionTrouble,
            "Loading" => LoadingPanel().Show,
            "Gate" => Opens(HoldGatePanel(), gate => gate.OpenPanel(messages.ShowOffline)),
            "Created" => Created(),
            "Cards" => Cards(),
            "Login" => LoginSheet("login", "Parent login", "Email", "LOG IN", FormDepth,
                ("Forgot password?", ForgotPasswordSheet(messages, LoadingPanel()).Open),
                ("Create an account", ParentSignUp(ParentSide.Portal, messages).Open)).Open,
            "Forgot" => ForgotPasswordSheet(messages, LoadingPanel()).Open,
            "Player" => PlayerForm("player", "CREATE", messages).Open,
            "Student" => StudentSignUp(messages).Open,
            "Parent" => ParentSignUp(ParentSide.Portal, messages).Open,
            "ParentHub" => ParentSignUp(ParentSide.HubLogin, messages).Open,
            "ParentSingleGrade" => ParentSignUp(ParentSide.SingleGrade, messages).Open,
            "LogInForm" => Opens(LogInForm(), form => form.Show(Accounts.LogInForm.ActionTypes.LINK_PROFILE)),
            _ => Opens(SignUpForm(), form => form.Show(Accounts.SignUpForm.ActionTypes.ADD_NEW_PROFILE)),
        };
    }

    private static Action Opens<T>(T panel, Action<T> open) => () => open(panel);

    private Action Created()
    {
        var (panel, card) = CreatedProfilePanel();
        using (Inside(panel.panelBase!))
            Button("Done", 0, -460, Look.Go, "OK", 380, 150).Calls(panel.close);
        card.ShowLogin("mia48213", "bkrt47", "999", "Mia");
        return () => panel.Tell(
            "Player Profile Created!", "You need this login information to play! Write them down so you won't forget!", Category.GOOD);
    }

    private Action Cards()
    {
        for (var i = 0; i < 6; i++)
            Avatars.Show(Avatar((i - 2.5f) * 170, 800, 155), $"{i + 1}");
        var cards = Enumerable.Range(0, 3).Select(i => StudentCard<SingleStudentCardScript>("card", 0, 470 - i * 430)).ToArray();
        var row = MakeProfileRow(Group("row", 0, -740));
        return () =>
        {
            foreach (var (i, card) in cards.Index())
            {
                (card.gameCode, card.claimedBy) = ("SBKR7TX4MWQ9", "Ana");
                card.ShowLogin("[b]Zoë'); --", "bkrt47", $"{i + 1}", "Zoë");
            }
            cards[1].setIsOldGameCode();
            cards[2].setTypeIsClaimedBy();
            row.Show(new() { first_name = "Mia", nick_name1 = "Brave", nick_name2 = "Koi", grade = "2", total_star = "128", avatar_id = "4" });
        };
    }
}
