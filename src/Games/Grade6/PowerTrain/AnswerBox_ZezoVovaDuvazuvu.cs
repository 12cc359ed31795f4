using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.PowerTrain;

/// <summary>
/// Rides on the belt until a finger takes it. Its place rides on meanwhile, and there it goes back to when it was let go beside the train.
/// </summary>
public sealed class AnswerBox_ZezoVovaDuvazuvu : CarriedPiece
{
    public PowerTrainGame manager;
    public Label label;

    /// <summary>Its place on the belt, and what it belongs to in a hand.</summary>
    public SceneObject place, hand;

    /// <summary>Where that place is when a question begins.</summary>
    public float startPosition;

    [NotCopied]
    public string Value
    {
        get;
        private set => label.Text = field = value;
    } = "";

    public void ResetObject(string number)
    {
        LetGo(byChild: false);
        Value = number;
        (place.X, place.LocalScale) = (startPosition, Vector3.One);
        Return(atOnce: true);
        Object.Show();
    }

    /// <summary>Its place gets small before it leaves at one end of the belt, and grows again as it comes in at the other.</summary>
    protected override void Update()
    {
        const float way = 64, least = 0.1f;
        base.Update();
        place.LocalScale = new(Math.Clamp((manager.belt.length / 2 - Math.Abs(place.X)) / way, least, 1));
    }

    protected override void OnLifted()
    {
        Object.SetParent(hand, Keep.World);
        Object.SwellTo(new(Feel.Swollen));
        manager.currentTrain.SetHighlight(true);
    }

    protected override void OnCarried() { }

    protected override void OnLetGo(bool byChild)
    {
        manager.currentTrain.SetHighlight(false);
        if (byChild && manager.CheckAnswer(this))
        {
            Object.Hide();
            return;
        }
        Return(atOnce: false);
        // Laid onto the other wagon, for one.
        if (byChild)
            RandomTScaleScript.ShowHandNow();
    }

    private void Return(bool atOnce)
    {
        Object.SetParent(place, Keep.World);
        Object.GlideTo(default, atOnce);
        Object.SwellTo(Vector3.One, atOnce);
    }
}
