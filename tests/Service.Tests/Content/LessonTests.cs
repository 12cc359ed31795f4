using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Service.Tests.Content;

public sealed class LessonTests : ContentFixture
{
    [Fact]
    public async Task Lessons_come_once_again_when_they_are_gone_and_open_offline()
    {
        const string lessons = "animated_lesson/com.tvk.grade/asset_bundle_animated_lesson/p3/Android/animated_lesson.dlc";
        Offer(lessons, ("scenes.txt", "Test.Lesson"), ("greeting.txt", "Today: halves"));
        await using var service = await Serve();
        using var stage = Play(service);

        Assert.Equal((true, AnimatedLessonMessage.Type.SUCCESS), Ask());
        Assert.True(stage.Open("Test.Lesson").Shows("Today: halves"));
        Assert.True(BundleCache.Clear());
        Assert.Equal((true, AnimatedLessonMessage.Type.SUCCESS), Ask());
        Unplug();
        Assert.Equal((true, AnimatedLessonMessage.Type.SUCCESS), Ask());
        Assert.True(BundleCache.Clear());
        Assert.Equal((false, AnimatedLessonMessage.Type.OFFLINE), Ask());
        Device.PretendFreeDisk(0);
        WebRequest.AnswerWith(null);
        Network.Pretend(null);
        Assert.Equal((false, AnimatedLessonMessage.Type.INSUFFICIENT_STORAGE), Ask());

        (bool, AnimatedLessonMessage.Type) Ask()
        {
            var heard = new List<(bool, AnimatedLessonMessage.Type)>();
            AssetBundleDownloaderV2.Instance!.DownloadAnimatedLessonContent((success, type, bundle) => heard.Add((success && bundle is not null, type)), null);
            stage.Until(() => heard.Count > 0).Seconds(1);
            return heard.Single();
        }
    }

    [Fact]
    public async Task A_lesson_among_the_games_of_its_grade_is_handed_over_after_one_box_and_later_without_any()
    {
        Offer(Games, ("scenes.txt", "grade 6"));
        await using var service = await Serve();
        using var stage = Play(service);
        var handed = 0;

        Device.PretendFreeDisk(0);
        Ask("Test.Sixth", "Insufficient Storage");
        Device.PretendFreeDisk(null);
        Assert.Equal(0, handed);
        Ask("Test.Sixth", "The animated lesson content has been downloaded successfully.");
        Assert.Equal(1, handed);
        Unplug();
        Ask("Test.Sixth", null);
        Ask("Test.Atlantis", "The animated lesson content is not available.");
        Assert.Equal((2, "Test.Grades"), (handed, stage.SceneName));

        void Ask(string scene, string? box)
        {
            AssetBundleDownloaderV2.Instance!.DownloadFromAnimatedLessonContent(GameSetup.GameGrade.SIX, scene, () => handed++, null);
            stage.Seconds(2);
            if (box is not null)
            {
                Assert.True(stage.Shows(box), box);
                stage.Tap("Button_OK").Seconds(1);
            }
            Assert.Empty(GameMessageBox.gameMessageBoxList);
        }
    }
}
