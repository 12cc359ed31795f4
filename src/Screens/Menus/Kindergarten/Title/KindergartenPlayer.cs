using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Menus;

/// <summary>
/// The player of the edition without a login: whoever signed in last on this device. If nobody has, the service makes a
/// first player, who also gets what was played here before.
/// </summary>
sealed class KindergartenPlayer
{
    public bool IsHere { get; private set; }

    public bool IsOnTheWay { get; private set; }

    /// <param name="changed">Called when the service has another player for this device than the one known here.</param>
    public void Find(Behaviour screen, Action changed)
    {
        GuestLogins.DropDeletedPlayers();
        var known = KnownCode;
        if (known is not null)
            Take(known);
        IsOnTheWay = known is null;
        // The guest who follows a deleted player has only a code until now.
        GuestLogins.Fetch(screen, () =>
        {
            if (KnownCode is not { } code)
            {
                MakeFirst(screen);
                return;
            }
            IsOnTheWay = false;
            if (code != known)
            {
                Take(code);
                changed();
            }
            SendWaitingResults(screen);
        });
    }

    /// <summary>Until the service has made one, the known player stays.</summary>
    public void MakeFirst(Behaviour screen)
    {
        IsOnTheWay = true;
        StudentRequests.NewGuest(withLogin: true).Send(screen, answer =>
        {
            IsOnTheWay = false;
            if (!StudentSession.KeepFirstPlayer(answer))
                return;
            PlayerTraces.Refile(GameSetting.DEV_GAMECODE, StudentSession.LastUsername.Value);
            Take(StudentSession.LastUsername.Value);
        }, fallOver: FallOver.OnTrouble);
    }

    /// <summary>
    /// The player whom this device knows already, or null. Only then may the service make a first player: a second one would
    /// take the place of the one who waits to be claimed.
    /// </summary>
    private static string? KnownCode =>
        StudentSession.LastUsername.Value is { Length: > 0 } last ? last
        : DeviceProfiles.All is [var card, ..] ? card.UserName
        : StudentSession.OldGameCode.Value is { Length: > 0 } and not StudentSession.Claimed and var guest ? guest
        : null;

    private void Take(string code)
    {
        UserProfileManager.SetCurrentLoggedInGameCode(code);
        StoredSettings.Commit();
        IsHere = true;
    }

    private static void SendWaitingResults(Behaviour screen)
    {
        if (PendingResults.All.Count > 0 && GameSetting.isOnline)
            screen.StartRoutine(new ServerRequest().PostStackedPendingResult());
    }
}
