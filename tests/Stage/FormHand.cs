using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>How a grown-up fills in forms.</summary>
public static class FormHand
{
    /// <summary>Types each text and a Return after it.</summary>
    public static PlayStage Enter(this PlayStage stage, params string[] texts)
    {
        foreach (var text in texts)
            stage.Frames(2).Type(text).Key(Key.Enter).Seconds(0.4f);
        return stage;
    }

    /// <summary>Reads a message and sends it away with Return.</summary>
    public static PlayStage Told(this PlayStage stage, string text)
    {
        stage.Until(() => stage.Shows(text), text).Seconds(0.4f).Key(Key.Enter).Seconds(0.6f);
        return stage.Shows(text) ? throw new InvalidOperationException($"The message stays: {text}") : stage;
    }

    public static PlayStage TapText(this PlayStage stage, string text) =>
        stage.Tap(Finder.All<Label>().Last(label => label.Text == text).Object).Seconds(0.5f);

    /// <summary>From the title of the single-grade edition, up to the message that the account is ready.</summary>
    public static PlayStage SignUp(this PlayStage stage, string email, string password)
    {
        stage.Tap("play").Seconds(0.5f).TapText("Create an account").Type("Ada").Tap("country").Seconds(0.5f).TapText("Albania");
        return stage.TapText("NEXT").Enter(email, password, password);
    }
}
