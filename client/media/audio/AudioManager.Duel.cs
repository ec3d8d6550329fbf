using Corvane3.Loop;

namespace Corvane3;

public sealed partial class AudioManager
{
    private static readonly string[] Results = ["BGM_VICTORY", "BGM_DEFEAT"];

    private IReadOnlyList<string> tracks = [];
    private BgmType state;
    private (string Field, IReadOnlyList<string> Tracks) prepared;

    /// <summary>The music of the field on which the duel takes place: normal, key card, climax.</summary>
    [Contract] public static IReadOnlyList<string> currentBGMs => Current?.tracks ?? [];

    [Contract] public static BgmType bgmState => Current?.state ?? BgmType.NORMAL;

    /// <summary>Chooses the music of a field by the name of its mat, and has it made while the table is laid.</summary>
    public static void PrepareBgm(string fieldName)
    {
        if (Current is not { } manager) return;
        manager.prepared = (fieldName, GetBgmsByFieldId(GetFieldIdByFieldName(fieldName)));
        manager.MakeAheadAsync(manager.prepared.Tracks).Forget();
    }

    /// <summary>Begins the music of a field by the name of its mat.</summary>
    public static void PlayBgmNormal(string filedName)
    {
        if (Current is not { } manager) return;
        manager.state = BgmType.NORMAL;
        manager.tracks = manager.prepared.Field == filedName ? manager.prepared.Tracks : GetBgmsByFieldId(GetFieldIdByFieldName(filedName));
        manager.prepared = default; // the next duel of a match draws its own
        PlayBGM(manager.tracks[0]);
        if (manager.tracks.Count == 1) manager.state = BgmType.CLIMAX; // there is nothing to change to
    }

    public static void PlayBgmKeyCard()
    {
        if (Current is not { state: BgmType.NORMAL } manager) return;
        manager.state = manager.tracks.Count == 2 ? BgmType.CLIMAX : BgmType.KEYCARD;
        if (manager.tracks.Count >= 2) PlayBGM(manager.tracks[1]);
    }

    public static void PlayBgmClimax()
    {
        if (Current is not { state: not BgmType.CLIMAX } manager) return;
        manager.state = BgmType.CLIMAX;
        if (manager.tracks.Count >= 2) PlayBGM(manager.tracks[Math.Min(2, manager.tracks.Count - 1)]);
    }

    public static void PlayRandomKeyCardBGM() => PlayBGM($"BGM_DUEL_KEYCARD_{Pick(bgms):D2}");

    /// <summary>
    /// Loads the music of a duel, one track after another, so that the first does not share the processor with those for later. Most are kept from an earlier
    /// duel.
    /// </summary>
    private async Task MakeAheadAsync(IEnumerable<string> duel)
    {
        foreach (var track in duel.Concat(Results)) await store!.LoadAsync(track);
    }
}
