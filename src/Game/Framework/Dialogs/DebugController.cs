using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>The panel of development builds: chooses a level and skips questions.</summary>
public sealed class DebugController : Behaviour
{
    public Button difficultyButton, correctButton, wrongButton;

    /// <summary>Holds the two skip buttons.</summary>
    public SceneObject skippingButtonContainer;

    public void SetCallbackToDifficultyButton(Action onClick) => difficultyButton.Clicked.Set(onClick);

    public void SetCallbackToCorrectButton(Action onClick) => correctButton.Clicked.Set(onClick);

    public void SetCallbackToWrongButton(Action onClick) => wrongButton.Clicked.Set(onClick);

    public void ShowSkippingButtonContainer() => skippingButtonContainer.Show();

    public void HideSkippingButtonContainer() => skippingButtonContainer.Hide();
}

[Template("Prefabs/Panel_Debug")]
sealed class DebugPanelTemplate : GameDesign
{
    protected override void Build()
    {
        Here.Layer = Core.InterfaceCamera.Layer;
        Here.Add<Panel>().Depth = 1900;
        var debug = Here.Add<DebugController>();
        debug.difficultyButton = IconButton("Button_Difficulty", -466, 520, Icon.Settings, Finger, Tint.Grey);
        debug.skippingButtonContainer = Group("SkippingButtons").Hidden();
        using (Inside(debug.skippingButtonContainer))
        {
            debug.correctButton = IconButton("Button_Correct", -466, 370, Icon.Check, Finger, Tint.Green);
            debug.wrongButton = IconButton("Button_Wrong", -466, 220, Icon.Close, Finger, Tint.Red);
        }
    }
}
