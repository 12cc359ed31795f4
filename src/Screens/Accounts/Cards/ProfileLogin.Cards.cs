using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Accounts;

// The list of cards.
public sealed partial class ProfileLogin
{
    internal const int CardX = -75, FirstCardY = 300, CardPitch = 400, ListTop = FirstCardY + CardPitch / 2;

    public SceneObject ProfilePrefab, ProfileScrollView, AddPlayerbtn;
    public ScrollView scrollview;

    /// <summary>Is as high as all cards together, and so decides how far the list scrolls.</summary>
    public Sprite transparentBackgroundScrollBar;

    [NotCopied] public List<Profile> profilelist = [];

    /// <summary>How many cards have asked the service for news, and how many of these requests have ended, well or not.</summary>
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
    /// Completes a card from the map that the menu has kept, also offline. Avatar, grade and nickname are chosen only after
    /// the first sign-in, and older cards lack the first name.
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
        // If the folder's keys were lost, the card had lost its password too. The child may
        // never have seen it, so it is remembered again.
        Remember = entry.Remember || entry.ParentID == "" && entry.Canremember,
    };

    /// <summary>
    /// Writes the service's news to the card. If the login was changed on another device, all
    /// that is kept here under the old name moves to the new one.
    /// </summary>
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
