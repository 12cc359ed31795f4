using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>The list of countries, in the language chosen. Russian names are sent as they are shown, all others in English.</summary>
public sealed class CustomDropdownList : Behaviour
{
    public const string Unchosen = "Country##unchosen";

    public ScrollView _scrollview;
    public Grid _grid;
    [NotCopied] public List<DropdownlistLabelScript> dropdownList = [];
    [NotCopied] public string[] items = [];
    public SceneObject dropdownListItemPrefab;
    public Label lblSelectedText;

    /// <summary>What is sent for each name that is shown.</summary>
    private Dictionary<string, string> sent = [];

    /// <summary>Empty while the label shows its placeholder, in whichever words.</summary>
    public string Country => sent.GetValueOrDefault(lblSelectedText.Text, "");

    /// <summary>Its rows are made when it is first opened, so that no screen waits for them.</summary>
    protected override void OnCreated() => updateCountryList();

    public void updateCountryList()
    {
        const StringSplitOptions tidy = StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries;
        var language = GameUtilTolv.GetSelectedLanguageCode() switch
        {
            GameSetup.LANGUAGE_CODE_OF_RUSSIAN => "ru",
            GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE => "zh-CN",
            _ => Localiser.TermLanguage,
        };
        // A line is "France", or "法国 = France".
        string[][] lines = [.. (Resources.Text("countries/" + language) ?? "").Split('\n', tidy).Select(static line => line.Split('=', tidy))];
        (items, sent) = ([.. lines.Select(static line => line[0])], lines.ToDictionary(static line => line[0], static line => line[^1]));
        dropdownList.ForEach(row => row.Object.Destroy());
        dropdownList = [.. items.Select(Row)];
        _grid.RepositionNow();
    }

    public void toggle() => Object.Active = !Object.Active;

    public void close() => Object.Hide();

    public void Clear() => lblSelectedText.ShowTerm(Unchosen);

    public void OnReleaseItem(string msg)
    {
        if (_scrollview.IsDragging)
            return;
        lblSelectedText.Text = msg;
        close();
    }

    private DropdownlistLabelScript Row(string country)
    {
        var row = dropdownListItemPrefab.Copy(_grid.Object).Get<DropdownlistLabelScript>();
        row.lblItem.Text = country;
        row.Object.Show();
        return row;
    }
}

public sealed class DropdownlistLabelScript : Behaviour, IPressed
{
    public Label lblItem;

    public void OnPress(bool isPressed)
    {
        if (!isPressed)
            Object.SendUp(nameof(CustomDropdownList.OnReleaseItem), lblItem.Text);
    }
}
