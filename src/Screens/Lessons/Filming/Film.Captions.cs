/*
 * Adds the strip below a film: a typed caption for each beat, the teller, and a clock for each
 * pause to think. Captions runs after Shoot and takes its times from the beats and sentences. It
 * fills curves and adds functions to reel.Tracks, which the reel calls with each moment that it
 * shows. They work from that time alone, so the film can jump forwards or back.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Lessons;

// The strip below every film: the robot who tells it, what he says, and the clock of the time to think.
public abstract partial class Film
{
    private const float StripY = -790, TellerX = -1500, ClockX = 1500;
    private const int StripWidth = 2720, StripHeight = 270, CaptionWidth = 2580, TellerHeight = 380;

    /// <summary>Seconds by which the letters run ahead of the voice.</summary>
    private const float Ahead = 0.25f;

    private void Captions()
    {
        Card("strip", 0, StripY, StripWidth, StripHeight);
        foreach (var each in reel.Beats)
            Caption(each);
        Sentence[] sentences = [.. reel.Beats.SelectMany(each => each.Sentences)];
        Teller(sentences);
        foreach (var pause in sentences.Where(sentence => sentence.IsTimeToThink))
            ThinkingClock(pause);
    }

    private void Caption(Beat said)
    {
        // Measured whole and then held by its corner, so that letters stay where they were typed.
        var label = Label("caption " + said.Name, said.Caption, 0, 0, Letters.Heading with { Size = 84, Weight = 600, Align = TextAlign.Left });
        label.Width = Math.Min(label.Width + 4, CaptionWidth);
        label.Pivot = new(0, 1);
        label.At(-label.Width / 2f, StripY + 8 + label.Height / 2f);

        var typing = label.Object.Add<TypingEffectAnimation>();
        (typing.label, typing.text, typing.duration) = (label, label.Text, said.Sentences[^1].End - said.Sentences[0].Start);
        reel.Captions.Add(typing);

        // The share of the caption that is typed. Each sentence counts one letter more for the
        // space after it, and so does the whole: "Hi. Two ducks." has 14 letters, so its sentences
        // end at 4/15 and 15/15.
        var (share, letters) = (new Curve(0), 0);
        foreach (var sentence in said.Sentences.Where(sentence => sentence.IsSpoken))
        {
            letters += sentence.Words.Length + 1;
            // Starts early but lasts as long as the sentence, and the share then holds through a
            // pause.
            share.To(letters / (said.Caption.Length + 1f), sentence.Start - Ahead, sentence.End - sentence.Start, Ease.Linear);
        }
        reel.Tracks.Add(time =>
        {
            // The end is left out so that two captions do not overlap, except in the last beat,
            // which keeps its caption at the film's final moment.
            label.Object.Active = time >= said.Start && (time < said.End || said.End == reel.Length);
            if (label.Object.Active)
                typing.ShowShare(share.At(time));
        });
    }

    /// <summary>He nods while he speaks, thinks with the child, and cheers at the end.</summary>
    private void Teller(Sentence[] sentences)
    {
        Picture[] looks = [Cast.Robot(Mood.Happy, TellerHeight), Cast.Robot(Mood.Thinking, TellerHeight), Cast.Robot(Mood.Cheering, TellerHeight)];
        var (robot, look, nodding) = (Sprite("teller", looks[0], TellerX, StripY + 40), new Curve(0), new Curve(0));
        foreach (var sentence in sentences)
        {
            // Zero seconds make the look jump, so the cast to an index below never meets a value
            // between two pictures.
            look.To(sentence.IsTimeToThink ? 1 : 0, sentence.Start, 0);
            nodding.To(sentence.IsSpoken ? 2.5f : 0, sentence.Start, 0.2f);
            nodding.To(0, sentence.End, 0.2f);
        }
        look.To(2, sentences[^1].End, 0);
        reel.Tracks.Add(time => (robot.Picture, robot.Object.Angle) = (looks[(int)look.At(time)], nodding.At(time) * MathF.Sin(time * 7)));
    }

    private void ThinkingClock(Sentence pause)
    {
        var clock = Sprite("time to think", Look.Circle(250), ClockX, StripY);
        using var _ = Inside(clock);
        var left = Sprite("left", Look.Ring(226, 26)).Tinted(Tint.Orange.Lower).Filled(FillKind.Anticlockwise);
        Image("bulb", "light-bulb", 0, 0, 130);
        reel.Tracks.Add(time =>
        {
            clock.Object.Active = time >= pause.Start && time < pause.End;
            // Runs from 1 down to 0: in a pause from 10 to 14 it is 1/4 at 13. Outside the pause
            // it leaves that range, but the clock is then hidden.
            left.FillAmount = (pause.End - time) / (pause.End - pause.Start);
        });
    }
}
