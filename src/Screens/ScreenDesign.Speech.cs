using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens;

// What is read aloud to a child who can't read yet.
public abstract partial class ScreenDesign
{
    private Narrator? speaker;

    /// <summary>Who reads aloud. Place it first, where it is never hidden; else the first <see cref="Spoken(Label)"/> text brings its own.</summary>
    protected Narrator Speaker() => speaker = NewNarrator();

    /// <summary>The text is read aloud whenever it is shown.</summary>
    protected Label Spoken(Label text)
    {
        Speaks(text.Object, text.Term!);
        return text;
    }

    /// <summary>The line is heard whenever the thing is shown.</summary>
    protected void Speaks(SceneObject thing, string line)
    {
        Narrator.Knows(line);
        thing.Add(new SpokenLine { narrator = speaker ?? Speaker(), line = line });
    }
}
