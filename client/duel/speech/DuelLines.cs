using Corvane3.Duel;
using Kestrel.Characters;

namespace Kestrel.Duel;

/// <summary>Chooses the lines of those who play now, and remembers what has been said in this duel.</summary>
public sealed class DuelLines(DuelSession session)
{
    /// <summary>One set for all seats: they share the stock lines, and two of them may be the same character.</summary>
    private readonly HashSet<string> spoken = [];

    /// <summary>A line of the corpus, or else one of the character's own table that needs no name which is unknown.</summary>
    public VoiceChoice Line(int side, string key, IReadOnlyList<CorpusEvent> events, int code, bool cardKnown, bool targetKnown, int maxChars)
    {
        if (Speaker(side) is not { } character) return VoiceChoice.None;
        var random = Corvane3.Loop.Frame.Random;
        var choice = VoiceLineStore.Get(character.voiceIds).Pick(
            events, VoicePlayer.CidOf(code), code, Speaker(1 - side)?.VoiceNumbers, spoken, maxChars, DuelMood.Of(session.State, side), random);
        if (choice.Found) return choice;
        var usable = OwnLines(character, key).Index()
            .Where(line => !string.IsNullOrWhiteSpace(line.Item) && (cardKnown || !line.Item.Contains("{0}")) && (targetKnown || !line.Item.Contains("{1}")))
            .ToList();
        if (usable.Count == 0) return VoiceChoice.None;
        var (index, text) = usable[random.Next(usable.Count)];
        return new VoiceChoice(text, LineTier.Generic, key: null, repeat: false, index);
    }

    /// <summary>The text of a line that a peer has named; null if this side's character has no such line here.</summary>
    public string? Resolve(int side, string? corpusKey, string? eventKey, int index)
    {
        if (Speaker(side) is not { } character) return null;
        if (corpusKey is not null) return VoiceLineStore.Get(character.voiceIds).TryGetText(corpusKey, out var line) ? line : null;
        return OwnLines(character, eventKey ?? "").ElementAtOrDefault(index) is { } text && !string.IsNullOrWhiteSpace(text) ? text : null;
    }

    public void Commit(string text) => spoken.Add(text);

    public Character? Speaker(int side) => session.Cast.CharacterAt(side, session.Cast.ActiveMember(side));

    private static List<string> OwnLines(Character character, string key) => character.lines.GetValueOrDefault(key) ?? [];
}
