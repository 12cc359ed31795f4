/*
 * Walks through the login screens as a child would, tapping and typing on a stage, and checks the
 * cards in DeviceProfiles, the session and the calls that reached the service. Most tests begin
 * with Fresh, which leaves a device with its language chosen and usually one guest card, and some
 * go on with SignUp, which adds a second child. Failures are staged by setting home.Faults and
 * lifting them again. Opening another stage on the same folder stands for a restart of the game, a
 * device name for another device.
 */
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;
using Tolvik.Service;
using Tolvik.Stage;
using static Tolvik.Game.Core.GameSetting;
using static Tolvik.Game.Core.UserProfileManager;

namespace Tolvik.Screens.Tests.Accounts;

/// <summary>The login with cards, through its controls and against a service that knows nobody.</summary>
public sealed class CardsTests : IAsyncLifetime
{
    /// <summary>
    /// Ends of paths, without the root before them, so they match a call at whichever address it
    /// arrives.
    /// </summary>
    private const string SignIn = "students/sign-in", NewGuest = "student-id/anonymous";

    /// <summary>
    /// xUnit makes a new instance of the class for each test case, so no test meets the players or
    /// recorded calls of another.
    /// </summary>
    private AccountStage home;

    public async ValueTask InitializeAsync() => home = await AccountStage.Start(hasDemoPlayers: false);

    public ValueTask DisposeAsync() => home.DisposeAsync();

    [Fact]
    public void A_fresh_device_gets_one_player_whose_card_plays_with_one_press_from_then_on()
    {
        string name, nickname;
        using (var stage = home.Open(SCENE_OF_PLAYER_LOGIN))
        {
            // On the first start there is nothing to go back to: a language has to be chosen.
            Assert.False(stage.Find<LanguagePanel>().BtnLanguageBack.Active);
            stage.LogIn().Until(() => stage.SceneName == SCENE_OF_PLANET_SELECTION_MENU, "the menu").Seconds(2);
            name = Assert.Single(DeviceProfiles.All).UserName;
            Assert.Equal((name, PlayerLoginMode.NORMAL_MODE), (GetCurrentLoggedInGameCode(), currentPlayerLoginMode));
            nickname = GetCurrentLoggedInUserMap()!.data!.profile!.Nickname();
            Assert.Equal((nickname, ""), (stage.Find<UserInformationWindow>().labelUserName.Text, stage.Find<UserInformationWindow>().labelUserInfo1.Text));
            Assert.NotEqual(0, StoredSettings.GetInt(name + "loginreward"));
            // This opens another scene on the stage, so it comes after the checks that need the
            // menu.
            Assert.Equal("anonymous", GetGuestType(stage));
        }
        using var again = home.Open(SCENE_OF_PLAYER_LOGIN);
        Assert.NotEqual(Avatars.Blank, Avatars.IdOf(DeviceProfiles.All[0].AvatarId));
        again.Tap("play").Until(() => again.SceneName == SCENE_OF_PLANET_SELECTION_MENU).Seconds(2);
        // One call for a guest over both starts: the second start uses the card instead of making
        // another player.
        Assert.Equal((name, 1), (GetCurrentLoggedInGameCode(), home.RootsOf(NewGuest).Length));

        // Coming back from the menu leads straight to the cards, without a press on PLAY.
        SceneTransition.Instance.LoadScene(SCENE_OF_PLAYER_LOGIN);
        Assert.True(again.Seconds(3).Shows(name) && again.Shows(nickname) && again.Shows("Who is playing?"));
        Assert.Empty(again.Errors);

        static string? GetGuestType(PlayStage stage) => stage.Open("Gallery.AccountLogin").Seconds(0.5f)
            .Ask(ParentRequests.CheckAnonymous(StudentSession.OldGameCode.Value)).Reply.data?.user_type;
    }

