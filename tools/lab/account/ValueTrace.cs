using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>Follows the values of the face-up monsters, which change without a message of their own.</summary>
internal sealed class ValueTrace
{
    private const int IsNegated = 1;

    private readonly Dictionary<(int Player, int Zone), Values> known = [];

    private readonly record struct Values(int Code, int Attack, int Defence, int Level, bool IsNegated);

    public void Forget(Move move)
    {
        Forget(move.From);
        Forget(move.To);
    }

    /// <summary>Material has the place of the monster above it, which stays.</summary>
    private void Forget(CardPlace place)
    {
        if (place.IsIn(CardLocation.MonsterZone) && !place.IsOverlay) known.Remove((place.Controller, place.Sequence));
    }

    /// <summary>What has changed since the last time, each monster with its place. A new one is compared with its own values.</summary>
    public List<(CardPlace Place, string What)> Follow(UpdateData update)
    {
        var changes = new List<(CardPlace, string)>();
        var records = new MessageReader(update.Records);
        for (var zone = 0; CardQuery.TryRead(ref records, out var card); zone++)
        {
            if (card.Code == 0 || (card.Place.Position & CardPosition.FaceDown) != 0) continue;
            var now = new Values(card.Code, card.Attack, card.Defence, card.Level, (card.Status & IsNegated) != 0);
            if (!known.TryGetValue((update.Player, zone), out var before) || before.Code != card.Code)
                before = new Values(card.Code, card.BaseAttack, card.BaseDefence, card.Level, IsNegated: false);
            known[(update.Player, zone)] = now;
            if (now != before) changes.Add((card.Place, Difference(before, now)));
        }
        return changes;
    }

    private static string Difference(Values before, Values now)
    {
        var parts = new List<string>();
        if (now.Attack != before.Attack) parts.Add($"ATK {before.Attack} -> {now.Attack}");
        if (now.Defence != before.Defence) parts.Add($"DEF {before.Defence} -> {now.Defence}");
        if (now.Level != before.Level) parts.Add($"Level {before.Level} -> {now.Level}");
        if (now.IsNegated != before.IsNegated) parts.Add(now.IsNegated ? "is negated" : "is negated no more");
        return string.Join(", ", parts);
    }
}
