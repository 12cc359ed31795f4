using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Tests.Framework;

public class PlaythroughTests
{
    [Theory]
    [InlineData("online")]
    [InlineData("offline")]
    [InlineData("lost in the middle")]
    public void A_player_gets_through_tutorial_feedback_and_pauses_to_the_result(string connection)
    {
        using var frame = new GameFrame();
        if (connection == "offline")
        {
            // A child who is signed in would have to wait for the connection.
            UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.PRACTISE_MODE);
            Network.Pretend(false);
        }
        frame.Stage.Open("P9901");
        var played = new Playthrough(frame.Stage)
        {
            Rightly = question => question != 2,
            WithTutorial = true,
            OnMoment = moment =>
            {
                if (connection != "lost in the middle" || moment != "answer 2")
                    return;
                Network.Pretend(false);
                frame.Stage.Until(() => frame.Stage.Shows("OFFLINE"), "the box");
                Network.Pretend(null);
            },
        }.Play();
        Assert.Equal(("rrwrr", 1, true, connection != "offline"), (played.Answers, played.Stars, played.IsPassed, played.IsStored));
        Assert.Empty(frame.Stage.Errors);
    }
}
