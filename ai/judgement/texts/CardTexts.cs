using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using Corvane3.Data;
using Kestrel.Bot;

namespace Auton.Game.AI;

/// <summary>What the cards of a data folder say, in English whatever language the seats use. Each text is read once.</summary>
internal sealed partial class CardTexts
{
    private static readonly ConditionalWeakTable<DataFolder, CardTexts> Libraries = [];
    private static readonly CardText NoText = new("");

    private readonly Lazy<NamedCards> english;
    private readonly Lazy<Dictionary<string, int>> sets;
    private readonly ConditionalWeakTable<NamedCard, CardText> texts = [];
    private readonly ConditionalWeakTable<NamedCard, MaterialText> materials = [];

    private CardTexts(DataFolder folder) => (english, sets) = (new(() => LoadEnglish(folder)), new(() => LoadSets(folder)));

    public static CardTexts Current => Libraries.GetOrAdd(DataFolder.Current, folder => new CardTexts(folder));

    /// <summary>
    /// What a card does; in its own text if the English database lacks the card. Headings are left out, and so are the materials, which are the first line
    /// of a card of the extra deck: they speak of monsters that no effect touches.
    /// </summary>
    public CardText Of(NamedCard? card) => card == null ? NoText : texts.GetValue(card, Read);

    /// <summary>The attack that a monster would gain if it came to this side: from the open spells, traps and scales, and from what it takes up.</summary>
    public int GainOn(ClientField side, NamedCard? monster) => monster == null ? 0
        : Of(monster).GainFromArms + side.GetSpells().Where(card => card.IsAtWork()).Sum(card => Of(card.Data).GainOf(monster, side));

    /// <summary>True if a monster on this side could attack past others.</summary>
    public bool PassesMonsters(ClientCard monster, ClientField side) => Of(monster.Data).PassesMonsters(monster, side.GetSpells()
        .Where(card => card.IsFaceup() && card.Data != null).Select(card => EnglishOf(card.Data!).Name));

    /// <summary>True if the monster's battles destroy nobody.</summary>
    public bool FightsInVain(ClientCard monster) => !monster.IsDisabled() && Of(monster.Data).FightsInVain;

    /// <summary>True if the monster, or what it wears, hurts the other player through a defender.</summary>
    public bool Pierces(ClientCard monster) => (!monster.IsDisabled() && Of(monster.Data).Pierces)
        || monster.EquipCards.Exists(worn => !worn.IsDisabled() && Of(worn.Data).LetsWearerPierce);

    /// <summary>True if the monster wears something that keeps traps from it.</summary>
    public bool IsTrapProof(ClientCard monster) => monster.EquipCards.Exists(worn => !worn.IsDisabled() && Of(worn.Data).KeepsTrapsFrom(monster));

    /// <summary>
    /// True if an open card on this side, or one that the monster wears or is held by, keeps effects from destroying it.
    /// A pendulum monster protects others only as a scale.
    /// </summary>
    public bool IsShielded(ClientCard monster, ClientField side) => monster.InMonsterZone() && monster.Data is { } data
        && (monster.EquipCards.Concat(monster.OwnTargets).Any(worn => !worn.IsDisabled() && Of(worn.Data).ShieldsWearer)
            || side.GetSpells().Concat(side.GetMonsters().Where(card => !card.Is(CardType.Pendulum)))
                .Any(card => card.IsAtWork() && Of(card.Data).Shields(data)));

    /// <summary>True if the first monster, when it is normal summoned or later, could bring the other from the hand.</summary>
    public bool Calls(NamedCard? monster, NamedCard? other) => other != null && Of(monster).Calls(other);

    /// <summary>True if the monster, normal summoned now, would bring or revive a card, fill the graveyard, or take a card from the opponent.</summary>
    public bool ActsWhenSummoned(NamedCard? monster, ClientField bot, ClientField enemy) => Of(monster) is var text && text.WhenSummoned switch
    {
        CardText.Arrival.Fetches or CardText.Arrival.FillsGraveyard or CardText.Arrival.BringsToken => true,
        CardText.Arrival.Revives => bot.GetGraveyardMonsters().Exists(fallen => fallen.Data is { } data && text.Finds(data)),
        CardText.Arrival.HitsSpell => enemy.GetSpellCount() > 0,
        CardText.Arrival.HitsMonster => enemy.GetMonsterCount() > 0,
        _ => false,
    };

    /// <summary>True if the first card could revive the other in place of strengthening a monster.</summary>
    public bool Revives(NamedCard? card, ClientCard other) => Of(card).RevivedSet is { Length: > 0 } set
        && other.Location == CardLocation.Grave && other.Is(CardType.Monster) && IsOf(other.Data, set);

    /// <summary>True if the card belongs to the set that a text names. Where that is no known set, the card has it in its English name.</summary>
    public bool IsOf(NamedCard? card, string set) => card != null && (set.Length == 0
        || (sets.Value.TryGetValue(set, out var code) ? card.HasSetcode(code) : EnglishOf(card).Name.Contains(set, StringComparison.Ordinal)));

    /// <summary>False if the text of a monster of the extra deck rules this card out as its material.</summary>
    public bool MayBecome(NamedCard? material, NamedCard? monster) =>
        material == null || monster == null || materials.GetValue(monster, card => new(EnglishOf(card))).Allows(material);

    public static CardText Read(string text, bool isExtraCard)
    {
        var effects = Divider().Split(Heading().Replace(text, ""));
        if (isExtraCard) effects[^1] = effects[^1][(effects[^1].IndexOf('\n') + 1)..];
        return new(string.Concat(effects));
    }

    private CardText Read(NamedCard card) => Read(EnglishOf(card).Description, card.IsExtraCard());

    private NamedCard EnglishOf(NamedCard card) => english.Value.Find(card.Id) ?? card;

    private static NamedCards LoadEnglish(DataFolder folder)
    {
        var path = CardStore.DatabasePath(folder, Language.English, "cards.cdb");
        return File.Exists(path) ? NamedCards.Load([path]) : NamedCards.Empty;
    }

    private static Dictionary<string, int> LoadSets(DataFolder folder)
    {
        var path = folder.PathOf($"Data/locales/{Language.English}/strings.conf");
        var strings = new StringTable(File.Exists(path) ? File.ReadAllText(path) : "");
        return strings.SetNames.DistinctBy(set => set.Name).ToDictionary(set => set.Name, set => set.Code);
    }

    /// <summary>What stands above the text: the scale, or in the speed format the number of the print and the attack of a whole Maximum monster.</summary>
    [GeneratedRegex(@"\A(?:Pendulum Scale: .*\n\[ Pendulum Effect \]\r?\n|\w+/\w+-\w+\r?\n(?:Maximum ATK .*\n)?)")]
    private static partial Regex Heading();

    /// <summary>What parts the effect of a scale from that of the monster.</summary>
    [GeneratedRegex(@"-+\r?\n\[ (?:Monster Effect|Flavor Text) \]\r?\n")]
    private static partial Regex Divider();
}
