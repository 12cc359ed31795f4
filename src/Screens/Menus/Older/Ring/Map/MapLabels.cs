using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus.Older.Ring;

// Labels that fill themselves from the map in use.

/// <summary>The child's first name.</summary>
public sealed class GetFNameAPI : Behaviour
{
    protected override void Start() => After(0.1f, () => Object.Get<Label>().Text = PlayerNames.Shown(UserMapAPI_SM2.FirstName));
}

/// <summary>A topic's name.</summary>
public sealed class GetSystemNameAPI : Behaviour
{
    public string systemID = "";

    protected override void Start()
    {
        var label = Object.Get<Label>();
        label.Text = MapText.Title(UserMapAPI_SM2.SystemName(systemID));
        label.Shorten();
    }
}

/// <summary>The name of the group whose button it stands on.</summary>
public sealed class TextProcessorT2 : Behaviour
{
    public bool itIsHeader;

    protected override void Start()
    {
        if (Object.Parent?.Find<IGroupButton>() is not { } button)
            return;
        var name = UserMapAPI_SM2.SubSystemName(button.SystemID, button.SubSystemID);
        Object.Get<Label>().Text = itIsHeader ? GameSetting.GetLocalizedString(name).ToUpper(CultureInfo.CurrentCulture) : MapText.Title(name);
    }
}

/// <summary>Stands for one group of planets in the map.</summary>
public interface IGroupButton
{
    string SystemID { get; }

    string SubSystemID { get; }
}

/// <summary>Writes its topic's name over the ring whenever it is shown.</summary>
public sealed class UpdateLabelWithSystemName : RingPiece
{
    public string systemName = "Enter System Name Here!";

    protected override void OnEnabled()
    {
        if (objr.GetSystemNameLabel?.Find<Label>() is not { } label)
            return;
        label.Text = MapText.Title(systemName);
        label.Shorten();
    }
}

static class MapText
{
    /// <summary>A term in the child's language, each word with a capital letter.</summary>
    public static string Title(string term) => ScrollButtonUI2.ToTitleCase(GameSetting.GetLocalizedString(term));
}
