/*
 * Checks how the program starts, what it says when something is in its way, and how it ends. Some
 * tests start the built program through PlayedProgram and see it from outside: its picture, its
 * complaints and its exit code. The others use RealWindow.Play, where the test shares a process
 * with the game and can read its state and tap its notices. Trouble is mostly made beforehand, by
 * putting spoilt files, or folders with the names of files, into the data folder. PressPlayInVain
 * is the common path of those in which no child can log in.
 */
using System.Diagnostics;
using System.Net.Sockets;
using Tolvik.App;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;
using Tolvik.Stage;

namespace Tolvik.Desktop.Tests;

/// <summary>How the program starts and ends.</summary>
public class ProgramTests
{
    [Theory]
    [InlineData("by its cross")]
    [InlineData("by the system")]
    public void The_built_program_shows_a_picture_and_ends_cleanly(string how)
    {
        Assert.SkipUnless(VirtualScreen.IsPossible, "There is no virtual screen");
        using var folder = new TemporaryFolder();
        using var screen = new VirtualScreen(800, 640);
        using var program = new PlayedProgram(screen, folder.Path);
        // The window must be there before it can be closed, and an end during the start would be
        // another case.
        program.UntilPainted();
        if (how == "by its cross")
            screen.Close(screen.Window()!.Value);
        // The end is waited for here, before the files are looked at below, since the journal is
        // taken in only as the program closes its database. The journal's file must still exist,
        // with nothing in it: asking a missing file for its length throws.
        Assert.Equal(0, how == "by its cross" ? program.WaitForEnd() : program.End());
        // A database that was closed has taken in its journal.
        Assert.Equal((true, 0), (File.Exists(folder.File("service.db.copy")), new FileInfo(folder.File("service.db-wal")).Length));
    }

    [Fact]
    public void A_log_on_a_full_disk_keeps_nobody_from_playing()
    {
        Assert.SkipUnless(VirtualScreen.IsPossible, "There is no virtual screen");
        using var folder = new TemporaryFolder();
        // It complains about this at its start.
        Directory.CreateDirectory(folder.File("join"));
        // Without a complaint nothing would be written to the full disk, and the test would prove
        // nothing.
        File.WriteAllText(folder.File("join/join.json"), "spoilt");
        using var screen = new VirtualScreen(800, 640);
        // Each write to /dev/full fails as on a full disk. The shell takes the program's path as
        // $0 and passes on what follows it; exec puts the program in the shell's place, so that it
        // is the program itself that is ended and gives the exit code.
        using var program = new PlayedProgram(screen, folder.Path, null, "sh", "-c", "exec \"$0\" \"$@\" 2>/dev/full", Path.Combine(PlayedProgram.Folder, "Tolvik"));
        program.UntilPainted();
        Assert.Equal(0, program.End());
    }

    [Fact]
    public void One_that_hangs_over_its_keys_keeps_no_other_from_starting_nor_does_a_spoilt_profile()
    {
        Assert.SkipUnless(VirtualScreen.IsPossible, "There is no virtual screen");
        using TemporaryFolder stuck = new(), folder = new();
        using VirtualScreen dark = new(800, 640), screen = new(800, 640);
        // The first start in a new folder has more to do, so its time is dropped and the second
        // one is the measure.
        Start();
        var usual = Start();
        // Whoever opens a pipe waits until somebody writes into it.
        Process.Start("mkfifo", stuck.File(Secrets.FileName)).WaitForExit();
        // It has a folder and a screen of its own, and goes on hanging until the test is over. So
        // the starts below happen beside it.
        using var hanging = new PlayedProgram(dark, stuck.Path);
        // One second more than a start needs: if the usual time is 3 seconds, the screen is looked
        // at after 4. Hardly any colours then mean that it still waits for its keys.
        Thread.Sleep(TimeSpan.FromSeconds(usual + 1));
        Assert.InRange(dark.Colours, 0, 2);
        // Another program of this machine may slow one of them.
        Assert.Contains(Enumerable.Range(0, 4), _ =>
        {
            // Four gibibytes, reached by setting the length without writing them. The L is needed:
            // as an int the shift would give 0. The file must be closed again before the program
            // starts.
            using (var profile = File.OpenWrite(folder.File(Home.StartProfile)))
                profile.SetLength(4L << 30);
            // One start out of four within two seconds of the usual time is enough, and the first
            // that succeeds ends the tries.
            return Start() < usual + 2;
        });

        // Gives the seconds until the first picture, and checks on the way that this run too ends
        // with 0. The program is gone when it returns, so two starts never share the folder.
        double Start()
        {
            using var program = new PlayedProgram(screen, folder.Path);
            var seconds = program.UntilPainted();
            Assert.Equal(0, program.End());
            return seconds;
        }
    }

