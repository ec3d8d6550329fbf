using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the searching, sending and summoning effects take. Conditions ask beforehand, prompts ask again with the cards on offer.
public sealed partial class KorvathExecutor
{
    /// <summary>The extra deck monster to send with the Alms, or null. With <paramref name="force"/>, also those that gain little.</summary>
    private ClientCard? AlmsFromTheCryptCost(IList<ClientCard> cards, bool force) => FirstOriginal(cards,
        (KorvathInEmbers, () => !SentThisTurn(KorvathInEmbers)),
        (CreedmarkAbbess, () => InDeck(KorvathsFiddler, MurkcrownNurse)),
        (KorvathInAshes, () => InDeck(MurkcrownNurse)),
        (KorvathInIron, () => InDeck(KorvathsStoat)),
        (KorvathInFeathers, () => Bot.Graveyard.Exists(IsRealKorvath)),
        (KorvathInCompany, () => force && InDeck(OneMoreForSupper, ScorchveilWedding)),
        (DragonOfTheChoirLoft, () => force));

    /// <summary>The code of the monster to summon with One More for Supper, or 0.</summary>
    private int OneMoreForSupperSpSummonTarget()
    {
        var korvathFuses = InDeck(Korvath) && CanFuseKorvath(Card);
        if (korvathFuses && GetProblematicEnemyMonster() != null) return Korvath;
        var hasPartner = Bot.Hand.Exists(card => card.IsMonster() && IsLightOrDark(card)) || Bot.GetMonsters().Any(Usable(IsLightOrDark));
        if (InDeck(KorvathsFiddler) && Bot.HasInExtra(DragonOfTheChoirLoft) && hasPartner) return KorvathsFiddler;
        return korvathFuses ? Korvath : 0;
    }

    private bool CanUnderstudySearch() => !Used(MurkcrownUnderstudy) && !IsIdNegated(MurkcrownUnderstudy);

    private bool CanDitchwormSend() => !Used(Second(HollowriftDitchworm)) && !IsIdNegated(HollowriftDitchworm);

    /// <summary>True if the Wedding is worth sending to the graveyard, since the Objection can recover it.</summary>
    private bool CanRecoverWedding() => Bot.HasInGraveyard(ScorchveilObjection) && InDeck(ScorchveilWedding);

    /// <summary>The monster to banish with the Tea Caddy, one that searches when it is banished. Null if there is none.</summary>
    private ClientCard? PutByInTheTeaCaddyTarget(IList<ClientCard> cards) => CardQueries.FirstOffered(cards,
        (MurkcrownUnderstudy, CanUnderstudySearch),
        (KorvathsJackdaw, () => !Used(Second(KorvathsJackdaw)) && !IsIdNegated(KorvathsJackdaw)));

    /// <summary>The monster to send with What the Peat Keeps, or null.</summary>
    private ClientCard? WhatThePeatKeepsTarget(IList<ClientCard> cards)
    {
        var wantsSpellSent = InDeck(ScorchveilObjection) || CanRecoverWedding();
        return CardQueries.FirstOffered(cards,
            (MurkcrownUnderstudy, CanUnderstudySearch),
            (HollowriftDitchworm, () => wantsSpellSent && CanDitchwormSend()),
            (KorvathsShadow, () => wantsSpellSent && !Used(KorvathsShadow) && !IsIdNegated(KorvathsShadow)),
            (Korvath, () => NeedsKorvathInGrave() && cards.Count(IsKorvath) >= (Bot.HasInHandOrInSpellZone(ScorchveilWedding) ? 2 : 1)));
    }

    private bool NeedsKorvathInGrave() => !Bot.HasInGraveyard(Korvath)
        && (Bot.HasInHand([ScorchveilEncore, ScorchveilWake]) || (Bot.HasInHand(KorvathsFiddler) && Bot.GetMonstersInMainZone().Count < 5));

    private ClientCard? ChoirLoftSendTarget(IList<ClientCard> cards)
    {
        var refills = CanRecoverWedding() || (InDeck(ScorchveilObjection) && WillHaveSpellToRecover());
        return FirstOriginal(cards,
            (HollowriftDitchworm, () => !Used(HollowriftDitchworm) && refills),
            (KorvathsShadow, () => !Used(KorvathsShadow) && refills),
            (KorvathInEmbers, CanEmbersFetch),
            (KorvathInAshes, () => !Used(KorvathInAshes) && !SentThisTurn(KorvathInAshes) && InDeck(MurkcrownNurse, Korvath)),
            (HollowriftElder, () => Bot.HasInMonstersZone([KorvathInEmbers, KorvathInAshes]) && CanElderPlace()),
            (KorvathInIron, () => !Used(KorvathInIron) && !SentThisTurn(KorvathInIron) && InDeck(KorvathsStoat)),
            (CreedmarkAbbess, () => InDeck(KorvathsFiddler, MurkcrownNurse)),
            (KorvathsShadow, Always));
    }

    /// <summary>True if the graveyard has or will have a spell or trap to recover, besides the Hush and the Toast if they return by themselves.</summary>
    private bool WillHaveSpellToRecover() =>
        Bot.Graveyard.Exists(card => IsScorchveilSpellOrTrap(card) && !(isFusionSentToGrave && card.IsCode(ScorchveilHush, ScorchveilToast)))
        || (!Used(KorvathsShadow) && !WouldBeBanished() && Bot.HasInHandOrInGraveyard(KorvathsShadow))
        || Duel.CurrentChain.Exists(card => IsOwn(card) && IsInGrave(card) && card.IsCode(HollowriftDitchworm));

    /// <summary>True if Korvath in Embers would fetch a card in this end phase after it was sent to the graveyard.</summary>
    private bool CanEmbersFetch() => !Used(Second(KorvathInEmbers)) && !SentThisTurn(KorvathInEmbers);

    private bool CanElderPlace() => InDeck(ScorchveilGuestBook, ScorchveilKennel);

    /// <summary>The tribute for the Elder: a monster that has an effect in the graveyard or will not attack any more. Null if there is none.</summary>
    private ClientCard? HollowriftElderSpSummonCost(IList<ClientCard> costList)
    {
        return FirstPassing(costList,
            card => card.IsCode(KorvathInEmbers) && !SentThisTurn(KorvathInEmbers),
            card => card.IsCode(HollowriftDitchworm) && !Used(Second(HollowriftDitchworm)) && !WouldBeBanished(),
            card => card.IsCode(KorvathInAshes) && IsIdle(card),
            card => card.IsCode(KorvathInCompany) && (IsIdle(card) || card.IsDisabled()),
            card => card.IsCode(KorvathsShadow) && IsIdle(card),
            card => card.IsCode(TwinGatecrasher) && card.IsDisabled() && CanElderPlace());

        bool IsIdle(ClientCard card) => Util.IsTurn1OrMain2() || card.GetDefensePower() < 2500;
    }
}
