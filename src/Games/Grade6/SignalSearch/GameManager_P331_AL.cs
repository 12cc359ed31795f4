using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SignalSearch;

/// <summary>The child shows the solutions of one inequality or two. Only all of them together are right.</summary>
public sealed class GameManager_P331_AL : UiGame<P331_Ui, ResponseQuestion_P331, IReadOnlyList<string>>
{
    /// <summary>On the panel, for one inequality and for two.</summary>
    public P331_CorrectAnswerDisplayDevice oneDevice;

    public P331_CorrectAnswerDisplayDevice[] twoDevices = [];

    protected override string AnswerText => string.Join(", ", (cachedAnswer ?? []).Select(answer => "X" + answer));

    protected override bool CheckAnswer(ResponseQuestion_P331 question, IReadOnlyList<string> answer) =>
        Inequality.Read(question).Select(asked => asked.Answer).SequenceEqual(answer);

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P331 question)
    {
        var asked = Inequality.Read(question);
        oneDevice.Object.Active = asked.Count == 1;
        foreach (var device in twoDevices)
            device.Object.Active = asked.Count > 1;
        foreach (var (device, inequality) in (asked.Count > 1 ? twoDevices : [oneDevice]).Zip(asked))
            device.SetAnswer(inequality);
    }
}