    [Theory]
    [InlineData("service.db")]
    [InlineData("secrets.json")]
    public void The_service_alone_says_in_a_sentence_what_is_in_its_way(string name)
    {
        using var folder = new TemporaryFolder();
        // A folder with the file's name can't be opened as a file, whatever rights the user has.
        Directory.CreateDirectory(folder.File(name));
        var (code, words) = SharedService.RunToItsEnd("0", folder.Path);
        Assert.Equal(1, code);
        Assert.Contains("The service can't start: ", words);
        // So begins each line of a .NET stack trace. The reader shall get the sentence without
        // one.
        Assert.DoesNotContain("   at ", words);
    }

    [Fact]
    public void Without_a_screen_the_program_says_so_and_ends()
    {
        Assert.SkipUnless(VirtualScreen.IsPossible, "There may be a screen that can't be taken away");
        using var folder = new TemporaryFolder();
        using var program = new PlayedProgram(null, folder.Path);
        // Nobody asks it to end: it has to do so by itself, and with 1, so that a caller sees the
        // failure.
        Assert.Equal(1, program.WaitForEnd());
        Assert.Contains("can't open its window", program.Complaints);
    }

    [Fact]
    public void Without_OpenGL_a_box_says_so_and_its_OK_ends_the_program()
    {
        Assert.SkipUnless(VirtualScreen.IsPossible, "There is no virtual screen");
        using var folder = new TemporaryFolder();
        using var screen = new VirtualScreen(800, 640);
        Assert.SkipUnless(screen.HasLetters, "There are no letters for a box");
        // SDL loads the OpenGL library that this variable names. There is none of that name, so
        // the screen works but no window for the game can be made.
        using var program = new PlayedProgram(screen, folder.Path, null, "env", "SDL_OPENGL_LIBRARY=none", Path.Combine(PlayedProgram.Folder, "Tolvik"));
        // By then the window that it tried to open is gone.
        program.Until(_ => program.Complaints.Contains("can't open its window"));
        program.Until(static screen => screen.Window() is not null);
        // Keys go to the window that has the focus, so the box needs it before the key is struck.
        screen.Focus(screen.Window()!.Value);
        screen.Strike(0xFF0D);
        Assert.Equal(1, program.WaitForEnd());
    }

    [Fact]
    public void A_second_start_says_so_touches_nothing_and_ends()
    {
        (VirtualScreen Screen, PlayedProgram Program, string Folder)? first = null;
        RealWindow.Play(null, window =>
        {
            var (screen, program, folder) = first!.Value;
            using (screen)
            using (program)
            {
                window.Until(() => window.Shows("Tolvik is already open"), "the notice").Seconds(0.5f);
                // The second one works in another folder than the one it was given, and so can't
                // disturb the data of the first.
                Assert.NotEqual(folder, DataFiles.Folder);
                window.Press(Finder.First<Button>()!.Object.MiddleOnStage);
                window.Screen.Release();
                Assert.True(window.LetGo());
            }
        }, folder =>
        {
            var screen = new VirtualScreen(800, 640);
            first = (screen, new(screen, folder.Path, "Gallery"), folder.Path);
            // The first must be fully up before the window of the test starts on the same folder.
            // Otherwise it would be open which of the two comes second.
            first.Value.Program.UntilPainted();
        });
    }

