using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>A small card with a picture and a caption for right and for wrong.</summary>
public sealed class FeedbackCardManager : Behaviour
{
    /// <summary>Carries the picture; its first child the caption.</summary>
    public SceneObject FeedBackCard;
    public Picture?[] CorrectList = [], WrongList = [];
    public string[] CorrectText = [], WrongText = [];
    public Vector3[] TextOffset = [];

    private SceneObject Caption => FeedBackCard.Child(0);

    public void SwitchCorrectSpriteAndText(int Correct) => Fill(CorrectList[Correct], CorrectText[Correct]);

    public void SwitchWrongSpriteAndText(int Wrong) => Fill(WrongList[Wrong], WrongText[Wrong]);

    public void OffsettingText(int OffSetVector) => Caption.LocalPosition += TextOffset[OffSetVector];

    public void EnableFeedbackCard() => FeedBackCard.Show();

    public void DisableFeedbackCard() => FeedBackCard.Hide();

    private void Fill(Picture? picture, string text)
    {
        FeedBackCard.Get<Sprite>().Picture = picture;
        Caption.Get<Label>().Text = text;
    }
}
