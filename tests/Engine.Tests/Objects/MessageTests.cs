using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Objects;

public sealed class MessageTests
{
    public class Radio : Behaviour
    {
        public string heard = "";

        public void Play(float volume) => heard += $" at {volume}";

        public void Play() => heard += " play";

        public virtual void Say(string word) => heard += $" {word}";

        protected void Hush() => heard += " hush";

        public IEnumerator<Wait> Count()
        {
            heard += " 1";
            yield return Wait.Frame;
            heard += " 2";
        }
    }

    public sealed class LoudRadio : Radio
    {
        public override void Say(string word) => base.Say(word.ToUpperInvariant());
    }

    [Theory]
    [InlineData("Play", null, " play")]
    [InlineData("Play", 3, " at 3")]
    [InlineData("Play", "0.5", " at 0.5")]
    [InlineData("Say", "hello", " HELLO")]
    [InlineData("Say", 7, " 7")]
    [InlineData("Hush", "whatever", " hush")]
    [InlineData("Count", null, " 1 2")]
    public void A_method_is_called_by_name_with_what_it_can_take(string method, object? argument, string heard)
    {
        using var stage = new PlayStage().Open("Test.Family");
        var radio = stage.Find("a").Add<LoudRadio>();
        Assert.True(stage.Find("child").SendUp(method, argument));
        stage.Frames(2);
        Assert.Equal((heard, 0), (radio.heard, stage.Errors.Count()));
        Assert.False(radio.Object.SendDown("Nobody", argument));
    }
}
