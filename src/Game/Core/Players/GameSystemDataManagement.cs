/*
 * Stores a player's state as one JSON text in the settings, under a key made from the logged-in
 * game code. Saving and loading walk the public fields of one live data object by reflection,
 * while the rest of the game reads and writes those fields directly. The key is worked out anew at
 * each call, so the right game code has to be set before either runs.
 */
using System.Numerics;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>Keeps what the kindergarten edition remembers of its player: the fields of <see cref="GameSystemDataManagement_Data"/>.</summary>
public static class GameSystemDataManagement
{
    /// <summary>
    /// DeclaredOnly keeps the public fields inherited from Behaviour out of the save. Names become
    /// JSON keys, so a renamed field no longer finds its old value.
    /// </summary>
    private static readonly FieldInfo[] Fields =
        typeof(GameSystemDataManagement_Data).GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly);

    private static string Key => KeyOf(UserProfileManager.GetCurrentLoggedInGameCode());

    /// <summary>
    /// Code "1234" gives "1234_PlayerInfo", so each code has its own save.
    /// </summary>
    internal static string KeyOf(string gameCode) => gameCode + "_PlayerInfo";

    /// <summary>A new player has nothing to load.</summary>
    public static bool IsSaved => StoredSettings.Has(Key);

    public static void Save()
    {
        var data = GameSystemDataManagement_Data.data;
        var saved = new JsonObject();
        foreach (var field in Fields)
            saved[field.Name] = JsonSerializer.SerializeToNode(field.GetValue(data), field.FieldType, GameJson.Options);
        StoredSettings.SetText(Key, saved.ToJsonString(GameJson.Options));
        StoredSettings.Commit();
    }

    /// <summary>Fields that the stored text lacks stay as they are.</summary>
    public static void Load()
    {
        // Without a save the live object isn't reset: it keeps the values it held, even those of
        // another player.
        if (!IsSaved)
        {
            GameLog.Warning("WARNING: Attempt to load failed. Saved data file does not exist.");
            return;
        }
        var saved = GameJson.Read<JsonObject>(StoredSettings.GetText(Key));
        // A key stored with null still counts as present and sets a list to null, which Update
        // then replaces with an empty one.
        foreach (var field in Fields)
            if (saved is not null && saved.TryGetPropertyValue(field.Name, out var value))
                field.SetValue(GameSystemDataManagement_Data.data, value.Deserialize(field.FieldType, GameJson.Options));
    }
}

/// <summary>The fields that are kept. There is one such object, which stays when scenes change.</summary>
public sealed class GameSystemDataManagement_Data : Behaviour
{
    /// <summary>
    /// The name must match the Template attribute of the design below.
    /// </summary>
    private static readonly KeptOne<GameSystemDataManagement_Data> Only = new(() => Templates.Make<GameSystemDataManagement_Data>("DataManagerV4")!);

    public string playerName = "";
    public string playerEmail = "";
    public int playerGender;
    public string playerStudentID = "";
    public bool seenIntro;
    public int playerShipType;
    public List<int> playerShipTypeUnlock = [];
    public Vector3 playerShipLastPos = new(0, -2500, 0);
    public int jigsawPuzzlePiecesPageCurrent;
    public bool congratulationWindow1;
    public bool congratulationWindow2;
    public bool congratulationWindow3;

    public static GameSystemDataManagement_Data data => Only.Value;

    protected override void OnCreated() => Only.Keep(this);

    /// <summary>Old saves have no list of ships.</summary>
    protected override void Update() => playerShipTypeUnlock ??= [];

    /// <summary>
    /// Changes only the live object; the stored text stays until Save. A new field must be added
    /// here by hand, though Save and Load pick it up themselves.
    /// </summary>
    public void Reset()
    {
        (playerName, playerEmail, playerGender, playerStudentID, seenIntro) = ("", "", 0, "", false);
        (playerShipType, playerShipTypeUnlock, playerShipLastPos) = (0, [], new(0, -2500, 0));
        (jigsawPuzzlePiecesPageCurrent, congratulationWindow1, congratulationWindow2, congratulationWindow3) = (0, false, false, false);
    }
}

[Template("DataManagerV4")]
sealed class DataManagerTemplate : TemplateDesign
{
    protected override void Build() => Here.Add<GameSystemDataManagement_Data>();
}
