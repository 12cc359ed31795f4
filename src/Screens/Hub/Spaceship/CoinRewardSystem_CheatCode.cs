/*
 * Lets a development build change the coin balance: the template builds an amount field and a
 * button, SetUp fills in the current amount, and the button passes the typed number to
 * CoinRewardSystem.
 */
using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>Sets the balance, in the development build.</summary>
public sealed class CoinRewardSystem_CheatCode : Behaviour
{
    public const string Path = "Prefabs/CoinRewardSystem_CheatCode";

    public InputField coinInput;
    private CoinRewardSystem coinRewardSystemRef;

    public void SetUp(CoinRewardSystem coinRewardSystemRef, int coinAmount) =>
        (this.coinRewardSystemRef, coinInput.Value) = (coinRewardSystemRef, $"{coinAmount}");

    public void SubmitToSetCoins()
    {
        // An empty field, other text or a number beyond the range of int is dropped without a
        // message, and the balance stays as it was.
        if (int.TryParse(coinInput.Value, out var amount))
            coinRewardSystemRef.PutToSetProfileCoins(amount, null);
    }
}

[Template(CoinRewardSystem_CheatCode.Path)]
sealed class CoinPanelTemplate : ScreenDesign
{
    protected override void Build()
    {
        Here.Add<Panel>().Depth = SpaceshipScene.BarDepth;
        var panel = Here.Add<CoinRewardSystem_CheatCode>();
        panel.coinInput = InputField("amount", -170, 860, "", 280, 110);
        IconButton("set coins", 50, 860, Icon.Check, 110).Calls(panel.SubmitToSetCoins);
    }
}
