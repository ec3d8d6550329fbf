using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Fuses one strong monster from the deck: with the spell itself, or by linking two small monsters into one that copies the spell.</summary>
[Deck("Scalvard", "AI_Scalvard")]
public sealed class ScalvardExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int BoggartWhoLeavesANote = 26202165;
        public const int KiteFlyersSpool = 72291078;
        public const int ScalvardSafetyLamp = 31226177;
        public const int BoggartWhoShowsYouRound = 10802915;
        public const int PageWhoTagsAlong = 91646304;
        public const int FootnoteToTheLastRow = 97631303;
        public const int HareInTheHearth = 60303245;
        public const int SpiderInTheLedger = 98978921;
        public const int StareFromTheOldWorkings = 63519819;
        public const int WrenBehindTheChimney = 14558127;
        public const int MothAtTheWindow = 23434538;
        public const int ScalvardPitWhelp = 67300516;
        public const int PianoTunersVan = 50588353;
        public const int ThingThatHumsInTheSump = 96334243;
        public const int PaperKiteToken = 72291079;
        public const int Ildreth = 46986414;
        public const int StruckFromTheParishBook = 24224830;
        public const int AFingerOnTheLips = 10045474;
        public const int TheQuietBell = 40605147;
        public const int Scalvard = 37818794;
        public const int HighWindOnWashingDay = 18144506;
        public const int WordSentDownTheShaft = 92353449;
        public const int HandshakeAtThePithead = 6172122;
        public const int JumpOnWhileItMoves = 1845204;
        public const int WhatThePeatKeeps = 81439173;
        public const int WhoeverAnswersFirst = 83764718;
        public const int BindweedGoBetween = 70369116;
        public const int SecondReading = 11827244;
        public const int Coalwing = 74677422;
    }

    /// <summary>All spell zones but the middle one.</summary>
    private const int TrapZones = Zones.z0 | Zones.z1 | Zones.z3 | Zones.z4;

    private static readonly int[] HareMaterials = [CardId.BoggartWhoLeavesANote, CardId.KiteFlyersSpool];

    private static readonly int[] BindweedMaterials =
    [
        CardId.ScalvardSafetyLamp, CardId.BoggartWhoLeavesANote, CardId.BoggartWhoShowsYouRound, CardId.PageWhoTagsAlong,
        CardId.KiteFlyersSpool, CardId.FootnoteToTheLastRow, CardId.HareInTheHearth, CardId.SpiderInTheLedger, CardId.StareFromTheOldWorkings,
        CardId.WrenBehindTheChimney, CardId.MothAtTheWindow, CardId.ScalvardPitWhelp, CardId.PianoTunersVan,
    ];

    private static readonly int[] VanMaterials =
    [
        CardId.PageWhoTagsAlong, CardId.KiteFlyersSpool, CardId.WrenBehindTheChimney, CardId.ThingThatHumsInTheSump, CardId.PaperKiteToken,
        CardId.Ildreth, CardId.ScalvardSafetyLamp, CardId.BoggartWhoLeavesANote, CardId.BoggartWhoShowsYouRound, CardId.FootnoteToTheLastRow,
        CardId.HareInTheHearth, CardId.SpiderInTheLedger, CardId.StareFromTheOldWorkings, CardId.MothAtTheWindow, CardId.ScalvardPitWhelp,
    ];

    // What has happened this turn.
    private bool usedSpool;
    private bool usedHandshake;

    public ScalvardExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, CardId.StruckFromTheParishBook, DefaultCard24224830);
        AddExecutor(ExecutorType.Activate, CardId.AFingerOnTheLips, DefaultCard10045474);
        AddExecutor(ExecutorType.Activate, CardId.TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, CardId.Scalvard, ScalvardEffectToNegate);
        AddExecutor(ExecutorType.Activate, CardId.MothAtTheWindow, DefaultCard23434538);

        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay);
        AddExecutor(ExecutorType.Activate, CardId.Scalvard, ScalvardEffectToDestroy);
        AddExecutor(ExecutorType.Activate, CardId.StareFromTheOldWorkings, StareFromTheOldWorkingsEffect);
        AddExecutor(ExecutorType.Activate, CardId.WordSentDownTheShaft, WordSentDownTheShaftEffect);
        AddExecutor(ExecutorType.Activate, CardId.HandshakeAtThePithead, HandshakeAtThePitheadEffect);
        AddExecutor(ExecutorType.Repos, MonsterRepos);

        AddExecutor(ExecutorType.Summon, CardId.BoggartWhoShowsYouRound, BoggartWhoShowsYouRoundSummon);
        AddExecutor(ExecutorType.Activate, CardId.BoggartWhoShowsYouRound, BoggartWhoShowsYouRoundEffect);
        AddExecutor(ExecutorType.Summon, CardId.BoggartWhoLeavesANote, BoggartWhoLeavesANoteSummon);
        AddExecutor(ExecutorType.Activate, CardId.BoggartWhoLeavesANote, BoggartWhoLeavesANoteEffect);
        AddExecutor(ExecutorType.Summon, CardId.KiteFlyersSpool);
        AddExecutor(ExecutorType.Activate, CardId.KiteFlyersSpool, KiteFlyersSpoolEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.HareInTheHearth, HareInTheHearthSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.ScalvardSafetyLamp, ScalvardSafetyLampSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.SpiderInTheLedger, SpiderInTheLedgerSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PageWhoTagsAlong);
        AddExecutor(ExecutorType.Activate, CardId.JumpOnWhileItMoves, JumpOnWhileItMovesEffect);
        AddExecutor(ExecutorType.Summon, CardId.ScalvardPitWhelp);
        AddExecutor(ExecutorType.Summon, CardId.PageWhoTagsAlong, SummonForMaterial);
        AddExecutor(ExecutorType.Summon, CardId.WrenBehindTheChimney, SummonForMaterial);
        AddExecutor(ExecutorType.Summon, CardId.MothAtTheWindow, SummonForMaterial);
        AddExecutor(ExecutorType.Activate, CardId.WhatThePeatKeeps, WhatThePeatKeepsEffect);
        AddExecutor(ExecutorType.Activate, CardId.WhoeverAnswersFirst, WhoeverAnswersFirstEffect);
        AddExecutor(ExecutorType.Activate, CardId.FootnoteToTheLastRow, FootnoteToTheLastRowEffect);
        AddExecutor(ExecutorType.Summon, CardId.FootnoteToTheLastRow, SummonForMaterial);

        AddExecutor(ExecutorType.SpSummon, CardId.PianoTunersVan, PianoTunersVanSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PianoTunersVan, PianoTunersVanEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.BindweedGoBetween, BindweedGoBetweenSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.SecondReading, SecondReadingEffect);
        AddExecutor(ExecutorType.Activate, CardId.BindweedGoBetween, BindweedGoBetweenEffect);

        AddExecutor(ExecutorType.SpellSet, CardId.AFingerOnTheLips, TrapSet);
        AddExecutor(ExecutorType.SpellSet, CardId.TheQuietBell, TrapSet);
        AddExecutor(ExecutorType.MonsterSet, CardId.BoggartWhoLeavesANote);
    }

    private bool HasBindweed => Bot.HasInMonstersZone(CardId.BindweedGoBetween, true);

    private bool WantsBindweed => !HasBindweed && Bot.HasInExtra(CardId.BindweedGoBetween);

    private bool HasGreatMonster => Bot.HasInMonstersZone([CardId.Scalvard, CardId.Coalwing]);

    private bool HasDragonInGrave => Bot.Graveyard.Exists(card => card.HasRace(CardRace.Dragon));

    private bool IsCounterEffect => ActivateDescription == -1 || ActivateDescription == AIUtil.GetStringId(CardId.Scalvard, 1);

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        usedSpool = usedHandshake = false;
        base.OnNewTurn();
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) => CardQueries.IsWeak(cardId) ? CardPosition.FaceUpDefence : 0;

    /// <summary>Keeps the zones free that link monsters point to.</summary>
    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available) =>
        location == CardLocation.MonsterZone ? available & ~Bot.GetLinkedZones() : 0;

    /// <summary>True if one more monster would complete the link material.</summary>
    private bool LacksLinkMaterial()
    {
        if (!WantsBindweed || Bot.GetMonsters().Exists(card => card.Level >= 8)) return false;
        return Bot.GetMonsterCount() == 0 ? Bot.Hand.Exists(card => card.Level < 5) : Bot.GetMonsterCount() < 2;
    }

    /// <summary>Negates the opponent's effects.</summary>
    private bool ScalvardEffectToNegate() => IsCounterEffect && Duel.LastChainPlayer == 1 && ChooseIds(CardId.ScalvardPitWhelp, CardId.KiteFlyersSpool);

    /// <summary>Always destroys the best enemy monster.</summary>
    private bool ScalvardEffectToDestroy() => !IsCounterEffect && StareFromTheOldWorkingsEffect();

    /// <summary>Always activates, against the best enemy monster.</summary>
    private bool StareFromTheOldWorkingsEffect()
    {
        AI.SelectCard(Util.GetBestEnemyMonster());
        return true;
    }

    /// <summary>Searches for the fusion spell, unless it is in the hand or the cost would take the last dragon.</summary>
    private bool WordSentDownTheShaftEffect()
    {
        var takesLastDragon = Bot.GetRemainingCount(CardId.ScalvardPitWhelp, 1) == 0
            && Bot.GetRemainingCount(CardId.Coalwing, 2) == 1 && !Bot.HasInHand(CardId.Coalwing);
        return !Bot.HasInHand(CardId.HandshakeAtThePithead) && !takesLastDragon && ChooseIds(CardId.ScalvardPitWhelp);
    }

    /// <summary>Fuses from the deck; a second time only if a zone and a Coalwing are left.</summary>
    private bool HandshakeAtThePitheadEffect()
    {
        var hasCoalwing = Bot.GetRemainingCount(CardId.Coalwing, 2) > 0 || Bot.HasInHand(CardId.Coalwing);
        if (HasGreatMonster && (Util.GetBotAvailZonesFromExtraDeck() == 0 || !hasCoalwing)) return false;
        AI.SelectMaterials(CardLocation.Deck);
        usedHandshake = true;
        return true;
    }

    /// <summary>Fuses from the graveyard; a second time only if a zone and a dragon there are left.</summary>
    private bool SecondReadingEffect()
    {
        if (HasGreatMonster && (Util.GetBotAvailZonesFromExtraDeck() == 0 || !HasDragonInGrave)) return false;
        AI.SelectMaterials(CardLocation.Grave);
        return true;
    }

    /// <summary>Summons the Guide if the deck has a Boggart for him to summon.</summary>
    private bool BoggartWhoShowsYouRoundSummon() => !IsNegated
        && (Bot.GetRemainingCount(CardId.BoggartWhoShowsYouRound, 2) > 0 || Bot.GetRemainingCount(CardId.BoggartWhoLeavesANote, 2) > 0);

    /// <summary>Always activates: summons the Boggart Who Leaves a Note.</summary>
    private bool BoggartWhoShowsYouRoundEffect() => ChooseIds(CardId.BoggartWhoLeavesANote);

    /// <summary>Always summons the Boggart.</summary>
    private bool BoggartWhoLeavesANoteSummon() => true;

    /// <summary>Always activates: searches for the Page as a partner for the Hare, else for a hand trap that is missing.</summary>
    private bool BoggartWhoLeavesANoteEffect()
    {
        var hasPage = Bot.HasInHand(CardId.PageWhoTagsAlong);
        if (Bot.HasInMonstersZone(CardId.HareInTheHearth) && !hasPage) return ChooseIds(CardId.PageWhoTagsAlong);
        if (!Bot.HasInHand(CardId.MothAtTheWindow)) return ChooseIds(CardId.MothAtTheWindow);
        if (!Bot.HasInHand(CardId.WrenBehindTheChimney)) return ChooseIds(CardId.WrenBehindTheChimney);
        if (!Bot.HasInHand(CardId.FootnoteToTheLastRow)) return ChooseIds(CardId.FootnoteToTheLastRow);
        return hasPage ? ChooseIds(CardId.WrenBehindTheChimney, CardId.MothAtTheWindow, CardId.PageWhoTagsAlong) : ChooseIds(CardId.PageWhoTagsAlong);
    }

    /// <summary>Always makes the token; uses the other effect only in a turn without one.</summary>
    private bool KiteFlyersSpoolEffect()
    {
        if (ActivateDescription != -1) return !usedSpool;
        usedSpool = true;
        return true;
    }

    /// <summary>Summons the Hare from a normal summoned monster that has an effect in the graveyard.</summary>
    private bool HareInTheHearthSpSummon() => Bot.GetMonsters().Exists(card =>
        card.IsCode(HareMaterials) && !card.IsSpecialSummoned) && ChooseMaterials(HareMaterials, 1);

    /// <summary>Never summons the Safety Lamp, which is not worth a dragon.</summary>
    private bool ScalvardSafetyLampSpSummon() => false;

    /// <summary>Summons the Spider from the kite token.</summary>
    private bool SpiderInTheLedgerSpSummon() => ChooseMaterials([CardId.PaperKiteToken], 1);

    /// <summary>Summons the Van from two materials if there is no Bindweed.</summary>
    private bool PianoTunersVanSpSummon() => !HasBindweed && ChooseMaterials(VanMaterials, 2);

    /// <summary>Always activates; in the bot's own turn the Van summons the Spool.</summary>
    private bool PianoTunersVanEffect() => IsEnemyTurn || ChooseIds(CardId.KiteFlyersSpool);

    /// <summary>Summons the Bindweed from any two small monsters, if none is on the field.</summary>
    private bool BindweedGoBetweenSpSummon() => !HasBindweed && ChooseMaterials(BindweedMaterials, 2);

    /// <summary>Copies the fusion spell, with material from the deck.</summary>
    private bool BindweedGoBetweenEffect()
    {
        if (IsNegated || ActivateDescription == AIUtil.GetStringId(CardId.BindweedGoBetween, 0)) return false;
        AI.SelectCard(CardId.HandshakeAtThePithead);
        AI.SelectMaterials(CardLocation.Deck);
        return true;
    }

    /// <summary>Activates the Jump if link material is missing. Its monster removes an enemy monster if there is one.</summary>
    private bool JumpOnWhileItMovesEffect() =>
        LacksLinkMaterial() && ChooseIds(Enemy.GetMonsterCount() == 0 ? CardId.ThingThatHumsInTheSump : CardId.StareFromTheOldWorkings);

    /// <summary>Summons a monster that is better kept in the hand, but only as the second material or if the Footnote follows.</summary>
    private bool SummonForMaterial() => WantsBindweed
        && (Bot.GetMonsters().Count(card => (card.HasType(CardType.Effect) || card.IsTuner()) && card.Level < 8) == 1
            || Bot.HasInHand(CardId.FootnoteToTheLastRow));

    /// <summary>Sends the missing half of a graveyard fusion to the graveyard, or the Spool for its token.</summary>
    private bool WhatThePeatKeepsEffect()
    {
        if (usedHandshake) return false;
        if (Bot.HasInHand(CardId.SecondReading) && Bot.HasInGraveyard(CardId.Ildreth) != HasDragonInGrave)
            return HasDragonInGrave ? ChooseIds(CardId.Ildreth) : ChooseIds(CardId.ScalvardPitWhelp, CardId.Coalwing);
        return LacksLinkMaterial() && ChooseIds(CardId.KiteFlyersSpool);
    }

    /// <summary>Revives Scalvard, or link material if some is missing.</summary>
    private bool WhoeverAnswersFirstEffect()
    {
        if (Bot.HasInGraveyard(CardId.Scalvard)) return ChooseIds(CardId.Scalvard);
        return LacksLinkMaterial() && ChooseIds(
            CardId.BindweedGoBetween, CardId.BoggartWhoLeavesANote, CardId.StareFromTheOldWorkings,
            CardId.KiteFlyersSpool, CardId.PageWhoTagsAlong, CardId.WrenBehindTheChimney);
    }

    /// <summary>Summons the Footnote to a small board before the fusion; on the field it trades a fusion card that could not be used.</summary>
    private bool FootnoteToTheLastRowEffect()
    {
        if (IsNegated) return false;
        int[] spare = [CardId.WordSentDownTheShaft, CardId.HandshakeAtThePithead];
        if (Card.Location != CardLocation.Hand) return Bot.HasInHand(spare) && ChooseIds(spare);
        if (usedHandshake || Bot.GetMonsterCount() > 1) return false;
        AI.SelectOption(1);
        AI.SelectYesNo(true);
        return true;
    }

    /// <summary>Sets traps, but keeps the last card in the hand to pay for a negation.</summary>
    private bool TrapSet()
    {
        if (HasGreatMonster && Bot.GetHandCount() == 1) return false;
        AI.SelectPlace(TrapZones);
        return true;
    }

    /// <summary>Flips every set monster.</summary>
    private bool MonsterRepos() => Card.IsFacedown() || DefaultMonsterRepos();
}
