using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Hub;

/// <summary>The zone in the middle of a wheel: it reports each entry that comes in. An entry's tag says of which wheel it is.</summary>
public sealed class LabelDetector : Behaviour, IContacted
{
    public const string FirstName = "One", LastName = "Two", Age = "Three", Avatar = "Five";

    /// <summary>The last word that came in, in English.</summary>
    [NotCopied] public string detectedString = "";

    private GameManagerAvatar? gm;

    protected override void Start() => gm = Finder.Tagged(GameManagerAvatar.Tag)?.Find<GameManagerAvatar>();

    public void OnContactBegin(Collider own, Collider other)
    {
        var entry = other.Object;
        switch (entry.Tag)
        {
            case FirstName: Word("nick1", entry, NicknameWords.First); break;
            case LastName: Word("nick2", entry, NicknameWords.Second); break;
            case Age: gm?.detectedString("age", entry.Name.TrimStart('<')); break;
            case Avatar: gm?.detectedString("avatarID", entry.Name); break;
        }
    }

    private void Word(string type, SceneObject entry, IReadOnlyList<string> words)
    {
        detectedString = words[int.Parse(entry.Name, CultureInfo.InvariantCulture) - 1];
        gm?.detectedString(type, entry.Name);
    }
}
