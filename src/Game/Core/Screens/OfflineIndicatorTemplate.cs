using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>Lies over every scene; the sign stays out of the way of a game, the message comes in front.</summary>
[Template("Prefabs/Canvas_OfflineMessageBox")]
sealed class OfflineIndicatorTemplate : GameDesign
{
    private const int SignDepth = 11000, MessageDepth = 18000;

    protected override void Build()
    {
        Here.Layer = Core.InterfaceCamera.Layer;
        Here.Add<InterfaceRoot>();
        var indicator = Here.Add<OfflineWarningIndicator>();
        indicator.clickAudioSource = Sound("Click", Resources.Sound("tap")).Follows(AudioSettingType.SOUND_EFFECT);
        indicator.containerObject = Group("Container");
        using (Inside(indicator.containerObject))
        {
            using (Inside(Panel("Sign", SignDepth)))
            {
                var sign = IconButton("Indicator", 0, 0, Icon.NoSignal, 256, Tint.Red).Calls(indicator.ClickToShowMessage);
                indicator.warningIndicatorObj = sign.Object.Get<Sprite>();
            }
            var message = Dialog("Message", "Oops!", "The game gets no answer. If your players are kept on another computer, is it on and connected? What you have earned is kept.", MessageDepth, ("OK", Look.Go));
            var sheet = message.Title.Object.Parent!;
            using (Inside(sheet))
                Badge("Badge", "satellite-dish", sheet.Get<Sprite>().Height / 2f + 25);
            indicator.offlineMessageBox = message.Calls(indicator.ClickToHideMessage).Panel.Object;
        }
        var blocker = Panel("Blocker", MessageDepth - 1);
        using (Inside(blocker))
            Blocker("Area");
        indicator.blockerRef = blocker.Object.Hidden();
    }
}
