using Tolvik.Engine;

namespace Tolvik.Screens.Startup.Older.FirstGeneration;

/// <summary>Counts down, again and again, to the take-off of the scene's "SpaceShip".</summary>
public sealed class Timer : Behaviour
{
    public Label timerLabel;
    public float myTimer = 15, initialTime = 15;
    public string leftTime = "";
    public int extraTime, seconds, minutes;
    public Animator? spaceAnim;
    public bool rush;

    /// <summary>The ship takes off in the next frame.</summary>
    public void RushtheTime() => (rush, extraTime, myTimer) = (true, seconds, initialTime + seconds);

    protected override void Start() => spaceAnim = Finder.Named("SpaceShip")?.Find<Animator>();

    protected override void Update()
    {
        if (myTimer > 0)
        {
            // Below zero the clock would read 59.
            myTimer = Math.Max(0, myTimer - GameClock.FrameSeconds);
            (minutes, seconds) = Math.DivRem((int)myTimer, 60);
            timerLabel.Text = leftTime = $"{seconds:00}";
        }
        if (myTimer > 0 && !rush)
            return;
        spaceAnim?.Set("takeOff", true);
        spaceAnim?.Set("comeBack", true);
        (myTimer, rush) = (initialTime, false);
    }
}
