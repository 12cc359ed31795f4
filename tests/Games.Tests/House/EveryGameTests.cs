/*
 * Plays the built games from end to end through simulated touches and checks results, storing,
 * help and what is seen and heard. The theory rows are drawn from the catalogs, with a skipped row
 * where a list is empty. Plain runs go through Play, which sets watchers on the stage and fails
 * with their findings once the caller's steps are done. Tests that need a special start, such as
 * another language or no connection, open the game themselves and pass that setup as a callback.
 * Other tests leave the touching to CopyingChild or HastyChild.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>Plays every build of every game through its controls alone, looks at the layout of each question, reads all words and listens.</summary>
public class EveryGameTests
{
    /// <summary>Above this lies the bar.</summary>
    private const int BarBottom = 560;

    private const string TooLittleTime = "too little time left", HastyTouch = "a double tap or a resting thumb makes a right answer wrong";

    /// <summary>
    /// Names of the bar's buttons as Interrupt looks for them. Pause and help are kept apart so
    /// that a test can choose which of them to press.
    /// </summary>
    private static readonly string[] Pause = ["pause"], Help = ["instruction", "hint", "second hint"];

    private static readonly string[] Scenes =
    [
        .. from scene in Catalog.Scenes.Values
           where scene.Attribute is PlanetAttribute && scene.Type.Assembly.GetName().Name == "Tolvik.Games"
           select scene.Attribute.Name,
    ];

    public static TheoryData<string> Games => Rows(Scenes);

    public static TheoryData<string> GamesOfQuizzes => Rows(QuizScenes);

    /// <summary>
    /// Union drops duplicates, so a scene that is both the menu's and a quiz's is played once.
    /// </summary>
    public static TheoryData<string> GamesOfMenuAndQuizzes => Rows(MenuScenes.Union(QuizScenes));

    public static TheoryData<string, int> GamesAtBothEnds => AtLevels(Scenes, 1, 5);

    public static TheoryData<string, int> MenuGames => AtLevels(MenuScenes, 1, 2, 3, 4, 5);

    public static TheoryData<string, int> MenuGamesBelowTheTop => AtLevels(MenuScenes, 1, 2, 3, 4);

    /// <summary>
    /// Takes the first Plain build of each planet and leaves out a planet that has none. Unlike
    /// MenuScenes, this isn't narrowed to Scenes.
    /// </summary>
    private static IEnumerable<string> QuizScenes =>
        from planet in PlanetCatalog.All
        let plain = PlanetCatalog.BuildsOf(planet.Id).FirstOrDefault(build => build.Build == GameBuild.Plain)
        where plain is not null
        select plain.Name;

    /// <summary>
    /// A planet's scene counts only if it was built into the games' assembly, so a build of one
    /// game gives a short list or an empty one.
    /// </summary>
    private static IEnumerable<string> MenuScenes => Scenes.Intersect(PlanetCatalog.All.Select(planet => planet.SceneName));

    [Theory]
    [MemberData(nameof(GamesAtBothEnds))]
    public Task A_faultless_run_is_passed_in_time_and_stored(string scene, int level) =>
        Play(scene, level, _ => true, withTutorial: level == 1, (stage, game) =>
        {
            var played = game.Play();
            // Passing isn't enough: a single 'w' among the answers means that a right answer was
            // taken for a wrong one.
            Assert.True(played is { IsStored: true, IsPassed: true } && !played.Answers.Contains('w'), $"Right answers became {played}");
            // EarnedTimeScore may be null, and that passes too. Only a plain false needs the
            // scene's excuse.
            Assert.True(played.EarnedTimeScore != false || stage.Excuses(TooLittleTime), $"A faultless run has {TooLittleTime}: {played}");
        });

    [Theory]
    [MemberData(nameof(Games))]
    public Task Wrong_answers_at_the_top_level_lose_the_game(string scene) => Play(scene, level: 5, _ => false, withTutorial: false, (_, game) =>
    {
        var played = game.Play();
        // The lost game must still be stored, and a single 'r' would mean that a wrong answer was
        // accepted.
        Assert.True(played is { IsStored: true, IsPassed: false } && !played.Answers.Contains('r'), $"Wrong answers became {played}");
    });

    [Theory]
    [MemberData(nameof(MenuGamesBelowTheTop))]
    public Task What_the_menu_opens_tells_right_from_wrong_at_every_level(string scene, int level) =>
        Play(scene, level, question => question == 0, withTutorial: false, (stage, game) =>
        {
            var manager = stage.Find<GameManager_Tolvik>();
            game.PlayRounds(2);
            // Only question 0 is answered rightly, so two rounds must leave "1" and then "0". A
            // game that accepts everything would give "1", "1", and one that refuses everything
            // "0", "0".
            Assert.Equal(["1", "0"], manager.userAnswerList.Select(answer => answer.correct));
        });

    /// <summary>So more of them are never worth less in the same time, and a mistake at the end takes none away.</summary>
    [Theory]
    [MemberData(nameof(GamesOfQuizzes))]
    public async Task A_quiz_counts_every_right_answer(string scene)
    {
        await using var open = await OpenGame.Open(scene, before: () => DataManager.selectedGameMode = DataManager.GameMode.QUIZ);
        var (stage, manager) = (open.Stage, open.Stage.Find<GameManager_Tolvik>());
        // Every question but the last is answered rightly. With 10 questions, 0 to 8 are right and
        // 9 is wrong, so the count must be 9: the closing mistake neither adds nor takes away.
        new Playthrough(stage) { Rightly = question => question < manager.totalQuestions - 1 }.PlayRounds(int.MaxValue);
        Assert.Equal(manager.totalQuestions - 1, manager.userCorrectCount);
        Assert.Empty(stage.Errors);
    }

    /// <summary>
    /// Who is signed in is held until the connection is back; any other child plays on with the packed questions. This one
    /// reads Chinese, and has the sounds off.
    /// </summary>
    [Theory]
    [MemberData(nameof(Games))]
    public async Task Without_a_connection_a_game_is_played_to_a_result_that_waits_on_the_device(string scene)
    {
        await using var open = await OpenGame.Open(scene, before: () =>
        {
            GameUtilTolv.SetSelectedLanguageCode(ChineseWatch.Language);
            Network.Pretend(false);
            UserProfileManager.SetCurrentLoggedInGameCode(GameSetting.DEV_GAMECODE);
            UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NONE);
            AudioSettingManager.SetSoundEffect_OFF();
        });
        var (watch, heard) = (new ChineseWatch(open.Stage), new HashSet<string>());
        // Looks before each frame, since a short sound could begin and end between two moments of
        // the play. The set keeps one line for a source however many frames it sounds. Muted
        // sources and the background music don't count, as it is the sound effects that were
        // turned off.
        open.Stage.BeforeFrame += () => heard.UnionWith(
            from source in Finder.All<AudioSource>()
            where source is { IsSounding: true, Mute: false, Object.Tag: not AudioSettingManager.BACKGROUND_MUSIC_TAG }
            select $"{source.Object} is heard though the sounds are off");
        var played = new Playthrough(open.Stage).Play();
        // Not stored, yet passed: the result has to wait, and the next line looks for it in the
        // pending post.
        Assert.True(played is { IsStored: false, IsPassed: true }, $"Right answers became {played}");
        Assert.Contains("game_result", GameSetting.ReadPendingPost());
        HouseRulesTests.Nothing([.. open.Stage.Errors, .. watch.Faults, .. heard]);
    }

    [Theory]
    [MemberData(nameof(Games))]
    public async Task The_idle_hand_comes_and_never_presses_a_GO_that_has_no_answer(string scene)
    {
        await using var open = await OpenGame.Open(scene);
        var stage = open.Stage;
        new Playthrough(stage).ReachQuestion();
        // Where a game has no such hand there is nothing to check, and the test ends here. Hidden
        // ones are searched too, because the hand appears only after a while.
        if (Finder.First<RandomTScaleScript>()?.preMotionHandObject?.FindInChildren<ShowingHand>(hiddenToo: true) is not { } hand)
            return;
        stage.Until(() => hand.IsInSight, "the hand");
        // Watches 600 frames in steps of 6. A step counts if the question is open, the hand is
        // pressing and a GO lies under its fingertip; that GO must then be ready.
        for (var i = 0; i < 100; i++)
            if (stage.Frames(6).Find<IAsks>().IsOpen && hand.IsPressing && Pointer.At(hand.fingertip.MiddleOnStage)?.Object.Find<GoButton>() is { } go)
                Assert.Equal(GoState.Ready, go.State);
        // Goes on only if a GO is still quiet and has a choice of its own. Then a tap on it must
        // not be enough, but following the hand must be.
        if (Finder.All<GoButton>().FirstOrDefault(go => go is { State: GoState.Quiet, choice.Length: > 0 }) is { } quiet)
        {
            // The place of the fingertip is worked out after the wait, because C# evaluates the
            // call before the dot ahead of the arguments of the next one. The second tap so lands
            // where the hand is pressing by then.
            stage.Tap(stage.PlaceOf(quiet.Object)).Until(() => hand.IsPressing, "the hand").Tap(stage.PlaceOf(hand.fingertip));
            Assert.True(quiet.State == GoState.Ready, "Whoever does what the hand shows has chosen");
        }
        Assert.Empty(stage.Errors);
    }

    /// <summary>A child who can't read does what the hand does.</summary>
    [Theory]
    [MemberData(nameof(MenuGames))]
    public async Task Who_copies_the_idle_hand_spoils_no_right_answer(string scene, int level) =>
        HouseRulesTests.Nothing(await CopyingChild.Faults(scene, level));

    [Theory]
    [MemberData(nameof(GamesOfMenuAndQuizzes))]
    public async Task The_idle_hand_leads_on_from_every_move_of_a_right_answer_and_a_wrong_one(string scene) =>
        HouseRulesTests.Nothing(await CopyingChild.Gaps(scene, level: 3));

    [Theory]
    [MemberData(nameof(Games))]
    public async Task A_right_answer_stays_right_for_who_taps_twice_with_a_thumb_on_the_glass(string scene)
    {
        await using var open = await OpenGame.Open(scene, level: 1);
        // An excused scene isn't played at all, since the right side of || is then skipped.
        Assert.True(open.Stage.Excuses(HastyTouch) || new HastyChild(open.Stage).IsUnderstood(), HastyTouch);
    }

    /// <summary>
    /// Small children tap and drag anywhere, at any time, and press pause and "?" in the middle of an answer and of its outcome.
    /// From the pause they go on: its menu may rightly end a game. It is played in Chinese, since it brings up what no other play does.
    /// </summary>
    [Theory]
    [MemberData(nameof(Games))]
    public async Task No_fumbling_gets_a_child_stuck(string scene)
    {
        await using var open = await OpenGame.Open(scene, level: 1, before: () => GameUtilTolv.SetSelectedLanguageCode(ChineseWatch.Language));
        // The fixed seed repeats the same rolls in every run, so a failure can be played again.
        // Another roll of the dice anywhere shifts all that follow.
        var (stage, dice, watch) = (open.Stage, new Random(7), new ChineseWatch(open.Stage));
        var (manager, wayOn) = (stage.Find<GameManager_Tolvik>(), new Playthrough(stage));
        var wasPaused = false;
        // Taps the last matching thing above the bar's lower edge and waits 1 to 59 frames. If
        // there is none, nothing is tapped, but the clock is still looked at. Once a pause has
        // been seen, wasPaused stays true.
        void Interrupt(string[] buttons)
        {
            if (Targets().LastOrDefault(thing => buttons.Contains(thing.Name) && thing.MiddleOnStage.Y > BarBottom) is { } button)
                stage.Tap(button).Frames(dice.Next(1, 60));
            wasPaused |= GameClock.Scale == 0;
        }
        wayOn.ReachQuestion();
        // Ends after 60 touches or once two answers are in. Pause is tried at touches 0, 12, 24
        // and so on, help at 6, 18, 30.
        for (var touch = 0; touch < 60 && manager.userAnswerList.Count < 2; touch++)
        {
            if (touch % 12 == 0)
                Interrupt(Pause);
            if (touch % 12 == 6)
                Interrupt(Help);
            // Comes after both interruptions, so that a pause is left before the next fumble;
            // otherwise the touches would land on the pause menu. At touches 8, 20, 32 and so on
            // it also leads back to a question when nothing is paused.
            if (GameClock.Scale == 0 || touch % 12 == 8)
                wayOn.ReachQuestion();
            Fumble(stage, dice);
        }
        stage.Seconds(4);
        // A fresh player has to bring the fumbled game to its end. It is interrupted twice more,
        // by pause at "answer 1" and by help at "answer 2"; other moments give an empty list,
        // which taps nothing.
        var played = new Playthrough(stage)
        {
            OnMoment = moment => Interrupt(moment switch { "answer 1" => Pause, "answer 2" => Help, _ => [] }),
        }.Play();
        Assert.True(wasPaused, "No tap on the bar paused the game");
        Assert.True(played.IsStored);
        HouseRulesTests.Nothing([.. stage.Errors, .. watch.Faults]);
    }

    /// <summary>A row for each. Where one game alone was built there may be none, and a skipped row says so.</summary>
    internal static TheoryData<string> Rows(IEnumerable<string> scenes) =>
        [.. scenes.DefaultIfEmpty("").Select(scene => new TheoryDataRow<string>(scene) { Skip = ReasonToSkip(scene) })];

    /// <summary>
    /// Pairs each scene with each level: two scenes at levels 1 and 5 make four rows. Without
    /// scenes, each level still gets one skipped row.
    /// </summary>
    private static TheoryData<string, int> AtLevels(IEnumerable<string> scenes, params int[] levels) =>
    [
        .. from scene in scenes.DefaultIfEmpty("")
           from level in levels
           select new TheoryDataRow<string, int>(scene, level) { Skip = ReasonToSkip(scene) },
    ];

    private static string? ReasonToSkip(string scene) => scene == "" ? "No such game was built" : null;

    /// <summary>
    /// Searched anew at each call, because things that can be touched come and go during play.
    /// </summary>
    private static SceneObject[] Targets() => [.. Finder.All<Collider>().Where(area => area.Enabled).Select(area => area.Object)];

    private static void Fumble(PlayStage stage, Random dice)
    {
        // The places are taken once, before the press. If the press moves or removes something, a
        // drag may still head for where it was. Things on the bar are left out, so that only
        // Interrupt presses those.
        var things = Targets().Select(thing => thing.MiddleOnStage).Where(place => place.Y < BarBottom).ToArray();
        // One touch in four goes anywhere below the bar, with x from -600 to 599 and y from -960
        // to 559. The others hit the middle of a thing, unless there is none.
        Vector2 Somewhere() => things.Length == 0 || dice.Next(4) == 0 ? new(dice.Next(-600, 600), dice.Next(-960, BarBottom)) : dice.Pick(things);
        stage.Press(Somewhere());
        // About half of the touches become drags, of less than 0.3 seconds. The others are
        // released where they were pressed.
        if (dice.Next(2) == 0)
            stage.MoveTo(Somewhere(), dice.NextSingle() * 0.3f);
        stage.Release().Frames(dice.Next(1, 30));
    }

    /// <summary>
    /// The watchers must be on the stage before play runs, or they would miss its beginning. Their
    /// faults and the stage's errors are read after it, since they grow during the play.
    /// </summary>
    private static async Task Play(string scene, int level, Func<int, bool> rightly, bool withTutorial, Action<PlayStage, Playthrough> play)
    {
        await using var open = await OpenGame.Open(scene, level: level);
        var (layout, proof, loudness) = (new LayoutWatch(open.Stage), new ProofWatch(open.Stage), new LoudnessWatch(open.Stage));
        var (read, tooSoon) = (new HashSet<string>(), new HashSet<string>());
        void Look(string moment)
        {
            layout.Hear(moment);
            read.UnionWith(open.Stage.Texts);
            // Compares the first word, so "question 1" and "question 2" both count as "question".
            // A ready GO that can't be seen is let through.
            if (moment.Split(' ')[0] is "question" or "tutorial" && Finder.All<GoButton>().Any(go => go.State == GoState.Ready && go.Object.Get<Sprite>().CanBeSeen))
                tooSoon.Add($"GO is green at {moment}, before the child has touched anything");
        }
        play(open.Stage, new(open.Stage) { Rightly = rightly, WithTutorial = withTutorial, OnMoment = Look });
        HouseRulesTests.Nothing([.. open.Stage.Errors, .. layout.Faults, .. proof.Faults, .. loudness.Faults, .. Spelling.Unknown(read), .. tooSoon]);
    }
}
