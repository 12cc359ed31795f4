using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.GameSetup;

namespace Tolvik.Screens.Accounts;

/// <summary>The choice of language. It opens by itself on a new device.</summary>
public sealed class LanguagePanel : Behaviour
{
    private static readonly (string Code, string Name)[] Known =
    [
        (LANGUAGE_CODE_OF_ENGLISH_US, "English"), (LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE, "中文"), (LANGUAGE_CODE_OF_SPANISH, "Español"),
        (LANGUAGE_CODE_OF_MALAY, "Bahasa Melayu"), (LANGUAGE_CODE_OF_RUSSIAN, "Русский"),
    ];

    public SceneObject BtnLanguageBack;

    /// <summary>Another language was chosen, so the scene has to be written anew.</summary>
    public Handlers Changed { get; } = new();

    /// <summary>Those that have a table of texts, each named in itself.</summary>
    public static (string Code, string Name)[] Offered => [.. Known.Where(language => Localiser.Has(language.Code))];

    /// <summary>"true" when the next start need not ask.</summary>
    internal static KeptText FirstTimeLanguage => new("FirstTimeLanguage");

    public void Open(bool mayGoBack)
    {
        BtnLanguageBack.Active = mayGoBack;
        Object.Show();
    }

    public void SelectLanguage(string code)
    {
        var isAnother = GameUtilTolv.GetSelectedLanguageCode() != code;
        GameUtilTolv.SetSelectedLanguageCode(code);
        FirstTimeLanguage.Set("true");
        if (isAnother)
            Changed.Call();
        else
            Object.Hide();
    }
}
