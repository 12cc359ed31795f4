using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>Shows a translated text in which signs stand for names and numbers.</summary>
public sealed class HowToPlayTextLocalize : Behaviour
{
    public Label localizeLabel;
    public bool isLocalizeOnStart = true;
    public string textToLocalize = "";
    public List<ReplaceSymbol> replaceCharacter = [];

    protected override void Start()
    {
        if (isLocalizeOnStart)
            Localize();
    }

    public void Localize()
    {
        var text = GameSetting.GetLocalizedString(textToLocalize);
        foreach (var symbol in replaceCharacter)
        {
            if (symbol.isLocalizeKey)
                symbol.SetLocalizeText(GameSetting.GetLocalizedString(symbol.text));
            if (symbol.symbolToReplace.Length > 0)
                text = text.Replace(symbol.symbolToReplace, symbol.isLocalizeKey ? symbol.GetLocalizeText() : symbol.text, StringComparison.Ordinal);
        }
        localizeLabel.Text = text;
    }
}

[CopiedWithOwner]
public sealed class ReplaceSymbol
{
    /// <summary><see cref="text"/> is to be translated too.</summary>
    public bool isLocalizeKey;

    public string symbolToReplace = "", text = "", localizeText = "";

    public void SetLocalizeText(string text) => localizeText = text;

    public string GetLocalizeText() => localizeText;
}
