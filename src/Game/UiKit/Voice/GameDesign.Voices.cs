using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

// Voices of a scene. Their clips stand under VoiceOver in the packed content.
public abstract partial class GameDesign
{
    private VoiceOverAssetBundleManager? voices;

    /// <summary>Brings the clips to all voices of the scene once the game starts it.</summary>
    protected VoiceOverAssetBundleManager Voices => voices ??=
        // A scene and the templates in it share one.
        Here.Root.FindInChildren<VoiceOverAssetBundleManager>(hiddenToo: true)
            ?? new SceneObject("voices", Here.Root).Add(new VoiceOverAssetBundleManager { FORCE_TO_ONLY_ENGLISH_US = false });

    /// <summary>What a game says, line by line: "Apple" is the clip us_Game_Apple.</summary>
    protected VoiceOverAssetBundleHandler Voice(string name, params IEnumerable<string> lines) => Voice(name, VoiceOverTypes.SPECIFIED_KEYWORD, lines);

    /// <inheritdoc cref="Voice(string, IEnumerable{string})"/>
    protected VoiceOverAssetBundleHandler Voice(string name, VoiceOverTypes type, params IEnumerable<string> lines)
    {
        var voice = NewVoice(name, type);
        voice.voiceOverArray = [.. lines.Select(line => new AudioClipDataGroup(line))];
        Voices.AddVoiceOverHandler(voice);
        return voice;
    }

    /// <summary>Reads aloud whatever has a clip.</summary>
    protected Narrator NewNarrator()
    {
        var voice = Voice("narrator");
        return voice.Object.Add(new Narrator { voice = voice });
    }

    /// <summary>Numbers from one to another, and the signs that a game needs, such as "+-". The game makes it known when it starts.</summary>
    protected NumberStatementVoiceOver NumberVoice(string name, int from, int to, string signs = "")
    {
        _ = Voices;
        using (Inside(Group(name)))
        {
            var statement = Here.Add<NumberStatementVoiceOver>();
            (statement.minimumNumber, statement.maximumNumber) = (from, to);
            (statement.hasPlus, statement.hasMinus) = (signs.Contains('+'), signs.Contains('-'));
            (statement.hasMultiply, statement.hasDivide) = (signs.Contains('*'), signs.Contains('/'));
            statement.genericNumber = NewVoice("numbers", VoiceOverTypes.GENERIC_NUMBER);
            statement.genericOperator = NewVoice("signs", VoiceOverTypes.GENERIC_OPERATOR);
            return statement;
        }
    }

    /// <summary>The names of circle, rectangle, square and triangle. The game makes it known when it starts.</summary>
    protected GenericShapeVoiceOver ShapeVoice(string name)
    {
        _ = Voices;
        return NewVoice(name, VoiceOverTypes.GENERIC_SHAPE).Object.Add<GenericShapeVoiceOver>();
    }

    private VoiceOverAssetBundleHandler NewVoice(string name, VoiceOverTypes type)
    {
        var voice = Sound(name).Object.Add<VoiceOverAssetBundleHandler>();
        (voice.voiceOverType, voice.specifiedKeyword) = (type, "Game");
        return voice;
    }
}
