using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.HexworkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Summons and battle positions.
public sealed partial class HexworkExecutor
{
    private static readonly int[] LampPair = [SleepingPartner, LampBoyOnCall];

    private bool HasCardToDiscard => Bot.Hand.Exists(card => card != Card);

    /// <summary>Summons the apprentice if its effect can replace it by a senior.</summary>
    private bool ApprenticeSummon()
    {
        var summons = !replacedApprentices.Contains(Card.Id) && SpellsInHand.Count > 0 && CheckRemainInDeck(Seniors) > 0;
        summoned |= summons;
        return summons;
    }

    /// <summary>Summons a small Hexwork monster if it lets spells return to the hand in the end phase.</summary>
    private bool HexworkSummonToRecycle()
    {
        var summons = IsSmallHexwork(Card) && CountRecyclable(false, true) > 0 && !HasFaceupHexwork;
        summoned |= summons;
        return summons;
    }

    /// <summary>Summons a monster that completes the materials of a link summon.</summary>
    private bool SummonForLink()
    {
        if (Card.Level > 4) return false;
        var bossMaterials = ScytheTailMaterials(Card);
        var link = bossMaterials.Count > 2 ? ScytheTail
            : BadDreamOfHoovesMaterials(Card).Count > 1 ? BadDreamOfHooves
            : BadDreamOfThatchMaterials(Card).Count > 1 ? BadDreamOfThatch
            : FindZoneForEye(Card) != -1 ? EyeInTheKnothole
            : IsHareNeeded(Card) ? HareInTheHearth : 0;
        summoned = link != 0;
        if (summoned) Logger.DebugWriteLine($"Summon for Card{link}.");
        LogNames(bossMaterials);
        return summoned;
    }

    private static bool DoMaterialsFit(int rating, int minCount, List<ClientCard> list, bool needsTuner = false)
    {
        var sum = list.Sum(card => card.HasType(CardType.Link) ? card.LinkCount : 1);
        return list.Count >= minCount && (sum == rating || rating == sum + list.Count) && (!needsTuner || list.Exists(card => card.IsTuner()));
    }

    /// <summary>
    /// The materials for a link summon: the Lamp-Boy and his partner, who leave in the end phase anyway, then the weakest monsters that can be spared.
    /// </summary>
    private List<ClientCard> FindLinkMaterials(int rating, int minCount, bool needsTuner, ClientCard? extra)
    {
        var monsters = FaceupMonsters;
        var list = monsters.FindAll(card => card.IsCode(LampPair));
        if (extra != null) monsters.Add(extra);
        var (discards, best) = (CountDiscardableSpells(), Util.GetBestAttack(Enemy));
        var pool = new Queue<ClientCard>(monsters.Except(list).Where(IsSpare).OrderBy(card => card.Attack));
        while (!DoMaterialsFit(rating, minCount, list, needsTuner))
        {
            if (!pool.TryDequeue(out var next)) return [];
            list.Add(next);
        }
        return list;

        bool IsSpare(ClientCard card) =>
            !(IsHexwork(card) && (discards > 1 || card.Level > 4)) && card.Attack < best && !(card.HasType(CardType.Link) && card.LinkCount > 2);
    }

    private List<ClientCard> ScytheTailMaterials(ClientCard? included = null)
    {
        var materials = FindLinkMaterials(4, 3, false, included);
        return Util.GetOneEnemyBetterThanMyBest() != null || CardQueries.TotalAttack(materials) < 3000 ? materials : [];
    }

    private List<ClientCard> BadDreamOfHoovesMaterials(ClientCard? included = null)
    {
        var materials = FindLinkMaterials(3, 2, false, included);
        return (GetProblematicCard(true, true) != null ? HasCardToDiscard : CardQueries.TotalAttack(materials) < 2200) ? materials : [];
    }

    private List<ClientCard> BadDreamOfThatchMaterials(ClientCard? included = null)
    {
        var materials = FindLinkMaterials(2, 2, true, included);
        return (Util.GetProblematicEnemySpell() != null ? HasCardToDiscard : CardQueries.TotalAttack(materials.Take(2)) < 1900) ? materials : [];
    }

