using Tolvik.Engine;

namespace Tolvik.Screens.Multiplayer;

/// <summary>For trying out rooms: an object that its owner moves with F, and a number that all see alike.</summary>
public sealed class PlayerAnimatorManager : RoomBehaviour
{
    private static readonly Shared<SceneObject?> Local = new(static () => null);

    private Animator? animator;
    private int num;

    /// <summary>The object that this player owns.</summary>
    public static SceneObject? LocalPlayerInstance => Local.Value;

    public int Num => num;

    protected override void OnCreated()
    {
        if (IsMine)
            Local.Value = Object;
        SceneLoader.KeepAcrossScenes(Object);
    }

    protected override void Start()
    {
        animator = Object.Find<Animator>();
        if (animator is null)
            GameLog.Error("PlayerAnimatorManager is Missing Animator Component");
    }

    protected override void Update()
    {
        if (!IsMine && Rooms.IsConnected || !Keys.Pressed(Key.F))
            return;
        Object.LocalPosition = new(Object.X + 1, 0.1f, 1);
        num++;
    }

    protected internal override void Share(RoomValues values) => values.Pass(ref num);
}
