using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>The child's avatar stands on the level that will be played, and walks there when it changes.</summary>
public sealed class DiffAvatarMovement : RingPiece
{
    /// <summary>World units a second.</summary>
    public float speed = 0.5f;

    /// <summary>Level 1 first.</summary>
    public DifficultyBtnTextures[] diffBtn;

    public Sprite userAvatar;

    /// <summary>For a star that the last game has earned.</summary>
    public SceneObject particle;

    /// <summary>Another planet has come to the front.</summary>
    public bool work;

    [NotCopied] public SceneObject btn;

    public void MoveAvatar() => btn = objr.pressedDiffBtn?.Object ?? btn;

    protected override void OnCreated()
    {
        base.OnCreated();
        btn = diffBtn[0].Object;
    }

    protected override void Start() => After(1, () =>
    {
        if (StoredSettings.GetInt("getNewStar") != 1)
            return;
        particle.Show();
        StoredSettings.SetInt("getNewStar", 0);
    });

    protected override void Update()
    {
        if (work)
        {
            foreach (var button in diffBtn)
                button.UpdateSprite(objr.planetID_UI2);
            btn = diffBtn[int.Parse(GameSetting.GetPlanetDiff(objr.planetID_UI2), CultureInfo.InvariantCulture) - 1].Object;
            work = false;
        }
        Object.Position = Kit.MoveTowards(Object.Position, btn.Position, speed * GameClock.FrameTime);
    }
}