    /// <summary>
    /// A guest is recognised by the game code, and signing in with the reset password brings a
    /// different one. The new code has to be known as "anonymous" too, or a parent could no longer
    /// claim the player.
    /// </summary>
    [Fact]
    public void A_first_player_whose_password_was_reset_can_still_be_claimed()
    {
        using var stage = Fresh().Open("Gallery.AccountLogin").Seconds(0.5f);
        var (name, code) = (StudentSession.LastUsername.Value, StudentSession.OldGameCode.Value);
        Assert.Equal(0, PasswordReset.Run(name, home.Folder, () => "moon77", TextWriter.Null));
        // Begin stores the reply as the current session; the next lines read the new code from
        // there.
        StudentSession.Begin(stage.Ask(StudentRequests.SignIn(name, "moon77")).Reply, "moon77");
        Assert.NotEqual(code, StudentSession.OldGameCode.Value);
        Assert.Equal("anonymous", stage.Ask(ParentRequests.CheckAnonymous(StudentSession.OldGameCode.Value)).Reply.data?.user_type);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public async Task A_child_who_has_played_as_the_demo_player_gets_that_card(bool hasPlayed)
    {
        // Needs a service with demo players, so it starts one of its own beside the one in home.
        await using var older = await AccountStage.Start(hasDemoPlayers: true);
        using (var before = older.Open("Gallery.AccountLogin"))
        {
            // Leaves traces of the demo player on the device: a stored setting in both cases, but
            // a result at the service just where the child has played.
            SetCurrentLoggedInGameCode(DEV_GAMECODE);
            StoredSettings.SetInt(DEV_GAMECODE + "_seen", 7);
            if (hasPlayed)
                before.Finish("220");
        }
        using (var stage = older.Open(SCENE_OF_PLAYER_LOGIN))
        {
            stage.LogIn().Until(() => stage.SceneName == SCENE_OF_PLANET_SELECTION_MENU, "the menu");
            var name = Assert.Single(DeviceProfiles.All).UserName;
            // The three go together: a child who has played keeps the name, the stars and the
            // setting, and one who hasn't gets a new player with none of them.
            Assert.Equal((hasPlayed, hasPlayed, hasPlayed), (name == "demo", stage.Stars() > 0, StoredSettings.GetInt(name + "_seen") == 7));
            var kind = stage.Open("Gallery.AccountLogin").Seconds(0.5f).Ask(ParentRequests.CheckAnonymous(StudentSession.OldGameCode.Value));
            Assert.Equal("anonymous", kind.Reply.data?.user_type);
        }
        // Another device at the same service has no such traces, so its first card mustn't be the
        // demo player. It is made without a press on PLAY, hence the wait for the file.
        using var stranger = older.Open(SCENE_OF_PLAYER_LOGIN, "second").Until(() => DeviceProfiles.HasFile);
        Assert.NotEqual("demo", DeviceProfiles.All[0].UserName);
    }

    [Fact]
    public void A_login_changed_elsewhere_takes_the_practice_coins_along_and_leaves_those_of_a_longer_name()
    {
        using var stage = Fresh();
        var card = DeviceProfiles.All[0];
        // This name begins with the whole name of the first card. A move that went by the
        // beginning of the key alone would take this child's coins along.
        var sibling = card.UserName + "_2";
        DeviceProfiles.AddProfileFromParentPortal("other", "key", sibling, "secret", "1", "avatar1", "parent");
        foreach (var name in new[] { card.UserName, sibling })
        {
            SetCurrentLoggedInGameCode(name);
            AddCoinsInPractiseModeForCurrentPlayer(30);
        }
        // The change is made at the service alone; the card on the device keeps the old name until
        // RebuildCards fetches the new one.
        Assert.True(stage.Ask(StudentRequests.Edit(card.UserID, card.ParentID, "comet", "comet77", new("Mia", "K", "1", ""))).Succeeded);
        stage.Find<ProfileLogin>().RebuildCards();
        stage.Until(() => DeviceProfiles.All[0].UserName == "comet");
        // Both still have their 30 coins: one under the new name, the other under the name that
        // was left alone.
        foreach (var name in new[] { "comet", sibling })
        {
            SetCurrentLoggedInGameCode(name);
            Assert.Equal(30, GetCoinsInPractiseModeForCurrentPlayer());
        }
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_card_whose_login_was_changed_elsewhere_opens_and_only_a_new_password_has_to_be_typed(bool hasNewPassword)
    {
        using var stage = Fresh();
        var card = DeviceProfiles.All[0];
        var password = hasNewPassword ? "comet77" : card.Password;
        // Changes the login behind the card's back. With the old password kept, a press on PLAY is
        // enough, although the card still has the old name.
        Assert.True(stage.Ask(StudentRequests.Edit(card.UserID, card.ParentID, "comet", password, new("Mia", "K", "1", ""))).Succeeded);
        stage.Tap("play");
        if (hasNewPassword)
        {
            stage.Told("We can't find that username");
            // The sheet already has the new name, so the password is the one thing left to type.
            Assert.Equal("comet", stage.Find<CardSheet>().Username);
            stage.Tap("password/input").Enter(password);
        }
        stage.Until(() => stage.SceneName == SCENE_OF_AVATAR_SELECTION);
        // The card was renamed in place; a second one for the same child would make Single fail.
        Assert.Equal(("comet", "comet"), (GetCurrentLoggedInGameCode(), Assert.Single(DeviceProfiles.All).UserName));
    }

    [Fact]
    public void After_a_familys_only_card_was_removed_PLAY_brings_a_new_player_also_when_the_service_fails_in_between()
    {
        using var stage = Fresh();
        var removed = DeviceProfiles.All[0].UserName;
        // The guest is claimed by a parent first, so after its card is removed the player belongs
        // to a family and PLAY must not bring it back.
        var parent = stage.Ask(ParentRequests.SignUp(new("Ana", "mum@example.org", "parent-secret", "Albania"))).Reply.data!.user!.id!;
        Assert.True(stage.Ask(ParentRequests.Claim(parent, new("Mia", "L", "K", "5"), StudentSession.OldGameCode.Value)).Succeeded);
        DeviceProfiles.Remove(removed);
        // Making a guest still works here while signing in fails at all addresses, so the first
        // press stops halfway with a message.
        home.Faults = path => path.EndsWith(SignIn, StringComparison.Ordinal) ? new("<html>") : null;
        stage.Tap("play").Until(GameMessageBox.HasMessageBox).Seconds(1).Tap("Button_OK").Seconds(1);
        home.Faults = _ => null;
        stage.Tap("play").Until(() => stage.SceneName == SCENE_OF_AVATAR_SELECTION);
        Assert.NotEqual(removed, Assert.Single(DeviceProfiles.All).UserName);
        // One call came from the first start and one from after the removal. The failed press and
        // its repetition together made one new player, not two.
        Assert.Equal(2, home.RootsOf(NewGuest).Length);
    }

    /// <summary>
    /// With "secrets.json" and true, the files whose names begin so are lost. With "service.db" and
    /// false it is the reverse: the database stays and everything else goes, the device's own files
    /// included.
    /// </summary>
    [Theory]
    [InlineData("secrets.json", true), InlineData("service.db", false)]
    public async Task Where_the_keys_were_lost_the_players_have_new_passwords_on_their_cards(string file, bool isLost)
    {
        string first, second;
        using (var stage = Fresh())
        {
            SignUp(stage);
            (first, second) = (DeviceProfiles.All[0].UserName, DeviceProfiles.All[1].UserName);
            foreach (var name in new[] { first, second })
            {
                SetCurrentLoggedInGameCode(name);
                // Gives both players a star, by which the account is known again after the loss.
                stage.Finish("220");
            }
        }
        await home.Lose(name => name.StartsWith(file, StringComparison.Ordinal) == isLost);
        using var again = home.Open(SCENE_OF_PLAYER_LOGIN);
        // In this case the device has lost its settings too and asks for the language as on a
        // first start.
        if (!isLost)
            again.Tap("en-us").Seconds(0.5f);
        again.Seconds(1);
        // Both cards are back, in whatever order, so the names are sorted before they are
        // compared.
        Assert.Equal(new[] { first, second }.Order(), DeviceProfiles.All.Select(card => card.UserName).Order());
        again.Tap("Players").Seconds(0.5f).TapText(first).Seconds(0.5f).Tap("sign in").Until(() => again.SceneName == SCENE_OF_AVATAR_SELECTION);
        // The star shows that it is the old account with a working password, not a new player of
        // the same name.
        Assert.Equal((first, 1), (GetCurrentLoggedInGameCode(), again.Stars()));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public async Task After_the_loss_of_all_players_PLAY_makes_a_first_player_again(bool isReported)
    {
        string lost;
        using (var stage = Fresh())
            lost = DeviceProfiles.All[0].UserName;
        // Here the players are gone at the service while the device still has the card of one.
        await home.Lose(name => name.StartsWith("service.db", StringComparison.Ordinal));
        using var again = home.Open(SCENE_OF_PLAYER_LOGIN);
        // Either the loss is announced through StartOver, which makes a new card by itself, or the
        // card is taken away and PLAY has to make one.
        if (isReported)
        {
            LoginScreens.StartOver();
            again.Until(() => DeviceProfiles.HasFile).Seconds(1);
        }
        else
            DeviceProfiles.Remove(lost);
        again.Tap("play").Until(() => again.SceneName == SCENE_OF_AVATAR_SELECTION);
        Assert.NotEqual(lost, Assert.Single(DeviceProfiles.All).UserName);
    }

    [Fact]
    public void A_sign_up_whose_answer_was_lost_makes_no_second_child()
    {
        // The sign-up is carried out, but the answer at the first address is unreadable, so the
        // game turns to the second address with the same child.
        home.Faults = path => path.Contains("develop.local") && path.EndsWith("app-only", StringComparison.Ordinal) ? new("<html>", AfterWork: true) : null;
        using var stage = Fresh();
        SignUp(stage);
        // Two calls prove that the sign-up was in fact repeated; without this the test could pass
        // with no repetition at all.
        Assert.Equal(2, home.RootsOf("app-only").Length);
        stage.Open("Gallery.AccountLogin").Seconds(0.5f);
        // Signing up with the address that the SignUp helper typed leads to the same parent, whose
        // children can then be counted.
        var parent = stage.Ask(ParentRequests.SignUp(new("Ana", "mum@example.org", "parent-secret", "Albania"))).Reply.data!.user!.id!;
        Assert.Single(stage.Ask(ParentRequests.Students(parent)).Reply.data!.game_profiles!);
    }

    [Fact]
    public void Escape_on_a_new_login_hands_it_over_and_begins_the_login_anew()
    {
        using var stage = Fresh();
        var login = stage.Find<ProfileLogin>();
        // The login scene is loaded anew, so the wait looks for another ProfileLogin than the one
        // from before. Waiting for just any would end at once.
        SignUp(stage).Key(Key.Escape).Until(() => Finder.First<ProfileLogin>() is { } anew && anew != login).Seconds(2);
        // Name and grade outlive the reload through the session; "2" is the grade chosen in
        // SignUp.
        Assert.Equal((DeviceProfiles.All[1].UserName, "2"), (StudentSession.HandedUsername.Value, StudentSession.HandedGrade.Value));
        Assert.True(stage.Tap("play").Seconds(0.5f).Shows(DeviceProfiles.All[1].UserName));
    }

    [Fact]
    public void A_first_player_who_could_not_be_made_is_asked_for_again_by_PLAY()
    {
        // Set before the stage opens, so the attempt at the start fails as well and the device has
        // no card.
        home.Faults = path => path.EndsWith(NewGuest, StringComparison.Ordinal) ? new("<html>") : null;
        using var stage = Fresh();
        stage.Tap("play").Until(GameMessageBox.HasMessageBox).Seconds(1).Tap("Button_OK").Seconds(1);
        Assert.Empty(DeviceProfiles.All);
        home.Faults = _ => null;
        stage.Tap("play").Until(() => stage.SceneName == SCENE_OF_AVATAR_SELECTION);
        Assert.Single(DeviceProfiles.All);
    }

    [Fact]
    public void Where_many_come_at_once_a_new_child_stands_in_line_and_gets_in_with_that_one_press()
    {
        // Counts the calls for a guest at whichever address. As && stops early, other paths don't
        // raise it. Calls 1 to 5 are refused and the sixth goes through.
        var calls = 0;
        home.Faults = path => path.EndsWith(NewGuest, StringComparison.Ordinal) && ++calls < 6
            ? new($$"""{"status":"failed","message":"{{AccountRules.TooManyTries}}"}""") : null;
        using var stage = Fresh();
        stage.Tap("play").Until(() => stage.Shows("Your turn comes soon")).Seconds(10);
        // Who can't wait may sign in with an older login.
        stage.TapText("CANCEL").Seconds(1);
        // Three calls in the first ten seconds, and waiting in line shows no message box, since
        // this is no failure to be confirmed.
        Assert.Equal((false, 3), (GameMessageBox.HasMessageBox(), calls));
        stage.Tap("Players").Seconds(0.5f);
        Assert.True(stage.Find<ProfileLogin>().panelStudentLogin.Object.Active);
        // Two steps back, out of the login form and out of the cards, to reach PLAY again.
        stage.Key(Key.Escape).Seconds(0.5f).Key(Key.Escape).Seconds(0.5f);
        stage.Tap("play").Until(() => stage.SceneName == SCENE_OF_AVATAR_SELECTION);
        // The second press went through refusals 4 and 5 without another tap and got its player
        // with call 6.
        Assert.Equal((6, 1), (calls, DeviceProfiles.All.Count));
    }

    [Fact]
    public void A_child_signs_up_alone_and_types_the_login_on_a_second_device_while_a_third_sees_nothing()
    {
        using (var stage = Fresh())
        {
            var guest = DeviceProfiles.All[0].UserName;
            SignUp(stage);
            Assert.True(stage.Shows(DeviceProfiles.All[1].UserName) && stage.Shows(DeviceProfiles.All[1].Password));

            // The change of login takes effect, but its first answer is lost. The repetition then
            // meets a name that the child already has, which must not count as taken.
            home.Faults = AccountStage.LosesAnswers("/edit");
            var form = stage.Tap("change login").Seconds(0.5f).Find<ProfileLogin>().panelChangeUsernameAndPassword;
            form.Clear();
            // The guest's name belongs to another player, so this refusal is a true one and
            // nothing is changed.
            stage.Enter(guest, "comet77").Told("already been taken");
            form.Clear();
            stage.Tap(form.nameField.input.Object).Enter("Zoe7", "comet77").Seconds(1);
            // Compared in small letters, as the spelling that was typed need not be the one that
            // is kept.
            Assert.Equal([guest, "zoe7"], DeviceProfiles.All.Select(card => card.UserName.ToLowerInvariant()));
            stage.Tap("created").Seconds(0.5f);
            stage.Tap("sign in").Until(() => stage.SceneName == SCENE_OF_AVATAR_SELECTION);
            // The password handed over for the login is dropped once the child has signed in.
            Assert.False(StudentSession.HandedPassword.IsSet);
        }
        using (var stage = Fresh("second"))
        {
            // Capitals make no difference in the name, but a wrong password is refused with the
            // same words as an unknown name.
            stage.Tap("Players").Seconds(0.5f).Tap("add player").Seconds(0.5f).Enter("ZOE7", "wrong").Told("We can't find that username");
            stage.TapText("Clear").Enter("ZOE7", "comet77").Seconds(1);
            // The grade isn't on this device yet; it comes from the service before the child signs
            // in.
            Assert.True(stage.Shows("Grade 2"));
            stage.Tap("sign in").Until(() => stage.SceneName == SCENE_OF_AVATAR_SELECTION);
            // The game code follows the name as the service spells it. With the typed "ZOE7" the
            // settings stored under the name would differ between devices.
            Assert.Equal(DeviceProfiles.All[1].UserName, GetCurrentLoggedInGameCode());
            Assert.NotEqual("ZOE7", GetCurrentLoggedInGameCode());
        }
        // The third device talks to the same service but has just its own guest; nothing on its
        // screens may tell of the other child.
        using (var stage = Fresh("third"))
        {
            Assert.Single(DeviceProfiles.All);
            Assert.DoesNotContain(stage.Tap("Players").Seconds(0.5f).Texts, text => text.Contains("zoe", StringComparison.OrdinalIgnoreCase));
        }
        // Read after the stage was closed: no file of the second device has the typed password in
        // readable form.
        Assert.DoesNotContain(Directory.GetFiles(Path.Join(home.Folder, "second"), "*", SearchOption.AllDirectories),
            file => File.ReadAllText(file).Contains("comet77", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void With_the_service_away_a_card_leads_to_practice_or_says_why_not(bool hasPlayed)
    {
        // The first stage opens in both cases, so there is a card either way; whether it was ever
        // played with makes the difference.
        using (var first = Fresh())
            if (hasPlayed)
                first.LogIn().Until(() => first.SceneName == SCENE_OF_PLANET_SELECTION_MENU, "the menu").Seconds(2);
        using var stage = home.Open(SCENE_OF_PLAYER_LOGIN);
        Network.Pretend(false);
        stage.Tap("play").Seconds(0.5f);
        stage.Tap("practice/Sheet/Button_2").Seconds(4);
        // A card that has been played leads to the menu in practice mode. One that hasn't stays at
        // the login and says to play once first.
        Assert.Equal((hasPlayed, hasPlayed, !hasPlayed), (
            stage.SceneName == SCENE_OF_PLANET_SELECTION_MENU, currentPlayerLoginMode == PlayerLoginMode.PRACTISE_MODE, stage.Shows("play once")));
    }

    [Fact]
    public void With_three_roots_broken_the_child_is_told_and_with_two_the_third_signs_in()
    {
        using var stage = Fresh();
        // The fault meets the sign-in at whichever address, so no fallback helps and the child
        // gets the message.
        home.Faults = path => path.EndsWith(SignIn, StringComparison.Ordinal) ? new("<html>") : null;
        stage.Tap("play").Until(GameMessageBox.HasMessageBox).Seconds(1).Tap("Button_OK").Seconds(1);
        // Now the last address works. The press has to go through the two broken ones by itself.
        home.Faults = path => path.EndsWith(SignIn, StringComparison.Ordinal) && !path.Contains("backup", StringComparison.Ordinal) ? new("<html>") : null;
        stage.Tap("play").Until(() => stage.SceneName == SCENE_OF_AVATAR_SELECTION);
        // The earlier failed press is recorded as well, so just the last three calls are compared,
        // in the order in which they arrived.
        Assert.Equal(["develop.local", "processing", "backup"], home.RootsOf(SignIn)[^3..]);
    }

    [Theory]
    [InlineData("invalid username/password", "We can't find that username", true), InlineData(AccountRules.TooManyTries, "Too many tries", false)]
    public void Only_a_refused_password_is_asked_for_anew(string message, string told, bool asks)
    {
        using var stage = Fresh();
        var password = DeviceProfiles.All[0].Password;
        // A well-formed refusal, unlike the unreadable answers in other tests: the message in it
        // decides what the child is told.
        home.Faults = path => path.EndsWith(SignIn, StringComparison.Ordinal) ? new($$"""{"status":"failed","message":"{{message}}"}""") : null;
        stage.Tap("play").Told(told);
        home.Faults = _ => null;
        // The pattern is false where no card sheet is open. Where one is, it must have forgotten
        // the password and be set not to remember it.
        Assert.Equal(asks, Finder.First<CardSheet>() is { Remembers: false, Password: "" });
        // Sending the empty field is stopped with a hint; after the right password the child gets
        // in. After too many tries the card still has its password, and PLAY is enough.
        if (asks)
            stage.Tap("sign in").Told("Please enter your password").Tap("password/input").Enter(password);
        else
            stage.Tap("play");
        stage.Until(() => stage.SceneName == SCENE_OF_AVATAR_SELECTION);
    }

    [Fact]
    public void Remembering_needs_the_password_and_forgetting_a_grown_up()
    {
        using var stage = Fresh();
        // Taken before the changes, to compare with afterwards.
        var (card, code) = (DeviceProfiles.All[0], StudentSession.OldGameCode.Value);
        stage.Tap("Players").Seconds(0.5f).Tap("card").Seconds(0.5f).Tap("remember").Seconds(0.5f);
        stage.Enter("wrong").Told("The password you enter is incorrect.");
        stage.Find<RememberSheet>().Clear();
        stage.Tap(stage.Find<RememberSheet>().RememberPasswordInput.input.Object).Enter(card.Password).Seconds(0.5f);
        // Turning "remember" off empties the password and clears the flag; the rest of the card
        // has to stay as it was.
        Assert.Equal(card with { Password = "", Remember = false }, DeviceProfiles.All[0]);

        // The choice has to be held down, here for 3.2 seconds, so a child's quick tap doesn't
        // remove a card.
        stage.Tap("forget").Seconds(0.5f).Press(stage.Find("Choice 1")).Seconds(3.2f).Release().Seconds(0.5f);
        // The card is gone from the list and from the screen, but the session keeps the guest's
        // code.
        Assert.Equal((0, 0, code), (DeviceProfiles.All.Count, Finder.All<Profile>().Count(), StudentSession.OldGameCode.Value));
    }

    [Fact]
    public void Before_a_card_goes_its_child_is_named_and_only_a_grown_up_sees_a_login_that_nobody_knows()
    {
        using var stage = Fresh();
        SignUp(stage).Tap("created").Seconds(0.5f);
        // Both cards are read before the loop, because removing the first moves the second to its
        // index.
        foreach (var (card, isNew) in new[] { (DeviceProfiles.All[0], true), (DeviceProfiles.All[1], false) })
        {
            stage.Find<ProfileLogin>().OpenCard(card.UserID);
            stage.Seconds(0.5f).Tap("forget").Seconds(0.5f);
            // The guest is named by its username, the signed-up child by the name typed in SignUp,
            // whose "[b]" has to appear as plain text. The password isn't shown at this point.
            Assert.Equal((true, false), (stage.Shows($"Remove {(isNew ? card.UserName : "[b]Zoë'); --")}"), stage.Shows(card.Password)));
            stage.Press(stage.Find("Choice 1")).Seconds(3.2f).Release().Seconds(0.5f);
            // After the long press a guest's login is shown and the card still stays, since nobody
            // else knows that login. The other child's card goes at once.
            Assert.Equal((isNew, isNew), (stage.Shows(card.Password), DeviceProfiles.All.Contains(card)));
            // Putting the message away is what removes the guest's card.
            if (isNew)
                stage.Told(card.Password);
            Assert.DoesNotContain(card, DeviceProfiles.All);
        }
    }

    [Fact]
    public void Cards_whose_fetch_fails_stay_and_hold_nobody_up()
    {
        using var stage = Fresh();
        // The service doesn't know these four players, so fetching their news fails for each.
        foreach (var i in new[] { 1, 2, 3, 4 })
            DeviceProfiles.AddProfileFromParentPortal($"gone{i}", "key", $"mia{i}", "secret", i == 1 ? "K" : $"{i}", $"avatar{i}", "parent");
        var login = stage.Find<ProfileLogin>();
        login.RebuildCards();
        stage.Tap("play").Until(() => login.loginPanel.Active).Seconds(0.5f);
        // Five cards, the guest and the four, at steps of 400. The last lie below the screen, so
        // the list is dragged up before "add player" is tapped.
        Assert.Equal([300, -100, -500, -900, -1300], login.profilelist.Select(card => card.Object.Y));
        stage.Drag(new System.Numerics.Vector2(0, -700), new(0, 600), 0.5f).Seconds(1.5f);
        Assert.True(stage.Tap("add player").Seconds(0.5f).Shows("Add a player"));
    }

    /// <summary>Under PLAY the third card comes to lie, or the place for a new one.</summary>
    [Theory]
    [InlineData(2, 4, 0.3f), InlineData(3, 4, 0.3f), InlineData(3, 2, 1.1f)]
    public void Who_taps_PLAY_again_and_again_opens_the_cards_and_nobodys_game(int players, int times, float apart)
    {
        using var stage = Fresh();
        // Begins at 1 because the guest is already there: for 3 players two cards are added.
        for (var i = 1; i < players; i++)
            DeviceProfiles.AddProfileFromParentPortal($"gone{i}", "key", $"mia{i}", "secret", "1", "avatar1", "parent");
        stage.Find<ProfileLogin>().RebuildCards();
        // The later taps land where PLAY was, on whatever has come to lie there, and must not open
        // it. The slowest pair comes 1.1 seconds apart.
        stage.Seconds(1).TapQuickly("play", times, apart).Seconds(1);
        Assert.True(stage.Shows("Who is playing?"));
        Assert.Null(Finder.First<CardSheet>());
        Assert.Null(Finder.First<LoginSheet>());
    }

    /// <summary>The OK of the message lies over LOG IN.</summary>
    [Fact]
    public void A_slow_second_tap_on_LOG_IN_doesnt_put_away_what_was_wrong()
    {
        using var stage = Fresh();
        stage.Tap("Players").Seconds(0.5f).Tap("add player").Seconds(0.5f).Type("zoe").Key(Key.Tab).Type("wrong");
        // The second tap comes 0.8 seconds after the first, when the message is already there; it
        // has to survive that tap.
        stage.TapQuickly("typed login/Sheet/Submit", apart: 0.8f).Seconds(1);
        Assert.NotNull(Finder.First<PanelGeneralMessageScript>());
    }

    [Fact]
    public void An_account_of_the_old_database_is_moved_first()
    {
        using var stage = Fresh();
        // Signing in tells of an account in the old database, and moving it fails with status 500.
        // Other calls get null and reach the service.
        home.Faults = path => path.EndsWith(SignIn, StringComparison.Ordinal)
            ? new("""{"status":"success","data":{"old_db":"yes","game_profile":[{"id":"7","username":"old"}]}}""")
            : path.EndsWith("migrate-database-v2", StringComparison.Ordinal) ? new Fault("", 500) : null;
        stage.Tap("Players").Seconds(0.5f).Tap("add player").Seconds(0.5f).Enter("old", "secret").Seconds(0.5f);
        Assert.True(stage.Key(Key.Enter).Seconds(1).Shows("Migration Failed"));
        // From here the fault answers whatever is called, so the retry succeeds without an old
        // account at the service.
        home.Faults = _ => new("""{"status":"success"}""");
        stage.TapText("Retry").Told("All moved!");
        // Just the guest's card is there: moving the account doesn't put it on the device.
        Assert.Single(DeviceProfiles.All);
    }

    [Fact]
    public void Another_language_is_asked_for_once_and_brings_no_second_player()
    {
        // Opened without Fresh, which would already have chosen English.
        using var stage = home.Open(SCENE_OF_PLAYER_LOGIN);
        stage.Tap("zh-CN").Until(GameMessageBox.HasMessageBox).Seconds(1).Tap("Button_OK").Seconds(1);
        Assert.True(stage.Shows("开始") && Finder.First<LanguagePanel>() is null);
        // The guest was asked for once, although a language was chosen after the start.
        Assert.Single(home.RootsOf(NewGuest));
    }

    [Fact]
    public void A_deleted_player_takes_nothing_along_of_a_child_whose_name_begins_alike()
    {
        using var stage = Fresh();
        // "mia_k_level" begins with "mia_" too, so the beginning of a key doesn't tell whose it
        // is. Keys with and without an underscore after the name are both tried.
        foreach (var name in new[] { "mia", "mia_k" })
        {
            DeviceProfiles.AddProfileFromParentPortal(name, "key", name, "secret", "1", "avatar1", "parent");
            StoredSettings.SetInt(name + "_level", 3);
            StoredSettings.SetInt(name + "loginday", 2);
        }
        LoginNews.Deleted.Add("mia");
        stage.Open(SCENE_OF_PLAYER_LOGIN).Seconds(1);
        // The guest's card comes first and is skipped.
        Assert.Equal(["mia_k"], DeviceProfiles.All.Skip(1).Select(card => card.UserName));
        string[] keys = ["mia_level", "mialoginday", "mia_k_level", "mia_kloginday"];
        // Both settings of "mia" are gone and both of "mia_k" are left.
        Assert.Equal(keys[2..], keys.Where(StoredSettings.Has));
    }

    /// <summary>
    /// Signs up a child from the start of the login and returns with "Player Profile Created!" on
    /// the screen. Other tests rely on what is typed here: the parent's address, grade 2, and a
    /// name with markup, a quote and a letter beyond ASCII, which has to come through unchanged.
    /// </summary>
    private static PlayStage SignUp(PlayStage stage)
    {
        stage.Tap("Players").Seconds(0.5f).Tap("add player").Seconds(0.5f);
        stage.TapText("New here? Sign up!").Tap("At home").Seconds(0.5f).Enter("mum@example.org", "[b]Zoë'); --", "K");
        stage.Tap("age").Seconds(0.5f).TapText("7").Tap("page/grade").Seconds(0.5f).TapText("2").Key(Key.Enter).Seconds(0.5f);
        return stage.Tap("country").Seconds(0.5f).TapText("Albania").Key(Key.Enter).Until(() => stage.Shows("Player Profile Created!")).Seconds(0.5f);
    }

    /// <summary>
    /// For a device that has not been used before: it asks for the language, and this answers.
    /// Unless a fault prevents it, the guest's card is there afterwards, and tests read
    /// DeviceProfiles.All[0] at once. A device that knows its language is opened with home.Open
    /// instead.
    /// </summary>
    private PlayStage Fresh(string device = "") => home.Open(SCENE_OF_PLAYER_LOGIN, device).Tap("en-us").Seconds(0.5f);
}
