using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>What follows a wrong answer: the sentences come in as they were asked, and the right key's number fills them.</summary>
public sealed class SolvedPanel : Behaviour
{
    /// <summary>One for each sentence.</summary>
    public List<Label> lines = [];
    public Sprite key;

    /// <summary>Where there is room for it, the sentence that can be counted.</summary>
    public SentenceDots? dots;
    public Label correctAnsDisplay_AnsLabel;

    /// <param name="place">Where the right key stood in its row, which gives it its colour.</param>
    public void Ask(MissingNumberQuestion question, int place)
    {
        foreach (var (line, sentence) in lines.Zip(question.Sentences))
            line.ShowSum(sentence);
        dots?.Show(question);
        key.Picture = DoorArt.Key(place, DoorArt.KeyWidth);
        correctAnsDisplay_AnsLabel.Text = $"{question.Answer}";
    }

    public void Solve(MissingNumberQuestion question)
    {
        foreach (var (line, sentence) in lines.Zip(question.Sentences))
        {
            line.ShowSum(sentence, correctAnsDisplay_AnsLabel.Text);
            line.Object.Pop();
        }
    }
}