    /// <summary>
    /// A row names the file, what is written into it, the notice that must follow, and whether the
    /// game is online afterwards. It is offline in two rows: where a folder stands in the
    /// database's place, and where the named service is at a port at which nobody answers.
    /// </summary>
    [Theory]
    [InlineData("installation.json", "{ \"development\": ", StartNotice.UnreadableSettings, true)]
    [InlineData("installation.json", "[1, 2]", StartNotice.UnreadableSettings, true)]
    [InlineData("classes.json", "{ \"classes\": [", StartNotice.BrokenClasses, true)]
    [InlineData("service.db", "This is no database, whatever its name says.", StartNotice.LostData, true)]
    [InlineData("service.db/in the way", "", StartNotice.NoService, false)]
    [InlineData("join/join.json", "{ \"addresses\": ", StartNotice.BrokenJoin, true)]
    [InlineData("installation.json", "{ \"service_root\": \"https://127.0.0.1:1/developers/api/\" }", StartNotice.NoPlayerYet, false)]
    public void What_is_wrong_in_the_data_folder_is_said_and_the_game_goes_on(string file, string content, string notice, bool online) => RealWindow.Play("Gallery", window =>
    {
        IHand hand = window;
        hand.Until(() => window.Shows(notice), "the notice");
        // The notice has to outlast a change of scene, and it is closed only in the new one. The
        // tap after that must reach the scene below, whose button then shows "1".
        SceneLoader.Load(TestCard.Upright);
        hand.Seconds(1.1f).Tap(Finder.First<StartNotice>()!.Object.FindInChildren<Button>()!.Object).Tap(window.Find("button"));
        Assert.True(window.Shows("1") && !window.Shows(notice));
        Assert.Equal(online, GameSetting.isOnline);
        // What was spoilt is kept, not thrown away. It may have moved: any file counts whose path
        // has the name somewhere in it, but its content must be the same to the letter.
        Assert.Contains(content, Directory.GetFiles(DataFiles.Folder, "*", SearchOption.AllDirectories).Where(kept => kept.Contains(file)).Select(File.ReadAllText));
    }, folder =>
    {
        // For "service.db/in the way" this makes a folder called service.db, and for the plain
        // names it finds the data folder already there.
        Directory.CreateDirectory(Path.GetDirectoryName(folder.File(file))!);
        File.WriteAllText(folder.File(file), content);
    });

