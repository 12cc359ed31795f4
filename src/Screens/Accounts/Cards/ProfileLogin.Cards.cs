using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

// The list of cards.
public sealed partial class ProfileLogin
{
    internal const int CardX = -75, FirstCardY = 300, CardPitch = 400, ListTop = FirstCardY + CardPitch / 2;

    public SceneObject ProfilePrefab, ProfileScrollView, AddPlayerbtn;
    public ScrollView scrollview;

    /// <summary>Its height is how far the list scrolls.</summary>
    public Sprite transparentBackgroundScrollBar;

    [NotCopied] public List<Profile> profilelist = [];

    /// <summary>Fetches that were sent, and those that have ended in whichever way.</summary>
    public int caller, finisher;

    /// <summary>For whoever has changed <see cref="DeviceProfiles"/>: shows the cards anew and has each brought up to date.</summary>
    public void RebuildCards()
    {
        BuildCards();
        foreach (var entry in DeviceProfiles.All)
        {
            caller++;
            StudentRequests.Fetch(entry.UserID, entry.ParentID).Send(this, OnCardFetched);
        }
    }

    public void RefreshBackgroundTransparentScrollBar()
    {
        var height = profilelist.Count > 2 ? (int)Math.Abs(AddPlayerbtn.Y) + 700 : (int)scrollview.Object.Get<Panel>().ClipSize.Y;
        transparentBackgroundScrollBar.Height = height;
        transparentBackgroundScrollBar.At(CardX, ListTop - height / 2f);
        scrollview.VerticalBar?.Object.Active = profilelist.Count > 2;
    }

    private void BuildCards()
    {
        foreach (var card in profilelist)
        {
            card.Object.Hide();
            card.Object.Destroy();
        }
        foreach (var entry in DeviceProfiles.All.ToArray())
            TakeUpFirstChoices(entry);
        profilelist = [.. DeviceProfiles.All.Select((entry, i) =>
        {
            var card = ProfilePrefab.Copy(ProfileScrollView).Get<Profile>().At(CardX, FirstCardY - CardPitch * i);
            card.Show(entry);
            card.Object.Show();
            return card;
        })];
        AddPlayerbtn.LocalPosition = new(CardX, FirstCardY - CardPitch * profilelist.Count, 0);
        RefreshBackgroundTransparentScrollBar();
        ShowLastChild();
    }

    private void ShowLastChild()
    {
        var last = StudentSession.LastUsername.Value;
        Avatars.Show(lastAvatar, (DeviceProfiles.All.FirstOrDefault(entry => entry.UserName == last) ?? DeviceProfiles.All.LastOrDefault())?.AvatarId);
    }

    /// <summary>
    /// Avatar, grade and nickname are chosen after the first sign-in, and an older card lacks the first name. The map that the menu has
    /// kept knows them, also offline.
    /// </summary>
    private static void TakeUpFirstChoices(DeviceProfiles.userprofile entry)
    {
        if ((Avatars.IdOf(entry.AvatarId) == Avatars.Blank || entry.FirstName is null) &&
            StudentSession.KeptProfileOf(entry.UserName) is { } profile)
            DeviceProfiles.Change(entry.UserID, card => card with
            {
                AvatarId = Avatars.IdOf(profile.avatar?.id) is not Avatars.Blank and var id ? "avatar" + id : card.AvatarId,
                Grade = profile.grade ?? card.Grade, Nickname = profile.Nickname(), FirstName = profile.first_name ?? "",
            });
    }

    private static DeviceProfiles.userprofile AsOf(DeviceProfiles.userprofile entry, JsonResponse_StudentGameProfile profile) => entry with
    {
        UserName = profile.username!, Password = profile.password is { Length: > 0 } password ? password : entry.Password,
        // A reset of the parent's password gives every profile a new key.
        ParentID = profile.user_id ?? entry.ParentID, Grade = profile.grade ?? entry.Grade, AvatarId = profile.avatar?.name ?? entry.AvatarId,
        Nickname = profile.nickname ?? entry.Nickname, FirstName = profile.first_name ?? entry.FirstName,
        // With the folder's keys the card had lost the password, which the child may never have seen.
        Remember = entry.Remember || entry.ParentID == "" && entry.Canremember,
    };

    /// <summary>Where the login was changed on another device, what this one keeps under the former name follows it.</summary>
    private static void BringUpToDate(JsonResponse_StudentGameProfile profile)
    {
        if (DeviceProfiles.ById(profile.id!) is not { } entry)
            return;
        var present = AsOf(entry, profile);
        if (present.UserName != entry.UserName)
            PlayerTraces.Move(entry.UserID, entry.UserName, present.UserName, present.Password);
        DeviceProfiles.Change(entry.UserID, _ => present);
    }

    private void OnCardFetched(Answer<JsonResponse_ParentListOfStudent> answer)
    {
        if (++finisher == caller)
            caller = finisher = 0;
        if (answer.Profile() is not { } profile || DeviceProfiles.ById(profile.id!) is not { } entry)
            return;
        BringUpToDate(profile);
        profilelist.Find(card => card.UserId == entry.UserID)?.Show(AsOf(entry, profile));
        ShowLastChild();
    }
}
