/*
 * Plays the star counting scenes by tapping stars and buttons, and checks the counter, the badges,
 * the flight into the jar and the recorded answer. The two builds differ in what a second tap
 * does: in the adaptive one it takes the star back, in the plain one it counts the star again and
 * the button "less" undoes it. Tests for both builds go through the common StarCountingGame. The
 * pauses between taps matter, since a second tap on a star straight after the first may have no
 * effect.
 */
using Tolvik.Engine;
using Tolvik.Games.Kindergarten.StarCounting;

namespace Tolvik.Games.Tests.StarCounting;

public class StarCountingGameTests
{
    private const string Adaptive = "P22_ReredidoZezov_275_AL", Plain = "P275";

    /// <summary>
    /// Three equal records keep the number of stars the same when the next question comes.
    /// </summary>
    private static string Questions(int stars) => OpenGame.Records(3, new { question = stars, difficulty = 3 });

    [Fact]
    public async Task Only_the_stars_that_are_awake_fly_and_the_panel_counts_them_all()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions(7));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P275_Proto>());
        var stars = game.Stars;
        IHand hand = stage;
        // Stars 5, 1 and 3 get the numbers 1, 2 and 3. The quick second tap on star 1 changes
        // nothing, but the late one on star 5 takes it back, and the others move up: star 1
        // becomes 1 and star 3 becomes 2.
        hand.Tap(stars[5].Object).Tap(stars[1].Object).Tap(stars[1].Object).Tap(stars[3].Object).Seconds(0.4f).Tap(stars[5].Object);
        Assert.Equal([0, 1, 0, 2, 0, 0, 0], stars.Select(star => star.badge.Number));
        Assert.Equal("2", game.a_Label.Text);

        // The tap on star 0 comes after the submit and must not count, so only stars 1 and 3 fly.
        hand.Tap(game.button_Submit.Object).Tap(stars[0].Object);
        stage.Until(() => game.solved.tick.Active);
        Assert.Equal([stars[1], stars[3]], stars.Where(star => !star.Object.Active));
        Assert.Equal(("7", 7), (game.solved.noOfStars_UiLabel.Text, game.solved.stars.Count(star => star.Object.Active)));

        Assert.Equal(("2", "0"), open.OnlyAnswer());
        Assert.Equal(0, game.Counter);
        Assert.All(game.Stars, star => Assert.True(star is { IsAwake: false, badge.Number: 0, Object.Active: true }));
    }

    [Fact]
    public async Task In_the_plain_build_a_star_that_was_counted_twice_is_taken_back()
    {
        await using var open = await OpenGame.Open(Plain, Questions(2));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P275>());
        // Two taps on star 0 and one on star 1 make 3, and "less" makes 2, which is right. The
        // "less" after the submit comes too late to change the answer.
        stage.Tap(game.Stars[0].Object).Seconds(0.6f).Tap(game.Stars[0].Object).Seconds(0.4f).Tap(game.Stars[1].Object).Tap("less").Tap("submit").Tap("less");
        Assert.Equal(("2", "1"), open.OnlyAnswer());
    }

    [Fact]
    public async Task In_the_plain_build_a_counted_star_has_its_number_and_the_forgotten_ones_stay_behind()
    {
        await using var open = await OpenGame.Open(Plain, Questions(4));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P275>());
        foreach (var i in new[] { 3, 1, 1, 2 })
            stage.Tap(game.Stars[i].Object).Seconds(0.6f);
        // Badges number the stars and not the taps: the second tap on star 1 gives it no new
        // number, so star 2 is the third.
        Assert.Equal([0, 2, 3, 1], game.Stars.Select(star => star.badge.Number));

        stage.Tap("less").Tap("less");
        // The first "less" takes back star 2, the second only the repeated count of star 1, which
        // therefore keeps its badge.
        Assert.Equal([0, 2, 0, 1], game.Stars.Select(star => star.badge.Number));
        stage.Tap("submit").Until(() => game.userAnswerList.Count > 0);
        Assert.Equal([true, false, true, false], game.Stars.Select(star => star.Object.Active));
    }

    [Fact]
    public async Task The_jar_that_is_carried_home_holds_the_counted_stars()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions(3));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P275_Proto>());
        IHand hand = stage;
        foreach (var star in game.Stars)
            hand.Tap(star.Object).Seconds(0.4f);
        hand.Tap(game.button_Submit.Object);
        stage.Until(() => game.zivorero.carried.Object.Active);
        Assert.Equal(3, game.zivorero.carried.stars.Count(star => star.Active));
    }

    [Fact]
    public async Task The_question_can_be_heard_again_after_a_number_broke_it_off()
    {
        await using var open = await OpenGame.Open(Adaptive, Questions(3));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P275_Proto>());
        stage.Until(() => game.narrator.IsAnybodySpeaking);
        IHand hand = stage;
        hand.Tap(game.Stars[0].Object).Seconds(1.5f);
        // The spoken number has cut the question short. The flag must be down by now, though the
        // question never reached its end.
        Assert.False(game.isPlayingQuestionAudio);

        hand.Tap(stage.Find<Game.Framework.SpokenTask>().Object).Seconds(0.2f);
        Assert.True(game.narrator.IsAnybodySpeaking);
    }

    [Fact]
    public async Task In_the_plain_build_a_star_counts_again_up_to_twenty_and_too_many_catch_Santa()
    {
        await using var open = await OpenGame.Open(Plain, Questions(2));
        var (stage, game) = (open.Stage, open.Ask<GameManager_P275>());
        IHand hand = stage;
        // Two taps more than the counter can take: it stops at 20, and that is the answer
        // recorded.
        for (var taps = 0; taps < 22; taps++)
            hand.Tap(game.Stars[0].Object).Seconds(0.6f);
        hand.Tap(game.button_Submit.Object);
        stage.Until(() => game.jar.caught.stars[1].Active);
        Assert.True(game.jar.hum.IsPlaying);
        stage.Until(() => game.userAnswerList.Count > 0);
        // The hum belongs to the catch and must have ended by the time the answer is recorded.
        Assert.False(game.jar.hum.IsPlaying);
        Assert.Equal(("20", "0"), (game.userAnswerList[0].answer, game.userAnswerList[0].correct));
        Assert.Equal(game.jar.light.MiddleOnStage.Y, game.santa.Object.MiddleOnStage.Y, 20f);
    }

    [Theory]
    [InlineData(Adaptive)]
    [InlineData(Plain)]
    public async Task A_star_counts_as_soon_as_it_hangs_there(string scene)
    {
        await using var open = await OpenGame.Open(scene, Questions(2));
        var (stage, game) = (open.Stage, open.Ask<StarCountingGame>());
        foreach (var star in game.Stars)
            stage.Tap(star.Object);
        stage.Tap(game.button_Submit.Object).Until(() => game.TimesAsked == 2 && game.Stars[1].Object.Active).Seconds(0.4f);
        // This tap falls on the second question before it is open. It must still be counted, as
        // the counter shows once the question has opened.
        stage.Tap(game.Stars[0].Object);
        Assert.False(game.IsOpen);
        Assert.Equal(1, open.Ask<StarCountingGame>().Counter);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    public async Task Who_has_counted_one_star_twice_and_copies_the_hand_gets_into_the_game(int counted)
    {
        await using var open = await OpenGame.Open(Plain);
        var game = open.Ask<StarCountingGame>(withTutorial: true);
        // Star 0 is always tapped twice, at the beginning and again at the end, so the tutorial
        // starts from one count too many.
        foreach (var star in game.Stars[..counted].Append(game.Stars[0]))
            open.Stage.Tap(star.Object).Seconds(0.9f);
        // Copying ends as soon as the tutorial is over, the question is asked again or the answer
        // is being shown, since there may be no hand to copy then.
        while (game is { IsTutorial: true, TimesAsked: 1, IsShowingAnswer: false })
            open.CopyHand();
        open.Stage.Until(() => game.IsOpen);
        Assert.False(game.IsTutorial);
    }

    [Theory]
    [InlineData(Adaptive)]
    [InlineData(Plain)]
    public async Task An_empty_sky_is_counted_without_a_tap(string scene)
    {
        await using var open = await OpenGame.Open(scene, Questions(0));
        var (stage, game) = (open.Stage, open.Ask<StarCountingGame>());
        // With no stars the counter is right at 0, so submitting must work before any tap.
        stage.Tap(game.button_Submit.Object);
        stage.Until(() => game.userAnswerList.Count > 0);
        Assert.Equal("1", game.userAnswerList[0].correct);
    }
}
