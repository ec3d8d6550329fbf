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

    /// <summary>Agrees if the first monster, where there is one, and the listed ones make a pair that leaves a zone for the link.</summary>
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

    /// <summary>A starter stands alone.</summary>
    private bool Card60303245Summon()
    {
        if (Bot.GetMonsters() is not [var starter] || !starter.IsCode(Starters)) return false;
        AI.SelectMaterials(starter);
        return true;
    }

    /// <summary>There is a card to discard and a Sleepwalker to fetch.</summary>
    private bool Card3679218Summon()
    {
        if (Bot.Hand.Count == 0 || Bot.GetRemainingCount(DirgewrightSleepwalker, 2) <= 0) return false;
        AI.SelectPlace(Zones.ExtraMonsterZones);
        return true;
    }

    /// <summary>Unless negated.</summary>
    private bool Card3679218Effect() => !IsNegated && ChooseIds(HandCosts);

    /// <summary>The Dream of the Well can follow.</summary>
    private bool Card2857636Summon() =>
        Card3679218Summon() && Bot.HasInExtra(BadDreamOfTheWell)
        && (ChooseMaterials(ThatchMaterials, 2) || ChooseMaterials([.. ThatchMaterials, .. ThatchReserve], 2));

    /// <summary>There is a floodgate, or cards to spare; one card stays in the hand for the Dream of the Well.</summary>
    private bool Card2857636Effect()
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

    /// <summary>The Rocket and the Tackle-Dragon can follow.</summary>
    private bool Card50588353SummonFirst() =>
        Bot.HasInExtra(TackleDragon) && (Bot.HasInHand(RocketInAMilkChurn) || Bot.GetRemainingCount(RocketInAMilkChurn, 1) > 0)
        && ChooseMaterials(VanMaterials, 2);

    /// <summary>Two weak monsters are left over.</summary>
    private bool Card50588353SummonSecond() =>
        LinkPair(Bot.MonsterZone.GetFirstMatchingFaceupCard(card => card.IsCode(VanTuners)), VanPartners, card => card.Attack <= 1700);

    /// <summary>Always: for the Rocket.</summary>
    private bool Card50588353Effect() => ChooseIds(RocketInAMilkChurn);

    /// <summary>The Dream of the Well has brought the Sleepwalker.</summary>
    private bool Card30741503SummonFirst() => ChooseMaterials([BadDreamOfTheWell, DirgewrightSleepwalker], 2);

    /// <summary>No attack is to come: she takes what is left over, and the Organ, so that it can be revived.</summary>
    private bool Card30741503SummonSecond()
    {
        if (!Util.IsTurn1OrMain2() || Bot.HasInMonstersZone(DirgewrightChiefMourner)) return false;
        var organ = Bot.HasInGraveyard(DirgewrightGreatOrgan) ? null : Bot.MonsterZone.GetFirstMatchingFaceupCard(card => card.IsCode(DirgewrightGreatOrgan));
        return LinkPair(organ, MournerMaterials, card => card.Level is >= 1 and <= 7);
    }

    /// <summary>Always: for the Chapel in the bot's turn, for the Last Chord in the enemy's.</summary>
    private bool Card30741503Effect()
    {
        AI.SelectCard(DirgewrightSleepwalker);
        AI.SelectNextCard(IsOwnTurn ? DirgewrightChapelOfRest : DirgewrightLastChord);
        return true;
    }

    /// <summary>Always, and by choice from the Chief Mourner and the Drummer Boy.</summary>
    private bool Card26692769Summon()
    {
        var monsters = Bot.GetMonsters();
        var drummer = monsters.Where(card => card.IsCode(DirgewrightDrummerBoy)).Take(1);
        AI.SelectMaterials([.. monsters.Where(card => card.IsCode(DirgewrightChiefMourner)), .. drummer]);
        AI.SelectPlace(Zones.ExtraMonsterZones);
        return true;
    }

    /// <summary>A hushed monster cannot be attacked, so effects remove it first.</summary>
    private ClientCard? GetCard25542642Target() => Enemy.GetMonsters().Find(card => card.OwnTargets.Exists(source => source.IsCode(PallbearersHush)));

    /// <summary>Destroying needs a target; the other effect sets the Coat if the Rocket lacks a level 4, else the Hush.</summary>
    private bool Card26692769Effect()
    {
        if (MayBeEffect(0))
        {
            if ((GetCard25542642Target() ?? Util.GetBestEnemyCard(false, true)) is not { } target) return false;
            Card26692769Target = target;
            return Choose(target);
        }
        AI.SelectCard(PallbearerInACloak);
        AI.SelectNextCard(Bot.HasInMonstersZone(RocketInAMilkChurn) && !Bot.MonsterZone.ContainsMonsterWithLevel(4) ? CoatThatStoodUp : PallbearersHush);
        return true;
    }

    /// <summary>Always; it only notes the summon.</summary>
    private bool Card93854893Summon()
    {
        Card93854893Summoned = true;
        return true;
    }

    /// <summary>It removes a threat, else takes back the Drummer Boy, else removes anything; and it lets the bot's own moves destroy it.</summary>
    private bool Card93854893Effect()
    {
        const int Remove = 0, Attach = 1;
        if (ActivateDescription == SystemText.ReplaceDestruction)
            return !(Duel.Phase is DuelPhase.Main1 or DuelPhase.Main2 && Duel.CurrentChain.Count == 0) && ChooseIds(DirgewrightDrummerBoy);

        var target = FirstSpared(GetCard25542642Target(), Util.GetProblematicEnemyMonster(), Util.GetProblematicEnemySpell());
        if (target == null && Bot.HasInBanished(DirgewrightDrummerBoy))
        {
            AI.SelectOption(Attach);
            return ChooseIds(DirgewrightDrummerBoy);
        }
        target ??= FirstSpared([.. Enemy.GetMonsters(), .. Enemy.GetSpells()]);
        AI.SelectOption(Choose(target) ? Remove : Attach);
        return true;

        ClientCard? FirstSpared(params ClientCard?[] cards) => Array.Find(cards, card => card != null && card != Card26692769Target);
    }

    /// <summary>Always; outside a chain it is the choice of a link to equip.</summary>
    private bool Card27548199Effect() => Duel.CurrentChain.Count > 0 || ChooseIds(BadDreamOfThatch, PianoTunersVan);

    /// <summary>It sheds levels until it makes eight with a non-tuner, and summons unless the last link is the bot's.</summary>
    private bool Card68431965Effect()
    {
        if (!MayBeEffect(0)) return Duel.LastChainPlayer != 0;
        if (HasNonTuner(3) && Bot.GetRemainingCount(MothAtTheWindow, 3) > 0) return ChooseIds(MothAtTheWindow);
        if (HasNonTuner(4))
            return ChooseIds(PallbearerInACloak, PallbearerInShoes, RagAndBoltMan, DirgewrightDrummerBoy, WrenBehindTheChimney, MournerAtTheGate);
        return HasNonTuner(5) ? ChooseIds(DirgewrightHarper, KnightWhoDigsAhead, JapelingBarker) : Card81439173Effect();

        bool HasNonTuner(int level) => FaceupMonsters.Exists(card => !card.IsTuner() && card.Level == level);
    }

    /// <summary>A battle is to come, and weak monsters make up its rating.</summary>
    private bool Card85289965Summon()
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

    /// <summary>It halves whatever it attacks; for its second attack it waits until an own monster has attacked, if it has one.</summary>
    private bool Card85289965Effect()
    {
        if (MayBeEffect(1))
        {
            Card85289965Used = true;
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
