using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.Lever")]
sealed class LeverPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Meadow(4));
        Task("Set a 7 and pull the lever");
        var gift = Image("gift", "gift", 0, -660, 260).Hidden();
        gift.Animated().State("Drop", clip => clip.SlideIn(0, 400).Joy(0.5f));
        var machine = Machine("machine", 0, -90, 860, 680);
        machine.IsIdling = true;
        using (Inside(machine))
        {
            var wheel = NumberWheel("wheel", -190, 10, tint: Tint.Indigo, width: 240);
            var lever = Lever("lever", 190, 0);
            lever.Calls(() => machine.StartRoutine(RunMachine()));

            IEnumerator<Wait> RunMachine()
            {
                wheel.IsLocked = lever.IsLocked = true;
                gift.Object.Hide();
                yield return machine.Shake();
                if (wheel.Value == 7)
                    gift.Object.Show();
                else
                    machine.Splutter();
                wheel.IsLocked = lever.IsLocked = false;
            }
        }
    }
}
