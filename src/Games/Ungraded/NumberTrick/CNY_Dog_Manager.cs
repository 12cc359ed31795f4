using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Ungraded.NumberTrick;

/// <summary>
/// A trick for the year of the dog: the child picks four numbers, each pick closes its row and column, and the sum is always 2018.
/// </summary>
public sealed class CNY_Dog_Manager : Behaviour, IPlaysOffline
{
    private const float PopTime = 0.3f;

    /// <summary>The signs of the sum, and the title.</summary>
    public SceneObject firstPLus, SecondPlus, ThirdPlus, equal, year2018, choose4box;

    /// <summary>Row by row.</summary>
    public Label[] label = [];
    public SceneObject[] box = [];
    public SceneObject End;
    public AudioSource audiosource;
    public AudioClip? picksound, bouncesound;
    public Hero dog;

    /// <summary>Seconds until the year moves onto the last page.</summary>
    public float tweaknum = 0.5f;

    private readonly List<SceneObject> chosen = [];

    public IReadOnlyList<SceneObject> Chosen => chosen;

    public void OnClick(int picked)
    {
        if (chosen.Count == NumberGrid.Size)
            return;
        chosen.Add(box[picked]);
        audiosource.PlayOneShot(picksound);
        Close(picked, "BoxChosen");
        foreach (var mate in NumberGrid.MatesOf(picked).Where(mate => !chosen.Contains(box[mate])))
            Close(mate, "BoxClose");
        if (chosen.Count == NumberGrid.Size)
            StartRoutine(AddSelected());
    }

    /// <summary>A new grid.</summary>
    public void restartscene() => SceneLoader.Reload();

    /// <summary>Turns a page at the end.</summary>
    public void On1Off2(SceneObject obj1, SceneObject obj2)
    {
        End.Get<Animator>().Enabled = false;
        obj1.Show();
        obj2.Hide();
    }

    protected override void Start()
    {
        var grid = NumberGrid.Draw(GameRandom.Dice);
        foreach (var (i, number) in label.Index())
            number.Text = $"{grid[i]}";
        foreach (var sign in (SceneObject[])[firstPLus, SecondPlus, ThirdPlus, equal, year2018])
            sign.LocalScale = default;
    }

    private IEnumerator<Wait> AddSelected()
    {
        const float seen = 0.75f, fading = 0.25f, moving = 0.3f, laid = 0.8f, each = 1, admired = 2.5f;
        const int firstX = -900, pitch = 450, rowY = -350;
        yield return seen;
        foreach (var other in box.Except(chosen))
            other.FadeTo(0, fading);
        foreach (var (i, pick) in chosen.Index())
        {
            pick.MoveTo(firstX + i * pitch, rowY, moving, Ease.InOut);
            pick.ScaleTo(TrickScene.SizeInSum, moving);
        }
        yield return laid;
        foreach (var plus in (SceneObject[])[firstPLus, SecondPlus, ThirdPlus])
        {
            PopIn(plus);
            yield return each;
        }
        PopIn(equal, year2018);
        dog.Answer(true);
        yield return admired;
        foreach (var thing in (SceneObject[])[.. chosen, choose4box, firstPLus, SecondPlus, ThirdPlus, equal])
            thing.ScaleTo(0, PopTime, Ease.In);
        End.Show();
        yield return tweaknum;
        year2018.MoveTo(25, -150, PopTime, Ease.InOut);
        year2018.ScaleTo(TrickScene.YearOnLastPage, PopTime, Ease.InOut);
    }

    private void PopIn(params SceneObject[] signs)
    {
        audiosource.PlayOneShot(bouncesound);
        foreach (var sign in signs)
            sign.ScaleTo(1, PopTime, Ease.BackOut);
    }

    private void Close(int picked, string state)
    {
        box[picked].Get<BoxCollider>().Enabled = false;
        box[picked].Get<Animator>().Play(state);
    }
}
