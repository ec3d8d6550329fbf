using System.Text;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Net;
using Kestrel.Replays;
using SharpCompress.Compressors.LZMA;

namespace Corvane3.Tests.Game;

public class ReplayFileTests
{
    private static readonly ClassicReplay Duel = new()
    {
        Seeds = [1, 2, 3, 4, 5, 6, 7, 8], StartLp = 4000, StartHand = 6, DrawCount = 2, Options = 5 << 16,
        Players = [new ReplayPlayer("Ann", [10, 11], [12]), new ReplayPlayer("A name that is far too long", [20], [])],
    };

    [Fact]
    public void A_replay_is_laid_out_as_others_read_it()
    {
        var file = Duel.Write();
        Assert.Equal("zrp2", Encoding.ASCII.GetString(file, 0, 4));
        Assert.Equal((1, 8), (BitConverter.ToInt32(file, 32), BitConverter.ToInt32(file, 60)));
        Assert.Equal("Ann\0", Encoding.Unicode.GetString(file, 80, 8));
        Assert.Equal("A name that is far \0", Encoding.Unicode.GetString(file, 120, 40));
        Assert.Equal([4000, 6, 2, 5 << 16, 2, 10, 11, 1, 12, 1, 20, 0], Enumerable.Range(0, 12).Select(i => BitConverter.ToInt32(file, 160 + 4 * i)));
    }

    [Theory]
    [InlineData(-1, 5, 1, 40, 10)]
    [InlineData(8000, -1, 1, 40, 10)]
    [InlineData(8000, 5, -1, 40, 10)]
    [InlineData(8000, int.MaxValue, 1, 40, 10)]
    [InlineData(8000, 5, 1, 500, 10)]
    [InlineData(8000, 5, 1, 40, 100_000)] // a monster can be summoned and the summon canceled without end
    public void A_replay_with_impossible_numbers_is_refused(int life, int hand, int draw, int deck, int answers)
    {
        var player = new ReplayPlayer("Ann", new int[deck], []);
        var replay = new ClassicReplay { StartLp = life, StartHand = hand, DrawCount = draw, Players = [player, player] };
        for (var i = 0; i < answers; i++) replay.AddAnswer([0, 0, 0, 0]);
        var file = replay.Write();
        Assert.Throws<InvalidDataException>(() => ClassicReplay.Read(file));
    }

    [Theory]
    [InlineData("zrp2", 80)]
    [InlineData("zrp1", 32)]
    public void Compressed_replays_of_both_formats_are_read(string format, int header)
    {
        var whole = Duel.Write();
        var packed = new MemoryStream();
        byte[] properties;
        using (var lzma = LzmaStream.Create(new LzmaEncoderProperties(), false, packed))
        {
            lzma.Write(whole.AsSpan(80));
            properties = lzma.Properties;
        }
        byte[] file = [.. Encoding.ASCII.GetBytes(format), .. whole[4..header], .. packed.ToArray()];
        file[8] |= 1;
        properties.CopyTo(file, 24);

        var read = ClassicReplay.Read(file);
        Assert.Equal(header == 80 ? 8 : 1, read.Seeds.Count);
        Assert.Equal(["Ann", "A name that is far "], read.Players.Select(player => player.Name));
        Assert.Equal([10, 11], read.Players[0].Main);

        file[^20] ^= 0xFF;
        Assert.Throws<InvalidDataException>(() => ClassicReplay.Read(file.AsSpan(0, file.Length - 10)));
    }

    [Fact]
    public void A_file_that_is_cut_off_or_no_replay_is_refused()
    {
        var file = Duel.Write();
        for (var length = 0; length < file.Length; length += 7)
            Assert.Throws<InvalidDataException>(() => ClassicReplay.Read(file.AsSpan(0, length)));
        file[176] = 0x7F;       // two thousand million cards
        file[179] = 0x7F;
        Assert.Throws<InvalidDataException>(() => ClassicReplay.Read(file));
    }

