using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ExpressionTiles;

/// <summary>A phrase above, tiles below, and between them the gate that the expression opens.</summary>
public sealed class P324_Ui : GameUi<ResponseQuestion_P324, string>
{
    /// <summary>Until the tiles have come in.</summary>
    private const float IntroTime = 2.4f;

    private const float AtGate = 3, Reading = 3, PickUpVolume = 0.5f;

    public const string Task = "Write it as an expression";

    public P324_StageAnimator stage;
    public Label task;
    public Label questionLabel;
    public TileRow grid;
    public GoButton submitButton;
    public AudioClip? pickUpAudio, dropAudio, submitAudio;

    [NotCopied] public Phrase? Asked { get; private set; }

    /// <summary>The child has made an expression, whatever it means.</summary>
    public bool HasAnswer => grid.WasSorted && Asked?.IsReadable(grid.Text) == true;

    public Gesture NextGesture()
    {
        var tiles = grid.Tiles.Select(tile => tile.Object).ToArray();
        return Gesture.Drag(tiles, tiles).Or(submitButton);
    }

    public override IEnumerator<Wait> PrepareUI(ResponseQuestion_P324 question)
    {
        Asked = Phrase.Read(question);
        task.ShowTerm(Task);
        questionLabel.ShowPhrase(Asked);
        grid.Lay(Asked.Shuffle(GameRandom.Dice));
        stage.PlayIntro();
        yield return IntroTime;
    }

    /// <summary>Called when the tiles shall come in.</summary>
    public void PostIntro()
    {
        foreach (var tile in grid.Tiles)
            tile.face.PlayFadeIn();
    }

    public override IEnumerator<Wait> ShowResult(bool isCorrect)
    {
        stage.PlaySubmit(isCorrect);
        yield return AtGate;
        if (Asked!.IsReadable(grid.Text))
        {
            // Beside a mistake stands what the phrase says.
            task.ShowExpression(isCorrect ? grid.Text : $"{grid.Text}!={Asked.Expression}");
            task.Object.Pop();
        }
        this.OneByOne(grid.Tiles, Reading, tile => tile.Object.Pop());
        yield return Reading;
    }

    public void OnSubmitButtonClick()
    {
        Feel.Hear(submitAudio);
        onSelectedAnswer.Call(grid.Text);
    }

    public void OnPickedUp() => SoundManager_Tolvik.Instance?.PlaySoundEffect(pickUpAudio, PickUpVolume);

    public void OnDropped() => Feel.Hear(dropAudio);
}
