using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.MockLogins;

[Tool("Tool.KidLogin", "Mock login: child", "Log in as tester11 to tester44; secrets.json has the passcodes")]
sealed class KidLoginScene : MockLoginScene<KidLogin>
{
    protected override void BuildTrial()
    {
        login = Part<KidLogin>("login");
        using (Inside(login.previoisuserpanel = Page("previous users", 1, "Who is playing?")))
        {
            using (Inside(Group("profiles", 0, 390)))
                for (var i = 0; i < MockAccount.Names.Length; i++)
                    login.demoprofilelist.Add(Profile(i, 0, login.chooseprofile, login.deleteprofile));
            Button("add", 0, -510, Look.Go, "ADD A PLAYER", 700, 160).Calls(login.addprofile);
        }
        using (Inside(login.loginpanel = Page("add profile", 2, "Add a player")))
        {
            IconButton("leave", -400, 555, Icon.Back).Calls(login.restart);
            login.usernamelabel = Writing("username", "Username", 350);
            login.playerloginpasswordlabel = Passcode("type passcode", 150);
            Button("log in", 0, -25, Look.Go, "LOG IN", 500, 140).Calls(login.login);
            Image("rocket", "rocket", 0, -370, 340);
        }
        ChosenProfile();
        Welcome(login.finishwelcome,
            ("planet", "Hello! Every planet has a game for you."),
            ("coin", "Solve its puzzles and collect coins."),
            ("rocket", "Tell us who you are, and off we fly!"));
        Pad(key => login.enterpassword(login.choosenprofilepasswordlabel, login.playerloginpasswordlabel, key));
        Success();
    }
}

[Tool("Tool.ParentLogin", "Mock login: adult", "parent@ or teacher@example.invalid, as in secrets.json")]
sealed class ParentTeacherLoginScene : MockLoginScene<ParentTeacherLogin>
{
    protected override void BuildTrial()
    {
        login = Part<ParentTeacherLogin>("login");
        using (Inside(login.emailloginpanel = Page("email login", 1, "Parents and teachers").Hidden()))
        {
            IconButton("to welcome", -400, 555, Icon.Back).Calls(() => login.backbutton(login.emailloginpanel, login.welcomepanel));
            login.emaillabel = Writing("email", "Email", 350);
            login.emailpasswordlabel = Writing("password", "Password", 150);
            login.emailpasswordlabel.IsPassword = true;
            Button("sign in", 0, -25, Look.Go, "LOG IN", 500, 140).Calls(() => login.emaillogin(login.emaillabel.Value));
            Image("books", "books", 0, -370, 360);
        }
        using (Inside(login.previousclasspanel = Page("classes", 1, "Your classes").Hidden()))
        {
            IconButton("to email", -400, 555, Icon.Back).Calls(() => login.backtoemaillogin(login.previousclasspanel));
            for (var i = 0; i < 3; i++)
                Button($"class {i + 1}", 0, 330 - i * 260, Look.Tile(i), $"Test class {i + 1}", 860, 220).Calls(login.selectedclass);
        }
        using (Inside(login.previoususerpanel = Page("children", 1, "Choose a child").Hidden()))
        {
            IconButton("to classes", -400, 555, Icon.Back)
                .Calls(() => login.specialback(login.previoususerpanel, login.emailloginpanel, login.previousclasspanel));
            for (var i = 0; i < MockAccount.Names.Length; i++)
                Profile(i, 350 - i * 220, login.selectprofile);
        }
        ChosenProfile();
        Welcome(login.finishwelcome,
            ("books", "See what your children learn."),
            ("planet", "Every planet trains one skill of their grade."),
            ("rocket", "Log in and open a child's profile."));
        Pad(key => login.enterpassword(login.choosenprofilepasswordlabel, key));
        Success();
    }
}

/// <summary>Pages that lie over one another like those of the real logins, a number pad, and the end of every good login.</summary>
abstract class MockLoginScene<T> : ToolScene where T : MockLogin
{
    private const int PageWidth = 1000, PageHeight = 1310, FieldWidth = 820;

    private static TextStyle AsTyped => Letters.Heading with { Markup = false };

    protected T login;

    protected SceneObject Page(string name, int depth, string title)
    {
        using var _ = Inside(Panel(name, depth, 0, 30));
        Touchable(Card("sheet", 0, 0, PageWidth, PageHeight));
        Text("title", title, 0, 555, Letters.Heading, 640);
        return Here;
    }

    protected InputField Writing(string name, string caption, float y)
    {
        Caption(caption, y);
        return InputField(name, 0, y, "", FieldWidth);
    }

    protected Label Passcode(string name, float y)
    {
        Caption("Passcode", y);
        using var _ = Inside(Button(name, 0, y, Look.Field(FieldWidth, 130)).Calls(login.inputpassword));
        Sprite("lock", Look.Sign(Icon.Lock, 70, Tint.Indigo.Lower), 340);
        return Text("typed", "", -60, -14, AsTyped with { Size = 100, Align = TextAlign.Left }, 600, 130);
    }

