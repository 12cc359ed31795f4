using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Hub;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Hub;

/// <summary>How a child gets about in the hub.</summary>
static class HubHand
{
    /// <summary>As the demo player, unless another is named. It doesn't wait for the start.</summary>
    public static PlayStage EnterHub(this OpenMenu device, string? code = null)
    {
        device.Stage.Open("Gallery");
        UserProfileManager.SetCurrentLoggedInGameCode(code ?? device.Demo);
        return device.Stage.Open(GameSetting.SCENE_OF_HUB);
    }

    public static PlayStage Unlocked(this PlayStage stage) => stage.Frames(2).Until(() => !Hub_SceneManager.isAnimating, "the hub's lock").Frames(2);

    /// <summary>What a new child does before the first visit. It doesn't wait for the hub's start.</summary>
    public static PlayStage ChooseOutfit(this PlayStage stage) => stage
        .Until(() => stage.SceneName == Hub_SceneManager.AvatarScene, "the outfit choice").Seconds(1).Tap("choose").Seconds(1).Tap("YES")
        .Until(() => stage.SceneName == GameSetting.SCENE_OF_HUB, "the hub");

    public static PlayStage TravelTo(this PlayStage stage, HubRoom room) => stage.Tap("map").Unlocked().Tap($"to {room}").Unlocked();

    public static bool IsGrey(this PlayStage stage, string button) =>
        stage.Find(button).Get<Sprite>() is var face && face.Picture?.Name == Look.Grey.Up(face.Width, face.Height).Name;

    /// <summary>Holds the ground on one side until the middle of a room of this area is in view.</summary>
    public static PlayStage WalkTo(this PlayStage stage, HubRoom room)
    {
        float Ahead() => stage.Find($"{room}").X - Hub_SceneManager.GetCameraObj.X;
        stage.Press(new Vector2(Math.Sign(Ahead()) * 400, -660)).Until(() => Math.Abs(Ahead()) < 300, $"{room}");
        return stage.Release().Tap(new Vector2(Ahead(), -660)).Seconds(1);
    }
}
