using Corvane3.Net;
using Corvane3;

namespace Thimble;

/// <summary>A classic replay under the names by which replay screens and the in-process host read it.</summary>
public sealed class ZRP(ClassicReplay classic)
{
    public ClassicReplay Classic => classic;

    /// <summary>The second format, with eight seeds.</summary>
    public bool IsNew => classic.Seeds.Count == ClassicReplay.SeedCount;

    [Contract] public uint Seed => classic.Seeds[0];

    [Contract] public IReadOnlyList<uint> SeedsV2 => IsNew ? classic.Seeds : new uint[ClassicReplay.SeedCount];

    public int StartLp => classic.StartLp;

    public int StartHand => classic.StartHand;

    public int DrawCount => classic.DrawCount;

    public uint opt => classic.Options;

    public IReadOnlyList<PlayerData> playerData { get; } = [.. classic.Players.Select(player => new PlayerData(player.Name, player.Main, player.Extra))];

    /// <summary>The answers, in the order in which they were given.</summary>
    [Contract] public IEnumerable<byte[]> gameData => classic.Answers();

    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static ZRP Read(ReadOnlySpan<byte> file) => new(ClassicReplay.Read(file));

    public sealed record PlayerData(string name, IReadOnlyList<int> main, IReadOnlyList<int> extra);
}
