namespace Tolvik.Engine.Tests.Sound;

public sealed class SoundFileTests
{
    /// <summary>A second and a half of a tone on the left, and nothing on the right.</summary>
    private static byte[] Stereo() => File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Sound", "left-only.ogg"));

    [Fact]
    public void A_stereo_recording_is_read_whole_and_keeps_its_sides()
    {
        var sound = SoundFile.Read(Stereo());
        Assert.Equal((12000, 8000, 2), (sound.Frames, sound.Rate, sound.Channels));
        Assert.All(sound.Data.Chunk(2).Chunk(400), part =>
        {
            Assert.InRange(part.Max(frame => frame[0]), 10000, 20000);
            Assert.InRange(part.Max(frame => frame[1]), -2000, 2000);
        });
    }

    [Theory]
    [InlineData(0, false, new short[] { 1, 2, 3, 4, 5, 6 })]
    [InlineData(0, true, new short[] { 1, 2, 3, 4, 5, 6, 1, 2, 3, 4 })]
    [InlineData(0.25f, true, new short[] { 3, 4, 5, 6, 1, 2, 3, 4, 5, 6 })]
    [InlineData(1, false, new short[] { 3, 4, 5, 6 })]
    public void A_tune_is_read_while_it_plays_from_any_place_and_round_again(float from, bool loops, short[] heard)
    {
        using var reader = new SoundReader(new MemoryStream(SoundFile.WriteWave(new([1, 2, 3, 4, 5, 6], Rate: 4, Channels: 2))));
        reader.GoTo(from);
        var samples = new short[10];
        var count = reader.Read(samples.AsSpan(0, 4), loops);
        Assert.Equal(heard, samples[..(count + reader.Read(samples.AsSpan(count), loops))]);
    }

    [Theory]
    [InlineData(int.MinValue), InlineData(0), InlineData(192_001), InlineData(int.MaxValue)]
    public void A_tune_with_an_impossible_rate_is_called_damaged(int rate)
    {
        var file = SoundFile.WriteWave(new([1, 2, 3, 4], rate, Channels: 2));
        Assert.Throws<InvalidDataException>(() => SoundFile.Read(file));
        Assert.Throws<InvalidDataException>(() => new SoundReader(new MemoryStream(file)));
    }

    [Fact]
    public void A_recording_that_was_cut_off_plays_in_part_or_is_called_damaged()
    {
        var file = Stereo();
        for (var length = 0; length < file.Length; length += 97)
            Assert.True(Record.Exception(() => SoundFile.Read(file[..length])) is null or InvalidDataException, $"cut at {length}");
    }
}
