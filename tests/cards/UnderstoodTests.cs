using ArcanSharp.KelWrapper;
using Auton.Game.AI;
using Kestrel.Bot;

namespace Corvane3.Tests.Cards;

/// <summary>
/// Opponents learn from its English text what a card does. "understood.txt" holds what they know of each, so that no card is played worse because it says the
/// same in other words.
/// </summary>
public sealed class UnderstoodTests
{
    private static readonly string Known = Path.Combine(Repository.Root, "tests/cards/understood.txt");

    private static readonly string Now = Path.Combine(Repository.Root, "build/understood.txt");

    /// <summary>What matters only of a card that removes others.</summary>
    private static readonly string[] Details = [nameof(CardText.HitsMonsters), nameof(CardText.HitsBackrow)];

    [Fact]
    public void Opponents_understand_every_card_as_before()
    {
        var facts = CardTexts.All.Codes.Order().Select(code => (Card: $"{code} {CardTexts.All.NameOf(code)}", Facts: FactsOf(code)))
            .Where(card => card.Facts.Count > 0).ToList();
        File.WriteAllLines(Now, facts.Select(card => $"{card.Card}: {string.Join(", ", card.Facts)}"));

        var known = File.ReadLines(Known).Select(line => line.Split(": ")).ToDictionary(line => line[0], line => line[^1].Split(", "));
        var read = facts.ToDictionary(card => card.Card, card => card.Facts);
        var changes = from card in known.Keys.Union(read.Keys)
                      let before = known.GetValueOrDefault(card, [])
                      let after = read.GetValueOrDefault(card, [])
                      where !before.ToHashSet().SetEquals(after)
                      select $"{card}: no longer understood: {string.Join(", ", before.Except(after))}; new: {string.Join(", ", after.Except(before))}";
        Assert.True(!changes.Any(), $"If this is meant, copy build/understood.txt to tests/cards.\n{string.Join('\n', changes)}");
    }

    private static List<string> FactsOf(int code)
    {
        CardTexts.All.TryGet(code, out var data);
        var text = Auton.Game.AI.CardTexts.Read(CardTexts.All.TextOf(code), new Card(data, 0).IsExtraCard());
        var facts = from property in typeof(CardText).GetProperties()
                    orderby property.Name
                    where property.Name != nameof(CardText.IsSelfScopedRemoval) // only a journal tells it
                    where text.RemovesFromField || !Details.Contains(property.Name)
                    let value = property.GetValue(text)
                    where value is true or CardText.Arrival and not CardText.Arrival.DoesNothing or > 0 and not int.MaxValue
                        or string { Length: > 0 } or EffectModel
                    select value is true ? property.Name : $"{property.Name}={value}";
        var (gain, gainOfNormal) = (text.EquipGain(isNormal: false), text.EquipGain(isNormal: true));
        return gain > 0 ? [.. facts, $"EquipGain={gain}/{gainOfNormal}"] : [.. facts];
    }
}
