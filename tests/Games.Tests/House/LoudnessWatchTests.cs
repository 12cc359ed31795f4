using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

public class LoudnessWatchTests
{
    /// <summary>Twice as many that sound alike are 6 dB louder.</summary>
    [Theory]
    [InlineData(2, false)]
    [InlineData(4, true)]
    public void A_line_is_as_loud_as_the_voice_and_many_at_once_startle(int sources, bool startles)
    {
        using var stage = new PlayStage().Open("Test.Sums");
        var watch = new LoudnessWatch(stage);
        for (var i = 0; i < sources; i++)
            stage.Find("card").Add<AudioSource>().PlayOneShot(Resources.Sound("VoiceOver/us/us_QuestionFeedback_NextQuestion"));
        stage.Seconds(2);
        Assert.Equal(startles, watch.Faults.Any());
    }
}
