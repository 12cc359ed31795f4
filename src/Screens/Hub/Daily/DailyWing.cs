using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>What each day brings: two missions on the screen beside the ship, and a chest.</summary>
[HubWing(order: 5)]
sealed class DailyWing : HubWing
{
    private const int ScreenX = 385;

    protected override void Build()
    {
        Missions();
        Chests();
    }

    private void Missions()
    {
        var missions = Part<DailyMission>("daily missions");
        (missions.popUpHolder, missions.loadingPage) = (Hub.forPopUps, Hub.panel_Loading);
        using (InRoom(HubRoom.Ship))
        using (Inside(Group("mission stand", ScreenX, GroundY - 40)))
        {
            BuildAs(new DailyBoard(missions));
            using (Inside(missions.hint = Bobs(Panel("news", 2).At(110, 500)).Object))
            {
                Sprite("disc", Look.Round(Tint.Red).Up(90, 90));
                Text("sign", "!", 0, 4, Look.Red.Letters(64), 70);
            }
        }

        using (Inside(missions.blocker))
            CoinCounter(DailyDesign.CounterX, BarY);
        Hub.stopsWalking.Add(missions.blocker);
        Hub.Answered.Add(() =>
        {
            var (first, second) = MissionPanel.Today;
            MissionCoins.ForgetEarlierDay(first, second);
            Hub_SceneManager.SetUpCoinLabels();
            missions.ShowToday();
        });
    }

    private void Chests()
    {
        var chests = Part<DailyLoginRewardSystem>("daily login");
        chests.audiosource = Hub.audioSource_SFX;
        using (Inside(chests.popUp = PopUp("chests").Object))
            BuildAs(new ChestBoard(chests));
        using (InBar())
        using (Inside(Button("daily chests", 430, ButtonsY, Look.Round(Tint.Teal), "", 170, 170).Calls(chests.openpanel)))
        {
            Sprite("chest", DailyArt.ChestBody(116), 0, 14);
            Sprite("lid", DailyArt.Lid(116), 0, 14);
            Station.HiddenInTutorial.Add(Here);
        }

        Hub.stopsWalking.Add(chests.popUp);
        Hub.Arrived.Add(DailyLoginRewardSystem.OpenDailyLogin);
        Hub.Arrived.Add(() => chests.StartRoutine(chests.AskForToday()));
    }
}
