using System.Text.Json;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>
/// The one list of this device's cards, in the order they were added; every change is saved. The file is JSON, with passwords and
/// keys enciphered. A broken one is kept aside and gives way to its last good copy.
/// </summary>
public static class DeviceProfiles
{
#pragma warning disable CS8981 // Lower-case like the records of the service.
    /// <summary>A child who has signed in on this device: one card of the login screen.</summary>
    /// <param name="UserID">The profile's <c>id</c>.</param>
    /// <param name="ParentID">Its <c>user_id</c>, the key that opens it.</param>
    /// <param name="Origin">The role of the owning account.</param>
    /// <param name="AvatarId">The avatar's name, such as "avatar3".</param>
    /// <param name="Remember">The password is filled in when the card is opened.</param>
    public sealed record userprofile(
        string UserID, string ParentID, string UserName, string Password, string Grade, string Origin, string AvatarId,
        bool Remember, bool Canremember, string? Nickname = null, string? FirstName = null)
    {
        /// <summary>Only the child of a parent remembers the password: a class shares its devices.</summary>
        public static userprofile Of(JsonResponse_StudentGameProfile profile, string password) => new(
            profile.id ?? "", profile.user_id ?? "", profile.username ?? "", password, profile.grade ?? "", profile.user_role ?? "",
            profile.avatar?.name ?? "", profile.user_role == "parent", profile.user_role == "parent", profile.nickname, profile.first_name);

        /// <summary>What the child is called on every screen; empty for a guest who has no nickname yet.</summary>
        public string Name() => AccountRules.NameOf(FirstName, Nickname ?? "") is not AccountRules.GuestName and var name ? PlayerNames.Shown(name) : "";

        public userprofile rememberpassword(bool a) => this with { Remember = a };

        /// <summary>Keeps the password out of any log.</summary>
        public override string ToString() => nameof(userprofile);
    }
#pragma warning restore CS8981

    public sealed class Save
    {
        public List<userprofile> profiles = [];
    }

    public const string FileName = "savefile/profiles.list";

    private const string SealedMark = "sealed:";

    private static readonly Shared<List<userprofile>> Kept = new(() => DataFiles.Load(FileName, Parse) ?? []);

    public static IReadOnlyList<userprofile> All => Kept.Value;

    /// <summary>Somebody has had a card here, even if all are forgotten by now.</summary>
    public static bool HasFile => All.Count > 0 || DataFiles.Exists(FileName);

    public static userprofile? ById(string id) => Kept.Value.Find(entry => entry.UserID == id);

    /// <summary>Empty where no card of that name remembers one.</summary>
    public static string returnProfilePassword(string username) =>
        Kept.Value.Find(entry => entry.UserName == username && entry.Remember)?.Password ?? "";

    /// <summary>Appends a card unless that profile has one; true when it is new.</summary>
    public static bool Add(userprofile profile)
    {
        if (ById(profile.UserID) is not null)
            return false;
        Kept.Value.Add(profile);
        SaveFile();
        return true;
    }

    /// <summary>Changes the card of a profile where it stands.</summary>
    public static void Change(string id, Func<userprofile, userprofile> change) => Change(entry => entry.UserID == id, change);

    public static void AddProfileFromParentPortal(
        string id, string userid, string username, string password, string grade, string avatarname, string origin)
    {
        var profile = new userprofile(id, userid, username, password, grade, origin, avatarname, Remember: true, Canremember: true);
        if (!Add(profile))
            Change(id, card => profile with { Nickname = card.Nickname, FirstName = card.FirstName });
    }

    public static void EditProfileList(string userid, string username, string password) =>
        Change(userid, entry => entry with { UserName = username, Password = password });

    /// <summary>Null switches remembering off and drops the password.</summary>
    public static void Remember(string username, string? password) =>
        Change(entry => entry.UserName == username, entry => entry.rememberpassword(password is not null) with { Password = password ?? "" });

    public static void Remove(string username)
    {
        if (Kept.Value.RemoveAll(entry => entry.UserName == username) > 0)
            SaveFile();
    }

    /// <summary>Keeps the file aside; then nobody has ever had a card here.</summary>
    public static void Retire()
    {
        Kept.Value = [];
        DataFiles.Retire(FileName, "Its players are lost.");
    }

    private static void Change(Func<userprofile, bool> isMeant, Func<userprofile, userprofile> change)
    {
        List<userprofile> changed = [.. All.Select(entry => isMeant(entry) ? change(entry) : entry)];
        if (changed.SequenceEqual(All))
            return;
        Kept.Value = changed;
        SaveFile();
    }

    private static void SaveFile() => DataFiles.Write(FileName, GameJson.Write(new Save
    {
        profiles = [.. All.Select(entry => entry with { ParentID = Seal(entry.ParentID), Password = Seal(entry.Password) })],
    }));

    private static List<userprofile> Parse(string text) => GameJson.Read<Save>(text)?.profiles is { } list && list.TrueForAll(IsWhole)
        ? [.. list.Select(Opened)]
        : throw new JsonException("It holds what is no profile.");

    private static bool IsWhole(userprofile? entry) => entry is
    {
        UserID: not null, ParentID: not null, UserName: not null, Password: not null, Grade: not null, Origin: not null, AvatarId: not null,
    };

    /// <summary>
    /// A card as it was read from the file. If its password was enciphered with other keys, the card stays and asks for it.
    /// </summary>
    private static userprofile Opened(userprofile entry)
    {
        var password = Unseal(entry.Password);
        return entry with { ParentID = Unseal(entry.ParentID) ?? "", Password = password ?? "", Remember = entry.Remember && password is not null };
    }

    private static string Seal(string text)
    {
        GameSetup.OpenEncryptedStore();
        return SealedMark + EncryptedStore.Seal(text);
    }

    /// <summary>What was written in the clear is read as it stands.</summary>
    private static string? Unseal(string text)
    {
        GameSetup.OpenEncryptedStore();
        return text.StartsWith(SealedMark, StringComparison.Ordinal) ? EncryptedStore.Unseal(text[SealedMark.Length..]) : text;
    }
}
