using System.Numerics;
using Corvane3.Engine.Sound;
using Corvane3.Media.Synth;

namespace Corvane3.Tests.Client;

public sealed class MusicCacheTests : IDisposable
{
    private readonly TestFolder folder = new();
    private int made;

    private string[] Files => Directory.GetFiles(folder.PathOf("Sound"), "*", SearchOption.AllDirectories);

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Music_is_made_once_for_each_text()
    {
        Assert.Equal(Get("bell D4"), Get("bell D4"));
        Assert.Equal(1, made);
        var old = Assert.Single(Files);
        Get("bell F4");
        Assert.Equal(2, made);
        Assert.NotEqual(old, Assert.Single(Files)); // what nobody will ask for again is gone
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    [InlineData(4000)]
    public void A_file_that_was_cut_off_is_made_anew(int length)
    {
        var whole = Get("bell D4");
        using (var file = File.OpenWrite(Assert.Single(Files))) file.SetLength(length);
        Assert.Equal(whole, Get("bell D4"));
        Assert.Equal(2, made);
    }

    [Fact]
    public void It_also_plays_where_nothing_can_be_written()
    {
        folder.Write("Sound", "no folder");
        Assert.True(Get("bell D4") > 0);
    }

    /// <summary>Plays the first second and says how loud it was.</summary>
    private float Get(string text)
    {
        var tune = TuneReader.Read("test", "for TEST") with { Text = text };
        var clip = new MusicCache(folder.Data).Get(tune, 1, () =>
        {
            made++;
            var sound = new Sound(1);
            using var bell = Instruments.Find("bell")!.Play(new Note(294, 294, 1));
            sound.Add(bell.All, 0, 0.5f);
            return sound;
        });
        var (mixer, heard) = (new Mixer(), new Vector2[Mixer.Rate]);
        mixer.Music.Play(clip);
        mixer.Read(heard);
        return heard.Sum(frame => frame.LengthSquared());
    }
}
