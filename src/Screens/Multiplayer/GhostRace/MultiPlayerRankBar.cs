using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Multiplayer;

/// <summary>One line of a race's leaderboard.</summary>
public sealed class MultiPlayerRankBar : Behaviour
{
    private const float Aside = 1500;

    public Label lblRank, lblName, lblScore;
    public Sprite imgAvatar, bar;

    /// <param name="rank">From 0.</param>
    /// <param name="avatarID">1 to 5, or a robot's.</param>
    public void setDetails(int rank, string name, string score, string avatarID)
    {
        lblRank.Text = $"{rank + 1}";
        (lblName.Text, lblScore.Text) = (name, score);
        if (avatarID == RaceRobots.Id)
            imgAvatar.Use(RaceRobots.Id);
        else
            imgAvatar.Picture = AvatarPictures.Of(avatarID);
    }

    /// <summary>Puts the bar on its team's side, in its colour.</summary>
    public void setAllied(bool isAllied)
    {
        GameLog.Debug(isAllied ? "Here im Red" : "Here im Blue");
        bar.Picture = GhostRaceArt.Bar(isAllied);
        Object.LocalPosition += new System.Numerics.Vector3(isAllied ? Aside : -Aside, 0, 0);
    }
}