    /// <summary>A child's card: its picture, name and grade, and a bin where it can be removed.</summary>
    protected SceneObject Profile(int index, float y, Action<Sprite, Label, Label> choose, Action<string, SceneObject>? delete = null)
    {
        const int height = 184;
        var look = Look.Tile(AvatarPictures.TintOf(index + 1));
        var lift = look.Lift(880, height);
        var card = Button($"profile {index + 1}", 0, y, look, "", 880, height);
        using var _ = Inside(card);
        var portrait = Sprite("portrait", AvatarPictures.Of(index + 1, 150), -335, lift);
        var name = Text("name", MockAccount.Names[index], -20, lift + 30, look.Letters(66) with { Align = TextAlign.Left }, 440);
        var grade = Text("grade", $"Grade {index + 1}", -20, lift - 42, look.Letters(44) with { Align = TextAlign.Left }, 440);
        card.Calls(() => choose(portrait, name, grade));
        if (delete is not null)
            IconButton($"delete {index + 1}", 345, lift, Icon.Trash, 120, Tint.Red).Calls(() => delete(name.Text, card.Object));
        return card.Object;
    }

    protected void ChosenProfile()
    {
        using var _ = Inside(login.choosenprofilepanel = Page("chosen profile", 4, "").Hidden());
        IconButton("choose other", -400, 555, Icon.Back).Calls(login.chooseotherprofile);
        login.loginsprite = Sprite("portrait", AvatarPictures.Of(AvatarPictures.Blank, 260), -170, 430);
        login.loginname = Text("name", "", 200, 470, AsTyped, 420);
        login.logingrade = Text("grade", "", 200, 380, Letters.Body, 420);
        login.choosenprofilepasswordlabel = Passcode("type its passcode", 150);
        Button("open profile", 0, -25, Look.Go, "PLAY", 500, 140).Calls(login.loginprofile);
        Image("planet", "planet", 0, -370, 320);
    }

    protected void Welcome(Action finish, params (string Picture, string Words)[] pages)
    {
        using var _ = Inside(login.welcomepanel = Page("welcome", 6, "Welcome!"));
        login.twscale = Part<ScaleTween>("pages", 0, 90);
        (login.twscale.From, login.twscale.To, login.twscale.Duration, login.twscale.Method) = (new(0.8f), new(1), 0.3f, Ease.BackOut);
        using (Inside(login.twscale))
            foreach (var (i, (picture, words)) in pages.Index())
            {
                var page = Group($"page {i + 1}");
                using var __ = Inside(page);
                Sprite("disc", Look.Circle(520), 0, 80).Tinted(0xDDE6FF);
                Image("picture", picture, 0, 80, 360);
                Text("words", words, 0, -290, Letters.Body with { Size = 56 }, 820, 180);
                for (var dot = 0; dot < pages.Length; dot++)
                    Sprite($"dot {dot + 1}", Look.Circle(28), (dot - (pages.Length - 1) / 2f) * 56, -420).Tinted(dot == i ? Tint.Indigo.Lower : 0xC9D3F5);
                page.Active = i == 0;
                login.welcomepage.Add(page);
            }
        IconButton("previous page", -360, -510, Icon.Back, 150).Calls(login.previouspage);
        Button("start", 0, -510, Look.Go, "START", 440, 160).Calls(finish);
        IconButton("next page", 360, -510, Icon.Next, 150).Calls(login.nextpage);
    }

    /// <summary>Nine keys, which slide in from below.</summary>
    protected void Pad(Action<SceneObject> press)
    {
        const int step = 155;
        var pad = Panel("pad", 10).Hidden();
        login.twpos = pad.Object.Add<PositionTween>();
        (login.twpos.From, login.twpos.To, login.twpos.Duration, login.twpos.Method) = (new(0, -1300, 0), new(0, -350, 0), 0.25f, Ease.Out);
        using var _ = Inside(pad);
        Touchable(Card("board", 0, 0, 860, 510, Tint.Indigo));
        for (var i = 0; i < 9; i++)
        {
            var key = Button(i == 0 ? "key" : $"key ({i})", (i % 3 - 1) * 265, step - i / 3 * step, Look.Tile(Tint.White), $"{i + 1}", 240, 140);
            key.Calls(() => press(key.Object));
        }
    }

    protected void Success()
    {
        using var _ = Inside(login.successpanel = Page("success", 20, "").Hidden());
        Sprite("glow", Look.Glow(460), 0, 190, 900).Tinted(0x60FFD45A);
        PopsIn(Sprite("star", Look.Star(460), 0, 190));
        Text("done", "You are logged in!", 0, -160, Letters.Heading with { Size = 84 }, 860);
        Button("again", 0, -420, Look.Go, "START AGAIN", 640, 170).Calls(login.restart);
    }

    private void Caption(string caption, float y) =>
        Text(caption, caption, 0, y + 96, Letters.Body with { Size = 42, Weight = 600, Align = TextAlign.Left }, FieldWidth - 20);
}
