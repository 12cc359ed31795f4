using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Multiplayer;

/// <summary>Plays back a recording that came with the scene, once.</summary>
public sealed class GhostScriptP00 : Behaviour
{
    private const float Filling = 0.75f;

    public GameManagerP00 gm;
    public string jsonStr;
    public bool isAllied;
    public Sprite progressBar;

    private MultiplayerUserData userData;
    private Vector3 oriScale;
    private double currentRunningTime;
    private int currentQID;

    /// <summary>Fills a bar up to the answers given.</summary>
    public static void Advance(Sprite bar, int given, int answers) => bar.Object.FillTo(Math.Min(1, (float)given / answers), Filling);

    protected override void Start() => (userData, oriScale) = (MultiplayerUserData.Read(jsonStr) ?? new(), Object.LocalScale);

    protected override void Update()
    {
        if (gm.currentGameState != GameManagerP00.gameState.start)
            return;
        currentRunningTime += GameClock.FrameTime;
        if (currentQID < userData.time.Length && currentRunningTime > userData.time[currentQID])
            StartRoutine(RunAnswer(userData.isCorrect[currentQID++]));
    }

    private IEnumerator<Wait> RunAnswer(bool isCorrect)
    {
        gm.receiveScore(isAllied, isCorrect);
        Object.LocalScale = oriScale;
        yield return Object.ScaleTo(oriScale * 1.15f, 0.1f);
        Object.ScaleTo(oriScale * (1.15f * 0.85f), 0.3f);
        Advance(progressBar, currentQID, userData.time.Length);
    }
}
