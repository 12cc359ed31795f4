using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>The list of countries. A name is sent as it is shown: in Russian where the game speaks it, else in English.</summary>
public sealed class CustomDropdownList : Behaviour
{
    public const string Unchosen = "Country##unchosen";

    public ScrollView _scrollview;
    public Grid _grid;
    [NotCopied] public List<DropdownlistLabelScript> dropdownList = [];
    [NotCopied] public string[] items = [];
    public SceneObject dropdownListItemPrefab;
    public Label lblSelectedText;

    /// <summary>Empty while the label shows its placeholder, in whichever words.</summary>
    public string Country => items.Contains(lblSelectedText.Text) ? lblSelectedText.Text : "";

    /// <summary>Its rows are made when it is first opened, so that no screen waits for them.</summary>
    protected override void OnCreated() => updateCountryList();

    public void updateCountryList()
    {
        var language = GameUtilTolv.GetSelectedLanguageCode() == GameSetup.LANGUAGE_CODE_OF_RUSSIAN ? "ru" : Localiser.TermLanguage;
        items = Resources.Text("countries/" + language)?.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) ?? [];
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
