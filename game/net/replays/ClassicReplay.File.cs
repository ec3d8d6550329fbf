using Corvane3.Rules.Messages;
using SharpCompress.Common;

namespace Corvane3.Net;

public sealed partial class ClassicReplay
{
    private const int NameUnits = 20;

    /// <summary>Messages count the cards of a pile in one byte.</summary>
    private const int MaxCards = byte.MaxValue;

    /// <summary>Writes the second format, uncompressed.</summary>
    public byte[] Write()
    {
        var body = new MessageWriter();
        WriteBody(ref body);

        var file = new MessageWriter();
        file.Bytes(ReplayHeader.SecondFormat);
        file.Int(Config.ClientVersion);
        file.Int(IsTag ? ReplayHeader.TagFlag : 0);
        file.Int((int)Seeds[0]);
        file.Int(body.Length);
        file.Int(0);
        file.Bytes(new byte[ReplayHeader.PropertiesLength]);
        foreach (var seed in Seeds) file.Int((int)seed);
        file.Bytes(new byte[ReplayHeader.ReservedLength]);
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

    internal static string[] ReadNames(ref MessageReader body, int count)
    {
        var names = new string[count];
        foreach (ref var name in names.AsSpan()) name = body.FixedText(NameUnits);
        return names;
    }

    internal static int[] ReadCards(ref MessageReader body) => body.Int() is >= 0 and <= MaxCards and var count
        ? body.Many<int>(count).ToArray()
        : throw new InvalidDataException("A deck of the replay is too large.");

    private static ClassicReplay ReadFile(ReadOnlySpan<byte> file)
    {
        var header = ReplayHeader.Read(file);
        var body = new MessageReader(header.Body);
        var names = ReadNames(ref body, header.PlayerCount);
        int startLp = body.Int(), startHand = body.Int(), drawCount = body.Int(), options = body.Int();
        var players = new ReplayPlayer[names.Length];
        for (var i = 0; i < names.Length; i++) players[i] = new ReplayPlayer(names[i], ReadCards(ref body), ReadCards(ref body));
        if (startLp < 0 || startHand is < 0 or > MaxCards || drawCount is < 0 or > MaxCards)
            throw new InvalidDataException($"No duel begins with {startLp} life points, {startHand} cards and {drawCount} to draw.");
        var replay = new ClassicReplay
        {
            Seeds = header.Seeds ?? [header.Seed], StartLp = startLp, StartHand = startHand, DrawCount = drawCount,
            Options = (uint)options, Players = players,
        };
        replay.answers.Bytes(body.Rest());
        return replay;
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

    private static void WriteCards(ref MessageWriter to, IReadOnlyList<int> codes)
    {
        to.Int(codes.Count);
        foreach (var code in codes) to.Int(code);
    }
}
