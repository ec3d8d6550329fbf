using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Battle order, options, zones, questions and positions.
public sealed partial class KorvathExecutor
{
    private const int OptionAddToHand = SystemText.AddToHand, OptionSpecialSummon = SystemText.SpecialSummon, OptionSet = SystemText.SetCard;

    public override bool OnSelectHand() => true;

    /// <summary>Attacks with Korvath in Company first, then with the weakest monster.</summary>
    public override BattlePhaseAction? OnBattle(IList<ClientCard> attackers, IList<ClientCard> defenders)
    {
        if (defenders.Count == 0) return base.OnBattle(attackers, defenders);
        var order = WeakestFirst(attackers);
        order = [.. order.Where(card => card.IsCode(KorvathInCompany) && !card.IsDisabled()).Take(1).Union(order)];
        return Attacks.FirstInOrder(this, order, defenders) ?? base.OnBattle(attackers, defenders);
    }

    public override int OnSelectOption(IList<int> options)
    {
        if (Duel.GetCurrentSolvingChainInfo() is not { } link) return base.OnSelectOption(options);
        if (options.Count == 2 && options.Contains(OptionAddToHand) && options.Contains(OptionSpecialSummon))
        {
            if (link.IsCode(ScorchveilInvitation)) return HandOr(OptionSpecialSummon, ShouldStopSummoning() && !summoned && IsOwnTurn);
            if (fusionTarget != null && link.IsCode(MurkcrownDowager, KorvathInAshes, KorvathInIron))
                return HandOr(OptionSpecialSummon, !WantsSummoned(fusionTarget));
        }
        else if (link.IsCode(KorvathInEmbers) && fusionTarget is { Data: not null }) return HandOr(OptionSet, WantsInHand(fusionTarget));
        return base.OnSelectOption(options);

        int HandOr(int other, bool toHand) => options.IndexOf(toHand ? OptionAddToHand : other);
    }

    private bool WantsSummoned(ClientCard monster)
    {
        if (IsKorvath(monster)) return CanFuseKorvath();
        if (monster.IsCode(MurkcrownNurse, KorvathsStoat)) return !ShouldStopSummoning();
        if (monster.IsCode(MurkcrownFool)) return !Used(MurkcrownFool);
        return !ShouldStopSummoning() || summoned;
    }

    private bool WantsInHand(ClientCard spell)
    {
        if (IsOwnTurn && spell.IsOriginalCode(ScorchveilToast)) return CanPlayToast();
        if (IsOwnTurn && spell.IsOriginalCode(ScorchveilEncore)) return !usedAlms && CanEncore();
        var printed = spell.Data!;
        return !printed.HasType(CardType.Trap) && !(IsOwnTurn && (printed.HasType(CardType.QuickPlay) || Bot.Hand.Count > 5));
    }

    /// <summary>Chooses the extra monster zones first, and the main monster zones below them last.</summary>
    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (Duel.GetCurrentSolvingChainInfo() is { ActivatePlayer: 0 } link && link.IsCode(KorvathInIron)) return KorvathInIronMoveZone(available);
        if (player != 0 || location != CardLocation.MonsterZone) return base.OnSelectPlace(cardId, player, location, available);
        return ZoneOrder.First(available, ZoneOrder.ExtraZonesFirst(Bot));
    }

    /// <summary>The flag of the free zone in whose column Korvath in Iron destroys the most; -1 if none is worth it.</summary>
    private int KorvathInIronMoveZone(int available = 0, ClientCard? selfCard = null) => Enumerable.Range(0, 5)
        .Where(zone => Bot.MonsterZone[zone] == null && (available < 1 || (available & 1 << zone) != 0) && KorvathInIronDestroyValue(zone, selfCard) > 0)
        .OrderByDescending(zone => KorvathInIronDestroyValue(zone, selfCard)).Select(zone => 1 << zone).FirstOrDefault(-1);

    private int KorvathInIronDestroyValue(int zoneId, ClientCard? selfCard = null)
    {
        if (zoneId is < 0 or > 4) return 0;
        var value = 0;
        if (zoneId is 1 or 3)
        {
            var (ownExtra, enemyExtra) = zoneId == 1 ? (5, 6) : (6, 5);
            if (Bot.MonsterZone[ownExtra] is { } own && own != selfCard && own.IsFaceup()) value = -5;
            if (Enemy.MonsterZone[enemyExtra]?.IsFaceup() == true) value += 2;
        }
        if (Bot.SpellZone[zoneId]?.IsFaceup() == true) value--;
        var facing = SpellZones.Facing(zoneId);
        if (Enemy.MonsterZone[facing] is { } monster && monster.IsFaceup()) value += monster.IsFloodgate() || monster.IsMonsterDangerous() ? 6 : 1;
        if (Enemy.SpellZone[facing] is { } spell && spell.IsFaceup()) value += spell.IsFloodgate() ? 6 : 1;
        return value;
    }

    public override bool OnSelectYesNo(int desc)
    {
        if (Asks(ScorchveilToast, 2)) return !WouldBeBanished() && !(fusionTarget?.IsOriginalCode(KorvathsJackdaw) == true && HasKorvathFusion);
        if (Asks(KorvathInFeathers, 2))
            return Enemy.GetMonsterCount() > 0 || Bot.GetMonsters().Exists(card => card.IsOriginalCode(MurkcrownFool) || card.IsOriginalCode(KorvathsStoat));
        if (Asks(CreedmarkAbbess, 2)) return Enemy.GetMonsters().Concat(Enemy.GetSpells()).Any(card => card.IsFaceup() && !card.IsDisabled());
        if (Asks(ScorchveilEncore, 0))
        {
            encoreMaterials.RemoveAll(card => !IsInHandOrMonsterZone(card));
            return FindEncoreFusion(Bot.ExtraDeck, AnyFusion, MaterialsByAttack(), encoreMaterials) != null;
        }
        if (Asks(KorvathInIron, 2) && Duel.GetCurrentSolvingChainCard() is { } iron) return KorvathInIronDestroyValue(iron.Sequence) > 0;
        return base.OnSelectYesNo(desc);

        bool Asks(int code, int text) => desc == AIUtil.GetStringId(code, text);
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions)
    {
        // The second monster that White revives goes to the enemy.
        var isGift = Duel.GetCurrentSolvingChainCard()?.IsCode(KorvathInWhite) == true && ++whitePositionPrompts >= 2;
        if ((isGift && !IsEndPhase) || Positions.PrefersDefense(Util, cardId)) return CardPosition.FaceUpDefence;
        return base.OnSelectPosition(cardId, positions);
    }

    private void SelectSpellZone(ClientCard? card = null, bool avoidImpermanence = false) =>
        AI.SelectPlace(SpellZones.Choose(Duel, card ?? Card, avoidImpermanence, negatedColumns));

    /// <summary>Pre-loads a safe zone for the current card. Always returns true.</summary>
    private bool Place()
    {
        SelectSpellZone(Card, true);
        return true;
    }
}
