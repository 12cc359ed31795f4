using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>The end of a game in a class quiz: right answers, time bonus, total.</summary>
public sealed class ResultPageScript_Quiz : Behaviour
{
    public Label totalCorrectLabel, timeBonusLabel, totalScoreLabel;
    public Button okButton;

    [NotCopied] public AudioSource thisAudioSource;
    [NotCopied] public ResultPageScript? resultPageScriptRef;

    protected override void OnCreated() => thisAudioSource = Object.Need<AudioSource>().AsEffect();

    public void SetUp(ResultPageScript resultPageScriptRef) => this.resultPageScriptRef = resultPageScriptRef;

    public void Show(int totalCorrect, int timeBonus, int totalScore)
    {
        // Out of sight until everything is in place.
        Object.LocalPosition = new(99999, 99999, 0);
        Object.Show();
        totalCorrectLabel.Text = timeBonusLabel.Text = totalScoreLabel.Text = "0";
        StartRoutine(RunScoreAnimation(totalCorrect, timeBonus, totalScore));
    }

    private IEnumerator<Wait> RunScoreAnimation(int totalCorrect, int timeBonus, int totalScore)
    {
        yield return Wait.Frame;
        okButton.Enabled = false;
        Object.LocalPosition = default;
        yield return 0.2f;
        yield return Wait.For(CountUp(totalCorrectLabel, totalCorrect, 50, 50));
        yield return Wait.For(CountUp(timeBonusLabel, timeBonus, 400, 500));
        yield return Wait.For(CountUp(totalScoreLabel, totalScore, 20000, 25000));
        yield return 0.8f;
        okButton.Enabled = true;
    }

    /// <param name="slowest">Points a second.</param>
    private static IEnumerator<Wait> CountUp(Label label, int target, float slowest, float fastest)
    {
        for (var shown = 0f; shown < target; shown += GameRandom.Range(slowest, fastest) * GameClock.FrameTime)
        {
            label.ShowNumber((long)shown);
            yield return Wait.Frame;
        }
        label.ShowNumber(target);
        label.Object.ScaleTo(new System.Numerics.Vector3(1.5f, 1.5f, 1), 0.3f);
        yield return 0.3f;
        label.Object.ScaleTo(1, 0.3f);
    }

    public void ClickToClose()
    {
        if (DataManager.selectedGameMode is DataManager.GameMode.NORMAL or DataManager.GameMode.QUIZ && resultPageScriptRef is { } holder)
            SceneTransition.Instance.LoadScene(DataManager.selectedGameMode == DataManager.GameMode.QUIZ ? holder.quizMenuName : holder.mainMenuName);
    }
}
