using System.Globalization;
using Corvane3;
using Corvane3.Data;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Sound;
using Corvane3.Loop;
using Corvane3.Media;
using Corvane3.UI;
using Kestrel.Characters;

namespace Kestrel.Duel;

/// <summary>Holds the voice tables of the two duelists chosen in the settings, and plays their labels with subtitles and expressions.</summary>
public sealed class VoicePlayer(DuelSession session, KelCoreUI hud)
{
    private const int UsualFace = 1;
    private const float FaceLead = 0.1f;

    /// <summary>Cards that voice tables know under the code of another print.</summary>
    private static readonly (int Code, int Print)[] VoicedPrints = [(89631139, 89631141), (46986414, 46986417)];

    private readonly Speaker[] speakers = [Speaker.Nobody, Speaker.Nobody];

    public static int GetCidDefaultAltCard(int code)
    {
        var alias = CardsManager.Find(code)?.Alias;
        return Array.Find(VoicedPrints, card => card.Code == code || card.Code == alias).Print is > 0 and var print ? print : code;
    }

    /// <summary>The id under which voice files know a card; 0 for none.</summary>
    public static int CidOf(int code) => code > 0 && GetCidDefaultAltCard(code) is var print && Cid2Zdk.GetCID(print) is var cid && cid != print ? cid : 0;

    /// <summary>Whether a side leads or trails, by the halves and quarters of the life points at the start.</summary>
    public static int LeadingState(int own, int other, int lpLimit)
    {
        var (half, quarter) = (lpLimit / 2, lpLimit / 4);
        if (own >= half) return other < half ? VoiceInfo.Leading : VoiceInfo.Even;
        if (other >= half || own < quarter) return VoiceInfo.Trailing;
        return other < quarter ? VoiceInfo.Leading : VoiceInfo.Even;
    }

    public VoicesData Table(int side) => speakers[side].Voices;

    /// <summary>The number by which the other side's lines address this one.</summary>
    public int NumberOf(int side) => int.TryParse(speakers[side].Id, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>Follows the settings. It is done at once unless a duelist or the language has changed.</summary>
    public async Task LoadData()
    {
        var (language, catalog, files) = (Language.GetConfig(), Program.instance.Assets.Duelists, VoiceLineStore.Files);
        for (var side = 0; side < speakers.Length; side++)
        {
            var id = DuelCharacters.VoiceId(side);
            if (speakers[side].Id == id && speakers[side].Language == language) continue;
            speakers[side] = await Task.Run(() =>
            {
                var source = catalog.GetCharacterOriginalId(id);
                return new Speaker(id, language, files.Table(source), files.Subtitles(source, language));
            });
            session.Token.ThrowIfCancellationRequested();
            hud.Avatars.SetCharacterFace(id, UsualFace, isNear: side == 0);
        }
    }

    /// <summary>Ends with the showing. A part without a clip is left out, and its subtitle with it.</summary>
    public async Task PlayVoiceAsync(IReadOnlyList<VoiceData> voices)
    {
        var clips = await Task.WhenAll(voices.Select(LoadParts));
        foreach (var (voice, parts) in voices.Zip(clips))
        {
            if (voice.delay > 0) await session.Delay(voice.delay);
            foreach (var (number, clip) in parts.Index())
            {
                if (session.IsOver || !session.Setup.NeedVoice) return;
                if (clip is null) Log.Warn($"Voice File {VoiceClips.PathOf(voice.name, number)} not Found!");
                else await PlayPart(voice, number, clip);
            }
        }
    }

    private Task<SoundClip?[]> LoadParts(VoiceData voice) => Task.WhenAll(
        Enumerable.Range(0, Math.Clamp(Table(voice.Side).GetVoiceNum(voice.name), 0, VoiceClips.MaxParts))
            .Select(part => VoiceClips.LoadAsync(voice.name, part)));

    private Task PlayPart(VoiceData voice, int number, SoundClip clip)
    {
        var (side, name) = (voice.Side, $"{voice.name}_{number}");
        if ((speakers[side].GetLine(name) ?? speakers[1 - side].GetLine(name)) is { text: { } text } line)
        {
            hud.SpeechOf(side).ShowSubtitle(CharacterChat.Fill(text, null, null), clip.Seconds, line.frame);
            hud.Avatars.SetCharacterFace(speakers[side].Id, line.face, isNear: side == 0);
            hud.Avatars.SetCharacterFace(speakers[side].Id, UsualFace, isNear: side == 0, Math.Max(0, (float)clip.Seconds - FaceLead));
        }
        AudioManager.PlayVoice(clip);
        return voice.wait ? session.Delay(clip.Seconds) : Task.CompletedTask;
    }

    /// <summary>A queued label. With <paramref name="wait"/> the next one starts when it has ended.</summary>
    public readonly record struct VoiceData(int Side, string name, bool wait, float delay);

    private sealed record Speaker(string Id, string Language, VoicesData Voices, LinesData Lines)
    {
        public static Speaker Nobody { get; } = new("", "", VoicesData.Empty, new LinesData());

        public LineInfo? GetLine(string part) => Lines.info?.GetValueOrDefault(part);
    }
}
