using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Game.Core;

/// <summary>One player of this device, as the list of profiles keeps them.</summary>
public class JsonPlayerData
{
    /// <summary>What older lists call <see cref="student_id"/>.</summary>
    public string? game_code { get; set; }
    public string? student_id { get; set; }
    public string? first_name { get; set; }
    public string? last_name { get; set; }
    public string? grade { get; set; }
    public string? total_star { get; set; }
    public string? nick_name1 { get; set; }
    public string? nick_name2 { get; set; }
    public string? avatar_id { get; set; }
}

/// <summary>What the service says of a game code.</summary>
public class JsonResponseMultipleProfileCheckGameCode : WWWProcessor.ServerResponse
{
    public JsonPlayerData? data { get; set; }
}

/// <summary>The players that have used this device.</summary>
public static partial class GameUtilTolv
{
    private const string ProfilesKey = "JsonMultipleProfilePlayerData";

    public static void deleteAllProfile() => StoredSettings.Delete(ProfilesKey);

    /// <summary>Logs how many players there are, but not their names.</summary>
    public static void readTopProfile() => GameLog.Debug(ReadProfiles() is { Count: > 0 } players ? $"{players.Count} players" : "JSON Empty");

    /// <summary>Puts a player at the end of the list, in place of an entry that has the same code.</summary>
    public static void addOnePlayerProfile(
        string gameCode, string firstName, string lastName, string grade, string starCollected, string nickname1, string nickname2, string avatarID) =>
        ChangeProfiles(list =>
        {
            Remove(list, gameCode);
            list.Add(new()
            {
                student_id = gameCode, first_name = firstName, last_name = lastName, grade = grade, total_star = starCollected,
                nick_name1 = nickname1, nick_name2 = nickname2, avatar_id = avatarID,
            });
        });

    /// <summary>A player of whom nothing is known yet.</summary>
    public static void AddGuestProfile(string gameCode, string nickname2 = "Tolv") =>
        addOnePlayerProfile(gameCode, "Anonymous", "Tolv", "-", "0", "Awesome", nickname2, "6");

    /// <summary>Makes a new guest the player of this device.</summary>
    public static void PlayAsGuest(string gameCode)
    {
        UserProfileManager.SetCurrentLoggedInGameCode(gameCode);
        StoredSettings.SetText("GuestGameCode", gameCode);
        LoginNews.Guests.Add(gameCode);
        AddGuestProfile(gameCode);
    }

    /// <summary>For trying the panels that show the list.</summary>
    public static void addOneDummyPlayerProfile() => addOnePlayerProfile(
        $"0000{GameRandom.Range(0, 999)}", $"FirstN{GameRandom.Range(0, 999)}", $"LastN{GameRandom.Range(0, 999)}", $"{GameRandom.Range(1, 7)}",
        $"{GameRandom.Range(0, 150)}", $"Nick{GameRandom.Range(1, 999)}", $"Name{GameRandom.Range(1, 999)}", $"{GameRandom.Range(1, 5)}");

    public static void updatePlayerProfileStarWithGameCode(string gameCode, string starCollected) =>
        updatePlayerProfile(gameCode, starCollected: starCollected);

    /// <summary>What isn't given stays as it was.</summary>
    public static void updatePlayerProfile(
        string gameCode, string? firstName = null, string? lastName = null, string? grade = null, string? starCollected = null,
        string? nickname1 = null, string? nickname2 = null, string? avatarID = null) =>
        ChangeProfiles(list =>
        {
            foreach (var player in list.FindAll(player => player.student_id == gameCode))
            {
                player.first_name = firstName ?? player.first_name;
                player.last_name = lastName ?? player.last_name;
                player.grade = grade ?? player.grade;
                player.total_star = starCollected ?? player.total_star;
                player.nick_name1 = nickname1 ?? player.nick_name1;
                player.nick_name2 = nickname2 ?? player.nick_name2;
                player.avatar_id = avatarID ?? player.avatar_id;
            }
        });

    public static void updatePlayerProfileGameCode(string oldGameCode, string newGameCode) =>
        ChangeProfiles(list => list.FindAll(player => player.student_id == oldGameCode).ForEach(player => player.student_id = newGameCode));

    /// <summary>Swaps places with the first of the list.</summary>
    public static void movePlayerProfileToTop(string gameCode) =>
        ChangeProfiles(list =>
        {
            var place = list.FindLastIndex(player => player.student_id == gameCode);
            if (place > 0)
                (list[0], list[place]) = (list[place], list[0]);
        });

    public static void deletePlayerProfile(string gameCode) => ChangeProfiles(list => Remove(list, gameCode));

    /// <summary>An empty record for a code that isn't listed.</summary>
    public static JsonPlayerData getPlayerProfile(string gameCode) => ReadProfiles().FindLast(player => player.student_id == gameCode) ?? new();

    /// <summary>Who the user map in use belongs to.</summary>
    public static string? GetProfileUniqueID() => UserMap.currentUserMapResponse?.data?.profile?.username;

    private static void Remove(List<JsonPlayerData> list, string gameCode)
    {
        if (list.FindLastIndex(player => player.student_id == gameCode) is >= 0 and var place)
            list.RemoveAt(place);
    }

    private static void ChangeProfiles(Action<List<JsonPlayerData>> change)
    {
        var list = ReadProfiles();
        change(list);
        StoredSettings.SetText(ProfilesKey, GameJson.Write(list));
    }

    internal static List<JsonPlayerData> ReadProfiles()
    {
        var list = StoredSettings.GetText(ProfilesKey) is { Length: > 0 } text ? GameJson.Read<List<JsonPlayerData>>(text) ?? [] : [];
        foreach (var player in list)
            (player.student_id, player.game_code) = (player.game_code ?? player.student_id, null);
        return list;
    }
}
