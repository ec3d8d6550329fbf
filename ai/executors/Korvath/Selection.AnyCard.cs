using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The rows that are asked for every card.
public sealed partial class KorvathExecutor
{
    /// <summary>Tribute summons a monster only to get rid of the Cuckoo that the enemy has put on the bot's field.</summary>
    private bool AdvanceSummon()
    {
        var tributes = FaceupMonsters.FindAll(card => !card.IsDisabled() && card.IsCode(CuckooInTheVestry));
        if (Card.Level <= 4 || tributes.Count == 0) return false;
        if (Card.Level >= 7 && tributes.Count < 2)
        {
            if (Weakest(Bot.GetMonsters().Except(tributes)) is not { } other || other.GetDefensePower() > Card.Attack) return false;
            tributes.Add(other);
        }
        AI.SelectMaterials(tributes);
        return UseSummon();
    }

    /// <summary>Sets a large monster as the material on the field that the Wake needs for Three in One Coat.</summary>
    private bool MonsterSetForCoat()
    {
        if (Card.Level <= 4 || Bot.GetMonsterCount() > 0 || !Bot.HasInHandOrInSpellZone(ScorchveilWake) || !Bot.HasInExtra(ThreeInOneCoat)) return false;
        if (IsIdNegated(ThreeInOneCoat) || NegatedAsMonsterOnField || Enemy.IsFieldEmpty()) return false;
        return Triples([Card], Bot.Hand.FindAll(card => card.IsMonster())).Any(triple => triple.Exists(IsDragon)) && UseSummon();
    }

    /// <summary>Sets cards that will be useful on the enemy's turn, after the battle.</summary>
    private bool SpellSet()
    {
        if (IsBattleAhead || !IsWorthSetting()) return false;
        return SpellZones.Set(AI, Card);
    }

    private bool IsWorthSetting() => Card.Id switch
    {
        ScorchveilObjection => KorvathFusionsInGrave > 1 || HasKorvathFusion,
        ScorchveilHush => HasKorvathFusion,
        ScorchveilToast => Bot.HasInMonstersZone(MurkcrownNurse) || (InDeck(MurkcrownNurse) && SentThisTurn(KorvathInAshes)),
        ScorchveilKennel => Bot.HasInGraveyard(ScorchveilGuestBook) || HasHollowrift
            || (Bot.HasInHand(HollowriftDitchworm) && Enemy.Graveyard.Concat(Bot.Graveyard).Any(CanHollowriftBanish)),
        ScorchveilInvitation => InDeck(MurkcrownFool, MurkcrownNurse),
        _ => true,
    };

    protected override bool DefaultSetForCard53765052() => base.DefaultSetForCard53765052() && Place();

    /// <summary>Activates a floodgate or a borrowed card that has no row of its own in response to any enemy effect.</summary>
    private bool OtherCardEffect()
    {
        if (!(Card.Owner == 1 || Card.IsFloodgate()) || WouldBeNegated() || !DefaultNoExecutor() || Duel.LastChainPlayer != 1) return false;
        if (Util.GetLastChainCard() is { } last && last.IsFaceup() && IsInZone(last) && CardQueries.CanBeTargeted(last, true, CardType.Monster))
            AI.SelectCard(last);
        return true;
    }
}
