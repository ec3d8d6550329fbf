namespace Corvane3;

public sealed partial class AudioManager
{
    private IReadOnlyList<string> tracks = [];
    private BgmType state;

    /// <summary>The music of the field on which the duel takes place: normal, key card, climax.</summary>
    [Contract] public static IReadOnlyList<string> currentBGMs => Current?.tracks ?? [];

    [Contract] public static BgmType bgmState => Current?.state ?? BgmType.NORMAL;

    /// <summary>Begins the music of a field by the name of its mat.</summary>
    public static void PlayBgmNormal(string filedName)
    {
        if (Current is not { } manager) return;
        manager.state = BgmType.NORMAL;
        manager.tracks = GetBgmsByFieldId(GetFieldIdByFieldName(filedName));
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
}
