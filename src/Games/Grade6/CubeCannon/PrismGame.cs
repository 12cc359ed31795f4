using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CubeCannon;

/// <summary>
/// The king wants a tower whose edges are fractions. Three sliders set how many small cubes lie along each; then a cannon shoots them
/// up, and they drop into place. A tower with other edges breaks down.
/// </summary>
public abstract partial class PrismGame : QuestionGame<ResponseQuestion_P319>
{
    public const string Firing = "Cannon_Firing", Resting = "Null";

    protected const string BuiltIn = "1/2,2/2,3/2";

    private const float TweenTime = 0.3f;

    /// <summary>For width, length and height.</summary>
    public EdgeSlider[] sliders = [];

    public PrismSite site;
    public Label task;

    /// <summary>The king's wish: how long a small cube is.</summary>
    public SceneObject dialogue_TweenScale;

    public Label block_Example_Denominator;

    /// <summary>The shutter that covers the sliders between two questions.</summary>
    public SceneObject cover_TweenScale;

    /// <summary>The machine that brings the cubes.</summary>
    public SceneObject machineOrange_TweenPos;

    public CubeDisplay display;
    public Animator cannon_Animator;

    /// <summary>How far the cannon rises.</summary>
    public float cannonRise;

    public HousePerson[] buildings = [];

    /// <summary>The king, and who else looks on.</summary>
    public Hero[] dude_Parent = [];

    public ParticleSystem smoke;

    /// <summary>The cubes that the cannon fires.</summary>
    public ParticleSystem shots;

    [NotCopied] public PrismQuestion Asked { get; private set; } = null!;

    /// <summary>The first edge that the child has to change and hasn't touched yet. All begin with one cube.</summary>
    public EdgeSlider? Untouched => sliders.Where((slider, i) => !slider.WasMoved && Asked.Prism.Edges[i] > 1).FirstOrDefault();

    /// <summary>
    /// Only in the tutorial the hand makes each edge as long as it should be. There no slider goes further, so the hand does: who stops
    /// a little short gets there too.
    /// </summary>
    public Gesture NextGesture(GoButton go) =>
        IsTutorial && sliders.Zip(Asked.Prism.Edges).FirstOrDefault(each => each.First.Count < each.Second) is ({ } shorter, var edge)
            ? Gesture.Slide(shorter.slider.Thumb!, shorter.WayTo(edge + 1), 0)
        : Untouched is { } next ? Gesture.Sway(next.slider.Thumb!, 120, 0)
        : Gesture.Choose(sliders.Select(slider => slider.slider.Thumb!)).Or(go);

    public Prism Set => new(sliders[0].Count, sliders[1].Count, sliders[2].Count);

    protected override void OnStart()
    {
        foreach (var slider in sliders)
            slider.Calls(() =>
            {
                Slider_AdjustGrid();
                OnSliderMoved();
            });
    }

    protected virtual void OnSliderMoved() { }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P319 question)
    {
        Asked = PrismQuestion.Read(question.question);
        foreach (var building in buildings)
            building.Rest();
        foreach (var (slider, edge) in sliders.Zip(Asked.Prism.Edges))
            slider.Ask(Asked.Written(edge), IsTutorial ? edge : Prism.LongestEdge);
        block_Example_Denominator.ShowSum($"1/{Asked.Parts}");
        Slider_AdjustGrid();
        dialogue_TweenScale.LocalScale = default;
        dialogue_TweenScale.Show();
        yield return cover_TweenScale.ScaleTo(new Vector3(1, 0, 1), TweenTime, Ease.In);
        yield return dialogue_TweenScale.ScaleTo(1, TweenTime, Ease.BackOut);
    }

    protected override bool Judge(ResponseQuestion_P319 question) => Set == Asked.Prism;

    protected Tween CloseCover() => cover_TweenScale.ScaleTo(1, TweenTime, Ease.Out);

    protected override void GenerateDummyQuestions() =>
        dummyQuestionList =
            [.. Enumerable.Range(0, totalQuestions).Select(id => new ResponseQuestion_P319 { id = $"{id}", question = BuiltIn })];

    private void Slider_AdjustGrid()
    {
        site.Show(Set);
        site.HangHook();
    }
}
