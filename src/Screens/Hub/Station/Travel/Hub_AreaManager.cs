using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>A strip of equally wide rooms, in which the Zivorero walks to where the child holds.</summary>
public sealed class Hub_AreaManager : Behaviour
{
    public float zivorero_StartHeight = -710, maxXPos, maxYPos;

    /// <summary>Left at 0, the camera goes as far as there are rooms to see.</summary>
    public float maxXCamPos;

    public BoxCollider walkAreaCollider2D;
    public List<SceneObject> list_Containers = [];
    public int containerWidth = 2560;

    private int Width => containerWidth * list_Containers.Count;

    /// <summary>Places the rooms. The scene calls it, since others ask where a room is before its area is first shown.</summary>
    public void LayOut()
    {
        foreach (var (i, room) in list_Containers.Index())
            room.LocalPosition = new(i * containerWidth - (Width - containerWidth) / 2, 0, 0);
        walkAreaCollider2D.Size = new(Width, 1920);
    }

    public static void Button_OnPress() => Hub_SceneManager.isWalking = !Hub_SceneManager.isAnimating;

    public static void Button_OnRelease() => Hub_SceneManager.isWalking = false;

    protected override void OnCreated()
    {
        if (maxXCamPos <= 0)
            maxXCamPos = (Width - Hub_SceneManager.GetCameraObj.Get<Camera>().Aspect * 1920) / 2;
    }

    protected override void Update()
    {
        if (Hub_SceneManager.isWalking && !Hub_SceneManager.isAnimating)
            Hub_SceneManager.Char_MoveToPos(Pointer.In(Object), maxXCamPos, maxXPos, maxYPos);
        else
            Hub_SceneManager.isWalking = false;
    }
}