    /// <summary>The zone from which the Eye would point at the strongest monster that beats the bot's, or -1.</summary>
    private int FindZoneForEye(ClientCard? included = null)
    {
        if (CountDiscardableSpells() > 1) return -1;
        var (best, result) = (Util.GetBestAttack(Bot), -1);
        foreach (var (theirs, ours) in new[] { (6, 1), (5, 3), (3, 5), (1, 6) })
        {
            if (Enemy.MonsterZone[theirs] is not { } rival || rival.Attack <= best || !CardQueries.IsOpenToMonsters(rival)) continue;
            var isUsable = ours < 5 ? rival.HasLinkMarker(CardLinkMarker.Top) : Enemy.MonsterZone[11 - ours] == null;
            if (isUsable && Bot.MonsterZone[ours] is null or { Level: 1 }) (best, result) = (rival.Attack, ours);
        }
        return result;
    }

    /// <summary>True if the Hare should send an apprentice to the graveyard, since a level 7 monster in the hand cannot be summoned yet.</summary>
    private bool IsHareNeeded(ClientCard? included = null) =>
        CountDiscardableSpells() <= 1 && Bot.HasInHand(ImportantHexworks)
        && Bot.MonsterZone.Append(included).Any(card => card?.IsCode(HexworkDarner, HexworkErrandGirl) == true);

    /// <summary>Summons a level 8 monster with the Lamp-Boy and his partner.</summary>
    private bool Level8SpSummon() => Array.TrueForAll(LampPair, id => Bot.HasInMonstersZone(id)) && LinkUp(LampPair);

    /// <summary>Summons the Tackle-Dragon with the Lamp-Boy and his partner if the graveyard has a link monster to equip.</summary>
    private bool TackleDragonSpSummon() => Bot.Graveyard.Exists(card => card.HasType(CardType.Link)) && Level8SpSummon();

    /// <summary>Summons the Landlady with the Lamp-Boy and his partner if there is a second Lamp-Boy or the Lodger for her effects.</summary>
    private bool LandladyOfTheLampHouseSpSummon() => (Bot.HasInHand(LampBoyOnCall) || Bot.HasInMonstersZone(LodgerWhoIsNeverIn)) && Level8SpSummon();

    // Each of these four waits for its check to find material.
    private bool ScytheTailSpSummon() => ChooseMaterials(ScytheTailMaterials());

    private bool BadDreamOfHoovesSpSummon() => ChooseMaterials(BadDreamOfHoovesMaterials());

    private bool BadDreamOfThatchSpSummon() => ChooseMaterials(BadDreamOfThatchMaterials());

    private bool PianoTunersVanSpSummon() =>
        CheckRemainInDeck(LampBoyOnCall, WrenBehindTheChimney) > 0 && ChooseMaterials(FindLinkMaterials(2, 2, needsTuner: true, extra: null));

    /// <summary>Link summons the Hare if an apprentice is needed in the graveyard.</summary>
    private bool HareInTheHearthSpSummon() => IsHareNeeded() && LinkUp([HexworkDarner, HexworkErrandGirl]);

    /// <summary>Link summons the Eye if it can point at a strong monster.</summary>
    private bool EyeInTheKnotholeSpSummon()
    {
        var zone = FindZoneForEye();
        Logger.DebugWriteLine($"EyeInTheKnothole summon check: {zone}");
        if (zone == -1) return false;
        AI.SelectPlace(1 << zone);
        return Bot.MonsterZone[zone] is { Level: 1 } occupant ? ChooseMaterials([occupant]) : LinkUp([HexworkErrandGirl]);
    }

    private bool LinkUp(int[] ids)
    {
        AI.SelectMaterials(ids);
        return true;
    }

    /// <summary>Turns monsters to defense if every enemy monster beats the bot's best, including the bonus from the Old Mistress, else to attack.</summary>
    private bool MonsterRepos()
    {
        var plus = GetOldMistressBonus(true, true);
        Logger.DebugWriteLine($"self_attack of {Card.Name ?? "X"}: {Card.Attack + 1}");
        var own = Power(Card) + 1;
        if (Card.IsFaceup() && Card.IsDefense() && own <= 1) return false;
        var isOutmatched = Util.IsAllEnemyBetterThanValue(Bot.GetMonsters().Select(Power).Append(0).Max(), true);
        return isOutmatched ? Card.IsAttack() : Card.IsDefense() && own >= Card.Defense;

        int Power(ClientCard card) => card.Attack + (IsHexwork(card) ? plus : 0);
    }
}
