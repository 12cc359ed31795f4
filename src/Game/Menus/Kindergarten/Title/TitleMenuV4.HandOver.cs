using Tolvik.Engine;

namespace Tolvik.Game.Menus;

// What the title tells the flight.
public sealed partial class TitleMenuV4 : Behaviour
{
    private static readonly Shared<string> TypedName = new(() => StoredSettings.GetText(NameKey));

    /// <summary>The child's name as it was typed: show it without markup.</summary>
    public static string userName { get => TypedName.Value; set => TypedName.Value = value; }

    internal const string NameKey = "title_username";
}
