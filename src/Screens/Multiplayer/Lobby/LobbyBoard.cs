using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Startup;

namespace Tolvik.Screens.Multiplayer;

/// <summary>Those who have scored most in duels. Rows that nobody has reached stay blank.</summary>
public sealed class LobbyBoard : Behaviour
{
    public const int Rows = 10, FirstRow = 345, RowStep = 90;

    /// <summary>From the uppermost row down.</summary>
    public Label[] leaderboardname, leaderboardscore, leaderboardrank;

    /// <summary>Lies behind the child's own row.</summary>
    public SceneObject leaderboardhighlight;

    /// <summary>Somebody is on it.</summary>
    public bool readyleaderboard { get; private set; }

    public void Fill(IReadOnlyList<wholeleaderboard> entries)
    {
        readyleaderboard = entries.Count > 0;
        FontAssetBundleManager.BringLettersFor(string.Concat(entries.Select(static entry => entry.name)));
        leaderboardhighlight.Hide();
        for (var row = 0; row < Rows; row++)
        {
            var entry = entries.ElementAtOrDefault(row);
            leaderboardname[row].Text = PlayerNames.Shown(entry?.name ?? "");
            leaderboardscore[row].Text = entry is null ? "" : Thousands.Write(entry.score);
            leaderboardrank[row].Text = entry?.position.ToString(CultureInfo.InvariantCulture) ?? "";
            if (entry?.own != true && entry?.name != UserProfileManager.GetCurrentLoggedInGameCode())
                continue;
            leaderboardhighlight.LocalPosition = new(0, FirstRow - row * RowStep, 0);
            leaderboardhighlight.Show();
        }
    }
}