    [Fact]
    public void A_record_begins_with_the_names_and_the_last_start()
    {
        var recorder = new DuelRecorder();
        var names = new ReplayReader.Packet(DuelRecordFile.Names, [1]);
        void Play(GameMessage first, int packets)
        {
            recorder.Add(new ReplayReader.Packet((byte)first, [2]));
            for (var i = 1; i < packets; i++) recorder.Add(new ReplayReader.Packet((byte)GameMessage.Draw, [(byte)i]));
        }

        Play(GameMessage.Start, 9);
        Assert.Null(recorder.ToFile(1, names));
        Play(GameMessage.ReloadField, 9);

        var file = recorder.ToFile(1, names)!;
        var packets = ReplayReader.ReadPackets(file).ToArray();
        Assert.Equal([DuelRecordFile.Names, (byte)GameMessage.ReloadField, (byte)GameMessage.Draw], packets[..3].Select(packet => packet.function));
        Assert.Equal(10, packets.Length);
        Assert.Equal(9, ReplayReader.ReadPackets(file[..^1]).Count());
    }

    [Fact]
    public void Who_leaves_a_match_after_a_duel_does_not_change_who_has_won_that()
    {
        var recorder = new DuelRecorder();
        recorder.Add(new ReplayReader.Packet((byte)GameMessage.Start, []));
        for (var i = 0; i < 10; i++) recorder.Add(new ReplayReader.Packet((byte)GameMessage.Draw, []));
        foreach (byte winner in (byte[])[0, 1]) recorder.Add(new ReplayReader.Packet((byte)GameMessage.Win, [winner]));
        var packets = ReplayReader.ReadPackets(recorder.ToFile(1, new ReplayReader.Packet(DuelRecordFile.Names, []))!);
        Assert.Equal([0], Assert.Single(packets, packet => packet.function == (byte)GameMessage.Win).data);
    }

    [Fact]
    public void A_host_who_sends_messages_without_end_does_not_fill_the_record()
    {
        var recorder = new DuelRecorder();
        var look = new ReplayReader.Packet(DuelRecordFile.Chat, new byte[100]);
        recorder.Add(new ReplayReader.Packet((byte)GameMessage.Start, []));
        for (var i = 0; i < 500_000; i++) recorder.Add(look);
        Assert.InRange(recorder.ToFile(1, look)!.Length, 5_000_000, 20_000_000);
    }

    [Theory]
    [InlineData("d1 r1 . s1 d2 r2 . s2 d3 r3 .", "")]                 // a server that sends each replay after its duel
    [InlineData("d1 . s1 d2 . s2 d3 r1 r2 r3 .", "1:1 2:2")]          // one that waits for the end of the match
    [InlineData("d1 . d2 . s2 d3 r1 r2 r3 .", "2:2")]                 // the first duel was not worth a file
    [InlineData("d1 . s1 r1 .", "1:1")]                               // somebody has left between the duels
    [InlineData("d2 . s2 d3 r1 r2 r3 .", "2:2")]                      // an observer who came late
    [InlineData("d1 . s1 r1 . r2 . r3 .", "1:1")]                     // a host who would have a large file written again and again
    public void Replays_that_come_late_find_their_duels(string events, string expected)
    {
        var (recorder, late) = (new DuelRecorder(), new List<string>());
        foreach (var word in events.Split(' '))
        {
            if (word[0] == 'd') recorder.Add(new ReplayReader.Packet((byte)GameMessage.Start, []));
            else if (word[0] == 'r') recorder.Add(new ReplayReader.Packet(DuelRecordFile.Replay, [(byte)word[1]]));
            else if (word[0] == 's') recorder.NoteStored(recorder.Last, word[1..]);
            else late.AddRange(recorder.TakeLateReplays().Select(found => $"{found.Name}:{(char)found.Replay.data[0]}"));
        }
        Assert.Equal(expected, string.Join(' ', late));
    }
}
