using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>A small card with a picture and a caption for right and for wrong.</summary>
public sealed class FeedbackCardManager : Behaviour
{
    /// <summary>The card, with its picture on it.</summary>
    public SceneObject FeedBackCard;
    public Label caption;
    public Picture?[] CorrectList = [], WrongList = [];
    public string[] CorrectText = [], WrongText = [];
    public Vector3[] TextOffset = [];

    public void SwitchCorrectSpriteAndText(int Correct) => Fill(CorrectList[Correct], CorrectText[Correct]);

    public void SwitchWrongSpriteAndText(int Wrong) => Fill(WrongList[Wrong], WrongText[Wrong]);

    public void OffsettingText(int OffSetVector) => caption.Object.LocalPosition += TextOffset[OffSetVector];

    public void EnableFeedbackCard() => FeedBackCard.Show();

    public void DisableFeedbackCard() => FeedBackCard.Hide();

    private void Fill(Picture? picture, string text)
    {
        FeedBackCard.Get<Sprite>().Picture = picture;
        caption.Text = text;
    }
}
