using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>Two dispensers drop oranges into a box on a scale.</summary>
public abstract class OrangeGame : PackingGame
{
    /// <summary>The scale with the box: it rides in and out as one.</summary>
    public SceneObject weightObjectsParent;
    public P48_ContainerScript containerObject;

    /// <summary>Above the mark in the middle of the dial.</summary>
    public Label middleLabel;

    /// <summary>Where the box stands on the belt.</summary>
    public float containerX;

    /// <summary>To be copied for each orange.</summary>
    public P48_LoadScript load;
    public SceneObject loadObjectParent;

    private int submitted, fromLeft;

    /// <summary>What the scale told when the answer was given, or tells now.</summary>
    public override int Packed => IsOpen ? containerObject.CurrentLoadMass : submitted;

    protected override int FromLeft => Math.Min(fromLeft, Packed);

    public override string Story => "We are packaging oranges in box.";

    public override string TutorialText => "Read the question and put in the correct weight of oranges.";

    public IEnumerable<P48_LoadScript> Loads => loadObjectParent.Children.Select(child => child.Get<P48_LoadScript>());

    protected override ResponseQuestion_P243 TutorialQuestion => new PackingOrder("800g", "300g", "100g").ToRecord(1);

    public void OnClickTapButton(Source source)
    {
        const float aside = 3, inwards = 0.25f;
        if (!IsOpen)
            return;
        source.Times++;
        source.Swell();
        var orange = load.Object.Copy(loadObjectParent);
        var place = source.Object.LocalPosition;
        orange.LocalPosition = new(place.X + GameRandom.Range(-aside, aside), place.Y, 0);
        orange.Show();
        // They spread over the box instead of piling up below the chute.
        orange.Get<Body>().Velocity = new(source == left ? inwards : -inwards, 0);
        orange.Get<P48_LoadScript>().SetUpLoadObject(source.Gives, isBig: source == left);
        PlaySound("pop");
        containerObject.PlayContainerUpDownAnimation();
    }

    public void OnClickLoadObject(P48_LoadScript orange)
    {
        if (!IsOpen)
            return;
        PlaySound("pick-up");
        orange.DestroyLoadObject();
    }

    protected override void OnAnswerSubmitted()
    {
        submitted = containerObject.CurrentLoadMass;
        fromLeft = Loads.Where(load => !load.IsLeaving && load.LoadMass == Order.LeftGives).Sum(load => load.LoadMass);
        base.OnAnswerSubmitted();
        if (IsTutorial)
            RemoveLoads();
    }

    protected override void SetUpContainer()
    {
        RemoveLoads();
        weightObjectsParent.MoveTo(containerX + PackingLine.Outside, weightObjectsParent.Y, 0);
        weightObjectsParent.Show();
        middleLabel.Text = Order.Written(Order.Capacity / 2);
        ShowEnds(false);
    }

    protected override void TellPacked(string amount, string sum, string unlike)
    {
        line.amount.Text = $"{amount} {unlike}".TrimEnd();
        if (sum != "")
            questionLabel.Text = sum;
    }

    protected override void HideContainer() => weightObjectsParent.Hide();

    protected override IEnumerator<Wait> RunArrival()
    {
        const float riding = 0.5f, stopped = 0.2f;
        weightObjectsParent.MoveTo(containerX, weightObjectsParent.Y, riding, Ease.In);
        line.OnOffBottomMovingBelt(true);
        yield return riding;
        line.OnOffBottomMovingBelt(false);
        yield return stopped;
        containerObject.SwitchOn(Order.Capacity);
        ShowEnds(true);
    }

    protected override IEnumerator<Wait> RunPackaging()
    {
        const float lowering = 1.1f;
        yield return lowering;
        RemoveLoads();
    }

    protected override void Empty()
    {
        PlaySound("whoosh-back");
        RemoveLoads();
        containerObject.SwitchOn(Order.Capacity);
    }

    private void RemoveLoads()
    {
        containerObject.SwitchOff();
        foreach (var orange in Loads.ToArray())
            orange.DestroyLoadObject();
    }
}

/// <summary>The adaptive build.</summary>
public sealed class P48_GameManager_246_AL : OrangeGame;
