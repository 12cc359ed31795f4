using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>One of the four answers. It takes the letter and the colour of the place to which it is shuffled.</summary>
public sealed class PrePostTest_OptionScript : Behaviour
{
    private const int PictureWidth = 300, PictureRoom = 290;

    public PrePostTest_Manager gameManager;
    public SceneObject mainParent;
    public BoxCollider optionCollider;
    public Label buttonValueLabelClass, valueLabelClass;
    public Sprite letterDisc, valueSpriteClass;

    private bool isValueLabel, isValueSprite;

    /// <summary>As the teacher wrote it, whatever language it is shown in.</summary>
    public string valueString { get; private set; } = "";

    public string spriteString { get; private set; } = "";

    public void SetUpOption(Vector3 position, int place, string text)
    {
        TakePlace(position, place, showsPicture: false);
        valueLabelClass.ShowTerm(valueString = text);
    }

    public void SetUpOption(Vector3 position, int place, Picture? picture, string address)
    {
        TakePlace(position, place, showsPicture: true);
        valueSpriteClass.ShowWithin(picture, PictureWidth, PictureRoom);
        spriteString = address;
    }

    public void OnOffCollider(bool on)
    {
        optionCollider.Enabled = on;
        if (!on)
            isValueLabel = isValueSprite = false;
    }

    public void OnClickOption()
    {
        if (isValueLabel)
            gameManager.ClickedOption(valueString);
        else if (isValueSprite)
            gameManager.ClickedOption(valueSpriteClass.Picture, spriteString);
        else
            GameLog.Debug("error of click option");
    }

    /// <summary>Many a child draws the answer to the question.</summary>
    public void LetGo()
    {
        if (Pointer.Over?.Object == gameManager.panelSpriteObject)
            OnClickOption();
    }

    private void TakePlace(Vector3 position, int place, bool showsPicture)
    {
        mainParent.LocalPosition = position;
        buttonValueLabelClass.Text = $"{(char)('A' + place)}";
        // No green and no red: they would look like "right" and "wrong".
        letterDisc.Color = ((Tint[])[Tint.Blue, Tint.Orange, Tint.Purple, Tint.Pink])[place].Ink;
        valueLabelClass.Object.Active = isValueLabel = !showsPicture;
        valueSpriteClass.Object.Active = isValueSprite = showsPicture;
    }
}

static class TestPictures
{
    /// <summary>As wide as asked and in its own shape; smaller where it would then be higher than its room.</summary>
    public static void ShowWithin(this Sprite sprite, Picture? picture, int width, int room)
    {
        (sprite.Picture, sprite.KeepsShape) = (picture, true);
        sprite.Width = width;
        if (sprite.Height > room)
            sprite.Height = room;
    }
}
