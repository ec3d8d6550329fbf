using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.DirgewrightExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class DirgewrightExecutor
{
    private static readonly int[] Starters = [RocketInAMilkChurn, PallbearerInACloak, PallbearerInShoes];
    private static readonly int[] VanTuners = [BogDragonThatTakesHalf, WrenBehindTheChimney, MournerAtTheGate, RocketInAMilkChurn];

    private static readonly int[] VanMaterials =
    [
        BogDragonThatTakesHalf, WrenBehindTheChimney, MournerAtTheGate, AerolanceToken, JapelingUnderstudy, AerolanceKindling, RagAndBoltMan,
        KnightWhoDigsAhead, JapelingBarker, DirgewrightHarper, DirgewrightDrummerBoy, PallbearerInACloak, PallbearerInShoes,
    ];

    private static readonly int[] VanPartners =
    [
        AerolanceToken, CoatThatStoodUp, AerolanceKindling, RagAndBoltMan, KnightWhoDigsAhead, DirgewrightHarper, DirgewrightDrummerBoy,
        PallbearerInACloak, PallbearerInShoes,
    ];

    private static readonly int[] ThatchMaterials =
    [
        RocketInAMilkChurn, PianoTunersVan, AerolanceToken, CoatThatStoodUp, RagAndBoltMan, AerolanceKindling, KnightWhoDigsAhead, JapelingBarker,
        JapelingUnderstudy,
    ];

    private static readonly int[] ThatchReserve =
    [
        DirgewrightDrummerBoy, DirgewrightHarper, BogDragonThatTakesHalf, RocketInAMilkChurn, WrenBehindTheChimney, MournerAtTheGate,
        PallbearerInShoes, PallbearerInACloak, MothAtTheWindow, HareInTheHearth,
    ];

    private static readonly int[] MournerMaterials =
    [
        DirgewrightSleepwalker, PallbearerInShoes, PallbearerInACloak, DirgewrightDrummerBoy, DirgewrightHarper, RagAndBoltMan, PianoTunersVan,
        AerolanceKindling, BadDreamOfTheWell, KnightWhoDigsAhead,
    ];

    /// <summary>
    /// Pre-loads two link materials: the first monster, if given, and monsters with the listed codes. False if they make no pair that leaves a zone for
    /// the link monster.
    /// </summary>
    private bool LinkPair(ClientCard? first, int[] codes, Func<ClientCard, bool> isCandidate)
    {
        List<ClientCard> pair = first == null ? [] : [first];
        foreach (var code in codes)
        {
            if (Bot.MonsterZone.GetFirstMatchingFaceupCard(card => card.IsCode(code) && isCandidate(card)) is not { } next) continue;
            pair.Add(next);
            if (pair.Count < 2) continue;
            if (Util.GetBotAvailZonesFromExtraDeck(pair) != 0)
            {
                AI.SelectMaterials(pair);
                return true;
            }
            pair.Remove(next);
        }
        return false;
    }

    /// <summary>Link summons the Hare if a starter is the bot's only monster.</summary>
    private bool HareInTheHearthSpSummon()
    {
        if (Bot.GetMonsters() is not [var starter] || !starter.IsCode(Starters)) return false;
        AI.SelectMaterials(starter);
        return true;
    }

    /// <summary>Link summons Bad Dream of the Well if there is a card to discard and a Sleepwalker in the deck.</summary>
    private bool BadDreamOfTheWellSpSummon()
    {
        if (Bot.Hand.Count == 0 || Bot.GetRemainingCount(DirgewrightSleepwalker, 2) <= 0) return false;
        AI.SelectPlace(Zones.ExtraMonsterZones);
        return true;
    }

    /// <summary>Activates Bad Dream of the Well, unless it is negated.</summary>
    private bool BadDreamOfTheWellEffect() => !IsNegated && ChooseIds(HandCosts);

    /// <summary>Link summons Bad Dream of Thatch if Bad Dream of the Well can follow.</summary>
    private bool BadDreamOfThatchSpSummon() =>
        BadDreamOfTheWellSpSummon() && Bot.HasInExtra(BadDreamOfTheWell)
        && (ChooseMaterials(ThatchMaterials, 2) || ChooseMaterials([.. ThatchMaterials, .. ThatchReserve], 2));

    /// <summary>Activates Bad Dream of Thatch against a floodgate, or if there are cards to spare. Keeps a card for Bad Dream of the Well.</summary>
    private bool BadDreamOfThatchEffect()
    {
        if (IsNegated) return false;
        var floodgate = Enemy.SpellZone.GetFloodgate();
        var unlocked = Enemy.GetSpells().Find(card => !card.OwnTargets.Exists(source => source.IsCode(JapelingFootlights)));
        var hasSpares = Bot.Hand.Count(card => card.IsCode(HandCosts)) >= 2;
        if (!(hasSpares && unlocked != null) && (floodgate == null || Bot.Hand.Count < 2)) return false;
        AI.SelectCard(HandCosts);
        AI.SelectNextCard(floodgate ?? unlocked);
        return true;
    }

    /// <summary>Link summons Piano Tuner's Van if the Rocket and the Tackle-Dragon can follow.</summary>
    private bool PianoTunersVanSpSummonFirst() =>
        Bot.HasInExtra(TackleDragon) && (Bot.HasInHand(RocketInAMilkChurn) || Bot.GetRemainingCount(RocketInAMilkChurn, 1) > 0)
        && ChooseMaterials(VanMaterials, 2);

    /// <summary>Link summons Piano Tuner's Van with two weak monsters that are left over.</summary>
    private bool PianoTunersVanSpSummon() =>
        LinkPair(Bot.MonsterZone.GetFirstMatchingFaceupCard(card => card.IsCode(VanTuners)), VanPartners, card => card.Attack <= 1700);

    /// <summary>Summons Rocket in a Milk Churn with the effect of Piano Tuner's Van.</summary>
    private bool PianoTunersVanEffect() => ChooseIds(RocketInAMilkChurn);

    /// <summary>Link summons the Chief Mourner with Bad Dream of the Well and the Sleepwalker that it has summoned.</summary>
    private bool DirgewrightChiefMournerSpSummonFirst() => ChooseMaterials([BadDreamOfTheWell, DirgewrightSleepwalker], 2);

    /// <summary>
    /// Link summons the Chief Mourner with leftover monsters when the bot will not attack any more. Uses the Organ too, so that it can be summoned from
    /// the graveyard.
    /// </summary>
    private bool DirgewrightChiefMournerSpSummon()
    {
        if (!Util.IsTurn1OrMain2() || Bot.HasInMonstersZone(DirgewrightChiefMourner)) return false;
        var organ = Bot.HasInGraveyard(DirgewrightGreatOrgan) ? null : Bot.MonsterZone.GetFirstMatchingFaceupCard(card => card.IsCode(DirgewrightGreatOrgan));
        return LinkPair(organ, MournerMaterials, card => card.Level is >= 1 and <= 7);
    }

    /// <summary>Activates the Chief Mourner; sets the Chapel on the bot's turn and the Last Chord on the opponent's.</summary>
    private bool DirgewrightChiefMournerEffect()
    {
        AI.SelectCard(DirgewrightSleepwalker);
        AI.SelectNextCard(IsOwnTurn ? DirgewrightChapelOfRest : DirgewrightLastChord);
        return true;
    }

    /// <summary>Link summons the Pace Setter, if possible with the Chief Mourner and the Drummer Boy.</summary>
    private bool PallbearerWhoSetsThePaceSpSummon()
    {
        var monsters = Bot.GetMonsters();
        var drummer = monsters.Where(card => card.IsCode(DirgewrightDrummerBoy)).Take(1);
        AI.SelectMaterials([.. monsters.Where(card => card.IsCode(DirgewrightChiefMourner)), .. drummer]);
        AI.SelectPlace(Zones.ExtraMonsterZones);
        return true;
    }

    /// <summary>The enemy monster under the bot's Pallbearer's Hush, or null. It cannot be attacked, so effects should remove it first.</summary>
    private ClientCard? GetPallbearersHushTarget() => Enemy.GetMonsters().Find(card => card.OwnTargets.Exists(source => source.IsCode(PallbearersHush)));

    /// <summary>Activates the Pace Setter to destroy a card, or to set the Coat if the Rocket needs a level 4 monster, else the Hush.</summary>
    private bool PallbearerWhoSetsThePaceEffect()
    {
        if (MayBeEffect(0))
        {
            if ((GetPallbearersHushTarget() ?? Util.GetBestEnemyCard(false, true)) is not { } target) return false;
            paceSetterTarget = target;
            return Choose(target);
        }
        AI.SelectCard(PallbearerInACloak);
        AI.SelectNextCard(Bot.HasInMonstersZone(RocketInAMilkChurn) && !Bot.MonsterZone.ContainsMonsterWithLevel(4) ? CoatThatStoodUp : PallbearersHush);
        return true;
    }

    /// <summary>Always summons the Great Organ, and records it.</summary>
    private bool DirgewrightGreatOrganSpSummon()
    {
        summonedOrgan = true;
        return true;
    }

    /// <summary>
    /// When summoned, the Organ removes a threat, or takes the Drummer Boy as material, or removes any card. It survives destruction, unless the bot
    /// itself causes it.
    /// </summary>
    private bool DirgewrightGreatOrganEffect()
    {
        const int Remove = 0, Attach = 1;
        if (ActivateDescription == SystemText.ReplaceDestruction)
            return !(Duel.Phase is DuelPhase.Main1 or DuelPhase.Main2 && Duel.CurrentChain.Count == 0) && ChooseIds(DirgewrightDrummerBoy);

        var target = FirstSpared(GetPallbearersHushTarget(), Util.GetProblematicEnemyMonster(), Util.GetProblematicEnemySpell());
        if (target == null && Bot.HasInBanished(DirgewrightDrummerBoy))
        {
            AI.SelectOption(Attach);
            return ChooseIds(DirgewrightDrummerBoy);
        }
        target ??= FirstSpared([.. Enemy.GetMonsters(), .. Enemy.GetSpells()]);
        AI.SelectOption(Choose(target) ? Remove : Attach);
        return true;

        ClientCard? FirstSpared(params ClientCard?[] cards) => Array.Find(cards, card => card != null && card != paceSetterTarget);
    }

    /// <summary>Always activates the Tackle-Dragon; outside of a chain it equips a link monster.</summary>
    private bool TackleDragonEffect() => Duel.CurrentChain.Count > 0 || ChooseIds(BadDreamOfThatch, PianoTunersVan);

    /// <summary>Reduces the Comet's level to reach 8 with another monster. Synchro summons with it, unless the last chain link is the bot's own.</summary>
    private bool CometThatShedsItsTailEffect()
    {
        if (!MayBeEffect(0)) return Duel.LastChainPlayer != 0;
        if (HasNonTuner(3) && Bot.GetRemainingCount(MothAtTheWindow, 3) > 0) return ChooseIds(MothAtTheWindow);
        if (HasNonTuner(4))
            return ChooseIds(PallbearerInACloak, PallbearerInShoes, RagAndBoltMan, DirgewrightDrummerBoy, WrenBehindTheChimney, MournerAtTheGate);
        return HasNonTuner(5) ? ChooseIds(DirgewrightHarper, KnightWhoDigsAhead, JapelingBarker) : WhatThePeatKeepsEffect();

        bool HasNonTuner(int level) => FaceupMonsters.Exists(card => !card.IsTuner() && card.Level == level);
    }

    /// <summary>Link summons Scythe-Tail before an attack if weak monsters are enough as material.</summary>
    private bool ScytheTailSpSummon()
    {
        if (Util.IsTurn1OrMain2()) return false;
        var materials = new List<ClientCard>();
        var weak = FaceupMonsters.Where(card => card.HasType(CardType.Effect) && card.Attack <= 2000);
        foreach (var card in weak.OrderByDescending(card => card.Attack))
            if (Rating() < 4) materials.Add(card);
        if (Rating() < 4 || Util.GetBotAvailZonesFromExtraDeck(materials) == 0) return false;
        AI.SelectMaterials(materials);
        return true;

        int Rating() => materials.Count + (materials.Exists(card => card.LinkCount == 2) ? 1 : 0);
    }

    /// <summary>
    /// Always halves the attack of the monster that Scythe-Tail attacks. For a second attack, turns a monster of the bot that has attacked, or else an
    /// enemy monster.
    /// </summary>
    private bool ScytheTailEffect()
    {
        if (MayBeEffect(1))
        {
            usedScytheTail = true;
            return true;
        }
        if (IsOwnTurn && (Util.IsTurn1OrMain2() || Duel.Phase == DuelPhase.End)) return false;
        var own = Bot.GetMonsters().FindAll(CanKneel);
        return Choose(own.Count > 0
            ? own.Find(card => card.Attacked && !card.IsShouldNotBeTarget())
            : Enemy.GetMonsters().Find(card => CanKneel(card) && !card.IsShouldNotBeTarget()));

        static bool CanKneel(ClientCard card) => card.IsAttack() && !card.HasType(CardType.Link);
    }
}
