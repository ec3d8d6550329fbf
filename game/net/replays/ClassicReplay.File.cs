using System.Buffers.Binary;
using Corvane3.Rules.Messages;
using SharpCompress.Common;
using SharpCompress.Compressors.LZMA;

namespace Corvane3.Net;

public sealed partial class ClassicReplay
{
    private const int CompressedFlag = 1;
    private const int TagFlag = 2;
    private const int PropertiesLength = 8;
    private const int CoderPropertiesLength = 5;
    private const int ReservedLength = 16;
    private const int NameUnits = 20;

    /// <summary>What a body may claim to grow to. Real ones stay far below.</summary>
    private const int MaxBodyLength = 64 * 1024 * 1024;

    private static ReadOnlySpan<byte> SecondFormat => "zrp2"u8;

    /// <summary>Writes the second format, uncompressed.</summary>
    public byte[] Write()
    {
        var body = new MessageWriter();
        WriteBody(ref body);

        var file = new MessageWriter();
        file.Bytes(SecondFormat);
        file.Int(Config.ClientVersion);
        file.Int(IsTag ? TagFlag : 0);
        file.Int((int)Seeds[0]);
        file.Int(body.Length);
        file.Int(0);
        file.Bytes(new byte[PropertiesLength]);
        foreach (var seed in Seeds) file.Int((int)seed);
        file.Bytes(new byte[ReservedLength]);
        file.Bytes(body.Written);
        return file.Written.ToArray();
    }

    /// <summary>Reads both formats. A file that is none is an <see cref="InvalidDataException"/>.</summary>
    public static ClassicReplay Read(ReadOnlySpan<byte> file)
    {
        try
        {
            return ReadFile(file);
        }
        catch (Exception broken) when (broken is EndOfStreamException or SharpCompressException)
        {
            throw new InvalidDataException("The replay is damaged or cut off.", broken);
        }
    }

    private static ClassicReplay ReadFile(ReadOnlySpan<byte> file)
    {
        var from = new MessageReader(file);
        var isSecond = from.Take(SecondFormat.Length).SequenceEqual(SecondFormat);
        from.Int();
        int flags = from.Int(), seed = from.Int(), length = from.Int();
        from.Int();
        var properties = from.Take(PropertiesLength)[..CoderPropertiesLength];
        uint[] seeds = [(uint)seed];
        if (isSecond)
        {
            seeds = new uint[SeedCount];
            foreach (ref var one in seeds.AsSpan()) one = (uint)from.Int();
            from.Take(ReservedLength);
        }
        var body = (flags & CompressedFlag) != 0 ? Decompress(from.Rest(), properties, length) : from.Rest();
        return ReadBody(body, seeds, (flags & TagFlag) != 0 ? 4 : 2);
    }

    private void WriteBody(ref MessageWriter to)
    {
        foreach (var player in Players) to.FixedText(player.Name, NameUnits);
        to.Int(StartLp);
        to.Int(StartHand);
        to.Int(DrawCount);
        to.Int((int)Options);
        foreach (var player in Players)
        {
            WriteCards(ref to, player.Main);
            WriteCards(ref to, player.Extra);
        }
        to.Bytes(answers.Written);
    }

    private static ClassicReplay ReadBody(ReadOnlySpan<byte> body, uint[] seeds, int playerCount)
    {
        var from = new MessageReader(body);
        var names = new string[playerCount];
        foreach (ref var name in names.AsSpan()) name = from.FixedText(NameUnits);
        int startLp = from.Int(), startHand = from.Int(), drawCount = from.Int(), options = from.Int();
        var players = new ReplayPlayer[playerCount];
        for (var i = 0; i < playerCount; i++) players[i] = new ReplayPlayer(names[i], ReadCards(ref from), ReadCards(ref from));
        var replay = new ClassicReplay
        {
            Seeds = seeds, StartLp = startLp, StartHand = startHand, DrawCount = drawCount, Options = (uint)options, Players = players,
        };
        replay.answers.Bytes(from.Rest());
        return replay;
    }

    private static void WriteCards(ref MessageWriter to, IReadOnlyList<int> codes)
    {
        to.Int(codes.Count);
        foreach (var code in codes) to.Int(code);
    }

    private static int[] ReadCards(ref MessageReader from) => from.Many<int>(from.Int()).ToArray();

    private static byte[] Decompress(ReadOnlySpan<byte> packed, ReadOnlySpan<byte> properties, int length)
    {
        if (length is < 0 or > MaxBodyLength) throw new InvalidDataException($"The replay claims to hold {length} bytes.");
        var body = new byte[length];
        using var stream = LzmaStream.Create(properties.ToArray(), new MemoryStream(packed.ToArray()), packed.Length, length);
        stream.ReadExactly(body);
        return body;
    }
}