    [Fact]
    public void A_service_that_could_not_start_does_so_once_it_can_and_the_child_plays() => RealWindow.Play(null, window =>
    {
        IHand hand = window;
        PressPlayInVain(window, StartNotice.NoService);
        // Nobody else may get its port meanwhile, and answer in its place. Linux would let two sockets that are made as TCP share it.
        var port = new Uri(Installation.ServiceRoot).Port;
        using var other = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.IP);
        Assert.Throws<SocketException>(() => other.Bind(new System.Net.IPEndPoint(System.Net.IPAddress.Loopback, port)));
        // The obstacle goes while the program runs. Nothing is restarted or tapped after this: the
        // program itself has to try again and come online.
        Directory.Delete(Path.Combine(DataFiles.Folder, "service.db"));
        hand.Until(() => GameSetting.isOnline, "the service").LogIn().GoToPlanet("215");
        hand.Tap(window.Find("play")).Until(() => SceneLoader.ActiveName == PlanetCatalog.Find("215")!.SceneName, "the game");
        Assert.True(new Playthrough(hand).Play().IsStored);
    }, static folder => Directory.CreateDirectory(folder.File("service.db")), pace: 4);

    [Fact]
    public void Two_troubles_are_told_one_after_the_other_and_each_once() => RealWindow.Play(TestCard.Upright, window =>
    {
        IHand hand = window;
        // This address stands in the copy alone, so the settings were read from there after the
        // spoilt file had failed.
        Assert.Equal("help@example.org", Installation.SupportEmail);
        foreach (var notice in new[] { StartNotice.LostKeys, StartNotice.Mended })
        {
            hand.Until(() => window.Shows(notice), "the notice").Seconds(1.5f);
            // The trouble with the keys is reported again under each notice. It must not bring a
            // second notice now, nor one after the last is closed.
            window.Game.Report(StorageTrouble.KeysLost);
            hand.Tap(Assert.Single(Finder.All<StartNotice>()).Object.FindInChildren<Button>()!.Object);
        }
        hand.Seconds(0.5f);
        Assert.Empty(Finder.All<StartNotice>());
    }, static folder =>
    {
        // No secrets are put beside these settings, which makes the first trouble; the slip in the
        // next file makes the second.
        File.WriteAllText(folder.File("settings.json"), """{ "X-game-code": "of lost keys" }""");
        File.WriteAllText(folder.File("installation.json"), "{ a slip");
        File.WriteAllText(folder.File("installation.json.copy"), """{ "support_email": "help@example.org" }""");
    });

    [Fact]
    public void Where_nothing_can_be_kept_the_login_opens_and_says_so() => RealWindow.Play(null, window =>
    {
        PressPlayInVain(window, StartNotice.CannotSave);
        // A key that can't be saved is still there for this run.
        Assert.NotEmpty(GameSetting.SECRET_KEY);
        Assert.DoesNotContain(window.Complaints, static line => line.Contains("Exception"));
    }, static folder =>
    {
        // The copy is blocked as well, so that no way is left to keep the keys.
        Directory.CreateDirectory(folder.File("secrets.json"));
        Directory.CreateDirectory(folder.File("secrets.json.copy"));
    });

    [Fact]
    public void Settings_are_read_and_the_own_service_hands_out_bundles() => RealWindow.Play(TestCard.Upright, window =>
    {
        // The null in the file arrives as an empty text, and the comma after its last entry does
        // no harm.
        Assert.Equal((true, "help@example.org", ""), (Installation.IsDevelopment, Installation.SupportEmail, Installation.StorePage));
        var bundles = Path.Combine(ContentFolder.FindPacked()!, "..", "bundles");
        var list = Directory.GetFiles(bundles, "bundles.txt", SearchOption.AllDirectories)[0];
        // The path below the bundles is also the end of the address, so the service must hand out
        // the folder as it lies on the disk.
        var request = WebRequest.Get(Installation.ContentAddress + Path.GetRelativePath(bundles, list));
        window.Until(() => request.IsDone, "the answer");
        Assert.Equal(File.ReadAllText(list), request.Text);
    }, static folder => File.WriteAllText(folder.File("installation.json"), """
        { "development": true, "support_email": "help@example.org", "store_page": null, "service_root": "", }
        """));

    [Fact]
    public void With_another_service_named_none_is_started() => RealWindow.Play(TestCard.Upright, window =>
    {
        Assert.Equal(("https://example.org/developers/api/", ""), (Installation.ServiceRoot, Installation.BackupRoot));
        // The program ends before the folder is searched, so that a database made late would be
        // found too. The star also catches its journal and its copy.
        window.Game.Quit();
        Assert.True(window.LetGo());
        Assert.Empty(Directory.GetFiles(window.Game.Options.DataFolder, "service.db*"));
    }, static folder => File.WriteAllText(folder.File("installation.json"), """{ "service_root": "https://example.org/developers/api/" }"""));

    /// <summary>A fresh device without its service: the notice says why, and PLAY is answered too.</summary>
    private static void PressPlayInVain(RealWindow window, string notice)
    {
        IHand hand = window;
        hand.Until(() => window.Shows(notice) && Finder.First<ProfileLogin>() is { IsSettled: true }, "the login, below the notice");
        // There may be more than one notice, and each covers the login. The next is looked for
        // anew after each tap, until none is left.
        while (Finder.First<StartNotice>() is { } shown)
            hand.Seconds(1.1f).Tap(shown.Object.FindInChildren<Button>()!.Object).Seconds(0.3f);
        hand.Tap(window.Find(GameSetup.LANGUAGE_CODE_OF_ENGLISH_US)).Seconds(0.3f).Tap(window.Find("play"));
        hand.Until(() => window.Shows("The game gets no answer."), "the answer to PLAY").Seconds(0.5f).Key(Key.Enter).Seconds(0.6f);
        // A vain PLAY must not leave a half-made child on the device.
        Assert.Empty(DeviceProfiles.All);
    }
}
