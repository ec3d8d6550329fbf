using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CloisteriaExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The cards that are no Cloisterias.
public sealed partial class CloisteriaExecutor
{
    /// <summary>The extra deck cards to banish for Pawning the Best Spoons, in order. Each row takes one more copy if at least this many are left.</summary>
    private static readonly (int Id, int MinCopies)[] PawnOrder =
    [
        (SluiceAtTheTopOfTheDale, 1), (TitheOwl, 1), (OwletOfTheTitheBarn, 1), (HollowVigilBailiff, 1), (CloisteriaSacristan, 2),
        (CloisteriaLibrarian, 1), (CloisteriaAbbess, 3), (CloisteriaSacristan, 1), (PowderMonkeyOfTheQuarry, 1), (CloisteriaPrioress, 2),
        (CloisteriaChoir, 2), (CloisteriaAbbess, 2), (CloisteriaChoir, 1), (CloisteriaPrioress, 1), (CloisteriaAbbess, 1),
    ];

    private bool CanIgnoreChainedMoth => EnemyChainedLast && Util.GetLastChainCard()?.IsCode(MothAtTheWindow) == true && IsAhead();

    /// <summary>Activates Wren Behind the Chimney against an enemy effect worth negating.</summary>
    private bool WrenBehindTheChimneyEffect() => !IsNegated && ShouldNegateLastLink() && !CanIgnoreChainedMoth && DefaultCard14558127();

    /// <summary>Activates Moth at the Window by the standard rule, unless it is negated or the last chain link is the bot's own.</summary>
    private bool MothAtTheWindowEffect() => !IsNegated && !BotChainedLast && DefaultCard23434538();

    /// <summary>Activates A Finger on the Lips if there is a monster to negate. A set copy also answers cards in its column and its own removal.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (IsNegated) return false;
        var threat = Enemy.GetMonsters().Find(CardExtension.IsMonsterShouldBeDisabledBeforeItUseEffect);
        if (threat != null && !BotChainedLast) return PlayFingerAt(threat);
        if (Card.Location == CardLocation.SpellZone && ColumnNegation.IsDue(Util, Card)) return PlayFingerAt(GetProblematicEnemyMonster(true));
        return Util.GetLastChainCard() is { } last && IsActiveEnemyMonster(last, CardType.Trap) && PlayFingerAt(last);
    }

    private static bool IsActiveEnemyMonster(ClientCard card, CardType targetedBy) =>
        card is { Controller: 1, Location: CardLocation.MonsterZone } && !card.IsDisabled() && CardQueries.CanBeTargeted(card, true, targetedBy);

    private bool PlayFingerAt(ClientCard? target)
    {
        if (SpellZones.IndexOf(Bot, Card) is >= 0 and var column) negatedColumns.Add(column);
        AI.SelectCard(target);
        return Place();
    }

    /// <summary>Activates Struck from the Parish Book in answer to the opponent's last effect, or on dangerous monsters in the opponent's graveyard.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if (IsNegated) return false;
        if (EnemyChainedLast) return StrikeInAnswer();
        var threats = GetDangerousCardsInEnemyGrave(true);
        if (threats.Count == 0) return false;
        AI.SelectCard(threats);
        return Place() && Strike(threats[0].GetOriginCode());
    }

    private bool StrikeInAnswer()
    {
        if (Util.GetLastChainCard() is { } last && last.IsMonster())
        {
            var code = last.GetOriginCode();
            if (code is 0 or SextonOnStrike || CheckCard24224830(code) || CanIgnoreChainedMoth) return false;
            if (Choose(Enemy.GetGraveyardMonsters().Find(card => card.IsOriginalCode(code)))) return Place() && Strike(code);
        }
        if (Enemy.Graveyard.Find(Duel.ChainTargets.Contains) is { } target) return Choose(target) && Strike(target.Id);
        if (!Duel.ChainTargets.Contains(Card) || StrongestInEnemyGrave is not { } strongest) return false;
        AI.SelectCard(strongest.Id);
        return Strike(strongest.Id);
    }

    private bool Strike(int id)
    {
        currentNegatingIdList.Add(id);
        return true;
    }

    private List<ClientCard> CardsToPawn()
    {
        List<ClientCard> banish = [];
        foreach (var (id, minCopies) in PawnOrder)
        {
            var copies = Bot.ExtraDeck.FindAll(card => card.IsCode(id));
            if (copies.Count >= minCopies) banish.AddRange(copies.Except(banish).Take(1));
        }
        return banish;
    }

    /// <summary>Activates Pawning the Best Spoons, unless it is negated.</summary>
    private bool PawningTheBestSpoonsEffect()
    {
        if (IsNegated) return false;
        AI.SelectCard(CardsToPawn());
        AI.SelectNextCard(WantedFromPawning());
        usedPawning = true;
        return Place();
    }

    private List<int> WantedFromPawning()
    {
        List<int> ids = [];
        if (CanUseSchoolmistress())
        {
            if (!Bot.HasInHand(CloisteriaSchoolmistress)) ids.Add(CloisteriaSchoolmistress);
            else if (!Bot.HasInHandOrInSpellZone(StruckFromTheParishBook)) ids.Add(StruckFromTheParishBook);
        }
        var (hasCloisteria, hasPortress) = (Bot.Hand.Exists(IsCloisteria), Bot.HasInHand(CloisteriaPortress));
        if (PortressIsReady && hasCloisteria && !hasPortress) ids.Add(CloisteriaPortress);
        if (PortressIsReady && !hasCloisteria && hasPortress) ids.AddRange(SisterPreference);
        if (!HasLastOffices) ids.Add(CloisteriaLastOffices);
        return
        [
            .. ids, PilgrimWithTheMap, PilgrimWithTheSandwiches, MothAtTheWindow, WrenBehindTheChimney, AFingerOnTheLips, StruckFromTheParishBook,
            CloisteriaTwoByTwo, CloisteriaLastOffices, CloisteriaBellForMatins,
        ];
    }

    /// <summary>Activates the Pilgrim; in the hand only if there is one level 4 monster to pair it with, or a stray monster to link away.</summary>
    private bool PilgrimWithTheSandwichesEffect()
    {
        if (Card.Location == CardLocation.Grave) AI.SelectCard(PilgrimWithTheSandwiches, PilgrimWithTheMap);
        if (Card.Location != CardLocation.Hand) return true;
        if (XyzReadyCount != 1 && !CanLinkStrayAway()) return false;
        AI.SelectCard(PilgrimWithTheMap, PilgrimWithTheSandwiches);
        return Mark(ref usedSandwiches);
    }

    private bool CanLinkStrayAway()
    {
        var isUnwanted = ShouldSummonLess() || !Bot.HasInExtra(PowderMonkeyOfTheQuarry) || Bot.HasInHand(CloisteriaSchoolmistress);
        return (HasLastOffices || !isUnwanted) && Strays().Count > 0;
    }

    /// <summary>Destroys the Powder Monkey together with an enemy monster, unless the bot is ahead and does not need an empty field.</summary>
    private bool PowderMonkeyOfTheQuarryEffect()
    {
        if (IsAhead() && !NeedsCleanField) return false;
        if ((Util.GetProblematicEnemyMonster(0, true) ?? Enemy.GetMonsters().MaxBy(card => card.Attack)) is not { } target) return false;
        AI.SelectCard(Card);
        AI.SelectNextCard(target);
        return true;
    }
}
